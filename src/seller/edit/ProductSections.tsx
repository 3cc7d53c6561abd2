/*
 * Renders the sections for the basics, the price, the handling and the delivery. They keep no
 * state of their own: each reads the shared editor and writes changes back through setForm. bindTo
 * ties a control to a form value, so that its name, value, error and change handler belong to the
 * same key. Props that follow the spread override it, which the category uses to change two values
 * at once.
 */
import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../../base/category-tree";
import { useLang } from "../../base/lang";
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

/**
 * One column on narrow screens and two from the small breakpoint on.
 */
const PAIR = "grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4";

type SectionProps = { editor: ProductEditor };

/**
 * Keeps the names whose value is a string. The handling answers are an object and become never, so
 * bindTo can't be called with a value that a text control couldn't hold.
 */
type TextName = {
  [Name in keyof ProductForm]: ProductForm[Name] extends string ? Name : never;
}[keyof ProductForm];

/** Returns the value, change handler and error for an input field. */
const bindTo = (editor: ProductEditor) => (name: TextName) => ({
  name,
  value: editor.values.form[name],
  // The computed key makes a change with a single entry: typing "Lamp" in the title sends { title:
  // "Lamp" } and mentions no other value.
  onChange: (text: string) => editor.setForm({ [name]: text }),
  error: editor.errors.fields[name],
});

/**
 * The subcategory field depends on the category and is left out when there are no subcategories to
 * offer. Choosing a category empties the subcategory in the same change, since the old one need
 * not be among the new choices. After "Fashion & Apparel" with "Sneakers", for example, a switch
 * to another category makes the seller choose again.
 */
export function BasicSection({ editor }: SectionProps) {
  const { t, say, named } = useLang();
  const bind = bindTo(editor);
  const { categorySummary } = editor.values.form;
  // Worked out from the category on each render, so a form that is filled from kept entries gets
  // its choices without further state.
  const subcategories = subcategoriesOf(categorySummary);
  // Pairs the name that is stored with the one that is shown. The stored name stays the same
  // whatever language the seller reads.
  const namedOptions = (names: readonly string[]) =>
    names.map((name): [string, string] => [name, named(name)]);
  return (
    <FormSection number={1} title={t("Basic information", "পণ্যের তথ্য")}>
      <TextField {...bind("title")} label={t("Product title", "পণ্যের নাম")} optional={false} />
      <div className={PAIR}>
        <Select
          {...bind("categorySummary")}
          label={t("Category", "ক্যাটাগরি")}
          optional={false}
          hint={say(CATEGORY_HELP_TEXT)}
          options={[
            ["", t("Select a category", "ক্যাটাগরি বেছে নিন")],
            ...namedOptions(SHOP_DEPARTMENT_NAMES),
          ]}
          onChange={(name) => editor.setForm({ categorySummary: name, subcategory: "" })}
        />
        {subcategories.length > 0 && (
          <Select
            {...bind("subcategory")}
            label={t("Subcategory", "সাব-ক্যাটাগরি")}
            optional={false}
            hint={t(
              "The exact shelf buyers browse — e.g. Health & Beauty › Sunscreen.",
              "ক্রেতারা ঠিক যেখানে খোঁজেন, যেমন হেলথ ও বিউটি › সানস্ক্রিন।",
            )}
            options={[
              ["", t("Select a subcategory", "সাব-ক্যাটাগরি বেছে নিন")],
              ...namedOptions(subcategories),
            ]}
          />
        )}
      </div>
      <div className={PAIR}>
        <Select
          {...bind("condition")}
          label={t("Condition", "অবস্থা")}
          optional={false}
          options={[
            ["", t("Select a condition", "অবস্থা বেছে নিন")],
            ...namedOptions(PRODUCT_CONDITIONS),
          ]}
        />
        <TextField {...bind("brand")} label={t("Brand", "ব্র্যান্ড")} optional />
        <TextField {...bind("model")} label={t("Model", "মডেল")} optional />
        <TextField
          {...bind("sellerReference")}
          label={t("Seller product reference", "আপনার নিজের কোড")}
          optional
          hint={t(
            "Your own reference for this product, if you use one. Nothing is generated for you.",
            "পণ্যের জন্য নিজের কোড থাকলে লিখুন। নিজে থেকে কোনো কোড তৈরি হয় না।",
          )}
        />
      </div>
      <TextArea
        {...bind("description")}
        label={t("Product description", "পণ্যের বর্ণনা")}
        optional={false}
        rows={4}
      />
    </FormSection>
  );
}

/**
 * With options, the two inputs give way to a note, because each option then has its own price and
 * stock. By the rule in that note, Red with 2 pieces at ৳1200 and Blue with 3 at ৳900 are listed
 * at ৳900 with a stock of 5. Without options, focusing an input selects its content, so that
 * typing replaces the old number instead of adding digits to it.
 */
