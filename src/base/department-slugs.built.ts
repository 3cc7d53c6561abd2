import { SHOP_DEPARTMENTS } from "./departments";

/**
 * Computed at build time, so that pages with product lists don't load the departments' pictures.
 */
export const DEPARTMENT_NAMES: Record<string, string> = Object.fromEntries(
  SHOP_DEPARTMENTS.map(({ slug, name }) => [slug, name]),
);

/** Slugs by current and earlier department names in lower case. */
export const DEPARTMENT_SLUGS: Record<string, string> = Object.fromEntries(
  SHOP_DEPARTMENTS.flatMap(({ slug, name, aliases }) =>
    [name, ...aliases].map((known) => [known.toLowerCase(), slug]),
  ),
);
