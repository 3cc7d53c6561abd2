import { bannerCacheKey } from "../../banners/banner-cache";
import {
  categoryPlacements,
  HOME_BANNER_PLACEMENT,
  serviceBannerPlacement,
} from "../../banners/placements";
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { PICKS, PICKS_KEY } from "../../picks/live-picks";
import { pickKey } from "../../picks/shown-pick";
import type { PhotoHosts } from "../../platform/photo-hosts";
import { proxiedImageUrl } from "../../platform/proxied-image";
import { DOWNLOAD_ORIGIN, FIREBASE_WEB_CONFIG, IS_LOCAL } from "../../platform/settings";
import { MAX_CACHED_ROWS } from "../../platform/shared-live-list";
import { CATALOGUE_VIEW } from "../../shop/catalogue-address";
import { PRODUCTS } from "../../shop/live-products";
import { productStorageKey } from "../../shop/shown-product";

/**
 * Data that the page shell requests before the scripts have loaded. The answer is stored where
 * the page looks for data of the last visit.
 */
export type Preload = {
  /** "{0}" is replaced with the first variable part of the path, here and in the request. */
  key: string;
  url: string;
  /** Without it, the request is for what a product list shows, and its address is the key. */
  body?: object;
  /** Deletes the answer after the page has read it, instead of keeping it for the next visit. */
  isForOnce?: boolean;
  /** The picture that the frame shows from the answer. */
  picture?: "banner" | "product" | "bestSeller" | "pick" | "item" | undefined;
  placements?: string[];
  photos?: PhotoHosts;
};

const DATABASE = `projects/${FIREBASE_WEB_CONFIG.projectId}/databases/(default)/documents`;

/** Empty when the site's own server answers. */
export const DATABASE_ORIGIN = IS_LOCAL ? "" : "https://firestore.googleapis.com";

const urlOf = (method: string): string => `${DATABASE_ORIGIN}/v1/${DATABASE}:${method}`;

const oneOf = (fieldPath: string, values: readonly string[]) => ({
  fieldFilter: {
    field: { fieldPath },
    op: "IN",
    value: { arrayValue: { values: values.map((stringValue) => ({ stringValue })) } },
  },
});

const isTrue = (fieldPath: string) => ({
  fieldFilter: { field: { fieldPath }, op: "EQUAL", value: { booleanValue: true } },
});

const queryOf = (collectionId: string, filters: object[], limit: number) => ({
  structuredQuery: {
    from: [{ collectionId }],
    where: { compositeFilter: { op: "AND", filters } },
    limit,
  },
});

const bannersOf = (placements: string[]): Preload => ({
  key: bannerCacheKey(placements),
  url: urlOf("runQuery"),
  body: queryOf("heroBanners", [oneOf("placement", placements), isTrue("active")], 50),
  picture: "banner",
  placements,
});

const goodsOf = (place = ""): Preload => ({
  key: "",
  url: CATALOGUE_VIEW + place,
  isForOnce: true,
});

const documentIn = (collectionId: string) => ({
  url: urlOf("batchGet"),
  body: { documents: [`${DATABASE}/${collectionId}/{0}`] },
  isForOnce: true,
});

const product: Preload = {
  key: productStorageKey("{0}"),
  ...documentIn(PRODUCTS),
  picture: "product",
};

/** The local server's port isn't known at build time, so addresses are relative. */
const photos: PhotoHosts = IS_LOCAL
  ? { kept: "/v0/b/", proxy: "/worker/img?url=" }
  : { kept: DOWNLOAD_ORIGIN, proxy: proxiedImageUrl("") };

const item: Preload = { key: pickKey("{0}"), ...documentIn(PICKS), picture: "item", photos };

const picks: Preload = {
  key: PICKS_KEY,
  url: urlOf("runQuery"),
  body: queryOf(PICKS, [isTrue("active"), isTrue("showOnWebsite")], MAX_CACHED_ROWS + 1),
  picture: "pick",
  photos,
};

/** Preloads of the pages where most visits start. */
export const PRELOADS: Record<string, Preload[]> = {
  [sitePaths.home]: [bannersOf([HOME_BANNER_PLACEMENT])],
  [shopPaths.home]: [bannersOf([serviceBannerPlacement("shop")]), goodsOf()],
  [proxyPaths.picks]: [picks],
  [proxyPaths.pick(":id")]: [item],
  [proxyPaths.home]: [bannersOf([serviceBannerPlacement("proxy")])],
  [auctionPaths.home]: [bannersOf([serviceBannerPlacement("auction")])],
  [sitePaths.service(":kind")]: [bannersOf([serviceBannerPlacement("{0}" as ServiceKind)])],
  // The page of a department shows its banner, or else its best-selling product.
  [shopPaths.category(":slug")]: [
    bannersOf(categoryPlacements("{0}")),
    { ...goodsOf("/{0}"), picture: "bestSeller" },
  ],
  [shopPaths.category(":slug", ":sub")]: [
    bannersOf(categoryPlacements("{0}", "{1}")),
    goodsOf("/{0}/{1}"),
  ],
  [sitePaths.search]: [goodsOf()],
  [shopPaths.product(":productId")]: [product],
};
