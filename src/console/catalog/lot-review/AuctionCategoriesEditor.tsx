/*
 * Shows the category list in a collapsible card, one category per line, and saves the edited text
 * as a whole new list. Until somebody types, the box follows the live list. The first keystroke
 * creates a draft that holds the text together with the list as it was at that moment. Saving
 * passes on both, and a successful save discards the draft, so the box follows the live list
 * again.
 */
import { ChevronDown, ChevronRight } from "lucide-react";
import { useState } from "react";
import { setV4AuctionCategories } from "../../../auction/change-lot";
import { useV4AuctionCategories } from "../../../auction/live-lots";
import { useDraftState } from "../../../base/use-draft-state";
import { inEnglish } from "../../../lib/sentence";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { RestoredNotice } from "../../../widgets/RestoredNotice";
import { TextArea } from "../../../widgets/TextArea";
import { WhenLoaded } from "../../../widgets/WhenLoaded";

/** The text, and the categories when editing began. */
type TypedList = { text: string; seen: readonly string[] };

/**
 * Edits the category filters of the auction pages. The categories that sellers choose from are
 * fixed.
 */
export function AuctionCategoriesEditor({ canManage }: { canManage: boolean }) {
  const offered = useV4AuctionCategories();
  const { categories } = offered;
  const [isOpen, setIsOpen] = useState(false);
  // The kept draft is cast to TypedList without a check at run time, so a change to that type must
  // still cope with drafts kept in the earlier shape.
  const draft = useDraftState("auction categories", (kept) => kept as TypedList | null);
  const [message, setMessage] = useState("");
  // With live categories A and B and no draft, text is A and B on two lines and seen is [A, B]. If
  // C joins the live list after typing began, seen stays [A, B], because each keystroke copies it
  // forward.
  const { text, seen } = draft.value ?? { text: categories.join("\n"), seen: categories };
  const Chevron = isOpen ? ChevronDown : ChevronRight;

  async function save() {
    setMessage("");
    // Splits at line breaks only and doesn't tidy the result: A, a blank line and B go out as
    // three entries, the middle one empty.
    const answer = await setV4AuctionCategories(text.split("\n"), seen);
    // After a failed save the draft stays, so the typed list can be corrected and saved again.
    if (answer.ok) draft.discard();
    setMessage(
      answer.ok
        ? "Saved. Buyers now filter the auction pages by this list."
        : inEnglish(answer.reason) || "Could not save.",
    );
  }

  return (
    <AdminCard className="">
      <button
        type="button"
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        className="flex w-full items-center gap-3 p-4 text-left"
      >
        <Chevron size={18} aria-hidden="true" className="shrink-0" />
        <span>
          <b className="block text-console-heading">Auction categories ({categories.length})</b>
          <span className="text-console-muted">
            The list buyers filter the auction pages by. The Sell on Zem Auction form keeps its own.
          </span>
        </span>
      </button>
      {isOpen && (
        <div className="grid grid-cols-1 gap-3 border-line border-t p-4">
          <WhenLoaded of={offered} failure="Could not load the categories.">
            <TextArea
              rows={8}
              aria-label="Categories, one per line"
              disabled={!canManage}
              value={text}
              onChange={(typed) => draft.set(() => ({ text: typed, seen }))}
            />
            <RestoredNotice form={draft} look={BUTTON_SECONDARY_CLASS} />
            <p role="status" className="empty:hidden">
              {message}
            </p>
            {canManage && (
              <div>
                <ActionButton primary busyText="Saving…" onClick={save}>
                  Save categories
                </ActionButton>
              </div>
            )}
          </WhenLoaded>
        </div>
      )}
    </AdminCard>
  );
}
