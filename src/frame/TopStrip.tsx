/*
 * Draws the strip with the tagline on one side and the switches for currency and language on the
 * other. No setting is stored here: a press calls setDisplayCurrency or setBn, and the values from
 * the hooks decide which switch looks pressed. The currency group and its divider appear only if
 * useCurrencyChoice allows them, while the language group is always there.
 */
import type { ReactNode } from "react";
import { useLang } from "../base/lang";
import {
  type DisplayCurrency,
  setDisplayCurrency,
  useCurrencyChoice,
  useDisplayCurrency,
} from "../pricing/display-currency";

/**
 * The switches follow this order. In a wide window one reads "BDT (৳)"; on phones only the sign is
 * visible, but screen readers still get the whole text.
 */
const CURRENCIES: { currency: DisplayCurrency; sign: string }[] = [
  { currency: "BDT", sign: "৳" },
  { currency: "JPY", sign: "¥" },
];

/**
 * The lang value marks the language of the label itself, so that a screen reader can pronounce
 * "বাংলা" properly while the page is in English.
 */
type SwitchProps = { on: boolean; onPress: () => void; lang?: string; children: ReactNode };

/**
 * The button is larger than the pill drawn inside it, which gives fingers more room without a
 * bigger look. It keeps no state, so pressing a switch that is already on calls onPress again.
 */
const Switch = ({ on, onPress, lang, children }: SwitchProps) => (
  <button
    type="button"
    lang={lang}
    aria-pressed={on}
    onClick={onPress}
    className="group flex h-9 min-w-9 items-center justify-center -outline-offset-2"
  >
    <span
      className={`flex h-6 min-w-7 items-center justify-center rounded-full px-2 ${on ? "bg-white font-semibold text-ink" : "text-white/80 group-hover:text-white"}`}
    >
      {children}
    </span>
  </button>
);

/** On phones the phrases are stacked; a wider window shows as many as fit. */
function Tagline() {
  // Both texts are split at " · ", so a translation must keep these separators with their spaces:
  // two phrases in the short text, three in the full one. Further phrases would not be shown.
  const { t } = useLang();
  const short = t(
    "Japan → Bangladesh · Genuine Japanese goods",
    "জাপান → বাংলাদেশ · আসল জাপানি পণ্য",
  ).split(" · ");
  const full = t(
    "Japan to Bangladesh · Authentic Japanese goods delivered to your doorstep in Dhaka & all over BD · 100% genuine Japanese items",
    "জাপান থেকে বাংলাদেশ · ঢাকা ও সারা দেশে আপনার দরজায় আসল জাপানি পণ্য · ১০০% অরিজিনাল",
  ).split(" · ");
  // CSS chooses between the two paragraphs, so no script has to measure the window. The second is
  // one line high and hides its overflow: a phrase that does not fit wraps to the next line and
  // disappears as a whole instead of being cut. Below the lg width, order-1 puts the long middle
  // phrase last, so the shorter third phrase gets the free room first.
  return (
    <>
      <p className="min-w-0 flex-1 leading-[0.9375rem] sm:hidden">
        <b className="block truncate font-semibold">{short[0]}</b>
        <span className="sr-only"> · </span>
        <span className="block truncate text-white/75">{short[1]}</span>
      </p>
      <p className="flex h-4 min-w-0 flex-1 flex-wrap overflow-hidden max-sm:hidden">
        <span>{full[0]}</span>
        <span className="whitespace-pre max-lg:order-1"> · {full[1]}</span>
        <span className="whitespace-pre"> · {full[2]}</span>
      </p>
    </>
  );
}

/** The black strip at the top, with the currency and language settings. */
export function TopStrip() {
  const { bn, t, setBn } = useLang();
  const current = useDisplayCurrency();
  const hasCurrencyChoice = useCurrencyChoice();
  return (
    <div className="bg-ink text-white text-xs">
      <div className="mx-auto flex h-9 max-w-content items-center gap-3 px-4 md:px-6">
        <Tagline />
        <div className="-mr-1 flex shrink-0 items-center">
          {hasCurrencyChoice && (
            <>
              <fieldset aria-label={t("Price currency", "দাম দেখার মুদ্রা")} className="flex">
                {CURRENCIES.map(({ currency, sign }) => (
                  <Switch
                    key={currency}
                    on={currency === current}
                    onPress={() => setDisplayCurrency(currency)}
                  >
                    <span className="max-sm:sr-only">{currency} (</span>
                    {sign}
                    <span className="max-sm:sr-only">)</span>
                  </Switch>
                ))}
              </fieldset>
              <span aria-hidden="true" className="mx-1 h-4 w-px sm:mx-2 bg-white/30" />
            </>
          )}
          <fieldset aria-label={t("Language", "ভাষা")} className="flex">
            <Switch lang="en" on={!bn} onPress={() => setBn(false)}>
              EN
            </Switch>
            <Switch lang="bn" on={bn} onPress={() => setBn(true)}>
              <span className="font-[family-name:Bangla_word]">বাংলা</span>
            </Switch>
          </fieldset>
        </div>
      </div>
    </div>
  );
}
