/*
 * Collects the prices of an auction, its end, its automatic extension and its relisting. The
 * controls are bound to the shared form, including the two flags that open the optional prices, so
 * code elsewhere that holds the form can open those sections too. The end is chosen as a number of
 * days and an hour; the dates on the screen are only labels worked out from them. The one local
 * state is the moment from which those dates are counted.
 */
import { ChevronDown, ChevronRight, CircleDot } from "lucide-react";
import { type ReactNode, useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { formatShortBengaliDate, formatShortDate } from "../../lib/dhaka-dates";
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

/**
 * Needs the form object of the whole listing, since the errors and values of these fields are kept
 * there and not in this section.
 */
export function LotPriceSection({ form }: { form: ListingForm }) {
  const { t, say } = useLang();
  // `hasBuyNow` and `hasReserve` say only whether a section is open. The prices are separate
  // values, so closing a section doesn't clear what was typed.
  const { hasBuyNow, hasReserve, autoExtend } = form.values;
  return (
    <ListingSection title={t("Price and listing period", "দাম ও নিলামের সময়")}>
      <SalesFormat />
      <AmountField
        {...form.bind("startingBidBdt")}
        label={t("Starting price (BDT)", "শুরুর দাম (টাকা)")}
        optional={false}
        hint={say(STARTING_BID_HINT)}
        placeholder={t("e.g. 1000", "যেমন 1000")}
      />
      <Fold
        title={t("Set a buy-it-now price", "এখনই কেনার দাম দিন")}
        open={hasBuyNow}
        onToggle={(open) => form.change({ hasBuyNow: open })}
      >
        <AmountField
          {...form.bind("buyNowPriceBdt")}
          label={t("Buy-it-now price (BDT)", "এখনই কেনার দাম (টাকা)")}
          optional
          hint={say(BUY_NOW_HINT)}
          placeholder={t("e.g. 15000", "যেমন 15000")}
        />
      </Fold>
      <EndOfListing form={form} />
      <div className="rounded-card border border-line px-4 pb-3">
        <Checkbox
          checked={autoExtend}
          onChange={(autoExtend) => form.change({ autoExtend })}
          hint={say(AUTO_EXTEND_HINT)}
        >
          <b>{say(AUTO_EXTEND_LABEL)}</b>
        </Checkbox>
      </div>
      <Select
        {...form.bind("autoRelistTimes")}
        label={t("Automatic relisting", "নিজে থেকে আবার দেওয়া")}
        optional
        hint={say(AUTO_RELIST_HINT)}
        options={AUTO_RELIST_CHOICES.map((times) => [
          times,
          times
            ? t(`Relist up to ${counted(times, "time")}`, `সর্বোচ্চ ${times} বার আবার দিন`)
            : t("Do not relist", "আবার দেবেন না"),
        ])}
      />
      <Fold
        title={t("Options (reserve price)", "আরও অপশন (রিজার্ভ দাম)")}
        open={hasReserve}
        onToggle={(open) => form.change({ hasReserve: open })}
      >
        <AmountField
          {...form.bind("reservePriceBdt")}
          label={t("Reserve price (BDT)", "রিজার্ভ দাম (টাকা)")}
          optional
          hint={say(RESERVE_HINT)}
          placeholder={t("Hidden from bidders", "বিডাররা দেখবেন না")}
        />
      </Fold>
    </ListingSection>
  );
}

/**
 * The auction box is a plain marker and not a control, because this form makes auctions only. The
 * other box is a link that leaves the form for the page of a new shop product.
 */
function SalesFormat() {
  const { t } = useLang();
  return (
    <div>
      <p className="mb-1.5 font-semibold text-sm">{t("Sales format", "কীভাবে বিক্রি করবেন")}</p>
      <div className="grid grid-cols-1 gap-2 sm:grid-cols-2">
        <div className="flex items-center gap-3 rounded-card border border-action p-3 font-semibold ring-1 ring-action">
          <CircleDot size={20} aria-hidden="true" />
          {t("Auction", "নিলাম")}
        </div>
        <Link
          to={sellerPaths.newProduct}
          className="rounded-card border border-line-strong p-3 text-sm hover:bg-alt"
        >
          <b className="block text-base">{t("Fixed price", "নির্দিষ্ট দাম")}</b>
          {t("Sell at a set price on Zem Shop ›", "Zem Shop-এ নির্দিষ্ট দামে বিক্রি করুন ›")}
        </Link>
      </div>
    </div>
  );
}

/**
 * The open state belongs to the caller. That lets the listing flow open a section from outside
 * when the price in it has an error.
 */
type FoldProps = {
  title: string;
  open: boolean;
  /**
   * Receives the wanted state, the opposite of the current one. Nothing moves until the caller
   * passes it back as `open`.
   */
  onToggle: (open: boolean) => void;
  /**
   * Taken out of the page while the section is closed, so the children must keep their values
   * outside themselves, as the bound fields do with the form.
   */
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

/**
 * Offers the end as two lists, one for the date and one for the hour. They depend on each other:
 * the date labels are worked out with the chosen hour.
 */
function EndOfListing({ form }: { form: ListingForm }) {
  const { bn, t } = useLang();
  // These are what the form stores, a length in days and an hour in Bangladesh time, and never a
  // finished date.
  const { durationDays, endHourBst } = form.values;
  // Chosen once for the whole list, so the dates match the language of the words around them.
  const formatDate = bn ? formatShortBengaliDate : formatShortDate;
  // Fixed, so that the dates don't change while the seller chooses one.
  const [openedAt] = useState(Date.now);
  // Pairs the stored number of days with a readable label. A count of 3, for example, stays 3 in
  // the form, while the seller reads the closing date followed by the length in brackets.
  const days = AUCTION_DURATION_OPTIONS.map((count) => {
    // Uses the fixed opening time together with the current hour, so another hour refreshes the
    // labels while the mere passing of time doesn't.
    const end = formatDate(auctionClosesAt(openedAt, count, endHourBst));
    return [count, t(`${end} (${counted(count, "day")})`, `${end} (${count} দিন)`)] as const;
  });
  // The label names the time zone because a seller may be elsewhere, for instance in Japan, and
  // could take the hour for local time.
  const hours = AUCTION_END_HOUR_OPTIONS.map(
    (hour) =>
      [
        hour,
        t(`${formatHourBst(hour)} (Bangladesh time)`, `${formatHourBst(hour)} (বাংলাদেশ সময়)`),
      ] as const,
  );
  return (
    <FieldGroup label={t("End date and time", "কবে, কখন শেষ হবে")} optional={false}>
      <div className="grid grid-cols-1 gap-2 sm:grid-cols-2 sm:gap-4">
        <Select
          {...form.bind("durationDays")}
          aria-label={t("End date", "শেষের দিন")}
          options={days}
        />
        <Select
          {...form.bind("endHourBst")}
          aria-label={t("End time (Bangladesh time)", "শেষের সময় (বাংলাদেশ সময়)")}
          options={hours}
        />
      </div>
      <p className="mt-1.5 text-muted text-sm">
        {t(
          `Length: ${counted(durationDays, "day")}. Most lots go live within a minute of submitting (automatic check); the clock starts when it goes live, so a review never shortens your auction.`,
          `নিলাম চলবে ${durationDays} দিন। বেশিরভাগ লট জমা দেওয়ার এক মিনিটের মধ্যেই নিলামে ওঠে। তখন থেকেই দিন গোনা হয়, তাই আপনার নিলাম ছোট হবে না।`,
        )}
      </p>
    </FieldGroup>
  );
}
