/*
 * Turns a changed return record into notices for its buyer and seller. notifyOfReturn reacts to a
 * new status, reads the record and passes what noticesOf gives it to notify in one batch. Which
 * notices arise depends on the status, and for an approval also on who took the last step.
 */
import type { NotificationKind } from "../../../src/account/notification-kinds";
import { buyerOrderPath, sellerPaths } from "../../../src/base/paths";
import { type Bilingual, untranslated } from "../../../src/lib/sentence";
import { MINUTE_MS, toMillis } from "../../../src/lib/time";
import { type ReturnRequest, toReturnRequest } from "../../../src/order/return-request";
import type { Store, StoredChange } from "../../store";
import { notify, type StoredNotice } from "../account/notifications";

/** The notices for each step of a return. The order sends the notice about the refund. */
function noticesOf(request: ReturnRequest): StoredNotice[] {
  const { buyerId, sellerId, itemTitle, orderId, kind, status, history, adminNote } = request;
  const toBuyer = (type: NotificationKind, body: Bilingual): StoredNotice => ({
    byLetter: true,
    userId: buyerId,
    type,
    body,
    link: buyerOrderPath({ id: orderId, kind }),
  });
  const toSeller = (type: NotificationKind, body: Bilingual): StoredNotice => ({
    byLetter: true,
    userId: sellerId,
    type,
    body,
    link: sellerPaths.returns,
  });
  // The last history entry tells who caused the present status; with an empty history this is
  // false. A seller who accepted the return knows of it already, so only an approval by staff is
  // announced to the seller.
  const isByStaff = history.at(-1)?.by === "admin";
  switch (status) {
    case "requested":
      return [
        toSeller("return_requested", {
          en: `${itemTitle}: please answer within 3 days.`,
          bn: `${itemTitle}: ৩ দিনের মধ্যে উত্তর দিন।`,
        }),
      ];
    case "zemora_review":
      return [
        toBuyer("return_zemora_review", {
          en: `Zemora checks your photos of ${itemTitle} and decides soon.`,
          bn: `${itemTitle}: Zemora আপনার ছবি দেখে শিগগির জানাবে।`,
        }),
      ];
    case "approved":
      return [
        toBuyer("return_approved", {
          en: `Zemora will contact you to collect ${itemTitle}.`,
          bn: `${itemTitle}: পণ্যটি নিতে Zemora যোগাযোগ করবে।`,
        }),
        ...(isByStaff
          ? [
              toSeller("return_approved_seller", {
                en: `${itemTitle}: Zemora collects it from the buyer and refunds them.`,
                bn: `${itemTitle}: Zemora ক্রেতার কাছ থেকে পণ্যটি নিয়ে তাঁর টাকা ফেরত দেবে।`,
              }),
            ]
          : []),
      ];
    // The buyer gets the note that staff wrote, which exists in one language only.
    case "denied":
      return [
        toBuyer("return_denied", untranslated(`${itemTitle}: ${adminNote}`)),
        toSeller("return_denied_seller", {
          en: `${itemTitle}: the buyer keeps it, and the sale stands.`,
          bn: `${itemTitle}: পণ্যটি ক্রেতার কাছেই থাকছে, বিক্রিটি বহাল আছে।`,
        }),
      ];
    // A cancelled or refunded return sends nothing from here.
    default:
      return [];
  }
}

/** Notifies buyer and seller of a return's progress, but not for samples. */
export function notifyOfReturn({ id, before, data }: StoredChange, store: Store): void {
  // A new return has no before, so its first status counts as a change. Updates that keep the
  // status, such as new refund sums, and changes whose updatedAt is over a minute old send
  // nothing.
  const isOld = Date.now() - toMillis(data.updatedAt) > MINUTE_MS;
  if (before?.status === data.status || isOld) return;
  store.write((batch) => {
    const request = toReturnRequest(id, data);
    for (const notice of noticesOf(request)) {
      // For the kind “proxy”, only notices to the buyer go out.
      if (notice.userId === request.buyerId || request.kind !== "proxy") notify(batch, notice);
    }
  });
}
