/** The back end answers here with products on sale. Browsers and the hosting cache the answers. */
export const CATALOGUE = "/catalogue/";
export const CATALOGUE_VIEW = `${CATALOGUE}view`;
export const CATALOGUE_LIST = `${CATALOGUE}list`;

/** Says when a product on sale has last changed. */
export const CATALOGUE_NEWS = "config/catalogue";

/** The first line of the list. Lines with products follow. */
export type CatalogueHead = {
  /** The list is complete up to this time. */
  time: string;
  /** The number of all products on sale. */
  count: number;
  /** The ids of products that aren't on sale any more. */
  gone: string[];
};

const CHOICES = "q cat sub brand cond min max stock deal sort page".split(" ");

/**
 * The address for what a page with this query shows. It leaves out all other parameters, so that
 * visitors from different advertisements share an answer.
 */
export function catalogueViewAddress(path: string, search: string): string {
  const chosen = [...new URLSearchParams(search)].filter(([name]) => CHOICES.includes(name));
  return chosen.length > 0 ? `${path}?${new URLSearchParams(chosen)}` : path;
}
