#pragma once

// Ids of the items that are fragments of something else.
namespace Fragment {
inline constexpr int lowArtifact = 51033, middleArtifact = 51039, highArtifact = 51040;
inline constexpr int artifactGrades[] = {lowArtifact, middleArtifact, highArtifact};
inline constexpr int forNextGrade = 4; // artifact fragments that combine into one of the next grade

inline constexpr int lowPetSkill = 40159, highPetSkill = 40160;
inline constexpr int firstFashion = 51048, firstWeapon = 51050; // each has a second one at the next id
} // namespace Fragment
