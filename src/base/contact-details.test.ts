/*
 * Covers the two ways of treating contact details: `maskContactDetails` replaces them in a text,
 * and `contactFindings` tells a seller what to take out. Both first normalise digits and signs,
 * which is why many cases use Bengali, full-width or widely spaced digits. Links to the product's
 * own domain pass in both.
 */
import { expect, test } from "vitest";
import { costOf } from "../../backend/testing/cost";
import { PRODUCT_DOMAIN } from "../platform/settings";
import { contactFindings, maskContactDetails } from "./contact-details";

test.each([
  ["Write to mina.r@example.com today", "Write to ••• today"],
  ["mina (at) example [dot] com", "•••"],
  ["mina＠example.com", "•••"],
  ["See https://evil.example/?a=1 please", "See ••• please"],
  ["my shop: kettles.com.bd/sale now", "my shop: ••• now"],
  ["meet the tea.community", "meet the •••munity"],
  [`https://${PRODUCT_DOMAIN}.evil.com/x`, "•••"],
  [`https://evil.com@${PRODUCT_DOMAIN}/x`, "•••"],
  ["WhatsApp: mina_99", "•••"],
  ["whats  app ：@mina", "•••"],
  ["I am @mina on it", "I am ••• on it"],
  ["call ০১৭১১ ০০০ ০০১, ২টি", "call •••, 2টি"],
  ["call ０１７１１０００００１", "call •••"],
  ["+880 (1711) 000-001", "•••"],
  ["call 0 1 7 1 1 - 9 9 9 - 0 0 1 now", "call ••• now"],
])("hides the contact details of “%s”", (text, shown) => {
  // A masked text comes back in its normalised form, so "২টি" turns into "2টি" even though it
  // isn't a contact detail.
  expect(maskContactDetails(text)).toEqual({ text: shown, masked: true });
});

test.each([
  `https://shop.${PRODUCT_DOMAIN}/devivor/products/kettle`,
  `www.${PRODUCT_DOMAIN.toUpperCase()}`,
  "see you @tea",
  "it costs 1234567 ৳, ২টি",
  "Is it 12.5 cm wide? Yes.",
  "আমার নাম মিনা, র‍্যাঙ্ক ১।",
])("leaves “%s” as it is", (text) => {
  expect(maskContactDetails(text)).toEqual({ text, masked: false });
});

test.each([
  ["bKash 01711000011 = 10% off", ["phone", "account"]],
  ["০১৭১১-০০০ ০১১", ["phone"]],
  ["0 1 7 1 1 - 9 9 9 - 0 0 1", ["phone"]],
  ["+88 (0) 1711.000.011", ["phone"]],
  ["01711–000–011", ["phone"]],
  ["𝟎𝟏𝟕𝟏𝟏 0\u200b0\u2060\u200b\u200b\u200b\u200b\u200b\u200b0011", ["phone"]],
  ["DBBL account no. 123 4567 8901", ["account"]],
  ["mina@example.com or www.mina.example", ["email", "link"]],
  ["Barcode 4901872123456, 20-10-2026, 1,20,000 ৳", []],
  [`See https://shop.${PRODUCT_DOMAIN}/devivor/products/kettle`, []],
])("in “%s”, a seller has to remove %j", (text, found) => {
  // The advice must come in the order of the findings table: phone, account, email, link. The
  // barcode 4901872123456 contains 01872123456, but the digit before it keeps it from counting as
  // a phone number.
  expect(contactFindings(text).map(({ en }) => en)).toEqual(
    found.map((what) => expect.stringContaining(what)),
  );
});

test("a long text takes no time", async () => {
  const cost = await costOf(() => {
    // Long repeats give the patterns many places to start and many ways to split a match, so heavy
    // backtracking would show in the cost.
    for (const piece of ["a", "a.", "1 ", "@", "wa ", "01 ", "bank "]) {
      maskContactDetails(piece.repeat(1_000));
      contactFindings(piece.repeat(1_000));
    }
  });
  expect(cost).toBeLessThan(1_000);
});
