/*
 * Helps a visitor choose between the services, then numbers the steps of an order. The comparison
 * exists in two forms built from the same data, cards for narrow screens and a table for wider
 * ones, and both are in the document at once while CSS hides one at the md breakpoint. A new
 * feature row therefore shows up in both without further work, but a change to how a value is
 * shown has to be made in each form. Names, colours and icons are looked up by service key in
 * shared tables.
 */
import { HOW_IT_WORKS_STEPS, SERVICE_COMPARISON } from "../../banners/marketing-samples";
import { useLang } from "../../base/lang";
import { SERVICE_KINDS, type ServiceKind } from "../../base/services";
import { SERVICE_BADGES, SERVICE_THEME } from "../../base/tokens";
import { SERVICE_ICONS } from "../../widgets/ServiceBand";
import { HomeSection } from "./HomeSection";

/** Compares the three services and explains their steps. */
export function ServiceComparison() {
  // Here t picks from two strings written in place, while say picks from a stored sentence that
  // holds both languages.
  const { t, say } = useLang();
  // Steps are numbered from their position, so index 0 shows 1 and reordering the list renumbers
  // them. Their keys are the translated titles, which must differ from each other in each
  // language.
  return (
    <HomeSection id="how-it-works">
      <h2 className="text-lg md:text-xl">{t("Which one do I need?", "কোনটা আমার দরকার?")}</h2>
      <p className="mt-1 max-w-3xl text-muted max-md:text-sm">
        {t(
          "Already in Bangladesh and needed fast: Zem Shop. A specific item from a Japanese shop: Zem Proxy. Rare or second-hand pieces: Zem Auction.",
          "দ্রুত দরকার আর বাংলাদেশেই আছে: জেম শপ। জাপানি শপের নির্দিষ্ট পণ্য: জেম প্রক্সি। দুর্লভ বা সেকেন্ড-হ্যান্ড: জেম অকশন।",
        )}
      </p>
      <div className="mt-5 grid gap-3 md:hidden">
        {SERVICE_KINDS.map((service) => (
          <ComparisonCard key={service} service={service} />
        ))}
      </div>
      <ComparisonTable />
      <ol className="mt-8 grid gap-5 md:mt-10 md:grid-cols-3 md:gap-8">
        {HOW_IT_WORKS_STEPS.map(({ title, body }, at) => (
          <li key={say(title)} className="flex gap-4">
            <b className="flex size-9 shrink-0 items-center justify-center rounded-full bg-ink text-white">
              {at + 1}
            </b>
            <div>
              <h3 className="text-base">{say(title)}</h3>
              <p className="mt-1 text-muted text-sm">{say(body)}</p>
            </div>
          </li>
        ))}
      </ol>
    </HomeSection>
  );
}

/**
 * Emphasis needs both the shop column and a row marked highlightShop. In such a row the shop value
 * turns bold and the proxy value gets an empty class; in an unmarked row nothing stands out.
 */
const valueClass = (service: ServiceKind, highlightShop: boolean): string =>
  service === "shop" && highlightShop ? "font-semibold text-shop-ink" : "";

/**
 * One service's column of the comparison, turned into a list of feature and value pairs for
 * phones.
 */
function ComparisonCard({ service }: { service: ServiceKind }) {
  const { say } = useLang();
  // The computed key in the destructuring picks this service's value out of each row: for "proxy",
  // value is the row's proxy field.
  return (
    <section
      className="overflow-hidden rounded-card border border-line border-t-4"
      style={{ borderTopColor: SERVICE_THEME[service].solid }}
    >
      <ServiceName service={service} />
      <dl className="grid gap-3 p-4 text-sm">
        {SERVICE_COMPARISON.map(({ feature, highlightShop, [service]: value }) => (
          <div key={say(feature)}>
            <dt className="text-muted text-xs">{say(feature)}</dt>
            <dd className={valueClass(service, highlightShop)}>{say(value)}</dd>
          </div>
        ))}
      </dl>
    </section>
  );
}

/**
 * Heading of a card, in the same badge colours that the table uses for its column heads.
 */
function ServiceName({ service }: { service: ServiceKind }) {
  const { bg, text, label } = SERVICE_BADGES[service];
  // The icon component is held under a capitalised name because JSX treats a lowercase tag as an
  // HTML element.
  const Icon = SERVICE_ICONS[service];
  return (
    <h3
      className="flex items-center gap-2 px-4 py-2.5 text-base"
      style={{ background: bg, color: text }}
    >
      <Icon size={18} aria-hidden="true" />
      {label}
    </h3>
  );
}

/**
 * Head and body cells both follow the order of SERVICE_KINDS, which keeps each value under its own
 * service. The minimum width of 720px makes a narrow container scroll sideways instead of
 * squeezing the columns.
 */
function ComparisonTable() {
  const { t, say } = useLang();
  return (
    <div className="mt-6 overflow-x-auto rounded-card border border-line max-md:hidden">
      <table className="w-full min-w-[720px] text-left text-sm">
        <thead>
          <tr className="border-line border-b">
            <th scope="col" className="p-4 font-semibold text-muted">
              {t("Feature", "বিষয়")}
            </th>
            {SERVICE_KINDS.map((service) => {
              const { bg, text, label } = SERVICE_BADGES[service];
              return (
                <th
                  key={service}
                  scope="col"
                  className="p-4 font-bold font-display text-base"
                  style={{ background: bg, color: text }}
                >
                  {label}
                </th>
              );
            })}
          </tr>
        </thead>
        <tbody>
          {SERVICE_COMPARISON.map(({ feature, highlightShop, ...values }) => (
            <tr key={say(feature)} className="border-line border-b last:border-0">
              <th scope="row" className="p-4 font-semibold">
                {say(feature)}
              </th>
              {SERVICE_KINDS.map((service) => (
                <td key={service} className={`p-4 ${valueClass(service, highlightShop)}`}>
                  {say(values[service])}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
