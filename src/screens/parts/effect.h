#pragma once

class Node;

void addEffect(Node& to, int effect); // one of the core's, in the middle of what it adorns
