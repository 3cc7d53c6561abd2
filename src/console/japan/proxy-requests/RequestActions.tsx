/*
 * Offers the actions that fit a request's status and the staff member's rights: contact the
 * customer, quote, mark sold out, close, reopen or delete. At most one form is open below the
 * buttons, and it is shown only while its rule in `PANELS` still holds. Reopening and deleting run
 * here and share one busy flag and one problem text; the quote and sold-out forms save for
 * themselves and report back by closing.
 */
import { type ReactNode, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { safeHttpUrl } from "../../../lib/links";
import { whatsappLink } from "../../../lib/phone";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { deleteV4ProxyRequest, reopenV4ProxyRequest } from "../../../proxy/change-request";
import { type ProxyRequest, quotedPrice } from "../../../proxy/request";
import { isClosedRequest, isOpenRequest } from "../../../proxy/request-desk";
import { ActionLink, CallLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ConfirmPanel } from "../../../staff/kit/ConfirmPanel";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { QUEUE_ACTIONS_CLASS, QUEUE_TOGGLE_CLASS, QueueRest } from "../../../staff/kit/QueueCard";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { CleanupCloseButton } from "../../customers/quote-leads/CleanupCloseButton";
import { proxyQuoteText, proxyRequestGreeting } from "./customer-texts";
import { RequestQuoteForm } from "./RequestQuoteForm";
import { SoldOutForm } from "./SoldOutForm";

/** Forms of a card, and the statuses that have them. */
const PANELS = {
  quote: isOpenRequest,
  // Wider than `isOpenRequest`: the two named statuses rule it out and others pass. The bulk
  // action for sold-out requests uses the same test, so change both together.
  soldOut: ({ status }: ProxyRequest) => !["accepted", "unavailable"].includes(status),
  delete: isClosedRequest,
};

/**
 * Derived from the keys of `PANELS`, so a new panel needs a rule there before it can be opened.
 */
type Panel = keyof typeof PANELS;

type RequestActionsProps = {
  request: ProxyRequest;
  canManage: boolean;
  /**
   * Tells the list that staff are working on this request. Contact links, copying and opening a
   * form call it, and deleting does not.
   */
  onUse: () => void;
  hasDetails: boolean;
  onDetails: () => void;
};

export function RequestActions({
  request,
  canManage,
  onUse,
  hasDetails,
  onDetails,
}: RequestActionsProps) {
  const { id, status, buyerPhone, productUrl } = request;
  const { busy, run } = useBusy();
  // What staff asked for last. It may name a panel that no longer fits the request, so render from
  // `panel` and not from this.
  const [opened, setOpened] = useState<Panel | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  // Both the button and the form depend on this, so someone without `canManage` gets neither.
  const offers = (panel: Panel) => canManage && PANELS[panel](request);
  // Close the form if the request has moved on and no longer needs it.
  const panel = opened && offers(opened) ? opened : null;
  // Falsy without a quoted price, which hides the WhatsApp quote and the copy button. Copying
  // stays possible after the request has closed, while sending also needs an open request.
  const quoteText = quotedPrice(request) && proxyQuoteText(request);
  const close = () => setOpened(null);

  // Runs an action that needs just the id. A failure leaves the panel open and shows the reason;
  // success clears an earlier problem and closes the panel.
  const act = (action: (id: string) => Promise<Result>) =>
    run(async () => {
      const done = await action(id);
      setProblem(done.ok ? "" : done.reason);
      if (done.ok) close();
    });

  // Renders nothing if the panel is not offered. Otherwise a click opens the panel in place of the
  // one shown, or closes it if it is the one shown. The button is locked while an action runs, so
  // the confirmation can't be swapped during a delete.
  const toggle = (its: Panel, label: ReactNode, isUse = true) =>
    offers(its) && (
      <button
        type="button"
        aria-expanded={panel === its}
        disabled={busy}
        onClick={() => {
          setOpened(panel === its ? null : its);
          // "Delete" passes false, so asking to delete does not count as working on the request.
          // For the others, closing the form counts as much as opening it.
          if (isUse) onUse();
        }}
        className={its === "quote" ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS}
      >
        {label}
      </button>
    );

  return (
    <>
      <div className={QUEUE_ACTIONS_CLASS}>
        {toggle("quote", status === "quoted" ? "Update quote" : "Prepare quote")}
        {quoteText && isOpenRequest(request) && (
          <ActionLink to={whatsappLink(buyerPhone, quoteText)} onUse={onUse}>
            Send quote on WhatsApp
          </ActionLink>
        )}
        <QueueRest>
          <ActionLink to={whatsappLink(buyerPhone, proxyRequestGreeting(request))} onUse={onUse}>
            WhatsApp
          </ActionLink>
          <CallLink phone={buyerPhone} onUse={onUse} />
          {quoteText && (
            <CopyButton text={quoteText} copiedText="Copied ✓" onUse={onUse}>
              Copy quote text
            </CopyButton>
          )}
          <ActionLink to={safeHttpUrl(productUrl)} onUse={onUse}>
            Product page
          </ActionLink>
          {toggle("soldOut", "Sold out")}
          {canManage && isOpenRequest(request) && (
            <CleanupCloseButton kind="request" id={id} onDone={onUse} />
          )}
          {canManage && isClosedRequest(request) && (
            <BusyButton
              busy={busy && panel !== "delete"}
              disabled={busy}
              onClick={() => act(reopenV4ProxyRequest)}
              look={BUTTON_SECONDARY_CLASS}
            >
              Reopen
            </BusyButton>
          )}
          {toggle("delete", "Delete", false)}
        </QueueRest>
        <Button
          className={QUEUE_TOGGLE_CLASS}
          aria-expanded={hasDetails}
          onClick={() => {
            // The card owns this state, because it also folds and shows the details below the
            // actions.
            onDetails();
            onUse();
          }}
        >
          {hasDetails ? "Less" : "Details & order"}
        </Button>
      </div>
      {panel === "quote" && <RequestQuoteForm request={request} onClose={close} />}
      {panel === "soldOut" && <SoldOutForm request={request} onClose={close} />}
      {panel === "delete" && (
        <ConfirmPanel
          question="Delete this request for good? This can’t be undone."
          confirmText="Delete"
          busy={busy}
          onConfirm={() => act(deleteV4ProxyRequest)}
          onClose={close}
        />
      )}
      <Problem text={problem} />
    </>
  );
}
