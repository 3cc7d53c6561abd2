import { useNow } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { eitherOf } from "../../lib/words";
import { SEND_NAMES } from "../../order/payment-methods";
import { BeforeYouPay } from "../../picks/BeforeYouPay";
import { deliveryWindow, JAPAN_DELIVERY_DAYS } from "../../picks/japan-delivery";
import type { JapanBasket } from "./use-japan-basket";
import type { JapanCoupon } from "./use-japan-coupon";

type JapanOrderSummaryProps = {
  basket: JapanBasket;
  coupon: JapanCoupon;
};

export const japanTotalBdt = ({ chosen }: JapanBasket, { accepted }: JapanCoupon): number =>
  chosen.reduce((sum, { payBdt }) => sum + payBdt, 0) - (accepted?.discountBdt ?? 0);

/** What the chosen items cost together. */
export function JapanOrderSummary({ basket, coupon }: JapanOrderSummaryProps) {
  const { chosen, saving } = basket;
  const count = chosen.reduce((sum, { line }) => sum + line.quantity, 0);
  const regularBdt = chosen.reduce((sum, { offer }) => sum + offer.regularBdt, 0);
  const discountBdt = chosen.reduce((sum, { offer }) => sum + offer.discountBdt, 0);
  const couponBdt = coupon.accepted?.discountBdt ?? 0;
  const reductions: [name: string, amountBdt: number][] = [
    ["Zemora discount", discountBdt],
    [saving.label, saving.amountBdt],
    [`Coupon ${coupon.accepted?.code}`, couponBdt],
  ];
  const isReduced = discountBdt + saving.amountBdt + couponBdt > 0;
  return (
    <div>
      <h3 className="text-base">
        Japan order ({count} {count === 1 ? "item" : "items"})
      </h3>
      <dl className="mt-2 grid grid-cols-[1fr_auto] gap-x-4 gap-y-1.5 text-sm tabular-nums">
        <dt>Items, delivery & fee</dt>
        <dd className="text-right">{formatTakaRounded(regularBdt)}</dd>
        {reductions
          .filter(([, amountBdt]) => amountBdt > 0)
          .map(([name, amountBdt]) => (
            <div key={name} className="contents text-success">
              <dt>{name}</dt>
              <dd className="text-right">−{formatTakaRounded(amountBdt)}</dd>
            </div>
          ))}
        <div className="col-span-2 mt-1 flex justify-between border-line border-t pt-2 font-bold text-lg">
          <dt>Total</dt>
          <dd>
            {isReduced && (
              <s className="mr-2 font-normal text-muted text-sm">{formatTakaRounded(regularBdt)}</s>
            )}
            {formatTakaRounded(japanTotalBdt(basket, coupon))}
          </dd>
        </div>
      </dl>
      {saving.nextHint && <p className="mt-2 text-muted text-sm">{saving.nextHint}</p>}
    </div>
  );
}

/** What happens after the order, and when the goods come. */
export function JapanOrderSteps({ mayNeedCustoms }: { mayNeedCustoms: boolean }) {
  const { from, to } = deliveryWindow(useNow());
  return (
    <div className="grid gap-3 text-sm">
      <ol className="grid list-decimal gap-1 pl-5">
        <li>
          At <b>Place order</b> we check every item with its seller once more.
        </li>
        {mayNeedCustoms && (
          <li>
            For items marked <b>customs may apply</b>, Zemora confirms the customs first and
            messages you the final total.
          </li>
        )}
        <li>Pay by {eitherOf(SEND_NAMES)} — the Zemora team confirms it.</li>
        <li>Zemora buys it in Japan and sends it to you.</li>
      </ol>
      <p>
        Delivered in {JAPAN_DELIVERY_DAYS} — order today, arrives about{" "}
        <b className="whitespace-nowrap">
          {from} – {to}
        </b>
        .
      </p>
      <BeforeYouPay compact />
    </div>
  );
}
