/*
 * Runs the affiliateClick and affiliateTouch operations against a shop seeded with two approved
 * affiliates, a paused one and a short link that belongs to rafi. Calls pass the caller's uid, or
 * null for a visitor who is not signed in, and the checks then read the stored rows back.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "affiliates/rafi": { name: "Rafi", code: "RAFI", status: "approved" },
    "affiliates/lamia": { name: "Lamia", code: "LAMIA", status: "approved" },
    "affiliates/imran": { name: "Imran", code: "IMRAN", status: "paused" },
    "affiliateLinks/K7Q2MX": { affiliateUid: "rafi", path: "/devivor" },
  });
});
afterEach(() => shop.close());

const touchOf = (uid: string) => shop.store.get(`affiliateTouches/${uid}`);

it("counts clicks by link and label", async () => {
  const tagged = { code: "RAFI", tag: "my-page", link: "K7Q2MX" };
  // K7Q2MX belongs to rafi, so this click still counts for LAMIA, but its link is stored as an
  // empty string.
  const borrowed = { code: "LAMIA", link: "K7Q2MX" };
  // An unknown code and the code of a paused affiliate must add no row, and the calls must not
  // throw either.
  const wrong = [{ code: "../x" }, { code: "NOBODY" }, { code: "IMRAN" }];
  for (const click of [tagged, { code: "RAFI" }, tagged, borrowed, ...wrong]) {
    await shop.call(null, "affiliateClick", click);
  }
  const counted = shop.store.find({ collection: "affiliateClicks" }).map(({ data }) => data);
  // Four clicks are valid, but the two tagged ones share day, code, tag and link, so they land in
  // one row with clicks 2.
  expect(counted).toHaveLength(3);
  expect(counted).toContainEqual(expect.objectContaining({ ...tagged, clicks: 2 }));
  expect(counted).toContainEqual(expect.objectContaining({ code: "RAFI", link: "", clicks: 1 }));
  expect(counted).toContainEqual(expect.objectContaining({ code: "LAMIA", link: "", clicks: 1 }));
});

it("credits a signed-in user to the link that they followed last", async () => {
  const yesterday = Date.now() - DAY_MS;
  await shop.call("mina", "affiliateTouch", { code: "RAFI", tag: "my-page", atMs: yesterday });
  expect(touchOf("mina")).toMatchObject({ affiliateUid: "rafi", tag: "my-page" });
  await shop.call("mina", "affiliateTouch", { code: "LAMIA" });
  // Another of her browsers reports an earlier click.
  await shop.call("mina", "affiliateTouch", { code: "RAFI", atMs: yesterday });
  await shop.call("mina", "affiliateTouch", { code: "IMRAN" });
  expect(touchOf("mina")).toMatchObject({ affiliateUid: "lamia", tag: "" });
  // Following one's own link must store nothing.
  await shop.call("rafi", "affiliateTouch", { code: "RAFI" });
  expect(touchOf("rafi")).toBeNull();
  // The browser marks a click as reported only if this succeeds.
  await expect(shop.call(null, "affiliateTouch", { code: "RAFI" })).rejects.toMatchObject({
    code: "unauthenticated",
  });
});
