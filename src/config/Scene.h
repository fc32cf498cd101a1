// The keys of the scenes. SocialConfig::pathAry maps them to the folders of their modules.
#pragma once

namespace Scene {

inline constexpr char start[] = "start";
inline constexpr char ground[] = "ground";
inline constexpr char practice[] = "practice";
inline constexpr char game[] = "game";
inline constexpr char city[] = "city";
inline constexpr char movie[] = "movie";     // an overlay
inline constexpr char payment[] = "payment"; // an overlay
inline constexpr char subPlayer[] = "subPlayer";
inline constexpr char autoPractice[] = "auto";
inline constexpr char event[] = "event";
inline constexpr char training[] = "training";
inline constexpr char cup[] = "cup";
inline constexpr char allstar[] = "allstar";

} // namespace Scene
