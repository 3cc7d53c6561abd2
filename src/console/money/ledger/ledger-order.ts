import { roundTo } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { finalPriceBdt, weightChangeBdt } from "../../../order/order-money";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import type { ProxyRequest } from "../../../proxy/request";

/** What the ledger needs to know of an order. What nobody has written down is null. */
export type LedgerOrder = Pick<Order, "id" | "kind" | "status" | "createdAt" | "quantity"> & {
  title: string;
  /** Money has come for it, and stays. */
  counted: boolean;
  /** What the customer pays, without the courier of a seller. */
  totalBdt: number;
  /** Of one piece. */
  jpyPrice: number | null;
  /** Taka for a Yen. */
  rateCharged: number | null;
  marketRate: number | null;
  handlingFeeBdt: number | null;
  shippingChargedBdt: number | null;
  customsBdt: number;
  /** Of a seller's sale. */
  zemoraFeeBdt: number | null;
  /** What the service itself has given for a seller's sale: its coupons, and money that went back. */
  givenBdt: number;
  sellerOrder: boolean;
};

const isCounted = (order: Order): boolean =>
  !isAt(UNPAID_ORDER_STATUSES, order) && !isAt(ENDED_ORDER_STATUSES, order);

/** The deposit of a won bid is taken off the order's price, though its customer has paid it. */
const depositBdt = ({ source, discountBdt }: Order): number =>
  source === "zem_bid" ? discountBdt : 0;

/** What has come to the price since the order was made, or gone off it. */
function changesBdt(order: Order): number {
  const { customsBdt, adminAdjustmentBdt, totalBdt } = order;
  return customsBdt + adminAdjustmentBdt + finalPriceBdt(order) - totalBdt;
}

function shippingBdt(order: Order, request: ProxyRequest | undefined): number | null {
  const quotedBdt = order.shippingBdt ?? request?.shippingBdt ?? null;
  return quotedBdt === null ? null : quotedBdt + weightChangeBdt(order);
}

/** `request` is the one by which the item was bought in Japan. */
export function toLedgerOrder(order: Order, request: ProxyRequest | undefined): LedgerOrder {
  const { id, kind, status, itemTitle: title, createdAt, quantity, customsBdt } = order;
  const sellerOrder = kind !== "proxy" && order.sellerId !== "zemora-proxy";
  const counted = isCounted(order);
  // A request without a price has 0.
  const jpyPrice = sellerOrder ? null : (order.jpyPrice ?? (request?.jpyPrice || null));
  const costBdt = request?.productCostBdt ?? order.productCostBdt;
  const feeBdt = order.hasFee ? order.zemoraFeeBdt : null;
  const agreedBdt = (order.subtotalBdt || order.totalBdt) - order.discountBdt + depositBdt(order);
  const derivedRate = jpyPrice && costBdt && roundTo(costBdt / (jpyPrice * quantity), 4);
  return {
    id,
    kind,
    status,
    title,
    createdAt,
    quantity,
    customsBdt,
    counted,
    sellerOrder,
    jpyPrice,
    totalBdt: agreedBdt + (counted ? changesBdt(order) : 0),
    rateCharged:
      order.fxRate ?? request?.fxRate ?? (derivedRate || request?.estimate?.rate || null),
    marketRate: order.marketRate ?? request?.marketRate ?? null,
    handlingFeeBdt: order.handlingFeeBdt ?? request?.feeBdt ?? (sellerOrder ? null : feeBdt),
    shippingChargedBdt: shippingBdt(order, request),
    zemoraFeeBdt: feeBdt,
    givenBdt: order.zemoraDiscountBdt + (counted ? order.totalBdt - finalPriceBdt(order) : 0),
  };
}
