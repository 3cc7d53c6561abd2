/*
 * Collects a new item in a draft and adds it to the site. Typed fields, an item page that was read
 * and photo changes all pass through one edit function, which updates the draft by its key. Adding
 * reports the outcome to the parent, and only a success replaces the draft with a new one. The new
 * key then remounts the link field and the photo manager, so nothing of the previous item lingers
 * in them.
 */
import { memo, useRef, useState } from "react";
import { useDraftState } from "../../../base/use-draft-state";
import { extractFirstUrl } from "../../../lib/extract-first-url";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { marketplaceFromUrl } from "../../../picks/item-marketplace";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AmountField } from "../../../widgets/AmountField";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { addDailyItem } from "./change-daily-items";
import { DailyItemImageManager } from "./DailyItemImageManager";
import { DeliveryFields } from "./DeliveryFields";
import { DiscountFields } from "./DiscountFields";
import {
  CATEGORY_OPTIONS,
  CONDITION_OPTIONS,
  formPickOffer,
  isItemComplete,
  type Prices,
} from "./daily-item-form";
import { changeDraft, type FormChange, itemFormOf, newDraft, restoreItemDraft } from "./item-draft";
import { PickOfferPreview } from "./PickOfferPreview";
import { fillEmptyFields, readItemPage } from "./read-item-page";

/**
 * The prices serve the page reading, the delivery fields, the preview and the final add alike, so
 * they all work from the same values.
 */
type AddItemProps = {
  prices: Prices;
  canManage: boolean;
  /** Receives the result; null when a new try starts. */
  onResult: (result: Result<string> | null) => void;
};

/** Adds an item to the site. Pasting a link fills in the form from its page. */
export const AddItem = memo(({ prices, canManage, onResult }: AddItemProps) => {
  // Starts from the kept draft if it can be restored, and otherwise from a new one.
  const {
    value: draft,
    set: setDraft,
    forget,
  } = useDraftState("new pick", (kept) => restoreItemDraft(kept) ?? newDraft());
  // The key tells one draft from the next, while the id is the one that the item and its photos
  // are stored under.
  const { key, id } = draft;
  const form = itemFormOf(draft);
  const isUntouched = Object.keys(draft.typed).length === 0;
  // Updates from the draft as it is at that moment, not as it was at render, because a page may be
  // read while staff go on typing. The key says which draft the change was made for, which matters
  // if the answer comes after that draft was added.
  const edit = (change: FormChange) => setDraft((now) => changeDraft(now, key, change));

  async function add() {
    // Removes the previous message while the new try runs.
    onResult(null);
    const added = await addDailyItem(id, form, prices);
    onResult(added);
    // A refused item keeps its draft, so nothing has to be typed again.
    if (!added.ok) return;
    setDraft(() => newDraft());
    forget();
  }

  return (
    <AdminCard>
      <h2 className="mb-3 text-base text-console-heading">Add Item Manually</h2>
      <fieldset disabled={!canManage} className="grid min-w-0 grid-cols-1 gap-4">
        <div className="grid grid-cols-1 items-start gap-3 md:grid-cols-[minmax(0,1fr)_15rem]">
          <ProductLink key={key} link={form.link} prices={prices} onChange={edit} />
          <TextField
            label="Marketplace (auto-detected)"
            readOnly
            value={form.link ? marketplaceFromUrl(form.link) : "—"}
            onChange={() => {}}
            className="[&_input]:bg-alt"
          />
        </div>
        <div className="grid grid-cols-1 items-start gap-3 sm:grid-cols-2 lg:grid-cols-[minmax(0,2fr)_minmax(0,1fr)_8rem_9rem]">
          <TextField
            label="Product Name"
            placeholder="Casio G-Shock GA-2100"
            value={form.name}
            onChange={(name) => edit({ name })}
          />
          <Select
            label="Category"
            value={form.category}
            onChange={(category) => edit({ category })}
            options={CATEGORY_OPTIONS}
          />
          <AmountField
            currency="yen"
            label="Price (¥)"
            placeholder="19800"
            value={form.priceJPY}
            onChange={(priceJPY) => edit({ priceJPY })}
          />
          <Select
            label="Condition"
            value={form.condition}
            onChange={(condition) => edit({ condition })}
            options={CONDITION_OPTIONS}
          />
        </div>
        {/* Hide the empty form on a phone, so that the list starts higher up. */}
        <div className={`grid grid-cols-1 gap-4 ${isUntouched ? "max-sm:hidden" : ""}`}>
          <DiscountFields form={form} onChange={edit} />
          <DeliveryFields form={form} pricing={prices.pricing} onChange={edit} />
        </div>
        <DailyItemImageManager
          key={key}
          itemId={id}
          link={form.link}
          photos={form}
          onChange={edit}
        />
        <PickOfferPreview offer={formPickOffer(form, prices)} />
        <div>
          <ActionButton primary busyText="Adding…" disabled={!isItemComplete(form)} onClick={add}>
            Add Item
          </ActionButton>
        </div>
      </fieldset>
    </AdminCard>
  );
});

type ProductLinkProps = {
  link: string;
  prices: Prices;
  onChange: (change: FormChange) => void;
};

/**
 * Pasting a link reads its page, while typing one only changes the field. Mounted with the draft's
 * key, so its reading state and message start afresh with each draft.
 */
function ProductLink({ link, prices, onChange }: ProductLinkProps) {
  const [isReading, setIsReading] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  // A ref, because a read that is still waiting must see the newest paste; state would give it the
  // value from its own render.
  const latest = useRef("");

  async function read(pasted: string) {
    // Set before the wait, so that each earlier read finds itself outdated. If A is pasted and
    // then B, the answer for A is dropped and only the one for B ends the reading state.
    latest.current = pasted;
    onChange({ link: pasted });
    setProblem("");
    setIsReading(true);
    const page = await readItemPage(prices.pricing, pasted);
    // Ignore the answer if another link was pasted meanwhile.
    if (latest.current !== pasted) return;
    setIsReading(false);
    // The pasted link stays in the form after a failed read, so staff can fill in the rest by
    // hand.
    if (!page.ok) return setProblem(page.reason);
    // The check above only notices pastes. If the link was edited by typing meanwhile, the form no
    // longer matches the page, and the empty change leaves it as it is.
    onChange((now) => (now.link === pasted ? fillEmptyFields(now, page.data) : {}));
    // A sold-out page still fills in the form. Its message goes before the one about a missing
    // price, as only one can be shown.
    if (page.data.isSoldOut) setProblem("Its page says that it is sold out.");
    else if (!page.data.priceJPY) setProblem("Price not found — type the yen price.");
  }

  return (
    <div>
      <TextField
        label="Product Link"
        inputMode="url"
        placeholder="https://jp.mercari.com/item/m12345678901"
        value={link}
        onChange={(text) => onChange({ link: text })}
        onPaste={(event) => {
          const pasted = extractFirstUrl(event.clipboardData.getData("text"));
          // Text without a link is pasted by the browser as usual.
          if (!pasted) return;
          // Keeps the browser from also inserting the raw clipboard text, since reading sets the
          // field to the extracted link alone.
          event.preventDefault();
          read(pasted);
        }}
        hint={isReading && <span role="status">Reading the page…</span>}
      />
      <Problem text={problem} className="mt-1.5" />
    </div>
  );
}
