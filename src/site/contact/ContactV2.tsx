/*
 * Builds the contact page: two office cards, the contact form and a note on answer times, inside a
 * frame that receives the page's search metadata. Contact details and figures come from shared
 * constants read once when the module loads, while visible texts are picked by language at each
 * render. Details that are empty drop out of the cards and the description instead of leaving
 * gaps.
 */
import { CONTACT_INFO, OFFICE_ADDRESS } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import {
  breadcrumbJsonLd,
  contactPageJsonLd,
  localBusinessJsonLd,
  webPageJsonLd,
} from "../../base/structured-data";
import { toBengaliDigits } from "../../lib/numbers";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { ExternalLink } from "../../widgets/ExternalLink";
import { FIGURES } from "../pages/figures";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { PANEL, pageButton } from "../pages/info-look";
import { ContactForm } from "./ContactForm";

const { email, bdPhone, bdWhatsAppHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;
const { contact } = FIGURES;
/**
 * Carries its own leading space and brackets, so it can follow a word directly: a town "Osaka"
 * turns "Japan Office" into "Japan Office (Osaka)". An empty town gives an empty string, and
 * nothing is added.
 */
const inTown = OPERATOR_DETAILS.japanTown && ` (${OPERATOR_DETAILS.japanTown})`;

/**
 * Built outside the component, so it stays in English whatever language the reader has chosen. The
 * email part brings its own " at " and vanishes with an empty address. The canonical address, the
 * breadcrumb and the page entries share sitePaths.contact and so stay in step.
 */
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

export function ContactV2() {
  // English opening hours come from FIGURES, but the Bengali ones are written out in the cards
  // below. A change of hours has to be made in both places. The answer time needs no such care,
  // since both languages take it from contact.answerHours.
  const { t } = useLang();
  return (
    <InfoFrame head={HEAD}>
      <InfoOpening
        eyebrow={t("CONTACT", "যোগাযোগ")}
        title={t("Contact Zemora", "Zemora-র সাথে যোগাযোগ")}
      >
        {t(
          "We're here to help — reach us in Japan or Bangladesh.",
          "সাহায্য করতে আমরা আছি, জাপানে এবং বাংলাদেশে।",
        )}
      </InfoOpening>
      <div className="grid gap-4 sm:grid-cols-2">
        <OfficeCard
          title={t(`🇯🇵 Japan Office${inTown}`, `🇯🇵 জাপান অফিস${inTown}`)}
          lines={[
            ["💬 WhatsApp:", jpWhatsApp],
            ["📧", email],
            ["🌐", PRODUCT_DOMAIN],
          ]}
          hours={t(contact.japanHours, "সোম–শুক্র, সকাল ৯টা–সন্ধ্যা ৬টা (জাপান সময়)")}
          whatsApp={{ name: t("WhatsApp Japan", "WhatsApp: জাপান"), href: jpWhatsAppHref }}
        />
        <OfficeCard
          title={t("🇧🇩 Dhaka Office", "🇧🇩 ঢাকা অফিস")}
          lines={[
            ["📍", OFFICE_ADDRESS],
            ["📞", bdPhone],
            ["💬 WhatsApp:", bdPhone],
          ]}
          hours={t(contact.dhakaHours, "শনি–বৃহস্পতি, সকাল ১০টা–রাত ৮টা")}
          whatsApp={{ name: t("WhatsApp Dhaka", "WhatsApp: ঢাকা"), href: bdWhatsAppHref }}
        />
      </div>
      <ContactForm />
      <p className="mt-6 text-center text-page-muted text-sm">
        {t(
          `⚡ Average response time: under ${contact.answerHours} hours during business hours. For urgent matters, WhatsApp is fastest.`,
          `⚡ অফিস সময়ে সাধারণত ${toBengaliDigits(contact.answerHours)} ঘণ্টার মধ্যে উত্তর পাবেন। জরুরি হলে WhatsApp-এ সবচেয়ে তাড়াতাড়ি পাবেন।`,
        )}
      </p>
    </InfoFrame>
  );
}

/**
 * The sign doubles as the React key of its line, so signs must differ within one card. Texts may
 * repeat: the Dhaka card shows bdPhone twice, under "📞" and "💬 WhatsApp:".
 */
type OfficeCardProps = {
  title: string;
  /** Lines with their icons. Lines with an empty text are hidden. */
  lines: readonly (readonly [sign: string, text: string])[];
  hours: string;
  /**
   * An empty href hides the whole button, so the name is then not shown either.
   */
  whatsApp: { name: string; href: string };
};

/**
 * Filters on the text alone, so a line with a sign but no text disappears, while the opening hours
 * are shown in every case. This component is local to the page; the one exported from
 * OfficeCard.tsx is separate and styles its link with pillClass.
 */
function OfficeCard({ title, lines, hours, whatsApp }: OfficeCardProps) {
  const { t } = useLang();
  return (
    <section className={`flex flex-col p-5 md:p-6 ${PANEL}`}>
      <h2 className="text-lg">{title}</h2>
      <ul className="mt-3 grid gap-1.5 text-page-muted text-sm">
        {lines
          .filter(([, text]) => text)
          .map(([sign, text]) => (
            <li key={sign}>
              {sign} {text}
            </li>
          ))}
        <li>
          {t("Available:", "খোলা:")} {hours}
        </li>
      </ul>
      {whatsApp.href && (
        <ExternalLink href={whatsApp.href} className={`mt-5 w-full ${pageButton()}`}>
          {whatsApp.name}
        </ExternalLink>
      )}
    </section>
  );
}
