/*
 * Checks through a test shop that signing up leads to a record under users/, and what later steps
 * make of that record. Accounts are created, renamed and removed through shop.accounts, and the
 * tests then read the store. Each test opens its own shop, so no record carries over.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { openShop, type TestShop } from "../../testing/shop";
import { notifyUsers } from "./notify-users";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

const recordOf = (uid: string) => shop.store.get(`users/${uid}`);

it("creates a record for each new account, and adds the name later", async () => {
  const { localId, idToken } = await shop.accounts.signUp("Rina@example.com", "secret1");
  expect(recordOf(localId)).toMatchObject({ email: "rina@example.com", status: "active" });
  shop.accounts.changeProfile(idToken, { name: "Rina" });
  expect(recordOf(localId)).toMatchObject({ fullName: "Rina", status: "active" });
});

it("is enough to get notices, as the profile is missing when registering was interrupted", async () => {
  const { localId } = await shop.accounts.signUp("rina@example.com", "secret1");
  const news = (userId: string) =>
    ({
      userId,
      type: "withdrawal_sent",
      body: { en: "Sent", bn: "পাঠানো হয়েছে" },
      link: "/",
    }) as const;
  // The new account has not filled in a profile, but its record under users/ is enough. The notice
  // for "guest" isn't stored.
  notifyUsers([news(localId), news("guest")], shop.store);
  const notices = shop.store.find({ collection: "v4Notifications" });
  expect(notices.map(({ data }) => data.userId)).toEqual([localId]);
});

it("keeps a suspended person suspended after registering again with the same address", async () => {
  const { localId, idToken } = await shop.accounts.signUp("eve@example.com", "secret1");
  shop.store.write((batch) => batch.update(`users/${localId}`, { status: "suspended" }));
  shop.accounts.remove(idToken);

  const google = { id: "g-eve", email: "eve@example.com" };
  const again = shop.accounts.signInWithGoogle(google);
  // The sign-in makes a new account, so "suspended" has to come from the earlier record with the
  // same email address, which outlives the removed account.
  expect(again.isNewUser).toBe(true);
  expect(recordOf(again.localId)).toMatchObject({ status: "suspended" });
  await expect(shop.call(again.localId, "trackOrders", { q: "AB12CD34" })).rejects.toMatchObject({
    code: "permission-denied",
  });
});
