import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../../base/category-tree";
import { RadioGroup } from "../../widgets/RadioGroup";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { FormSection } from "../FormSection";
import {
  DIMENSION_UNIT,
  HANDLING_ANSWERS,
  HANDLING_QUESTIONS,
  PRODUCT_CONDITIONS,
  PRODUCT_DELIVERY_NOTES_HINT,
  PRODUCT_DISTRICT_HINT,
  type ProductForm,
  WEIGHT_UNIT,
} from "../product-form";
import { CATEGORY_HELP_TEXT } from "../seller-sections";
import type { ProductEditor } from "./use-product-editor";

const PAIR = "grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4";

type SectionProps = { editor: ProductEditor };

type TextName = {
  [Name in keyof ProductForm]: ProductForm[Name] extends string ? Name : never;
}[keyof ProductForm];

/** Returns the value, change handler and error for an input field. */
const bindTo = (editor: ProductEditor) => (name: TextName) => ({
  name,
  value: editor.values.form[name],
  onChange: (text: string) => editor.setForm({ [name]: text }),
  error: editor.errors.fields[name],
});

export function BasicSection({ editor }: SectionProps) {
  const bind = bindTo(editor);
  const { categorySummary } = editor.values.form;
  const subcategories = subcategoriesOf(categorySummary);
  return (
    <FormSection number={1} title="Basic information">
      <TextField {...bind("title")} label="Product title" optional={false} />
      <div className={PAIR}>
        <Select
          {...bind("categorySummary")}
          label="Category"
          optional={false}
          hint={CATEGORY_HELP_TEXT}
          options={[["", "Select a category"], ...SHOP_DEPARTMENT_NAMES]}
          onChange={(name) => editor.setForm({ categorySummary: name, subcategory: "" })}
        />
        {subcategories.length > 0 && (
          <Select
            {...bind("subcategory")}
            label="Subcategory"
            optional={false}
            hint="The exact shelf buyers browse — e.g. Health & Beauty › Sunscreen."
            options={[["", "Select a subcategory"], ...subcategories]}
          />
        )}
      </div>
      <div className={PAIR}>
        <Select
          {...bind("condition")}
          label="Condition"
          optional={false}
          options={[["", "Select a condition"], ...PRODUCT_CONDITIONS]}
        />
        <TextField {...bind("brand")} label="Brand" optional />
        <TextField {...bind("model")} label="Model" optional />
        <TextField
          {...bind("sellerReference")}
          label="Seller product reference"
          optional
          hint="Your own reference for this product, if you use one. Nothing is generated for you."
        />
      </div>
      <TextArea {...bind("description")} label="Product description" optional={false} rows={4} />
    </FormSection>
  );
}

export function PriceSection({ editor }: SectionProps) {
  const bind = bindTo(editor);
  return (
    <FormSection number={3} title="Price and inventory">
      {editor.values.hasOptions ? (
        <p className="text-sm">
          This product has options, so price and stock are set per option in section 4. The listing
          shows the lowest option price, and total stock is the sum of all options.
        </p>
      ) : (
        <div className={PAIR}>
          <TextField
            {...bind("priceBdt")}
            label="Unit price in BDT (৳)"
            optional={false}
            before="৳"
            hint="Selling price in Taka, e.g. 1200."
            placeholder="For example 1200"
            inputMode="decimal"
            onFocus={({ target }) => target.select()}
          />
          <TextField
            {...bind("quantity")}
            label="Available quantity"
            optional={false}
            hint="How many you have to sell, e.g. 5."
            placeholder="For example 0"
            inputMode="numeric"
            onFocus={({ target }) => target.select()}
          />
        </div>
      )}
    </FormSection>
  );
}

const MEASURES = [
  ["weight", `Package weight (${WEIGHT_UNIT})`],
  ["length", `Length (${DIMENSION_UNIT})`],
  ["width", `Width (${DIMENSION_UNIT})`],
  ["height", `Height (${DIMENSION_UNIT})`],
] as const;

export function HandlingSection({ editor }: SectionProps) {
  const bind = bindTo(editor);
  const { handling } = editor.values.form;
  return (
    <FormSection number={5} title="Product characteristics and handling">
      <div className="grid grid-cols-1 gap-5 lg:grid-cols-2">
        {HANDLING_QUESTIONS.map(({ key, label }) => (
          <RadioGroup
            key={key}
            label={`${label} (optional)`}
            options={HANDLING_ANSWERS}
            value={handling[key]}
            onChange={(answer) => editor.setForm({ handling: { ...handling, [key]: answer } })}
          />
        ))}
      </div>
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2 lg:grid-cols-4">
        {MEASURES.map(([name, label]) => (
          <TextField key={name} {...bind(name)} label={label} optional inputMode="decimal" />
        ))}
      </div>
      <TextArea {...bind("handlingNotes")} label="Other handling notes" optional rows={3} />
    </FormSection>
  );
}

export function DeliverySection({ editor }: SectionProps) {
  const bind = bindTo(editor);
  return (
    <FormSection number={6} title="Availability location and delivery notes">
      <TextField
        {...bind("district")}
        label="Availability district or area in Bangladesh"
        optional={false}
        hint={PRODUCT_DISTRICT_HINT}
      />
      <TextArea
        {...bind("deliveryNotes")}
        label="Order and delivery notes"
        optional
        hint={PRODUCT_DELIVERY_NOTES_HINT}
        rows={3}
      />
    </FormSection>
  );
}
