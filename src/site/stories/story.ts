import { isOwnPath } from "../../lib/links";
import { type FieldReader, flag, oneOf, type ReadBy, record } from "../../lib/record-table";
import { asList, asText, ownValue } from "../../lib/records";
import { cutText } from "../../lib/words";
import { storedFilePath } from "../../platform/stored-files";
import { storyVideoKind } from "./story-video";

const MAX_PHOTOS = 8;

/** Reads a text as a single line. */
const line =
  (longest: number): FieldReader<string> =>
  (stored) =>
    cutText(asText(stored).replace(/\s+/g, " ").trim(), longest);

const stars: FieldReader<number | null> = (stored) => {
  const rating = Math.round(Number(stored));
  return rating >= 1 && rating <= 5 ? rating : null;
};

/** Accepts paths on this site and any secure web address. */
const isPhoto = (address: string): boolean =>
  !/\s/.test(address) &&
  (/^https:\/\/./i.test(address) || isOwnPath(address) || storedFilePath(address) !== null);

/**
 * A customer's story about an order, written by staff with the customer's consent,
 * `customerStories/{id}`.
 */
export const normalizeStory = record({
  /** "video" for a filmed review, otherwise a delivered order with photos. */
  kind: oneOf("delivered", "video"),
  title: line(120),
  /** Only the first name is published. */
  firstName: (stored) => line(40)(stored).split(" ")[0] ?? "",
  /** May be empty. */
  city: line(40),
  itemTitle: line(160),
  service: oneOf("proxy", "shop", "auction", "bid"),
  /** The customer's own words. */
  quote: line(600),
  /** 1 to 5. */
  rating: stars,
  /** The first photo is the cover. */
  photos: (stored) =>
    [...new Set(asList(stored).map(line(1_200)).filter(isPhoto))].slice(0, MAX_PHOTOS),
  videoUrl: line(600),
  consent: flag,
  /** How the customer agreed, such as "WhatsApp, 2 Nov". */
  consentHow: line(160),
});

export type StoryContent = ReadBy<typeof normalizeStory>;

/** The public part of a story. */
export type PublicStory = Omit<StoryContent, "consent" | "consentHow"> & { id: string };

/** Returns the reasons why a story can't be published yet, in the form's order. */
export function validateStory(story: StoryContent): string[] {
  const { consent, consentHow, title, firstName, kind, photos, videoUrl, quote } = story;
  const problems: [isWrong: boolean, text: string][] = [
    [!consent, "Tick that the customer agreed to share this."],
    [consent && consentHow.length < 3, 'Write how the customer agreed (e.g. "WhatsApp, 2 Nov").'],
    [title.length < 6, "Write a title."],
    [!firstName, "Add the customer’s first name."],
    [kind === "delivered" && photos.length === 0, "Add at least one real photo of the order."],
    [
      kind === "video" && !storyVideoKind(videoUrl),
      "Paste a YouTube, Facebook, Instagram, TikTok or .mp4 video link.",
    ],
    [quote.length < 10, "Add the customer’s own words (from their review or message)."],
  ];
  return problems.flatMap(([isWrong, text]) => (isWrong ? [text] : []));
}

export const STORY_SERVICE_LABELS: Record<StoryContent["service"], string> = {
  proxy: "Zem Proxy",
  shop: "Zem Shop",
  auction: "Zem Auction",
  bid: "Zem Bid",
};

export const storyServiceLabel = (service: string): string =>
  ownValue(STORY_SERVICE_LABELS, service) ?? "Zemora";
