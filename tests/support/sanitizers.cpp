// Settings that the sanitizers ask for, so that they hold however the tests are started.
extern "C" {

// The sanitizer of g++ 12 guesses the size of a loaded library's thread-local block from its
// address. One that happens to lie 16 bytes into a page gets a wild range, and the leak check
// crashes on it after the test has passed. Leaks are found without that guess too.
const char* __asan_default_options() {
  return "intercept_tls_get_addr=0";
}

// What the software renderer keeps to its end is not ours.
const char* __lsan_default_suppressions() {
  return "leak:swrast_dri\nleak:libLLVM\nleak:libgallium\n";
}
}
