/*
 * Holds a room's grid by reference, two corner cells and the tile to lay, and offers one method
 * for each pattern. The grid must outlive this object.
 */
#pragma once
#include "field/rogue/floor_grid.h"

// Lays one kind of tile in patterns on the floor of a room. Cells below 0 are left alone.
class FloorPatterns {
 public:
  FloorPatterns(FloorGrid& map, FloorCell min, FloorCell max, int useTile)
      : m_tile_map(map), min(min), max(max), useTile(useTile) {}

  void SetStripe_A(int interval, int direct);  // 0 rows, 1 columns
  void SetLattice_A(int interval, bool visible);
  void SetRandomEquidistnat_A(int interval);
  void SetFullRandomTile(int probability, int rectWidth, int rectHeight);
  void SetHarlequinCheck_A(int length);
  void SetPolkaDot_A();

 private:
  // The order of the two tests matters: a cell is read only once the grid is known to contain it.
  bool IsPaintable(int x, int y) const { return m_tile_map.has(x, y) && m_tile_map(x, y) >= 0; }
  // A cell that can't be painted is skipped silently, so a shape may run past the edge of the
  // grid.
  void Paint(int x, int y) {
    if (IsPaintable(x, y)) m_tile_map.set(x, y, useTile);
  }
  void PaintBlock(int x, int y, int size);
  void SetRhombus_A(FloorCell center, int length);
  void Rhombus_Edges(FloorCell center, int j, int k, int& left, int& right);
  void Rhombus_Tips(FloorCell center, int half, int left, int right);
  void Rhombus_Row(int left, int right, int y);
  void Smooth(FloorCell center, bool vertical);
  void SetCircleTile_A(FloorCell center, int radius);

  FloorGrid& m_tile_map;
  const FloorCell min, max;
  const int useTile;
};
