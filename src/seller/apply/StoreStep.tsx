import { SHOP_DEPARTMENTS } from "../../shop/departments";
import { fieldClass } from "../../widgets/Field";
import type { SELLER_PROFILE_TYPES } from "../seller-application";
import { FormGroup, FormText } from "./FormText";
import type { ApplicationState } from "./use-application";

const PROFILE_TYPES: Record<(typeof SELLER_PROFILE_TYPES)[number], [title: string, line: string]> =
  {
    Individual: ["An individual", "You sell on your own, without a registered business."],
    Business: ["A business", "A shop or company — a trade licence speeds up approval."],
    Other: ["Other", "Something else — explain in the last step."],
  };

const DEPARTMENTS = SHOP_DEPARTMENTS.filter(({ name }) => name !== "Other");

export function StoreStep({ form }: { form: ApplicationState }) {
  const { answers, problems, setApp, toggleCategory, setOtherCategory } = form;
  const { app, categories, otherCategory } = answers;
  return (
    <>
      <FormText
        label="Store name"
        hint="Shown on every product and on your store page."
        placeholder="e.g. Tokyo Beauty BD"
        value={app.storeName}
        error={problems.storeName}
        onText={(storeName) => setApp({ storeName })}
      />
      <FormGroup label="You are selling as" error={problems.profileType}>
        <div className="grid gap-2 sm:grid-cols-3">
          {Object.entries(PROFILE_TYPES).map(([profileType, [title, line]]) => (
            <button
              key={profileType}
              type="button"
              aria-pressed={app.profileType === profileType}
              onClick={() => setApp({ profileType })}
              className="rounded-card border border-line-strong p-3 text-left hover:bg-alt aria-pressed:border-ink aria-pressed:bg-alt aria-pressed:outline-1 aria-pressed:outline-ink"
            >
              <span className="block font-semibold">{title}</span>
              <span className="block text-muted text-sm">{line}</span>
            </button>
          ))}
        </div>
      </FormGroup>
      <FormGroup
        label="What will you sell?"
        hint="Pick all that apply."
        error={problems.categoriesSummary}
      >
        <div className="flex flex-wrap gap-2">
          {DEPARTMENTS.map(({ name, icon: Icon, color }) => {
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
                {name}
              </button>
            );
          })}
        </div>
        <input
          type="text"
          aria-label="Other categories"
          placeholder="Something else? Type it here (optional)"
          value={otherCategory}
          onChange={({ target }) => setOtherCategory(target.value)}
          className={`mt-3 ${fieldClass}`}
        />
      </FormGroup>
    </>
  );
}
