/*
 * Serves customers' stories to visitors and lets staff write them. Visitors get only published
 * stories, without the notes on consent. A staff request passes a check of rights, then lists,
 * drafts from an order, saves or removes. Saving merges the typed changes into the stored story,
 * checks it if it is to be published, and writes the whole record under one id.
 */
import { isDeepStrictEqual } from "node:util";
import { editOf } from "../../../src/lib/record-edit";
import { asText } from "../../../src/lib/records";
import { orderRef } from "../../../src/order/order-ref";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { SiteOperations, StoryDeskRequest } from "../../../src/site/operations";
import {
  normalizeStory,
  type PublicStory,
  type StoryContent,
  validateStory,
} from "../../../src/site/stories/story";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { newId, type Store, type StoredRow } from "../../store";
import { acceptEdit } from "../accept-edit";
import type { Handlers, OperationContext } from "../handlers";
import { storedOrder } from "../order/stored-orders";
import { requireManager, requireViewer } from "../staff-call";
import { draftFromOrder } from "./story-from-order";

const STORIES = "customerStories";
const PUBLISHED = "published";

const storyPath = (id: string): string => `${STORIES}/${id}`;

/** Removes staff notes, such as the order and how the customer agreed. */
function publicPart({ id, data }: Pick<StoredRow, "id" | "data">): PublicStory {
  const { consent, consentHow, ...story } = normalizeStory(data);
  return { id, ...story };
}

/** Stories that customers agreed to share, newest first. */
function publicStories({ id }: { id?: string }, { store }: OperationContext) {
  // With an id the answer is one story or null, without an id the whole list. A malformed id, an
  // unknown one and a draft all give null.
  if (id !== undefined) {
    const data = isStoryId(id) ? store.get(storyPath(id)) : null;
    return { story: data?.status === PUBLISHED ? publicPart({ id, data }) : null };
  }
  const found = store.find({
    collection: STORIES,
    where: [{ field: "status", op: "==", value: PUBLISHED }],
    orderBy: [{ field: "createdAt", direction: "desc" }],
  });
  return { stories: found.map(publicPart) };
}

/**
 * The id becomes part of a document path, so a slash or a dot is refused: "a/b" fails, "ab-12_c"
 * passes.
 */
const isStoryId = (id: unknown): id is string => typeof id === "string" && /^[\w-]{1,64}$/.test(id);

/** Drafts and published stories, newest first. */
const listStories = (store: Store) =>
  store
    .find({ collection: STORIES, orderBy: [{ field: "createdAt", direction: "desc" }] })
    .map(({ id, data }) => ({
      ...normalizeStory(data),
      id,
      status: asText(data.status),
      orderRef: asText(data.orderRef),
    }));

type Saved = Extract<StoryDeskRequest, { action: "save" }>;

/** Finds the same story from an earlier request whose answer was lost. */
const findSameStory = (store: Store, story: StoryContent, orderId: string): string | undefined =>
  store
    .find({
      collection: STORIES,
      where: [
        { field: "title", op: "==", value: story.title },
        { field: "orderId", op: "==", value: orderId },
      ],
    })
    .find(({ data }) => isDeepStrictEqual(normalizeStory(data), story))?.id;

/**
 * Gives an empty name for a new story, which has no earlier editor.
 */
const editorOf = ({ get }: Pick<Store, "get">, story: Plain | null): string =>
  story ? staffNameOf({ uid: asText(story.updatedBy), read: get }) : "";

function saveStory(request: Saved, { store, caller, now }: OperationContext): { id: string } {
  const wanted = request.id ?? null;
  // A malformed id finds nothing, so it ends in the same not-found error as a deleted story.
  const before = isStoryId(wanted) ? store.get(storyPath(wanted)) : null;
  if (wanted !== null && !before) {
    reject("not-found", "This story was deleted. Press “New” to write it again.");
  }
  const stored = normalizeStory(before);
  const typed = normalizeStory(request.story);
  // What the editor had on screen is the base for finding their changes. Without it the stored
  // story is the base, so every typed difference counts as a change.
  const read = before && request.before ? normalizeStory(request.before) : stored;
  // Only the fields that the editor changed go over the stored story, so a colleague's work on
  // other fields survives. All checks below look at this merged result, not at what was typed.
  const story = acceptEdit(stored, editOf(read, typed), editorOf(store, before));
  // A draft may be incomplete; the content is checked only for publishing.
  if (request.publish === true) {
    const [problem] = validateStory(story);
    if (problem) reject("failed-precondition", problem);
  }
  // An empty order id in the request falls back to the stored one, so a save can replace the order
  // but not clear it.
  const order = storedOrder(store, asText(request.orderId) || asText(before?.orderId));
  // A story without an order passes this check.
  if (request.publish === true && order && !isAt(DELIVERED_ORDER_STATUSES, order)) {
    reject("failed-precondition", "This order has not been delivered yet. Keep it as a draft.");
  }
  const orderId = order?.id ?? "";
  // An existing story keeps its id. A new one first takes the id of an identical story for the
  // same order, so a repeated request writes over it instead of adding a second.
  const id = isStoryId(wanted) ? wanted : (findSameStory(store, story, orderId) ?? newId());
  // The order of the spreads matters: a stored createdAt replaces the new one, so an edited story
  // keeps its place in the lists, and the merged story then replaces the older fields.
  store.write((batch) =>
    batch.set(storyPath(id), {
      createdAt: new Time(now),
      ...batch.get(storyPath(id)),
      ...story,
      orderId,
      orderRef: orderId && orderRef(orderId),
      status: request.publish === true ? PUBLISHED : "draft",
      updatedAt: new Time(now),
      updatedBy: caller.uid,
    }),
  );
  return { id };
}

/** Lets staff write and publish customers' stories. */
function handleStoryDesk(request: StoryDeskRequest, context: OperationContext) {
  const { caller, store } = context;
  // Viewing is enough for the list and for a draft, neither of which writes anything. Whatever
  // comes after the second check needs the right to manage.
  requireViewer(caller, "marketing", "see customer stories");
  if (request.action === "list") return { stories: listStories(store) };
  if (request.action === "fromOrder") {
    return { draft: draftFromOrder(store, asText(request.ref)) };
  }
  requireManager(caller, "marketing", "change customer stories");
  if (request.action === "save") return saveStory(request, context);
  // Stops unknown actions as well as a removal with a malformed id.
  if (request.action !== "remove" || !isStoryId(request.id)) {
    reject("invalid-argument", "Choose what to do with the story.");
  }
  store.write((batch) => batch.delete(storyPath(request.id)));
  return {};
}

export const storyOperations: Pick<Handlers<SiteOperations>, "publicStories" | "storyAdmin"> = {
  publicStories,
  storyAdmin: handleStoryDesk,
};
