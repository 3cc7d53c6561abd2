import { FileSignature, ShieldCheck } from "lucide-react";

const ROWS = [
  ["Handling fee", "Agreed for you"],
  ["Delivery to Bangladesh", "Agreed for you"],
  ["Yen → Taka rate", "Agreed for you"],
  ["Minimum order volume", "Set for your account"],
];

/** What a business gets in writing. It shows no amounts: each business has its own. */
export const PriceSheetSample = () => (
  <figure className="overflow-hidden rounded-2xl border border-b2b-hairline bg-white shadow-[0_24px_60px_-28px_rgb(20_20_20/30%)]">
    <div className="flex items-center gap-3 border-b2b-hairline border-b px-5 py-4">
      <span className="flex size-11 shrink-0 items-center justify-center rounded-card bg-b2b text-white">
        <FileSignature size={22} aria-hidden="true" />
      </span>
      <div className="min-w-0 grow">
        <p className="font-bold font-display">B2B price sheet</p>
        <p className="text-b2b-muted text-sm">Your business · Zemora B2B</p>
      </div>
      <span className="shrink-0 rounded-full bg-b2b-tint px-2.5 py-1 font-bold text-b2b-dark text-xs">
        Sample layout
      </span>
    </div>
    <dl className="divide-y divide-b2b-hairline px-5">
      {ROWS.map(([item, value]) => (
        <div key={item} className="flex items-baseline justify-between gap-4 py-3.5 text-sm">
          <dt className="text-b2b-muted">{item}</dt>
          <dd className="text-right font-bold">{value}</dd>
        </div>
      ))}
    </dl>
    <p className="mx-5 mt-1 rounded-card bg-b2b-tint px-4 py-3 text-sm">
      <b>Below your minimum?</b> The order still goes — at the higher below-minimum rates also
      written in this sheet.
    </p>
    <p className="flex items-center gap-2 px-5 py-4 font-semibold text-sm">
      <ShieldCheck size={18} aria-hidden="true" className="shrink-0 text-b2b" />
      Agreed in writing before your first order
    </p>
    <figcaption className="sr-only">
      Sample layout of a Zemora B2B price sheet: handling fee, delivery cost, yen-to-taka rate and
      minimum order are agreed for each business.
    </figcaption>
  </figure>
);
