import type { ReactNode } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { Route, Routes, StaticRouter } from "react-router";
import { BannerPlaceholder } from "../../banners/HeroBannerCarousel";
import { isSellerHost, serviceOfPath } from "../../base/app-links";
import { BENGALI_NAMES } from "../../base/bengali-names";
import { departmentPath, SHOP_DEPARTMENTS } from "../../base/departments";
import { LANGUAGE_KEY, LanguageContext } from "../../base/lang";
import {
  accountPaths,
  affiliatePaths,
  auctionPaths,
  consolePaths,
  landingPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { SERVICE_KINDS, type ServiceKind } from "../../base/services";
import { siteJsonLd } from "../../base/structured-data";
import { INSTALLABLE_APPS } from "../../base/use-app-manifest";
import { PageFrame } from "../../frame/PageFrame";
import { SellerCenterHeader } from "../../frame/seller/SellerCenterHeader";
import { SELLER_SITE_ORIGIN } from "../../platform/settings";
import { BrowseSkeleton } from "../../shop/browse/BrowseSkeleton";
import { CartFrame } from "../../shop/cart/CartFrame";
import { getAllPosts } from "../../site/blog/blog";
import { ServicesBar } from "../../site/service-home/ServicesBar";
import { ConsoleLoading } from "../../staff/kit/LoadingRing";
import { Skeleton } from "../../widgets/ListStates";
import { BottomNav } from "../BottomNav";
import { floatingWidgetsOf } from "../floating-widgets";
import { elementOf, type Page, type PageRow, type Row, rowOf } from "../routes/rows";
import { mainRoutes } from "../routes/tables";
import { PRELOADS } from "./preloads";

export { DATABASE_ORIGIN } from "./preloads";

/**
 * Creates the frames that the page shell shows until a page has loaded. The build renders them
 * with the site's own components and adds them to index.html, so only the build imports this
 * module.
 */

/** Most visits start on these pages, so their frame is the real page without its data. */
const DRAWN_THEMSELVES = [sitePaths.home, shopPaths.product(":productId"), proxyPaths.pick(":id")];

/** The maximum length in characters. Longer pages get grey placeholders instead. */
const LONGEST_DRAWN = 45_000;

/**
 * Only the header of these pages is shown: their links depend on the return address, which the
 * build doesn't know.
 */
const HEADER_ALONE = [accountPaths.signIn, accountPaths.register, shopPaths.checkout];

const CONSOLE = `${consolePaths.home}/*`;

const WITHOUT_FRAME = [consolePaths.home, consolePaths.accessDenied, "/kit"];

const LISTS = [
  sitePaths.search,
  sitePaths.service(""),
  shopPaths.home,
  proxyPaths.picks,
  auctionPaths.home,
];

const startsWithAny = (path: string, starts: readonly string[]): boolean =>
  starts.some((start) => path.startsWith(start));

const GoodsShapes = () => (
  <div className="mx-auto w-full max-w-content px-4 py-4 md:px-6 md:py-6">
    <Skeleton className="mb-4 h-11" />
    <Skeleton className="mb-6 h-40" />
    <BrowseSkeleton />
  </div>
);

const AccountShapes = () => (
  <div className="grow bg-alt">
    <div className="mx-auto grid max-w-content gap-4 px-4 py-4 md:px-6 lg:grid-cols-[260px_minmax(0,1fr)] lg:gap-6 lg:py-6">
      <Skeleton className="h-11 lg:h-96" />
      <div className="h-96 rounded-card border border-line bg-white" />
    </div>
  </div>
);

const TextShapes = () => (
  <div className="mx-auto grid w-full max-w-2xl gap-4 px-4 py-8 sm:py-12">
    <Skeleton className="h-9 w-2/3" />
    <Skeleton className="h-6" />
    <Skeleton className="h-40" />
  </div>
);

const CartShapes = () => (
  <>
    <div className="h-11" />
    <CartFrame>
      <Skeleton className="mt-4 h-104" />
    </CartFrame>
  </>
);

function shapesOf(path: string): ReactNode {
  if (path === sitePaths.home) return <BannerPlaceholder variant="home" />;
  if (path.startsWith(accountPaths.home)) return <AccountShapes />;
  if (path === shopPaths.cart) return <CartShapes />;
  return startsWithAny(path, LISTS) ? <GoodsShapes /> : <TextShapes />;
}

const HIDDEN_MAIN = '<main style="visibility:hidden"';

/**
 * A department's banner moves everything below it. So the page shell shows the department only when
 * it knows whether there is one.
 */
const AWAITS_BANNER = /<main(?=.*<div hidden="" class="[^"]*"><div data-early="banner")/s;

const WITHOUT_SCRIPTS = "<noscript><style>main{visibility:visible!important}</style></noscript>";

/** Renders a whole page as HTML, head tags first. */
const render = (path: string, lang: string, content: ReactNode, address = path): string =>
  renderToStaticMarkup(
    <StaticRouter location={address.replace("*", "/any")}>
      <LanguageContext value={{ lang, names: BENGALI_NAMES, setLang() {} }}>
        <Routes>
          <Route path={path} element={content} />
        </Routes>
        {floatingWidgetsOf(path, isSellerHost()).phoneChrome && <BottomNav />}
      </LanguageContext>
    </StaticRouter>,
  ).replace(AWAITS_BANNER, HIDDEN_MAIN);

const STRUCTURED_DATA = /<script type="application\/ld\+json">.*?<\/script>/gs;

/**
 * Replaced by an empty space: the footer is below the visible part and loads later in browsers
 * too.
 */
const FOOTER = /<footer.*<\/footer>/s;

/** Names and attributes that only scripts and style sheets of the libraries would read. */
const UNREAD = /lucide lucide-[\w-]+ ?| xmlns="[^"]+"| data-discover="true"/g;

