import { Check } from "lucide-react";
import { RequestTerms, WhatsAppDesk } from "./B2BActions";
import { COLUMN, HEADING } from "./look";
import { PriceSheetSample } from "./PriceSheetSample";

const POINTS = [
  "Any Japanese store or supplier",
  "Every order priced in Taka",
  "Terms in writing first",
];

export const ConsultHero = () => (
  <section className="overflow-hidden">
    <div
      className={`grid items-center gap-x-14 gap-y-12 pt-10 pb-12 md:pt-16 md:pb-16 lg:grid-cols-[minmax(0,1.15fr)_minmax(0,0.85fr)] ${COLUMN}`}
    >
      <div>
        <p className="inline-flex rounded-full bg-b2b px-3.5 py-1.5 font-bold text-white text-xs">
          Zemora B2B
          <span aria-hidden="true" className="px-1.5 opacity-60">
            ·
          </span>{" "}
          Japan → Bangladesh
        </p>
        <h1 className={`mt-5 text-[clamp(2.125rem,4.6vw,3.5rem)] leading-[1.08] ${HEADING}`}>
          Source from Japan for your <span className="whitespace-nowrap">business —</span>{" "}
          <span className="text-b2b">on terms agreed with you.</span>
        </h1>
        <p className="mt-5 max-w-xl text-pretty text-b2b-muted md:text-lg">
          Stock, parts and equipment from Japanese stores and suppliers, delivered to Bangladesh.
          Your handling fee, delivery cost, yen-to-taka rate and minimum order are set for your
          business and written down before your first order.
        </p>
        <div className="mt-7 flex flex-wrap gap-3 *:max-sm:w-full">
          <RequestTerms look="filled" />
          <WhatsAppDesk
            look="outlined"
            text="Hello Zemora B2B, I would like to source from Japan for my business."
          >
            WhatsApp the B2B desk
          </WhatsAppDesk>
        </div>
        <ul className="mt-7 flex flex-wrap gap-x-6 gap-y-2 font-medium text-sm">
          {POINTS.map((point) => (
            <li key={point} className="flex items-center gap-2">
              <Check size={18} strokeWidth={2.5} aria-hidden="true" className="text-b2b" />
              {point}
            </li>
          ))}
        </ul>
      </div>
      <div className="relative isolate mx-auto w-full max-w-md lg:max-w-none">
        <span
          aria-hidden="true"
          className="-top-10 -right-14 -z-10 absolute size-56 rounded-full bg-b2b md:size-72"
        />
        <PriceSheetSample />
      </div>
    </div>
  </section>
);
