import { type ComponentProps, useEffect, useRef, useState } from "react";
import { useLocation } from "react-router";
import type { SeoHead } from "../../base/SeoHead";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { LanguageButtons } from "./LanguageButtons";
import { LegalSections, type LegalText } from "./LegalSections";

const LABELS = { jp: "日本語", en: "ENGLISH" };
const WORDS = { jp: { lang: "ja", contents: "目次" }, en: { lang: "en", contents: "Contents" } };

type LegalLanguage = keyof typeof LABELS;

/** The query that opens a text in English, as the site's own links do. */
const IN_ENGLISH = "?lang=en";

type BilingualLegalTextProps = {
  head: ComponentProps<typeof SeoHead>;
  title: string;
  updated: string;
  texts: Record<LegalLanguage, LegalText[]>;
  /** Links to this section open in English, too. */
  englishSection?: string;
};

/** A legal text in Japanese and English. */
export function BilingualLegalText({
  head,
  title,
  updated,
  texts,
  englishSection,
}: BilingualLegalTextProps) {
  const { hash, search } = useLocation();
  const isEnglish =
    new URLSearchParams(search).get("lang") === "en" ||
    (englishSection !== undefined && hash === `#${englishSection}`);
  const [language, setLanguage] = useState<LegalLanguage>(isEnglish ? "en" : "jp");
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
      <InfoOpening eyebrow="Legal" title={title}>
        Last updated: {updated}
      </InfoOpening>
      <LegalSections
        key={language}
        sections={texts[language]}
        search={language === "en" ? IN_ENGLISH : undefined}
        {...WORDS[language]}
      />
    </InfoFrame>
  );
}
