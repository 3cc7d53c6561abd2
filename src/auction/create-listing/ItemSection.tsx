import { ownValue } from "../../lib/records";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { AUCTION_CATEGORY_TREE, auctionSubcategories } from "../categories";
import { AUCTION_CONDITIONS } from "../lot-condition";
import { ListingSection } from "./ListingSection";
import { AUCTION_CONDITION_HINTS, LISTING_TITLE_MAX, needsConditionNotes } from "./listing-form";
import type { ListingForm } from "./use-listing-form";

const PAIR = "grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4";

export function ItemSection({ form }: { form: ListingForm }) {
  const { title, condition } = form.values;
  const left = LISTING_TITLE_MAX - title.length;
  return (
    <ListingSection title="Item information">
      <TextField
        {...form.bind("title")}
        label="Item title"
        optional={false}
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
        <TextField {...form.bind("brand")} label="Brand" optional />
        <TextField {...form.bind("model")} label="Model" optional />
      </div>
      <Select
        {...form.bind("condition")}
        label="Item condition"
        optional={false}
        hint={
          ownValue<string>(AUCTION_CONDITION_HINTS, condition) ??
          "Choose the one that best matches the item."
        }
        options={[["", "Choose the condition"], ...AUCTION_CONDITIONS]}
      />
      <TextArea
        {...form.bind("conditionNotes")}
        label="Condition notes"
        optional={!needsConditionNotes(condition)}
        hint="Scratches, marks, missing parts, anything that does not work."
        rows={2}
      />
      <TextArea
        {...form.bind("description")}
        label="Description"
        optional={false}
        placeholder="What it is, how it was used, why it is special, anything a bidder should know."
        rows={8}
      />
      <div className={PAIR}>
        <TextField
          {...form.bind("includedItems")}
          label="Included items"
          optional
          hint="Box, charger, manual…"
        />
        <Select
          label="Quantity"
          hint="Auctions are for one item (or one set)."
          disabled
          options={["1 piece"]}
        />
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
    <div className={PAIR}>
      <Select
        {...form.bind("category")}
        label="Category"
        optional={false}
        error={!category && error}
        options={[["", "Choose a category"], ...Object.keys(AUCTION_CATEGORY_TREE)]}
      />
      <Select
        {...form.bind("subcategory")}
        label="Subcategory"
        optional={false}
        disabled={!isOpen}
        error={category !== "" && !subcategory && error}
        options={[
          ["", isOpen ? "Choose a subcategory" : "Choose the category first"],
          ...subcategories,
        ]}
      />
    </div>
  );
}
