/*
 * Takes a higher maximum as typed text and sends it to the back end, which decides whether it
 * applies at once or needs a larger deposit first. The text is parsed only on submission, and the
 * lowest useful raise is merely a placeholder, not a check. Refusals and confirmations both come
 * out of the shared `step`, which the page displays.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import { toBengaliDigits } from "../../lib/numbers";
import { parseTypedYen } from "../../lib/typed-numbers";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { AmountField } from "../../widgets/AmountField";
import { BusyButton } from "../../widgets/BusyButton";
import type { BidRequest } from "../bid-request";
import { lowestRaiseJpy } from "../bid-steps";
import { raiseBidRequestMax } from "../change-bid-request";
import type { BidStep } from "../use-bid-step";

/** The form to raise the maximum bid. */
export function RaiseMax({ bid, step }: { bid: BidRequest; step: BidStep }) {
  const { t } = useLang();
  // Only shown in the hint. The deposit itself comes from the request, so the percentage plays no
  // part in a calculation here.
  const { depositPct } = useMasterPricing().pricing.bid;
  const [typed, setTyped] = useState("");
  const deposit = formatTakaRounded(bid.depositBdt);

  async function raise(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // The back end explains what is wrong with an unclear price.
    const maxBidJpy = parseTypedYen(typed) ?? 0;
    const max = formatYenRounded(maxBidJpy);
    // An answer without `addBdt` counts as 0, which means the raise already applies.
    const isRaised = await step.take(
      () => raiseBidRequestMax(bid.id, maxBidJpy),
      ({ addBdt = 0 }) => {
        const more = formatTakaRounded(addBdt);
        // Above 0 the new maximum isn't in force yet: it waits for the additional deposit, so the
        // text must not say that the bid was raised.
        return addBdt > 0
          ? {
              en: `Add ${more} to your deposit, and your max becomes ${max}.`,
              bn: `ডিপোজিটে আরও ${more} যোগ করলে আপনার ম্যাক্স ${max} হবে।`,
            }
          : { en: `Max bid raised to ${max}.`, bn: `ম্যাক্স বিড বাড়িয়ে ${max} করা হয়েছে।` };
      },
    );
    // Only a successful step empties the field. A refused entry stays, so the customer can correct
    // it.
    if (isRaised) setTyped("");
  }

  return (
    <form onSubmit={raise}>
      <AmountField
        label={t("Raise your max bid", "ম্যাক্স বিড বাড়ান")}
        hint={
          bid.depositPaid
            ? t(
                `Your ${deposit} deposit (${depositPct}% of your max bid) covers a higher max up to a point — if you go above it, we'll tell you how much to add.`,
                `আপনার ${deposit} ডিপোজিটে (ম্যাক্স বিডের ${toBengaliDigits(depositPct)}%) ম্যাক্স কিছুটা বাড়ানো যায় — এর বেশি চাইলে আর কত দিতে হবে জানাব।`,
              )
            : t("The deposit is updated to match.", "ডিপোজিট সেই অনুযায়ী বদলাবে।")
        }
        currency="yen"
        placeholder={`${t("At least", "কমপক্ষে")} ${formatYenRounded(lowestRaiseJpy(bid))}`}
        value={typed}
        onChange={setTyped}
        beside={
          <BusyButton type="submit" busy={step.busy} disabled={!typed.trim()} color="auction">
            {t("Raise", "বাড়ান")}
          </BusyButton>
        }
      />
    </form>
  );
}
