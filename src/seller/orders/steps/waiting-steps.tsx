/*
 * Renders the two cards a seller sees before packing: one that says to wait while the payment or
 * the phone call is open, and one that says to start. Both choose their words by payment method
 * and by whether the lot is sold from Japan. The second also works out how much cash the courier
 * must collect, and by when the parcel must leave. Its button passes "processing" to `StepButton`
 * with `moves`, whose `advance` changes every order in the parcel.
 */
import { BadgeCheck, Hourglass } from "lucide-react";
import { useWinnersCourierFee } from "../../../auction/courier-fees";
import { CONTACT_INFO } from "../../../base/contact-info";
import { useLang } from "../../../base/lang";
import {
  formatDhakaDateTime24h,
  formatShortBengaliDate,
  formatShortDate,
} from "../../../lib/dhaka-dates";
import { formatTakaRounded as taka } from "../../../lib/money";
import { untranslated } from "../../../lib/sentence";
import { auctionPaymentDueAt } from "../../../order/delivery-details";
import { isCodOrder } from "../../../order/payment-methods";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { shipByDeadline } from "../fulfilment";
import { codSummary } from "../parcel";
import { StepButton } from "./StepButton";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";

/** The payment isn't confirmed, so the seller must not ship yet. */
export function UnpaidStep({ order }: StepProps) {
  // Both language versions of a sentence are built on each render, and `t` picks one. `bn` goes
  // only to the date inside the Bengali sentence.
  const { bn, t } = useLang();
  // Cash on Delivery is tested before `japanSale`, because such an order waits for a phone call
  // and not for a payment. The Japan text leaves out the buyer's delivery details, since the item
  // goes to the Zemora Japan office.
  const isCod = isCodOrder(order);
  // The paragraph with the winner's deadline appears only when this gives a time; without one the
  // card doesn't mention a next bidder.
  const dueAt = auctionPaymentDueAt(order);
  return (
    <StepCard
      tone="amber"
      Icon={Hourglass}
      title={
        isCod
          ? t(
              "Do not ship yet — Zemora is confirming by phone",
              "এখনই পাঠাবেন না — Zemora ফোনে কনফার্ম করছে",
            )
          : t("Do not ship yet — waiting for payment", "এখনই পাঠাবেন না — পেমেন্টের অপেক্ষায়")
      }
    >
      {isCod ? (
        <p>
          {t(
            "This is a Cash on Delivery order. Zemora calls the buyer first to make sure the order is real. You get an email and a notification once it is confirmed, and the buyer’s delivery details appear here.",
            "এটি ক্যাশ অন ডেলিভারি অর্ডার। Zemora আগে ক্রেতাকে ফোন করে কনফার্ম করে। কনফার্ম হলে ইমেইল ও নোটিফিকেশন পাবেন, ক্রেতার ঠিকানাও এখানে দেখবেন।",
          )}
        </p>
      ) : order.japanSale ? (
        <p>
          {t(
            "Zemora is collecting the buyer’s payment. You get an email and a notification the moment it is confirmed. Then send the item to the Zemora Japan office.",
            "Zemora ক্রেতার পেমেন্ট নিচ্ছে। কনফার্ম হলেই ইমেইল ও নোটিফিকেশন পাবেন। তখন পণ্যটি Zemora-র জাপান অফিসে পাঠাবেন।",
          )}
        </p>
      ) : (
        <p>
          {t(
            "Zemora is collecting the buyer’s payment. You get an email and a notification the moment it is confirmed, and the buyer’s delivery details appear here.",
            "Zemora ক্রেতার পেমেন্ট নিচ্ছে। কনফার্ম হলেই ইমেইল ও নোটিফিকেশন পাবেন, ক্রেতার ঠিকানাও এখানে দেখবেন।",
          )}
        </p>
      )}
      {dueAt && (
        <p>
          {t(
            `The winner must pay by ${formatDhakaDateTime24h(dueAt)}. If they don’t, Zemora can offer the lot to the next bidder.`,
            `বিজয়ীকে পেমেন্ট করতে হবে ${formatDhakaDateTime24h(dueAt, bn)}-এর মধ্যে। না করলে Zemora লটটি পরের বিডারকে দিতে পারে।`,
          )}
        </p>
      )}
      <p>
        <b>{t("Meanwhile:", "এর মধ্যে:")}</b>{" "}
        {t(
          "make sure the item is on your shelf and in good condition. If it is out of stock, tell Zemora now on ",
          "পণ্যটি আপনার কাছে আছে ও ভালো অবস্থায় আছে কি না দেখে নিন। স্টক শেষ হলে এখনই Zemora-কে জানান: ",
        )}
        <ExternalLink href={CONTACT_INFO.bdWhatsAppHref} className="underline">
          WhatsApp
        </ExternalLink>
        {t(".", "।")}
      </p>
    </StepCard>
  );
}

