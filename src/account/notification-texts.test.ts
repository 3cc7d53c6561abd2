import { expect, test } from "vitest";
import { inBengali } from "../lib/sentence";
import { notificationBody } from "./notification-texts";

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
  ["chat_message", "Your parcel is on its way.", "Your parcel is on its way."],
  ["order_updated", "Something else.", "Something else."],
])("a notice of the kind %s that says “%s” is “%s” in Bengali", (type, body, bengali) => {
  expect(inBengali(notificationBody({ type, body }))).toBe(bengali);
});
