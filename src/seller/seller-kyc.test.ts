/*
 * Tests the rules for a seller's identity application: phone numbers, errors by field and step,
 * accepted documents, and the record built from the form. The validation cases lay a small change
 * over one complete form, so an expected error can come only from that change. Messages are
 * compared in English.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import {
  buildSellerKycRecord,
  checkKycDocument,
  EMPTY_KYC_FORM,
  KYC_PDF_MAX_BYTES,
  normalizeMobile,
  validateKycForm,
} from "./seller-kyc";

// 01212345678 fails because its third digit must be 3 to 9. +88001712345678 fails because
// 001712345678 is left without the 88, one zero too many. 080 and 090 are Japanese mobile numbers,
// while 03 isn't.
test.each([
  ["+880 1712-345678", "01712345678"],
  ["1712345678", "01712345678"],
  ["০১৭১২৩৪৫৬৭৮", "01712345678"],
  ["01212345678", null],
  ["+88001712345678", null],
  ["+81 90-1234-5678", "+819012345678"],
  ["080 1234 5678", "+818012345678"],
  ["03-1234-5678", null],
  ["", null],
])("the mobile number %j is %j", (typed, number) => {
  expect(normalizeMobile(typed)).toBe(number);
});

/**
 * One byte is enough, because the checks look at the type and size of a file and not at its
 * content.
 */
const photo = new File(["x"], "nid.jpg", { type: "image/jpeg" });
const FILES = { nidFront: photo, nidBack: photo, tradeLicence: null };
/**
 * The spaces, hyphens and country code are there to be cleaned by buildSellerKycRecord. The
 * trimmed address has 7 characters, one fewer than validation demands, so the validation test uses
 * a longer one.
 */
const COMPLETE = {
  ...EMPTY_KYC_FORM,
  legalName: " Shirin Akter ",
  nidNumber: "1234 567 890",
  phone: "+880 1712-345678",
  businessDistrict: "Dhaka",
  businessArea: "Mirpur",
  businessAddress: "House 7 ",
};

test.each([
  [{}, {}],
  [{ nidNumber: "123456789012" }, { nidNumber: "Enter your NID number — 10, 13 or 17 digits." }],
  [{ whatsapp: "+81 90-1234-5678" }, {}],
  [{ whatsapp: "1234567" }, { whatsapp: "Enter a valid WhatsApp number, or leave it empty." }],
  [
    { businessAddress: "House 7" },
    { businessAddress: "Enter the full address (house, road, area)." },
  ],
  [
    { stockSameAsBusiness: false, stockDistrict: "Khulna", stockAddress: "Warehouse 3" },
    { stockArea: "Enter the area / thana where stock is kept." },
  ],
])("%o is answered with %o", (change, problems) => {
  // The change comes last, so that it can replace the longer address too.
  const form = { ...COMPLETE, businessAddress: "House 7, Road 3", ...change };
  const found = Object.entries(validateKycForm(form, FILES));
  expect(Object.fromEntries(found.map(([field, text]) => [field, inEnglish(text)]))).toEqual(
    problems,
  );
});

test("each step asks for its own fields", () => {
  const none = { nidFront: null, nidBack: null, tradeLicence: null };
  const asked = (step: "identity" | "address") =>
    Object.keys(validateKycForm(EMPTY_KYC_FORM, none, step));
  // WhatsApp may be empty, and stock is at the business by default, so neither is asked for. The
  // keys follow the sequence of the checks.
  expect(asked("identity")).toEqual(["legalName", "nidNumber", "phone", "nidFront", "nidBack"]);
  expect(asked("address")).toEqual(["businessDistrict", "businessArea", "businessAddress"]);
});

const file = (type: string, size = 1) => new File([new Uint8Array(size)], "licence", { type });

// A PDF of exactly the limit is accepted, and one more byte is refused. A file without a type
// counts as neither photo nor PDF.
test.each([
  [file("application/pdf", KYC_PDF_MAX_BYTES), true, undefined],
  [file("application/pdf", KYC_PDF_MAX_BYTES + 1), true, "The PDF must be under 8 MB."],
  [file("application/pdf"), false, "Use a photo (JPG / PNG)."],
  [file(""), true, "Use a photo (JPG / PNG) or a PDF."],
  [photo, false, undefined],
])("a document is taken or refused in words", (document, allowsPdf, message) => {
  const complaint = checkKycDocument(document, allowsPdf);
  // For an accepted document the complaint is undefined, which `&&` passes on unchanged.
  expect(complaint && inEnglish(complaint)).toBe(message);
});

// The typed Khulna gives way to Dhaka because COMPLETE keeps stock at the business. The empty
// WhatsApp field takes the phone number.
test("numbers are kept in one form, and stock at the business is where the business is", () => {
  const paths = { nidFrontPath: "front", nidBackPath: "back", tradeLicencePath: null };
  expect(
    buildSellerKycRecord("shirin", { ...COMPLETE, stockDistrict: "Khulna" }, paths),
  ).toMatchObject({
    legalName: "Shirin Akter",
    nidNumber: "1234567890",
    phone: "01712345678",
    whatsapp: "01712345678",
    stockDistrict: "Dhaka",
    stockAddress: "House 7",
  });
});
