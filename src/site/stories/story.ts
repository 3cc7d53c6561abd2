import { ownValue } from "../../lib/records";

export type StoryService = "shop" | "proxy" | "auction" | "bid";

/** What a customer has agreed to tell of an order. */
export type PublicStory = {
  id: string;
  /** "video" for a review that was filmed, else a delivered order with photos. */
  kind: "video" | "delivered";
  title: string;
  firstName: string;
  /** May be empty. */
  city: string;
  itemTitle: string;
  service: StoryService;
  /** The customer's own words. */
  quote: string;
  /** 1 to 5. */
  rating: number | null;
  /** The first is the cover. */
  photos: string[];
  videoUrl: string;
};

const STORY_SERVICE_LABELS: Record<StoryService, string> = {
  shop: "Zem Shop",
  proxy: "Zem Proxy",
  auction: "Zem Auction",
  bid: "Zem Bid",
};

export const storyServiceLabel = (service: string): string =>
  ownValue(STORY_SERVICE_LABELS, service) ?? "Zemora";
