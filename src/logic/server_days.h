#pragma once

// Whether an open-server event runs today. Its days count from the local midnight before the server opened,
// or was merged.
bool checkOpenServerIsHave(int event);
