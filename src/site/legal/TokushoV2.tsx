import { useState } from "react";
import { sitePaths } from "../../base/paths";
import { OPERATOR_DETAILS } from "../../platform/settings";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { PANEL } from "../pages/info-look";
import { LanguageButtons } from "./LanguageButtons";
import { TOKUSHO_LANGUAGE_LABELS, TOKUSHO_ROWS, type TokushoLanguage } from "./tokusho-rows";

const TITLE = "特定商取引法に基づく表記";
const operator = OPERATOR_DETAILS.tradeName && `（${OPERATOR_DETAILS.tradeName}）`;

const HEAD = {
  title: `${TITLE} | Zemora`,
  description: `Zemora${operator}の特定商取引法に基づく表記 — 販売事業者情報、料金、支払方法、キャンセル・返品ポリシー（Zem Shop・Zem Proxy・Zem Auction）。`,
  canonical: sitePaths.disclosure,
};

export function TokushoV2() {
  const [language, setLanguage] = useState<TokushoLanguage>("ja");
  return (
    <InfoFrame head={HEAD} width="reading">
      <LanguageButtons labels={TOKUSHO_LANGUAGE_LABELS} current={language} onChoose={setLanguage} />
      <InfoOpening
        eyebrow="Legal Disclosure"
        tone="muted"
        title={TITLE}
        titleSize="text-[clamp(1.6rem,4vw,2.8rem)]"
      >
        Last updated: October 2026
      </InfoOpening>
      <dl
        lang={language}
        className={`divide-y divide-page-line overflow-hidden [font-feature-settings:'palt'] ${PANEL}`}
      >
        {TOKUSHO_ROWS[language].map(({ label, value }) => (
          <div key={label} className="break-inside-avoid md:flex">
            <dt className="border-page-line bg-page-low px-4 py-3 font-bold text-sm max-md:border-b md:w-[34%] md:shrink-0 md:border-r md:px-5 md:py-4">
              {label}
            </dt>
            <dd className="whitespace-pre-line px-4 py-3 text-page-muted text-sm leading-relaxed md:px-5 md:py-4">
              {value}
            </dd>
          </div>
        ))}
      </dl>
    </InfoFrame>
  );
}
