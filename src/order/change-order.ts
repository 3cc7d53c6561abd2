import { doc, runTransaction, serverTimestamp, updateDoc } from "firebase/firestore";
import { asNumber, asText } from "../lib/records";
import { type Refusal, refuse } from "../lib/result";
import { db } from "../platform/handles";
import { PRODUCTS } from "../shop/live-products";
import { callOrderOperation } from "./call-order-operation";
import { type DeliveryDetails, validateDeliveryDetails } from "./delivery-details";
import { ORDERS } from "./live-orders";
import type { FulfillmentRequest } from "./operations";
import type { Order } from "./order";
import { restoreStockPatch } from "./restore-stock";
import { isAt, type OrderStatus, SHIPPED_ORDER_STATUSES, UNPAID_ORDER_STATUSES } from "./status";

export type OrderChangeResult = { ok: true } | Refusal;

async function attempt(
  work: () => Promise<void>,
  tag: string,
  fallback: string,
): Promise<OrderChangeResult> {
  try {
    await work();
    return { ok: true };
  } catch (error) {
    console.error(`[v4 orders] ${tag} failed:`, error);
    return refuse(fallback);
  }
}

/** Staff cancel an unpaid order; what it held of a shop product goes back on sale. */
export const cancelV4Order = ({ id }: Pick<Order, "id">): Promise<OrderChangeResult> =>
  attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const orderRef = doc(db, ORDERS, id);
        const stored = await transaction.get(orderRef);
        if (!stored.exists()) throw new Error(`There is no order "${id}".`);
        const { kind, status, itemId, variantId, quantity } = stored.data();
        const holdsStock =
          kind === "shop" && asText(itemId) && isAt(UNPAID_ORDER_STATUSES, { status });
        const productRef = holdsStock ? doc(db, PRODUCTS, itemId) : null;
        const product = productRef && (await transaction.get(productRef));
        transaction.update(orderRef, { status: "cancelled", updatedAt: serverTimestamp() });
        if (productRef && product?.exists()) {
          const line = { variantId, quantity: asNumber(Number(quantity)) || 1 };
          transaction.update(productRef, {
            ...restoreStockPatch(product.data(), line),
            updatedAt: serverTimestamp(),
          });
        }
      }),
    "cancelV4Order",
    "Could not cancel this order. Refresh and try again.",
  );

/** An auction's winner says where the parcel is to go, until the payment is confirmed. */
export async function submitV4AuctionWinnerDetails(
  order: Pick<Order, "id" | "kind" | "status">,
  form: DeliveryDetails,
): Promise<OrderChangeResult> {
  if (order.kind !== "auction") return refuse("This is not a Zem Auction order.");
  if (!isAt(UNPAID_ORDER_STATUSES, order)) {
    return refuse(
      "Delivery details can only be changed before payment is confirmed. Please contact Zemora.",
    );
  }
  const [mistake] = Object.values(validateDeliveryDetails(form));
  if (mistake) return refuse(mistake);
  return attempt(
    () =>
      updateDoc(doc(db, ORDERS, order.id), {
        buyerName: form.name.trim().slice(0, 120),
        buyerPhone: form.phone.trim().slice(0, 30),
        buyerAddress: form.address.trim().slice(0, 500),
        buyerNote: form.note.trim().slice(0, 500),
        deliveryDetailsSubmittedAt: serverTimestamp(),
        updatedAt: serverTimestamp(),
      }),
    "submitV4AuctionWinnerDetails",
    "Could not save your delivery details. Refresh and try again.",
  );
}

/** The buyer says that the parcel has come, which completes the order. */
export async function confirmV4OrderReceived(
  order: Pick<Order, "id" | "status">,
): Promise<OrderChangeResult> {
  if (!isAt(SHIPPED_ORDER_STATUSES, order)) {
    return refuse("You can confirm receipt once the seller has shipped the item.");
  }
  const status: OrderStatus = "completed";
  return attempt(
    () =>
      updateDoc(doc(db, ORDERS, order.id), {
        status,
        receivedAt: serverTimestamp(),
        updatedAt: serverTimestamp(),
      }),
    "confirmV4OrderReceived",
    "Could not confirm receipt. Refresh and try again.",
  );
}

/** The seller or staff move an order on. */
export async function advanceV4ShopOrderFulfillment(
  move: FulfillmentRequest,
): Promise<OrderChangeResult> {
  const answer = await callOrderOperation(
    "advanceV4ShopOrderFulfillment",
    move,
    "Could not update this order. Refresh and try again.",
  );
  return answer.ok ? answer.data : refuse(answer.reason);
}
