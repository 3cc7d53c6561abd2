import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../../base/category-tree";
import { RadioChoice } from "../../widgets/RadioChoice";
import { FormSection } from "../FormSection";
import {
  DIMENSION_UNIT,
  HANDLING_ANSWERS,
  HANDLING_QUESTIONS,
  PRODUCT_CONDITIONS,
  PRODUCT_DELIVERY_NOTES_HINT,
  PRODUCT_DISTRICT_HINT,
  WEIGHT_UNIT,
} from "../product-form";
import { CATEGORY_HELP_TEXT } from "../seller-sections";
import { PAIR, ProductChoice, ProductText } from "./ProductField";
import type { ProductEditor } from "./use-product-editor";

type SectionProps = { editor: ProductEditor };

export function BasicSection({ editor }: SectionProps) {
  const { categorySummary } = editor.values.form;
  const subcategories = subcategoriesOf(categorySummary);
  return (
    <FormSection number={1} title="Basic information">
      <ProductText editor={editor} name="title" label="Product title" required />
      <div className={PAIR}>
        <ProductChoice
          editor={editor}
          name="categorySummary"
          label="Category"
          required
          hint={CATEGORY_HELP_TEXT}
          none="Select a category"
          choices={SHOP_DEPARTMENT_NAMES}
          onChoose={(name) => editor.setForm({ categorySummary: name, subcategory: "" })}
        />
        {subcategories.length > 0 && (
          <ProductChoice
            editor={editor}
            name="subcategory"
            label="Subcategory"
            required
            hint="The exact shelf buyers browse — e.g. Health & Beauty › Sunscreen."
            none="Select a subcategory"
            choices={subcategories}
          />
        )}
      </div>
      <div className={PAIR}>
        <ProductChoice
          editor={editor}
          name="condition"
          label="Condition"
          required
          none="Select a condition"
          choices={PRODUCT_CONDITIONS}
        />
        <ProductText editor={editor} name="brand" label="Brand" />
        <ProductText editor={editor} name="model" label="Model" />
        <ProductText
          editor={editor}
          name="sellerReference"
          label="Seller product reference"
          hint="Your own reference for this product, if you use one. Nothing is generated for you."
        />
      </div>
      <ProductText
        editor={editor}
        name="description"
        label="Product description"
        required
        rows={4}
      />
    </FormSection>
  );
}

export const PriceSection = ({ editor }: SectionProps) => (
  <FormSection number={3} title="Price and inventory">
    {editor.values.hasOptions ? (
      <p className="text-sm">
        This product has options, so price and stock are set per option in section 4. The listing
        shows the lowest option price, and total stock is the sum of all options.
      </p>
    ) : (
      <div className={PAIR}>
        <ProductText
          editor={editor}
          name="priceBdt"
          label="Unit price in BDT (৳)"
          required
          hint="Selling price in Taka, e.g. 1200."
          placeholder="For example 1200"
          inputMode="decimal"
        />
        <ProductText
          editor={editor}
          name="quantity"
          label="Available quantity"
          required
          hint="How many you have to sell, e.g. 5."
          placeholder="For example 0"
          inputMode="numeric"
        />
      </div>
    )}
  </FormSection>
);

const ANSWERS = HANDLING_ANSWERS.map((answer) => ({ value: answer as string, label: answer }));

const MEASURES = [
  ["weight", `Package weight (${WEIGHT_UNIT})`],
  ["length", `Length (${DIMENSION_UNIT})`],
  ["width", `Width (${DIMENSION_UNIT})`],
  ["height", `Height (${DIMENSION_UNIT})`],
] as const;

export function HandlingSection({ editor }: SectionProps) {
  const { handling } = editor.values.form;
  return (
    <FormSection number={5} title="Product characteristics and handling">
      <div className="grid grid-cols-1 gap-5 lg:grid-cols-2">
        {HANDLING_QUESTIONS.map(({ key, label }) => (
          <RadioChoice
            key={key}
            legend={`${label} (optional)`}
            choices={ANSWERS}
            value={handling[key]}
            onChange={(answer) => editor.setForm({ handling: { ...handling, [key]: answer } })}
          />
        ))}
      </div>
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2 lg:grid-cols-4">
        {MEASURES.map(([name, label]) => (
          <ProductText key={name} editor={editor} name={name} label={label} inputMode="decimal" />
        ))}
      </div>
      <ProductText editor={editor} name="handlingNotes" label="Other handling notes" rows={3} />
    </FormSection>
  );
}

export const DeliverySection = ({ editor }: SectionProps) => (
  <FormSection number={6} title="Availability location and delivery notes">
    <ProductText
      editor={editor}
      name="district"
      label="Availability district or area in Bangladesh"
      required
      hint={PRODUCT_DISTRICT_HINT}
    />
    <ProductText
      editor={editor}
      name="deliveryNotes"
      label="Order and delivery notes"
      hint={PRODUCT_DELIVERY_NOTES_HINT}
      rows={3}
    />
  </FormSection>
);