function draw(path: string, lang: string, content: ReactNode, address?: string): string {
  const html = render(path, lang, content, address);
  const frame = html
    .slice(html.indexOf("<div"))
    .replace(STRUCTURED_DATA, "")
    .replace(UNREAD, "")
    .replace(FOOTER, '<div class="min-h-dvh"></div>');
  return HEADER_ALONE.includes(path) ? frame.replace("<main", HIDDEN_MAIN) : frame;
}

const inBothLanguages = (path: string, content: ReactNode, address?: string): string[] =>
  ["en", "bn"].map((lang) => draw(path, lang, content, address));

/** Renders the real page as its frame; null when it is too long or needs a browser. */
async function drawnItself(row: PageRow, address?: string): Promise<string[] | null> {
  try {
    await row.page.fetch();
    const frames = inBothLanguages(row.path, elementOf(row), address);
    return frames.every((html) => html.length <= LONGEST_DRAWN) ? frames : null;
  } catch (error) {
    console.warn(`${row.path} gets grey shapes in index.html: ${error}`);
    return null;
  }
}

async function framesOf(row: PageRow): Promise<string[]> {
  const { path } = row;
  if (path === CONSOLE) return inBothLanguages(path, <ConsoleLoading />);
  if (startsWithAny(path, WITHOUT_FRAME)) return ["", ""];
  const isDrawn = [...DRAWN_THEMSELVES, ...HEADER_ALONE].includes(path);
  const shapes = (
    <PageFrame activeService={serviceOfPath(path) ?? undefined}>{shapesOf(path)}</PageFrame>
  );
  return (isDrawn && (await drawnItself(row))) || inBothLanguages(path, shapes);
}

/** Returns the file of a page's module. Only the source text of its `import()` contains it. */
const moduleOf = ({ load }: Page): string =>
  /import\w*\("\/([^"]+)"\)/.exec(load.toString())?.[1] ?? "";

const openingOf = async (row: PageRow) => ({
  path: row.path,
  module: moduleOf(row.page),
  frames: await framesOf(row),
  preloads: PRELOADS[row.path] ?? [],
});

/**
 * These pages look the same for everybody at first. The build writes each into its own HTML file,
 * so that it shows at once and works without scripts.
 */
