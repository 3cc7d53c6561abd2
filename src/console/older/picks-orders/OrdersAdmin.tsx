/*
 * Shows the newest orders as a live table, with the payment settings above it and the details of
 * one order opened below its row. The id of the open order is kept in the address. The settings
 * form is loaded here because two parts need it: the settings card edits it, and the details take
 * the payment numbers for invoices from it. Both parts report to the same notice at the top.
 */
import { collection, limit, orderBy, query } from "firebase/firestore";
import { useAddressText } from "../../../base/address-choices";
import { formatDhakaDate } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import { ORDER_SETTINGS } from "../../../older/picks/advance-share";
import {
  labelOf,
  PICKS_ORDER_STATUS_LABELS,
  PICKS_PAYMENT_STATUS_LABELS,
  type PicksOrder,
  toPicksOrder,
} from "../../../older/picks/picks-order";
import { db } from "../../../platform/handles";
import { useLiveQuery } from "../../../platform/live";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { LongName } from "../../../staff/kit/LongName";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREEN, GREY, INDIGO, RED, TEAL } from "../../../staff/kit/pill-colors";
import { useSectionAccess } from "../../../staff/section-access";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useStoredForm } from "../use-stored-form";
import { PaymentSettings, readOrderSettings } from "./PaymentSettings";
import { PicksOrderDetails } from "./PicksOrderDetails";

/**
 * Keys are the stored payment statuses. The column falls back to grey for a status that isn't
 * listed, so an unknown one still gets a pill.
 */
const PAYMENT_COLORS: Record<string, typeof GREY> = {
  awaiting_confirmation: GREY,
  payment_pending: AMBER,
  paid: BLUE,
  verified: TEAL,
};

/**
 * Keys are the stored order statuses, with the same fallback to grey.
 */
const STATUS_COLORS: Record<string, typeof GREY> = {
  placed: AMBER,
  confirmed: TEAL,
  purchased: BLUE,
  shipped: INDIGO,
  delivered: GREEN,
  cancelled: RED,
};

/**
 * Names just bKash, because the column shows "Bank" for other methods.
 */
const METHODS: Record<string, string> = { bkash: "bKash" };

const COLUMNS: Column<PicksOrder>[] = [
  { head: "Order #", cell: ({ orderNumber }) => <span className="font-mono">{orderNumber}</span> },
  {
    head: "Customer",
    cell: ({ customer, isGuest }) => (
      <LongName>
        {customer.name || "—"}
        {isGuest && " (guest)"}
      </LongName>
    ),
  },
  { head: "Total", cell: ({ grandTotalBDT }) => formatTakaRounded(grandTotalBDT), number: true },
  {
    head: "Due Now",
    cell: ({ amountDueNowBDT }) => formatTakaRounded(amountDueNowBDT),
    // Without a payment method the cell is blank, although the order has an amount.
    isBlank: ({ paymentMethod }) => !paymentMethod,
    number: true,
  },
  {
    head: "Payment",
    // "bkash" becomes "bKash", and any other method becomes "Bank". Orders without a method don't
    // show this text, since `isBlank` covers them.
    cell: ({ paymentMethod }) => METHODS[paymentMethod ?? ""] ?? "Bank",
    isBlank: ({ paymentMethod }) => !paymentMethod,
  },
  {
    head: "Status",
    cell: ({ paymentStatus }) => (
      <Pill
        label={labelOf(PICKS_PAYMENT_STATUS_LABELS, paymentStatus)}
        {...(PAYMENT_COLORS[paymentStatus] ?? GREY)}
      />
    ),
  },
  {
    head: "Order Status",
    cell: ({ orderStatus }) => (
      <Pill
        label={labelOf(PICKS_ORDER_STATUS_LABELS, orderStatus)}
        {...(STATUS_COLORS[orderStatus] ?? GREY)}
      />
    ),
  },
  {
    head: "Date",
    cell: ({ createdAt }) => formatDhakaDate(createdAt),
    isBlank: ({ createdAt }) => !createdAt,
  },
];

/**
 * Built once outside the component, so each render passes the same query object. Firestore leaves
 * out documents without `createdAt`, and orders beyond the newest 100 aren't loaded either: the
 * count in the heading stops at 100, and an older order's id in the address opens nothing.
 */
const newestOrders = query(collection(db, "orders"), orderBy("createdAt", "desc"), limit(100));

/** Orders from the older checkout. Staff confirm them, check payments and ship. */
export function OrdersAdmin() {
  const orders = useLiveQuery(newestOrders, (order) => toPicksOrder(order.id, order.data()), {
    tag: "[picks orders] list failed:",
  });
  // While this is loading or has failed, the details get null as `payment`, which disables the
  // invoice button. Otherwise they get the numbers from the form's current values.
  const settings = useStoredForm(ORDER_SETTINGS, readOrderSettings);
  // An address with "?order=o1" opens that order directly. There is a single id, so opening one
  // order closes another.
  const [openId, setOpenId] = useAddressText("order");
  const [message, report] = useDeskMessage();
  const { canManage } = useSectionAccess("orders");
  // A click on the order that is already open clears the id and so closes it.
  const toggle = ({ id }: PicksOrder) => setOpenId(id === openId ? "" : id);
  // Defined inside the component, unlike `COLUMNS`, because its button depends on which order is
  // open. It is appended as the last column.
  const details: Column<PicksOrder> = {
    cell: (order) => (
      <Button aria-expanded={order.id === openId} onClick={() => toggle(order)}>
        Details {order.id === openId ? "▴" : "▾"}
      </Button>
    ),
  };
  return (
    <AdminFrame title="Orders">
      <AdminPageHeader
        title="🧾 Orders"
        subtitle="Cart → checkout orders — verify manual payments, confirm orders, and advance fulfillment status."
      />
      <DeskNotice message={message} onClose={() => report(null)} />
      <PaymentSettings form={settings} report={report} />
      <section className="grid grid-cols-1 gap-3">
        <h2 className="text-base">Orders ({orders.rows.length})</h2>
        <WhenLoaded of={orders}>
          <Table
            rows={orders.rows}
            rowKey={({ id }) => id}
            columns={[...COLUMNS, details]}
            empty="No orders yet."
            isDense
            below={(order) =>
              order.id === openId && (
                <PicksOrderDetails
                  order={order}
                  payment={settings.loading || settings.failed ? null : settings.typed.payment}
                  canManage={canManage}
                  report={report}
                />
              )
            }
          />
        </WhenLoaded>
      </section>
    </AdminFrame>
  );
}
