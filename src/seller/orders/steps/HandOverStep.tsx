import { Truck } from "lucide-react";
import { useLang } from "../../../base/lang";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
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
  const ticks = useFulfilChecklistTicks(order.id, "handover");
  const list = handoverChecklistFor(...parcel);
  // Shown here, because on phones the address is far below.
  const problem = addressProblem(order);
  return (
    <StepCard
      tone="violet"
      Icon={Truck}
      title={t("Hand the parcel to the courier", "পার্সেল কুরিয়ারে দিন")}
    >
      {problem && <Notice tone="warning">{say(problem)}</Notice>}
      <CodParcelInstruction parcel={parcel} />
      <Checklist label={t("Hand-over checklist", "কুরিয়ারে দেওয়ার তালিকা")} list={list} ticks={ticks} />
      <ShipForm order={order} moves={moves} sent={sent} isChecked={isAllTicked(list, ticks)} />
    </StepCard>
  );
}

/** What the courier must collect from the buyer. */
function CodParcelInstruction({ parcel }: Pick<StepProps, "parcel">) {
  const { t } = useLang();
  const cash = codSummary(...parcel);
  // Couriers in Japan don't deliver to the buyer.
  if (parcel[0].japanSale) return null;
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
  const deliveryBdt = sumOf(parcel, ({ deliveryFeeBdt }) => deliveryFeeBdt);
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