const WRITTEN = [
  shopPaths.home,
  ...SHOP_DEPARTMENTS.map((department) => departmentPath(department)),
  proxyPaths.home,
  proxyPaths.picks,
  auctionPaths.home,
  sitePaths.trackOrder,
  sitePaths.about,
  sitePaths.company,
  sitePaths.howItWorks,
  sitePaths.pricing,
  sitePaths.contact,
  sitePaths.consult,
  sitePaths.help,
  sitePaths.faq,
  sitePaths.prohibited,
  sitePaths.cancellationPolicy,
  sitePaths.refundPolicy,
  sitePaths.shippingPolicy,
  sitePaths.privacy,
  sitePaths.terms,
  sitePaths.disclosure,
  sitePaths.download,
  affiliatePaths.home,
  affiliatePaths.affiliateExtension,
  ...Object.values(landingPaths),
  sitePaths.blog,
  ...getAllPosts().map(({ slug }) => sitePaths.blogPost(slug)),
];

const isPage = (row: Row): row is PageRow => "page" in row;

const pages = mainRoutes(null).filter(isPage);

const SITE_DATA = renderToStaticMarkup(<SeoHead jsonLd={siteJsonLd()} />);

const { title: appTitle, icon: appIcon } = INSTALLABLE_APPS.affiliate;

/** Lets people install the affiliate app from this page before its scripts run. */
const AFFILIATE_APP = renderToStaticMarkup(
  <>
    <meta name="apple-mobile-web-app-title" content={appTitle} data-seo-ambient="true" />
    <link rel="manifest" href="/affiliate.webmanifest" data-seo-ambient="true" />
    <link rel="apple-touch-icon" href={appIcon} data-seo-ambient="true" />
  </>,
);

async function write(address: string) {
  const row = rowOf(pages, address) as PageRow;
  const opening = await openingOf(row);
  const [, bengali] = (await drawnItself(row, address)) ?? opening.frames;
  const html = render(row.path, "en", elementOf(row), address);
  const start = html.indexOf("<div");
  return {
    address,
    // The HTML file already contains the English page, so it needs no frame.
    opening: { ...opening, frames: ["", bengali] },
    head: html.slice(0, start) + (html.includes(HIDDEN_MAIN) ? WITHOUT_SCRIPTS : ""),
    body: html.slice(start).replace(STRUCTURED_DATA, ""),
    app: address === affiliatePaths.home ? AFFILIATE_APP : "",
    structuredData: SITE_DATA + (html.match(STRUCTURED_DATA)?.join("") ?? ""),
  };
}

export const writtenPages = await Promise.all(WRITTEN.map(write));

/** The home page of a service's own host. */
async function homeOf(kind: ServiceKind) {
  const path = sitePaths.service(kind);
  const home = (
    <div className="contents">
      <ServicesBar current={kind} />
      <PageFrame activeService={kind}>
        <GoodsShapes />
      </PageFrame>
    </div>
  );
  const opening = await openingOf(rowOf(pages, path) as PageRow);
  return { ...opening, path, frames: inBothLanguages(path, home) };
}

/** The page shell's data for each page. */
export const openings = await Promise.all([...pages.map(openingOf), ...SERVICE_KINDS.map(homeOf)]);

/** The seller host has its own header. */
function drawSellerFrame(): string {
  globalThis.location = new URL(SELLER_SITE_ORIGIN) as unknown as Location;
  const frame = draw(
    sellerPaths.welcome,
    "en",
    <div className="flex min-h-dvh flex-col">
      <SellerCenterHeader />
      <main className="flex flex-1 flex-col">
        <TextShapes />
      </main>
    </div>,
  );
  Reflect.deleteProperty(globalThis, "location");
  return frame;
}

/** The page shell's data for the whole site. */
export const common = {
  homes: {
    ...Object.fromEntries(SERVICE_KINDS.map((kind) => [kind, sitePaths.service(kind)])),
    seller: sellerPaths.welcome,
  },
  sellerFrame: drawSellerFrame(),
  pictures: {
    banner: renderToStaticMarkup(
      <img alt="" className="absolute inset-0 size-full object-cover" />,
    ),
    product: renderToStaticMarkup(<img alt="" className="size-full object-contain" />),
    bestSeller: renderToStaticMarkup(<img alt="" className="size-full object-contain" />),
    pick: renderToStaticMarkup(<img alt="" className="size-full object-contain" />),
    item: renderToStaticMarkup(<img alt="" className="size-full object-cover" />),
  },
  languageKey: LANGUAGE_KEY,
};
