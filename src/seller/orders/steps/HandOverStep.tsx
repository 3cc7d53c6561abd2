/*
 * Guides the seller through handing a packed parcel to a courier: a warning about the address if
 * there is one, the cash to collect, a checklist and the shipping form. The courier fee is looked
 * up once and feeds both the checklist and the cash instruction, so the two agree. The checklist
 * and the form also share one set of ticks, and the form can't be sent until the whole list is
 * ticked.
 */
import { Truck } from "lucide-react";
import { useWinnersCourierFee } from "../../../auction/courier-fees";
import { useLang } from "../../../base/lang";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import type { Bilingual } from "../../../lib/sentence";
import { isCodOrder } from "../../../order/payment-methods";
import { Notice } from "../../../widgets/Notice";
import { addressProblem } from "../buyer-contact";
import { Checklist } from "../Checklist";
import { handoverChecklistFor, isAllTicked, useFulfilChecklistTicks } from "../checklists";
import { codSummary } from "../parcel";
import { ShipForm } from "./ShipForm";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";

/** The order is packed, and the seller hands it to a courier. */
export function HandOverStep({ order, parcel, moves, sent }: StepProps) {
  const { t, say } = useLang();
  // The name "handover" keeps these ticks apart from those that PackStep requests as "pack" for
  // the same order id.
  const ticks = useFulfilChecklistTicks(order.id, "handover");
  // Hooks must run on each render, so for orders that aren't auctions this one is called with null
  // instead of being skipped.
  const courierFee = useWinnersCourierFee(order.kind === "auction" ? order.itemId : null);
  // Built from the whole parcel, not only from the order on this page, because everything in it
  // goes to the courier together.
  const list = handoverChecklistFor(parcel, courierFee !== null);
  // Shown here, because on phones the address is far below.
  const problem = addressProblem(order);
  return (
    <StepCard
      tone="violet"
      Icon={Truck}
      title={t("Hand the parcel to the courier", "পার্সেল কুরিয়ারে দিন")}
    >
      {problem && <Notice tone="warning">{say(problem)}</Notice>}
      <CodParcelInstruction parcel={parcel} courierFee={courierFee} />
      <Checklist label={t("Hand-over checklist", "কুরিয়ারে দেওয়ার তালিকা")} list={list} ticks={ticks} />
      <ShipForm order={order} moves={moves} sent={sent} isChecked={isAllTicked(list, ticks)} />
    </StepCard>
  );
}

/**
 * The fee comes as text in both languages, not as a number, so it can be shown but not added to
 * other amounts.
 */
type CodParcelInstructionProps = Pick<StepProps, "parcel"> & { courierFee: Bilingual | null };

/** What the courier must collect from the buyer. */
function CodParcelInstruction({ parcel, courierFee }: CodParcelInstructionProps) {
  const { t } = useLang();
  // Null means that no order is Cash on Delivery and nothing is left to collect. A parcel with a
  // cash order gives a summary even if the amount is 0, so the checks below test for null and not
  // for the amount.
  const cash = codSummary(...parcel);
  // Couriers in Japan don't deliver to the buyer.
  if (parcel[0].japanSale) return null;
  // Must come before the plain prepaid case, which would tell the seller to set cash-on-delivery
  // to ৳0, and the courier would then not collect the fee from the winner.
  if (!cash && courierFee) {
    return (
      <p className="rounded-card border border-line bg-white px-3 py-2.5">
        <b>
          {t(
            `The winner pays the courier — set cash-on-delivery to the fee: ${courierFee.en}.`,
            `কুরিয়ার চার্জ বিজয়ী দেবেন — ক্যাশ অন ডেলিভারি দিন: ${courierFee.bn}।`,
          )}
        </b>{" "}
        {t(
          "Zemora already has the money for the item; the courier must not collect more.",
          "পণ্যের দাম Zemora পেয়েছে, কুরিয়ার এর বেশি নেবে না।",
        )}
      </p>
    );
  }
  // Only prepaid parcels without a courier fee get here. Below this block `cash` is known to be
  // set.
  if (!cash) {
    return (
      <p className="rounded-card border border-line bg-white px-3 py-2.5">
        <b>
          {t(
            "Prepaid order — set cash-on-delivery to ৳0.",
            "আগেই পেমেন্ট হয়েছে — ক্যাশ অন ডেলিভারি ৳0 দিন।",
          )}
        </b>{" "}
        {t(
          "The buyer already paid Zemora; the courier must not collect any money from them.",
          "ক্রেতা Zemora-কে টাকা দিয়েছেন, কুরিয়ার তাঁর কাছ থেকে কোনো টাকা নেবে না।",
        )}
      </p>
    );
  }
  // Used only in the wording and not added to the amount above it. With delivery fees of 60 and 0
  // the sentence says "including ৳60 delivery"; with a sum of 0 that part is dropped.
  const deliveryBdt = sumOf(parcel, ({ deliveryFeeBdt }) => deliveryFeeBdt);
  // The amount covers the whole parcel. It is called the buyer's full total only if each order is
  // Cash on Delivery; with one cash order and one prepaid order, the text says that the rest is
  // already paid.
  return (
    <div className="never-covered rounded-card bg-ink px-4 py-3 text-white">
      <p className="text-sm">{t("Cash on Delivery — set COD to", "ক্যাশ অন ডেলিভারি — কুরিয়ার নেবে")}</p>
      <p className="font-bold font-display text-2xl tabular-nums">{taka(cash.collectBdt)}</p>
      <p className="text-sm">
        {t("Exactly this amount — not more, not less.", "ঠিক এই টাকা, কম-বেশি নয়।")}{" "}
        {parcel.every(isCodOrder)
          ? t(
              `It is the buyer’s full total${deliveryBdt > 0 ? ` including ${taka(deliveryBdt)} delivery` : ""}.`,
              `এটাই ক্রেতার সর্বমোট${deliveryBdt > 0 ? `, ডেলিভারি চার্জ ${taka(deliveryBdt)}-সহ` : ""}।`,
            )
          : t("The buyer has paid Zemora the rest.", "বাকিটা ক্রেতা Zemora-কে দিয়েছেন।")}
      </p>
    </div>
  );
}
