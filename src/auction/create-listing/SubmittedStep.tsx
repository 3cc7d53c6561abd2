/*
 * Tells the seller that the listing was submitted, when bidding starts and how long it runs, and
 * offers the ways onward. It only displays the values it is given: it saves nothing and checks
 * nothing, so it must be shown only after the submission has succeeded.
 */
import { Check } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, auctionPaths } from "../../base/paths";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { formatHourBst } from "../auction-schedule";
import type { ListingFormValues } from "./listing-form";

/** Confirms that the listing was submitted. */
export function SubmittedStep({ values }: { values: ListingFormValues }) {
  const { t } = useLang();
  // The length counts from approval, as the text says, so the message gives a number of days and
  // an hour but no closing date.
  const { durationDays } = values;
  // Formatted once and used in both languages, so the two texts name the same hour. It is
  // Bangladesh time, whatever the seller's own time zone.
  const hour = formatHourBst(values.endHourBst);
  return (
    <section className="flex flex-col items-center gap-3 rounded-card border border-line bg-white px-4 py-12 text-center">
      <span className="flex size-14 items-center justify-center rounded-full bg-success-tint text-success">
        <Check size={28} role="img" aria-label="✓" />
      </span>
      <h2 className="text-lg">{t("Your listing was submitted", "আপনার লট জমা হয়েছে")}</h2>
      <p className="max-w-xl">
        {t(
          `Zemora checks every listing before it goes live. Bidding starts as soon as it is approved, and it will run for ${counted(durationDays, "day")}, ending at ${hour} Bangladesh time.`,
          `প্রতিটি লট আগে Zemora দেখে নেয়। অনুমোদন হলেই বিড শুরু হবে, চলবে ${durationDays} দিন। শেষ হবে বাংলাদেশ সময় ${hour}-এ।`,
        )}
      </p>
      <div className="mt-2 flex flex-wrap justify-center gap-2">
        <Link to={accountPaths.selling} className={buttonClass()}>
          {t("My auction listings", "আমার নিলামের লট")}
        </Link>
        {/* A normal link, because the page must reload to start with an empty form. */}
        <a href={auctionPaths.sell} className={buttonClass("plain")}>
          {t("List another item", "আরেকটি লট দিন")}
        </a>
      </div>
    </section>
  );
}
