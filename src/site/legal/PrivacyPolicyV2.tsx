import { useState } from "react";
import { useLocation } from "react-router";
import { sitePaths } from "../../base/paths";
import { BilingualLegalText, type LegalLanguage } from "./BilingualLegalText";
import { PRIVACY_ENGLISH } from "./privacy-english";
import { PRIVACY_JAPANESE } from "./privacy-japanese";

const HEAD = {
  title: "Privacy Policy | Zemora",
  description:
    "How Zemora collects, uses, and protects your personal information when you shop on Zem Shop, Zem Proxy and Zem Auction or sell through the Zemora Seller Center.",
  canonical: sitePaths.privacy,
};

const IN_ENGLISH = "?lang=en";

/**
 * Other sites link to the English text and to its section about deleting data, so these links
 * open in English.
 */
function languageOf({ hash, search }: { hash: string; search: string }): LegalLanguage {
  const isEnglish = hash === "#data-deletion" || new URLSearchParams(search).get("lang") === "en";
  return isEnglish ? "en" : "jp";
}

export function PrivacyPolicyV2() {
  const [opensIn] = useState(languageOf(useLocation()));
  return (
    <BilingualLegalText
      head={HEAD}
      title="Privacy Policy"
      updated="November 5, 2026"
      texts={{ jp: PRIVACY_JAPANESE, en: PRIVACY_ENGLISH }}
      opensIn={opensIn}
      englishSearch={IN_ENGLISH}
    />
  );
}
