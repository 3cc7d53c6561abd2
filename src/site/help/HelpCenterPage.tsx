/*
 * Renders the help centre, which offers the FAQ and further help topics in one searchable list.
 * ALL_ANSWERS supplies the entries and the count in the introduction, CATEGORIES supplies the
 * buttons, and QuestionBrowser does the searching, filtering and opening. The page sets its head
 * with SeoHead inside PageFrame and asks for the side bar, which turns the categories into a
 * column on wide windows.
 */
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { EYEBROW } from "../pages/info-look";
import { FAQ_CATEGORIES } from "./faq";
import { ALL_ANSWERS, HELP_TOPICS } from "./help-center";
import { QuestionBrowser } from "./QuestionBrowser";
import { StillQuestions, WhatsAppPill } from "./StillQuestions";

/**
 * The FAQ categories come first, then the help topics, and the buttons appear in this order after
 * "All". A name may occur only once, because QuestionBrowser uses it as a React key. It must also
 * equal the category of its entries letter for letter: an entry whose category is not listed here
 * shows up only under "All".
 */
const CATEGORIES = [...FAQ_CATEGORIES, ...HELP_TOPICS];

export function HelpCenterPage() {
  useSuppressAmbientRobotsMeta();
  const { t } = useLang();
  // Whether a pill appears depends on its href, not on the number shown in it. With an empty
  // bdWhatsAppHref the Dhaka pill disappears even if bdPhone is set, and the Japanese pill is
  // decided separately in the same way.
  const { bdPhone, bdWhatsAppHref, jpWhatsApp, jpWhatsAppHref } = CONTACT_INFO;
  return (
    <PageFrame>
      <SeoHead
        title="Help Center — Zemora"
        description="Answers about Zem Proxy, Zem Shop, Zem Auction, orders, delivery, and selling on Zemora."
        canonical={sitePaths.help}
      />
      <div className="mx-auto w-full max-w-content px-4 pt-8 pb-16 md:px-6 md:pt-12">
        <p className={EYEBROW}>{t("Help Center", "হেল্প সেন্টার")}</p>
        <h1 className="mt-2 text-xl md:text-2xl">
          {t("How can we help?", "কীভাবে সাহায্য করতে পারি?")}
        </h1>
        <p className="mt-2 mb-6 max-w-2xl text-muted">
          {t(
            `${ALL_ANSWERS.length}+ answers about Zem Proxy, Zem Shop, Zem Auction, Coupons & Zem Wallet, and selling on Zemora.`,
            `Zem Proxy, Zem Shop, Zem Auction, কুপন, Zem Wallet আর বিক্রি নিয়ে ${ALL_ANSWERS.length}টির বেশি উত্তর।`,
          )}
        </p>
        <QuestionBrowser entries={ALL_ANSWERS} categories={CATEGORIES} hasSideBar />
        <StillQuestions>
          <WhatsAppPill href={bdWhatsAppHref}>
            💬 {t("Dhaka", "ঢাকা")}: {bdPhone}
          </WhatsAppPill>
          <WhatsAppPill href={jpWhatsAppHref}>
            💬 {t("Japan", "জাপান")}: {jpWhatsApp}
          </WhatsAppPill>
        </StillQuestions>
      </div>
    </PageFrame>
  );
}
