#pragma once
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

// Thrown when something destroyed or never set is used through a Ref.
struct DeadReference : std::runtime_error {
  explicit DeadReference(const std::type_info& type);
};

// Base of everything that can be destroyed while others still know it: objects, components, assets,
// materials. Its references turn none at that moment.
class Referable {
 public:
  Referable() = default;
  Referable(const Referable&) = delete;
  Referable& operator=(const Referable&) = delete;
  virtual ~Referable() { dropReferences(); }

  // How many Refs name it; assets that nobody names can be unloaded.
  int referenceCount() const { return slot_ ? slot_->count : 0; }

 protected:
  void dropReferences();

 private:
  template <class T>
  friend class Ref;
  struct Slot {
    bool alive = true;
    int count = 0;
  };
  Slot* slot();
  Slot* slot_ = nullptr;
};

// A reference that may be kept across frames: it reads as none once its target is destroyed. T may
// be an interface that its target implements. Call operations in place with a plain pointer
// instead.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) { set(target); }
  Ref(const Ref& other) { set(other.get()); }
  Ref(Ref&& other) noexcept
      : slot_(std::exchange(other.slot_, nullptr)),
        target_(std::exchange(other.target_, nullptr)) {}
  template <class U>
  requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other) {
    set(other.get());
  }
  ~Ref() { release(); }
  Ref& operator=(Ref other) noexcept {
    std::swap(slot_, other.slot_);
    std::swap(target_, other.target_);
    return *this;
  }

  T* get() const { return slot_ && slot_->alive ? target_ : nullptr; }
  operator T*() const { return get(); }
  T* operator->() const { return &**this; }
  T& operator*() const {
    T* target = get();
    if (!target) throw DeadReference(typeid(T));
    return *target;
  }

 private:
  void set(T* target) {
    if (!target) return;
    if constexpr (std::is_base_of_v<Referable, T>) {
      slot_ = static_cast<Referable*>(const_cast<std::remove_const_t<T>*>(target))->slot();
    } else {
      slot_ = dynamic_cast<Referable&>(*target).slot();
    }
    ++slot_->count;
    target_ = target;
  }
  void release() {
    if (slot_ && --slot_->count == 0 && !slot_->alive) delete slot_;
    slot_ = nullptr;
  }

  Referable::Slot* slot_ = nullptr;
  T* target_ = nullptr;
};
