/*
 * Renders the cards for orders that need no more shipping work: delivered, completed, and ended by
 * refusal, refund or cancellation. Each card takes the order from `StepProps`, picks its wording
 * from the order's state and puts it in a `StepCard`. Only the delivered card looks at the whole
 * parcel, since its cash and its returns can come from other orders sent together. The cards
 * change nothing themselves; they only link to the pages for returns, finance and payouts.
 */
import { CircleCheckBig, CircleX, PartyPopper } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../../base/lang";
import { olderPaths, sellerPaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Bilingual } from "../../../lib/sentence";
import { endedUnpaid } from "../../../order/order-money";
import { isReturnOpen } from "../../../order/return-request";
import { cashSettlementText, codSummary, earningText } from "../parcel";
import { NOT_DELIVERED } from "../status-words";
import { YenPayout } from "../YenPayout";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";
import { TrackingLine } from "./TrackingLine";

/** The buyer has the parcel, and can still request a return. */
export function DeliveredStep({ order, parcel }: StepProps) {
  const { t, say } = useLang();
  // Sums up the cash for all orders in the parcel. A Japan sale is tested before this result, so
  // it shows the yen payout even if there is a summary. Without a summary, the card explains the
  // 7-day wait before the earning is added.
  const cash = codSummary(...parcel);
  return (
    <StepCard
      tone="green"
      Icon={PartyPopper}
      title={t("Delivered — great job", "ডেলিভারি হয়েছে — দারুণ!")}
    >
      {order.japanSale ? (
        <p>
          {t("The buyer has the item.", "ক্রেতা পণ্য পেয়েছেন।")} <YenPayout order={order} />
        </p>
      ) : cash ? (
        <p>
          {t(
            `The courier pays you the ${taka(cash.collectBdt)} cash they collected. Your earning is ${taka(cash.earningBdt)};`,
            `কুরিয়ার ক্রেতার কাছ থেকে নেওয়া ${taka(cash.collectBdt)} আপনাকে দেবে। আপনার আয় ${taka(cash.earningBdt)}।`,
          )}{" "}
          {say(cashSettlementText(cash))}
        </p>
      ) : (
        <p>
          {t(
            `The buyer has 7 days to report a problem. If nothing comes up, the order completes and ${earningText(...parcel)} is added to your earnings.`,
            `সমস্যা থাকলে ক্রেতা ৭ দিনের মধ্যে জানাতে পারেন। না জানালে অর্ডার শেষ হবে, আর আপনার আয়ে ${earningText(...parcel)} যোগ হবে।`,
          )}
        </p>
      )}
      <TrackingLine order={order} />
      {parcel.some(({ returnStatus }) => isReturnOpen(returnStatus)) ? (
        <p>
          {t("The buyer wants to send something back. See ", "ক্রেতা পণ্য ফেরত দিতে চান। দেখুন: ")}
          <Link to={sellerPaths.returns} className="underline">
            {t("Returns", "রিটার্ন")}
          </Link>
          {t(".", "।")}
        </p>
      ) : (
        <p className="text-muted text-sm">
          {t(
            "Tip: a short thank-you message in chat is the easiest way to get a 5-star review.",
            "পরামর্শ: চ্যাটে ছোট একটি ধন্যবাদ লিখুন, ৫ স্টার রিভিউ পাওয়ার সবচেয়ে সহজ উপায়।",
          )}
        </p>
      )}
    </StepCard>
  );
}

/**
 * The order is finished, so the title states the earning as a fact, where the delivered card still
 * makes it depend on the buyer's silence.
 */
export function CompletedStep({ order }: StepProps) {
  const { t } = useLang();
  // Counts this order alone, not the parcel, because orders sent together can each have their own
  // status.
  const sum = earningText(order);
  return (
    <StepCard
      tone="green"
      Icon={CircleCheckBig}
      title={t(`Completed — ${sum} earned`, `শেষ হয়েছে — আয় ${sum}`)}
    >
      <p>
        {t("This order is finished. See the money in ", "এই অর্ডার শেষ। টাকা দেখুন এখানে: ")}
        <Link to={sellerPaths.finance} className="underline">
          {t("Finance", "টাকার হিসাব")}
        </Link>
        {t(" and payouts in ", " ও ")}
        <Link to={olderPaths.payouts} className="underline">
          {t("Payouts", "পেআউট")}
        </Link>
        {t(".", "।")}
      </p>
    </StepCard>
  );
}

/**
 * Title and text stay together as a pair, so that one choice in `EndedStep` sets both. The title
 * is the shared `NOT_DELIVERED` wording.
 */
const REFUSED: [title: Bilingual, text: Bilingual] = [
  NOT_DELIVERED,
  {
    en: "The buyer has paid nothing. Once you have the item back, put it on the shelf and update your stock.",
    bn: "ক্রেতা কোনো টাকা দেননি। পণ্য ফেরত পেলে তুলে রাখুন, আর স্টক আপডেট করুন।",
  },
];
const REFUNDED: typeof REFUSED = [
  { en: "Refunded to the buyer", bn: "ক্রেতাকে টাকা ফেরত দেওয়া হয়েছে" },
  {
    en: "Zemora refunded the buyer. If the item is coming back to you, Zemora will tell you when.",
    bn: "Zemora ক্রেতাকে টাকা ফেরত দিয়েছে। পণ্যটি আপনার কাছে ফেরত এলে কবে আসবে জানাব।",
  },
];
const CANCELLED: typeof REFUSED = [
  { en: "Cancelled — do not ship", bn: "বাতিল — পাঠাবেন না" },
  {
    en: "If you have not shipped it, put the item back on the shelf and update your stock. Already shipped? WhatsApp Zemora right away with the tracking number.",
    bn: "এখনো না পাঠালে পণ্যটি তুলে রাখুন, আর স্টক আপডেট করুন। পাঠিয়ে ফেলেছেন? ট্র্যাকিং নম্বরসহ এখনই WhatsApp-এ Zemora-কে জানান।",
  },
];

/**
 * Chooses one of the three pairs above. Whether the order ended unpaid matters more than its
 * status.
 */
export function EndedStep({ order }: StepProps) {
  const { say } = useLang();
  // Any status other than "refunded" gets the cancellation text, so a new kind of ending would
  // also read "do not ship" until it has its own pair.
  const ended = order.status === "refunded" ? REFUNDED : CANCELLED;
  // `endedUnpaid` wins over both: an order with status "cancelled" for which it returns true shows
  // the `REFUSED` pair, not the warning against shipping.
  const [title, text] = endedUnpaid(order) ? REFUSED : ended;
  return (
    <StepCard tone="red" Icon={CircleX} title={say(title)}>
      <p>{say(text)}</p>
    </StepCard>
  );
}
