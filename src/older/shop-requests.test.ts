/*
 * Checks what customers of older requests see or pay: the number that WhatsApp opens, the sums and
 * spacing of messages, the steps of the journey and the price of delivery. The tests call plain
 * functions with fixed values. Tables hold the cases where the order of checks or an unusual input
 * decides the result.
 */
import { expect, test } from "vitest";
import { estimateBdDeliveryBdt } from "./shop-quote-form";
import { buildShopQuoteMessage, buildShopShippedMessage } from "./shop-request-messages";
import { SHOP_TRACK_STEPS, stepState } from "./shop-track/journey";
import { type PhoneCountry, toWhatsAppNumber } from "./whatsapp";

// The first four spellings, one of them in Bengali digits, must give the same number. Without a
// country, the number is taken as Bangladeshi, and an empty one leaves just the prefix 880. For
// Japan, the leading 0 gives way to 81.
test.each<[phone: string, country: PhoneCountry | undefined, digits: string]>([
  ["+880 1711-000001", undefined, "8801711000001"],
  ["(017) 11 000001", undefined, "8801711000001"],
  ["০১৭১১০০০০০১", undefined, "8801711000001"],
  ["1711000001", undefined, "8801711000001"],
  ["", undefined, "880"],
  ["090-1234-5678", "jp", "819012345678"],
  ["81 90 1234 5678", "jp", "819012345678"],
])("%s in %s is %s on WhatsApp", (phone, country, digits) => {
  expect(toWhatsAppNumber(phone, country)).toBe(digits);
});

/**
 * The messages are expected to show this ID as #AB12CD34, its first eight characters in capitals.
 */
const about = { customerName: "Mina", productName: "Pen", orderId: "ab12cd34ef" };

test("the lines of a quote make its total, and it asks for that", () => {
  const quote = {
    ...about,
    quotedPriceJpy: 10_000,
    itemBdt: 8_100,
    zemoraFeeBdt: 810,
    deliveryFeeBdt: 120,
    totalBdt: 11_935,
    zemoraNumber: "01811555010",
  };
  const text = buildShopQuoteMessage(quote);
  // Stops at the rule, as the total below it would double the sum to 23,870. The price in Yen has
  // another currency sign and isn't matched.
  const lines = text.slice(0, text.indexOf("━")).matchAll(/৳([\d,]+)/g);
  // Removes one comma, which is enough for the amounts in this quote.
  const sum = Array.from(lines, ([, taka = ""]) => Number(taka.replace(",", "")));
  expect(sum.reduce((total, taka) => total + taka, 0)).toBe(11_935);
  expect(text).toContain("💰 *মোট পরিশোধ করুন: ৳11,935*");
  expect(text).toContain("bKash/Nagad: *01811555010*");
  expect(text).toContain("অর্ডার আইডি: *#AB12CD34*\n\nপেমেন্ট");
  expect(buildShopQuoteMessage({ ...quote, quoteNotes: "Blue" })).toContain(
    "*#AB12CD34*\n\n📌 নোট: Blue\n\n",
  );
});

test("a parcel is followed by its number, if it has one", () => {
  // "redx" is only the method here. Without a courier name, the message must use the general word
  // and no tracking line.
  const parcel = { ...about, deliveryMethod: "redx" };
  expect(buildShopShippedMessage(parcel)).toContain("🚚 কুরিয়ার এ পাঠানো হয়েছে\n\n");
  expect(
    buildShopShippedMessage({ ...parcel, courierName: "redx", trackingNumber: "RX-1" }),
  ).toContain("🚚 REDX এ পাঠানো হয়েছে\nট্র্যাকিং: *RX-1*\n");
  expect(buildShopShippedMessage({ ...about, deliveryMethod: "collect" })).toContain("🏪");
});

test.each([
  ["payment_pending", "a......."],
  ["finding_traveler", "da......"],
  ["out_for_delivery", "dddddda."],
  ["completed", "ddddddda"],
  ["cancelled", "........"],
  ["unknown", "........"],
])("the journey of a request that is %s", (status, journey) => {
  // Writes each step as one character, so a failure shows the whole journey at once. A completed
  // request still has its last step active, and a cancelled or unknown one has only waiting steps.
  const marks = { done: "d", active: "a", waiting: "." };
  expect(SHOP_TRACK_STEPS.map((step) => marks[stepState(step, status)]).join("")).toBe(journey);
});

test.each([
  [{ bdDeliveryMethod: "courier_outside", deliveryCity: "Dhaka" }, 250],
  [{ deliveryMethod: "collect", deliveryCity: "Sylhet" }, 0],
  [{ deliveryCity: "Sylhet" }, 200],
  [{ deliveryAddress: "Sylhet Road", deliveryDistrict: "Dhaka" }, 120],
  [{ deliveryDistrict: "Bogura" }, 250],
  [{}, 120],
])("the way to %o costs %i Taka", (place, taka) => {
  // Each case is spread last and replaces just the fields it names. The others stay empty, apart
  // from a courier that has no fixed price.
  const nowhere = { bdDeliveryMethod: "", deliveryMethod: "redx", deliveryAddress: "" };
  const request = { ...nowhere, deliveryCity: "", deliveryDistrict: "", ...place };
  expect(estimateBdDeliveryBdt(request)).toBe(taka);
});
