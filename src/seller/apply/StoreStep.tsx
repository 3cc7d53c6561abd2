/*
 * Renders the first step of the application: the store's name, the type of seller and what will be
 * sold. The component has no state of its own. Values come from `form.answers` and errors from
 * `form.problems`, and each change goes back through the setters of the same `form`. Ticked
 * departments and typed categories stay apart here and are joined only when the answers are
 * validated or sent.
 */
import { SHOP_DEPARTMENTS } from "../../base/departments";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { FieldGroup } from "../../widgets/Field";
import { TextField } from "../../widgets/TextField";
import type { SELLER_PROFILE_TYPES } from "../seller-application";
import type { ApplicationState } from "./use-application";

/**
 * The keys are the values stored in `app.profileType`, and only the texts are translated. Because
 * the record is typed by `SELLER_PROFILE_TYPES`, a type added there fails to compile until it has
 * a title and a line here. The buttons appear in the sequence of these keys.
 */
const PROFILE_TYPES: Record<
  (typeof SELLER_PROFILE_TYPES)[number],
  [title: Bilingual, line: Bilingual]
> = {
  Individual: [
    { en: "An individual", bn: "নিজে একা" },
    {
      en: "You sell on your own, without a registered business.",
      bn: "নিবন্ধিত ব্যবসা ছাড়া নিজেই বিক্রি করেন।",
    },
  ],
  Business: [
    { en: "A business", bn: "প্রতিষ্ঠান" },
    {
      en: "A shop or company — a trade licence speeds up approval.",
      bn: "দোকান বা কোম্পানি। ট্রেড লাইসেন্স থাকলে অনুমোদন তাড়াতাড়ি হয়।",
    },
  ],
  Other: [
    { en: "Other", bn: "অন্যান্য" },
    {
      en: "Something else — explain in the last step.",
      bn: "অন্য কিছু হলে পরে “আর কিছু জানাতে চান?” ঘরে লিখুন।",
    },
  ],
};

/**
 * "Other" gets no button, since the text field below the buttons takes whatever the departments
 * don't cover.
 */
const DEPARTMENTS = SHOP_DEPARTMENTS.filter(({ name }) => name !== "Other");

export function StoreStep({ form }: { form: ApplicationState }) {
  const { t, named, say } = useLang();
  // `problems` is keyed by field name. `categoriesSummary` has no input of its own:
  // `applicationOf` derives it from the buttons and the text field together, so one error covers
  // both, and typing "Tea" without ticking anything is enough to clear it at the next check.
  const { answers, problems, setApp, toggleCategory, setOtherCategory } = form;
  const { app, categories, otherCategory } = answers;
  return (
    <>
      <TextField
        label={t("Store name", "স্টোরের নাম")}
        optional={false}
        hint={t(
          "Shown on every product and on your store page.",
          "প্রতিটি পণ্যে ও আপনার স্টোরের পেজে দেখা যাবে।",
        )}
        placeholder={t("e.g. Tokyo Beauty BD", "যেমন Tokyo Beauty BD")}
        value={app.storeName}
        error={problems.storeName}
        onChange={(storeName) => setApp({ storeName })}
      />
      <FieldGroup
        label={t("You are selling as", "কে বিক্রি করবেন")}
        optional={false}
        error={problems.profileType}
      >
        <div className="grid gap-2 sm:grid-cols-3">
          {Object.entries(PROFILE_TYPES).map(([profileType, [title, line]]) => (
            <button
              key={profileType}
              type="button"
              aria-pressed={app.profileType === profileType}
              onClick={() => setApp({ profileType })}
              className="rounded-card border border-line-strong p-3 text-left hover:bg-alt aria-pressed:border-ink aria-pressed:bg-alt aria-pressed:outline-1 aria-pressed:outline-ink"
            >
              <span className="block font-semibold">{say(title)}</span>
              <span className="block text-muted text-sm">{say(line)}</span>
            </button>
          ))}
        </div>
      </FieldGroup>
      <FieldGroup
        label={t("What will you sell?", "কী বিক্রি করবেন?")}
        optional={false}
        hint={t("Pick all that apply.", "যা যা বিক্রি করবেন, সব বেছে নিন।")}
        error={problems.categoriesSummary}
      >
        <div className="flex flex-wrap gap-2">
          {DEPARTMENTS.map(({ name, icon: Icon, color }) => {
            // `categories` holds the department's untranslated `name`, so the comparison and the
            // toggle use that, and `named` is for display only. Storing the translated label would
            // lose the ticks when the language changes.
            const isTicked = categories.includes(name);
            return (
              <button
                key={name}
                type="button"
                aria-pressed={isTicked}
                onClick={() => toggleCategory(name)}
                className="flex min-h-11 items-center gap-2 rounded-full border border-line-strong px-3.5 text-left font-medium text-sm"
                style={isTicked ? { background: color, borderColor: color, color: "white" } : {}}
              >
                <Icon size={18} color={isTicked ? "white" : color} aria-hidden="true" />
                {named(name)}
              </button>
            );
          })}
        </div>
        <TextField
          aria-label={t("Other categories", "অন্য ক্যাটাগরি")}
          placeholder={t("Something else? Type it here (optional)", "অন্য কিছু? এখানে লিখুন")}
          value={otherCategory}
          onChange={setOtherCategory}
          className="mt-3"
        />
      </FieldGroup>
    </>
  );
}
