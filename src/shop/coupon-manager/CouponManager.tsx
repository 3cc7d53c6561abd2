import { useState } from "react";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import type { LiveList } from "../../platform/live";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { Coupon } from "../coupon";
import { CouponCreator } from "./CouponCreator";
import { CouponRow } from "./CouponRow";
import type { CouponMode } from "./manager-texts";

export type CouponManagerProps = {
  mode: CouponMode;
  /** The seller's id; null for Zemora's own coupons. */
  ownerId: string | null;
  coupons: LiveList<Coupon>;
};

/** Sorts usable coupons first. */
const inOrder = (coupons: readonly Coupon[]): Coupon[] =>
  coupons.toSorted((a, b) => Number(b.active) - Number(a.active) || a.code.localeCompare(b.code));

/** Lists coupons and creates new ones. */
export function CouponManager({ mode, ownerId, coupons }: CouponManagerProps) {
  const [openId, setOpenId] = useState("");
  return (
    <div className="grid grid-cols-1 gap-4">
      <CouponCreator mode={mode} ownerId={ownerId} coupons={coupons.rows} />
      <section className="rounded-card border border-line bg-white p-4 md:p-5">
        <h2 className="text-lg">
          {mode === "seller" ? "Your coupons" : "All coupons"}
          {!coupons.loading && !coupons.failed && ` (${coupons.rows.length})`}
        </h2>
        <WhenLoaded
          of={coupons}
          failure="Could not load the coupons."
          skeleton={<Skeleton className="mt-3 h-40" />}
          empty={<EmptyState title="No coupons yet." />}
        >
          <p className="mt-2 text-muted text-sm">
            Press “Active” to pause a coupon, and “Shown at checkout” to keep it for people who know
            its code.
          </p>
          <ul ref={ignoreDoubleTaps} className="mt-2 divide-y divide-line">
            {inOrder(coupons.rows).map((coupon) => (
              <CouponRow
                key={coupon.id}
                coupon={coupon}
                isEditable={mode === "zemora"}
                isOpen={coupon.id === openId}
                onToggle={() => setOpenId(coupon.id === openId ? "" : coupon.id)}
              />
            ))}
          </ul>
        </WhenLoaded>
      </section>
    </div>
  );
}
