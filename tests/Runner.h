// Runs the chosen tests in several processes, and shows only what has failed.
//
//     return runTests(processes) ? 0 : 1;
//
// Every run mixes them anew and deals them out in blocks. Each block is a process of its own that begins where the
// others do: a crash or a leak costs one test, and what depends on the tests before it comes again when the block does.
#pragma once

bool runTests(int processes);
