/*
 * Offers two ways on from a tracked request: a WhatsApp chat about it, or tracking another order.
 * Leaving is up to the parent, through `onLeave`.
 */
import { orderShortRef } from "../../order/order-ref";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Panel } from "../../widgets/Panel";
import { useZemoraNumber } from "../use-zemora-number";
import { whatsAppChat } from "../whatsapp";

type RequestHelpProps = { requestId: string; onLeave: () => void };

export function RequestHelp({ requestId, onLeave }: RequestHelpProps) {
  // While this is empty, the link uses the support number instead, so the chat has a recipient.
  const zemoraNumber = useZemoraNumber();
  // Asks in Bengali for help with this order. The short reference saves the customer from typing
  // it.
  const message = `আমার অর্ডার ${orderShortRef(requestId)} সম্পর্কে সাহায্য দরকার`;
  return (
    <Panel title="Need Assistance?" className="bg-white">
      <p className="mb-3 font-bold text-muted text-xs tracking-wider">WE ARE HERE TO HELP</p>
      <div className="grid gap-2">
        <ExternalLink
          href={whatsAppChat(zemoraNumber || SUPPORT_WHATSAPP_BD, message)}
          className={buttonClass()}
        >
          💬 WHATSAPP SUPPORT
        </ExternalLink>
        <button type="button" onClick={onLeave} className={buttonClass("plain")}>
          ← Track another order
        </button>
      </div>
    </Panel>
  );
}
