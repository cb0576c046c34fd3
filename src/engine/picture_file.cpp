/*
 * Resolves picture names to a file, a part of it and its size, and finds the words that stand in
 * for a picture. loadSheet() fills a map of frames; findPicture() looks there first, then on the
 * disk, and keeps the answer. Both maps sit in one global that setPictureFolder() replaces as a
 * whole, so the folder has to be set before sheets are loaded. wordsOf() uses neither map, just
 * the short name and a callback.
 */
#include "engine/picture_file.h"

#include <SDL_image.h>

#include <algorithm>
#include <fstream>
#include <memory>
#include <sstream>
#include <unordered_map>

namespace {

using Files = std::unordered_map<std::string, PictureFile>;

struct Pictures {
    std::string folder = ".";
    Files frames;
    // Results of looking on the disk, even for missing files: most frames ask for the same ones.
    Files asked;
};
Pictures pictures;

// Returns 0, 0 for a file that can't be read: the head stays zero and fails the signature test,
// and IMG_Load gives null.
Size measure(const std::string& file) {
    // The header of a PNG file has the picture's size, so the file is decoded only once, for drawing.
    unsigned char head[24] = {};
    std::ifstream(file, std::ios::binary).read(reinterpret_cast<char*>(head), sizeof head);
    if (std::string_view(reinterpret_cast<char*>(head), 8) == "\x89PNG\r\n\x1a\n") {
        // PNG stores these numbers with the highest byte first. The top one of the four is
        // skipped, so 0 0 1 44 gives 1 << 8 | 44 = 300.
        const auto number = [&head](int at) { return head[at + 1] << 16 | head[at + 2] << 8 | head[at + 3]; };
        return {static_cast<float>(number(16)), static_cast<float>(number(20))};
    }
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(IMG_Load(file.c_str()),
                                                                           SDL_FreeSurface);
    return surface ? Size{static_cast<float>(surface->w), static_cast<float>(surface->h)} : Size{};
}

PictureWords& pictureWords() {
    // Calling an empty std::function would throw, so there is a default until the words are set.
    static PictureWords words = [](const std::string&) { return std::string(); };
    return words;
}

} // namespace

// Pointers from findPicture() are invalid after this.
void setPictureFolder(const std::string& folder) { pictures = {folder, {}, {}}; }

bool loadSheet(const std::string& file) {
    const std::string path = pictures.folder + "/" + file;
    std::ifstream in(path);
    std::string line, sheet, picture, frame;
    if (!std::getline(in, line) || !(std::istringstream(line) >> sheet >> picture)) return false;
    picture = path.substr(0, path.rfind('/') + 1) + picture;
    const Size whole = measure(picture);
    if (whole == Size{}) return false;

    // Collected apart, so that a broken line further down leaves the loaded frames as they were.
    Files frames;
    while (std::getline(in, line)) {
        Rect part;
        if (line.empty()) continue;
        if (!(std::istringstream(line) >> frame >> part.x >> part.y >> part.w >> part.h)) return false;
        if (part.x < 0 || part.y < 0 || part.x + part.w > whole.w || part.y + part.h > whole.h) return false;
        frames[frame] = frames[sheet + "." + frame] = {picture, part, whole};
    }
    // If two sheets share a frame name, the short name goes to the one loaded last.
    for (auto& [name, found] : frames) pictures.frames[name] = found;
    return true;
}

const PictureFile* findPicture(const std::string& name) {
    if (const auto frame = pictures.frames.find(name); frame != pictures.frames.end()) return &frame->second;
    // The map doesn't move its elements when it grows, so returned pointers stay valid. A file
    // that was missing once stays missing until the folder is set again.
    const auto [place, isNew] = pictures.asked.try_emplace(name);
    PictureFile& found = place->second;
    if (isNew && !name.empty()) {
        found.file = pictures.folder + "/" + name;
        found.whole = measure(found.file);
        found.part = {0, 0, found.whole.w, found.whole.h};
    }
    return found.whole == Size{} ? nullptr : &found;
}

Size pictureSize(const std::string& name) {
    const PictureFile* found = findPicture(name);
    return found ? Size{found->part.w, found->part.h} : Size{};
}

void setPictureWords(PictureWords words) { pictureWords() = std::move(words); }

std::string shortName(const std::string& picture) {
    const std::string name = picture.substr(picture.rfind('/') + 1);
    const std::size_t dot = name.rfind('.');
    if (dot == name.npos) return name;
    const bool isFile = name.ends_with(".png") || name.ends_with(".jpg"); // otherwise it is "sheet.frame"
    return isFile ? name.substr(0, dot) : name.substr(dot + 1);
}

std::string wordsOf(const std::string& picture) {
    std::string name = shortName(picture);
    // "bag_sel" keeps its own words if it has some and becomes "bag" otherwise.
    if (name.ends_with("_sel") && pictureWords()(name).empty()) name.resize(name.size() - 4);
    if (std::string words = pictureWords()(name); !words.empty()) return words;
    // A byte above 127 means that the name isn't plain ASCII; such a name is itself the text to
    // show.
    const bool isChinese = std::ranges::any_of(name, [](char c) { return c & 0x80; });
    return isChinese ? name : "";
}
