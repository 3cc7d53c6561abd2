/*
 * Renders one line with a coloured dot, a service's name and, when given, a note, taking colours
 * and name from shared tables by service key.
 */
import type { ServiceKind } from "../../base/services";
import { SERVICE_BADGES, SERVICE_THEME } from "../../base/tokens";

/**
 * An absent or empty note leaves out the separator dot too.
 */
type ServiceChipProps = { service: ServiceKind; note?: string };

/** A label with a service's name and a short note. */
export function ServiceChip({ service, note }: ServiceChipProps) {
  const { solid, ink } = SERVICE_THEME[service];
  return (
    <p className="text-muted text-xs sm:text-sm">
      <span
        aria-hidden="true"
        className="mr-2 inline-block size-2 rounded-full"
        style={{ background: solid }}
      />
      <b className="font-semibold" style={{ color: ink }}>
        {SERVICE_BADGES[service].label}
      </b>
      {note && ` · ${note}`}
    </p>
  );
}
