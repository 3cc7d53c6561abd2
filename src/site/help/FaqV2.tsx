/*
 * Renders the FAQ page: an opening with the number of answers, the searchable list, and a way to
 * get in touch. ALL_FAQS feeds three places: the count in the opening, the list in
 * QuestionBrowser, and the structured data in HEAD. HEAD is built when the module loads, while the
 * texts passed to t are chosen during rendering and so can follow the visitor's language.
 */
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { breadcrumbJsonLd, faqPageJsonLd, webPageJsonLd } from "../../base/structured-data";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { ALL_FAQS, FAQ_CATEGORIES } from "./faq";
import { QuestionBrowser } from "./QuestionBrowser";
import { StillQuestions, WhatsAppPill } from "./StillQuestions";

/**
 * Built outside the component, so the head stays in English whatever language is chosen. The
 * number in the title and description is plain text and has to be edited by hand when the FAQ
 * grows or shrinks, unlike the count in the opening. ALL_FAQS is readonly, so the spread gives
 * faqPageJsonLd a mutable copy of the list.
 */
const HEAD = {
  title: "FAQ - Zemora Help Center | 100+ Questions Answered",
  description:
    "Find answers to 100+ questions about buying from Japan, shipping to Bangladesh, customs, payments, delivery, and using Amazon Japan, Rakuten, Mercari, and Yahoo Auctions with Zemora.",
  canonical: sitePaths.faq,
  jsonLd: [
    webPageJsonLd({
      title: "Zemora FAQ",
      description: "Frequently asked questions about Zemora",
      url: sitePaths.faq,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "FAQ", url: sitePaths.faq },
    ]),
    faqPageJsonLd([...ALL_FAQS]),
  ],
};

/**
 * Keeps no state of its own: the search, the category and the open answer live in QuestionBrowser.
 * If bdWhatsAppHref is empty, WhatsAppPill renders nothing, but the panel of StillQuestions and
 * its heading stay.
 */
export function FaqV2() {
  const { t } = useLang();
  return (
    <InfoFrame head={HEAD}>
      <InfoOpening
        eyebrow={t("HELP CENTER", "হেল্প সেন্টার")}
        title={t("Frequently Asked Questions", "যা অনেকে জানতে চান")}
      >
        {t(
          `${ALL_FAQS.length}+ answers about buying, shipping, and using Zemora.`,
          `কেনাকাটা, শিপিং আর Zemora ব্যবহার নিয়ে ${ALL_FAQS.length}টির বেশি উত্তর।`,
        )}
      </InfoOpening>
      <QuestionBrowser entries={ALL_FAQS} categories={FAQ_CATEGORIES} />
      <StillQuestions>
        <WhatsAppPill href={CONTACT_INFO.bdWhatsAppHref}>
          💬 {t("Chat with us on WhatsApp", "WhatsApp-এ মেসেজ দিন")}
        </WhatsAppPill>
      </StillQuestions>
    </InfoFrame>
  );
}
