/*
 * Decides whether a seller's link is a playable video and builds the addresses needed to show it.
 * A link is first tried as a stored file and then as a YouTube address, from which just the id is
 * kept. The validator reuses the parser, so a link passes the form exactly when it can be shown.
 */
import { webAddress } from "../lib/links";
import type { Bilingual } from "../lib/sentence";
import { storedFilePath } from "../platform/stored-files";

/** A YouTube video, or a file uploaded by the seller. */
export type ProductVideo =
  | { kind: "youtube"; id: string; embedUrl: string; thumbUrl: string; watchUrl: string }
  | { kind: "file"; url: string };

const MAX_VIDEO_URL_LENGTH = 500;

/** The storage folder for uploaded videos. */
export const VIDEO_FOLDER = "v4-listing-videos/";

/**
 * 52,428,800 bytes.
 */
export const MAX_VIDEO_BYTES = 50 * 1024 * 1024;

/** Reads a seller's video link; null when it can't be shown. */
export function parseVideoUrl(link: string | null | undefined): ProductVideo | null {
  const text = link?.trim() ?? "";
  if (!text || text.length > MAX_VIDEO_URL_LENGTH) return null;
  const file = storedFilePath(text);
  // A stored file outside the video folder is refused here and never tried as a YouTube link.
  if (file) return isVideoFile(file) ? { kind: "file", url: text } : null;

  const id = youtubeIdFromUrl(text);
  if (!id) return null;
  return {
    kind: "youtube",
    id,
    embedUrl: `https://www.youtube-nocookie.com/embed/${id}?rel=0&modestbranding=1`,
    thumbUrl: `https://i.ytimg.com/vi/${id}/hqdefault.jpg`,
    watchUrl: `https://www.youtube.com/watch?v=${id}`,
  };
}

/**
 * The length check refuses the bare folder name, which has no file behind it.
 */
const isVideoFile = (path: string): boolean =>
  path.startsWith(VIDEO_FOLDER) && path.length > VIDEO_FOLDER.length;

function youtubeIdFromUrl(text: string): string | null {
  const url = webAddress(text);
  if (!url) return null;
  const { hostname, pathname, searchParams } = url;

  // A path starts with a slash, so the first piece is empty: "/shorts/abc" gives "", "shorts" and
  // "abc".
  const [, first = "", second = ""] = pathname.split("/");
  const candidate = () => {
    const host = hostname.replace(/^(www|m)\./, "");
    if (host === "youtu.be") return first;
    if (host !== "youtube.com" && host !== "youtube-nocookie.com") return "";
    if (pathname === "/watch") return searchParams.get("v") ?? "";
    return ["shorts", "embed", "live", "v"].includes(first) ? second : "";
  };
  // The id goes into the embed, thumbnail and watch addresses unescaped, so the whole candidate
  // must be 11 letters, digits, _ or -. The empty string from an unknown host or path fails here
  // too.
  return /^[\w-]{11}$/.exec(candidate())?.[0] ?? null;
}

/** The problem with a seller's link; null when it is valid or empty. */
export function validateVideoUrl(text: string): Bilingual | null {
  const link = text.trim();
  if (!link || parseVideoUrl(link)) return null;
  // Length is tested on the trimmed link, as in the parser.
  return link.length > MAX_VIDEO_URL_LENGTH
    ? { en: "This link is too long.", bn: "লিংকটি বেশি লম্বা।" }
    : {
        en: "Paste a YouTube link (youtube.com/watch?v=…, youtu.be/…, or a Shorts link), or upload a video file.",
        bn: "YouTube-এর লিংক দিন (youtube.com/watch?v=…, youtu.be/… বা Shorts), বা ভিডিও ফাইল আপলোড করুন।",
      };
}
