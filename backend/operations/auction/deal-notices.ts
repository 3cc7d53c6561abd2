/*
 * Turns two kinds of stored change into a notice for one member each. Both functions return early
 * unless the change is the event they look for, then build an English and a Bangla body and write
 * the notice through `notify` in a batch of their own.
 */
import { auctionPaths, sellerPaths } from "../../../src/base/paths";
import { asNumber, asText } from "../../../src/lib/records";
import { MINUTE_MS, toMillis } from "../../../src/lib/time";
import { toOrder } from "../../../src/order/order";
import { RATING_LEVEL_LABELS, ratingLevelOf } from "../../../src/order/rating-levels";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Store, StoredChange } from "../../store";
import { notify } from "../account/notifications";

/** Notifies the seller when the winner first enters a delivery address. */
export function notifyOfDeliveryDetails({ id, before, data }: StoredChange, store: Store): void {
  // An order that already had a submission time before the change counts as told, so later edits
  // stay quiet.
  const isFirst = !toMillis(before?.deliveryDetailsSubmittedAt);
  if (data.kind !== "auction" || !isFirst || !toMillis(data.deliveryDetailsSubmittedAt)) return;
  const order = toOrder(id, data);
  const { sellerId: userId, itemTitle } = order;
  // The status at the moment of the change picks the text: a seller must not pack for an order
  // that is still unpaid.
  const body = isAt(UNPAID_ORDER_STATUSES, order)
    ? {
        en: `"${itemTitle}": pack it once Zemora has confirmed the payment.`,
        bn: `"${itemTitle}": Zemora পেমেন্ট কনফার্ম করলে প্যাক করুন।`,
      }
    : {
        en: `"${itemTitle}": it is paid for, so you can send it now.`,
        bn: `"${itemTitle}": পেমেন্ট হয়ে গেছে, এখন পাঠাতে পারেন।`,
      };
  const link = sellerPaths.order(id);
  store.write((batch) =>
    notify(batch, { userId, type: "auction_buyer_details_submitted", body, link }),
  );
}

/** Notifies a member about a new rating. Skips sample data. */
export const notifyOfRating =
  (rated: "sellerId" | "buyerId") =>
  ({ id, data }: StoredChange, store: Store): void => {
    // Later changes to a rating older than a minute send nothing.
    const isNew = Date.now() - toMillis(data.createdAt) < MINUTE_MS;
    // A rating shares its id with its order, which tells whether the deal was an auction.
    if (!isNew || store.get(`v4Orders/${id}`)?.kind !== "auction") return;
    const userId = asText(data[rated]);
    const level = RATING_LEVEL_LABELS[ratingLevelOf(asNumber(data.rating))];
    const item = `"${asText(data.itemTitle)}"`;
    const body = {
      en: `${level.en}: ${item}. You can reply on your ratings page.`,
      bn: `${level.bn}: ${item}। আপনার রেটিং পেজে উত্তর দিতে পারেন।`,
    };
    const link = auctionPaths.ratings(userId);
    store.write((batch) => notify(batch, { userId, type: "buyer_rated", body, link }));
  };
