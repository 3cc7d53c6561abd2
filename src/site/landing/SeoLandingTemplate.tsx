/*
 * Turns one content object into a complete landing page: the head with its structured data, the
 * opening with the main link, then steps, sections, questions and further links. A page supplies
 * data and no markup, and optional parts that are absent leave no gap. The factory at the end
 * wraps the content in a component; it should be called once at module level, because a new
 * component type on each render would make React mount the page anew.
 */
import { sitePaths } from "../../base/paths";
import {
  breadcrumbJsonLd,
  faqPageJsonLd,
  howToJsonLd,
  webPageJsonLd,
} from "../../base/structured-data";
import { CATEGORY_EXAMPLES } from "../../shop/category/category-examples.built";
import { InfoFrame } from "../pages/InfoFrame";
import { EYEBROW, PANEL, pageButton, SECTION_TITLE } from "../pages/info-look";
import { Questions } from "../pages/Questions";

type LandingLink = { label: string; href: string };

/** The content of a landing page. */
export type LandingPageData = {
  /**
   * Used for the page's title and again in its structured data; the visible heading is h1, which
   * may be worded differently.
   */
  seoTitle: string;
  seoDescription: string;
  /** The page's own address. */
  canonical: string;
  /**
   * The last part of the breadcrumb trail, after "Home".
   */
  breadcrumbLabel: string;
  kicker: string;
  heroEmoji?: string;
  h1: string;
  intro: string;
  /** Departments from which examples are shown. */
  shows?: string[];
  /**
   * The number is both shown and used as the React key, so it must be unique within the page.
   */
  steps?: { n: number; title: string; desc: string }[];
  /**
   * The heading serves as the key, so no two sections may share one.
   */
  sections: { heading: string; body: string }[];
  /**
   * Shown on the page and also put into the structured data, so both always say the same.
   */
  faqs: { q: string; a: string }[];
  internalLinks: LandingLink[];
  relatedLinks?: LandingLink[];
  ctaLabel: string;
  ctaHref: string;
};

/**
 * Takes the title and description out under shorter names, because the head and the web page's
 * structured data both need them. The canonical address likewise serves three places: the head,
 * the web page entry and the end of the breadcrumb.
 */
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

/**
 * The address is the key, so it may occur once in a list. These are plain anchors, which load the
 * target as a new page instead of going through the router.
 */
const Links = ({ links }: { links: LandingLink[] }) => (
  <ul className="flex flex-wrap gap-2 print:hidden">
    {links.map(({ label, href }) => (
      <li key={href}>
        <a
          href={href}
          className="inline-flex min-h-11 items-center rounded-card border border-page-line bg-page-panel px-4 font-medium text-sm hover:border-page-muted"
        >
          {label}
        </a>
      </li>
    ))}
  </ul>
);

/**
 * The drawn number is hidden from screen readers, because the ordered list already conveys the
 * position.
 */
const LandingSteps = ({ steps }: { steps: NonNullable<LandingPageData["steps"]> }) => (
  <ol className="grid gap-3 sm:grid-cols-2">
    {steps.map(({ n, title, desc }) => (
      <li key={n} className={`p-5 ${PANEL}`}>
        <span
          aria-hidden="true"
          className="flex size-8 items-center justify-center rounded-full bg-page-ink font-bold text-page text-sm"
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
 * Fills exactly one row of the four-column grid.
 */
const MOST_EXAMPLES = 4;

/** Links to the pages on which these items can be requested. */
function Examples({ departments }: { departments: string[] }) {
  // A department without an entry adds nothing. The lists are joined in the given order before the
  // cut: with 1, 2 and 5 examples, the row shows 1 + 2 + 1, and a first department with four
  // leaves no room for the others.
  const examples = departments.flatMap((name) => CATEGORY_EXAMPLES[name] ?? []);
  return (
    <ul className="mt-6 grid grid-cols-4 gap-2 sm:gap-4">
      {examples.slice(0, MOST_EXAMPLES).map(({ id, title, image, to }) => (
        <li key={id}>
          <a href={to} className="block text-xs hover:underline">
            <img
              src={image}
              alt=""
              className="aspect-square w-full rounded-card bg-image-surface object-contain"
            />
            <span className="mt-1 line-clamp-2">{title}</span>
          </a>
        </li>
      ))}
    </ul>
  );
}

/**
 * Stands at the top and at the bottom of the page, with the same target and label. It is left out
 * in print, where a button is of no use.
 */
const MainLink = ({ page: { ctaHref, ctaLabel } }: { page: LandingPageData }) => (
  <a href={ctaHref} className={`print:hidden ${pageButton()}`}>
    {ctaLabel}
  </a>
);

/** A landing page for search engines, about a shop, a kind of product or a town. */
export const SeoLandingTemplate = ({ page }: { page: LandingPageData }) => (
  <InfoFrame head={landingHead(page)} width="narrow">
    <div translate="yes" className="mb-10">
      <p className={EYEBROW}>{page.kicker}</p>
      <h1 className="mt-2 text-balance text-xl md:text-2xl">
        {page.heroEmoji && <span className="mr-2">{page.heroEmoji}</span>}
        {page.h1}
      </h1>
      <p className="mt-3 mb-4">{page.intro}</p>
      <MainLink page={page} />
      {page.shows && <Examples departments={page.shows} />}
    </div>
    <div translate="yes" className="grid gap-10">
      {page.steps && <LandingSteps steps={page.steps} />}
      {page.sections.map(({ heading, body }) => (
        <section key={heading}>
          <h2 className={SECTION_TITLE}>{heading}</h2>
          <p className="mt-2">{body}</p>
        </section>
      ))}
      <Questions title="Frequently Asked Questions" questions={page.faqs} />
      {page.internalLinks.length > 0 && <Links links={page.internalLinks} />}
      {page.relatedLinks && page.relatedLinks.length > 0 && (
        <div>
          <p className={`mb-3 ${EYEBROW}`}>Also available</p>
          <Links links={page.relatedLinks} />
        </div>
      )}
      <p>
        <MainLink page={page} />
      </p>
    </div>
  </InfoFrame>
);

/** Creates the component of a landing page from its content. */
export const landingPage = (page: LandingPageData) => () => <SeoLandingTemplate page={page} />;
