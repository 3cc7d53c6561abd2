/*
 * Covers the checks of the steps, the reading and saving of drafts, and the conversion of a
 * rejected application back to answers. Draft reading is tested with plain objects and a fixed
 * time, and only the test about signing out goes through storage, which is a map behind a stubbed
 * `window`.
 */
import { expect, test, vi } from "vitest";
import { DAY_MS } from "../../lib/time";
import { SELLER_APPLICATION_SUMMARY } from "../seller-application";
import { SELLER_KYC } from "../seller-kyc";
import {
  loadApplicationDraft,
  readApplicationDraft,
  saveApplicationDraft,
} from "./application-draft";
import {
  type Answers,
  applicationOf,
  firstProblem,
  NO_ANSWERS,
  progressOf,
} from "./application-steps";
import { answersOf, categoriesIn } from "./sent-application";

/**
 * Complete for the first step only. The category is typed, not ticked, and its spaces show that
 * the summary is trimmed.
 */
const store: Answers = {
  ...NO_ANSWERS,
  app: { ...NO_ANSWERS.app, storeName: "Komeya", profileType: "Business" },
  otherCategory: " Tea ",
};

test("a step asks for its own answers, and the way ahead stops at the first that isn't right", () => {
  expect(firstProblem(NO_ANSWERS, 4)).toMatchObject({
    step: 0,
    problems: {
      storeName: { en: "Enter a store display name." },
      profileType: { en: "Choose a seller profile type." },
      categoriesSummary: { en: "Describe the product categories you intend to offer." },
    },
  });
  // Step 0 passes and step 1 lacks the owner's details. With an end of 1, only step 0 is checked,
  // hence the null below.
  expect(firstProblem(store, 4)?.step).toBe(1);
  expect(firstProblem(store, 1)).toBeNull();
  expect(progressOf(store)).toBe(25);
  const both = { ...store, categories: ["Fashion & Apparel"] };
  expect(applicationOf(both).categoriesSummary).toBe("Fashion & Apparel, Tea");
});

const NOW = Date.parse("2027-01-10T06:00:00Z");
/**
 * `change` replaces whole top-level fields, so `app: {}` removes the store name and leaves an
 * empty draft.
 */
const draft = (change: object = {}) => ({
  uid: "mina",
  app: { storeName: "Komeya" },
  savedAtMs: NOW - DAY_MS,
  ...change,
});
const read = (stored: unknown) => readApplicationDraft(stored, "mina", NOW);

test.each([
  ["one's own", draft(), true],
  ["one from before signing in", draft({ uid: null }), true],
  ["another user's", draft({ uid: "rafi" }), false],
  ["one of 29 days", draft({ savedAtMs: NOW - 29 * DAY_MS }), true],
  ["one of 31 days", draft({ savedAtMs: NOW - 31 * DAY_MS }), false],
  ["one without a time", draft({ savedAtMs: "yesterday" }), false],
  ["an empty one", draft({ app: {} }), false],
  ["something else", "[1]", false],
])("%s is taken up: %s", (_what, stored, isTaken) => {
  expect(read(stored) !== null).toBe(isTaken);
});

test("what is stored is cut to its limits, and never brings back numbers or the declaration", () => {
  // Each value breaks a different rule: 200 characters against a limit of 120, 41 categories
  // against 30, and step 7 against a last step of 4.
  const found = read(
    draft({
      app: { storeName: "x".repeat(200), accuracyDeclared: true },
      kyc: { nidNumber: "1234567890", stockSameAsBusiness: "no" },
      categories: [7, ...Array(40).fill("Tea")],
      step: 7,
    }),
  );
  expect(found?.step).toBe(4);
  expect(found?.answers.app).toMatchObject({ storeName: "x".repeat(120), accuracyDeclared: false });
  expect(found?.answers.kyc).toMatchObject({ nidNumber: "", stockSameAsBusiness: true });
  expect(found?.answers.categories).toHaveLength(30);
  expect(read(draft({ step: 2.6 }))?.step).toBe(3);
});

test("a form that nobody has touched leaves the draft of whoever has signed out", () => {
  const kept = new Map<string, string>();
  const localStorage = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  };
  vi.stubGlobal("window", { localStorage });
  saveApplicationDraft("mina", store, 1);
  // The untouched form finds mina's draft and writes nothing, so it returns false and her store
  // name survives.
  expect(saveApplicationDraft(null, NO_ANSWERS, 0)).toBe(false);
  expect(loadApplicationDraft("mina")?.answers.app.storeName).toBe("Komeya");
  // Typed answers do replace her draft. They are saved without a uid, so mina can read them
  // afterwards.
  saveApplicationDraft(null, { ...store, otherCategory: "Rice" }, 0);
  expect(loadApplicationDraft("mina")?.answers.otherCategory).toBe("Rice");
});

test("what was turned down comes back to be put right, without the declaration", () => {
  // Both department names contain commas, and so does the remaining text; splitting at commas
  // would break up all three.
  const summary = "Bags, Wallets & Travel, Toys, Kids & Baby, Tea, loose";
  expect(categoriesIn(summary)).toEqual({
    categories: ["Bags, Wallets & Travel", "Toys, Kids & Baby"],
    otherCategory: "Tea, loose",
  });
  const sent = { storeName: "Komeya", categoriesSummary: summary, accuracyDeclared: true };
  // `nidFrontPath` isn't a field of the form and is dropped, whereas the ID number comes back,
  // unlike in a draft.
  const kyc = { nidNumber: "1234567890", nidFrontPath: "a.jpg", stockSameAsBusiness: true };
  const answers = answersOf(SELLER_APPLICATION_SUMMARY(sent), SELLER_KYC(kyc));
  expect(answers.app).toMatchObject({ storeName: "Komeya", accuracyDeclared: false });
  expect(answers.app).not.toHaveProperty("submittedAt");
  expect(answers.kyc).toEqual({ ...NO_ANSWERS.kyc, nidNumber: "1234567890" });
  expect(answers.files.nidFront).toBeNull();
  // The round trip gives the same text because the summary names its departments first and in the
  // sequence of `SHOP_DEPARTMENTS`, which is how `categoriesIn` returns them.
  expect(applicationOf(answers).categoriesSummary).toBe(summary);
  expect(answersOf(null, null)).toEqual(NO_ANSWERS);
});
