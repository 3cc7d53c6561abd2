/*
 * Sends staff requests about customer stories through the single `storyAdmin` operation, told
 * apart by their `action`. The exported functions supply the action, its data and the error text;
 * their casts narrow the answer without checking it at run time.
 */
import type { Result } from "../../lib/result";
import { callOperation } from "../../platform/operations";
import type { StaffStory, StoryDeskRequest, StoryDraft } from "../operations";

/**
 * A new action counts as a write unless it's added to `isRead`, and inherits `isRepeatable` in any
 * case.
 */
const callStoryAdmin = (request: StoryDeskRequest, fallback: string) =>
  callOperation("storyAdmin", request, {
    fallback,
    isRead: request.action === "list" || request.action === "fromOrder",
    isRepeatable: true,
  });

export const loadStories = () =>
  callStoryAdmin({ action: "list" }, "Could not load the stories. Please try again.") as Promise<
    Result<{ stories: StaffStory[] }>
  >;

export const draftFromOrder = (ref: string) =>
  callStoryAdmin(
    { action: "fromOrder", ref },
    "Could not load the order. Please try again.",
  ) as Promise<Result<{ draft: StoryDraft }>>;

export const saveStory = (story: Omit<Extract<StoryDeskRequest, { action: "save" }>, "action">) =>
  callStoryAdmin(
    { action: "save", ...story },
    "Could not save the story. Please try again.",
  ) as Promise<Result<{ id: string }>>;

export const removeStory = (id: string) =>
  callStoryAdmin({ action: "remove", id }, "Could not delete the story. Please try again.");
