/*
 * Offers a business visitor two ways to get in touch: a link that jumps to the enquiry form on the
 * same page, and a button that opens a WhatsApp chat.
 */
import { ArrowRight } from "lucide-react";
import type { ReactNode } from "react";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { whatsappLink } from "../../lib/phone";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { WhatsAppIcon } from "../../widgets/WhatsAppIcon";

/**
 * Serves as the link's fragment here and as the id of the section around the form, so both must
 * use this constant.
 */
export const ENQUIRY_ID = "b2b-enquiry";

export function RequestTerms() {
  const { t } = useLang();
  return (
    <a href={`#${ENQUIRY_ID}`} className={buttonClass("b2b")}>
      {t("Request your B2B terms", "আপনার B2B শর্ত জানুন")}
      <ArrowRight size={18} aria-hidden="true" />
    </a>
  );
}

type WhatsAppDeskProps = {
  /** The message, filled in for the visitor to send. */
  text?: string;
  children: ReactNode;
};

/** A WhatsApp button; hidden when the business has no such number. */
export function WhatsAppDesk({ text, children }: WhatsAppDeskProps) {
  // Without a link the component returns this falsy value and React draws nothing, so callers need
  // no check of their own.
  const chat = whatsappLink(CONTACT_INFO.jpWhatsApp, text);
  return (
    chat && (
      <ExternalLink href={chat} className={buttonClass("plain")}>
        <WhatsAppIcon />
        {children}
      </ExternalLink>
    )
  );
}