export function PriceSection({ editor }: SectionProps) {
  const { t } = useLang();
  const bind = bindTo(editor);
  return (
    <FormSection number={3} title={t("Price and inventory", "দাম ও স্টক")}>
      {editor.values.hasOptions ? (
        <p className="text-sm">
          {t(
            "This product has options, so price and stock are set per option in section 4. The listing shows the lowest option price, and total stock is the sum of all options.",
            "পণ্যটির অপশন আছে, তাই দাম ও স্টক ৪ নম্বর অংশে অপশন ধরে দিন। শপে সবচেয়ে কম দামটি দেখা যায়, আর সব অপশন মিলে মোট স্টক।",
          )}
        </p>
      ) : (
        <div className={PAIR}>
          <TextField
            {...bind("priceBdt")}
            label={t("Unit price in BDT (৳)", "একটির দাম (৳)")}
            optional={false}
            before="৳"
            hint={t("Selling price in Taka, e.g. 1200.", "যত টাকায় বিক্রি করবেন, যেমন 1200।")}
            placeholder={t("For example 1200", "যেমন 1200")}
            inputMode="decimal"
            onFocus={({ target }) => target.select()}
          />
          <TextField
            {...bind("quantity")}
            label={t("Available quantity", "কয়টি আছে")}
            optional={false}
            hint={t("How many you have to sell, e.g. 5.", "বিক্রির জন্য কয়টি আছে, যেমন 5।")}
            placeholder={t("For example 0", "যেমন 0")}
            inputMode="numeric"
            onFocus={({ target }) => target.select()}
          />
        </div>
      )}
    </FormSection>
  );
}

/**
 * The form keys and labels of the package boxes, in the order they appear. The const assertion
 * keeps the keys as literal types, because a plain string wouldn't be accepted by bindTo. The
 * English labels take their units from constants, but the Bangla ones spell them out, so a change
 * of unit has to be made in both.
 */
const MEASURES = [
  ["weight", { en: `Package weight (${WEIGHT_UNIT})`, bn: "প্যাকেটের ওজন (গ্রাম)" }],
  ["length", { en: `Length (${DIMENSION_UNIT})`, bn: "দৈর্ঘ্য (সেমি)" }],
  ["width", { en: `Width (${DIMENSION_UNIT})`, bn: "প্রস্থ (সেমি)" }],
  ["height", { en: `Height (${DIMENSION_UNIT})`, bn: "উচ্চতা (সেমি)" }],
] as const;

/**
 * The answers share one nested object, and a change sends that object whole. It is therefore
 * copied before one key is replaced; without the copy, answering one question would drop the
 * answers to the others. The measures are ordinary text values, so another one needs an entry in
 * MEASURES and a string of that name in the form.
 */
export function HandlingSection({ editor }: SectionProps) {
  const { t, say, named } = useLang();
  const bind = bindTo(editor);
  const { handling } = editor.values.form;
  return (
    <FormSection number={5} title={t("Product characteristics and handling", "পণ্যের ধরন ও প্যাকেট")}>
      <div className="grid grid-cols-1 gap-5 lg:grid-cols-2">
        {HANDLING_QUESTIONS.map(({ key, label }) => (
          <RadioGroup
            key={key}
            label={t(`${label.en} (optional)`, `${label.bn}? (না দিলেও চলে)`)}
            options={HANDLING_ANSWERS.map((answer) => [answer, named(answer)] as const)}
            value={handling[key]}
            onChange={(answer) => editor.setForm({ handling: { ...handling, [key]: answer } })}
          />
        ))}
      </div>
      <div className="grid grid-cols-1 gap-4 sm:grid-cols-2 lg:grid-cols-4">
        {MEASURES.map(([name, label]) => (
          <TextField key={name} {...bind(name)} label={say(label)} optional inputMode="decimal" />
        ))}
      </div>
      <TextArea
        {...bind("handlingNotes")}
        label={t("Other handling notes", "প্যাকিং নিয়ে আর কিছু")}
        optional
        rows={3}
      />
    </FormSection>
  );
}

/**
 * The district is a text box rather than a list, so that an area can be entered too. For a new
 * product it may already be filled in, as the form takes a district from the seller's application.
 */
export function DeliverySection({ editor }: SectionProps) {
  const { t, say } = useLang();
  const bind = bindTo(editor);
  return (
    <FormSection
      number={6}
      title={t("Availability location and delivery notes", "পণ্য কোথায় আছে, আর ডেলিভারি")}
    >
      <TextField
        {...bind("district")}
        label={t("Availability district or area in Bangladesh", "পণ্য বাংলাদেশের কোন জেলা বা এলাকায়")}
        optional={false}
        hint={say(PRODUCT_DISTRICT_HINT)}
      />
      <TextArea
        {...bind("deliveryNotes")}
        label={t("Order and delivery notes", "অর্ডার ও ডেলিভারি নিয়ে নোট")}
        optional
        hint={say(PRODUCT_DELIVERY_NOTES_HINT)}
        rows={3}
      />
    </FormSection>
  );
}
