/*
 * Works out the price breakdown, the money received and the business side of one order, and shows
 * each as label and value rows. The amounts come from the order itself and from the shared money
 * helpers; nothing is stored or changed here. Each list holds rows with a flag that says whether
 * to show them, and Rows drops the hidden ones, so the conditions sit beside the amounts instead
 * of in the markup.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import { inEnglish } from "../../../lib/sentence";
import type { Order } from "../../../order/order";
import { extraDueBdt, feeOf, orderMoney } from "../../../order/order-money";
import { orderPaymentLabel } from "../../../order/payment-methods";
import { refundDueBdt } from "../../../order/refunds-due";
import { hasSeller, isSentBySeller } from "../../../order/seller-money";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { SellerPaid } from "./SellerPaid";

/**
 * The sign goes in front of the formatted amount, so pass a positive number. The rows that use it
 * are shown for amounts above zero.
 */
const less = (amountBdt: number): string => `−${taka(amountBdt)}`;

/** Price of the order line by line, and the money received. */
export function MoneyCard({ order }: { order: Order }) {
  const { quantity, discountBdt, couponCodes, adminAdjustmentBdt: adjustedBdt } = order;
  const { receivedBdt, dueBdt } = orderMoney(order);
  // Without a weigh-in this is 0, which hides its row below.
  const extraPaidBdt = order.weighIn?.extraPaidBdt ?? 0;
  const extraDue = extraDueBdt(order);
  const backBdt = refundDueBdt(order);
  const codes = couponCodes.length > 0 ? ` (${couponCodes.join(", ")})` : "";
  // The sign is chosen here and the amount is formatted without it: −200 gives "−" and 200. Zero
  // would also get a minus, but that row is hidden.
  const sign = adjustedBdt > 0 ? "+" : "−";
  // Values are computed for hidden rows too, so each expression must cope with zero. Labels must
  // differ within one list, since Rows uses them as React keys.
  const rows: [label: string, value: string, isShown: boolean, color?: string][] = [
    [`Item${quantity > 1 ? ` × ${quantity}` : ""}`, taka(order.subtotalBdt), true],
    [`Discount${codes}`, less(discountBdt), discountBdt > 0, "text-success"],
    ["Customs", taka(order.customsBdt), order.customsBdt > 0],
    [
      "Price changed by Zemora",
      `${sign}${taka(Math.abs(adjustedBdt))}`,
      adjustedBdt !== 0,
      "text-warning",
    ],
  ];
  const paid: typeof rows = [
    ["Zem Wallet used", less(order.walletAppliedBdt), order.walletAppliedBdt > 0, "text-success"],
    ["Paid so far", taka(receivedBdt), receivedBdt > 0, "text-success"],
    ["Still due", taka(dueBdt), dueBdt > 0, "text-live"],
    ["Paid for the real weight", taka(extraPaidBdt), extraPaidBdt > 0, "text-success"],
    ["Due for the real weight", taka(extraDue), extraDue > 0, "text-live"],
    ["To give back", taka(backBdt), backBdt > 0, "text-live"],
    ["Refunded", less(order.refundedBdt), order.refundedBdt > 0, "text-[#6D28D9]"],
  ];
  return (
    <AdminCard>
      <h2 className="text-base text-console-heading">Money</h2>
      <Rows rows={rows} />
      <div className="border-line border-t">
        <DetailRow label="Customer pays" value={taka(order.totalBdt)} strong />
      </div>
      <Rows rows={paid} />
      <div className="mt-2 border-line border-t border-dashed pt-2">
        <Rows rows={businessRows(order)} />
        {hasSeller(order) && <SellerPaid order={order} />}
      </div>
    </AdminCard>
  );
}

function businessRows(order: Order): [label: string, value: string, isShown: boolean][] {
  const { deliveryFeeBdt, deliveryZone, paymentAutoConfirmed: auto } = order;
  // Any zone other than "inside_dhaka" reads as outside Dhaka, a missing one included.
  const zone = deliveryZone === "inside_dhaka" ? "inside Dhaka" : "outside Dhaka";
  // Closes the bracket that the "Delivery charge" row opens, as in "(inside Dhaka) — in the total,
  // paid to the seller". Sales from Japan ignore the zone.
  const delivery = order.japanSale
    ? "from Japan) — in the total"
    : `${zone}) — in the total, paid to the seller`;
  // A fee of 0 is shown, and null hides the row; the 0 fallback just gives the formatter a number.
  return [
    ["Zemora fee", taka(feeOf(order) ?? 0), feeOf(order) !== null],
    ["Seller payout", taka(order.sellerPayoutBdt), isSentBySeller(order)],
    ["Payment", inEnglish(orderPaymentLabel(order)), true],
    ["Delivery charge", `৳${formatNumber(deliveryFeeBdt)} (${delivery}`, deliveryFeeBdt !== 0],
    ["Confirmed by", `SMS ${auto?.channel ?? ""} ${auto?.trxId ?? ""}`.trim(), auto !== null],
  ];
}

type RowsProps = { rows: readonly (readonly [string, string, boolean, string?])[] };

const Rows = ({ rows }: RowsProps) =>
  rows
    .filter(([, , isShown]) => isShown)
    .map(([label, value, , color]) => (
      <DetailRow key={label} label={label} value={<span className={color}>{value}</span>} />
    ));
