import { useAnswer } from "../../platform/answer";
import type { LiveList } from "../../platform/live";
import { callOperation } from "../../platform/operations";
import type { PublicStory } from "./story";

const NONE: PublicStory[] = [];

/** The published stories. */
export function usePublicStories(): LiveList<PublicStory> {
  const { value, ...state } = useAnswer("all", () =>
    callOperation("publicStories", {}, { fallback: "" }),
  );
  return { rows: value?.stories ?? NONE, ...state };
}
