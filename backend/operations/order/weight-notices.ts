import { formatTakaRounded } from "../../../src/lib/money";
import { type Order, toOrder, type WeighIn } from "../../../src/order/order";
import type { Outbox } from "../../outbox";
import type { Store, StoredChange } from "../../store";
import { nameInNews } from "./name-in-news";
import { forBuyer, send } from "./notices";

function resultText(
  { outcome, amountBdt, creditStatus, chargedKg }: WeighIn,
  slip: WeighIn | null,
): string {
  const weighed = slip
    ? `We are sorry, ${slip.chargedKg} kg was a mistake. Your parcel weighs ${chargedKg} kg`
    : `We weighed your parcel in Japan: ${chargedKg} kg`;
  const amount = formatTakaRounded(amountBdt);
  if (outcome === "extra") {
    return `${weighed}, more than estimated. Please pay ${amount} more on the order's page. It goes to Bangladesh as soon as this is paid.`;
  }
  if (outcome === "same") return `${weighed}. There is nothing more to pay.`;
  return creditStatus === "credited"
    ? `${weighed}, less than estimated. ${amount} is in your Zem Wallet.`
    : `${weighed}, less than estimated. We send ${amount} back to you by bKash.`;
}

/** What is new about the weight of a parcel; null when nothing is. */
function newsOf({ weighIn }: Order, before: Order): string | null {
  if (!weighIn) return null;
  if (weighIn.at !== before.weighIn?.at) return resultText(weighIn, before.weighIn);
  if (weighIn.extraStatus === before.weighIn.extraStatus) return null;
  const amount = formatTakaRounded(weighIn.amountBdt);
  if (weighIn.extraStatus === "paid") {
    return `We received the ${amount} for the real weight. Thank you! Your parcel can go to Bangladesh now.`;
  }
  return weighIn.extraStatus === "waived"
    ? `You don't have to pay the ${amount} for the real weight. Your parcel can go to Bangladesh now.`
    : null;
}

/** Tells the buyer what the scales say, and when the extra that they cost is settled. */
export function notifyOfWeight(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const order = toOrder(id, data);
  const news = before && newsOf(order, toOrder(id, before));
  if (!news) return;
  const body = `${nameInNews(order, store)}: ${news}`;
  send([{ ...forBuyer(order, { type: "order_updated", body }), byLetter: true }], store, outbox);
}
