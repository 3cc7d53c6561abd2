/** How pages and the browser extensions know each other. */
export type BrowserExtension = {
  /** Names the page in the messages that it sends. */
  page: string;
  /** Names the extension in its own. */
  name: string;
  /** The extension writes its version into this attribute of the page's root element. */
  versionAttribute: string;
  /** What the archive unpacks to. */
  folder: string;
};

/** Takes products of any shop over to the site. */
export const PRODUCT_EXTENSION: BrowserExtension = {
  page: "zemora-web",
  name: "zemora-ext",
  versionAttribute: "data-zemora-extension",
  folder: "zemora-extension",
};

/** Gives affiliates their link for whatever their browser shows. */
export const AFFILIATE_EXTENSION: BrowserExtension = {
  page: "zem-aff-web",
  name: "zem-aff-ext",
  versionAttribute: "data-zem-affiliate-extension",
  folder: "zem-affiliate-extension",
};

export const archiveOf = ({ folder }: BrowserExtension): string => `/downloads/${folder}.zip`;
