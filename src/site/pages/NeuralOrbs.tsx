import { ServiceStripe } from "../../widgets/ServiceStripe";

/**
 * The light band behind the top of a page. It goes first into a body that is `relative isolate`, and
 * keeps its colours in the dark theme: what lies on it has dark letters in both.
 */
export const NeuralOrbs = () => (
  <div
    aria-hidden="true"
    className="pointer-events-none absolute inset-x-0 top-0 -z-10 flex h-[420px] flex-col overflow-hidden print:hidden"
  >
    <ServiceStripe />
    <div className="flex-1 bg-[linear-gradient(#EAF2FF,#F4F8FF_55%,rgb(247_247_245/0))]" />
  </div>
);
