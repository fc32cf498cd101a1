// What counts are worth.
#pragma once

int convertFriendPoint(int friendCount); // percent that a friend adds to a practice
int convertPrioritydPoint(int priorityCount);
int convertPracticeCountPoint(int practiceCount);
int onConvertSupporterStatus(int supporterCount);
