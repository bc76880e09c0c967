/*
 * Paints one tile, useTile, in random patterns into m_tile_map, within the rectangle from min to
 * max. Stripes, lattices and random blocks cut that rectangle into squares of the given interval.
 * Diamonds and discs are built from mirrored cells around a centre, and diamonds then get frayed
 * edges and a smoothing that looks at what is already in the grid. Most loops treat the maximum as
 * the first cell outside, but a few include it, which callers have to allow for.
 */
#include "field/rogue/floor_patterns.h"

#include <algorithm>

#include "engine/base/random.h"

namespace {
int draw(int from, int to) {
  return Random::shared().range(from, to);
}
int percent() {
  // Gives 0 to 100, so "< 50" holds for 50 values out of 101.
  return draw(0, 101);
}
}  // namespace

void FloorPatterns::PaintBlock(int x, int y, int size) {
  for (int j = 0; j < size; ++j)
    for (int i = 0; i < size; ++i) Paint(x + i, y + j);
}

// Full bands, and between them now and then a short bar.
void FloorPatterns::SetStripe_A(int interval, int direct) {
  if (direct != 0 && direct != 1) return;
  int along = max.x - min.x, across = max.y - min.y;
  if (direct == 1) std::swap(along, across);
  // What is left over is split between the two sides. A width of 22 with an interval of 4 gives 5
  // bands from offset 1: bands 0, 2 and 4 are full, band 1 may get a bar, and band 3 gets none
  // because of the count - 2 below.
  const int count = across / interval, offset = across % interval / 2;
  for (int i = 0; i < count; ++i) {
    // Drawn for full bands too, although only the others use them, so each band takes two numbers.
    const int a = percent(), b = draw(0, along - interval);
    for (int j = 0; j < interval; ++j)
      for (int k = 0; k < along; ++k) {
        const int band = offset + interval * i + j;
        const int x = min.x + (direct == 0 ? k : band), y = min.y + (direct == 0 ? band : k);
        if (i % 2 == 0) {
          Paint(x, y);
        } else if (a <= 74 && k >= b && k < b + interval && i < count - 2) {
          m_tile_map.set(x, y, useTile);
        }
      }
  }
}

void FloorPatterns::SetLattice_A(int interval, bool visible) {
  // Picks the margin so that the number of blocks is odd and both borders look alike. With an
  // interval of 4, a size of 17 would hold 4 blocks; the margin becomes 1 + 4 = 5, which leaves 3.
  // Below three intervals a single block remains.
  auto margin = [&](int size) {
    if (size < 3 * interval) return size - interval;
    if (size == 3 * interval) return 0;
    return size % interval + (size / interval % 2 == 0 ? interval : 0);
  };
  const int w = max.x - min.x, h = max.y - min.y, mx = margin(w), my = margin(h);
  const int columns = (w - mx) / interval, rows = (h - my) / interval;
  for (int r = 0; r < rows; ++r)
    for (int c = 0; c < columns; ++c) {
      // Where row and column are both odd the flag is set without a draw; elsewhere it is a matter
      // of chance. Blocks with both even ignore it, so they follow visible and keep the lattice
      // together.
      const bool flag = (r % 2 == 1 && c % 2 == 1) || percent() >= 50;
      const bool border = r == 0 || c == 0 || r == rows - 1 || c == columns - 1;
      const bool odd = r % 2 == 1 || c % 2 == 1;
      if (border ? visible : visible != (flag && odd))
        PaintBlock(min.x + mx / 2 + c * interval, min.y + my / 2 + r * interval, interval);
    }
}

void FloorPatterns::SetRandomEquidistnat_A(int interval) {
  const int w = max.x - min.x, h = max.y - min.y;
  // Rounds down to an even number of blocks. A width of 23 with an interval of 4 gives 16, so 4
  // blocks starting 3 cells in; below two intervals nothing is painted.
  const int uw = w / (2 * interval) * 2 * interval, uh = h / (2 * interval) * 2 * interval;
  for (int r = 0; r < uh / interval; ++r)
    for (int c = 0; c < uw / interval; ++c)
      if (percent() < 50)
        PaintBlock(min.x + std::max(0, w - uw) / 2 + c * interval,
                   min.y + std::max(0, h - uh) / 2 + r * interval, interval);
}

