import type { ReactNode } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { Route, Routes, StaticRouter } from "react-router";
import { serviceOfPath } from "../../base/app-links";
import { LANGUAGE_KEY, LanguageContext } from "../../base/lang";
import {
  accountPaths,
  auctionPaths,
  consolePaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../../base/paths";
import { SERVICE_KINDS } from "../../base/services";
import { PageFrame } from "../../chrome/PageFrame";
import { BrowseSkeleton } from "../../shop/browse/BrowseSkeleton";
import { Skeleton } from "../../widgets/ListStates";
import { BottomNav } from "../BottomNav";
import { floatingWidgetsOf } from "../floating-widgets";
import { elementOf, type Page, type PageRow, type Row } from "../routes/rows";
import { mainRoutes } from "../routes/tables";
import { EARLY_READS } from "./early-reads";

/**
 * What the page shell shows at each address until the page has come. The build draws it with the
 * site's own components and puts it into index.html, so only the build loads this module.
 */

/** Most visits begin here: these pages show themselves as they are before their data has come. */
const DRAWN_THEMSELVES = [
  sitePaths.home,
  sitePaths.trackOrder,
  shopPaths.home,
  shopPaths.product(":productId"),
];

/** These have a header of their own. Their links know the way back, which a frame's can't. */
const HEADER_ALONE = [accountPaths.signIn, accountPaths.register, shopPaths.checkout];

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

function shapesOf(path: string): ReactNode {
  if (startsWithAny(path, [accountPaths.home])) return <AccountShapes />;
  return startsWithAny(path, LISTS) ? <GoodsShapes /> : <TextShapes />;
}

async function contentOf(row: PageRow): Promise<ReactNode> {
  if (![...DRAWN_THEMSELVES, ...HEADER_ALONE].includes(row.path)) {
    return (
      <PageFrame activeService={serviceOfPath(row.path) ?? undefined}>
        {shapesOf(row.path)}
      </PageFrame>
    );
  }
  await row.page.fetch();
  return elementOf(row);
}

/** The whole page as HTML. Its head tags come first. */
const render = (path: string, lang: string, content: ReactNode): string =>
  renderToStaticMarkup(
    <StaticRouter location={path.replace("*", "/any")}>
      <LanguageContext value={{ lang, setLang() {} }}>
        <Routes>
          <Route path={path} element={content} />
        </Routes>
        {floatingWidgetsOf(path, false).phoneChrome && <BottomNav />}
      </LanguageContext>
    </StaticRouter>,
  );

const STRUCTURED_DATA = /<script type="application\/ld\+json">.*?<\/script>/gs;

function draw(path: string, lang: string, content: ReactNode): string {
  const html = render(path, lang, content);
  const frame = html.slice(html.indexOf("<div")).replace(STRUCTURED_DATA, "");
  return HEADER_ALONE.includes(path)
    ? frame.replace("<main", '<main style="visibility:hidden"')
    : frame;
}

/** The module of a page, as the bundler names it: nothing but the text of its import tells. */
const moduleOf = ({ load }: Page): string =>
  /import\w*\("\/([^"]+)"\)/.exec(load.toString())?.[1] ?? "";

async function openingOf(row: PageRow) {
  const isFramed = !startsWithAny(row.path, WITHOUT_FRAME);
  const content = isFramed && (await contentOf(row));
  const frames = isFramed ? ["en", "bn"].map((lang) => draw(row.path, lang, content)) : ["", ""];
  return { path: row.path, module: moduleOf(row.page), frames, reads: EARLY_READS[row.path] ?? [] };
}

/** Nothing but text: the build writes each into a file, for readers that run no scripts. */
const TEXTS = [
  sitePaths.about,
  sitePaths.company,
  sitePaths.howItWorks,
  sitePaths.pricing,
  sitePaths.contact,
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
];

export type WrittenPage = { path: string; head: string; body: string; structuredData: string };

async function write(row: PageRow): Promise<WrittenPage> {
  await row.page.fetch();
  const html = render(row.path, "en", elementOf(row));
  const start = html.indexOf("<div");
  return {
    path: row.path,
    head: html.slice(0, start),
    body: html.slice(start).replace(STRUCTURED_DATA, ""),
    structuredData: html.match(STRUCTURED_DATA)?.join("") ?? "",
  };
}

const isPage = (row: Row): row is PageRow => "page" in row;

export const writtenPages = await Promise.all(
  mainRoutes(null)
    .filter(isPage)
    .filter(({ path }) => TEXTS.includes(path))
    .map(write),
);

/** What the page shell needs to know of each page. */
export const openings = await Promise.all(mainRoutes(null).filter(isPage).map(openingOf));

/** What it needs to know besides. */
export const common = {
  homes: {
    ...Object.fromEntries(SERVICE_KINDS.map((kind) => [kind, sitePaths.service(kind)])),
    seller: sellerPaths.welcome,
  },
  pictures: {
    banner: renderToStaticMarkup(
      <img alt="" className="absolute inset-0 size-full object-cover" />,
    ),
    product: renderToStaticMarkup(<img alt="" className="size-full object-contain" />),
  },
  languageKey: LANGUAGE_KEY,
};
