import { roundTo } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { finalPriceBdt, orderMoney, weightChangeBdt } from "../../../order/order-money";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import type { ProxyRequest } from "../../../proxy/request";

/** The order data that the ledger needs. Unknown values are null. */
export type LedgerOrder = Pick<Order, "id" | "kind" | "status" | "createdAt" | "quantity"> & {
  title: string;
  /** True if the order has received money and keeps it. */
  counted: boolean;
  /** What the customer pays, without the delivery fee of a seller's own courier. */
  totalBdt: number;
  /** The part of it that hasn't come yet, such as cash that a courier still has to collect. */
  dueBdt: number;
  /** Price of one piece. */
  jpyPrice: number | null;
  /** Taka per Yen. */
  rateCharged: number | null;
  marketRate: number | null;
  handlingFeeBdt: number | null;
  shippingChargedBdt: number | null;
  customsBdt: number;
  /** Only for sellers' orders. */
  zemoraFeeBdt: number | null;
  /** Zemora's own share in a seller's order: its coupons, and refunds. */
  givenBdt: number;
  sellerOrder: boolean;
};

const isCounted = (order: Order): boolean =>
  !isAt(UNPAID_ORDER_STATUSES, order) && !isAt(ENDED_ORDER_STATUSES, order);

/**
 * A won bid's price has its deposit deducted as a discount, although the customer has paid it.
 */
const depositBdt = ({ source, discountBdt }: Order): number =>
  source === "zem_bid" ? discountBdt : 0;

/** Price changes since the order was placed. */
function changesBdt(order: Order): number {
  const { customsBdt, adminAdjustmentBdt, totalBdt } = order;
  return customsBdt + adminAdjustmentBdt + finalPriceBdt(order) - totalBdt;
}

function shippingBdt(order: Order, request: ProxyRequest | undefined): number | null {
  const quotedBdt = order.shippingBdt ?? request?.shippingBdt ?? null;
  return quotedBdt === null ? null : quotedBdt + weightChangeBdt(order);
}

/** `request` is the request that led to the purchase in Japan. */
export function toLedgerOrder(order: Order, request: ProxyRequest | undefined): LedgerOrder {
  const { id, kind, status, itemTitle: title, createdAt, quantity, customsBdt } = order;
  const sellerOrder = kind !== "proxy" && order.sellerId !== "zemora-proxy";
  const counted = isCounted(order);
  // 0 means that the request has no price.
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
    dueBdt: orderMoney(order).dueBdt,
    rateCharged:
      order.fxRate ?? request?.fxRate ?? (derivedRate || request?.estimate?.rate || null),
    marketRate: order.marketRate ?? request?.marketRate ?? null,
    handlingFeeBdt: order.handlingFeeBdt ?? request?.feeBdt ?? (sellerOrder ? null : feeBdt),
    shippingChargedBdt: shippingBdt(order, request),
    zemoraFeeBdt: feeBdt,
    givenBdt: order.zemoraDiscountBdt + (counted ? order.totalBdt - finalPriceBdt(order) : 0),
  };
}
