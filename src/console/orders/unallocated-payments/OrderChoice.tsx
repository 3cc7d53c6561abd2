/*
 * Lets staff search for the order that a payment belongs to and pick it. A search goes through the
 * loaded orders and also asks listOrders, and the hits merge into one short list. The picked order
 * gets a preview of what the money would do there. Submitting only hands the order to onChoose:
 * saving, and the busy state that goes with it, belong to the caller.
 */
import { useDeferredValue, useMemo, useState } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { uniqueById } from "../../../lib/unique-by-id";
import { type IncomingPayment, unallocatedBdt } from "../../../order/incoming-payment";
import type { Order } from "../../../order/order";
import { toCollectBdt } from "../../../order/order-money";
import { orderShortRef } from "../../../order/order-ref";
import { placingProblem } from "../../../order/place-payment";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { panelClass } from "../../../staff/kit/panel-class";
import { ordersOfAllTimes } from "../../../staff/orders/order-filters";
import { orderSearch } from "../../../staff/orders/order-list";
import { TextField } from "../../../widgets/TextField";
import { allocationPreview } from "./allocation-preview";
import { ordersOfCheckout } from "./suggest-order";

/**
 * Cuts the merged list. Loaded orders come first, so six hits among them leave no room for those
 * from listOrders.
 */
const SHOWN = 6;

/** Matches number, phone and name. An amount matches the total or the open balance. */
function findOrders(orders: readonly Order[], q: string): Order[] {
  // Built once for the search, then asked about each order.
  const isFound = orderSearch.matcher(q);
  const sumBdt = parseTypedTaka(q) ?? 0;
  // The check for more than 0 matters: a name is no amount and gives 0, which would otherwise
  // match orders with nothing left to collect. A search for 1000 finds an order with that total,
  // and also one with a higher total that has 1000 left to collect.
  const isOfSum = (order: Order) =>
    sumBdt > 0 && [toCollectBdt(order), order.totalBdt].includes(sumBdt);
  return orders.filter((order) => isFound(order) || isOfSum(order));
}

type OrderChoiceProps = {
  payment: IncomingPayment;
  orders: readonly Order[];
  busy: boolean;
  onChoose: (order: Order) => void;
  onClose: () => void;
};

/** Finds the order for a payment, and says what the money would do there. */
export function OrderChoice({ payment, orders, busy, onChoose, onClose }: OrderChoiceProps) {
  const [q, setQ] = useState("");
  const [chosenId, setChosenId] = useState("");
  // Deferred, so that typing stays quick while the list catches up; trimmed, so that blanks alone
  // don't start a search.
  const search = useDeferredValue(q).trim();
  const finished = useOrderAnswer("listOrders", search ? ordersOfAllTimes(search) : null).value;
  const found = useMemo(() => {
    const ofOpen = search ? findOrders(orders, search) : [];
    // The same order can come from both sources. Without uniqueById it would be listed twice, with
    // the same React key.
    return uniqueById([...ofOpen, ...(finished?.orders ?? [])]).slice(0, SHOWN);
  }, [orders, search, finished]);
  // Looked up among the current hits, so an order that a new search no longer lists can't be
  // submitted: its preview goes and the button is disabled. The id is kept, so the order is picked
  // again if it comes back into the list.
  const chosen = found.find(({ id }) => id === chosenId);
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        if (chosen) onChoose(chosen);
      }}
      className={panelClass()}
    >
      <TextField
        label="Find its order"
        placeholder="Order number, phone, name or sum"
        autoFocus
        value={q}
        onChange={setQ}
      />
      {search && found.length === 0 && (
        <p role="status">
          No order found. If a business has paid its quotation, an owner records that at the B2B
          desk.
        </p>
      )}
      {found.length > 0 && (
        <fieldset className="grid grid-cols-1 gap-1">
          <legend className="sr-only">Orders found</legend>
          {found.map((order) => (
            <label key={order.id} className="flex min-h-11 items-center gap-2">
              <input
                type="radio"
                name={`order-of-${payment.id}`}
                checked={order.id === chosenId}
                onChange={() => setChosenId(order.id)}
                className="size-5 shrink-0 accent-console"
              />
              <span className="wrap-anywhere min-w-0">
                <b>{orderShortRef(order.id)}</b> {order.buyerName} · {order.itemTitle} ·{" "}
                {taka(order.totalBdt)} · {orderStatusStyle(order.status).label}
              </span>
            </label>
          ))}
        </fieldset>
      )}
      {chosen && (
        <p role="status">
          {allocationPreview(chosen, ordersOfCheckout(orders, chosen), unallocatedBdt(payment))}
        </p>
      )}
      <FormButtons
        busy={busy}
        disabled={!chosen || placingProblem(chosen) !== ""}
        onClose={onClose}
      >
        Put it on {chosen ? orderShortRef(chosen.id) : "this order"}
      </FormButtons>
    </form>
  );
}
