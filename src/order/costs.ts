import { number, numberOrNull, type ReadBy, record, text, time } from "../lib/record-table";

/** The real costs of an order, as entered by an owner, `taliKhata/{orderId}`. */
export const REAL_COSTS = record({
  /** Paid in Japan for all pieces together. */
  actualJpy: numberOrNull,
  /** Taka per yen on the day of the order. */
  marketRate: numberOrNull,
  /** From Japan to Bangladesh. */
  shippingCostBdt: numberOrNull,
  courierCostBdt: numberOrNull,
  paymentChargeBdt: numberOrNull,
  otherCostBdt: numberOrNull,
  note: text(300),
});

export type RealCosts = ReadBy<typeof REAL_COSTS>;

export const NO_COSTS: RealCosts = REAL_COSTS({});

export const EXPENSE_CATEGORIES = [
  "Ads",
  "Rent",
  "Salary",
  "Courier (monthly bill)",
  "Internet & phone",
  "Software & servers",
  "Packaging",
  "Travel",
  "Other",
] as const;

/** A monthly expense that belongs to no order, `taliExpenses/{id}`. */
export const EXPENSE = record({
  /** "YYYY-MM" */
  month: text(7),
  /** One of `EXPENSE_CATEGORIES`. */
  category: text(40),
  amountBdt: number(),
  note: text(200),
  createdAt: time,
});

export type Expense = ReadBy<typeof EXPENSE> & { id: string };
