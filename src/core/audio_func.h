#pragma once

namespace AudioFunc {
void playSound(int sound); // a member of SoundEffect
}
