#pragma once

#include "engine/geometry.h"

#include <functional>
#include <string>

// Sets the folder that holds the pictures. A picture is named by its file ("ui/coin.png") or, once its sheet
// is loaded, by its frame ("coin.png", or "common.coin.png" with the sheet's name).
void setPictureFolder(const std::string& folder); // also forgets all loaded sheets

// A sheet is a text file. Its first line names the sheet and the picture file beside it, and each further
// line is a frame:
//
//   common common.png
//   coin.png 0 0 32 32
// Returns false and loads nothing if the sheet is missing or broken.
bool loadSheet(const std::string& file);
Size pictureSize(const std::string& name); // 0, 0 if it is missing

std::string shortName(const std::string& picture); // "coin" for "ui/coin.png"

// Returns the words that a picture shows, given its short name. They are drawn in place of a missing picture.
using PictureWords = std::function<std::string(const std::string& name)>;
void setPictureWords(PictureWords words);
// Returns "" for a picture without words. The highlighted picture of a tab, "<name>_sel", falls back to the
// words of "<name>".
std::string wordsOf(const std::string& picture);

struct PictureFile {
    std::string file;
    Rect part; // in pixels, from the top left
    Size whole;
};
const PictureFile* findPicture(const std::string& name); // null if it is missing
