/*
 * Puts the form for new coupons above the list of existing ones. Both get the same live rows: the
 * form needs them to warn of a code in use and to notice a coupon whose creation seemed to fail,
 * while the list sorts a copy, active coupons first and then by code. Which row is open is kept
 * here, not in the rows.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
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
  /**
   * The form gets the rows even while they are loading or have failed; the count in the heading
   * waits until neither is so.
   */
  coupons: LiveList<Coupon>;
};

/** Sorts usable coupons first. */
const inOrder = (coupons: readonly Coupon[]): Coupon[] =>
  coupons.toSorted((a, b) => Number(b.active) - Number(a.active) || a.code.localeCompare(b.code));

/** Lists coupons and creates new ones. */
export function CouponManager({ mode, ownerId, coupons }: CouponManagerProps) {
  const { t } = useLang();
  // One id serves the whole list, so at most one editor is open: with "a" open, Edit on "b" closes
  // "a". An empty text means that none is open.
  const [openId, setOpenId] = useState("");
  return (
    <div className="grid grid-cols-1 gap-4">
      <CouponCreator mode={mode} ownerId={ownerId} coupons={coupons.rows} />
      <section className="rounded-card border border-line bg-white p-4 md:p-5">
        <h2 className="text-lg">
          {mode === "seller" ? t("Your coupons", "আপনার কুপন") : t("All coupons", "সব কুপন")}
          {!coupons.loading && !coupons.failed && ` (${coupons.rows.length})`}
        </h2>
        <WhenLoaded
          of={coupons}
          failure={t("Could not load the coupons.", "কুপন লোড হয়নি।")}
          skeleton={<Skeleton className="mt-3 h-40" />}
          empty={<EmptyState title={t("No coupons yet.", "এখনো কোনো কুপন নেই।")} />}
        >
          <p className="mt-2 text-muted text-sm">
            {t(
              "Press “Active” to pause a coupon, and “Shown at checkout” to keep it for people who know its code.",
              "কুপন বন্ধ রাখতে “চালু” চাপুন। শুধু যাঁরা কোড জানেন তাঁদের জন্য রাখতে “চেকআউটে দেখায়” চাপুন।",
            )}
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
