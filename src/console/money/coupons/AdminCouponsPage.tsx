/*
 * Gives master admins a manager for the service's own coupons and, below it, a table of the
 * stores' coupons. One hook brings both kinds, and sellerId tells them apart. Other staff see a
 * sentence in place of both. The table has no buttons, so the changes made on this page go through
 * the manager.
 */
import type { Coupon } from "../../../shop/coupon";
import { CouponManager } from "../../../shop/coupon-manager/CouponManager";
import { useAllV4Coupons } from "../../../shop/live-coupons";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { useSectionAccess } from "../../../staff/section-access";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";

/** Zemora's own coupons, and a read-only list of the stores' coupons. */
export function AdminCouponsPage() {
  const { isMaster } = useSectionAccess("marketplace");
  // The hook is called for everyone, as React needs the same hooks at each render, and is told by
  // its argument whether this is a master admin.
  const coupons = useAllV4Coupons(isMaster);
  // A sellerId of null means a coupon of the service. The two filters below are exact opposites,
  // so each coupon lands in one list. The manager gets the loading state along with its rows,
  // while the table relies on WhenLoaded for that.
  const { rows } = coupons;
  return (
    <AdminFrame title="Coupons">
      <AdminPageHeader
        title="Coupons"
        subtitle="Buyers enter a code (or tap an offer) at Zem Shop checkout. Each order can use one Zemora coupon plus one store coupon per seller. Zemora coupons also work on Japan orders (Picks “Buy now” / Japan cart) — there they come off the Zemora fee only. Category coupons stay Zem Shop only. Every code is re-checked when the order is placed, so limits and end dates can’t be beaten."
      />
      {isMaster ? (
        <>
          <CouponManager
            mode="zemora"
            ownerId={null}
            coupons={{ ...coupons, rows: rows.filter(({ sellerId }) => sellerId === null) }}
          />
          <WhenLoaded of={coupons} failure="Could not load the coupons of the stores.">
            <StoreCoupons coupons={rows.filter(({ sellerId }) => sellerId !== null)} />
          </WhenLoaded>
        </>
      ) : (
        <p>Only Zemora master admins can manage Zemora coupons.</p>
      )}
    </AdminFrame>
  );
}

/** Coupons that sellers give on their own goods. */
const StoreCoupons = ({ coupons }: { coupons: Coupon[] }) => (
  <section className="grid grid-cols-1 gap-2">
    <h2 className="text-base text-console-heading">Seller store coupons ({coupons.length})</h2>
    <Table
      rows={coupons}
      rowKey={({ id }) => id}
      empty="No seller coupons yet."
      columns={[
        { head: "Code", cell: ({ code }) => <code className="font-bold">{code}</code> },
        { cell: ({ sellerId }) => <span className="wrap-anywhere">seller {sellerId}</span> },
        {
          head: "Discount",
          number: true,
          // The value alone doesn't tell its unit: 15 reads as 15% on a percent coupon and as ৳15
          // on another.
          cell: ({ discountType, value }) =>
            discountType === "percent" ? `${value}%` : `৳${value}`,
        },
        {
          head: "Uses",
          number: true,
          // Without a limit, or with 0, only the uses are shown: "used 7" instead of "used 7/50".
          cell: ({ usedCount, usageLimit }) =>
            `used ${usedCount}${usageLimit ? `/${usageLimit}` : ""}`,
        },
        {
          head: "State",
          // Depends on the active flag alone; the end date and the uses play no part in this cell.
          cell: ({ active }) => (
            <b className={active ? "text-success" : "text-console-muted"}>
              {active ? "Active" : "Paused"}
            </b>
          ),
        },
      ]}
    />
  </section>
);
