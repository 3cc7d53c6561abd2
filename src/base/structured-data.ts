import { OPERATOR_DETAILS } from "../platform/operator";
import { MAIN_SITE_ORIGIN, PRODUCT_DOMAIN, SELLER_SITE_ORIGIN } from "../platform/settings";
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "./paths";
import { DEFAULT_OG_IMAGE, SITE_NAME } from "./site-name";

/**
 * Shared by the organization and the local business, so that both records describe the site in the
 * same words.
 */
const SITE_DESCRIPTION =
  "Zemora is a Japan-to-Bangladesh shopping service: people in Bangladesh buy from Amazon Japan, Rakuten, Mercari, Yahoo! Auctions and other Japanese online shops, pay in Taka by bKash, Nagad or bank transfer, and Zemora buys, checks and delivers the item anywhere in Bangladesh.";
/**
 * A full address, because the records are read outside the site. Both the organization and an
 * article's publisher use it.
 */
const SITE_LOGO_URL = `${MAIN_SITE_ORIGIN}/icon-512.png`;

/**
 * Kept apart from the list below because the website's record uses this name too, but not the
 * whole list.
 */
const NAME_IN_TWO_WORDS = "Zem Ora";
const ALTERNATE_NAMES = [NAME_IN_TWO_WORDS, "Zemora Bangladesh", PRODUCT_DOMAIN, "জেমোরা"];

type Fields = Record<string, unknown>;

/** A schema.org record for search engines. */
export type JsonLd = Fields & { "@context": "https://schema.org"; "@type": string };

const node = (type: string, fields: Fields) => ({ "@type": type, ...fields });

const record = (type: string, fields: Fields): JsonLd => ({
  "@context": "https://schema.org",
  ...node(type, fields),
});

/**
 * Joins the two texts without any check, so the path must begin with "/": "/contact" becomes the
 * origin followed by /contact. A full address would get a second origin in front.
 */
const onSite = (path: string): string => MAIN_SITE_ORIGIN + path;

const BANGLADESH = node("Country", { name: "Bangladesh" });
const JAPAN = node("Country", { name: "Japan" });
/**
 * The short form of the site, used wherever another record merely refers to it: as provider, as
 * employer and as the website to which a page belongs.
 */
const THIS_SITE = { name: SITE_NAME, url: MAIN_SITE_ORIGIN };

/**
 * The order matters: `mainSectionsJsonLd` numbers the sections as they stand here. The Seller
 * Center has an origin of its own, so its address doesn't go through `onSite`.
 */
const MAIN_SECTIONS = [
  {
    name: "Zem Shop",
    url: onSite(shopPaths.home),
    description: "Japanese products in ready stock in Bangladesh.",
  },
  {
    name: "Zem Proxy",
    url: onSite(proxyPaths.home),
    description: "Buy anything from Japan — Zemora buys it and delivers it to Bangladesh.",
  },
  {
    name: "Zem Auction",
    url: onSite(auctionPaths.home),
    description: "Bid on real lots from Japan.",
  },
  {
    name: "All categories",
    url: onSite(shopPaths.categories),
    description: "Every Zem Shop department and subcategory.",
  },
  {
    name: "Seller Center",
    url: `${SELLER_SITE_ORIGIN}/`,
    description: "Sell on Zemora — 0% commission for your first 6 months.",
  },
  { name: "Help Center", url: onSite(sitePaths.help), description: "Answers and support." },
];

/**
 * Describes the operator, with the address in Japan; `localBusinessJsonLd` has the one in Dhaka.
 * Without a founder, `&&` passes the empty value on, so that no `Person` without a name is made.
 */
export const organizationJsonLd = (): JsonLd =>
  record("Organization", {
    name: SITE_NAME,
    alternateName: ALTERNATE_NAMES,
    url: MAIN_SITE_ORIGIN,
    logo: SITE_LOGO_URL,
    description: SITE_DESCRIPTION,
    slogan: "Japan to Bangladesh — buy from any Japanese shop, pay in Taka",
    foundingDate: OPERATOR_DETAILS.foundingYear,
    founder: OPERATOR_DETAILS.founder && node("Person", { name: OPERATOR_DETAILS.founder }),
    legalName: OPERATOR_DETAILS.tradeName,
    areaServed: [BANGLADESH, JAPAN],
    knowsAbout: [
      "Buying from Japan in Bangladesh",
      "Japan to Bangladesh shipping",
      "Proxy shopping from Japan",
      "Amazon Japan",
      "Rakuten Ichiba",
      "Mercari Japan",
      "Yahoo! Auctions Japan",
      "Japanese cosmetics and skincare",
      "Japanese electronics",
      "Japanese watches",
      "JDM auto parts",
    ],
    address: node("PostalAddress", {
      postalCode: OPERATOR_DETAILS.japanPostalCode,
      addressLocality: OPERATOR_DETAILS.japanTown,
      addressRegion: OPERATOR_DETAILS.japanPrefecture,
      addressCountry: "JP",
    }),
    sameAs: [...OPERATOR_DETAILS.profiles, MAIN_SITE_ORIGIN],
    contactPoint: node("ContactPoint", {
      contactType: "customer support",
      email: OPERATOR_DETAILS.supportEmail,
      telephone: OPERATOR_DETAILS.supportPhone,
      areaServed: "BD",
      availableLanguage: ["English", "Bengali", "Japanese"],
    }),
  });

