/*
 * Reduces pasted text to an eleven-character video id and builds addresses from such an id.
 * Unrecognised text gives an empty string, which the link and thumbnail builders pass on; the
 * embed builder needs a real id.
 */
import { webAddress } from "../lib/links";

const SHORT_HOST = "youtu.be";
const HOSTS = ["youtube.com", "youtube-nocookie.com", "music.youtube.com"];

/** Returns the video id from an id or any kind of YouTube link; empty for other texts. */
export function youtubeIdFrom(text: string): string {
  const named = text.trim();
  const candidate = /^[\w-]{11}$/.test(named) ? named : idInAddress(named);
  // Short links and the `v` parameter yield unchecked text, so the length and characters are
  // tested here.
  return /^[\w-]{11}$/.test(candidate) ? candidate : "";
}

function idInAddress(text: string): string {
  const address = webAddress(text);
  if (!address) return "";
  const { hostname, pathname, searchParams } = address;
  const host = hostname.replace(/^(www|m)\./, "");
  if (host === SHORT_HOST) return pathname.split("/")[1] ?? "";
  if (!HOSTS.includes(host)) return "";
  const inPath = /^\/(?:shorts|embed|live|v)\/([\w-]{11})/.exec(pathname)?.[1];
  // With `||`, an empty `v` also falls back to the path.
  return searchParams.get("v") || (inPath ?? "");
}

export const youtubeShortLink = (id: string): string => (id ? `https://${SHORT_HOST}/${id}` : "");

export const youtubeThumbnailUrl = (id: string): string =>
  id ? `https://i.ytimg.com/vi/${id}/hqdefault.jpg` : "";

export const youtubeEmbedUrl = (id: string): string =>
  `https://www.youtube-nocookie.com/embed/${id}?autoplay=1&rel=0&playsinline=1&modestbranding=1`;
