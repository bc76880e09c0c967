/*
 * Turns a map into which corridors have been dug into one with walls three rows high, by reading
 * the neighbours of a cell and rewriting tiles in place. CleanUpRoomWall mends room walls that
 * corridors have cut, while CreateRoadWall runs three passes: walls above corridors, then gaps,
 * then corners. The later passes look for wall tiles the earlier ones laid, so their order
 * matters. The arithmetic relies on the nine wall codes running from T_W_LEFT_UP to T_W_RIGHT_DOWN
 * in rows of three: left, centre, right.
 */
#include "field/rogue/auto_mapping_controller.h"

// Corridors cut through the walls of rooms and run through bare rock. These passes make whole walls
// of that. Each sees what it has changed itself; (x, y) is the cell at hand.

bool AutoMappingController::IsWall(int x, int y, int column) const {
  // Codes of one column differ by 3, so an upper code matches its column in all three rows. For
  // T_W_LEFT_UP, T_W_LEFT_DOWN lies 6 further on and 6 % 3 is 0; T_W_CENTER_UP lies 1 further on
  // and fails.
  const int cell = m_map(x, y);
  return cell >= T_W_LEFT_UP && cell <= T_W_RIGHT_DOWN && (cell - column) % 3 == 0;
}

// column must be one of the three upper codes: the rows below get column + 3 and column + 6, and a
// middle code would run past T_W_RIGHT_DOWN.
void AutoMappingController::Wall(int column, int x, int top) {
  for (int row = 0; row < 3; ++row) m_map.set(x, top + row, column + 3 * row);
}

void AutoMappingController::Dig(int x, int top, int rows) {
  for (int row = 0; row < rows; ++row) m_map.set(x, top + row, T_G_ROAD);
}

void AutoMappingController::CleanUpRoomWall() {
  for (int y = 0; y < m_map.height(); ++y)
    for (int x = 0; x < m_map.width(); ++x) {
      // Kept as it was on arrival, while IsRoad and IsCeiling below read the map as the steps in
      // between have left it.
      const int cell = m_map(x, y);
      if (cell == T_W_HALF_HIDE && IsRoad(x, y + 1)) m_map.set(x, y, T_G_ROOM);
      if (cell < T_W_LEFT_UP || cell > T_W_RIGHT_DOWN) continue;
      // Counted from y as its top, a wall fills y to y + 2, so road at y - 1 and y + 3 means a
      // corridor meets it from both sides and the column is opened.
      if (IsRoad(x, y - 1) && IsRoad(x, y + 3))
        for (int row = 0; row < 3; ++row) m_map.set(x, y + row, T_G_ROOM);
      if (IsRoad(x + 1, y) && !IsRoad(x, y) && !IsCeiling(x, y) && IsRoad(x, y + 1))
        WallTo(T_W_RIGHT_UP, x, y);
      if (IsRoad(x - 1, y) && !IsCeiling(x, y) && IsRoad(x, y + 1)) WallTo(T_W_LEFT_UP, x, y);
    }
}

void AutoMappingController::CreateRoadWall() {
  CreateRoadWallStep1();
  CreateRoadWallStep2();
  CreateRoadWallStep3();
}

// A wall above every corridor that has rock there.
void AutoMappingController::CreateRoadWallStep1() {
  for (int y = 0; y < m_map.height(); ++y)
    for (int x = 0; x < m_map.width(); ++x) {
      if (m_map(x, y) != T_G_ROAD) continue;
      if (y == 0) return;
      // Comes before the test of the cell above, so rock under a corridor becomes an edge even
      // where no wall is built.
      if (m_map(x, y + 1) == T_W_NORMAL) m_map.set(x, y + 1, T_W_HALF_HIDE);
      if (m_map(x, y - 1) != T_W_NORMAL) continue;
      // Road beside the new wall decides its end piece, the left side first. For a corridor at (5,
      // 8) with rock at (5, 7), road at (4, 7) gives the left end, road only at (6, 7) the right
      // end, and neither gives the centre.
      const int column = IsRoad(x - 1, y - 1)   ? T_W_LEFT_UP
                         : IsRoad(x + 1, y - 1) ? T_W_RIGHT_UP
                                                : T_W_CENTER_UP;
      WallTo(column, x, y - 1);
    }
}

