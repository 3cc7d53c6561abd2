/*
 * Takes an auction link and an optional kind of item, and passes them to the caller as a "list"
 * step. The caller performs the step and shows its result; this form only needs to know whether it
 * succeeded, to decide if the link can be cleared.
 */
import { type FormEvent, useState } from "react";
import { auctionPaths } from "../../../../base/paths";
import type { LiveLotStep } from "../../../../japan-bids/operations";
import { useBusy } from "../../../../lib/hooks";
import { hostOf } from "../../../../lib/links";
import { MAIN_SITE_ORIGIN } from "../../../../platform/settings";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../../../../pricing/categories";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Select } from "../../../../widgets/Select";
import { TextField } from "../../../../widgets/TextField";

/**
 * Handed over together with the step, for the caller to show if the listing succeeds.
 */
const LISTED = `Listed — it is live on ${hostOf(MAIN_SITE_ORIGIN)}${auctionPaths.japan}.`;

/**
 * Must resolve to true only on success, because the form clears the link on that answer.
 */
type ListLotFormProps = { onList: (step: LiveLotStep, done: string) => Promise<boolean> };

/** Lists a lot for customers to bid on. */
export function ListLotForm({ onList }: ListLotFormProps) {
  const { busy, run } = useBusy();
  const [link, setLink] = useState("");
  // Empty means that the kind is to be taken from the title. It is kept after a listing, so
  // several lots of one kind can be added in a row.
  const [category, setCategory] = useState("");
  // The trimmed link is both what gets sent and what enables the button, so a field of spaces
  // counts as empty.
  const url = link.trim();

  function submit(event: FormEvent) {
    event.preventDefault();
    if (!url) return;
    run(async () => {
      // After a failure the link stays in the field, ready to be corrected or tried again.
      if (await onList({ action: "list", url, category }, LISTED)) setLink("");
    });
  }

  return (
    <form onSubmit={submit} className="flex flex-wrap gap-2">
      <TextField
        inputMode="url"
        autoComplete="off"
        aria-label="Auction link"
        placeholder="Paste a Yahoo! Auctions or Mercari auction link (2+ hours left)"
        value={link}
        readOnly={busy}
        onChange={setLink}
        className="min-w-0 flex-1 basis-80"
      />
      <Select
        aria-label="Kind of item"
        value={category}
        onChange={setCategory}
        className="min-w-0 sm:w-52"
        options={[
          ["", "Kind: auto from title"],
          ...PRICING_CATEGORIES.map((key) => [key, pricingCategoryLabel(key)] as const),
        ]}
      />
      <BusyButton type="submit" busy={busy} disabled={!url} look={BUTTON_PRIMARY_CLASS}>
        List on Zem Bid
      </BusyButton>
    </form>
  );
}
