import { CONTACT_INFO, OFFICE_ADDRESS } from "../../base/contact-info";
import { sitePaths } from "../../base/paths";
import {
  breadcrumbJsonLd,
  contactPageJsonLd,
  localBusinessJsonLd,
  webPageJsonLd,
} from "../../base/structured-data";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { FIGURES } from "../pages/figures";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { ContactForm } from "./ContactForm";
import { OfficeCard } from "./OfficeCard";

const { email, bdPhone, bdWhatsAppHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;
const { contact } = FIGURES;
const inTown = OPERATOR_DETAILS.japanTown && ` (${OPERATOR_DETAILS.japanTown})`;

const HEAD = {
  title: "Contact Zemora",
  description: `Reach the Zemora team in Japan${inTown} or in Bangladesh (Dhaka) by WhatsApp, by email${email && ` at ${email}`} or through the contact form. Average response under ${contact.answerHours} hours.`,
  canonical: sitePaths.contact,
  jsonLd: [
    webPageJsonLd({
      title: "Contact Zemora",
      description: "Get in touch with the Zemora team",
      url: sitePaths.contact,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "Contact", url: sitePaths.contact },
    ]),
    localBusinessJsonLd(),
    contactPageJsonLd({
      title: "Contact Zemora",
      description: "Get in touch with Zemora by WhatsApp, email, or our contact form.",
      url: sitePaths.contact,
    }),
  ],
};

export const ContactV2 = () => (
  <InfoFrame head={HEAD}>
    <InfoOpening eyebrow="CONTACT" title="Contact Zemora">
      We're here to help — reach us in Japan or Bangladesh.
    </InfoOpening>
    <div className="grid gap-4 sm:grid-cols-2">
      <OfficeCard
        title={`🇯🇵 Japan Office${inTown}`}
        lines={[
          ["💬 WhatsApp:", jpWhatsApp],
          ["📧", email],
          ["🌐", PRODUCT_DOMAIN],
        ]}
        hours={contact.japanHours}
        whatsApp={{ name: "WhatsApp Japan", href: jpWhatsAppHref }}
      />
      <OfficeCard
        title="🇧🇩 Dhaka Office"
        lines={[
          ["📍", OFFICE_ADDRESS],
          ["📞", bdPhone],
          ["💬 WhatsApp:", bdPhone],
        ]}
        hours={contact.dhakaHours}
        whatsApp={{ name: "WhatsApp Dhaka", href: bdWhatsAppHref }}
      />
    </div>
    <ContactForm />
    <p className="mt-6 text-center text-page-muted text-sm">
      ⚡ Average response time: under {contact.answerHours} hours during business hours. For urgent
      matters, WhatsApp is fastest.
    </p>
  </InfoFrame>
);