/**
 * The same name and description as the organization's, but with the address in Bangladesh. It
 * isn't part of `siteJsonLd`, so a page that needs it must add it.
 */
export const localBusinessJsonLd = (): JsonLd =>
  record("LocalBusiness", {
    name: SITE_NAME,
    description: SITE_DESCRIPTION,
    url: MAIN_SITE_ORIGIN,
    address: node("PostalAddress", {
      streetAddress: OPERATOR_DETAILS.dhakaStreet,
      addressLocality: OPERATOR_DETAILS.dhakaArea,
      postalCode: OPERATOR_DETAILS.dhakaPostalCode,
      addressCountry: "BD",
    }),
    areaServed: [JAPAN, BANGLADESH],
  });

/**
 * Wraps a service in an offer, the form in which the catalogue below lists its entries. `path` is
 * one of the site's paths, without the origin.
 */
const offer = (name: string, path: string, description: string) =>
  node("Offer", { itemOffered: node("Service", { name, url: onSite(path), description }) });

/**
 * Describes the three services as one catalogue. It is part of `siteJsonLd`, so a changed text
 * here affects every page that contains those records.
 */
export const serviceJsonLd = (): JsonLd =>
  record("Service", {
    name: "Zemora — Japanese products in Bangladesh",
    serviceType: "Online marketplace and proxy shopping from Japan",
    provider: node("Organization", THIS_SITE),
    areaServed: [BANGLADESH, JAPAN],
    availableChannel: node("ServiceChannel", {
      serviceUrl: MAIN_SITE_ORIGIN,
      servicePhone: OPERATOR_DETAILS.supportPhone,
    }),
    hasOfferCatalog: node("OfferCatalog", {
      name: "Zemora services",
      itemListElement: [
        offer(
          "Zem Shop",
          shopPaths.home,
          "Japanese products from verified sellers, in stock for delivery in Bangladesh.",
        ),
        offer(
          "Zem Proxy",
          proxyPaths.home,
          "Send a link from any Japanese shop; Zemora buys it in Japan and delivers it in Bangladesh. Item cost + Zemora fee + delivery.",
        ),
        offer(
          "Zem Auction",
          auctionPaths.home,
          "Bid on real lots from Japan, with payment protection and delivery by Zem Logistics.",
        ),
      ],
    }),
    description:
      "Zemora brings Japanese products to Bangladesh three ways: Zem Shop (ready stock from verified sellers), Zem Proxy (Zemora buys anything from a Japanese shop for you) and Zem Auction (bid on real lots from Japan). Buyers pay Zemora by bKash or bank, and Zemora delivers.",
  });

/**
 * A separate record for business customers. Its `url` is the consultation page, and `areaServed`
 * is Bangladesh alone, unlike in the general service record.
 */
export const businessServiceJsonLd = (): JsonLd =>
  record("Service", {
    name: "Zemora B2B",
    serviceType: "Business sourcing from Japan",
    description:
      "Sourcing from Japanese stores and suppliers for businesses in Bangladesh, on terms agreed per business: handling fee, delivery cost, yen-to-taka rate and minimum order volume.",
    areaServed: BANGLADESH,
    provider: node("Organization", THIS_SITE),
    url: onSite(sitePaths.consult),
  });

const HOW_TO_STEPS = [
  {
    name: "Send the product link",
    text: `Paste the link from Amazon Japan, Rakuten, Mercari, Yahoo or any Japanese shop on ${PRODUCT_DOMAIN}${proxyPaths.home}.`,
  },
  {
    name: "Get the Taka price",
    text: "Zemora sends a quote: item cost + Zemora fee + delivery.",
  },
  {
    name: "Pay by bKash or bank",
    text: "Accept the quote and pay. Zemora confirms the payment.",
  },
  {
    name: "Delivered in Bangladesh",
    text: "Zemora buys the item in Japan, checks it and delivers it to your address, usually in 25–30 days.",
  },
];

/**
 * Positions start at 1, while the index starts at 0: the second of two entries gets `position: 2`.
 * An entry with its own `position` would keep it, because its fields are spread last.
 */
const numbered = (type: string, entries: Fields[]) =>
  entries.map((entry, index) => node(type, { position: index + 1, ...entry }));

