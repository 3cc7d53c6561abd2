import { doc } from "firebase/firestore";
import { orderShortRef } from "../../order/order-ref";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { db } from "../../platform/handles";
import { useLiveDocument } from "../../platform/live";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Panel } from "../../widgets/Panel";
import { readPlatformConfig } from "../platform-settings";
import { whatsAppChat } from "../whatsapp";

type RequestHelpProps = { requestId: string; onLeave: () => void };

export function RequestHelp({ requestId, onLeave }: RequestHelpProps) {
  const { value: config } = useLiveDocument(
    doc(db, "settings/platformConfig"),
    (document) => readPlatformConfig(document.data()),
    { tag: "[ShopTrack] the support number could not be read:" },
  );
  const message = `আমার অর্ডার ${orderShortRef(requestId)} সম্পর্কে সাহায্য দরকার`;
  return (
    <Panel title="Need Assistance?" className="bg-white">
      <p className="mb-3 font-bold text-muted text-xs tracking-wider">WE ARE HERE TO HELP</p>
      <div className="grid gap-2">
        <ExternalLink
          href={whatsAppChat(config?.zemoraWhatsapp || SUPPORT_WHATSAPP_BD, message)}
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
