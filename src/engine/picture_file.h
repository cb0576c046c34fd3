#pragma once

#include "engine/geometry.h"

#include <functional>
#include <string>

// Pictures are looked for below this folder, and named by file ("ui/coin.png") or, once their sheet is
// loaded, by frame ("coin.png", or "common.coin.png" with the sheet's name).
void setPictureFolder(const std::string& folder); // forgets the sheets

// A sheet is a text file: its name and the picture file beside it, then its frames, one a line:
//
//   common common.png
//   coin.png 0 0 32 32
bool loadSheet(const std::string& file);   // false when it is missing or broken: then nothing of it is loaded
Size pictureSize(const std::string& name); // 0, 0 when it is missing

std::string shortName(const std::string& picture); // "coin" for "ui/coin.png"

// The words that pictures show, by short name: they stand in for one that is missing.
using PictureWords = std::function<std::string(const std::string& name)>;
void setPictureWords(PictureWords words);
std::string wordsOf(const std::string& picture); // "" for a picture without any; a tab's "_sel" has the same

struct PictureFile {
    std::string file;
    Rect part; // in pixels, from the top left
    Size whole;
};
const PictureFile* findPicture(const std::string& name); // nothing when it is missing
