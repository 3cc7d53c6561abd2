import { Download } from "lucide-react";
import { Link } from "react-router";
import { archiveOf, PRODUCT_EXTENSION } from "../../affiliate/extensions";
import { useLatestVersion } from "../../affiliate/versions";
import { EXTENSION_WHATS_NEW } from "../../affiliate/whats-new";
import { LogoMark } from "../../base/Logo";
import { affiliatePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";

/** Introduces the browser extension that copies listings from other sites. Phones can't use it. */
export function ExtensionPromo() {
  const version = useLatestVersion(PRODUCT_EXTENSION);
  return (
    <section className="mt-6 flex flex-wrap max-md:hidden items-start gap-4 rounded-card bg-[#5b21b6] p-4 text-white md:p-6">
      <LogoMark size={48} className="shrink-0" />
      <div className="min-w-0 grow basis-72">
        <h2 className="flex flex-wrap items-center gap-2 text-lg">
          List products from any website
          {version && (
            <span className="rounded-full bg-white px-2 py-0.5 text-[#5b21b6] text-xs">
              New · v{version}
            </span>
          )}
        </h2>
        <p className="mt-1 max-w-3xl text-sm">
          The Zemora Chrome extension copies photos, title, price and details from Amazon Japan,
          Rakuten, Yahoo! Shopping, Mercari or any shop into a Zem Shop product or Zem Auction lot —
          as a draft or straight to review. Item in Japan? List the lot in yen; bidders see it in
          Taka.
        </p>
        <ul className="mt-3 flex flex-wrap gap-1.5">
          {EXTENSION_WHATS_NEW.map(({ title }) => (
            <li key={title.en} className="rounded-full bg-white/15 px-2.5 py-1 text-xs">
              {title.en}
            </li>
          ))}
        </ul>
        <p className="mt-3 text-xs">
          Already installed? Download again, replace the folder’s files and press reload in
          chrome://extensions.
        </p>
      </div>
      <div className="flex flex-wrap gap-2">
        {version && (
          <a href={archiveOf(PRODUCT_EXTENSION)} download className={buttonClass("shop")}>
            <Download size={18} aria-hidden="true" />
            Download
          </a>
        )}
        <Link to={affiliatePaths.extension} className={buttonClass("plain")}>
          How to install
        </Link>
      </div>
    </section>
  );
}
