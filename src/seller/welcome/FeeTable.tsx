/*
 * Shows what selling costs: a text about the free first months beside a table of the commission
 * rates that follow. The number of months and the rates come from shared constants, so the texts
 * and the table follow a change there. The comparison with large marketplaces is fixed text and
 * has to be checked by hand when the rates change.
 */
import { useLang } from "../../base/lang";
import { ZERO_COMMISSION_MONTHS as MONTHS } from "../../pricing/seller-commission";
import { formatRatePercent, WELCOME_COMMISSION_ROWS } from "./welcome-texts";

/**
 * The two parts stand side by side on large screens and below each other on smaller ones. The
 * table's caption is only for screen readers, and the category cells are row headers, so that a
 * rate is read out together with its category.
 */
export function FeeTable() {
  // t takes the English and the Bengali text, in that order; named gives the text shown for a
  // category's name, which is also the row's key.
  const { t, named } = useLang();
  return (
    <section className="mx-auto grid max-w-content gap-6 px-4 py-10 md:px-6 md:py-16 lg:grid-cols-[minmax(0,1fr)_minmax(0,1.2fr)] lg:gap-16">
      <div>
        <h2 className="text-xl">{t("Simple, published fees", "সহজ ফি, সবার সামনে")}</h2>
        <p className="mt-2 text-muted">
          {t(
            `No listing fee, no monthly fee. For your first ${MONTHS} months Zemora takes nothing. After that, Zemora keeps a percentage of each order by category — about half of what large marketplaces in Bangladesh charge.`,
            `পণ্য দেওয়ার ফি নেই, মাসিক ফি নেই। প্রথম ${MONTHS} মাস Zemora কিছুই নেয় না। এরপর ক্যাটাগরি অনুযায়ী প্রতিটি অর্ডারের একটি অংশ রাখে, যা বাংলাদেশের বড় অনলাইন শপগুলোর প্রায় অর্ধেক।`,
          )}
        </p>
        <p className="mt-4 inline-block rounded-card bg-shop px-3 py-2 font-semibold text-shop-on text-sm">
          {t(`First ${MONTHS} months: 0% on every category`, `প্রথম ${MONTHS} মাস: সব ক্যাটাগরিতে 0%`)}
        </p>
      </div>
      <table className="w-full text-sm">
        <caption className="sr-only">
          {t(
            `Zemora commission by category after the first ${MONTHS} months`,
            `প্রথম ${MONTHS} মাসের পর কোন ক্যাটাগরিতে Zemora-র কমিশন কত`,
          )}
        </caption>
        <thead>
          <tr className="border-line-strong border-b text-left">
            <th scope="col" className="py-2 pr-4">
              {t("Category", "ক্যাটাগরি")}
            </th>
            <th scope="col" className="py-2 text-right">
              {t(`After ${MONTHS} months`, `${MONTHS} মাস পর`)}
            </th>
          </tr>
        </thead>
        <tbody>
          {WELCOME_COMMISSION_ROWS.map(({ name, rate }) => (
            <tr key={name} className="border-line border-b">
              <th scope="row" className="py-2 pr-4 text-left font-normal">
                {named(name)}
              </th>
              <td className="py-2 text-right font-semibold tabular-nums">
                {formatRatePercent(rate)}
              </td>
            </tr>
          ))}
        </tbody>
      </table>
    </section>
  );
}
