/*
 * Advertises the product extension on the seller dashboard, with its latest version, a list of new
 * features, a download link and a link to the installation guide. The version and the feature list
 * come from the shared affiliate modules, so a new release needs no edit here. The section is
 * hidden on small screens by CSS alone, which means it still mounts there and its hooks still run.
 */
import { Download } from "lucide-react";
import { Link } from "react-router";
import { archiveOf, PRODUCT_EXTENSION } from "../../affiliate/extensions";
import { useLatestVersion } from "../../affiliate/versions";
import { EXTENSION_WHATS_NEW } from "../../affiliate/whats-new";
import { LogoMark } from "../../base/Logo";
import { useLang } from "../../base/lang";
import { affiliatePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";

/** Introduces the browser extension that copies listings from other sites. Phones can't use it. */
export function ExtensionPromo() {
  // The helper t takes the two languages as separate arguments, while say takes a ready pair, such
  // as the titles in EXTENSION_WHATS_NEW. The English title also serves as the React key in that
  // list, so it has to be unique among the entries.
  const { t, say } = useLang();
  // While there is no version, both the badge and the download link are left out. The text and the
  // link to the installation guide stay, so the section still makes sense without them.
  const version = useLatestVersion(PRODUCT_EXTENSION);
  return (
    <section className="mt-6 flex flex-wrap max-md:hidden items-start gap-4 rounded-card bg-[#5b21b6] p-4 text-white md:p-6">
      <LogoMark size={48} className="shrink-0" />
      <div className="min-w-0 grow basis-72">
        <h2 className="flex flex-wrap items-center gap-2 text-lg">
          {t("List products from any website", "যেকোনো ওয়েবসাইট থেকে পণ্য যোগ করুন")}
          {version && (
            <span className="rounded-full bg-white px-2 py-0.5 text-[#5b21b6] text-xs">
              {t(`New · v${version}`, `নতুন · v${version}`)}
            </span>
          )}
        </h2>
        <p className="mt-1 max-w-3xl text-sm">
          {t(
            "The Zemora Chrome extension copies photos, title, price and details from Amazon Japan, Rakuten, Yahoo! Shopping, Mercari or any shop into a Zem Shop product or Zem Auction lot — as a draft or straight to review. Item in Japan? List the lot in yen; bidders see it in Taka.",
            "Amazon Japan, Rakuten, Yahoo! Shopping, Mercari বা যেকোনো শপ থেকে ছবি, নাম, দাম ও তথ্য কপি করে Zem Shop-এর পণ্য বা Zem Auction-এর লট বানায় Zemora-র Chrome এক্সটেনশন। ড্রাফট রাখতে পারেন, সরাসরি জমাও দিতে পারেন। পণ্য জাপানে? দাম ইয়েনে দিন, বিডাররা টাকায় দেখবেন।",
          )}
        </p>
        <ul className="mt-3 flex flex-wrap gap-1.5">
          {EXTENSION_WHATS_NEW.map(({ title }) => (
            <li key={title.en} className="rounded-full bg-white/15 px-2.5 py-1 text-xs">
              {say(title)}
            </li>
          ))}
        </ul>
        <p className="mt-3 text-xs">
          {t(
            "Already installed? Download again, replace the folder’s files and press reload in chrome://extensions.",
            "আগেই ইনস্টল করেছেন? আবার ডাউনলোড করে ফোল্ডারের ফাইলগুলো বদলান, তারপর chrome://extensions-এ রিলোড চাপুন।",
          )}
        </p>
      </div>
      <div className="flex flex-wrap gap-2">
        {version && (
          <a href={archiveOf(PRODUCT_EXTENSION)} download className={buttonClass("shop")}>
            <Download size={18} aria-hidden="true" />
            {t("Download", "ডাউনলোড করুন")}
          </a>
        )}
        <Link to={affiliatePaths.extension} className={buttonClass("plain")}>
          {t("How to install", "ইনস্টল করার নিয়ম")}
        </Link>
      </div>
    </section>
  );
}
