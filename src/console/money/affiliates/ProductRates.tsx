/*
 * Manages percentages for single products: NewRate sets one from a pasted link, and RateLine
 * changes or removes one already in the list. Both send the rate they believe is current along
 * with the new one, so that a colleague's change made in the meantime can be reported back instead
 * of being overwritten unseen. The reader then chooses between the two values and saves again.
 * Fields and buttons work for the master admin; other staff can read and search.
 */
import { type FormEvent, useState } from "react";
import { loadAffiliateFacts } from "../../../affiliate/call-affiliate";
import type { ProductRate } from "../../../affiliate/operations";
import {
  PRODUCT_KIND_LABELS,
  parseProductKey,
  productKeyFromUrl,
  productKeyToPath,
} from "../../../affiliate/product-key";
import { parseRatePct } from "../../../affiliate/rates";
import { shopPaths } from "../../../base/paths";
import { useRecordForm } from "../../../base/use-record-form";
import type { EditConflicts } from "../../../lib/edit-conflicts";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { latinDigits, numberText } from "../../../lib/numbers";
import { formatDateTime } from "../../../lib/time-text";
import { parseTypedNumber } from "../../../lib/typed-numbers";
import { comparable, counted } from "../../../lib/words";
import { MAIN_SITE_ORIGIN } from "../../../platform/settings";
import { useAdminContext } from "../../../staff/context";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextField } from "../../../widgets/TextField";
import type { AffiliateDesk } from "./use-affiliate-desk";

/**
 * A key that can't be parsed gives an empty label, so the line still renders.
 */
const kindOf = (key: string): string => {
  const product = parseProductKey(key);
  return product ? PRODUCT_KIND_LABELS[product.kind] : "";
};

/** Rates for single products. They override the category's rate. */
export function ProductRates(desk: AffiliateDesk) {
  const [search, setSearch] = useState("");
  const { rates } = desk.overview;
  // Search text and rows go through the same comparable function, so they are matched in the same
  // form. An empty search is contained in every text and shows the whole list.
  const wanted = comparable(search.trim());
  // filter returns a new array, so the sort, newest change first, doesn't reorder the shared
  // overview.
  const found = rates
    .filter(({ title, key }) => comparable(`${title} ${key}`).includes(wanted))
    .sort((a, b) => b.updatedAtMs - a.updatedAtMs);
  // The heading counts all rates, not just those found, and the empty text tells "nothing matches"
  // from "nothing set yet".
  return (
    <>
      <NewRate {...desk} />
      <AdminCard className="grid grid-cols-1 gap-3 p-4">
        <div className="flex flex-wrap items-center gap-3">
          <h2 className="grow font-body text-base text-console-heading">
            {counted(rates.length, "product")} with their own %
          </h2>
          <QueueSearch q={search} onQ={setSearch} placeholder="Search" />
        </div>
        {found.length === 0 && (
          <p>{rates.length > 0 ? "No product found." : "No product has its own % yet."}</p>
        )}
        <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
          {found.map((rate) => (
            <li key={rate.key} className="py-3">
              <RateLine rate={rate} {...desk} />
            </li>
          ))}
        </ul>
      </AdminCard>
    </>
  );
}

/**
 * The product key is worked out from the link on each render, so the hint under the fields and the
 * save use the same product.
 */
