/*
 * Renders the two steps after payment: following the parcel, and confirming that it has arrived.
 * The first section only reads the order. The second sends the confirmation to the server and
 * keeps nothing but the reason of a failure. Neither section moves the deal on by itself, so a new
 * step shows only when the parent renders with a changed order.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { safeHttpUrl } from "../../lib/links";
import type { Sentence } from "../../lib/sentence";
import { confirmV4OrderReceived } from "../../order/change-order";
import type { Order } from "../../order/order";
import { isOnWayToOffice } from "../../order/receipt";
import { buttonClass } from "../../widgets/button-class";
import { ConfirmButton } from "../../widgets/ConfirmButton";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { DealSection } from "./DealSection";
import { statusWords } from "./status-label";

/** The courier, with a link to track the parcel. */
export function ShipmentSection({ order }: { order: Order }) {
  // For a parcel that goes through the office in Japan, a payout on the Japan sale decides the
  // wording: with one, the office has already checked the item; without one, the item still has to
  // get there.
  const { t, say, named } = useLang();
  const { status, tracking } = order;
  // Either a carrier or a number is enough to show the tracking line. With only a number, the
  // carrier's place is taken by "Carrier not set", followed by a dash and the number. The check
  // also tells TypeScript that `tracking` exists in the branch that uses it. The link has a
  // condition of its own, as its address must pass `safeHttpUrl`.
  const isTracked = tracking?.carrierName || tracking?.trackingNumber;
  return (
    <DealSection title={t("Step 3 — Your item is on the way", "ধাপ ৩ — পণ্য আপনার কাছে আসছে")}>
      <p>
        {t("Status:", "অবস্থা:")} {say(statusWords(status))}
      </p>
      {isOnWayToOffice(order) && (
        <p>
          {order.japanSale?.payout
            ? t(
                "Our office in Japan has checked it, and sends it to you next.",
                "আমাদের জাপান অফিস পণ্যটি দেখে নিয়েছে, এবার আপনার কাছে পাঠাবে।",
              )
            : t(
                "It goes to our office in Japan first, which checks it and sends it to you.",
                "আগে আমাদের জাপান অফিসে যাবে, সেখানে দেখে আপনার কাছে পাঠানো হবে।",
              )}
        </p>
      )}
      {isTracked ? (
        <p className="wrap-anywhere">
          {t("Tracking:", "ট্র্যাকিং:")}{" "}
          <b>{named(tracking.carrierName) || t("Carrier not set", "কুরিয়ারের নাম দেওয়া হয়নি")}</b>
          {tracking.trackingNumber && ` — ${tracking.trackingNumber}`}
          {safeHttpUrl(tracking.trackingUrl) && (
            <>
              {" — "}
              <ExternalLink href={tracking.trackingUrl} className="underline hover:no-underline">
                {t("Track parcel", "পার্সেল ট্র্যাক করুন")}
              </ExternalLink>
            </>
          )}
        </p>
      ) : (
        <p>
          {t("The seller has not added tracking details yet.", "বিক্রেতা এখনো ট্র্যাকিংয়ের তথ্য দেননি।")}
        </p>
      )}
    </DealSection>
  );
}

/** Lets the winner confirm the delivery. */
export function ReceiptSection({ order }: { order: Order }) {
  const { t } = useLang();
  // Holds the reason of the last failed confirmation; an empty text means there is nothing to
  // report.
  const [problem, setProblem] = useState<Sentence>("");

  // Runs as the `onConfirm` of the button, which asks a second time before calling it, because
  // confirming releases the seller's payment. The old reason is cleared first so that it doesn't
  // stand beside a new attempt. Success sets nothing here.
  async function confirm() {
    setProblem("");
    const result = await confirmV4OrderReceived(order);
    if (!result.ok) setProblem(result.reason);
  }

  return (
    <DealSection title={t("Step 4 — Did you receive it?", "ধাপ ৪ — পণ্য হাতে পেয়েছেন?")}>
      <p className="text-sm">
        {t(
          "When the parcel arrives, check the item and tap below. This tells the seller the deal is complete and releases their payment, so only confirm once you actually have it. If something is wrong, contact Zemora instead.",
          "পার্সেল এলে পণ্যটি দেখে নিচের বাটনে চাপ দিন। তখন বিক্রেতা তাঁর টাকা পাবেন, তাই পণ্য হাতে পেলে তবেই কনফার্ম করুন। কোনো সমস্যা থাকলে আগে আমাদের জানান।",
        )}
      </p>
      <div className="flex flex-wrap gap-2">
        <ConfirmButton
          look={buttonClass("auction")}
          keepLook={buttonClass("plain")}
          confirmLook={buttonClass("auction")}
          confirmText={t("Yes, I have it — complete the deal", "হ্যাঁ, হাতে পেয়েছি")}
          busyText={t("Confirming…", "কনফার্ম হচ্ছে…")}
          keepText={t("Not yet", "এখনো না")}
          onConfirm={confirm}
        >
          {t("I received the item", "পণ্য পেয়েছি")}
        </ConfirmButton>
      </div>
      <Problem text={problem} />
    </DealSection>
  );
}
