/*
 * Fetches published stories through the `publicStories` operation, as a list or one by id, and
 * reshapes the answer for pages.
 */
import type { LiveDocument, LiveList } from "../../platform/live";
import { callOperation } from "../../platform/operations";
import { useRequest } from "../../platform/use-request";
import type { PublicStory } from "./story";

/**
 * One shared array, so `rows` stays the same object between renders while there is no answer.
 */
const NONE: PublicStory[] = [];

/** The published stories. */
export function usePublicStories(): LiveList<PublicStory> {
  const { value, ...state } = useRequest("all", () =>
    callOperation("publicStories", {}, { fallback: "", isRead: true }),
  );
  return { rows: value?.stories ?? NONE, ...state };
}

/** Returns one published story; null when it isn't published. */
export function usePublicStory(id: string | undefined): LiveDocument<PublicStory> {
  const { value, ...state } = useRequest(id, (asked) =>
    callOperation("publicStories", { id: asked }, { fallback: "", isRead: true }),
  );
  // Null also stands here while no answer has come; the rest of the state goes along with it.
  return { value: value?.story ?? null, ...state };
}
