import type { PublicStory, StoryContent } from "./stories/story";

/** A story as its desk lists it. */
export type StaffStory = StoryContent & {
  id: string;
  /** "published", else it is a draft. */
  status: string;
  /** The number of its order; empty without one. */
  orderRef: string;
};

/** What an order has to tell; its photos are those of the team, in their order. */
export type StoryDraft = Pick<
  StoryContent,
  "itemTitle" | "service" | "firstName" | "city" | "quote" | "rating" | "photos"
> & {
  orderId: string;
  orderRef: string;
  /** Of the order. */
  status: string;
};

export type StoryDeskRequest =
  | { action: "list" }
  /** `ref` is an order's number, as typed. */
  | { action: "fromOrder"; ref: string }
  | {
      action: "save";
      /** Null for a new one. */
      id: string | null;
      /** Empty for a story that has its order already. */
      orderId: string;
      orderRef: string;
      story: StoryContent;
      /** As the editor had read it: a colleague may have changed it since. */
      before?: StoryContent;
      /** Else it is a draft from now on. */
      publish: boolean;
    }
  | { action: "remove"; id: string };

export type SiteOperations = {
  /** All that are published, or the one with the id. */
  publicStories: (query: { id?: string }) => {
    stories?: PublicStory[];
    story?: PublicStory | null;
  };
  /** Each action has an answer of its own. */
  storyAdmin: (request: StoryDeskRequest) => {
    stories?: StaffStory[];
    draft?: StoryDraft;
    id?: string;
  };
};
