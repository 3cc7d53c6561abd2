import type { Order, WeighIn } from "./order";
import { REPORT_METHODS, type ReportMethod } from "./payment-methods";
import { isAt } from "./status";

/** How customers can pay the extra for the real weight. */
export const EXTRA_METHODS: { key: ExtraMethod; label: string }[] = [
  ...REPORT_METHODS.map(({ key, short }) => ({ key, label: short.en })),
  { key: "cash", label: "Cash" },
];

export type ExtraMethod = ReportMethod | "cash";

/** The measurements of a packed parcel. */
export type Weighed = {
  weightKg: number;
  /** Sides of the box; null while not measured. */
  lengthCm: number | null;
  widthCm: number | null;
  heightCm: number | null;
};

/** Staff actions for weighing a parcel in Japan, and for the extra payment. */
export type WeighInRequest =
  /** Calculates the result without storing it. */
  | ({ action: "weigh_check" } & Weighed)
  | ({
      action: "weigh";
      /** A JPEG as a data URL. */
      photo: string | null;
      /** The wrong weight that this one corrects, as the caller saw it. */
      correctsKg?: number;
    } & Weighed)
  | { action: "extra_paid"; method: ExtraMethod; trxId: string }
  | { action: "extra_waive"; reason: string };

export type WeighInStep<Name extends WeighInRequest["action"]> = Extract<
  WeighInRequest,
  { action: Name }
>;

/** How the real weight compares with the quoted delivery. */
export type WeighInResult = Pick<WeighIn, "outcome" | "amountBdt"> & {
  /** The credit went to the customer's wallet. */
  credited: boolean;
};

/** Smaller differences are ignored. */
export const MIN_WEIGHT_DIFFERENCE_BDT = 200;

/** Compares the quoted delivery price with the real one. */
export function compareDelivery(
  quotedBdt: number,
  realBdt: number,
): Pick<WeighIn, "outcome" | "amountBdt"> {
  const amountBdt = Math.abs(realBdt - quotedBdt);
  if (amountBdt < MIN_WEIGHT_DIFFERENCE_BDT) return { outcome: "same", amountBdt: 0 };
  return { outcome: realBdt > quotedBdt ? "extra" : "credit", amountBdt };
}

/** Whether a parcel from Japan still has to be weighed. */
export const mayBeWeighed = (order: Pick<Order, "kind" | "status" | "weighIn">): boolean =>
  order.kind === "proxy" && isAt(["processing", "ready_to_ship"], order) && !order.weighIn;

/**
 * Whether a wrong weight can still be corrected: only before any money was paid or refunded
 * because of it.
 */
export function mayCorrectWeight({ kind, status, weighIn, refunds }: Order): boolean {
  if (!weighIn || kind !== "proxy" || !isAt(["processing", "ready_to_ship"], { status })) {
    return false;
  }
  const { outcome, extraStatus, extraPaidBdt, creditStatus, at } = weighIn;
  if (outcome === "extra") return extraStatus === "due" && extraPaidBdt === 0;
  return outcome === "same" || (!creditStatus && !refunds.some((refund) => refund.at > at));
}
