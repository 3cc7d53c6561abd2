import { ChevronDown, ChevronRight, CircleDot } from "lucide-react";
import { type ReactNode, useState } from "react";
import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import { formatShortDate } from "../../lib/dhaka-dates";
import { counted } from "../../lib/words";
import { AmountField } from "../../widgets/AmountField";
import { Checkbox } from "../../widgets/Checkbox";
import { FieldGroup } from "../../widgets/Field";
import { Select } from "../../widgets/Select";
import {
  AUCTION_DURATION_OPTIONS,
  AUCTION_END_HOUR_OPTIONS,
  auctionClosesAt,
  formatHourBst,
} from "../auction-schedule";
import { ListingSection } from "./ListingSection";
import { AUTO_RELIST_CHOICES } from "./listing-form";
import {
  AUTO_EXTEND_HINT,
  AUTO_EXTEND_LABEL,
  AUTO_RELIST_HINT,
  BUY_NOW_HINT,
  RESERVE_HINT,
  STARTING_BID_HINT,
} from "./listing-texts";
import type { ListingForm } from "./use-listing-form";

const RELIST_CHOICES = AUTO_RELIST_CHOICES.map(
  (times) => [times, times ? `Relist up to ${counted(times, "time")}` : "Do not relist"] as const,
);

export function LotPriceSection({ form }: { form: ListingForm }) {
  const { hasBuyNow, hasReserve, autoExtend } = form.values;
  return (
    <ListingSection title="Price and listing period">
      <SalesFormat />
      <AmountField
        {...form.bind("startingBidBdt")}
        label="Starting price (BDT)"
        optional={false}
        hint={STARTING_BID_HINT}
        placeholder="e.g. 1000"
      />
      <Fold
        title="Set a buy-it-now price"
        open={hasBuyNow}
        onToggle={(open) => form.change({ hasBuyNow: open })}
      >
        <AmountField
          {...form.bind("buyNowPriceBdt")}
          label="Buy-it-now price (BDT)"
          optional
          hint={BUY_NOW_HINT}
          placeholder="e.g. 15000"
        />
      </Fold>
      <EndOfListing form={form} />
      <div className="rounded-card border border-line px-4 pb-3">
        <Checkbox
          checked={autoExtend}
          onChange={(autoExtend) => form.change({ autoExtend })}
          hint={AUTO_EXTEND_HINT}
        >
          <b>{AUTO_EXTEND_LABEL}</b>
        </Checkbox>
      </div>
      <Select
        {...form.bind("autoRelistTimes")}
        label="Automatic relisting"
        optional
        hint={AUTO_RELIST_HINT}
        options={RELIST_CHOICES}
      />
      <Fold
        title="Options (reserve price)"
        open={hasReserve}
        onToggle={(open) => form.change({ hasReserve: open })}
      >
        <AmountField
          {...form.bind("reservePriceBdt")}
          label="Reserve price (BDT)"
          optional
          hint={RESERVE_HINT}
          placeholder="Hidden from bidders"
        />
      </Fold>
    </ListingSection>
  );
}

const SalesFormat = () => (
  <div>
    <p className="mb-1.5 font-semibold text-sm">Sales format</p>
    <div className="grid grid-cols-1 gap-2 sm:grid-cols-2">
      <div className="flex items-center gap-3 rounded-card border border-action p-3 font-semibold ring-1 ring-action">
        <CircleDot size={20} aria-hidden="true" />
        Auction
      </div>
      <Link
        to={sellerPaths.newProduct}
        className="rounded-card border border-line-strong p-3 text-sm hover:bg-alt"
      >
        <b className="block text-base">Fixed price</b>
        Sell at a set price on Zem Shop ›
      </Link>
    </div>
  </div>
);

type FoldProps = {
  title: string;
  open: boolean;
  onToggle: (open: boolean) => void;
  children: ReactNode;
};

/** A collapsible section for rarely used options. Typed values are kept when it closes. */
const Fold = ({ title, open, onToggle, children }: FoldProps) => (
  <div>
    <button
      type="button"
      aria-expanded={open}
      onClick={() => onToggle(!open)}
      className="inline-flex min-h-11 items-center gap-2 font-semibold text-sm hover:underline"
    >
      {open ? (
        <ChevronDown size={18} aria-hidden="true" />
      ) : (
        <ChevronRight size={18} aria-hidden="true" />
      )}
      {title}
    </button>
    {open && <div className="mt-2 border-line border-l-2 pl-4">{children}</div>}
  </div>
);

function EndOfListing({ form }: { form: ListingForm }) {
  const { durationDays, endHourBst } = form.values;
  // Fixed, so that the dates don't change while the seller chooses one.
  const [openedAt] = useState(Date.now);
  const days = AUCTION_DURATION_OPTIONS.map((count) => {
    const end = formatShortDate(auctionClosesAt(openedAt, count, endHourBst));
    return [count, `${end} (${counted(count, "day")})`] as const;
  });
  const hours = AUCTION_END_HOUR_OPTIONS.map(
    (hour) => [hour, `${formatHourBst(hour)} (Bangladesh time)`] as const,
  );
  return (
    <FieldGroup label="End date and time" optional={false}>
      <div className="grid grid-cols-1 gap-2 sm:grid-cols-2 sm:gap-4">
        <Select {...form.bind("durationDays")} aria-label="End date" options={days} />
        <Select
          {...form.bind("endHourBst")}
          aria-label="End time (Bangladesh time)"
          options={hours}
        />
      </div>
      <p className="mt-1.5 text-muted text-sm">
        Length: {counted(durationDays, "day")}. Most lots go live within a minute of submitting
        (automatic check); the clock starts when it goes live, so a review never shortens your
        auction.
      </p>
    </FieldGroup>
  );
}
