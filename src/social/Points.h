// Bonus points for the numbers of friends, favourites, practices and supporters.
#pragma once

int convertFriendPoint(int friendCount); // percent that a friend adds to a practice
int convertPrioritydPoint(int priorityCount);
int convertPracticeCountPoint(int practiceCount);
int onConvertSupporterStatus(int supporterCount);
