import { roundHalfUp, roundTo } from "../../../lib/money";
import type { RealCosts } from "../../../order/costs";
import type { LedgerOrder } from "./ledger-order";

/** An order in the ledger. Amounts are whole Taka; unknown ones are null. */
export type LedgerRow = Pick<
  LedgerOrder,
  "id" | "kind" | "status" | "title" | "createdAt" | "counted"
> & {
  /** "japan" for purchases in Japan, "commission" for sellers' orders. */
  type: "japan" | "commission";
  customerPaid: number;
  stillDue: number;
  /** Price of all pieces. */
  itemJpy: number | null;
  rateCharged: number | null;
  marketRate: number | null;
  /** Source of the rate: entered by an owner, stored with the order, or today's rate instead. */
  marketRateFlag: "manual" | "order" | "today" | "missing";
  itemCost: number | null;
  /** Profit from charging more than the market rate. */
  fxGain: number | null;
  /** For sellers' orders, the commission. */
  handlingFee: number;
  shippingCharged: number;
  shippingCost: number;
  /** "assumed" uses the charged amount until the real cost is entered. */
  shippingFlag: "entered" | "assumed";
  courier: number;
  paymentCharge: number;
  other: number;
  profit: number | null;
  /** Percentage of what the customer has paid. */
  marginPct: number | null;
  /** Names of the missing figures. */
  missing: string[];
};

const whole = (amount: number | null | undefined): number => roundHalfUp(amount ?? 0);

function commonPart(order: LedgerOrder, costs: RealCosts) {
  const { id, kind, status, title, createdAt, counted } = order;
  const row = {
    id,
    kind,
    status,
    title,
    createdAt,
    counted,
    customerPaid: whole(order.totalBdt),
    stillDue: whole(order.dueBdt),
    courier: whole(costs.courierCostBdt),
    paymentCharge: whole(costs.paymentChargeBdt),
    other: whole(costs.otherCostBdt ?? order.customsBdt),
  };
  return { row, localCosts: row.courier + row.paymentCharge + row.other };
}

const marginOf = (profit: number | null, paid: number): number | null =>
  profit === null || paid === 0 ? null : roundTo((profit / paid) * 100, 1);

function saleRow(order: LedgerOrder, costs: RealCosts): LedgerRow {
  const { row, localCosts } = commonPart(order, costs);
  const handlingFee = whole(order.zemoraFeeBdt);
  const given = whole(order.givenBdt);
  const profit = handlingFee - localCosts - given;
  return {
    ...row,
    other: row.other + given,
    type: "commission",
    itemJpy: null,
    rateCharged: null,
    itemCost: null,
    fxGain: null,
    marketRate: null,
    marketRateFlag: "missing",
    shippingCharged: 0,
    shippingCost: 0,
    shippingFlag: "entered",
    handlingFee,
    profit,
    marginPct: marginOf(profit, row.customerPaid),
    missing: order.zemoraFeeBdt === null ? ["Zemora fee"] : [],
  };
}

function marketRateOf(
  order: LedgerOrder,
  costs: RealCosts,
  today: number | null,
): Pick<LedgerRow, "marketRate" | "marketRateFlag"> {
  if (costs.marketRate) return { marketRate: costs.marketRate, marketRateFlag: "manual" };
  if (order.marketRate) return { marketRate: order.marketRate, marketRateFlag: "order" };
  if (today) return { marketRate: today, marketRateFlag: "today" };
  return { marketRate: null, marketRateFlag: "missing" };
}

const LACKING_RATE = {
  manual: [],
  order: [],
  today: ["market rate of the order day (using today's)"],
  missing: ["market rate"],
};

function japanRow(order: LedgerOrder, costs: RealCosts, today: number | null): LedgerRow {
  const { row, localCosts } = commonPart(order, costs);
  const { rateCharged } = order;
  const itemJpy = whole(costs.actualJpy ?? yenOf(order));
  const rate = marketRateOf(order, costs, today);
  const { marketRate } = rate;
  const shippingCharged = whole(order.shippingChargedBdt);
  const isEntered = costs.shippingCostBdt !== null;
  const shippingCost = isEntered ? whole(costs.shippingCostBdt) : shippingCharged;
  const itemCost = marketRate && whole(itemJpy * marketRate);
  const profit = itemCost === null ? null : row.customerPaid - itemCost - shippingCost - localCosts;
  return {
    ...row,
    ...rate,
    type: "japan",
    itemJpy,
    rateCharged,
    itemCost,
    shippingCharged,
    shippingCost,
    profit,
    fxGain: rateCharged && marketRate ? whole(itemJpy * (rateCharged - marketRate)) : null,
    handlingFee: whole(order.handlingFeeBdt),
    shippingFlag: isEntered ? "entered" : "assumed",
    marginPct: marginOf(profit, row.customerPaid),
    missing: [
      ...LACKING_RATE[rate.marketRateFlag],
      ...(rateCharged === null ? ["rate charged"] : []),
      ...(isEntered ? [] : ["real JP→BD shipping cost"]),
    ],
  };
}

/** The other paid orders without all figures, beginning after the given one. */
export function nextIncomplete(rows: readonly LedgerRow[], id: string): LedgerRow[] {
  const at = rows.findIndex((row) => row.id === id);
  return [...rows.slice(at + 1), ...rows.slice(0, at)].filter(
    ({ counted, missing }) => counted && missing.length > 0,
  );
}

/** Price in Japan of all pieces, from the order. */
export const yenOf = ({ jpyPrice, quantity }: LedgerOrder): number =>
  (jpyPrice ?? 0) * Math.max(1, roundHalfUp(quantity));

/** `today` is the market rate, or null if unknown. */
export const ledgerRow = (order: LedgerOrder, costs: RealCosts, today: number | null): LedgerRow =>
  order.sellerOrder || order.jpyPrice === null
    ? saleRow(order, costs)
    : japanRow(order, costs, today);
