/**
 * Every deployment setting, read once. `.env.example` explains them. The local back end reads this
 * module too, from its own environment.
 */
const environment: Record<string, string | undefined> =
  import.meta.env ?? globalThis.process?.env ?? {};

const setting = (name: string, otherwise = ""): string =>
  environment[`VITE_${name}`]?.trim() || otherwise;

const listSetting = (name: string, otherwise = ""): string[] =>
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

/** An invented value on a developer's machine; a deployment gives its own. */
const operatorSetting = (name: string, example: string): string =>
  setting(name, IS_LOCAL ? example : "");

const addressSetting = (name: string, example: string): string[] =>
  operatorSetting(name, example)
    .split(";")
    .map((line) => line.trim())
    .filter(Boolean);

/** Who runs this site, for search engines and for the pages and documents that name them. */
export const OPERATOR_DETAILS = {
  tradeName: operatorSetting("OPERATOR_TRADE_NAME", "Zemora Trading"),
  japaneseTradeName: operatorSetting("OPERATOR_TRADE_NAME_JA", "ゼモラ・トレーディング"),
  founder: operatorSetting("OPERATOR_FOUNDER", "Mina Rahman"),
  foundingYear: operatorSetting("OPERATOR_FOUNDING_YEAR", "2025"),
  /** Who answers for the business before the law. */
  legalName: {
    en: operatorSetting("OPERATOR_LEGAL_NAME", "MINA RAHMAN"),
    ja: operatorSetting("OPERATOR_LEGAL_NAME_JA", "ミナ・ラーマン"),
    bn: operatorSetting("OPERATOR_LEGAL_NAME_BN", "মিনা রহমান"),
  },
  email: operatorSetting("OPERATOR_EMAIL", "mina@zemora.example"),
  japanPhone: operatorSetting("OPERATOR_JAPAN_PHONE", "090-0000-0000"),
  japanPostalCode: operatorSetting("OPERATOR_JAPAN_POSTAL_CODE", "590-0000"),
  japanTown: operatorSetting("OPERATOR_JAPAN_TOWN", "Sakai"),
  japanPrefecture: operatorSetting("OPERATOR_JAPAN_PREFECTURE", "Osaka"),
  /** Line by line, without the country. */
  japanAddress: {
    en: addressSetting("OPERATOR_JAPAN_ADDRESS", "1-1-1 Mihon-cho, Sakai-ku; Sakai, Osaka"),
    ja: addressSetting("OPERATOR_JAPAN_ADDRESS_JA", "大阪府堺市堺区見本町1-1-1"),
    bn: addressSetting("OPERATOR_JAPAN_ADDRESS_BN", "১-১-১ মিহোন-চো, সাকাই-কু; সাকাই, ওসাকা"),
  },
  dhakaStreet: operatorSetting("OPERATOR_DHAKA_STREET", "House 1, Road 1"),
  dhakaArea: operatorSetting("OPERATOR_DHAKA_AREA", "Vavidu, Dhaka"),
  dhakaPostalCode: operatorSetting("OPERATOR_DHAKA_POSTAL_CODE", "1230"),
  supportEmail: operatorSetting("SUPPORT_EMAIL", "support@zemora.example"),
  supportPhone: operatorSetting("SUPPORT_PHONE", "+880 1700-000000"),
  japanWhatsApp: operatorSetting("SUPPORT_WHATSAPP_JP", "+81 90-0000-0000"),
  /** Addresses of the business on social networks. */
  profiles: listSetting(
    "OPERATOR_PROFILES",
    IS_LOCAL
      ? "https://www.facebook.com/zemora.example,https://www.instagram.com/zemora.example"
      : "",
  ),
};

/** Where sellers in Japan send what they have sold. */
export const JAPAN_OFFICE = {
  name: operatorSetting("JAPAN_OFFICE_NAME", "佐藤 はるか (Zemora)"),
  postal: operatorSetting("JAPAN_OFFICE_POSTAL", "330-0000"),
  address: operatorSetting("JAPAN_OFFICE_ADDRESS", "埼玉県さいたま市見本町1-2-3 ゼモラビル2階"),
  phone: operatorSetting("JAPAN_OFFICE_PHONE", "048-000-0000"),
};

/** Where the team finds all its conversations on Messenger and Instagram. */
export const META_INBOX_URL = setting(
  "META_INBOX_URL",
  "https://business.facebook.com/latest/inbox/all",
);

/** Where letters to the team arrive. */
export const TEAM_INBOX_ADDRESS = setting(
  "TEAM_INBOX_ADDRESS",
  OPERATOR_DETAILS.supportEmail || OWNER_EMAILS[0],
);

/** Where the Android apps are listed in a store; without a listing, pages offer the package alone. */
export const APP_STORE_URLS = {
  customer: setting("APP_STORE_CUSTOMER"),
  seller: setting("APP_STORE_SELLER"),
  affiliate: setting("APP_STORE_AFFILIATE"),
  wallet: setting("APP_STORE_WALLET"),
};
