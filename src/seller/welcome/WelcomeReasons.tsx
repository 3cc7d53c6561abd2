/*
 * Renders the section that argues for selling here: a heading, a lead sentence and a grid of
 * cards. The heading and lead are worded in place, while the cards follow WELCOME_REASONS in its
 * own order, so adding or moving a reason is done there.
 */
import { useLang } from "../../base/lang";
import { WELCOME_REASONS } from "./welcome-texts";

/**
 * Icon keeps its capital letter when destructured, because JSX takes a lowercase tag for a plain
 * HTML element.
 */
export function WelcomeReasons() {
  const { t } = useLang();
  return (
    <section className="mx-auto max-w-content px-4 py-10 md:px-6 md:py-16">
      <h2 className="text-xl">{t("Why sellers choose Zemora", "কেন Zemora-এ বিক্রি করবেন")}</h2>
      <p className="mt-2 max-w-3xl text-muted">
        {t(
          "Built for people selling Japanese and imported goods in Bangladesh — from a single phone shop to a warehouse.",
          "বাংলাদেশে যাঁরা জাপানি ও বিদেশি পণ্য বিক্রি করেন, তাঁদের জন্য। ছোট মোবাইলের দোকান থেকে বড় গুদাম, সবার জন্য।",
        )}
      </p>
      <ul className="mt-6 grid gap-x-10 gap-y-8 sm:grid-cols-2 lg:grid-cols-3">
        {WELCOME_REASONS.map(({ Icon, title, text }) => (
          <li key={title[0]}>
            <span className="flex size-11 items-center justify-center rounded-card bg-shop text-shop-on">
              <Icon size={22} aria-hidden="true" />
            </span>
            <h3 className="mt-3 text-base">{t(...title)}</h3>
            <p className="mt-1 text-muted text-sm">{t(...text)}</p>
          </li>
        ))}
      </ul>
    </section>
  );
}
