/*
 * Builds the link columns of the footer: first the services, then the columns listed in
 * `footer-links`. Services are plain links with a coloured dot and a note, while the other pages
 * use the router's Link. FooterColumn does the folding, so this code only supplies titles and
 * lists.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { customersHomeUrl, serviceHomeUrl } from "../base/app-links";
import { useLang } from "../base/lang";
import { auctionPaths } from "../base/paths";
import { SERVICE_HOSTS } from "../platform/settings";
import { FooterColumn } from "./FooterColumn";
import { FOOTER_LINK_COLUMNS, FOOTER_SERVICES } from "./footer-links";

/**
 * Indexed by the `kind` of a footer service, so a new kind there needs a colour here. `auction` is
 * also used directly, for the entry that is written out below the list.
 */
const DOT_COLORS = { shop: "#FFC42E", proxy: "#3B82F6", auction: "#EF4444" };

/** Links are taller on touch screens. */
const linkClass =
  "flex min-h-11 items-center text-sm text-white/75 hover:text-white hover:underline sm:min-h-9 pointer-coarse:min-h-11";

/**
 * `note` is the small second line, such as a host name with a short description.
 */
type ServiceLinkProps = { href: string; color: string; name: string; note: ReactNode };

/**
 * A plain anchor loads the page anew, which a service on another host needs; the router can't
 * change hosts without that.
 */
const ServiceLink = ({ href, color, name, note }: ServiceLinkProps) => (
  <li>
    <a href={href} className="group flex min-h-11 gap-2.5 py-1.5">
      <span
        aria-hidden="true"
        className="mt-1.5 size-2 shrink-0 rounded-full"
        style={{ background: color }}
      />
      <span className="min-w-0">
        <span className="block font-semibold text-sm group-hover:underline">{name}</span>
        <span className="block text-white/65 text-xs">{note}</span>
      </span>
    </a>
  </li>
);

/** Links to the services and other pages, in columns that fold on phones. */
export function FooterLinks() {
  const { t } = useLang();
  return (
    <div className="sm:grid sm:grid-cols-[1.4fr_1fr_1fr_1fr] sm:gap-4">
      <FooterColumn title={t("Services", "সার্ভিস")}>
        <ul>
          {FOOTER_SERVICES.map(({ kind, name, en, bn }) => (
            <ServiceLink
              key={kind}
              href={serviceHomeUrl(kind)}
              color={DOT_COLORS[kind]}
              name={name}
              note={`${new URL(SERVICE_HOSTS[kind]).hostname} · ${t(en, bn)}`}
            />
          ))}
          <ServiceLink
            href={auctionPaths.japan}
            color={DOT_COLORS.auction}
            name="Zem Bid"
            note={t("Yahoo! Auctions & Mercari", "Yahoo! Auctions ও Mercari")}
          />
        </ul>
      </FooterColumn>
      {FOOTER_LINK_COLUMNS.map((column) => (
        <FooterColumn key={column.en} title={t(column.en, column.bn)}>
          <ul>
            {column.links.map(({ en, bn, path }) => (
              <li key={path}>
                <Link to={customersHomeUrl(path)} className={linkClass}>
                  {t(en, bn)}
                </Link>
              </li>
            ))}
          </ul>
        </FooterColumn>
      ))}
    </div>
  );
}
