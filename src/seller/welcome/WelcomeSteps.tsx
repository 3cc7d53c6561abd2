/*
 * Renders the way to a first sale as numbered cards, followed by a box with what an application
 * needs. Both lists come from the welcome texts and appear in the order of their arrays, and the
 * component itself has neither props nor state.
 */
import { Check } from "lucide-react";
import { useLang } from "../../base/lang";
import { APPLY_REQUIREMENTS, WELCOME_STEPS } from "./welcome-texts";

/**
 * The number on a card is its array index plus one, so the first entry, at index 0, reads "STEP 1"
 * and reordering the array renumbers the cards. The "4" in the heading is plain text in both
 * languages and has to be changed by hand when a step is added or removed.
 */
export function WelcomeSteps() {
  const { t } = useLang();
  return (
    <section className="border-line border-y bg-alt">
      <div className="mx-auto max-w-content px-4 py-10 md:px-6 md:py-16">
        <h2 className="text-xl">{t("Start selling in 4 steps", "৪ ধাপে বিক্রি শুরু")}</h2>
        <ol className="mt-6 grid gap-3 sm:grid-cols-2 lg:grid-cols-4">
          {WELCOME_STEPS.map(({ title, text }, at) => (
            <li key={title[0]} className="rounded-card border border-line bg-white p-5">
              <p className="font-semibold text-muted text-xs">
                {t("STEP", "ধাপ")} {at + 1}
              </p>
              <h3 className="mt-2 text-base">{t(...title)}</h3>
              <p className="mt-1 text-muted text-sm">{t(...text)}</p>
            </li>
          ))}
        </ol>
        <div className="mt-3 rounded-card border border-line bg-white p-5">
          <h3 className="text-base">{t("What you need to apply", "আবেদন করতে যা লাগবে")}</h3>
          <ul className="mt-3 flex flex-wrap gap-x-6 gap-y-2 text-sm">
            {APPLY_REQUIREMENTS.map((requirement) => (
              <li key={requirement[0]} className="flex items-center gap-2">
                <Check size={18} aria-hidden="true" className="shrink-0 text-success" />
                {t(...requirement)}
              </li>
            ))}
          </ul>
        </div>
      </div>
    </section>
  );
}
