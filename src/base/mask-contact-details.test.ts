/*
 * Runs `maskContactDetails` on texts that must lose something, texts that must stay and long
 * repetitive ones, and compares both the text and the `masked` flag.
 */
import { expect, test } from "vitest";
import { costOf } from "../../backend/testing/cost";
import { PRODUCT_DOMAIN } from "../platform/settings";
import { maskContactDetails } from "./mask-contact-details";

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
])("hides the contact details of “%s”", (text, shown) => {
  // Once something is hidden, the whole text comes back with Latin digits: ২টি becomes 2টি.
  expect(maskContactDetails(text)).toEqual({ text: shown, masked: true });
});

test.each([
  `https://shop.${PRODUCT_DOMAIN}/devivor/products/kettle`,
  `www.${PRODUCT_DOMAIN.toUpperCase()}`,
  "see you @tea",
  "it costs 1234567 ৳, ২টি",
  "Is it 12.5 cm wide? Yes.",
  "আমার নাম মিনা।",
])("leaves “%s” as it is", (text) => {
  expect(maskContactDetails(text)).toEqual({ text, masked: false });
});

test("a long text takes no time", async () => {
  const cost = await costOf(() => {
    // Near matches, repeated, make the patterns backtrack most.
    for (const piece of ["a", "a.", "1 ", "@", "wa "]) maskContactDetails(piece.repeat(1_000));
  });
  expect(cost).toBeLessThan(1_000);
});
