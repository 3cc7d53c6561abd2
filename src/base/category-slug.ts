/** How a department or subcategory is named in an address: "Home & Living" is "home-living". */
export const categorySlug = (name: string | null | undefined): string =>
  (name ?? "")
    .toLowerCase()
    .replace(/['’]/g, "")
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");
