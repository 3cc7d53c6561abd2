import type { PublicStory } from "./stories/story";

export type SiteOperations = {
  publicStories: (query: Record<string, never>) => { stories: PublicStory[] };
};
