import { Link } from "react-router";
import { OPERATOR_NAME } from "../base/contact-info";
import { useLang } from "../base/lang";
import { ServiceStripe } from "../widgets/ServiceStripe";
import { FooterAssurances } from "./FooterAssurances";
import { FooterBrand } from "./FooterBrand";
import { FooterContact } from "./FooterContact";
import { FooterLinks } from "./FooterLinks";
import { FooterPayments } from "./FooterPayments";
import { FOOTER_GUIDES, type FooterLink, LEGAL_LINKS } from "./footer-links";

/**
 * Returns the bare links without a wrapper, so they become direct children of the surrounding nav
 * and follow its flex wrapping and gaps.
 */
function LinkRow({ links }: { links: FooterLink[] }) {
  const { t } = useLang();
  // The path serves as the key, so a path may occur only once in a list.
  return links.map(({ en, bn, path }) => (
    <Link
      key={path}
      to={path}
      className="-mx-2 inline-flex min-h-11 items-center px-2 hover:text-white hover:underline sm:min-h-8 pointer-coarse:min-h-11"
    >
      {t(en, bn)}
    </Link>
  ));
}

/** The footer of the customers' pages. */
export function MainFooter() {
  const { t } = useLang();
  // With "auto" the browser reuses the height it last rendered and falls back on the given one
  // before that. The three values follow the layout's breakpoints, so a change that makes the
  // footer much taller or shorter needs new values, or the scrollbar jumps.
  return (
    // Browsers skip the footer until it is near the window. The heights are its usual ones.
    <footer className="border-line border-t [contain-intrinsic-height:auto_1864px] [content-visibility:auto] md:[contain-intrinsic-height:auto_1416px] xl:[contain-intrinsic-height:auto_821px]">
      <FooterAssurances />
      <div className="bg-ink text-white">
        <ServiceStripe />
        <div className="mx-auto max-w-content px-4 md:px-6">
          <div className="grid grid-cols-1 gap-x-10 gap-y-8 py-10 xl:grid-cols-[18.5rem_1fr_17rem]">
            <FooterBrand />
            <FooterLinks />
            <FooterContact />
            <FooterPayments />
          </div>
          <nav
            aria-label={t("Guides", "গাইড")}
            className="flex flex-wrap items-center gap-x-4 border-white/15 border-t py-3 text-white/65 text-xs"
          >
            <span className="font-semibold text-white/80">{t("Guides", "গাইড")}</span>
            <LinkRow links={FOOTER_GUIDES} />
          </nav>
          <div className="flex flex-col gap-x-8 border-white/15 border-t py-3 text-white/65 text-xs lg:flex-row lg:items-center lg:justify-between">
            <p className="py-2">
              © {new Date().getFullYear()} {OPERATOR_NAME || "Zemora"}.{" "}
              {t("All rights reserved.", "সর্বস্বত্ব সংরক্ষিত।")}
            </p>
            <nav aria-label={t("Legal", "আইনি তথ্য")} className="flex flex-wrap gap-x-4">
              <LinkRow links={LEGAL_LINKS} />
            </nav>
          </div>
        </div>
      </div>
    </footer>
  );
}