// Gaps in walls and floors.
void AutoMappingController::CreateRoadWallStep2() {
  for (int x = m_map.width() - 1; x >= 0; --x)
    for (int y = m_map.height() - 1; y >= 0; --y) {
      const int cell = m_map(x, y);
      const bool floor_left = IsRoad(x - 1, y), floor_right = IsRoad(x + 1, y);
      // The branches rest on the order of the codes: up to T_W_HALF_HIDE, then the nine wall
      // codes. Anything larger is left alone.
      if (cell <= T_W_HALF_HIDE) {
        if (x < 1 || y < 1 || x > m_map.width() - 2 || y > m_map.height() - 2) continue;
        if (!IsRoad(x, y + 1)) continue;
        // Not final: the choice below still runs and may put a wall here after all.
        if (IsRoad(x, y - 1)) m_map.set(x, y, T_G_ROAD);
        // A left or centre piece on the left, or a centre or right piece on the right, is a wall
        // that wants to go on. With both this cell joins them as a centre; with only the left one
        // it becomes the right end.
        const bool left = IsWall(x - 1, y, T_W_LEFT_UP) || IsWall(x - 1, y, T_W_CENTER_UP);
        const bool right = IsWall(x + 1, y, T_W_RIGHT_UP) || IsWall(x + 1, y, T_W_CENTER_UP);
        if (floor_left && floor_right) {
          m_map.set(x, y, T_G_ROAD);
        } else if (left || right) {
          WallTo(left && right ? T_W_CENTER_UP : left ? T_W_RIGHT_UP : T_W_LEFT_UP, x, y);
        }
      } else if (cell <= T_W_RIGHT_DOWN) {
        const int left = m_map(x - 1, y), right = m_map(x + 1, y);
        if (floor_left && floor_right) {
          // Going upwards lets one removal lead to the next: with floor on both sides and road at
          // row 7, row 6 becomes road, then row 5 finds road below it, then row 4.
          if (IsRoad(x, y + 1)) m_map.set(x, y, T_G_ROAD);
        } else if (floor_right) {
          if (left == T_W_LEFT_DOWN || left == T_W_CENTER_DOWN) WallTo(T_W_RIGHT_UP, x, y);
        } else if (floor_left) {
          if (right == T_W_CENTER_DOWN || right == T_W_RIGHT_DOWN) WallTo(T_W_LEFT_UP, x, y);
        }
      }
    }
}

// Corners where walls meet.
void AutoMappingController::CreateRoadWallStep3() {
  // The outermost cells are left out, so the direct neighbours the steps ask for lie inside the
  // map.
  for (int x = m_map.width() - 2; x >= 1; --x)
    for (int y = m_map.height() - 2; y >= 1; --y) {
      const int cell = m_map(x, y);
      if (cell <= T_W_HALF_HIDE) {
        Step3_Ceiling(x, y, IsRoad(x - 1, y));
      } else if (cell <= T_W_RIGHT_UP) {
        Step3_Upper(x, y);
      } else if (cell <= T_W_RIGHT_DOWN) {
        Step3_Lower(x, y);
      }
    }
}

void AutoMappingController::Step3_Ceiling(int x, int y, bool floor_left) {
  const bool edge = m_map(x, y) == T_W_HALF_HIDE, wall_ends = m_map(x + 1, y) == T_W_RIGHT_DOWN;
  if (wall_ends && floor_left) WallTo(T_W_LEFT_UP, x, y);
  if (wall_ends && !floor_left && edge) WallTo(T_W_CENTER_UP, x, y);
  if (floor_left && IsCeiling(x - 1, y - 1) && IsCeiling(x - 1, y + 1))
    m_map.set(x - 1, y, T_W_HALF_HIDE);
  // A right end that stops at its middle row has no foot, so the two rows it does have are hidden.
  if (m_map(x, y - 1) == T_W_RIGHT_CENTER) {
    m_map.set(x, y - 1, T_W_HALF_HIDE);
    m_map.set(x, y - 2, T_W_HALF_HIDE);
  }
  if (m_map(x, y - 1) == T_W_LEFT_DOWN) m_map.set(x, y, T_W_HALF_HIDE);
}

