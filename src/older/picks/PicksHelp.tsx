import { CONTACT_INFO } from "../../base/contact-info";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Panel } from "../../widgets/Panel";
import { WhatsAppIcon } from "../../widgets/WhatsAppIcon";

/** Ways to contact the team about an order. */
export const PicksHelp = () => (
  <Panel title="Questions about your order?">
    <p className="text-muted text-sm">We're here to help.</p>
    <div className="mt-3 flex flex-wrap gap-2">
      {CONTACT_INFO.bdWhatsAppHref && (
        <ExternalLink href={CONTACT_INFO.bdWhatsAppHref} className={buttonClass("plain", "small")}>
          <WhatsAppIcon />
          WhatsApp
        </ExternalLink>
      )}
      {CONTACT_INFO.email && (
        <a href={`mailto:${CONTACT_INFO.email}`} className={buttonClass("plain", "small")}>
          Email
        </a>
      )}
    </div>
  </Panel>
);
