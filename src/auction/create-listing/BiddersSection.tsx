import { Checkbox } from "../../widgets/Checkbox";
import type { BidderLimits } from "../bidder-limits";
import { ListingSection } from "./ListingSection";
import type { ListingForm } from "./use-listing-form";

const LIMITS: { key: keyof BidderLimits; title: string; text: string }[] = [
  {
    key: "negativeScore",
    title: "Block bidders with a negative rating",
    text: "Members whose overall rating (good − bad) is −1 or lower cannot bid.",
  },
  {
    key: "badRatio",
    title: "Block bidders with many bad ratings",
    text: "Members with 5+ ratings and more than 20% bad ones cannot bid.",
  },
  {
    key: "verifiedOnly",
    title: "Verified bidders only",
    text: "Only members with a confirmed email and a phone number can bid.",
  },
];

export function BiddersSection({ form }: { form: ListingForm }) {
  const { bidderLimits, returnsAccepted } = form.values;
  return (
    <ListingSection title="Who can bid and returns">
      <div className="grid gap-3 md:grid-cols-2 md:gap-x-6">
        {LIMITS.map(({ key, title, text }) => (
          <Checkbox
            key={key}
            checked={bidderLimits[key]}
            onChange={(isTicked) =>
              form.change({ bidderLimits: { ...bidderLimits, [key]: isTicked } })
            }
            hint={text}
          >
            <b>{title}</b>
          </Checkbox>
        ))}
        <Checkbox
          checked={returnsAccepted}
          onChange={(returnsAccepted) => form.change({ returnsAccepted })}
          hint="Shown on the lot. The winner can return it if it is not as described."
        >
          <b>Returns accepted</b>
        </Checkbox>
      </div>
    </ListingSection>
  );
}

export function DeclarationSection({ form }: { form: ListingForm }) {
  const error = form.errors.accuracyDeclared;
  return (
    <ListingSection title="Before you submit">
      <div
        data-field="accuracyDeclared"
        className={`scroll-mt-24 rounded-card border px-4 pb-3 ${error ? "border-live" : "border-line"}`}
      >
        <Checkbox
          checked={form.values.accuracyDeclared}
          onChange={(accuracyDeclared) => form.change({ accuracyDeclared })}
          hint="Counterfeits, weapons, drugs and other prohibited items are removed."
          error={error}
        >
          The information above is accurate, and the item is legal to sell and ship from Japan to
          Bangladesh.
        </Checkbox>
      </div>
    </ListingSection>
  );
}
