import { roundHalfUp, roundTo } from "../../../lib/money";
import type { RealCosts } from "../../../order/costs";
import type { LedgerOrder } from "./ledger-order";

/** One order as the ledger shows it. Sums are whole Taka; what can't be told is null. */
export type LedgerRow = Pick<
  LedgerOrder,
  "id" | "kind" | "status" | "title" | "createdAt" | "counted"
> & {
  /** What was bought in Japan, or a sale of which the service gets its fee. */
  type: "japan" | "commission";
  customerPaid: number;
  /** For all pieces. */
  itemJpy: number | null;
  rateCharged: number | null;
  marketRate: number | null;
  /** Who says so: an owner, the order, or today's rate in its place. */
  marketRateFlag: "manual" | "order" | "today" | "missing";
  itemCost: number | null;
  /** Earned by a rate above the market's. */
  fxGain: number | null;
  /** The fee, for a sale. */
  handlingFee: number;
  shippingCharged: number;
  shippingCost: number;
  /** Until the real cost is entered, it is taken for what was charged. */
  shippingFlag: "entered" | "assumed";
  courier: number;
  paymentCharge: number;
  other: number;
  profit: number | null;
  /** Of what the customer paid, in percent. */
  marginPct: number | null;
  /** Names what the row lacks. */
  missing: string[];
};

const whole = (amount: number | null | undefined): number => roundHalfUp(amount ?? 0);

/** What both kinds of row have. */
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

/** What the order itself says that its pieces cost in Japan. */
export const yenOf = ({ jpyPrice, quantity }: LedgerOrder): number =>
  (jpyPrice ?? 0) * Math.max(1, roundHalfUp(quantity));

/** `today` is the market's rate, if anybody knows it. */
export const ledgerRow = (order: LedgerOrder, costs: RealCosts, today: number | null): LedgerRow =>
  order.sellerOrder || order.jpyPrice === null
    ? saleRow(order, costs)
    : japanRow(order, costs, today);