export const howToJsonLd = (): JsonLd =>
  record("HowTo", {
    name: "How to buy from a Japanese online shop and get it in Bangladesh with Zemora",
    description:
      "Send Zemora the product link; Zemora quotes the full Taka price, buys it in Japan, checks it and delivers it in Bangladesh.",
    step: numbered("HowToStep", HOW_TO_STEPS),
  });

/**
 * `{search_term_string}` is a placeholder that search engines replace, and its name must be the
 * same in "query-input". The address is joined by hand because `withQuery` would encode the braces
 * as %7B and %7D.
 */
const websiteJsonLd = (): JsonLd =>
  record("WebSite", {
    name: SITE_NAME,
    alternateName: [NAME_IN_TWO_WORDS, PRODUCT_DOMAIN],
    url: MAIN_SITE_ORIGIN,
    potentialAction: node("SearchAction", {
      target: node("EntryPoint", {
        urlTemplate: onSite(`${sitePaths.search}?q={search_term_string}`),
      }),
      "query-input": "required name=search_term_string",
    }),
  });

/**
 * Lists the main sections in their given order. Picking the three fields by name keeps anything
 * added to `MAIN_SECTIONS` later out of the record until it is named here too.
 */
const mainSectionsJsonLd = (): JsonLd =>
  record("ItemList", {
    name: "Zemora main sections",
    itemListElement: numbered(
      "SiteNavigationElement",
      MAIN_SECTIONS.map(({ name, description, url }) => ({ name, description, url })),
    ),
  });

/** The records about the site itself, which every main page contains. */
export const siteJsonLd = (): JsonLd[] => [
  organizationJsonLd(),
  websiteJsonLd(),
  mainSectionsJsonLd(),
  serviceJsonLd(),
];

/**
 * `page.url` is a path such as "/about", despite its name; `onSite` adds the origin. `isPartOf`
 * connects the page with the website.
 */
export const webPageJsonLd = (page: { title: string; description: string; url: string }): JsonLd =>
  record("WebPage", {
    name: page.title,
    description: page.description,
    url: onSite(page.url),
    isPartOf: node("WebSite", THIS_SITE),
  });

/**
 * Like `webPageJsonLd`, but with a type of its own and without `isPartOf`.
 */
export const contactPageJsonLd = (page: {
  title: string;
  description: string;
  /**
   * A path on the main site, beginning with "/".
   */
  url: string;
}): JsonLd =>
  record("ContactPage", {
    name: page.title,
    url: onSite(page.url),
    description: page.description,
  });

/**
 * Each question holds its answer as a nested object. The questions keep their order but get no
 * positions, and an empty list gives an empty `mainEntity`.
 */
export const faqPageJsonLd = (questions: { q: string; a: string }[]): JsonLd =>
  record("FAQPage", {
    mainEntity: questions.map(({ q, a }) =>
      node("Question", { name: q, acceptedAnswer: node("Answer", { text: a }) }),
    ),
  });

/**
 * Pass the crumbs from the home page down to the current page, since their order becomes the
 * position. The address goes into `item`: `{ name: "Contact", url: "/contact" }` as second crumb
 * gets position 2 and the full address of /contact.
 */
export const breadcrumbJsonLd = (crumbs: { name: string; url: string }[]): JsonLd =>
  record("BreadcrumbList", {
    itemListElement: numbered(
      "ListItem",
      crumbs.map(({ name, url }) => ({ name, item: onSite(url) })),
    ),
  });

export const personJsonLd = (person: {
  name: string;
  jobTitle: string;
  description: string;
  /**
   * Put into the record as it is, without the origin, unlike the paths in other records. If it is
   * missing, the field is undefined.
   */
  image?: string;
}): JsonLd =>
  record("Person", {
    name: person.name,
    jobTitle: person.jobTitle,
    description: person.description,
    worksFor: node("Organization", THIS_SITE),
    image: person.image,
  });

/**
 * Fills the gaps with values of the site, so that every article has a date of change, a picture
 * and an author. `??` replaces missing values alone; an empty text would be kept.
 */
export const articleJsonLd = (article: {
  title: string;
  description: string;
  /**
   * A path such as "/blog/t"; the origin is added.
   */
  url: string;
  datePublished: string;
  /**
   * Without it, the article counts as unchanged since `datePublished`.
   */
  dateModified?: string;
  /**
   * Used as given, so it needs its own origin, as `DEFAULT_OG_IMAGE` has.
   */
  image?: string;
  authorName?: string;
}): JsonLd =>
  record("Article", {
    headline: article.title,
    description: article.description,
    url: onSite(article.url),
    datePublished: article.datePublished,
    dateModified: article.dateModified ?? article.datePublished,
    image: article.image ?? DEFAULT_OG_IMAGE,
    publisher: node("Organization", {
      name: SITE_NAME,
      logo: node("ImageObject", { url: SITE_LOGO_URL }),
    }),
    author: node("Person", { name: article.authorName ?? "Zemora Team" }),
  });
