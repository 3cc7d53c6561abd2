/*
 * Checks isSamePerson against a table of cases, each with a label, the documents to store and the
 * expected answer. The account tanvir is the one that earns and rafi is the customer, and the two
 * are not treated alike: rafi's deliveries count, while phone numbers from tanvir's deliveries do
 * so only if tanvir declares no phone.
 */
import { afterEach, expect, test } from "vitest";
import type { Plain } from "./platform/values";
import { isSamePerson } from "./same-person";
import { openShop, type TestShop } from "./testing/shop";

/**
 * Assigned anew by each case, so that the hook below closes the shop of the case that has just
 * run.
 */
let shop: TestShop;
afterEach(() => shop.close());

/**
 * Phones are compared by their last ten digits. This one and "+880 1811-000002" both become
 * 1811000002.
 */
const seller = { phone: "01811000002" };
/**
 * House 12 and road 5 are the two numbers that an address needs to count at all. With "Road 5"
 * alone, the postal code 1205 doesn't help, because it is dropped before the numbers are counted.
 */
const homeOfSeller = {
  businessAddress: "House 12, Road 5",
  businessArea: "Dhanmondi",
  businessDistrict: "Dhaka",
};

// The Rocket account 018110000027 has a twelfth digit; the search for mobile numbers takes the
// first eleven, which are the number that paid for the order.
test.each<[string, Record<string, Plain>, boolean]>([
  ["two people", { "v4Users/tanvir": seller, "v4Users/rafi": { phone: "01711000009" } }, false],
  ["nobody has told anything", {}, false],
  [
    "one phone",
    { "v4Users/tanvir": seller, "v4Users/rafi": { whatsapp: "+880 1811-000002" } },
    true,
  ],
  [
    "parcels to the seller's number",
    {
      "v4SellerKyc/tanvir": seller,
      "v4Users/rafi": { phone: "01711000009" },
      "v4Addresses/a": { userId: "rafi", phone: "০১৮১১ ০০০০০২, ext. 5" },
    },
    true,
  ],
  [
    "an order paid from the seller's account",
    {
      "v4Wallets/tanvir": { payoutAccount: { method: "rocket", number: "018110000027" } },
      "v4Orders/o": { buyerId: "rafi", paymentReport: { sender: "01811000002" } },
    },
    true,
  ],
  [
    "parcels to the seller's house",
    {
      "v4SellerKyc/tanvir": homeOfSeller,
      "v4Orders/o": { buyerId: "rafi", buyerAddress: "house 12 road 5, Dhanmondi, Dhaka, 1205" },
    },
    true,
  ],
  [
    "a street of many people",
    {
      "v4SellerKyc/tanvir": { ...homeOfSeller, businessAddress: "Road 5" },
      "v4Orders/o": { buyerId: "rafi", buyerAddress: "Road 5, Dhanmondi, Dhaka, 1205" },
    },
    false,
  ],
  [
    "identity papers",
    { "v4SellerKyc/tanvir": { nidNumber: "123" }, "v4SellerKyc/rafi": { nidNumber: "123" } },
    true,
  ],
  [
    "a shop that has ordered for this customer",
    {
      "v4Users/tanvir": seller,
      "v4Orders/o": { buyerId: "tanvir", buyerPhone: "01711000009" },
      "v4Users/rafi": { phone: "01711000009" },
    },
    false,
  ],
  [
    "accounts that only have deliveries to the same number",
    {
      "v4Orders/o": { buyerId: "tanvir", buyerPhone: "01711000009" },
      "v4Orders/p": { buyerId: "rafi", buyerPhone: "01711000009" },
    },
    true,
  ],
])("%s", (_what, documents, same) => {
  shop = openShop({ "v4Addresses/foreign": {}, ...documents });
  expect(isSamePerson(shop.store, "tanvir", "rafi")).toBe(same);
});
