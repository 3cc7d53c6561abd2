/*
 * Passes the Japanese and English terms to `BilingualLegalText`, together with the head data,
 * title and date.
 */
import { sitePaths } from "../../base/paths";
import { BilingualLegalText } from "./BilingualLegalText";
import { TERMS_ENGLISH } from "./terms-english";
import { TERMS_JAPANESE } from "./terms-japanese";

/**
 * One English title and description serve both language versions, under a single canonical path.
 */
const HEAD = {
  title: "Terms of Use | Zemora",
  description:
    "The terms for using Zemora: Zem Shop, Zem Proxy and Zem Auction — accounts, payment to Zemora, auctions, returns, prohibited items and governing law.",
  canonical: sitePaths.terms,
};

export const TermsV2 = () => (
  <BilingualLegalText
    head={HEAD}
    title="Terms of Use"
    updated="October 2026"
    texts={{ jp: TERMS_JAPANESE, en: TERMS_ENGLISH }}
  />
);
