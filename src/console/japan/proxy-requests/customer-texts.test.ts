/*
 * Compares the chat messages to customers with their exact wording. `request` builds a full
 * request through `toProxyRequest`, and each test changes just the fields that it is about.
 */
import { expect, test } from "vitest";
import { toProxyRequest } from "../../../proxy/request";
import { proxyQuoteText, proxyRequestGreeting, shopLinkWhatsappText } from "./customer-texts";

const request = (more: object = {}) =>
  toProxyRequest({
    id: "camera",
    // The title is one letter over the limit of 60, so 59 letters and the ellipsis remain.
    data: () => ({
      buyerName: "Md. Rafiqul Islam",
      productTitle: "x".repeat(61),
      quantity: 2,
      productCostBdt: 10_000,
      feeBdt: 1_000,
      shippingBdt: 0,
      subtotalBdt: 11_000,
      ...more,
    }),
  });

test("a quote is told with what it is made of", () => {
  const lines = proxyQuoteText(request()).split("\n");
  // Delivery costs 0 here, so the sum in brackets doesn't mention it.
  expect(lines.slice(0, 5)).toEqual([
    "Hi Rafiqul, your Zem Proxy quote is ready ✅",
    "",
    `• ${"x".repeat(59)}… × 2`,
    "• Total ৳11,000 (item ৳10,000 + Zemora fee ৳1,000)",
    "",
  ]);
  const more = proxyQuoteText(request({ shippingBdt: 500, quoteNote: "With its box." }));
  expect(more).toContain(" + delivery ৳500)\n\nWith its box.\n\nTo order, accept it here:\n");
});

test("whoever gave no name is greeted all the same", () => {
  expect(proxyRequestGreeting(request({ buyerName: " ", productTitle: "Pen" }))).toBe(
    'Hello there, this is Zemora about your request for "Pen".',
  );
  // The blank title becomes "Your item", and 1,499.6 is rounded to ৳1,500.
  const listed = { buyerName: "", title: "", priceBdt: 1_499.6, url: "https://a.example/1" };
  expect(shopLinkWhatsappText(listed).split("\n").slice(0, 4)).toEqual([
    ...["Hi there, your Zem Proxy price is ready ✅", "", "• Your item — ৳1,500 all included"],
    "https://a.example/1",
  ]);
});
