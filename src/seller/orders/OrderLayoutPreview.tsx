import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { LayoutRows } from "../../widgets/LayoutRows";
import { Notice } from "../../widgets/Notice";
import { ORDER_LAYOUT, ORDER_LAYOUT_ACTIONS } from "./order-layout";

/**
 * The layout of an order's page, shown when the URL doesn't belong to one of the seller's orders.
 */
export const OrderLayoutPreview = () => (
  <div className="grid max-w-220 grid-cols-1 gap-5">
    <Notice tone="info">
      None of your seller orders is connected to this address, and no customer information.
    </Notice>
    <div className="grid justify-items-start gap-3">
      <h1 className="text-lg md:text-xl">Order detail layout preview</h1>
      <p>Every section below shows only how an order is arranged, and holds no record.</p>
      <p className="text-muted text-sm">The address of this page is not an order identifier.</p>
      <Link to={sellerPaths.orders} className={buttonClass()}>
        Back to Seller Orders
      </Link>
    </div>
    {ORDER_LAYOUT.map(({ title, text, rows, note }) => (
      <section key={title} className="grid gap-3 rounded-card border border-line p-4">
        <h2 className="text-base">{title}</h2>
        <p className="text-muted text-sm">{text}</p>
        <LayoutRows rows={rows} />
        {note && <p className="text-muted text-sm">{note}</p>}
      </section>
    ))}
    <section className="grid gap-3 rounded-card border border-line p-4">
      <h2 className="text-base">Seller actions</h2>
      <p className="text-muted text-sm">
        Seller order actions are not connected here: nothing can be accepted, updated, dispatched,
        cancelled or refunded, and no message can be sent.
      </p>
      <ul className="grid gap-3 sm:grid-cols-3">
        {ORDER_LAYOUT_ACTIONS.map(({ label, why }) => (
          <li key={label} className="grid content-start gap-1.5">
            <button type="button" disabled className={buttonClass("plain")}>
              {label}
            </button>
            <p className="text-muted text-sm">{why}</p>
          </li>
        ))}
      </ul>
    </section>
  </div>
);
