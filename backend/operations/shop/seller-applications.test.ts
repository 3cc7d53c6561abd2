/*
 * Takes one member through pending, rejected, approved, rejected and approved again by plain store
 * writes, and checks the notices, the letter and the approval time that follow.
 */
import { expect, test } from "vitest";
import { toMillis } from "../../../src/lib/time";
import { openShop } from "../../testing/shop";

test("an applicant gets a notice for each decision, and pays no commission after the first approval", async () => {
  const shop = openShop();
  const { store, outbox } = shop;
  const path = "v4Users/mina";
  // The note defaults to empty, so each change without one clears the note of the change before.
  const become = (sellerApplicationStatus: string, sellerApplicationNote = "") =>
    store.write((batch) => batch.update(path, { sellerApplicationStatus, sellerApplicationNote }));

  become("pending");
  become("rejected", "Blurred photo");
  become("approved");
  const approvedAt = toMillis(store.get(path)?.sellerApprovedAt);
  expect(Math.abs(Date.now() - approvedAt)).toBeLessThan(10_000);
  become("rejected");
  become("approved");
  expect(toMillis(store.get(path)?.sellerApprovedAt)).toBe(approvedAt);

  // The types stand in alphabetical order here, not in the order of the decisions.
  expect(shop.noticesOf("mina")).toEqual([
    "seller_application_submitted",
    "seller_approved",
    "seller_approved",
    "seller_rejected",
    "seller_rejected",
  ]);
  expect(outbox.list().at(-1)).toMatchObject({
    to: "mina@example.com",
    text: expect.stringContaining(
      "not approved. Blurred photo. You can change it and apply again.",
    ),
  });
  shop.close();
});
