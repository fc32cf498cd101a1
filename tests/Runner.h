// Runs the chosen tests in several processes, and shows only what has failed.
//
//     return runTests(processes) ? 0 : 1;
//
// Every run mixes them anew. Each process takes the next one until none is left: it reads and draws once what many
// show. A crash costs one test, and a new process goes on. What depends on the tests before it comes again when these
// do.
#pragma once

bool runTests(int processes);
