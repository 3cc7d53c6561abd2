import { signInWithEmailAndPassword } from "firebase/auth";
import type * as Firestore from "firebase/firestore";
import { expect, test, vi } from "vitest";
import { addV4Address } from "../account/change-addresses";
import { createV4Coupon } from "../shop/change-coupons";
import { auth } from "./handles";

const connection = vi.hoisted(() => ({ losesAnswers: false }));

vi.mock("firebase/firestore", async (importOriginal) => {
  const sdk = await importOriginal<typeof Firestore>();
  const runTransaction: typeof sdk.runTransaction = async (...work) => {
    const answer = await sdk.runTransaction(...work);
    if (connection.losesAnswers) throw new Error("The connection broke.");
    return answer;
  };
  return { ...sdk, runTransaction };
});

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
backend.store.write((batch) => batch.set("v4Users/mina", { isSellerApproved: true }));
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

const home = {
  ...{ label: "Home", recipientName: "Mina", phone: "01711000001" },
  ...{ district: "Dhaka", area: "Dhanmondi", street: "Road 5" },
};
const coupon = { code: "EID", discountType: "fixed", value: 100, usageLimit: 10 } as const;

test.each([
  ["v4Addresses", () => addV4Address("mina", home), { isDefault: true }],
  ["v4Coupons", () => createV4Coupon("mina", coupon), { code: "EID" }],
])(
  "what is added to %s again, because the answer was lost, is there once",
  async (collection, add, fields) => {
    const added = () => backend.store.find({ collection }).map(({ data }) => data);
    connection.losesAnswers = true;
    expect(await add()).toMatchObject({ ok: false });
    connection.losesAnswers = false;
    expect(await add()).toMatchObject({ ok: true });
    expect(added()).toMatchObject([fields]);
    await add();
    expect(added()).toHaveLength(2);
  },
);
