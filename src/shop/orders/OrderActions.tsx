/*
 * Decides from an order's status, product and seller which actions its buyer is offered.
 * OrderActions checks whether each button applies, while TrackPackage and BuyAgain choose where it
 * leads or what it does. Both the list of checkouts and the details page use these buttons, and
 * detailPath tells them apart. When no button is rendered, the empty row is hidden by its own CSS.
 */
import { MapPin, MessageSquare, RotateCcw } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, shopPaths, withQuery } from "../../base/paths";
import { safeHttpUrl } from "../../lib/links";
import type { Order } from "../../order/order";
import { OrderReturnControl } from "../../order/returns/OrderReturnControl";
import { DELIVERED_ORDER_STATUSES, isAt, WITH_COURIER_STATUSES } from "../../order/status";
import { BusyButton } from "../../widgets/BusyButton";
import { type ButtonColor, buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { AddedToCart } from "../buying/AddedToCart";
import { useAddToCart } from "../buying/use-add-to-cart";
import { OrderReviewBox } from "../reviews/OrderReviewBox";
import { isPurchasable, type ShopProduct } from "../shop-product";
import { hasVariants } from "../variants";

/**
 * Tracking is offered from the moment the parcel is ready to ship and stays available after
 * delivery.
 */
const WITH_PARCEL = [
  "ready_to_ship",
  ...WITH_COURIER_STATUSES,
  ...DELIVERED_ORDER_STATUSES,
] as const;

const look = (color: ButtonColor): string => `${buttonClass(color, "small")} whitespace-nowrap`;

type OrderActionsProps = {
  order: Order;
  product: ShopProduct | null | undefined;
  /** The page with the parcel's progress; omitted on that page itself. */
  detailPath?: string;
  /** Stacks the buttons where there is room next to the item. */
  stacked?: boolean;
};

/** Buttons to track the parcel, buy again, or message the seller. */
export function OrderActions({ order, product, detailPath, stacked }: OrderActionsProps) {
  const { t } = useLang();
  // An order without a seller id gets no message button, since the link needs someone to write to.
  // The order id goes along in the query.
  const { id, sellerId } = order;
  return (
    <div
      className={`flex flex-wrap gap-2 *:flex-auto empty:hidden sm:*:flex-none ${stacked ? "lg:flex-col" : ""}`}
    >
      {isAt(WITH_PARCEL, order) && <TrackPackage order={order} detailPath={detailPath} />}
      {product && isPurchasable(product) && <BuyAgain product={product} title={order.itemTitle} />}
      {sellerId && (
        <Link
          to={withQuery(accountPaths.messages, { to: sellerId, order: id })}
          className={look("plain")}
        >
          <MessageSquare size={18} aria-hidden="true" />
          {t("Message seller", "বিক্রেতাকে মেসেজ")}
        </Link>
      )}
    </div>
  );
}

/**
 * Prefers the courier's own page and falls back to the tracking section of the details page. With
 * neither, it renders nothing, which is the case on the details page when the courier has no
 * usable link.
 */
function TrackPackage({ order, detailPath }: Pick<OrderActionsProps, "order" | "detailPath">) {
  const { t } = useLang();
  const courierPage = safeHttpUrl(order.tracking?.trackingUrl);
  // After delivery, tracking is no longer the main action.
  const className = look(isAt(DELIVERED_ORDER_STATUSES, order) ? "plain" : "shop");
  const content = (
    <>
      <MapPin size={18} aria-hidden="true" />
      {t("Track package", "পার্সেল ট্র্যাক করুন")}
    </>
  );
  if (courierPage) {
    return (
      <ExternalLink href={courierPage} className={className}>
        {content}
      </ExternalLink>
    );
  }
  if (!detailPath) return null;
  // The "#tracking" fragment makes OrderGroupDetails scroll to the card of the order named in the
  // path.
  return (
    <Link to={`${detailPath}#tracking`} className={className}>
      {content}
    </Link>
  );
}

/**
 * Adds the product to the cart on the spot, or links to its page if it has variants. The cart hook
 * runs before that choice, because React needs the same hooks on every render.
 */
function BuyAgain({ product, title }: { product: ShopProduct; title: string }) {
  const { t } = useLang();
  const cart = useAddToCart({ en: "Could not add it to your cart.", bn: "কার্টে যোগ করা যায়নি।" });
  const { adding, problem, add } = cart;
  const label = (
    <>
      <RotateCcw size={18} aria-hidden="true" />
      {t("Buy it again", "আবার কিনুন")}
    </>
  );
  // The button below passes only the product id to the cart, so a product with variants has to go
  // through its page, where the buyer can choose one.
  if (hasVariants(product)) {
    return (
      <Link to={shopPaths.product(product.id)} className={look("plain")}>
        {label}
      </Link>
    );
  }
  // The problem text is ordered last at full width, so it wraps below the row of buttons instead
  // of squeezing in between them.
  return (
    <>
      <BusyButton
        busy={adding}
        busyText={t("Adding…", "যোগ হচ্ছে…")}
        look={look("plain")}
        onClick={() => add(product.id)}
      >
        {label}
      </BusyButton>
      <Problem text={problem} className="order-last w-full" />
      <AddedToCart cart={cart} image={product.images[0]} title={title} />
    </>
  );
}

/** The review and the return of a delivered order. */
export const OrderAftercare = ({ order }: { order: Order }) => (
  <div className="flex flex-wrap items-start gap-x-6 gap-y-3 empty:hidden">
    <OrderReviewBox order={order} />
    <OrderReturnControl order={order} />
  </div>
);
