/*
 * Turns notes into lines of cells parted by tabs and back again. One list of cells for each kind
 * serves both directions: the same chain of calls runs through a Writer or a Reader, so the order
 * can't differ between them. Changing a list therefore changes the format, and lines written
 * before may no longer fit.
 */
#include "content_builder/notes.h"

#include <charconv>
#include <ostream>

namespace {
// The cells of each kind, in their order.
template <class F>
void cells(F& f, Notes::Path& file) {
  f(file);
}
template <class F>
void cells(F& f, Notes::Offer& o) {
  f(o.set)(o.owner)(o.value)(o.name)(o.extent);
}
template <class F>
void cells(F& f, Notes::Use& u) {
  f(u.file)(u.line)(u.set)(u.owner.name)(u.owner.rowOf)(u.value);
}
template <class F>
void cells(F& f, Notes::Lack& l) {
  f(l.file)(l.line)(l.reason)(l.perhapsFollows);
}
template <class F>
void cells(F& f, Notes::Ground& g) {
  f(g.map)(g.width)(g.free);
}
template <class F>
void cells(F& f, Notes::Place& p) {
  f(p.file)(p.line)(p.map.name)(p.map.rowOf)(p.x)(p.y)(p.what)(p.needsFree);
}
template <class F>
void cells(F& f, Notes::Location& l) {
  f(l.map)(l.number)(l.x)(l.y);
}
template <class F>
void cells(F& f, Notes::Way& w) {
  f(w.file)(w.line)(w.map)(w.x)(w.y)(w.w)(w.h)(w.to)(w.location);
}

template <class Self, class Visit>
void forKinds(Self& notes, const Visit& visit) {
  visit("read", notes.read);
  visit("offer", notes.offers);
  visit("use", notes.uses);
  visit("lack", notes.lacks);
  visit("ground", notes.grounds);
  visit("place", notes.places);
  visit("location", notes.locations);
  visit("way", notes.ways);
}

struct Writer {
  std::ostream& out;
  Writer& operator()(const std::string& text) { return out << '\t' << text, *this; }
  Writer& operator()(const Notes::Path& file) { return (*this)(file.string()); }
  // Truth values come here too and are written as 0 or 1.
  Writer& operator()(int number) { return out << '\t' << number, *this; }
};

struct Reader {
  const std::vector<std::string>& line;
  size_t next = 1;  // behind the kind
  bool fits = true;

  Reader& operator()(std::string& text) {
    // Once a cell is missing, fits stays false and nothing more is read, so the index never passes
    // the end.
    fits &= next < line.size();
    if (fits) text = line[next++];
    return *this;
  }
  Reader& operator()(Notes::Path& file) {
    std::string text;
    (*this)(text);
    file = text;
    return *this;
  }
  template <class T>
  Reader& operator()(T& number) {
    std::string text;
    (*this)(text);
    int value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The whole cell must be a number: "12a" stops before the end and an empty cell gives an
    // error, so neither fits.
    fits &= error == std::errc() && end == text.data() + text.size();
    number = static_cast<T>(value);
    return *this;
  }
};
}  // namespace

void Notes::write(std::ostream& out) const {
  forKinds(*this, [&](const char* kind, const auto& notes) {
    // Copies each note, because cells takes it by changeable reference while write is const.
    for (auto note : notes) {
      out << kind;
      Writer writer{out};
      cells(writer, note);
      out << '\n';
    }
  });
}

bool Notes::take(const std::vector<std::string>& line) {
  bool taken = false;
  forKinds(*this, [&](const char* kind, auto& notes) {
    // The line must have at least one cell.
    if (line[0] != kind) return;
    Reader reader{line};
    cells(reader, notes.emplace_back());
    // Refuses too many cells as well as too few: a way has nine behind its kind, so next must end
    // at 10.
    taken = reader.fits && reader.next == line.size();
  });
  return taken;
}
