/*
 * Runs writes against a test back end that stores them while their answers are dropped, then sends
 * them again as a person would after an error. The first attempt reports a failure although its
 * records exist, so each test counts the stored records to show that the second attempt reused
 * them. `connection.dropsResponses` is shared by the tests, and each one switches it off again
 * before its second attempt.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { expect, test, vi } from "vitest";
import { connection } from "../../backend/testing/network-faults";
import { addV4Address, newAddressId } from "../account/change-addresses";
import { DAY_MS } from "../lib/time";
import { newPromotionId, startV4Promotion } from "../seller/run-promotions";
import { createV4Coupon } from "../shop/change-coupons";
import { auth } from "./handles";

// Vitest moves this call above the imports, so the factory loads its helper itself instead of
// using an imported name.
vi.mock("./transaction", async (importOriginal) =>
  (await import("../../backend/testing/network-faults")).dropResponses(importOriginal),
);

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
backend.store.write((batch) => {
  batch.set("v4Users/mina", { isSellerApproved: true });
  for (const title of ["lamp", "fan"]) {
    const product = { sellerId: "mina", title, status: "active", priceBdt: 900, stock: 5 };
    batch.set(`v4SellerProducts/${title}`, product);
  }
});
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

const home = {
  label: "Home",
  recipientName: "Mina",
  phone: "01711000001",
  district: "Dhaka",
  area: "Dhanmondi",
  postalCode: "",
  street: "Road 5",
};
const coupon = { code: "EID", discountType: "fixed", value: 100, usageLimit: 10 } as const;

const all = (collection: string) => backend.store.find({ collection }).map(({ data }) => data);

test("what is added again, because the answer was lost, is there once", async () => {
  const add = () => createV4Coupon("mina", coupon);
  connection.dropsResponses = true;
  expect(await add()).toMatchObject({ ok: false });
  connection.dropsResponses = false;
  expect(await add()).toMatchObject({ ok: true });
  expect(all("v4Coupons")).toMatchObject([{ code: "EID" }]);
  // The previous add was answered, so an equal coupon now counts as a new one and makes two.
  await add();
  expect(all("v4Coupons")).toHaveLength(2);
});

test("an address that is changed and sent again, because the answer was lost, is one", async () => {
  // Made once, outside both attempts: the label differs the second time, so only the id can tell
  // that it is the same address.
  const id = newAddressId();
  connection.dropsResponses = true;
  expect(await addV4Address("mina", home, id)).toMatchObject({ ok: false });
  connection.dropsResponses = false;
  const office = { ...home, label: "Office" };
  expect(await addV4Address("mina", office, id)).toEqual({ ok: true, data: id });
  expect(all("v4Addresses")).toMatchObject([{ label: "Office", isDefault: true }]);
});

test("a promotion that is changed and sent again, because the answer was lost, is one", async () => {
  const id = newPromotionId();
  const start = (percentOff: number, productIds: string[]) => {
    const times = { startsAt: Date.now(), endsAt: Date.now() + DAY_MS };
    return startV4Promotion("mina", id, { name: "Eid", percentOff, productIds, ...times });
  };
  connection.dropsResponses = true;
  expect(await start(20, ["lamp", "fan"])).toMatchObject({ ok: false });
  connection.dropsResponses = false;
  expect(await start(30, ["lamp"])).toMatchObject({ ok: true });
  expect(all("v4Promotions")).toHaveLength(1);
  expect(backend.store.get("v4SellerProducts/lamp")?.sale).toMatchObject({ percentOff: 30 });
  // The first attempt had put the fan on sale although it reported a failure. The second leaves
  // the fan out, so its sale must be cleared.
  expect(backend.store.get("v4SellerProducts/fan")?.sale).toBeNull();
});
