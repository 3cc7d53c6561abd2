import { type FormEvent, useState } from "react";
import { auctionPaths } from "../../../../base/paths";
import type { LiveLotStep } from "../../../../japan-bids/operations";
import { useBusy } from "../../../../lib/hooks";
import { hostOf } from "../../../../lib/links";
import { MAIN_SITE_ORIGIN } from "../../../../platform/settings";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../../../../pricing/categories";
import { BUTTON_PRIMARY_CLASS, INPUT_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";

const LISTED = `Listed — it is live on ${hostOf(MAIN_SITE_ORIGIN)}${auctionPaths.japan}.`;

type ListLotFormProps = { onList: (step: LiveLotStep, done: string) => Promise<boolean> };

/** Lists a lot for customers to bid on. */
export function ListLotForm({ onList }: ListLotFormProps) {
  const { busy, run } = useBusy();
  const [link, setLink] = useState("");
  const [category, setCategory] = useState("");
  const url = link.trim();

  function submit(event: FormEvent) {
    event.preventDefault();
    if (!url) return;
    run(async () => {
      if (await onList({ action: "list", url, category }, LISTED)) setLink("");
    });
  }

  return (
    <form onSubmit={submit} className="flex flex-wrap gap-2">
      <input
        type="text"
        inputMode="url"
        autoComplete="off"
        aria-label="Auction link"
        placeholder="Paste a Yahoo! Auctions or Mercari auction link (2+ hours left)"
        value={link}
        readOnly={busy}
        onChange={({ target }) => setLink(target.value)}
        className={`${INPUT_CLASS} min-w-0 flex-1 basis-80`}
      />
      <select
        aria-label="Kind of item"
        value={category}
        onChange={({ target }) => setCategory(target.value)}
        className={`${INPUT_CLASS} min-w-0 sm:w-52!`}
      >
        <option value="">Kind: auto from title</option>
        {PRICING_CATEGORIES.map((key) => (
          <option key={key} value={key}>
            {pricingCategoryLabel(key)}
          </option>
        ))}
      </select>
      <BusyButton type="submit" busy={busy} disabled={!url} look={BUTTON_PRIMARY_CLASS}>
        List on Zem Bid
      </BusyButton>
    </form>
  );
}
