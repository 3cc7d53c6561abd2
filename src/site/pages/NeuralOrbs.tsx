import { ServiceStripe } from "../../widgets/ServiceStripe";

/**
 * The light band behind the top of a page. It must be the first child of a `relative isolate`
 * element. It stays light in the dark theme, so text on it must be dark in both themes.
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
