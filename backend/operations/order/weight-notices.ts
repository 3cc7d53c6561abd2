/*
 * Tells the buyer in English and Bengali what a weighing means for them, and later that its extra
 * was received or waived. It compares the order before and after a stored change, picks at most
 * one piece of news, and sends it with a title that asks for money while an extra is due. Other
 * changes to the order send nothing.
 */
import { formatTakaRounded } from "../../../src/lib/money";
import { type Bilingual, inBoth } from "../../../src/lib/sentence";
import { type Order, toOrder, type WeighIn } from "../../../src/order/order";
import { extraDueBdt } from "../../../src/order/order-money";
import type { Store, StoredChange } from "../../store";
import { notifyUsers } from "../account/notify-users";
import { forBuyer } from "./notices";
import { orderNameInNotices } from "./order-name-in-notices";

/**
 * The slip is the weighing that this one replaces. With it, the text starts with an apology that
 * names the wrong weight; null stands for a first weighing.
 */
function resultText(
  { outcome, amountBdt, creditStatus, chargedKg }: WeighIn,
  slip: WeighIn | null,
): Bilingual {
  const { en, bn } = slip
    ? {
        en: `We are sorry, ${slip.chargedKg} kg was a mistake. Your parcel weighs ${chargedKg} kg`,
        bn: `দুঃখিত, ${slip.chargedKg} কেজি ভুল ছিল। আপনার পার্সেলের ওজন ${chargedKg} কেজি`,
      }
    : {
        en: `We weighed your parcel in Japan: ${chargedKg} kg`,
        bn: `জাপানে আপনার পার্সেলের ওজন হয়েছে ${chargedKg} কেজি`,
      };
  const amount = formatTakaRounded(amountBdt);
  if (outcome === "extra") {
    return {
      en: `${en}, more than estimated. Please pay ${amount} more on the order's page. It goes to Bangladesh as soon as this is paid.`,
      bn: `${bn}, হিসাবের চেয়ে বেশি। অর্ডারের পেজে আরও ${amount} পেমেন্ট করুন। পেমেন্ট হলেই পার্সেল বাংলাদেশে আসবে।`,
    };
  }
  if (outcome === "same") {
    return { en: `${en}. There is nothing more to pay.`, bn: `${bn}। আর কিছু দিতে হবে না।` };
  }
  // A credit that didn't go to the wallet is announced as a transfer by bKash, which staff then
  // have to make.
  return creditStatus === "credited"
    ? {
        en: `${en}, less than estimated. ${amount} is in your Zem Wallet.`,
        bn: `${bn}, হিসাবের চেয়ে কম। ${amount} আপনার Zem Wallet-এ আছে।`,
      }
    : {
        en: `${en}, less than estimated. We send ${amount} back to you by bKash.`,
        bn: `${bn}, হিসাবের চেয়ে কম। ${amount} বিকাশে ফেরত পাঠাব।`,
      };
}

/** The news about a parcel's weight; null when nothing changed. */
function newsOf({ weighIn }: Order, before: Order): Bilingual | null {
  if (!weighIn) return null;
  // Each stored weighing has its own time, so a correction counts as news even if the outcome
  // stays the same. On a first weighing there is no earlier time, which differs as well.
  if (weighIn.at !== before.weighIn?.at) return resultText(weighIn, before.weighIn);
  if (weighIn.extraStatus === before.weighIn.extraStatus) return null;
  const amount = formatTakaRounded(weighIn.amountBdt);
  if (weighIn.extraStatus === "paid") {
    return {
      en: `We received the ${amount} for the real weight. Thank you! Your parcel can go to Bangladesh now.`,
      bn: `বাড়তি ওজনের ${amount} পেয়েছি, ধন্যবাদ! পার্সেল এখন বাংলাদেশে আসতে পারবে।`,
    };
  }
  // A change to any other status, such as back to "due", is no news.
  return weighIn.extraStatus === "waived"
    ? {
        en: `You don't have to pay the ${amount} for the real weight. Your parcel can go to Bangladesh now.`,
        bn: `বাড়তি ওজনের ${amount} দিতে হবে না। পার্সেল এখন বাংলাদেশে আসতে পারবে।`,
      }
    : null;
}

/** Notifies the buyer of the real weight, and when its extra is settled. */
export function notifyOfWeight({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  // A newly created order has no earlier state and sends nothing.
  const news = before && newsOf(order, toOrder(id, before));
  if (!news) return;
  const body = inBoth((say) => `${say(orderNameInNotices(order, store))}: ${say(news)}`);
  // False when nothing is due, which selects the neutral title. A credit, an unchanged price and a
  // settled extra all get that one.
  const asked = extraDueBdt(order) > 0 && formatTakaRounded(extraDueBdt(order));
  const title = asked
    ? {
        en: `Please pay ${asked}: your parcel waits in Japan`,
        bn: `${asked} পেমেন্ট করুন: আপনার পার্সেল জাপানে অপেক্ষায় আছে`,
      }
    : { en: "The real weight of your parcel", bn: "আপনার পার্সেলের আসল ওজন" };
  notifyUsers([forBuyer(order, { type: "order_updated", title, body, byLetter: true })], store);
}
