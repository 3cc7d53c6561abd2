/*
 * Offers to create orders from a saved quotation and, once they exist, shows the ways to pass on
 * the pay link. The orderLink of the stored quotation decides which of the two is shown, while the
 * studio supplies the action and tells what is running.
 */
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { BusyButton } from "../../../widgets/BusyButton";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { MessagePreview } from "../order-entry/MessagePreview";
import type { StoredQuote, Studio } from "./use-quote-studio";

type QuoteOrderCardProps = { studio: Studio; stored: StoredQuote };

/** Turns an accepted quotation into orders, with a payment link for the customer. */
export function QuoteOrderCard({
  studio: { running, order },
  stored: { orderLink },
}: QuoteOrderCardProps) {
  // Without a link there is no order yet. Once there is one, the button is gone, so this card
  // can't start a second order for the same quotation. The button is also disabled while any other
  // studio action runs, not only its own.
  if (!orderLink) {
    return (
      <AdminCard className="grid grid-cols-1 gap-2 p-4">
        <h2 className="text-base text-console-heading">Customer said yes?</h2>
        <p>Creates the orders at exactly these prices and a pay link for the customer.</p>
        <BusyButton
          busy={running === "order"}
          disabled={running !== null}
          onClick={order}
          look={BUTTON_PRIMARY_CLASS}
        >
          Create order at these prices
        </BusyButton>
      </AdminCard>
    );
  }
  // The message and the WhatsApp address can be missing, and their parts are then left out. The
  // plain link can be copied in either case.
  const { url, message, waUrl } = orderLink;
  return (
    <AdminCard className="grid grid-cols-1 gap-2 p-4">
      <h2 className="text-base text-console-heading">Order created at these prices</h2>
      {message && <MessagePreview text={message} />}
      {waUrl && (
        <ExternalLink href={waUrl} className={BUTTON_PRIMARY_CLASS}>
          Send pay link on WhatsApp
        </ExternalLink>
      )}
      <CopyButton text={url}>Copy pay link</CopyButton>
    </AdminCard>
  );
}
