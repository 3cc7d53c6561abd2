import type { PublicStory, StoryContent } from "./stories/story";

/** A story in the staff's list. */
export type StaffStory = StoryContent & {
  id: string;
  /** "published" or a draft. */
  status: string;
  /** The order's number; empty without an order. */
  orderRef: string;
};

/** The story fields that an order provides. The photos are the team's, in their order. */
export type StoryDraft = Pick<
  StoryContent,
  "itemTitle" | "service" | "firstName" | "city" | "quote" | "rating" | "photos"
> & {
  orderId: string;
  orderRef: string;
  /** The order's status. */
  status: string;
};

export type StoryDeskRequest =
  | { action: "list" }
  /** `ref` is the typed order number. */
  | { action: "fromOrder"; ref: string }
  | {
      action: "save";
      /** Null for a new story. */
      id: string | null;
      /** Empty for a story that already has an order. */
      orderId: string;
      orderRef: string;
      story: StoryContent;
      /** The story when the editor opened it: a colleague may have changed it since. */
      before?: StoryContent;
      /** When false, the story becomes a draft. */
      publish: boolean;
    }
  | { action: "remove"; id: string };

export type SiteOperations = {
  /** Returns all published stories, or only the one with this id. */
  publicStories: (query: { id?: string }) => {
    stories?: PublicStory[];
    story?: PublicStory | null;
  };
  /** The answer depends on the action. */
  storyAdmin: (request: StoryDeskRequest) => {
    stories?: StaffStory[];
    draft?: StoryDraft;
    id?: string;
  };
};
