/*
 * Shows the Japanese legal disclosure as a list of labelled rows in one of three languages. The
 * language buttons set the state, and that picks the matching set from TOKUSHO_ROWS. The page
 * title, opening and head data stay the same whichever language is chosen.
 */
import { useState } from "react";
import { sitePaths } from "../../base/paths";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { PANEL } from "../pages/info-look";
import { LanguageButtons } from "./LanguageButtons";
import { TOKUSHO_LANGUAGE_LABELS, TOKUSHO_ROWS, type TokushoLanguage } from "./tokusho-rows";

const TITLE = "特定商取引法に基づく表記";
/**
 * An empty trade name leaves an empty string here, so the description then runs straight from the
 * site name to the next word, without empty brackets.
 */
const operator = OPERATOR_DETAILS.tradeName && `（${OPERATOR_DETAILS.tradeName}）`;

const HEAD = {
  title: `${TITLE} | Zemora`,
  description: `Zemora${operator}の特定商取引法に基づく表記 — 販売事業者情報、料金、支払方法、キャンセル・返品ポリシー（Zem Shop・Zem Proxy・Zem Auction）。`,
  canonical: sitePaths.disclosure,
};

export function TokushoV2() {
  // Opens in Japanese. The value also becomes the list's lang attribute, so it must remain a
  // language code.
  const [language, setLanguage] = useState<TokushoLanguage>("ja");
  return (
    <InfoFrame head={HEAD} width="reading">
      <LanguageButtons labels={TOKUSHO_LANGUAGE_LABELS} current={language} onChoose={setLanguage} />
      <InfoOpening
        eyebrow="Legal Disclosure"
        title={TITLE}
        titleSize="text-[clamp(1.6rem,4vw,2.8rem)]"
      >
        Last updated: October 2026
      </InfoOpening>
      <dl
        lang={language}
        style={{ fontFeatureSettings: '"palt"' }}
        className={`divide-y divide-page-line overflow-hidden ${PANEL}`}
      >
        {TOKUSHO_ROWS[language].map(({ label, value }) => (
          <div key={label} className="break-inside-avoid md:grid md:grid-cols-[34%_1fr]">
            <dt className="border-page-line border-b bg-page-low px-4 py-3 font-bold text-sm md:border-r md:border-b-0">
              {label}
            </dt>
            <dd className="whitespace-pre-line px-4 py-3 text-page-muted text-sm leading-relaxed">
              {value}
            </dd>
          </div>
        ))}
      </dl>
    </InfoFrame>
  );
}
