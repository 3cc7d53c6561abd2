import { Check, TrendingUp } from "lucide-react";
import { COLUMN, HEADING } from "./look";
import { Eyebrow } from "./SectionHeading";

const AT_MINIMUM = ["Agreed handling fee", "Agreed delivery cost", "Agreed yen-to-taka rate"];
const BELOW_MINIMUM = [
  "Below-minimum handling fee",
  "Below-minimum delivery cost",
  "Written in your sheet in advance",
];

const BADGE = "inline-flex items-center gap-1.5 rounded-full border px-3 py-1 font-bold text-xs";

const Points = ({ points }: { points: readonly string[] }) => (
  <ul className="mt-4 grid gap-2.5 text-sm">
    {points.map((point) => (
      <li key={point} className="flex items-center gap-2.5">
        <span aria-hidden="true" className="size-1.5 shrink-0 rounded-full bg-current" />
        {point}
      </li>
    ))}
  </ul>
);

/** What changes with the size of an order. */
export const MinimumOrder = () => (
  <section aria-labelledby="b2b-minimum" className="bg-b2b text-white">
    <div
      className={`grid items-center gap-x-14 gap-y-8 py-12 md:py-16 lg:grid-cols-[minmax(0,1fr)_minmax(0,1.1fr)] ${COLUMN}`}
    >
      <div>
        <Eyebrow onAccent>Minimum order volume</Eyebrow>
        <h2
          id="b2b-minimum"
          className={`mt-3 text-xl md:text-[2.125rem] md:leading-[1.2] ${HEADING}`}
        >
          Reach your minimum, keep your best rates.
        </h2>
        <p className="mt-4 text-pretty">
          Your agreed rates are built on a minimum order volume. Orders that reach it get those
          rates. Orders below it can still go ahead — at the higher rates that are also in your
          price sheet. Both are agreed up front, so there is never a surprise on the invoice.
        </p>
      </div>
      <div className="grid gap-4 sm:grid-cols-2">
        <div className="rounded-2xl bg-white p-5 text-b2b-ink md:p-6">
          <p className={`border-b2b-tint bg-b2b-tint text-b2b-dark ${BADGE}`}>
            <Check size={14} strokeWidth={3} aria-hidden="true" />
            At or above minimum
          </p>
          <h3 className="mt-4 text-lg">Your agreed rates</h3>
          <Points points={AT_MINIMUM} />
        </div>
        <div className="rounded-2xl border border-white bg-white/10 p-5 md:p-6">
          <p className={`border-white ${BADGE}`}>
            <TrendingUp size={14} aria-hidden="true" />
            Below minimum
          </p>
          <h3 className="mt-4 text-lg">Higher fees apply</h3>
          <Points points={BELOW_MINIMUM} />
        </div>
      </div>
    </div>
  </section>
);
