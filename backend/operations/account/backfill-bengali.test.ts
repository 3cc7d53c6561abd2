/*
 * Fills a store with notices and a ledger entry as older releases left them, runs backfillBengali
 * once over all of them, and compares the added Bengali fields. Each entry stands for a different
 * path through the translation.
 */
import { expect, test } from "vitest";
import { Time } from "../../platform/values";
import { openShop } from "../../testing/shop";
import { backfillBengali } from "./backfill-bengali";

test("older notices and wallet entries get their Bengali, and written texts stay", () => {
  const { store } = openShop();
  const notice = (type: string, title: string, body: string) => ({
    userId: "nusrat",
    type,
    title,
    body,
    read: false,
    createdAt: new Time(0),
  });
  // Three sentences from three different templates: the text is translated one sentence at a time,
  // and the date in the last one becomes Bengali too.
  const told =
    "Order #AB12CD34 was cancelled. Payment was not received in time. ৳962 comes back to you by 12 Mar.";
  store.write((batch) => {
    batch.set("v4Notifications/told", notice("shop_order_cancelled", "Order cancelled", told));
    batch.set(
      "v4Notifications/sent",
      notice("withdrawal_sent", "", "৳500 was sent to your bKash. TrxID 8AQ1M72LXB"),
    );
    // This body also fits the template "{} is on its way.", so finding it unchanged in bodyBn
    // shows that texts written by people are not translated.
    batch.set(
      "v4Notifications/written",
      notice("chat_message", "New message from Akiba", "A kettle is on its way."),
    );
    batch.set("v4Notifications/newer", {
      ...notice("system", "Order cancelled", "Hello"),
      titleBn: "নতুন",
    });
    // Ledgers are reached through the wallets found, so the wallet itself must exist, even without
    // fields.
    batch.set("v4Wallets/nusrat", {});
    batch.set("v4Wallets/nusrat/ledger/1", {
      type: "affiliate_payout",
      note: "17 orders through your links",
    });
  });
  backfillBengali(store);
  expect(store.get("v4Notifications/told")).toMatchObject({
    title: "Order cancelled",
    titleBn: "অর্ডার বাতিল হয়েছে",
    bodyBn: "অর্ডার #AB12CD34 বাতিল হয়েছে। সময়মতো পেমেন্ট পাইনি। ৳962 ফেরত পাবেন ১২ মার্চ তারিখের মধ্যে।",
  });
  expect(store.get("v4Notifications/sent")).toMatchObject({
    bodyBn: "৳500 আপনার বিকাশ অ্যাকাউন্টে পাঠানো হয়েছে। TrxID 8AQ1M72LXB",
  });
  expect(store.get("v4Notifications/written")).toMatchObject({
    titleBn: "নতুন মেসেজ: Akiba",
    bodyBn: "A kettle is on its way.",
  });
  expect(store.get("v4Notifications/newer")).toMatchObject({ titleBn: "নতুন" });
  expect(store.get("v4Wallets/nusrat/ledger/1")).toMatchObject({
    noteBn: "আপনার লিংক থেকে 17টি অর্ডার",
  });
});
