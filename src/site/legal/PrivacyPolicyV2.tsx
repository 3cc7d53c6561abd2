/*
 * Hands the Japanese and English privacy texts to `BilingualLegalText`, together with the head
 * data, title and date.
 */
import { sitePaths } from "../../base/paths";
import { BilingualLegalText } from "./BilingualLegalText";
import { PRIVACY_ENGLISH } from "./privacy-english";
import { PRIVACY_JAPANESE } from "./privacy-japanese";

/**
 * The `title` here is separate from the `title` prop passed below. `englishSection` there has to
 * match a section id in `PRIVACY_ENGLISH`.
 */
const HEAD = {
  title: "Privacy Policy | Zemora",
  description:
    "How Zemora collects, uses, and protects your personal information when you shop on Zem Shop, Zem Proxy and Zem Auction or sell through the Zemora Seller Center.",
  canonical: sitePaths.privacy,
};

/** Other sites link to the section about deleting data, which therefore opens in English. */
export const PrivacyPolicyV2 = () => (
  <BilingualLegalText
    head={HEAD}
    title="Privacy Policy"
    updated="November 5, 2026"
    texts={{ jp: PRIVACY_JAPANESE, en: PRIVACY_ENGLISH }}
    englishSection="data-deletion"
  />
);
