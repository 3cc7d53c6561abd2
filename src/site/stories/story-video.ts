import { DOWNLOAD_ORIGIN } from "../../platform/settings";

export type StoryVideoKind = "youtube" | "facebook" | "instagram" | "tiktok" | "file";

const KINDS: [StoryVideoKind, RegExp][] = [
  [
    "youtube",
    /^https:\/\/(?:(?:www\.|m\.)?youtube\.com\/(?:watch\?v=|shorts\/|embed\/)|(?:www\.|m\.)?youtu\.be\/)[\w-]{6,}/i,
  ],
  [
    "facebook",
    /^https:\/\/(?:(?:www\.|m\.|web\.)?facebook\.com\/(?:.+\/(?:videos|reel|posts)\/|reel|watch)|fb\.watch\/)/i,
  ],
  ["instagram", /^https:\/\/(?:www\.)?instagram\.com\/(?:reel|p)\//i],
  ["tiktok", /^https:\/\/(?:www\.|vm\.)?tiktok\.com\//i],
  ["file", /\.(?:mp4|webm|mov)(?:\?|$)/i],
];

/** Returns the way to show a story's video; null for an invalid link. */
export function storyVideoKind(address: string): StoryVideoKind | null {
  const url = address.trim();
  if (!/^https:\/\/\S+$/i.test(url)) return null;
  const known = KINDS.find(([, pattern]) => pattern.test(url))?.[0];
  if (known) return known;
  // The file name is in the middle of a download address.
  return url.startsWith(`${DOWNLOAD_ORIGIN}/`) && /\.(?:mp4|webm|mov)/i.test(url) ? "file" : null;
}

export const youtubeVideoId = (address: string): string | null =>
  /(?:v=|youtu\.be\/|shorts\/|embed\/)([\w-]{6,})/.exec(address)?.[1] ?? null;
