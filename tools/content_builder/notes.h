#pragma once
#include <filesystem>
#include <iosfwd>
#include <string>
#include <vector>

// What the files of the content tell each other. Whoever reads a file notes what it has and what it
// takes from others: a map its locations, a script the map that it leads to. In the end links.cpp
// compares the one with the other, so that a changed file costs its own reading and every wrong
// name is found.
struct Notes {
  using Path = std::filesystem::path;

  // --- values of lists

  // The location 3 of the map Town. Some lists belong to nobody.
  struct Offer {
    enum Extent { One, Nothing, Anything };
    std::string set, owner, value = {};
    std::string name = {};  // by which the owner of a list may be called in place of its number
    int extent = One;
  };
  // A list that is there, even if it stays empty.
  static Offer list(const std::string& set, const std::string& owner = "") {
    return {set, owner, "", "", Offer::Nothing};
  }
  // A list of which nobody can tell what is in it.
  static Offer anything(const std::string& set, const std::string& owner = "") {
    return {set, owner, "", "", Offer::Anything};
  }

  // Whose list it is: that of the map Town, or of the map whose row is 3.
  struct Owner {
    std::string name = {};
    std::string rowOf = {};  // the list in which `name` is a number
  };
  struct Use {
    Path file;
    int line;
    std::string set;
    Owner owner;
    std::string value;
  };

  // A line that asks another file for something it lacks.
  struct Lack {
    Path file;
    int line;
    std::string reason;
    bool perhapsFollows;  // from the others: an object that a lost part would have had
  };

  // --- places on maps

  // Where one can stand: a 1 for each free cell, row by row.
  struct Ground {
    std::string map;
    int width = 0;
    std::string free;
  };
  struct Place {
    Path file;
    int line;
    Owner map;
    int x, y;
    std::string what;  // "person 3"
    bool needsFree;    // it can't be in a wall
  };
  // Where one arrives, and where one leaves.
  struct Location {
    std::string map;
    int number, x, y;
  };
  struct Way {
    Path file;
    int line;
    std::string map;
    int x, y, w, h;
    std::string to;
    int location;
  };

  std::vector<Path> read;  // other sources that were found on the way
  std::vector<Offer> offers;
  std::vector<Use> uses;
  std::vector<Lack> lacks;
  std::vector<Ground> grounds;
  std::vector<Place> places;
  std::vector<Location> locations;
  std::vector<Way> ways;

  // One line for each note: its kind and its cells, with tabs between them.
  void write(std::ostream& out) const;
  // False when it is no line of notes.
  bool take(const std::vector<std::string>& line);
};
