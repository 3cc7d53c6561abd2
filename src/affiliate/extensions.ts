/** The names by which the site and its browser extensions identify each other. */
export type BrowserExtension = {
  /** The sender name in messages from the page. */
  page: string;
  /** The sender name in messages from the extension. */
  name: string;
  /** The extension writes its version into this attribute of the page's root element. */
  versionAttribute: string;
  /** The folder name in the downloaded archive. */
  folder: string;
};

/** Copies products from any shop to the site. */
export const PRODUCT_EXTENSION: BrowserExtension = {
  page: "zemora-web",
  name: "zemora-ext",
  versionAttribute: "data-zemora-extension",
  folder: "zemora-extension",
};

/** Creates affiliate links for the page open in the browser. */
export const AFFILIATE_EXTENSION: BrowserExtension = {
  page: "zem-aff-web",
  name: "zem-aff-ext",
  versionAttribute: "data-zem-affiliate-extension",
  folder: "zem-affiliate-extension",
};

export const archiveOf = ({ folder }: BrowserExtension): string => `/downloads/${folder}.zip`;
