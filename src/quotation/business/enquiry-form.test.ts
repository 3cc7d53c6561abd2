/*
 * Checks what is made of a filled-in enquiry form: the problem told to the visitor, the stored
 * record and the WhatsApp text. Each case changes a few fields of FORM, which can be sent as it
 * is.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../../lib/sentence";
import {
  buildEnquiryWhatsAppText,
  consultRequestOf,
  EMPTY_ENQUIRY,
  enquiryProblem,
} from "./enquiry-form";

/**
 * The outer spaces are deliberate: the record loses them and the WhatsApp text keeps them.
 */
const FORM = {
  ...EMPTY_ENQUIRY,
  company: " Akash Traders ",
  name: "Akash Roy",
  phone: " +880 1711-000001 ",
  products: "Pens",
};

// Blank text counts as missing. “017-1100” has 7 digits, one too few, while the 11 Bengali digits
// count like Latin ones.
test.each([
  [{}, ""],
  [{ company: "  ", phone: "" }, "business name"],
  [{ products: "\n" }, "business name"],
  [{ phone: "017-1100" }, "phone"],
  [{ phone: "০১৭১১০০০০০১" }, ""],
])("with %j an enquiry lacks “%s”", (changes, problem) => {
  const lacks = problem && expect.stringContaining(problem);
  expect(inEnglish(enquiryProblem({ ...FORM, ...changes }))).toEqual(lacks);
});

test("an enquiry is stored trimmed and bounded, with nothing for what wasn't said", () => {
  const services = ["Buy from my links", "Sample before bulk"];
  expect(consultRequestOf({ ...FORM, volume: "Not sure yet", services }, "mina")).toEqual({
    customerId: "mina",
    company: "Akash Traders",
    name: "Akash Roy",
    phone: "+880 1711-000001",
    email: null,
    businessType: null,
    item: "Pens",
    monthlyValue: "Not sure yet",
    budgetBDT: "Not sure yet",
    frequency: null,
    city: null,
    services,
    listUrl: null,
    deliveryPreference: null,
    contactBy: "WhatsApp",
    quantity: null,
    status: "new",
    createdVia: "b2b_page",
  });
});

// The emoji takes two UTF-16 units, so the text is 2,001 long against a limit of 2,000. Cutting
// between the two would leave half a character, so the whole emoji goes.
test.each([
  ["products", `${"a".repeat(1_999)}😀`, "item", "a".repeat(1_999)],
  ["listUrl", " HTTPS://example.com/list ", "listUrl", "HTTPS://example.com/list"],
  ["listUrl", "example.com/list", "listUrl", null],
  ["listUrl", "javascript:alert(1)", "listUrl", null],
])("of %s “%s” the record keeps %s %j", (field, typed, stored, value) => {
  expect(consultRequestOf({ ...FORM, [field]: typed }, "guest")).toHaveProperty(stored, value);
});

test("WhatsApp carries the enquiry as it was typed", () => {
  const text = (changes: Partial<typeof FORM>) =>
    buildEnquiryWhatsAppText({ ...FORM, ...changes }).split("\n");
  expect(text({})).toEqual([
    "Zemora B2B enquiry",
    "Company:  Akash Traders ",
    "Name: Akash Roy",
    "Business: —",
    "Products: Pens",
    "Monthly value: —",
    "How often: —",
    "City: —",
  ]);
  // The title and seven facts fill the first eight lines, so optional lines start at index 8.
  expect(text({ services: ["A", "B"], listUrl: "sheet" }).slice(8)).toEqual([
    "Help needed: A, B",
    "Product list: sheet",
  ]);
});
