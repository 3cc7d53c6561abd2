/**
 * The settings of a deployment, read once; `operator.ts` has those of whoever runs it. `.env.example`
 * explains them all. The local back end reads this module too, from its own environment.
 */
const environment: Record<string, string | undefined> =
  import.meta.env ?? globalThis.process?.env ?? {};

export const setting = (name: string, otherwise = ""): string =>
  environment[`VITE_${name}`]?.trim() || otherwise;

export const listSetting = (name: string, otherwise = ""): string[] =>
  setting(name, otherwise)
    .split(",")
    .map((entry) => entry.trim())
    .filter(Boolean);

const page = globalThis.location;

/** Without a hosted project the site talks to the local back end that serves it. */
export const IS_LOCAL = !setting("FIREBASE_API_KEY");

/** Where the local back end answers: on the page's own port, unless tests name another. */
const separatePort = setting("LOCAL_BACKEND_PORT");
export const LOCAL_PORT = Number(separatePort || page?.port || 80);
export const LOCAL_HOST = separatePort ? "127.0.0.1" : (page?.hostname ?? "localhost");

export const FIREBASE_WEB_CONFIG = IS_LOCAL
  ? {
      apiKey: "local",
      authDomain: "localhost",
      projectId: "zemora-local",
      storageBucket: "zemora-local",
      messagingSenderId: "0",
      appId: "local",
    }
  : {
      apiKey: setting("FIREBASE_API_KEY"),
      authDomain: setting("FIREBASE_AUTH_DOMAIN"),
      projectId: setting("FIREBASE_PROJECT_ID"),
      storageBucket: setting("FIREBASE_STORAGE_BUCKET"),
      messagingSenderId: setting("FIREBASE_MESSAGING_SENDER_ID"),
      appId: setting("FIREBASE_APP_ID"),
      measurementId: setting("FIREBASE_MEASUREMENT_ID"),
    };

export const FUNCTIONS_REGION = "asia-northeast1";

/** Where kept files are downloaded from. */
export const DOWNLOAD_ORIGIN = setting(
  "DOWNLOAD_ORIGIN",
  IS_LOCAL ? `http://${LOCAL_HOST}:${LOCAL_PORT}` : "https://firebasestorage.googleapis.com",
);

/** Analytics loads only when this is set. */
export const MEASUREMENT_ID = setting("FIREBASE_MEASUREMENT_ID");
export const AD_PIXEL_ID = setting("AD_PIXEL_ID");
export const AD_PIXEL_SCRIPT = setting("AD_PIXEL_SCRIPT");
export const WEB_PUSH_PUBLIC_KEY = setting("WEB_PUSH_PUBLIC_KEY");

/** The owners hold every right without any stored record. */
export const OWNER_EMAILS = listSetting("OWNER_EMAILS", IS_LOCAL ? "owner@zemora.example" : "");
export const OWNER_UID = setting("OWNER_UID");

/** The owner whom members of the team ask for a right that they lack, by first name. */
export const RIGHTS_GIVER = setting("RIGHTS_GIVER", IS_LOCAL ? "Haruka" : "an owner");

export const PRODUCT_DOMAIN = setting("PRODUCT_DOMAIN", "zemora.example").toLowerCase();

/** On a developer's machine the sub-hosts lie under "localhost", on the page's own port. */
const originOf = (subdomain: string): string =>
  IS_LOCAL && page?.hostname.endsWith("localhost")
    ? `${page.protocol}//${subdomain}localhost:${page.port}`
    : `https://${subdomain}${PRODUCT_DOMAIN}`;

export const MAIN_SITE_ORIGIN = originOf("");
export const SELLER_SITE_ORIGIN = originOf("seller.");
export const SERVICE_HOSTS = {
  shop: originOf("shop."),
  proxy: originOf("proxy."),
  auction: originOf("auction."),
} as const;

/** Base address of the assistant worker, without a slash at its end. */
export const WORKER_URL = setting(
  "WORKER_URL",
  `http://${LOCAL_HOST}:${LOCAL_PORT}/worker`,
).replace(/\/+$/, "");

/** Serves the lots of the Japanese auction site, also under "page." before it. */
export const YAHOO_AUCTIONS_HOST = setting("YAHOO_AUCTIONS_HOST", "auctions.yahoo.co.jp");

/** Japanese auction and flea-market sites: what is bought there carries a service fee of its own. */
export const AUCTION_FLEA_HOSTS = listSetting(
  "AUCTION_FLEA_HOSTS",
  "auctions.yahoo.co.jp,page.auctions.yahoo.co.jp,paypayfleamarket.yahoo.co.jp," +
    "fleamarket.yahoo.co.jp,mercari.com,merc.li,mercari-shops.com,fril.jp,rakuma.rakuten.co.jp," +
    "mobaoku.jp,aucfan.com",
);

/** The Dhaka neighbourhood of the office where people collect their parcels. */
export const OFFICE_AREA = {
  en: setting("OFFICE_AREA", "Vavidu"),
  bn: setting("OFFICE_AREA_BN", "ভাভিদু"),
};

/** Where the team finds all its conversations on Messenger and Instagram. */
export const META_INBOX_URL = setting(
  "META_INBOX_URL",
  "https://business.facebook.com/latest/inbox/all",
);

/** Where the Android apps are listed in a store; without a listing, pages offer the package alone. */
export const APP_STORE_URLS = {
  customer: setting("APP_STORE_CUSTOMER"),
  seller: setting("APP_STORE_SELLER"),
  affiliate: setting("APP_STORE_AFFILIATE"),
  wallet: setting("APP_STORE_WALLET"),
};
