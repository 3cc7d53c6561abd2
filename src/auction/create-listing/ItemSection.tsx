import { ownValue } from "../../lib/records";
import { Field, fieldClass } from "../../widgets/Field";
import { AUCTION_CATEGORY_TREE, auctionSubcategories } from "../categories";
import { AUCTION_CONDITIONS } from "../lot-condition";
import { ListingChoice, ListingText, namedChoices, Options } from "./ListingField";
import { ListingSection } from "./ListingSection";
import { AUCTION_CONDITION_HINTS, LISTING_TITLE_MAX, needsConditionNotes } from "./listing-form";
import type { ListingForm } from "./use-listing-form";

const PAIR = "grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4";

export function ItemSection({ form }: { form: ListingForm }) {
  const { title, condition } = form.values;
  const left = LISTING_TITLE_MAX - title.length;
  return (
    <ListingSection title="Item information">
      <ListingText
        form={form}
        name="title"
        label="Item title"
        placeholder="Product name, brand, model, colour, size…"
        maxLength={LISTING_TITLE_MAX}
        aside={
          <span className={`text-sm tabular-nums ${left < 0 ? "text-live" : "text-muted"}`}>
            {Math.max(0, left)} characters left
          </span>
        }
      />
      <CategoryPair form={form} />
      <div className={PAIR}>
        <ListingText form={form} name="brand" label="Brand" optional />
        <ListingText form={form} name="model" label="Model" optional />
      </div>
      <ListingChoice
        form={form}
        name="condition"
        label="Item condition"
        hint={
          ownValue<string>(AUCTION_CONDITION_HINTS, condition) ??
          "Choose the one that best matches the item."
        }
        none="Choose the condition"
        choices={namedChoices(AUCTION_CONDITIONS)}
      />
      <ListingText
        form={form}
        name="conditionNotes"
        label="Condition notes"
        optional={!needsConditionNotes(condition)}
        hint="Scratches, marks, missing parts, anything that does not work."
        rows={2}
      />
      <ListingText
        form={form}
        name="description"
        label="Description"
        placeholder="What it is, how it was used, why it is special, anything a bidder should know."
        rows={8}
      />
      <div className={PAIR}>
        <ListingText
          form={form}
          name="includedItems"
          label="Included items"
          optional
          hint="Box, charger, manual…"
        />
        <Field label="Quantity" hint="Auctions are for one item (or one set).">
          {(ties) => (
            <select {...ties} disabled className={fieldClass}>
              <option>1 piece</option>
            </select>
          )}
        </Field>
      </div>
    </ListingSection>
  );
}

function CategoryPair({ form }: { form: ListingForm }) {
  const { category, subcategory } = form.values;
  const subcategories = auctionSubcategories(category);
  const isOpen = subcategories.length > 0;
  const error = form.errors.category;
  return (
    <div data-field="category" className="scroll-mt-24">
      <div className={PAIR}>
        <Field label="Category *">
          {(ties) => (
            <select
              {...ties}
              {...form.bind("category")}
              aria-invalid={error && !category ? true : undefined}
              className={fieldClass}
            >
              <option value="">Choose a category</option>
              <Options of={namedChoices(Object.keys(AUCTION_CATEGORY_TREE))} />
            </select>
          )}
        </Field>
        <Field label="Subcategory *">
          {(ties) => (
            <select
              {...ties}
              {...form.bind("subcategory")}
              disabled={!isOpen}
              aria-invalid={error && category && !subcategory ? true : undefined}
              className={fieldClass}
            >
              <option value="">
                {isOpen ? "Choose a subcategory" : "Choose the category first"}
              </option>
              <Options of={namedChoices(subcategories)} />
            </select>
          )}
        </Field>
      </div>
      <div role="alert">
        {error && <p className="mt-1.5 font-medium text-live text-sm">{error}</p>}
      </div>
    </div>
  );
}
