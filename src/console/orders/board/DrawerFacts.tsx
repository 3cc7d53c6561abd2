/*
 * Shows the facts of an order in the drawer: price, delivery, ready messages to the buyer and
 * history. Each section works out its own figures from the same order, and nothing here changes
 * the order. The history starts with a line made from `createdAt`, followed by the recorded steps
 * in their stored order.
 */
import type { ReactNode } from "react";
import { useV4UserProfile } from "../../../account/live-profile";
import { formatTakaSigned, formatTakaRounded as taka } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { formatDateTime } from "../../../lib/time-text";
import { itemWithOption } from "../../../order/item-with-option";
import type { Order } from "../../../order/order";
import { feeOf, orderMoney } from "../../../order/order-money";
import { hasSeller } from "../../../order/seller-money";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { usePaidTogether } from "../payment-check/use-paid-together";
import { buyerMessageTemplates } from "../rules/buyer-messages";
import { priceAdditions } from "../rules/price-additions";
import { stepActor } from "../rules/step-actor";
import { useBuyerLanguage } from "./use-buyer-language";

/**
 * `action` sits at the right of the title, such as the copy button of the address.
 */
type SectionProps = { title: string; action?: ReactNode; children: ReactNode };

const Section = ({ title, action, children }: SectionProps) => (
  <section className="wrap-anywhere border-line border-t pt-3">
    <div className="flex items-center justify-between gap-2">
      <h3 className="text-console-heading">{title}</h3>
      {action}
    </div>
    {children}
  </section>
);

/** Items, address and history of an order. */
export const DrawerFacts = ({ order }: { order: Order }) => (
  <>
    <ItemSection order={order} />
    <DeliverySection order={order} />
    <MessageSection order={order} />
    <Section title="History">
      <ol className="mt-1 grid gap-1.5">
        <li>
          <b>Order placed</b> · {formatDateTime(order.createdAt)}
        </li>
        {order.fulfillmentHistory.map((step) => (
          <li key={`${step.at} ${step.newStatus}`}>
            <b>{orderStatusStyle(step.newStatus).label}</b> ·{" "}
            {step.at ? formatDateTime(step.at) : "—"} · {stepActor(step)}
            {step.note && <span className="block text-console-muted">{step.note}</span>}
          </li>
        ))}
      </ol>
    </Section>
  </>
);

/**
 * Tries the full name, then the part of the email before the @, then the first six characters of
 * the id: `k3x9q2mm` becomes “Seller k3x9q2”. The last form also shows while the profile has not
 * arrived.
 */
function useSellerName(sellerId: string): string {
  const { value } = useV4UserProfile(sellerId);
  return value?.fullName || value?.email.split("@", 1)[0] || `Seller ${sellerId.slice(0, 6)}`;
}

