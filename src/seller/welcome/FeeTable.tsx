import { ZERO_COMMISSION_MONTHS as MONTHS } from "../../pricing/seller-commission";
import { formatRatePercent, WELCOME_COMMISSION_ROWS } from "./welcome-texts";

export const FeeTable = () => (
  <section className="mx-auto grid max-w-content gap-6 px-4 py-10 md:px-6 md:py-16 lg:grid-cols-[minmax(0,1fr)_minmax(0,1.2fr)] lg:gap-16">
    <div>
      <h2 className="text-xl">Simple, published fees</h2>
      <p className="mt-2 text-muted">
        No listing fee, no monthly fee. For your first {MONTHS} months Zemora takes nothing. After
        that, Zemora keeps a percentage of each order by category — about half of what large
        marketplaces in Bangladesh charge.
      </p>
      <p className="mt-4 inline-block rounded-card bg-shop px-3 py-2 font-semibold text-shop-on text-sm">
        First {MONTHS} months: 0% on every category
      </p>
    </div>
    <table className="w-full text-sm">
      <caption className="sr-only">
        Zemora commission by category after the first {MONTHS} months
      </caption>
      <thead>
        <tr className="border-line-strong border-b text-left">
          <th scope="col" className="py-2 pr-4">
            Category
          </th>
          <th scope="col" className="py-2 text-right">
            After {MONTHS} months
          </th>
        </tr>
      </thead>
      <tbody>
        {WELCOME_COMMISSION_ROWS.map(({ name, rate }) => (
          <tr key={name} className="border-line border-b">
            <th scope="row" className="py-2 pr-4 text-left font-normal">
              {name}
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
