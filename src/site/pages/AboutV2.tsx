/*
 * Shows the company's About page in English or Bengali: an opening, its story, its mission, four
 * reasons for trust and two links onward. The visible texts are given in pairs, and t from useLang
 * chooses between them while rendering. The head data and the trust points are built once at load,
 * outside the component, because they don't depend on the chosen language. The component has no
 * state of its own.
 */
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths } from "../../base/paths";
import { breadcrumbJsonLd, organizationJsonLd, webPageJsonLd } from "../../base/structured-data";
import { toBengaliDigits } from "../../lib/numbers";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { FIGURES } from "./figures";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, pageButton, SECTION_TITLE } from "./info-look";

/**
 * Leaves out the town when it isn't set, so no stray comma appears: "Nara" gives "Nara, Japan",
 * and an empty town gives "Japan". The result is used in the description for search engines.
 */
const origin = [OPERATOR_DETAILS.japanTown, "Japan"].filter(Boolean).join(", ");

/**
 * Written in English whatever language the reader has chosen. The same path serves as the
 * canonical address, as the address in the structured data and as the last breadcrumb, so these
 * can't drift apart. The structured data has its own shorter title and description, which must be
 * edited separately from the ones above it. The breadcrumbs run from the outermost page to this
 * one.
 */
const HEAD = {
  title: "About Zemora - Japan to Bangladesh Shopping & Logistics",
  description: `Zem Shop, Zem Proxy and Zem Auction, founded in ${origin}, with an office in Dhaka: read our story, our mission and how we keep your buying safe.`,
  canonical: sitePaths.about,
  jsonLd: [
    webPageJsonLd({
      title: "About Zemora",
      description: "About Zemora - our mission and story",
      url: sitePaths.about,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "About", url: sitePaths.about },
    ]),
    organizationJsonLd(),
  ],
};

/**
 * Both languages are stored side by side, since the choice is made later, when the list is
 * rendered. The English text is also the React key, even while Bengali is shown, so no two entries
 * may share it. The return period comes from the shared figures: if it were 7, English would say
 * "7-day returns" and Bengali would write the same number as "৭".
 */
const TRUST = [
  {
    icon: "🪪",
    en: "Every seller is verified with national ID, phone and stock address before they can sell",
    bn: "বিক্রি শুরুর আগে প্রত্যেক বিক্রেতার জাতীয় পরিচয়পত্র, ফোন নম্বর আর স্টকের ঠিকানা যাচাই করা হয়",
  },
  {
    icon: "💳",
    en: "You pay Zemora, not the seller, or the courier with cash on delivery",
    bn: "টাকা দেবেন Zemora-কে, বিক্রেতাকে নয়; ক্যাশ অন ডেলিভারিতে কুরিয়ারকে",
  },
  {
    icon: "🇯🇵",
    en: "Zem Proxy items are bought and checked by the Zemora team in Japan",
    bn: "Zem Proxy-র পণ্য জাপানে Zemora-র টিম নিজে কেনে আর দেখে নেয়",
  },
  {
    icon: "🔁",
    en: `${FIGURES.returns.askDays}-day returns, reviewed by Zemora, with refunds for approved returns`,
    bn: `${toBengaliDigits(FIGURES.returns.askDays)} দিনের মধ্যে রিটার্ন চাওয়া যায়। Zemora দেখে মঞ্জুর করলে টাকা ফেরত`,
  },
];

