import { SERVICE_KINDS } from "../base/services";
import { SERVICE_THEME } from "../base/tokens";

/** A thin bar in the colours of the three services. */
export const ServiceStripe = () => (
  <div aria-hidden="true" className="flex h-1">
    {SERVICE_KINDS.map((kind) => (
      <span key={kind} className="flex-1" style={{ background: SERVICE_THEME[kind].solid }} />
    ))}
  </div>
);