void FloorPatterns::SetFullRandomTile(int probability, int rectWidth, int rectHeight) {
  // Each cell goes on drawing until a draw fails, so the probability has to stay at 100 or below
  // for the loop to end. Rectangles may overlap, and they reach up to the maximum itself.
  for (int y = min.y; y < max.y; ++y)
    for (int x = min.x; x < max.x; ++x)
      while (percent() < probability)
        for (int j = y; j < y + rectHeight && j <= max.y; ++j)
          for (int i = x; i < x + rectWidth && i <= max.x; ++i) Paint(i, j);
}

// --- diamonds with ragged edges

void FloorPatterns::SetHarlequinCheck_A(int length) {
  // An odd length gives each diamond a cell in its middle. A length of 6 becomes 7, and a width of
  // 23 then holds 3 diamonds, centred 4, 11 and 18 cells from the minimum.
  length |= 1;
  const int w = max.x - min.x, h = max.y - min.y, nx = w / length, ny = h / length;
  const int x = min.x + length / 2 + (w - nx * length) / 2;
  const int y = min.y + length / 2 + (h - ny * length) / 2;
  for (int i = 0; i < ny; ++i)
    for (int j = 0; j < nx; ++j) SetRhombus_A({x + length * j, y + length * i}, length);
}

void FloorPatterns::SetRhombus_A(FloorCell center, int length) {
  const int half = length / 2, cx = center.x, cy = center.y;
  // Each row further from the middle is one cell shorter on either side: with a length of 7, row 0
  // reaches 3 cells out and row 3 is the centre column alone.
  for (int j = 0; j <= half; ++j)
    for (int k = 0; k <= half - j; ++k) {
      const FloorCell cells[] = {
          {cx - k, cy - j}, {cx + k, cy + j}, {cx - k, cy + j}, {cx + k, cy - j}};
      if (!std::all_of(std::begin(cells), std::end(cells),
                       [&](FloorCell c) { return IsPaintable(c.x, c.y); }))
        continue;
      for (FloorCell c : cells) m_tile_map.set(c.x, c.y, useTile);
      int left = cx - k, right = cx + k;
      // Runs at the outer cell of a row and moves left and right outwards. In the last row that
      // happens just before the tips are drawn, which start from these two.
      if (k == half - j) Rhombus_Edges(center, j, k, left, right);
      if (j == half) Rhombus_Tips(center, half, left, right);
    }
  // Filling in along rows can leave new tiles alone in their column, hence the second vertical
  // pass.
  Smooth(center, true);
  Smooth(center, false);
  Smooth(center, true);
}

void FloorPatterns::Rhombus_Edges(FloorCell center, int j, int k, int& left, int& right) {
  Rhombus_Row(center.x - k - 1, center.x + k + 1, center.y - j);
  const int y = center.y + j;
  auto walk = [&](int x, int step) {
    for (;; x += step) {
      // A failed draw ends the run at the last cell that was filled, or at the diamond's own edge
      // if there was none.
      if (percent() >= 50) return x - step;
      if (x < min.x || x >= max.x || !IsPaintable(x, y)) return x;
      m_tile_map.set(x, y, useTile);
    }
  };
  left = walk(center.x - k - 1, -1);
  right = walk(center.x + k + 1, 1);
}

void FloorPatterns::Rhombus_Row(int left, int right, int y) {
  for (int x = left; percent() < 50 && x >= min.x && IsPaintable(x, y); --x)
    m_tile_map.set(x, y, useTile);
  for (int x = right; percent() < 50 && x < max.x && IsPaintable(x, y); ++x)
    m_tile_map.set(x, y, useTile);
}

void FloorPatterns::Rhombus_Tips(FloorCell center, int half, int left, int right) {
  auto grow = [&](int y) {
    if (y < min.y || y >= max.y || !IsPaintable(left, y)) return false;
    m_tile_map.set(left, y, useTile);
    for (int x = left - 1; percent() < 75 && x >= min.x && IsPaintable(x, y); --x)
      m_tile_map.set(x, y, useTile);
    for (int x = right + 1; percent() < 75 && x < max.x && IsPaintable(x, y); ++x)
      m_tile_map.set(x, y, useTile);
    return true;
  };
  // Each round adds a row above and one below. If the upper one doesn't fit, the lower one isn't
  // tried, and the growth ends.
  for (int up = center.y - half - 1, down = center.y + half + 1;
       percent() < 50 && grow(up) && grow(down); --up, ++down) {
  }
}

