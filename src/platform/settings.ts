/**
 * The settings of a deployment; `operator.ts` has those about its operator. `.env.example`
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

/** Without a hosted project the site uses the local back end that serves it. */
export const IS_LOCAL = !setting("FIREBASE_API_KEY");

/** The local back end's port: the page's own, unless tests set another. */
const separatePort = setting("LOCAL_BACKEND_PORT");
export const LOCAL_PORT = Number(separatePort || page?.port || 80);
export const LOCAL_HOST = separatePort ? "127.0.0.1" : (page?.hostname ?? "localhost");

/** Addresses of the site that the back end answers begin with this; only tests need it. */
export const OWN_ORIGIN = separatePort && `http://${LOCAL_HOST}:${LOCAL_PORT}`;

export const FIREBASE_WEB_CONFIG = IS_LOCAL
  ? {
      apiKey: "local",
      authDomain: "localhost",
      projectId: "demo-zemora",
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

/** The one function of the hosted project, which answers all calls. */
export const API_URL = `https://${FUNCTIONS_REGION}-${FIREBASE_WEB_CONFIG.projectId}.cloudfunctions.net/api`;

/** Stored files are downloaded from here. */
export const DOWNLOAD_ORIGIN = setting(
  "DOWNLOAD_ORIGIN",
  IS_LOCAL ? `http://${LOCAL_HOST}:${LOCAL_PORT}` : "https://firebasestorage.googleapis.com",
);

/** Analytics loads only when this is set. */
export const MEASUREMENT_ID = setting("FIREBASE_MEASUREMENT_ID");
export const AD_PIXEL_ID = setting("AD_PIXEL_ID");
export const AD_PIXEL_SCRIPT = setting("AD_PIXEL_SCRIPT");
export const META_SDK_SCRIPT = setting(
  "META_SDK_SCRIPT",
  "https://connect.facebook.net/en_US/sdk.js",
);
export const WEB_PUSH_PUBLIC_KEY = setting("WEB_PUSH_PUBLIC_KEY");

/** Owners have every right without a stored record. The local site always has its sample owner. */
export const OWNER_EMAILS = listSetting("OWNER_EMAILS").concat(
  IS_LOCAL ? "owner@zemora.example" : [],
);
export const OWNER_UID = setting("OWNER_UID");

/** The browser extension that may receive the sign-in of team members; none when empty. */
export const STAFF_EXTENSION_ID = setting("STAFF_EXTENSION_ID");

export const PRODUCT_DOMAIN = setting("PRODUCT_DOMAIN", "zemora.example").toLowerCase();

/** In local development the sub-hosts are under "localhost", on the page's own port. */
const originOf = (subdomain: string): string =>
  IS_LOCAL && page?.hostname.endsWith("localhost")
    ? `${page.protocol}//${subdomain}localhost:${page.port}`
    : `https://${subdomain}${PRODUCT_DOMAIN}`;

export const MAIN_SITE_ORIGIN = originOf("");
/** The host name as shown in texts. */
export const MAIN_SITE_HOST = new URL(MAIN_SITE_ORIGIN).host;
export const SELLER_SITE_ORIGIN = originOf("seller.");
export const SERVICE_HOSTS = {
  shop: originOf("shop."),
  proxy: originOf("proxy."),
  auction: originOf("auction."),
} as const;

/** Base address of the assistant worker, without a trailing slash. */
export const WORKER_URL = setting(
  "WORKER_URL",
  IS_LOCAL ? `http://${LOCAL_HOST}:${LOCAL_PORT}/worker` : `${API_URL}/worker`,
).replace(/\/+$/, "");