function ItemSection({ order }: { order: Order }) {
  // Called for orders without a seller too, since a hook may not depend on a condition. The name
  // is used only if `hasSeller` holds.
  const sellerName = useSellerName(order.sellerId);
  // The rows for a part payment need both amounts above zero. With 400 received and 600 due they
  // appear; with nothing paid, or nothing left to pay, they do not.
  const { receivedBdt, dueBdt } = orderMoney(order);
  // Null means that there is no fee to show and drops the row, whereas a fee of 0 is still listed.
  const feeBdt = feeOf(order);
  const { sellerDiscountBdt, zemoraDiscountBdt, discountBdt, couponCodes } = order;
  // The general discount is listed only when neither coupon amount is set, so that the same money
  // does not appear twice. A seller coupon of 100 with a discount of 100 gives one row of 100; a
  // discount of 80 alone gives “Discount 80”.
  const otherDiscountBdt = sellerDiscountBdt || zemoraDiscountBdt ? 0 : discountBdt;
  // Amounts of zero are left out when drawn. The labels also serve as React keys and must stay
  // different from each other.
  const discounts: [string, number][] = [
    ["Seller coupon", sellerDiscountBdt],
    ["Zemora coupon", zemoraDiscountBdt],
    ["Discount", otherDiscountBdt],
  ];
  return (
    <Section title="Item">
      <p className="text-console-heading">{itemWithOption(order) || "Untitled item"}</p>
      <p className="text-console-muted">
        {order.category || "—"} · qty {order.quantity} ·{" "}
        {hasSeller(order) ? `seller ${sellerName}` : "sourced by Zemora"}
      </p>
      <DetailRow label="Subtotal" value={taka(order.subtotalBdt)} />
      {discounts.map(
        ([label, amountBdt]) =>
          amountBdt > 0 && <DetailRow key={label} label={label} value={`−${taka(amountBdt)}`} />,
      )}
      {priceAdditions(order).map(([label, amountBdt]) => (
        <DetailRow key={label} label={label} value={formatTakaSigned(amountBdt)} />
      ))}
      {couponCodes.length > 0 && <DetailRow label="Codes" value={couponCodes.join(", ")} />}
      <DetailRow label="Order total" value={taka(order.totalBdt)} strong />
      {order.walletAppliedBdt > 0 && (
        <DetailRow label="Paid from Zem Wallet" value={taka(order.walletAppliedBdt)} />
      )}
      {receivedBdt > 0 && dueBdt > 0 && (
        <>
          <DetailRow label="Paid so far" value={taka(receivedBdt)} />
          <DetailRow label="Still due" value={<b className="text-live">{taka(dueBdt)}</b>} />
        </>
      )}
      <hr className="my-1 border-line" />
      {feeBdt !== null && <DetailRow label="Zemora fee" value={taka(feeBdt)} />}
      {hasSeller(order) && <DetailRow label="Seller payout" value={taka(order.sellerPayoutBdt)} />}
    </Section>
  );
}

function DeliverySection({ order }: { order: Order }) {
  // The copy button joins the raw values, one per line, so placeholders such as “Guest” are not
  // copied and an empty value leaves an empty line. The tracking line needs a carrier name or a
  // number; a tracking URL alone does not bring it up.
  const { buyerName, buyerPhone, buyerAddress, buyerNote, tracking } = order;
  return (
    <Section
      title="Deliver to"
      action={<CopyButton text={[buyerName, buyerPhone, buyerAddress].join("\n")}>Copy</CopyButton>}
    >
      <p>{buyerName || "Guest"}</p>
      <p>{buyerPhone || "No phone"}</p>
      <p className="whitespace-pre-line">{buyerAddress || "No address yet"}</p>
      {buyerNote && <p className="text-console-muted">Buyer note: {buyerNote}</p>}
      {(tracking?.carrierName || tracking?.trackingNumber) && (
        <p className="mt-1">
          Tracking: <b>{tracking.carrierName || "—"}</b> {tracking.trackingNumber}
          {tracking.trackingUrl && (
            <>
              {" · "}
              <ExternalLink href={tracking.trackingUrl} className="underline">
                open
              </ExternalLink>
            </>
          )}
        </p>
      )}
    </Section>
  );
}

function MessageSection({ order }: { order: Order }) {
  // Goes into the templates along with the order. This hook and the language hook must stay above
  // the early return, as React needs the same hooks on each render.
  const expected = usePaidTogether(order);
  const messages = buyerMessageTemplates(order, expected);
  // Picks one of the texts that each template carries; `bn` is Bangla, and the hint below calls
  // anything else English.
  const language = useBuyerLanguage(order);
  // Called without a text, the link only tests whether the phone number can be used. The whole
  // section goes if it cannot, or if no template fits the order.
  if (!whatsappLink(order.buyerPhone) || messages.length === 0) return null;
  return (
    <Section title="Message the buyer">
      <div className="my-2 flex flex-wrap gap-2">
        {messages.map(({ key, label, text }) => (
          <ActionLink key={key} to={whatsappLink(order.buyerPhone, text[language])}>
            {label}
          </ActionLink>
        ))}
      </div>
      <p className="text-console-muted text-xs">
        Opens WhatsApp with a ready {language === "bn" ? "Bangla" : "English"} message — you press
        send.
      </p>
    </Section>
  );
}
