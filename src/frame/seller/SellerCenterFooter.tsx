import { mainSiteUrl } from "../../base/app-links";
import { useLang } from "../../base/lang";
import { sellerPaths, sitePaths } from "../../base/paths";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";

/** The footer of the seller host; its links open the main site. */
export function SellerCenterFooter() {
  const { t } = useLang();
  // The paths also serve as React keys, so no two entries may share one.
  const links = [
    { name: PRODUCT_DOMAIN, path: "/" },
    { name: t("Help Center", "হেল্প সেন্টার"), path: sitePaths.help },
    { name: t("Seller terms", "বিক্রেতার শর্ত"), path: sellerPaths.terms },
    { name: t("Prohibited items", "নিষিদ্ধ পণ্য"), path: sitePaths.prohibited },
    { name: t("Contact", "যোগাযোগ"), path: sitePaths.contact },
  ];
  // The year is read at each render. An empty trade name is filtered out before joining, so no
  // separator is left hanging after the first part.
  return (
    <footer className="border-line border-t bg-alt">
      <div className="mx-auto flex max-w-content flex-col gap-x-8 gap-y-2 px-4 py-5 text-muted text-sm md:flex-row md:items-center md:justify-between">
        <p>
          {[`© ${new Date().getFullYear()} Zemora Seller Center`, OPERATOR_DETAILS.tradeName]
            .filter(Boolean)
            .join(" · ")}
        </p>
        <ul className="flex flex-wrap gap-x-5">
          {links.map(({ name, path }) => (
            <li key={path}>
              <a
                href={mainSiteUrl(path)}
                className="inline-flex min-h-11 items-center hover:text-ink hover:underline"
              >
                {name}
              </a>
            </li>
          ))}
        </ul>
      </div>
    </footer>
  );
}
