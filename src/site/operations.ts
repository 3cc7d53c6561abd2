import type { PublicStory } from "./stories/story";

/** Where somebody has agreed to get offers. */
export type SubscriptionSource = "newsletter" | "checkout";

export type SiteOperations = {
  publicStories: (query: Record<string, never>) => { stories: PublicStory[] };
  subscribeToNewsletter: (consent: { email: string; source: SubscriptionSource }) => void;
  /** `token` is what only the letters to the address hold. */
  unsubscribeFromNewsletter: (link: { email: string; token: string }) => void;
};