void AutoMappingController::Step3_Upper(int x, int y) {
  // The case is chosen by the tile found on arrival, even if the next WallTo replaces it.
  const int column = m_map(x, y);
  const bool left = IsRoad(x - 1, y), right = IsRoad(x + 1, y), up = IsRoad(x, y - 1);
  if (IsRoad(x, y + 1)) WallTo(T_W_CENTER_UP, x, y);
  switch (column) {
    case T_W_LEFT_UP:
      if (left && right) {
        Dig(x, y, 3);
      } else if (right) {
        Wall(T_W_RIGHT_UP, x, y - 1);
      } else if (up) {
        m_map.set(x, y - 1, T_W_HALF_HIDE);
        if (IsRoad(x + 1, y - 1)) m_map.set(x + 1, y - 1, T_W_HALF_HIDE);
      }
      if (IsDownWall(x, y - 1)) Dig(x, y, 3);
      // The left end moves one column outwards: with the end at x = 6 and ceiling at 5, column 5
      // becomes the end and column 6 a centre.
      if (IsCeiling(x - 1, y)) {
        Wall(T_W_LEFT_UP, x - 1, y);
        Wall(T_W_CENTER_UP, x, y);
      }
      // A neighbour showing its middle row here has its top one row higher, so this column is laid
      // again from y - 1 to line up.
      if (m_map(x + 1, y) == T_W_CENTER_CENTER) Wall(T_W_LEFT_UP, x, y - 1);
      return;
    case T_W_CENTER_UP:
      if (up) {
        m_map.set(x, y - 1, T_W_HALF_HIDE);
        if (IsRoad(x + 1, y - 1)) {
          m_map.set(x + 1, y - 1, T_W_HALF_HIDE);
          m_map.set(x + 1, y, T_W_HALF_HIDE);
        }
        if (IsRoad(x - 1, y)) Wall(T_W_LEFT_UP, x, y);
      }
      if (IsDownWall(x, y - 1)) Dig(x, y, 3);
      if (IsRoad(x + 1, y)) Wall(T_W_RIGHT_UP, x, y);
      return;
    // Only T_W_RIGHT_UP is left, given the range of codes the caller sends.
    default:
      if (up) {
        m_map.set(x, y - 1, T_W_HALF_HIDE);
        m_map.set(x - 1, y - 1, T_W_HALF_HIDE);
        if (IsRoad(x - 1, y)) m_map.set(x - 1, y, T_W_HALF_HIDE);
      }
      if (IsDownWall(x, y - 1)) Dig(x, y, 3);
      if (IsCenterHeightWall(x, y - 1)) {
        m_map.set(x, y - 1, T_W_HALF_HIDE);
        m_map.set(x, y - 2, T_W_HALF_HIDE);
      }
  }
}

void AutoMappingController::Step3_Lower(int x, int y) {
  const bool left = IsRoad(x - 1, y), right = IsRoad(x + 1, y), down = IsRoad(x, y + 1);
  const bool up = IsRoad(x, y - 1);
  switch (m_map(x, y)) {
    case T_W_LEFT_CENTER:
      // This is the middle row, so the whole column starts at y - 1.
      if (up && down) Dig(x, y - 1, 3);
      if (!down) {
        m_map.set(x, y + 1, T_W_LEFT_DOWN);
      } else if ((IsWall(x - 1, y, T_W_LEFT_UP) || IsWall(x - 1, y, T_W_CENTER_UP)) &&
                 (IsWall(x + 1, y, T_W_RIGHT_UP) || IsWall(x + 1, y, T_W_CENTER_UP))) {
        WallTo(T_W_CENTER_UP, x, y);
      }
      if (IsCeiling(x + 1, y) && !IsRoad(x - 1, y)) {
        WallTo(T_W_CENTER_UP, x, y);
        m_map.set(x, y + 1, T_G_ROAD);
      }
      return;
    case T_W_CENTER_CENTER:
      if (IsCeiling(x, y - 1)) m_map.set(x, y - 1, T_W_CENTER_UP);
      if (down) WallTo(T_W_CENTER_UP, x, y);
      if (left && right) {
        m_map.set(x, y, T_G_ROAD);
        WallTo(T_W_CENTER_UP, x, y - 1);
      } else if (left) {
        WallTo(T_W_LEFT_UP, x, y);
      }
      return;
    case T_W_RIGHT_CENTER:
      if (left && right) return Dig(x, y - 1, 3);
      if (left) {
        m_map.set(x - 1, y + 1, T_W_HALF_HIDE);
        m_map.set(x - 1, y + 2, T_W_HALF_HIDE);
      }
      if (right) Wall(T_W_RIGHT_UP, x, y - 1);
      return;
    case T_W_LEFT_DOWN:
      if (m_map(x + 1, y) == T_W_HALF_HIDE && IsRoad(x + 1, y - 1)) Dig(x, y - 2, 3);
      if (right) {
        m_map.set(x, y, T_G_ROAD);
        WallTo(left ? T_W_CENTER_UP : T_W_RIGHT_UP, x, y - 1);
      }
      if (!down) m_map.set(x, y + 1, T_G_ROAD);
      return;
    case T_W_CENTER_DOWN:
      if (m_map(x + 1, y) == T_W_HALF_HIDE)
        for (int row = 0; row < 4; ++row) m_map.set(x + 1, y - row, T_W_HALF_HIDE);
      if (left && right) {
        // Shifts the column up one row, highest target first, so that a tile is read before it is
        // overwritten. For y = 10, row 7 takes row 8, 8 takes 9, 9 takes 10, and 10 becomes road;
        // the other direction would copy the foot into all three.
        for (int row = 3; row > 0; --row) m_map.set(x, y - row, m_map(x, y - row + 1));
        m_map.set(x, y, T_G_ROAD);
      } else if (left || right) {
        WallTo(left ? T_W_LEFT_UP : T_W_RIGHT_UP, x, y);
      }
      return;
    default:
      // Another wall's left end starts right beside this right end, so the end becomes a centre to
      // join them.
      if (m_map(x + 1, y) == T_W_LEFT_CENTER) WallTo(T_W_CENTER_UP, x, y);
  }
}
