#pragma once

// The items that are fragments of something.
namespace Fragment {
inline constexpr int lowArtifact = 51033, middleArtifact = 51039, highArtifact = 51040;
inline constexpr int artifactGrades[] = {lowArtifact, middleArtifact, highArtifact};
inline constexpr int forNextGrade = 4; // so many of an artifact's make one

inline constexpr int lowPetSkill = 40159, highPetSkill = 40160;
inline constexpr int firstFashion = 51048, firstWeapon = 51050; // two of each
} // namespace Fragment
