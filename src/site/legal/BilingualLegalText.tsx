import { type ComponentProps, useEffect, useRef, useState } from "react";
import type { SeoHead } from "../../base/SeoHead";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { LanguageButtons } from "./LanguageButtons";
import { LegalSections, type LegalText } from "./LegalSections";

const LABELS = { jp: "日本語", en: "ENGLISH" };
const WORDS = { jp: { lang: "ja", contents: "目次" }, en: { lang: "en", contents: "Contents" } };

export type LegalLanguage = keyof typeof LABELS;

type BilingualLegalTextProps = {
  head: ComponentProps<typeof SeoHead>;
  title: string;
  updated: string;
  texts: Record<LegalLanguage, LegalText[]>;
  /** The language shown first. */
  opensIn?: LegalLanguage;
  /** The query that opens the page in English, if there is one. */
  englishSearch?: string;
};

/** A legal text in Japanese and English. */
export function BilingualLegalText({
  head,
  title,
  updated,
  texts,
  opensIn = "jp",
  englishSearch,
}: BilingualLegalTextProps) {
  const [language, setLanguage] = useState(opensIn);
  const shown = useRef(language);

  // When a link leads to a section, switching the language shows the same section.
  useEffect(() => {
    if (shown.current === language) return;
    shown.current = language;
    document.getElementById(location.hash.slice(1))?.scrollIntoView();
  }, [language]);

  return (
    <InfoFrame head={head} width="reading">
      <LanguageButtons labels={LABELS} current={language} onChoose={setLanguage} />
      <InfoOpening eyebrow="Legal" tone="muted" title={title}>
        Last updated: {updated}
      </InfoOpening>
      <LegalSections
        key={language}
        sections={texts[language]}
        search={language === "en" ? englishSearch : undefined}
        isLinkable={language === "jp" || englishSearch !== undefined}
        {...WORDS[language]}
      />
    </InfoFrame>
  );
}
