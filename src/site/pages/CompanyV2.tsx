/*
 * Renders the company page from one set of operator details: the legal entity, the founder and
 * links to the legal pages. The details become module constants when the module loads, and the
 * component then picks the wording for the reader's language. The trade name and the founder may
 * be empty, in which case the title, the description, the entity list and the founder section drop
 * or reword the part that needs them. The same details feed the visible text and the head tags, so
 * a change to them reaches both.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import {
  breadcrumbJsonLd,
  organizationJsonLd,
  personJsonLd,
  webPageJsonLd,
} from "../../base/structured-data";
import type { Bilingual } from "../../lib/sentence";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, SECTION_TITLE } from "./info-look";

const { tradeName, founder, foundingYear, japanTown, japanPrefecture, supportEmail } =
  OPERATOR_DETAILS;

/**
 * Serves as the person's description in the structured data and as the English side of the founder
 * section. The Bengali side is written in the component, so a change of meaning here needs one
 * there too.
 */
const FOUNDER_LINE =
  "Founder and engineer building bridges between Japan and Bangladesh through technology.";

/**
 * Empty parts are dropped before joining, so no stray comma appears: an empty town with the
 * prefecture "Osaka" gives "Osaka, Japan". "Japan" is a constant, so the result is never empty.
 * Within this module the name hides the browser's global `location`.
 */
const location = [japanTown, japanPrefecture, "Japan"].filter(Boolean).join(", ");
const operator = tradeName ? `${tradeName}, a registered sole proprietorship` : "a business";

/**
 * An empty trade name makes the inner expression an empty string, so the title is just "Company -
 * Zemora". It has to be a string for this: `undefined` would be printed as a word. The founder's
 * entry is spread from a list of one or none, which keeps an empty slot out of `jsonLd`.
 */
const HEAD = {
  title: `Company - Zemora${tradeName && ` (${tradeName})`}`,
  description: `Zemora is run by ${operator} in ${location}. The legal entity, the founder, and how we comply with Japanese commercial law.`,
  canonical: sitePaths.company,
  jsonLd: [
    webPageJsonLd({
      title: "Zemora Company Information",
      description: "Legal entity and company information for Zemora",
      url: sitePaths.company,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "Company", url: sitePaths.company },
    ]),
    organizationJsonLd(),
    ...(founder
      ? [personJsonLd({ name: founder, jobTitle: "Founder", description: FOUNDER_LINE })]
      : []),
  ],
};

/**
 * An empty value marks a row to be left out; the component filters such rows before it renders
 * them. The English term is also the React key, so it must differ from row to row.
 */
const ENTITY: [term: Bilingual, value: string][] = [
  [
    { en: "Business Name", bn: "ব্যবসার নাম" },
    tradeName && `${tradeName} (個人事業主 / Sole Proprietorship)`,
  ],
  [{ en: "Service", bn: "সার্ভিস" }, "Zemora"],
  [{ en: "Registered Location", bn: "নিবন্ধিত ঠিকানা" }, location],
  [{ en: "Founded", bn: "শুরু" }, foundingYear],
  [{ en: "Contact", bn: "যোগাযোগ" }, supportEmail],
];

/**
 * The labels follow the reader's language but the paths do not: the privacy policy and the terms
 * open at their English addresses in both languages. The path is the React key, so each page may
 * appear once.
 */
const LEGAL_PAGES: [name: Bilingual, path: string][] = [
  [
    {
      en: "特定商取引法に基づく表記 (Tokushoho)",
      bn: "特定商取引法に基づく表記 (জাপানি আইনে ব্যবসার তথ্য)",
    },
    sitePaths.disclosure,
  ],
  [{ en: "Privacy Policy", bn: "প্রাইভেসি পলিসি" }, sitePaths.privacyInEnglish],
  [{ en: "Terms of Use", bn: "শর্তাবলি" }, sitePaths.termsInEnglish],
];

export const CompanyV2 = () => {
  const { t, say, place } = useLang();
  // `t` takes the English and Bengali texts as two arguments, while `say` takes them as one
  // object, as the lists above hold them. An empty founder renders nothing, so the heading goes
  // together with the panel. The legal links are hidden in print, where they could not be
  // followed.
  return (
    <InfoFrame head={HEAD} width="narrow">
      <InfoOpening
        eyebrow={t("COMPANY", "প্রতিষ্ঠান")}
        title={t("About the company behind Zemora", "Zemora-র পেছনের প্রতিষ্ঠান")}
      >
        {t(
          "Zemora is a Japan-to-Bangladesh proxy shopping and logistics platform operated as a registered Japanese business, fully compliant with Japan's Specified Commercial Transactions Act (特定商取引法).",
          "Zemora জাপান থেকে পণ্য কিনে বাংলাদেশে পৌঁছে দেয়। এটি জাপানে নিবন্ধিত ব্যবসা, জাপানের অনলাইন বেচাকেনার আইন (特定商取引法) পুরোপুরি মেনে চলে।",
        )}
      </InfoOpening>
      <div className="grid gap-10">
        <section>
          <h2 className={SECTION_TITLE}>{t("Legal Entity", "নিবন্ধনের তথ্য")}</h2>
          <dl className={`mt-4 divide-y divide-page-line px-5 ${PANEL}`}>
            {ENTITY.filter(([, value]) => value).map(([term, value]) => (
              <div
                key={term.en}
                className="py-3 sm:grid sm:grid-cols-[12rem_minmax(0,1fr)] sm:gap-4"
              >
                <dt className="text-page-muted text-sm">{say(term)}</dt>
                <dd className="font-semibold">{place(value)}</dd>
              </div>
            ))}
          </dl>
        </section>
        {founder && (
          <section>
            <h2 className={SECTION_TITLE}>{t("Founder", "প্রতিষ্ঠাতা")}</h2>
            <div className={`mt-4 p-5 ${PANEL}`}>
              <p className="font-display font-bold text-lg">{founder}</p>
              <p className="font-semibold text-page-indigo text-sm">{t("Founder", "প্রতিষ্ঠাতা")}</p>
              <p className="mt-2 text-page-muted">
                {t(FOUNDER_LINE, "জাপান ও বাংলাদেশকে প্রযুক্তি দিয়ে কাছে আনতে কাজ করছেন।")}
              </p>
            </div>
          </section>
        )}
        <section className="print:hidden">
          <h2 className={SECTION_TITLE}>{t("Legal & Compliance", "আইনি তথ্য")}</h2>
          <ul className="mt-4 grid gap-3">
            {LEGAL_PAGES.map(([name, path]) => (
              <li key={path}>
                <Link
                  to={path}
                  className={`flex min-h-14 items-center justify-between gap-4 px-5 py-3 font-semibold hover:border-page-muted ${PANEL}`}
                >
                  {say(name)}
                  <span aria-hidden="true">→</span>
                </Link>
              </li>
            ))}
          </ul>
        </section>
      </div>
    </InfoFrame>
  );
};
