/*
 * Renders the part of the form that describes the item, from title and category to condition,
 * description and quantity. Most fields are tied to the form by form.bind, whose props are spread
 * first so that those written after it take precedence. The chosen condition affects its own hint
 * and whether notes are required, and the chosen category decides which subcategories are offered.
 */
import { useLang } from "../../base/lang";
import { ownValue } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { AUCTION_CATEGORY_TREE, auctionSubcategories } from "../categories";
import { AUCTION_CONDITIONS } from "../lot-condition";
import { ListingSection } from "./ListingSection";
import { AUCTION_CONDITION_HINTS, LISTING_TITLE_MAX, needsConditionNotes } from "./listing-form";
import type { ListingForm } from "./use-listing-form";

/**
 * One column on narrow screens and two from the sm breakpoint, shared by the rows that hold two
 * fields.
 */
const PAIR = "grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4";

export function ItemSection({ form }: { form: ListingForm }) {
  const { title, condition } = form.values;
  const { t, say, named } = useLang();
  // Can be negative, because maxLength limits typing but not a value set by code, such as a
  // prefilled title. The length counts UTF-16 units, so many emoji use up two or more.
  const left = LISTING_TITLE_MAX - title.length;
  // Keeps the counter from going below zero: a title 3 units too long shows 0, and the red colour,
  // which depends on the raw number, marks the excess.
  const shownLeft = Math.max(0, left);
  // Before a condition is chosen, no hint matches it and the general advice is shown. The quantity
  // select is not bound to the form: it is disabled, has one option and stores nothing.
  return (
    <ListingSection title={t("Item information", "পণ্যের তথ্য")}>
      <TextField
        {...form.bind("title")}
        label={t("Item title", "পণ্যের নাম")}
        optional={false}
        placeholder={t(
          "Product name, brand, model, colour, size…",
          "পণ্যের নাম, ব্র্যান্ড, মডেল, রং, সাইজ…",
        )}
        maxLength={LISTING_TITLE_MAX}
        aside={
          <span className={`text-sm tabular-nums ${left < 0 ? "text-live" : "text-muted"}`}>
            {t(`${shownLeft} characters left`, `আর ${shownLeft} অক্ষর`)}
          </span>
        }
      />
      <CategoryPair form={form} />
      <div className={PAIR}>
        <TextField {...form.bind("brand")} label={t("Brand", "ব্র্যান্ড")} optional />
        <TextField {...form.bind("model")} label={t("Model", "মডেল")} optional />
      </div>
      <Select
        {...form.bind("condition")}
        label={t("Item condition", "পণ্যের অবস্থা")}
        optional={false}
        hint={say(
          ownValue<Bilingual>(AUCTION_CONDITION_HINTS, condition) ?? {
            en: "Choose the one that best matches the item.",
            bn: "যেটি সবচেয়ে বেশি মেলে সেটি বেছে নিন।",
          },
        )}
        options={[
          ["", t("Choose the condition", "অবস্থা বেছে নিন")],
          ...AUCTION_CONDITIONS.map((name) => [name, named(name)] as const),
        ]}
      />
      <TextArea
        {...form.bind("conditionNotes")}
        label={t("Condition notes", "অবস্থা নিয়ে নোট")}
        optional={!needsConditionNotes(condition)}
        hint={t(
          "Scratches, marks, missing parts, anything that does not work.",
          "দাগ, ময়লা, কোনো অংশ নেই বা কাজ করে না — সব লিখুন।",
        )}
        rows={2}
      />
      <TextArea
        {...form.bind("description")}
        label={t("Description", "বর্ণনা")}
        optional={false}
        placeholder={t(
          "What it is, how it was used, why it is special, anything a bidder should know.",
          "জিনিসটি কী, কীভাবে ব্যবহার করেছেন, কেন আলাদা — বিডারদের যা জানা দরকার।",
        )}
        rows={8}
      />
      <div className={PAIR}>
        <TextField
          {...form.bind("includedItems")}
          label={t("Included items", "সাথে যা আছে")}
          optional
          hint={t("Box, charger, manual…", "বক্স, চার্জার, ম্যানুয়াল…")}
        />
        <Select
          label={t("Quantity", "পরিমাণ")}
          hint={t("Auctions are for one item (or one set).", "এক নিলামে একটি পণ্য (বা একটি সেট)।")}
          disabled
          options={[t("1 piece", "1টি")]}
        />
      </div>
    </ListingSection>
  );
}

function CategoryPair({ form }: { form: ListingForm }) {
  const { category, subcategory } = form.values;
  // Worked out from the current category on each render, so the second select follows the first
  // without state of its own.
  const subcategories = auctionSubcategories(category);
  // With no subcategories to offer, the second select is disabled and its empty option asks for
  // the category first.
  const isOpen = subcategories.length > 0;
  // Both selects share this one error, and it appears at the first that is still empty. With no
  // category it stands at the category; with "Fashion" and no subcategory it stands at the
  // subcategory; with both chosen it stands at neither.
  const error = form.errors.category;
  const { t, named } = useLang();
  // Pairs the name that is stored with the name that is shown, so the value in the form is the
  // same in both languages.
  const choices = (names: readonly string[]) => names.map((name) => [name, named(name)] as const);
  return (
    <div className={PAIR}>
      <Select
        {...form.bind("category")}
        label={t("Category", "ক্যাটাগরি")}
        optional={false}
        error={!category && error}
        options={[
          ["", t("Choose a category", "ক্যাটাগরি বেছে নিন")],
          ...choices(Object.keys(AUCTION_CATEGORY_TREE)),
        ]}
      />
      <Select
        {...form.bind("subcategory")}
        label={t("Subcategory", "সাব-ক্যাটাগরি")}
        optional={false}
        disabled={!isOpen}
        error={category !== "" && !subcategory && error}
        options={[
          [
            "",
            isOpen
              ? t("Choose a subcategory", "সাব-ক্যাটাগরি বেছে নিন")
              : t("Choose the category first", "আগে ক্যাটাগরি বেছে নিন"),
          ],
          ...choices(subcategories),
        ]}
      />
    </div>
  );
}
