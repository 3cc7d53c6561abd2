import { expect, test } from "vitest";
import { EMPTY_SELLER_APPLICATION, validateSellerApplication } from "./seller-application";

const COMPLETE = {
  ...EMPTY_SELLER_APPLICATION,
  storeName: "Komeya",
  profileType: "Business",
  contactName: "Farzana Akter",
  district: "Dhaka",
  categoriesSummary: "Health & Beauty",
  productsDescription: "Japanese skincare",
  availability: "Another process",
};

test("every answer but the notes is needed, in the order of the form", () => {
  expect(Object.keys(validateSellerApplication(EMPTY_SELLER_APPLICATION))).toEqual([
    "storeName",
    "profileType",
    "contactName",
    "district",
    "categoriesSummary",
    "productsDescription",
    "availability",
  ]);
  expect(validateSellerApplication(COMPLETE)).toEqual({});
  expect(validateSellerApplication({ ...COMPLETE, storeName: "  " })).toEqual({
    storeName: { en: "Enter a store display name.", bn: "স্টোরের নাম লিখুন।" },
  });
});
