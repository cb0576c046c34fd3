// Does nothing and returns 0 at once.
int main() {}