function NewRate({ overview: { rates }, busy, act }: AffiliateDesk) {
  const { isMaster } = useAdminContext();
  const [link, setLink] = useState("");
  const [typedPct, setTypedPct] = useState("");
  const key = productKeyFromUrl(link);
  const pct = parseRatePct(parseTypedNumber(typedPct));
  const current = rates.find((rate) => rate.key === key);
  /** A rate that a colleague has set since the list was loaded. */
  const [meanwhile, setMeanwhile] = useState<EditConflicts | null>(null);
  // The colleague's rate that the reader has been shown. It is newer than the loaded list and so
  // goes first as the "before" of the next save.
  const [seenPct, setSeenPct] = useState<number | null>(null);
  const save = async (event: FormEvent) => {
    event.preventDefault();
    // Also narrows both values for the call below. The check on pct is against null, because 0 is
    // a valid rate.
    if (!key || pct === null) return;
    // Say the list has 5, a colleague has set 8 and 10 is typed. The first save sends before 5 and
    // comes back with the conflict. Once the reader has decided, seenPct is 8, so the next save
    // sends before 8. A product with no rate sends null.
    const before = seenPct ?? current?.pct ?? null;
    const saved = await act(
      { action: "setRate", key, pct, before },
      `Saved: ${pct}% for that product.`,
    );
    // Shows a new conflict or clears the old one. seenPct served this one attempt and is dropped.
    setMeanwhile((!saved.ok && saved.meanwhile) || null);
    setSeenPct(null);
    // On failure the link and the percentage stay in the form for another try.
    if (!saved.ok) return;
    setLink("");
    setTypedPct("");
  };
  return (
    <AdminCard>
      <form onSubmit={save} className="grid grid-cols-1 gap-3">
        <h2 className="font-body text-base text-console-heading">Set a product's %</h2>
        <p className="text-console-muted">
          Paste the product link from the website (Zem Shop, Rudar'u Rovad or Zem Auction). A
          product’s own % here wins over its category’s (Category rates). The % is taken from the
          item price — never delivery or fees.
        </p>
        {!isMaster && <p>Only the master admin can change commission rates.</p>}
        <div className="grid gap-3 sm:grid-cols-[minmax(0,1fr)_7rem_auto] sm:items-end">
          <TextField
            label="Product link"
            placeholder={`${MAIN_SITE_ORIGIN}${shopPaths.product("…")}`}
            disabled={!isMaster}
            value={link}
            onChange={(text) => {
              // A conflict belongs to the product it was reported for, so a new link must clear
              // both it and the rate seen with it.
              setLink(text);
              setMeanwhile(null);
              setSeenPct(null);
            }}
          />
          <TextField
            label="%"
            inputMode="decimal"
            clean={numberText}
            placeholder="5"
            disabled={!isMaster}
            value={typedPct}
            onChange={setTypedPct}
          />
          <BusyButton
            type="submit"
            busy={busy}
            disabled={!isMaster || !key || pct === null}
            look={BUTTON_PRIMARY_CLASS}
          >
            Save %
          </BusyButton>
        </div>
        {link.trim() !== "" &&
          (key ? (
            <p>
              {kindOf(key)} · {key}
              {current && ` · now ${current.pct}%, set by ${current.by || "—"}`}
            </p>
          ) : (
            <p role="alert" className="font-medium text-live">
              That is not a Zemora product link.
            </p>
          ))}
        <ChangedByColleague
          form={{
            meanwhile,
            // Either choice records the colleague's rate as seen. Keeping one's own leaves the
            // typed text alone; otherwise the colleague's value replaces it. Nothing is sent until
            // Save is pressed.
            decide({ value }, staysMine) {
              setMeanwhile(null);
              setSeenPct(Number(value));
              if (!staysMine) setTypedPct(String(value));
            },
          }}
          names={{ pct: "%" }}
        />
      </form>
    </AdminCard>
  );
}

/** Says which rate the product has after its own one was removed. */
async function removedText(key: string): Promise<string> {
  // If the lookup fails or has no rate for this key, the text simply leaves out the number. The
  // check is against undefined, so a rate of 0 is still named.
  const facts = await loadAffiliateFacts([key]);
  const pct = facts.ok ? facts.data.rates[key] : undefined;
  return pct === undefined
    ? "Removed — its category’s % holds now."
    : `Removed — its category’s ${pct}% holds now.`;
}

function RateLine({ rate, busy, act }: AffiliateDesk & { rate: ProductRate }) {
  const { isMaster } = useAdminContext();
  const { key, title, imageUrl, by, updatedAtMs } = rate;
  // Starts as the stored number and becomes text once somebody types, hence the two types.
  const form = useRecordForm<{ pct: string | number }>({ pct: rate.pct }, `rate ${key}`);
  const pct = parseRatePct(form.typed.pct);
  // Takes the rate as an argument because the button has already ruled out null. "before" comes
  // from the form's earlier value: 5 changed to 7 sends pct 7 and before 5.
  const save = (changed: number) =>
    form.save(({ was }) =>
      act({ action: "setRate", key, pct: changed, before: Number(was.pct) }, `Saved: ${changed}%.`),
    );
  // Save appears only when the text was changed, can be read and gives a rate other than the
  // stored one. Remove hands act a function, not a finished text, because the category's rate can
  // be looked up only after the product's own one is gone.
  return (
    <div className="flex flex-wrap items-center gap-3">
      {imageUrl ? (
        <img src={imageUrl} alt="" className="size-11 shrink-0 rounded-md object-cover" />
      ) : (
        <span className="size-11 shrink-0 rounded-md bg-image-surface" />
      )}
      <div className="min-w-0 grow basis-48">
        <a
          href={productKeyToPath(key)}
          target="_blank"
          rel="noopener noreferrer"
          className="underline hover:no-underline"
        >
          {title || key}
        </a>
        <p className="text-console-muted">
          {kindOf(key)} · set by {by || "—"} · {formatDateTime(updatedAtMs)}
        </p>
      </div>
      <TextField
        inputMode="decimal"
        aria-label={`% of ${title || key}`}
        disabled={!isMaster}
        value={String(form.typed.pct ?? "")}
        clean={latinDigits}
        onChange={(text) => form.change({ pct: text })}
        after="%"
        className="w-24 [&_input]:text-right [&_input]:tabular-nums"
      />
      {isMaster && form.isChanged && pct !== null && pct !== rate.pct && (
        <ActionButton disabled={busy} onClick={() => save(pct)}>
          Save
        </ActionButton>
      )}
      {isMaster && (
        <ActionButton
          disabled={busy}
          aria-label={`Remove the % of ${title || key}`}
          onClick={() => act({ action: "removeRate", key }, () => removedText(key))}
        >
          Remove
        </ActionButton>
      )}
      <ChangedByColleague form={form} names={{ pct: "%" }} />
    </div>
  );
}
