/*
 * Opens the site's own paths through the router, without a page load, and passes other addresses
 * to ExternalLink.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { isOwnPath } from "../lib/links";
import { ExternalLink } from "../widgets/ExternalLink";

type BannerLinkProps = { href: string; className: string; children: ReactNode };

export const BannerLink = ({ href, ...link }: BannerLinkProps) =>
  isOwnPath(href) ? <Link to={href} {...link} /> : <ExternalLink href={href} {...link} />;
