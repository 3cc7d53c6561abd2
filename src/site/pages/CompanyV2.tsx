import { Link } from "react-router";
import { sitePaths } from "../../base/paths";
import {
  breadcrumbJsonLd,
  organizationJsonLd,
  personJsonLd,
  webPageJsonLd,
} from "../../base/structured-data";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, SECTION_TITLE } from "./info-look";

const { tradeName, founder, foundingYear, japanTown, japanPrefecture, supportEmail } =
  OPERATOR_DETAILS;

const FOUNDER_LINE =
  "Founder and engineer building bridges between Japan and Bangladesh through technology.";

const location = [japanTown, japanPrefecture, "Japan"].filter(Boolean).join(", ");
const operator = tradeName ? `${tradeName}, a registered sole proprietorship` : "a business";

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

const ENTITY = [
  ["Business Name", tradeName && `${tradeName} (個人事業主 / Sole Proprietorship)`],
  ["Service", "Zemora"],
  ["Registered Location", location],
  ["Founded", foundingYear],
  ["Contact", supportEmail],
].filter(([, value]) => value);

const LEGAL_PAGES = [
  ["特定商取引法に基づく表記 (Tokushoho)", sitePaths.disclosure],
  ["Privacy Policy", sitePaths.privacy],
  ["Terms of Use", sitePaths.terms],
] as const;

export const CompanyV2 = () => (
  <InfoFrame head={HEAD} width="narrow">
    <InfoOpening eyebrow="COMPANY" title="About the company behind Zemora">
      Zemora is a Japan-to-Bangladesh proxy shopping and logistics platform operated as a registered
      Japanese business, fully compliant with Japan's Specified Commercial Transactions Act
      (特定商取引法).
    </InfoOpening>
    <div className="grid gap-10">
      <section>
        <h2 className={SECTION_TITLE}>Legal Entity</h2>
        <dl className={`mt-4 divide-y divide-page-line px-5 ${PANEL}`}>
          {ENTITY.map(([term, value]) => (
            <div key={term} className="py-3 sm:grid sm:grid-cols-[12rem_minmax(0,1fr)] sm:gap-4">
              <dt className="text-page-muted text-sm">{term}</dt>
              <dd className="font-semibold">{value}</dd>
            </div>
          ))}
        </dl>
      </section>
      {founder && (
        <section>
          <h2 className={SECTION_TITLE}>Founder</h2>
          <div className={`mt-4 p-5 ${PANEL}`}>
            <p className="font-display font-bold text-lg">{founder}</p>
            <p className="font-semibold text-page-indigo text-sm">Founder</p>
            <p className="mt-2 text-page-muted">{FOUNDER_LINE}</p>
          </div>
        </section>
      )}
      <section className="print:hidden">
        <h2 className={SECTION_TITLE}>Legal & Compliance</h2>
        <ul className="mt-4 grid gap-3">
          {LEGAL_PAGES.map(([name, path]) => (
            <li key={path}>
              <Link
                to={path}
                className={`flex min-h-14 items-center justify-between gap-4 px-5 py-3 font-semibold hover:border-page-muted ${PANEL}`}
              >
                {name}
                <span aria-hidden="true">→</span>
              </Link>
            </li>
          ))}
        </ul>
      </section>
    </div>
  </InfoFrame>
);
