/*
 * Renders a fixed panel that invites sellers to join, with the offer in words and two router links
 * beside it: one to the selling page and one to the page of tools and the browser extension. It
 * takes no props, loads nothing and keeps no state. The language hook is its one varying input, so
 * the panel changes only when the visitor's language does.
 */
import { ArrowRight, Store } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { affiliatePaths, shopPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";

/**
 * The id on the section is a fragment target, so a link that ends in that hash stops scrolling
 * here if the id is renamed.
 */
export function SellerInvitation() {
  // Both languages are passed at the call, so a changed text needs its pair changed with it.
  const { t } = useLang();
  // Below the lg width the links wrap in a row under the text; from lg they stack in a column of
  // their own.
  return (
    <section
      id="sell-on-zemora"
      className="mx-auto w-full max-w-content px-4 py-7 md:px-6 md:py-10"
    >
      <div className="grid gap-5 rounded-card bg-ink p-5 text-white md:p-8 lg:grid-cols-[minmax(0,1fr)_auto] lg:items-center lg:gap-12">
        <div>
          <p className="flex items-center gap-2 font-semibold text-shop text-sm">
            <Store size={18} aria-hidden="true" />
            {t("For sellers", "বিক্রেতাদের জন্য")}
          </p>
          <h2 className="mt-2 text-lg md:text-xl">
            {t(
              "Have Japanese stock? Sell it on Zemora.",
              "জাপানি পণ্যের স্টক আছে? Zemora-এ বিক্রি করুন।",
            )}
          </h2>
          <p className="mt-2 max-w-3xl text-white/75 max-md:text-sm">
            {t(
              "Are you an importer, collector or Japan-based seller? List ready stock on Zem Shop or create lots on Zem Auction. Upload from Excel, import from any website with the Zemora Chrome extension, run discounts, chat with buyers and track payouts in Seller Center.",
              "আপনি কি জাপানি পণ্য আমদানি করেন, সংগ্রহ করেন বা জাপান থেকে বিক্রি করেন? Zem Shop-এ রেডি স্টক দিন, অথবা Zem Auction-এ লট। Excel বা যেকোনো ওয়েবসাইট থেকে পণ্য আপলোড, ছাড়, ক্রেতার সাথে মেসেজ আর টাকার হিসাব, সব Seller Center-এ।",
            )}
          </p>
        </div>
        <div className="flex flex-wrap gap-3 lg:flex-col">
          <Link to={shopPaths.sell} className={buttonClass("shop")}>
            {t("Apply to sell", "বিক্রেতা হতে আবেদন")}
            <ArrowRight size={18} aria-hidden="true" />
          </Link>
          <Link
            to={affiliatePaths.extension}
            className="inline-flex min-h-11 items-center justify-center rounded-card border border-white/30 px-5 font-semibold hover:bg-white/10"
          >
            {t("Seller Tools & Chrome Extension", "বিক্রেতার টুলস ও Chrome এক্সটেনশন")}
          </Link>
        </div>
      </div>
    </section>
  );
}
