/*
 * Checks which Bengali sentence a stored English notification body becomes. Each row gives a
 * notification kind, a body and the Bengali expected. The body passes through notificationBody,
 * and the result of that through inBengali. Some rows differ only in optional parts, such as a
 * shipping notice with and without a carrier.
 */
import { expect, test } from "vitest";
import { inBengali } from "../lib/sentence";
import { notificationBody } from "./notification-texts";

// The last two rows expect the body unchanged. The chat message ends in the same words as a
// shipping notice, yet stays in English, so the kind counts and not the wording alone. Amounts
// keep their Latin digits (৳962), while dates get Bengali ones ("12 Mar" becomes "১২ মার্চ").
test.each([
  [
    "shop_order_cancelled",
    "Order #AB12CD34 was cancelled. Payment was not received in time. ৳962 comes back to you by 12 Mar.",
    "অর্ডার #AB12CD34 বাতিল হয়েছে। সময়মতো পেমেন্ট পাইনি। ৳962 ফেরত পাবেন ১২ মার্চ তারিখের মধ্যে।",
  ],
  [
    "shop_shipped",
    "Kettle (1.5 l) is on its way. Zem Logistics · ZL-1.",
    "Kettle (1.5 l): পাঠানো হয়েছে। Zem Logistics · ZL-1.",
  ],
  ["shop_shipped", "12 Marbles is on its way.", "12 Marbles: পাঠানো হয়েছে।"],
  [
    "auction_payment_due",
    'Please pay ৳2,250 for "Kettle" by Sun, 3 Jan 2027, 12:36 AM (Bangladesh time).',
    '৳2,250 পেমেন্ট করুন: "Kettle"। শেষ সময় রবি, ৩ জানু, ২০২৭, ১২:৩৬ AM (বাংলাদেশ সময়)।',
  ],
  [
    "withdrawal_sent",
    "৳500 was sent to your bKash. TrxID 8AQ1M72LXB",
    "৳500 আপনার বিকাশ অ্যাকাউন্টে পাঠানো হয়েছে। TrxID 8AQ1M72LXB",
  ],
  [
    "withdrawal_returned",
    "৳500 is back in your Zem Money: wrong number",
    "৳500 আপনার Zem Money-তে ফেরত এসেছে: wrong number",
  ],
  [
    "affiliate_approved",
    "Welcome, Nusrat Jahan! Your code is NUSRAT. Share any page of Zemora with your link, and earn on what people order.",
    "স্বাগতম, Nusrat Jahan! আপনার কোড NUSRAT। Zemora-র যেকোনো পেজ আপনার লিংক দিয়ে শেয়ার করুন, কেউ অর্ডার করলে আয় পাবেন।",
  ],
  [
    "affiliate_rejected",
    "Your page link doesn't open. You can change your details and apply again.",
    "Your page link doesn't open. তথ্য বদলে আবার রিকোয়েস্ট পাঠাতে পারেন।",
  ],
  [
    "affiliate_payout_returned",
    "৳1,120 is back in your balance: The number is closed.",
    "৳1,120 আপনার Zem Affiliate ব্যালান্সে ফেরত এসেছে: The number is closed.",
  ],
  ["chat_message", "Your parcel is on its way.", "Your parcel is on its way."],
  ["order_updated", "Something else.", "Something else."],
])("a notice of the kind %s that says “%s” is “%s” in Bengali", (type, body, bengali) => {
  // Only the kind and the English body are passed, so the Bengali has to come from these two.
  expect(inBengali(notificationBody({ type, body }))).toBe(bengali);
});
