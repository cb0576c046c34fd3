#pragma once

#include <string>

std::string gameFolder(); // where the files lie that the client loads: data/, layout/, data-a/
