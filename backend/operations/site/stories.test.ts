/*
 * Runs the story operations against a test shop: drafting from an order, saving, publishing,
 * removing and merging edits. Each test starts with a delivered order that has photos and a
 * review, an order still in transit, and two staff members with different rights. Visitors read
 * through publicStories, while staff work through storyAdmin.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { normalizeStory, type StoryContent } from "../../../src/site/stories/story";
import { type Plain, Time } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

const order = (fields: Plain): Plain => ({
  kind: "proxy",
  buyerName: "Md. Nusrat Jahan",
  buyerAddress: "Road 5, Zindabazar, Sylhet, 3100",
  itemTitle: "Film camera",
  status: "completed",
  checkoutGroupId: "",
  ...fields,
});

let shop: TestShop;
beforeEach(() => {
  // Sadia may change stories, while yuki may only look at them. The review has the same id as its
  // order, which is how a draft finds it.
  shop = openShop({
    "adminUsers/sadia": { status: "active", permissions: { marketing: "manage" } },
    "adminUsers/yuki": { status: "active", permissions: { marketing: "view" } },
    "v4Orders/ab12cd34xyz": order({ trackingPhotos: [{ url: "/a.webp" }, { url: "/b.webp" }] }),
    "v4Orders/onitsway0001": order({ status: "in_transit" }),
    "v4Reviews/ab12cd34xyz": {
      rating: 5,
      comment: "Just as in\nthe photos.",
      createdAt: new Time(Date.now()),
    },
  });
});
afterEach(() => shop.close());

const told: StoryContent = normalizeStory({
  title: "A camera for Sylhet",
  firstName: "Nusrat",
  quote: "Just as in the photos.",
  photos: ["/a.webp"],
  consent: true,
  consentHow: "WhatsApp, 2 Nov",
});

/**
 * Saves as sadia and publishes unless told otherwise. The story comes last, so its content can be
 * changed only through the second argument.
 */
const save = (fields: object = {}, story: Partial<StoryContent> = {}) =>
  shop.call("sadia", "storyAdmin", {
    action: "save",
    id: null,
    orderId: "ab12cd34xyz",
    orderRef: "AB12CD34",
    publish: true,
    ...fields,
    story: { ...told, ...story },
  });
/**
 * A null caller is a visitor who hasn't signed in.
 */
const readAll = async () => (await shop.call(null, "publicStories", {})).stories;

test("a draft contains the order's item, town, photos and review", async () => {
  // The spaces, the # and the small letters are there on purpose: the search has to ignore them.
  const found = await shop.call("yuki", "storyAdmin", { action: "fromOrder", ref: " #ab12cd34 " });
  expect(found.draft).toEqual({
    orderId: "ab12cd34xyz",
    orderRef: "AB12CD34",
    status: "completed",
    itemTitle: "Film camera",
    service: "proxy",
    firstName: "Nusrat",
    city: "Sylhet",
    quote: "Just as in the photos.",
    rating: 5,
    photos: ["/a.webp", "/b.webp"],
  });
  await expect(
    shop.call("yuki", "storyAdmin", { action: "fromOrder", ref: "XXXXXXXX" }),
  ).rejects.toMatchObject({ code: "not-found" });
});

test("a story is public only while it is published, and keeps its position", async () => {
  const { id = "" } = await save({ publish: false });
  expect(await readAll()).toEqual([]);
  // A draft gets the same answer as a story that doesn't exist.
  expect(await shop.call(null, "publicStories", { id })).toEqual({ story: null });

  // The empty order id must not detach the story from its order, which the stored record shows
  // below.
  await save({ id, orderId: "", orderRef: "" });
  // Consent and how it was given are left out of what the public may read.
  const { consent, consentHow, ...shown } = told;
  expect(await readAll()).toEqual([{ id, ...shown }]);
  expect(await shop.call(null, "publicStories", { id })).toEqual({ story: { id, ...shown } });
  expect(shop.store.get(`customerStories/${id}`)).toMatchObject({ orderId: "ab12cd34xyz" });

  await save({ id, publish: false });
  expect(await readAll()).toEqual([]);
  await shop.call("sadia", "storyAdmin", { action: "remove", id });
  expect((await shop.call("yuki", "storyAdmin", { action: "list" })).stories).toEqual([]);
  // Saving a removed story has to fail rather than bring it back.
  await expect(save({ id })).rejects.toMatchObject({ code: "not-found" });
});

test("a repeated request creates one story", async () => {
  const first = await save();
  // The same content for the same order returns the first id, as when an answer was lost and the
  // browser asks again. A different quote makes a new story.
  expect(await save()).toEqual(first);
  expect(await readAll()).toHaveLength(1);
  expect(await save({}, { quote: "Another one, in the same words." })).not.toEqual(first);
});

test("a story needs consent and a delivered order", async () => {
  const refused = { code: "failed-precondition" };
  await expect(save({}, { consent: false })).rejects.toMatchObject(refused);
  await expect(save({ orderId: "onitsway0001" })).rejects.toMatchObject(refused);
  expect(await readAll()).toEqual([]);
});

test.each([null, "mina", "yuki"])("%s changes no story", async (uid) => {
  // The refusal has to come before the story is looked up, so any id will do.
  await expect(shop.call(uid, "storyAdmin", { action: "remove", id: "x" })).rejects.toMatchObject({
    code: uid ? "permission-denied" : "unauthenticated",
  });
});

test("a colleague's change of the city keeps a published correction", async () => {
  const { id = "" } = await save();
  const before = told;
  await save({ id, before }, { quote: "Just as in the photos, and early." });
  // This colleague still holds the old quote. It equals what they read, so it counts as unchanged,
  // and only the city is written.
  await save({ id, before }, { city: "Sylhet" });
  expect(await readAll()).toMatchObject([
    { city: "Sylhet", quote: "Just as in the photos, and early." },
  ]);
  // Here the quote differs both from what the colleague read and from what is stored by now, so
  // the save is refused and names the field.
  await expect(save({ id, before }, { quote: "Fine." })).rejects.toMatchObject({
    details: { meanwhile: { conflicts: [{ path: ["quote"] }] } },
  });
});
