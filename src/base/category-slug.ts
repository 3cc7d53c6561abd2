/**
 * Returns the name of a department or subcategory for addresses: "Home & Living" is
 * "home-living".
 */
export const categorySlug = (name: string | null | undefined): string =>
  (name ?? "")
    .toLowerCase()
    .replace(/['’]/g, "")
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");