// Tiles that lie alone in their column or row get a neighbour towards the middle.
void FloorPatterns::Smooth(FloorCell center, bool vertical) {
  auto visit = [&](int x, int y) {
    if (m_tile_map(x, y) != useTile) return;
    const int dx = vertical ? 0 : 1, dy = vertical ? 1 : 0;
    for (int side : {-1, 1}) {
      const int i = x + side * dx;
      if ((vertical || (i >= min.x && i <= max.x)) && m_tile_map(i, y + side * dy) == useTile)
        return;
    }
    // With the centre at y 10, a lone tile at y 6 gets a neighbour at 7 and one at 13 gets it at
    // 12. Level with the centre, the sign is 1.
    const int way = vertical ? center.y - y : center.x - x, sign = way < 0 ? -1 : 1;
    Paint(x + sign * dx, y + sign * dy);
  };
  if (vertical) {
    for (int y = min.y; y < max.y; ++y)
      for (int x = min.x; x < max.x; ++x) visit(x, y);
  } else {
    for (int x = min.x; x < max.x; ++x)
      for (int y = min.y; y < max.y; ++y) visit(x, y);
  }
}

// --- discs

void FloorPatterns::SetPolkaDot_A() {
  int x = min.x, y = min.y, lowest = 0;
  for (;;) {
    const int r = draw(3, std::min(max.x - x, max.y - y) / 2 + 1);
    const int right = x + 2 * r, bottom = y + 2 * r;
    // Ends once a disc of the drawn radius fits neither to the right nor below.
    if ((x < min.x || right > max.x) && (y < min.y || bottom > max.y)) return;
    if (right < max.x && bottom < max.y) {
      SetCircleTile_A({x + r, y + r}, r);
      // The next disc starts on the last column of this one: from x 0 with a radius of 3 it covers
      // 0 to 6, and the next begins at 6.
      x = right;
      lowest = std::max(lowest, bottom);
    } else if (right < max.x) {
      const int small = draw(2, std::min(max.x - x, 2 * max.y - y - bottom - 1) / 2 + 1);
      SetCircleTile_A({x + small, y + small}, small);
      x += 2 * small;
    } else if (max.x - x >= 6) {
      // Too narrow for the drawn radius, but not yet for one of half that size.
      const int small = r / 2;
      SetCircleTile_A({x + small, y + small}, small);
      x += 2 * small;
      lowest = std::max(lowest, y + 2 * small);
    } else {
      // The row is full, so the next one starts below the lowest disc so far.
      y = lowest;
      SetCircleTile_A({min.x + r, lowest + r}, r);
      x = min.x + 2 * r;
      lowest += 2 * r;
    }
  }
}

void FloorPatterns::SetCircleTile_A(FloorCell center, int radius) {
  auto inside = [&](int x, int y) {
    return x >= min.x && x <= max.x && y >= min.y && y <= max.y && m_tile_map.has(x, y);
  };
  // A row or column is drawn together with its mirror image, or not at all.
  auto pair = [&](int x0, int y0, int x1, int y1) {
    if (!inside(x0, y0) || !inside(x1, y1)) return;
    Paint(x0, y0);
    Paint(x1, y1);
  };
  const int cx = center.x, cy = center.y;
  // The midpoint circle method: the sign of decision tells whether the radius shrinks for the next
  // row. With a radius of 3 it goes -3, 3, 5, 15, which makes rows of 7, 7, 5 and 3 cells from the
  // middle outwards.
  int decision = 3 - 2 * radius;
  for (int i = 0; radius >= i; ++i) {
    for (int k = -radius; k <= radius; ++k) {
      pair(cx + k, cy - i, cx + k, cy + i);
      pair(cx - i, cy + k, cx + i, cy + k);
    }
    if (decision < 0) {
      decision += 4 * i + 6;
    } else {
      decision += 4 * (i - radius) + 10;
      --radius;
    }
  }
}