/** The seller can start packing. */
export function ConfirmedStep({ order, parcel, moves }: StepProps) {
  const { t } = useLang();
  // Tells the payment method, not whether cash is due. An order that isn't Cash on Delivery can
  // still have a rest to collect, so the card checks `isCod` and `cash` separately.
  const isCod = isCodOrder(order);
  // Covers the whole parcel, because the courier collects once for everything sent together. With
  // `isCod` it is the cash the buyer confirmed by phone; without it, the rest after a part
  // payment.
  const cash = codSummary(...parcel);
  // The 0 only keeps the formatter supplied when there is no cash. The sentences that use
  // `collected` are shown only if `cash` is set.
  const collected = taka(cash?.collectBdt ?? 0);
  // A hook must run on every render, so it is called for shop orders too, with null in place of
  // the item's ID.
  const courierFee = useWinnersCourierFee(order.kind === "auction" ? order.itemId : null);
  // The amount for the courier booking, in both languages. Cash from the parcel comes first, then
  // the auction courier fee, and "৳0" stands in the text if both are missing. For example, with
  // 1500 to collect the booking names that sum, even if a courier fee is known. `untranslated`
  // gives the sum the same shape as the fee, so that `.en` and `.bn` work for either. A Japan sale
  // ignores it, as its seller pays for the delivery.
  const toCollect = cash ? untranslated(collected) : courierFee;
  // One deadline feeds both date formats, so the two languages can't name different days.
  const deadline = shipByDeadline(order);
  // Built once because both versions of the opening paragraph, for cash on delivery and for
  // prepaid orders, show it in bold.
  const shipBy = t(
    `Please pack and hand it to the courier by ${formatShortDate(deadline)}.`,
    `প্যাক করে ${formatShortBengaliDate(deadline)} তারিখের মধ্যে কুরিয়ারে দিন।`,
  );
  return (
    <StepCard
      tone="green"
      Icon={BadgeCheck}
      title={
        isCod
          ? t("Order confirmed — start packing", "অর্ডার কনফার্ম হয়েছে — প্যাক শুরু করুন")
          : t("Payment confirmed — start packing", "পেমেন্ট কনফার্ম হয়েছে — প্যাক শুরু করুন")
      }
    >
      {isCod && cash ? (
        <p>
          {t(
            `Zemora confirmed this order with the buyer by phone. The buyer pays the courier ${collected} in cash on delivery.`,
            `Zemora ফোনে ক্রেতার সাথে অর্ডারটি কনফার্ম করেছে। পণ্য হাতে পেয়ে ক্রেতা কুরিয়ারকে ${collected} দেবেন।`,
          )}{" "}
          <b>{shipBy}</b>
        </p>
      ) : (
        <p>
          {cash
            ? t(
                `The buyer has paid a part and pays the courier the rest, ${collected}, in cash.`,
                `ক্রেতা কিছু টাকা দিয়েছেন, বাকি ${collected} কুরিয়ারকে ক্যাশ দেবেন।`,
              )
            : t("Zemora has the buyer’s money.", "ক্রেতার টাকা Zemora পেয়েছে।")}{" "}
          <b>{shipBy}</b>{" "}
          {t(
            "Shipping on time keeps your Seller Health green.",
            "সময়মতো পাঠালে আপনার Seller Health ভালো থাকে।",
          )}
        </p>
      )}
      <ol className="ml-5 grid list-decimal gap-1">
        <li>
          {t(
            "Tap “Start packing” — the buyer sees you are working on it.",
            "“প্যাক শুরু করুন” চাপুন। ক্রেতা দেখবেন যে কাজ চলছে।",
          )}
        </li>
        <li>
          {t("Follow the packing checklist that appears.", "এরপর যে তালিকা আসবে, সেটি ধরে প্যাক করুন।")}
        </li>
        <li>
          {order.japanSale
            ? t(
                "Book the courier, pay the delivery yourself and add the tracking number.",
                "কুরিয়ার বুক করুন, ডেলিভারি চার্জ আপনি দিন, তারপর ট্র্যাকিং নম্বর দিন।",
              )
            : t(
                `Book the courier with ${toCollect ? `COD ${toCollect.en}` : "৳0"}${isCod ? " (the full order total)" : ""} and add the tracking number.`,
                `কুরিয়ার বুক করুন, ক্যাশ অন ডেলিভারি ${toCollect?.bn ?? "৳0"}${isCod ? " (অর্ডারের পুরো টাকা)" : ""}। তারপর ট্র্যাকিং নম্বর দিন।`,
              )}
        </li>
      </ol>
      <StepButton moves={moves} to="processing">
        {t("Start packing", "প্যাক শুরু করুন")}
      </StepButton>
    </StepCard>
  );
}
