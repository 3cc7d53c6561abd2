/*
 * Draws the dark bar that links the main site and each service, with the current service marked
 * for the eye and for screen readers. Names come from the home page content and dot colours from
 * the service theme, both looked up by kind.
 */
import { isMainHost, serviceHomeUrl, serviceOfHost } from "../../base/app-links";
import { useLang } from "../../base/lang";
import { SERVICE_KINDS, type ServiceKind } from "../../base/services";
import { SERVICE_THEME } from "../../base/tokens";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { SERVICE_HOME_CONTENT } from "./service-home-content";

const LINK = "flex min-h-11 shrink-0 items-center gap-1.5 px-2 text-sm md:gap-2 md:px-3";

/** Links to the other services, which may be on other hosts. */
export function ServicesBar({ current }: { current: ServiceKind }) {
  const { t } = useLang();
  // On the main host or a service host the home link needs the full main origin, since "/" on a
  // service host would stay on that service. On other hosts "/" keeps the visitor where they are.
  const home = isMainHost() || serviceOfHost() ? `${MAIN_SITE_ORIGIN}/` : "/";
  // These are plain anchors, not router links, because a target may be on another host.
  return (
    <nav
      aria-label={t("Zemora services", "Zemora-র সার্ভিস")}
      className="border-white/15 border-b bg-ink text-white"
    >
      <div className="mx-auto flex max-w-content overflow-x-auto px-2 [scrollbar-width:none] md:px-3">
        <a href={home} className={`${LINK} font-bold font-display`}>
          Zemora
        </a>
        {SERVICE_KINDS.map((kind) => (
          <a
            key={kind}
            href={serviceHomeUrl(kind)}
            aria-current={kind === current ? "page" : undefined}
            className={`${LINK} ${kind === current ? "font-semibold" : "text-white/75 hover:text-white"}`}
          >
            <span
              aria-hidden="true"
              className="size-2 rounded-full"
              style={{ background: SERVICE_THEME[kind].solid }}
            />
            {SERVICE_HOME_CONTENT[kind].label}
          </a>
        ))}
      </div>
    </nav>
  );
}
