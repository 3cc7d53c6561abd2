import { olderPaths, sitePaths } from "../../base/paths";

/** The start of a quote request. This old address redirects to the request page. */
export const REQUEST = olderPaths.shop;

export const SEE_PRICING = { label: "See pricing", href: sitePaths.pricing };
export const HOW_IT_WORKS = { label: "How it works", href: sitePaths.howItWorks };
export const QUOTE_AND_PRICING = [{ label: "Get a shopping quote", href: REQUEST }, SEE_PRICING];
export const STORE_GUIDE_LINKS = [...QUOTE_AND_PRICING, HOW_IT_WORKS];
