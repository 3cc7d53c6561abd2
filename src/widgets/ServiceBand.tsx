/*
 * Draws the coloured header of a service's pages: breadcrumb, badge, heading, actions and any
 * further content. The service's kind selects the colours, the icon and the default badge text.
 * Much depends on the title: without one, the band shows just the breadcrumb and its children, and
 * names itself by an `aria-label` instead. The breadcrumb can also be used alone, and a link in
 * the service's button style completes the set.
 */
import { Gavel, Globe, type LucideIcon, Package } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import type { ServiceKind } from "../base/services";
import { SERVICE_BADGES, SERVICE_THEME } from "../base/tokens";
import { buttonClass } from "./button-class";

/**
 * The `Record` type makes the compiler demand an icon for each kind of service.
 */
export const SERVICE_ICONS: Record<ServiceKind, LucideIcon> = {
  shop: Package,
  proxy: Globe,
  auction: Gavel,
};

/** A step of the breadcrumb. The last one is the current page and has no address. */
export type Crumb = { label: string; to?: string };

type ServiceBandProps = {
  service: ServiceKind;
  /**
   * An empty list draws no breadcrumb at all, rather than an empty landmark.
   */
  crumbs?: readonly Crumb[];
  /** The page's main heading. */
  title?: string;
  /**
   * Shown only together with a title, as are the actions and the badge.
   */
  subtitle?: string;
  actions?: ReactNode;
  /** Replaces the service's name. */
  badge?: string;
  /** Shows only the title on phones, so that the content is visible at once. */
  isShortOnPhones?: boolean;
  /** Aligns the band with a page that has a narrow column. */
  narrow?: boolean;
  /**
   * Stays visible on phones even when `isShortOnPhones` is set.
   */
  children?: ReactNode;
};

/** The header of a service's pages, in its colours. */
export function ServiceBand({
  service,
  crumbs = [],
  title,
  subtitle,
  actions,
  badge = SERVICE_BADGES[service].label,
  isShortOnPhones = false,
  narrow = false,
  children,
}: ServiceBandProps) {
  const { t } = useLang();
  // The colours are values, not class names, so they are applied as inline styles below.
  const colors = SERVICE_THEME[service];
  const Icon = SERVICE_ICONS[service];
  // Shared by the breadcrumb row, the subtitle and the actions. The heading doesn't get it, so it
  // remains on phones.
  const notOnPhones = isShortOnPhones ? "max-sm:hidden" : "";
  return (
    <section
      aria-label={
        title
          ? undefined
          : t(`${SERVICE_BADGES[service].label} page`, `${SERVICE_BADGES[service].label} পেজ`)
      }
      className="border-b"
      style={{ background: colors.tint, borderColor: colors.border }}
    >
      <div className="h-1" style={{ background: colors.solid }} />
      <div
        className={`mx-auto px-4 pb-4 md:px-6 md:pb-5 ${narrow ? "max-w-220" : "max-w-content"}`}
      >
        <div className={`flex flex-wrap items-center justify-between gap-x-4 ${notOnPhones}`}>
          {crumbs.length > 0 && <Crumbs crumbs={crumbs} />}
          {title && (
            <p
              className="mt-2 flex shrink-0 items-center gap-1.5 rounded-full px-2.5 py-1 font-semibold text-xs"
              style={{ background: colors.solid, color: colors.onSolid }}
            >
              <Icon size={14} aria-hidden="true" />
              {badge}
            </p>
          )}
        </div>
        {title && (
          <div
            className={`flex flex-wrap items-center gap-x-8 gap-y-3 ${isShortOnPhones ? "max-sm:pt-3" : ""}`}
          >
            <div className="flex min-w-0 flex-1 basis-80 flex-wrap items-center gap-x-6">
              <h1 className="text-xl md:text-2xl">{title}</h1>
              {subtitle && (
                <p className={`mt-1 max-w-2xl flex-1 basis-96 text-muted text-sm ${notOnPhones}`}>
                  {subtitle}
                </p>
              )}
            </div>
            {actions && <div className={notOnPhones}>{actions}</div>}
          </div>
        )}
        {children}
      </div>
    </section>
  );
}

/**
 * A crumb without an address is drawn as the current page wherever it stands, so only the last
 * should lack one. Labels are the React keys and must differ within one breadcrumb. Long paths
 * scroll sideways instead of wrapping.
 */
export function Crumbs({ crumbs }: { crumbs: readonly Crumb[] }) {
  const { t } = useLang();
  return (
    <nav aria-label={t("Breadcrumb", "এই পেজ যেখানে আছে")} className="min-w-0">
      <ol className="flex min-h-11 items-center pointer-fine:min-h-8 overflow-x-auto whitespace-nowrap text-muted text-xs [scrollbar-width:none]">
        {crumbs.map(({ label, to }, at) => (
          <li key={label} className="flex items-center">
            {at > 0 && (
              <span aria-hidden="true" className="px-2">
                /
              </span>
            )}
            {to ? (
              <Link
                to={to}
                className="-mx-2 inline-flex min-h-11 items-center px-2 pointer-fine:min-h-8 hover:text-ink hover:underline"
              >
                {label}
              </Link>
            ) : (
              <span aria-current="page" className="font-medium text-ink">
                {label}
              </span>
            )}
          </li>
        ))}
      </ol>
    </nav>
  );
}

/**
 * `service` selects the button's style only; the address comes from `to` alone.
 */
type ServiceButtonLinkProps = {
  service: ServiceKind;
  to: string;
  className?: string;
  children: ReactNode;
};

/** A link in the style of the service's buttons. */
export const ServiceButtonLink = ({
  service,
  to,
  className = "",
  children,
}: ServiceButtonLinkProps) => (
  <Link to={to} className={`${buttonClass(service, "small")} whitespace-nowrap ${className}`}>
    {children}
  </Link>
);
