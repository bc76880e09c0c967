#pragma once
#include <functional>
#include <vector>

#include "frame/lists/grid_connecter.h"
#include "frame/lists/scroll_custom.h"

// A scrolling list of identifiers, one a line, with its cursor and its keys. An identifier may
// stand in it more than once; then a group code tells the entries apart. An empty list shows one
// placeholder, the entry -1.
//
// Its owner calls Register, AddIndexes and Rebuild while the list is active, and KeyProc once a
// frame. A derived list overrides SetNodeUnique, where Bind gives it the row to fill.
class IdScroll : public ScrollCustom {
 public:
  static constexpr int EMPTY = -1;

  // --- the entries
  void Register() { m_indexs.clear(); }
  void AddIndexes(int id, int group = 0) { m_indexs.push_back({id, group}); }
  // Appends them by rising key; equal ones keep their order.
  void AddSorted(std::vector<int> ids, const std::function<int(int id)>& key, int group = 0);

  void SetNodeCreateLength(int type) override;
  int GetFirstIndex() const override { return GetID(0); }
  int GetFirstGroupIndex() const { return m_indexs.empty() ? -1 : GetGroup(0); }
  int GetListLength() const override;
  int GetID(int p) const { return At(p).id; }
  int GetGroup(int p) const { return At(p).group; }
  // The place of an entry, or -1. Without a group, that of the first with this identifier.
  int GetIndexP(int id, int group = -1) const;
  int GetPrevIndex(int id) const { return GetID(GetIndexP(id) - 1); }
  int GetNodeArrP(int id, int group = -1) const;  // the node that shows an entry now, or -1

  // --- on the screen
  void Rebuild(int type = -1);  // from the top, with the cursor on the first row
  void KeyProc() { m_grid.KeyProc(); }
  void Follow(int id, int group = -1);  // the keys go on from the row that was tapped
  // After Rebuild: scrolls to the entry at p and puts the cursor there. Nothing is reported.
  void MoveTo(int p);
  Parent_BtnScroll* GetCursor() const;

 protected:
  // The row of a node, made to report the entry at p.
  template <class Row>
  Row* Bind(int p, Object& node) {
    Row* row = node.get<Row>();
    if (!row) return nullptr;
    row->SelectIndex = GetID(p);
    row->m_self_p = p;
    SetDragEvent(*row);
    return row;
  }

  int m_list_type = -1;  // as given to Rebuild

 private:
  struct sEntry {
    int id = EMPTY, group = 0;
  };
  sEntry At(int p) const;

  std::vector<sEntry> m_indexs;
  GridConnecter m_grid;
};
