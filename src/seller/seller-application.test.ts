/*
 * Checks which answers the seller's form requires and how a rejection is worded in Bengali.
 */
import { expect, test } from "vitest";
import { PROFILE } from "../account/profile";
import { inBengali } from "../lib/sentence";
import {
  applicationRejection,
  EMPTY_SELLER_APPLICATION,
  validateSellerApplication,
} from "./seller-application";

/**
 * The notes stay empty and `accuracyDeclared` stays false, yet this form has to pass, as neither
 * is checked here.
 */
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
  // The keys are compared as a list, so their order counts too.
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
  // An answer of spaces alone counts as missing.
  expect(validateSellerApplication({ ...COMPLETE, storeName: "  " })).toEqual({
    storeName: { en: "Enter a store display name.", bn: "স্টোরের নাম লিখুন।" },
  });
});

// A note on a pending application gives no text. A note that already ends with “।” doesn't get a
// second one after the quotation mark, while “Blurred photo” does get one.
test.each([
  ["pending", "Blurred photo", ""],
  ["rejected", "", "আপনার আগের আবেদন অনুমোদন হয়নি।"],
  ["rejected", "Blurred photo", "আপনার আগের আবেদন অনুমোদন হয়নি। Zemora জানিয়েছে: “Blurred photo”।"],
  ["rejected", "ছবি ঝাপসা।", "আপনার আগের আবেদন অনুমোদন হয়নি। Zemora জানিয়েছে: “ছবি ঝাপসা।”"],
])("%s with the note “%s” reads “%s” in Bengali", (status, note, text) => {
  const profile = PROFILE({ sellerApplicationStatus: status, sellerApplicationNote: note });
  expect(inBengali(applicationRejection(profile))).toBe(text);
});
