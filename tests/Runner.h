// Runs the chosen tests in several processes, and prints only what has failed.
//
//     return runTests(processes) ? 0 : 1;
//
// Shuffles the tests for each run. Each process runs many tests, so that it reads and draws only once what they share.
// A crash costs one test, and a new process goes on. A failure may depend on earlier tests: the report says how to run
// them again in the same order.
#pragma once

bool runTests(int processes);
