/*
 * Shows sellers' coupons in a table without any controls, and their number in the heading. The
 * caller picks the coupons: nothing here tests whether one has a seller.
 */
import type { Coupon } from "../../../shop/coupon";
import { AdminTable } from "../../../staff/kit/AdminTable";

/** What sellers take off their own goods. */
export const StoreCoupons = ({ coupons }: { coupons: Coupon[] }) => (
  <section className="grid grid-cols-1 gap-2">
    <h2 className="text-base text-console-heading">Seller store coupons ({coupons.length})</h2>
    <AdminTable
      rows={coupons}
      rowKey={({ id }) => id}
      empty="No seller coupons yet."
      columns={[
        { head: "Code", cell: ({ code }) => <code className="font-bold">{code}</code> },
        { cell: ({ sellerId }) => <span className="wrap-anywhere">seller {sellerId}</span> },
        {
          head: "Discount",
          number: true,
          // The type decides how the value reads: 20 becomes 20% or ৳20.
          cell: ({ discountType, value }) =>
            discountType === "percent" ? `${value}%` : `৳${value}`,
        },
        {
          head: "Uses",
          number: true,
          // A limit of 0 is treated like none, so 3 uses read "used 3", and with a limit of 5
          // "used 3/5".
          cell: ({ usedCount, usageLimit }) =>
            `used ${usedCount}${usageLimit ? `/${usageLimit}` : ""}`,
        },
        {
          head: "State",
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