export function AboutV2() {
  // In every call here the English text comes first and the Bengali second. Both are plain
  // strings, so swapping them would compile without an error and show the wrong language.
  const { t } = useLang();
  // The icons of the trust points are hidden from screen readers, which then read just the
  // sentence beside them. The two links at the end are left out in print, where they would be of
  // no use.
  return (
    <InfoFrame head={HEAD} width="narrow">
      <InfoOpening
        eyebrow={t("ABOUT ZEMORA", "Zemora-র কথা")}
        title={t(
          "Connecting Japan and Bangladesh, one delivery at a time.",
          "প্রতিটি ডেলিভারিতে আরও কাছে আসছে জাপান আর বাংলাদেশ।",
        )}
      >
        {t(
          "There are three ways to buy. On Zem Shop, verified sellers offer what is already in Bangladesh. With Zem Proxy, we buy for you from Amazon Japan, Rakuten, Mercari, Yahoo or any other Japanese shop. On Zem Auction, you bid on real lots from Japan.",
          "কেনার উপায় তিনটি। Zem Shop-এ যাচাই করা বিক্রেতারা দেশে থাকা পণ্য বিক্রি করেন। Zem Proxy-তে Amazon Japan, Rakuten, Mercari, Yahoo বা অন্য যেকোনো জাপানি শপ থেকে আমরা আপনার জন্য কিনে দিই। আর Zem Auction-এ জাপানের আসল জিনিসে বিড করতে পারেন।",
        )}
      </InfoOpening>
      <div className="grid gap-10">
        <section>
          <h2 className={SECTION_TITLE}>{t("Our Story", "আমাদের গল্প")}</h2>
          <p className="mt-3 text-page-muted leading-relaxed">
            {t(
              "Zemora was founded in Japan by an engineer from Bangladesh. At first it was a favour: buying in Japanese shops what friends and family at home had asked for. They all wanted to know the same things. Is it genuine? What will it cost in the end? When will it arrive? Giving good answers to these is still our work. Today Zemora is a marketplace, with a team in Japan that buys and checks, and an office in Dhaka.",
              "Zemora শুরু করেছিলেন জাপানে থাকা এক বাংলাদেশি ইঞ্জিনিয়ার। প্রথমে ব্যাপারটা ছিল আপনজনের আবদার মেটানো: দেশের বন্ধু আর পরিবার যা চাইতেন, জাপানের শপ থেকে তা কিনে দেওয়া। সবার প্রশ্ন ছিল একই। আসল তো? সব মিলিয়ে কত পড়বে? কবে পাব? এসব প্রশ্নের ভালো উত্তর দেওয়াই আজও আমাদের কাজ। এখন Zemora একটি মার্কেটপ্লেস: জাপানে আমাদের টিম পণ্য কেনে আর দেখে নেয়, আর ঢাকায় আছে অফিস।",
            )}
          </p>
        </section>
        <section>
          <h2 className={SECTION_TITLE}>{t("Our Mission", "আমরা যা চাই")}</h2>
          <p className="mt-3 text-page-muted leading-relaxed">
            {t(
              "We want to be the shopping and logistics platform between Japan and Bangladesh that people trust most: whether you are buying one gift, stocking a small shop, reselling, importing for a business, or studying and in need of one particular book.",
              "জাপান থেকে বাংলাদেশে কেনাকাটায় মানুষ যেন আমাদের উপরই সবচেয়ে বেশি ভরসা করেন। আপনি একটি উপহার কিনুন, ছোট দোকানের জন্য পণ্য তুলুন, কিনে আবার বেচুন, ব্যবসার জন্য আমদানি করুন, বা পড়াশোনার জন্য বিশেষ একটি বই খুঁজুন।",
            )}
          </p>
        </section>
        <section>
          <h2 className={SECTION_TITLE}>{t("How We Build Trust", "যে কারণে ভরসা করতে পারেন")}</h2>
          <ul className="mt-4 grid gap-3 sm:grid-cols-2">
            {TRUST.map(({ icon, en, bn }) => (
              <li key={en} className={`flex gap-4 p-5 ${PANEL}`}>
                <span aria-hidden="true" className="text-xl">
                  {icon}
                </span>
                <span>{t(en, bn)}</span>
              </li>
            ))}
          </ul>
        </section>
        <p className="flex flex-col gap-3 sm:flex-row print:hidden">
          <a href={shopPaths.home} className={pageButton()}>
            {t("Open Zem Shop", "Zem Shop-এ যান")}
          </a>
          <a href={sitePaths.howItWorks} className={pageButton("outlined")}>
            {t("How It Works", "কীভাবে কাজ করে")}
          </a>
        </p>
      </div>
    </InfoFrame>
  );
}
