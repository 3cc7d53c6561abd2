/*
 * Keeps a half-finished application in local storage, under one key, so a device holds one draft
 * at a time. Saving blanks the sensitive fields and adds the uid and the time. Loading passes
 * whatever is stored through `DRAFT`, which forces it into shape, and then refuses a draft that is
 * another user's, empty or too old. The reading function takes the stored value and the time as
 * arguments, so it can run without a browser.
 */
import { localStore, readJson, writeJson } from "../../lib/browser-storage";
import { number, orNull, type ReadBy, record, text, texts } from "../../lib/record-table";
import { asRecord } from "../../lib/records";
import { DAY_MS } from "../../lib/time";
import { EMPTY_SELLER_APPLICATION } from "../seller-application";
import { EMPTY_KYC_FORM } from "../seller-kyc";
import { type Answers, LAST_STEP, NO_ANSWERS } from "./application-steps";

/**
 * The draft of an application, stored on the device. It never contains documents or their
 * numbers.
 */

const KEY = "zmx_seller_application_v1";
/**
 * The limit is inclusive: a draft of exactly 30 days is still accepted.
 */
const KEPT_FOR_MS = 30 * DAY_MS;

/**
 * Fields not listed here are dropped on reading, so an ID number or a ticked declaration in
 * storage never gets back into the form. The numbers are length limits: a store name of 200
 * characters comes back with 120.
 */
const DRAFT = record({
  /** The draft's user; null when it was started before signing in. */
  uid: orNull(text()),
  app: record({
    storeName: text(120),
    profileType: text(40),
    contactName: text(120),
    district: text(60),
    categoriesSummary: text(600),
    productsDescription: text(3_000),
    availability: text(120),
    deliveryNotes: text(1_500),
    additionalInfo: text(1_500),
  }),
  kyc: record({
    legalName: text(120),
    phone: text(20),
    whatsapp: text(20),
    businessDistrict: text(60),
    businessArea: text(120),
    businessAddress: text(400),
    // Only a stored `false` counts as false; a missing value or a text such as "no" gives true.
    stockSameAsBusiness: (stored) => stored !== false,
    stockDistrict: text(60),
    stockArea: text(120),
    stockAddress: text(400),
  }),
  categories: (stored) =>
    texts(stored)
      .slice(0, 30)
      .map((name) => name.slice(0, 60)),
  otherCategory: text(120),
  step: number(0, LAST_STEP),
  savedAtMs: number(),
});

/**
 * A draft without a uid is open to whoever reads it. One with a uid is closed to signed-out
 * visitors too.
 */
const isAnothers = (draft: Pick<ReadBy<typeof DRAFT>, "uid">, uid: string | null): boolean =>
  draft.uid !== null && draft.uid !== uid;

export type ApplicationDraft = { answers: Answers; step: number; savedAtMs: number };

/** The stored draft, if it belongs to this user. */
export function readApplicationDraft(
  stored: unknown,
  uid: string | null,
  now: number,
): ApplicationDraft | null {
  const draft = DRAFT(asRecord(stored));
  const { app, kyc, categories, otherCategory, savedAtMs } = draft;
  // Only these fields show that a draft is worth restoring; one with just a profile type counts as
  // empty.
  const isEmpty = ![
    app.storeName,
    kyc.legalName,
    kyc.phone,
    app.productsDescription,
    ...categories,
  ].some(Boolean);
  if (isAnothers(draft, uid) || isEmpty || !savedAtMs || now - savedAtMs > KEPT_FOR_MS) return null;
  // The empty forms come first, so that they supply the fields that `DRAFT` leaves out.
  return {
    answers: {
      ...NO_ANSWERS,
      app: { ...EMPTY_SELLER_APPLICATION, ...app },
      kyc: { ...EMPTY_KYC_FORM, ...kyc },
      categories,
      otherCategory,
    },
    step: Math.round(draft.step),
    savedAtMs,
  };
}

export const loadApplicationDraft = (uid: string | null): ApplicationDraft | null =>
  readApplicationDraft(readJson(localStore, KEY), uid, Date.now());

/** Returns whether the draft could be stored. */
export const saveApplicationDraft = (
  uid: string | null,
  answers: Answers,
  step: number,
): boolean => {
  // Keeps the stored answers when nothing was typed yet, so that they return after signing in.
  const isUntouched = answers === NO_ANSWERS;
  // `isUntouched` compares identity, so a copy of `NO_ANSWERS` would count as typed and overwrite
  // the other user's draft.
  if (isUntouched && isAnothers(DRAFT(asRecord(readJson(localStore, KEY))), uid)) return false;
  const { app, kyc, categories, otherCategory } = answers;
  return writeJson(localStore, KEY, {
    uid,
    app: { ...app, accuracyDeclared: false },
    kyc: { ...kyc, nidNumber: "", tradeLicenceNumber: "" },
    categories,
    otherCategory,
    step,
    savedAtMs: Date.now(),
  });
};

export const clearApplicationDraft = (): void => localStore.remove(KEY);
