/*
 * Offers the saved message and link through WhatsApp, the clipboard, the customer's page and
 * email. The texts come ready-made in stored.share. Email is the only way that runs as a studio
 * action, and its button confirms for a moment that it was done.
 */
import { useEffect, useState } from "react";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { BusyButton } from "../../../widgets/BusyButton";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { MessagePreview } from "../order-entry/MessagePreview";
import type { StoredQuote, Studio } from "./use-quote-studio";

type SendCardProps = { studio: Studio; stored: StoredQuote };

/**
 * How long the button reads "Emailed" before it goes back to its usual text.
 */
const EMAILED_MS = 2_000;

/** Ways to send the saved quotation. Nothing is sent automatically. */
export function SendCard({ studio, stored: { share } }: SendCardProps) {
  const { draft, running, email } = studio;
  const [isEmailed, setIsEmailed] = useState(false);
  // Starts the timer when the flag goes up and clears it if the card goes away first, for example
  // because an edit makes the draft unsaved and hides the card.
  useEffect(() => {
    if (!isEmailed) return;
    const timer = setTimeout(() => setIsEmailed(false), EMAILED_MS);
    return () => clearTimeout(timer);
  }, [isEmailed]);
  // WhatsApp is left out when there is no address for it. The email button needs an address in the
  // draft, and one of only spaces counts as none. It is disabled while any studio action runs, but
  // shows as busy only for its own.
  return (
    <AdminCard className="grid grid-cols-1 gap-2 p-4">
      <h2 className="text-base text-console-heading">Send to the customer</h2>
      <MessagePreview text={share.message} />
      {share.waUrl && (
        <ExternalLink href={share.waUrl} className={BUTTON_PRIMARY_CLASS}>
          Send on WhatsApp
        </ExternalLink>
      )}
      <CopyButton text={share.message}>Copy message (Messenger)</CopyButton>
      <div className="grid grid-cols-2 gap-2">
        <CopyButton text={share.url}>Copy link</CopyButton>
        <ExternalLink href={share.url} className={BUTTON_SECONDARY_CLASS}>
          Open customer page
        </ExternalLink>
      </div>
      {draft.quote.customer.email.trim() && (
        <BusyButton
          busy={running === "email"}
          disabled={running !== null}
          onClick={() => email(() => setIsEmailed(true))}
          look={BUTTON_SECONDARY_CLASS}
        >
          {isEmailed ? "Emailed" : "Email to customer"}
        </BusyButton>
      )}
    </AdminCard>
  );
}
