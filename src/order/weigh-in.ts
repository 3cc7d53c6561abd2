import type { Order, WeighIn } from "./order";
import { REPORT_METHODS, type ReportMethod } from "./payment-methods";
import { isAt } from "./status";

/** How the extra for the real weight can have come. */
export const EXTRA_METHODS: { key: ExtraMethod; label: string }[] = [
  ...REPORT_METHODS.map(({ key, short }) => ({ key, label: short.en })),
  { key: "cash", label: "Cash" },
];

export type ExtraMethod = ReportMethod | "cash";

/** What the scales say of a packed parcel. */
export type Weighed = {
  weightKg: number;
  /** Sides of the box; null while not measured. */
  lengthCm: number | null;
  widthCm: number | null;
  heightCm: number | null;
};

/** What staff do at the scales in Japan, and about the extra that they ask for. */
export type WeighInRequest =
  /** Tells what a weight would come to, and stores nothing. */
  | ({ action: "weigh_check" } & Weighed)
  | ({
      action: "weigh";
      /** A JPEG as a data URL. */
      photo: string | null;
      /** The weight that was a slip, as somebody has seen it. */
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
  /** The money is in the customer's wallet. */
  credited: boolean;
};

/** A smaller difference is nobody's trouble. */
export const LEAST_DIFFERENCE_BDT = 200;

/** What becomes of the difference between the delivery that was quoted and the real one. */
export function compareDelivery(
  quotedBdt: number,
  realBdt: number,
): Pick<WeighIn, "outcome" | "amountBdt"> {
  const amountBdt = Math.abs(realBdt - quotedBdt);
  if (amountBdt < LEAST_DIFFERENCE_BDT) return { outcome: "same", amountBdt: 0 };
  return { outcome: realBdt > quotedBdt ? "extra" : "credit", amountBdt };
}

/** Whether a parcel from Japan waits for the scales. */
export const mayBeWeighed = (order: Pick<Order, "kind" | "status" | "weighIn">): boolean =>
  order.kind === "proxy" && isAt(["processing", "ready_to_ship"], order) && !order.weighIn;

/** Whether a slip at the scales can still be put right: no money has followed from it. */
export function mayCorrectWeight({ kind, status, weighIn, refunds }: Order): boolean {
  if (!weighIn || kind !== "proxy" || !isAt(["processing", "ready_to_ship"], { status })) {
    return false;
  }
  const { outcome, extraStatus, extraPaidBdt, creditStatus, at } = weighIn;
  if (outcome === "extra") return extraStatus === "due" && extraPaidBdt === 0;
  return outcome === "same" || (!creditStatus && !refunds.some((refund) => refund.at > at));
}
