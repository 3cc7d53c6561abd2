import { sitePaths } from "../../base/paths";
import {
  breadcrumbJsonLd,
  faqPageJsonLd,
  howToJsonLd,
  webPageJsonLd,
} from "../../base/structured-data";
import { InfoFrame } from "../pages/InfoFrame";
import { ON_BAND, PANEL, pillClass, SECTION_TITLE } from "../pages/info-look";
import { Questions } from "../pages/Questions";

type LandingLink = { label: string; href: string };

/** The content of a landing page. */
export type LandingPageData = {
  seoTitle: string;
  seoDescription: string;
  /** The page's own address. */
  canonical: string;
  breadcrumbLabel: string;
  kicker: string;
  heroEmoji?: string;
  h1: string;
  intro: string;
  steps?: { n: number; title: string; desc: string }[];
  sections: { heading: string; body: string }[];
  faqs: { q: string; a: string }[];
  internalLinks: LandingLink[];
  relatedLinks?: LandingLink[];
  ctaLabel: string;
  ctaHref: string;
};

const landingHead = ({
  seoTitle: title,
  seoDescription: description,
  ...page
}: LandingPageData) => ({
  title,
  description,
  canonical: page.canonical,
  jsonLd: [
    webPageJsonLd({ title, description, url: page.canonical }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: page.breadcrumbLabel, url: page.canonical },
    ]),
    faqPageJsonLd(page.faqs),
    howToJsonLd(),
  ],
});

const Links = ({ links }: { links: LandingLink[] }) => (
  <ul className="flex flex-wrap gap-2 print:hidden">
    {links.map(({ label, href }) => (
      <li key={href}>
        <a
          href={href}
          className="inline-flex min-h-11 items-center rounded-full border border-page-line bg-page-panel px-4 font-medium text-sm hover:border-page-muted"
        >
          {label}
        </a>
      </li>
    ))}
  </ul>
);

const LandingSteps = ({ steps }: { steps: NonNullable<LandingPageData["steps"]> }) => (
  <ol className="grid gap-3 sm:grid-cols-2">
    {steps.map(({ n, title, desc }) => (
      <li key={n} className={`p-5 ${PANEL}`}>
        <span
          aria-hidden="true"
          className="flex size-8 items-center justify-center rounded-full bg-[#4338CA] font-bold text-sm text-white"
        >
          {n}
        </span>
        {/* Level 2, because these headings follow the page's main heading directly. */}
        <h3 aria-level={2} className="mt-3 text-base">
          {title}
        </h3>
        <p className="mt-1 text-page-muted">{desc}</p>
      </li>
    ))}
  </ol>
);

/**
 * The introduction may be taller than the light band, so it needs its own light background in the
 * dark theme.
 */
const LIGHT_GROUND =
  "in-[.dark]:-m-4 in-[.dark]:mb-10 in-[.dark]:rounded-2xl in-[.dark]:bg-[#F4F8FF] in-[.dark]:p-4";

/** A landing page for search engines, about a shop, a kind of product or a town. */
export const SeoLandingTemplate = ({ page }: { page: LandingPageData }) => (
  <InfoFrame head={landingHead(page)} width="narrow">
    <div className={`mb-10 ${ON_BAND} ${LIGHT_GROUND}`}>
      <p className="font-bold text-[#4338CA] text-[11px] uppercase tracking-[0.15em]">
        {page.kicker}
      </p>
      <h1 className="mt-3 text-balance font-bold text-[clamp(1.85rem,4vw,2.75rem)] leading-[1.15] tracking-[-0.03em]">
        {page.heroEmoji && <span className="mr-2">{page.heroEmoji}</span>}
        {page.h1}
      </h1>
      <p className="mt-4 text-muted">{page.intro}</p>
    </div>
    <div className="grid gap-10">
      {page.steps && <LandingSteps steps={page.steps} />}
      {page.sections.map(({ heading, body }) => (
        <section key={heading}>
          <h2 className={SECTION_TITLE}>{heading}</h2>
          <p className="mt-2 text-page-muted">{body}</p>
        </section>
      ))}
      <Questions title="Frequently Asked Questions" questions={page.faqs} />
      {page.internalLinks.length > 0 && <Links links={page.internalLinks} />}
      {page.relatedLinks && page.relatedLinks.length > 0 && (
        <div>
          <p className="mb-3 font-bold text-page-muted text-xs uppercase tracking-wider">
            Also available
          </p>
          <Links links={page.relatedLinks} />
        </div>
      )}
      <p className="text-center print:hidden">
        <a href={page.ctaHref} className={pillClass()}>
          {page.ctaLabel}
        </a>
      </p>
    </div>
  </InfoFrame>
);

/** Creates the component of a landing page from its content. */
export const landingPage = (page: LandingPageData) => () => <SeoLandingTemplate page={page} />;
