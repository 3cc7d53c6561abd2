import { Check } from "lucide-react";
import { Link } from "react-router";
import { accountPaths, auctionPaths } from "../../base/paths";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { formatHourBst } from "../auction-schedule";
import type { ListingFormValues } from "./listing-form";

/** Confirms that the listing was submitted. */
export const SubmittedStep = ({ values }: { values: ListingFormValues }) => (
  <section className="flex flex-col items-center gap-3 rounded-card border border-line bg-white px-4 py-12 text-center">
    <span className="flex size-14 items-center justify-center rounded-full bg-success-tint text-success">
      <Check size={28} role="img" aria-label="✓" />
    </span>
    <h2 className="text-lg">Your listing was submitted</h2>
    <p className="max-w-xl">
      Zemora checks every listing before it goes live. Bidding starts as soon as it is approved, and
      it will run for {counted(values.durationDays, "day")}, ending at{" "}
      {formatHourBst(values.endHourBst)} Bangladesh time.
    </p>
    <div className="mt-2 flex flex-wrap justify-center gap-2">
      <Link to={accountPaths.selling} className={buttonClass()}>
        My auction listings
      </Link>
      {/* A normal link, because the page must reload to start with an empty form. */}
      <a href={auctionPaths.sell} className={buttonClass("plain")}>
        List another item
      </a>
    </div>
  </section>
);
