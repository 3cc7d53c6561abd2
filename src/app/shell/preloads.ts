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
import { MOST_KEPT } from "../../platform/shared-live-list";
import { GOODS_KEY, PRODUCTS, productKey } from "../../shop/live-products";
import { LISTED_STATUSES } from "../../shop/shop-product";

/**
 * What the page shell asks of the platform while the scripts are still on their way. The answer goes
 * where the page looks for what the last visit saw.
 */
export type Preload = {
  /** "{0}" stands for the first varying part of the address, here and in the request. */
  key: string;
  url: string;
  body: object;
  /** The answer is kept until the page has read it, not until the next visit. */
  isForOnce?: boolean;
  /** What the frame shows of the answer. */
  picture?: "banner" | "product" | "bestSeller" | "pick" | "item" | undefined;
  placements?: string[];
  department?: string;
  photos?: PhotoHosts;
};

const DATABASE = `projects/${FIREBASE_WEB_CONFIG.projectId}/databases/(default)/documents`;

/** Empty where the site itself answers. */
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

const goods: Preload = {
  key: GOODS_KEY,
  url: urlOf("runQuery"),
  // One too many tells that these are not all.
  body: queryOf(PRODUCTS, [oneOf("status", LISTED_STATUSES)], MOST_KEPT + 1),
};

/** The page of one department shows its banner, or else what sells best there. */
export const readsOfDepartment = (department: string): Preload[] => [
  bannersOf(categoryPlacements("{0}")),
  { ...goods, picture: "bestSeller", department },
];

const documentIn = (collectionId: string) => ({
  url: urlOf("batchGet"),
  body: { documents: [`${DATABASE}/${collectionId}/{0}`] },
  isForOnce: true,
});

const product: Preload = {
  key: productKey("{0}"),
  ...documentIn(PRODUCTS),
  picture: "product",
};

/** Locally the port isn't known while the page shell is built. */
const photos: PhotoHosts = IS_LOCAL
  ? { kept: "/v0/b/", proxy: "/worker/img?url=" }
  : { kept: DOWNLOAD_ORIGIN, proxy: proxiedImageUrl("") };

const item: Preload = { key: pickKey("{0}"), ...documentIn(PICKS), picture: "item", photos };

const picks: Preload = {
  key: PICKS_KEY,
  url: urlOf("runQuery"),
  body: queryOf(PICKS, [isTrue("active"), isTrue("showOnWebsite")], MOST_KEPT + 1),
  picture: "pick",
  photos,
};

/** By the addresses that most people come in by. */
export const PRELOADS: Record<string, Preload[]> = {
  [sitePaths.home]: [bannersOf([HOME_BANNER_PLACEMENT])],
  [shopPaths.home]: [bannersOf([serviceBannerPlacement("shop")]), goods],
  [proxyPaths.picks]: [picks],
  [proxyPaths.pick(":id")]: [item],
  [proxyPaths.home]: [bannersOf([serviceBannerPlacement("proxy")])],
  [auctionPaths.home]: [bannersOf([serviceBannerPlacement("auction")])],
  [sitePaths.service(":kind")]: [bannersOf([serviceBannerPlacement("{0}" as ServiceKind)]), goods],
  [shopPaths.category(":slug")]: [bannersOf(categoryPlacements("{0}")), goods],
  [shopPaths.category(":slug", ":sub")]: [bannersOf(categoryPlacements("{0}", "{1}")), goods],
  [shopPaths.product(":productId")]: [product],
};
