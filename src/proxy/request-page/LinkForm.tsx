/*
 * Pulls shop links out of typed or pasted text and adds an item to the shared request list for
 * each; a separate button adds an item without a link. Submit, multi-line paste and the clipboard
 * button all end in add, which reports a refusal or clears the field and shows the first new item.
 * The text lives here, while the problem under the field belongs to the parent and changes through
 * onProblem.
 */
import { ClipboardPaste } from "lucide-react";
import { type ClipboardEvent, type FormEvent, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { canReadClipboard, readClipboard } from "../../lib/clipboard";
import { extractFirstUrl } from "../../lib/extract-first-url";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { TextField } from "../../widgets/TextField";
import { newManualItem, newReadingItem, type RequestDraftItem } from "../request-draft";
import { addRequestItem } from "./request-list";

/** Finds one link per line, also within a sentence copied from a chat. */
const linksOf = (text: string): string[] =>
  text.split(/\n/).flatMap((line) => extractFirstUrl(line) ?? []);

/** Scrolls to a new item, and focuses its name if that must be typed. */
function showItem(item: RequestDraftItem | undefined): void {
  // Relies on RequestItemCard using the item's key as the id of its element. Without such an
  // element the calls below do nothing.
  const card = document.getElementById(item?.key ?? "");
  card?.scrollIntoView({ behavior: "smooth", block: "start" });
  // Focusing scrolls by itself, which would cut into the smooth scroll just started.
  if (item?.state === "manual") card?.querySelector("input")?.focus({ preventScroll: true });
}

type LinkFormProps = {
  isFirst: boolean;
  /**
   * Disables only the button for items by hand; links still go through addRequestItem, which can
   * refuse them.
   */
  isFull: boolean;
  /**
   * Empty when there is nothing to report; the field then shows its hint instead.
   */
  problem: Sentence;
  onProblem: (problem: Sentence) => void;
};

/** Adds an item to the list, by link or by hand. */
export function LinkForm({ isFirst, isFull, problem, onProblem }: LinkFormProps) {
  const { t } = useLang();
  const [text, setText] = useState("");
  const field = useRef<HTMLInputElement>(null);

  function add(items: readonly RequestDraftItem[]) {
    // Every item is tried, even after a refusal: of three links, two may be added while the
    // refusal of the third is shown. Only the first refusal is kept, and "" means that none came.
    const [refusal = ""] = items.map(addRequestItem).filter(Boolean);
    // Passing the empty refusal on is what clears an earlier problem.
    onProblem(refusal);
    if (refusal) return;
    setText("");
    // The new card exists only after the list has rendered again, so the lookup waits for the next
    // frame.
    requestAnimationFrame(() => showItem(items[0]));
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    const link = extractFirstUrl(text);
    if (link) return add([newReadingItem(link)]);
    onProblem({
      en: "Paste a full product link — it starts with https://",
      bn: "পণ্যের পুরো লিংক পেস্ট করুন — শুরুতে https:// থাকে।",
    });
    field.current?.focus();
  }

  /** A single-line input would join several pasted links into one. */
  function takeSeveral(event: ClipboardEvent) {
    // One link or none is left to the browser's own paste, so it can still be edited before
    // submitting. From two links on, the paste is stopped and the items are added at once.
    const links = linksOf(event.clipboardData.getData("text"));
    if (links.length < 2) return;
    event.preventDefault();
    add(links.map(newReadingItem));
  }

  async function paste() {
    const copied = await readClipboard();
    const links = linksOf(copied);
    // Unlike takeSeveral, one link is enough here, because no browser paste follows.
    if (links.length > 0) return add(links.map(newReadingItem));
    // Text without a link goes into the field to be corrected; a blank clipboard leaves the field
    // as it was.
    if (copied.trim()) setText(copied.trim());
    field.current?.focus();
  }

  return (
    <form onSubmit={submit} noValidate className="rounded-card border border-line p-3 sm:p-4">
      <TextField
        ref={field}
        label={
          isFirst ? t("Product link", "পণ্যের লিংক") : t("Add another item", "আরেকটি পণ্য যোগ করুন")
        }
        hint={
          !problem &&
          t(
            "Mercari, Amazon Japan, Rakuten, Yahoo! Auctions, Yahoo! Shopping, ZOZOTOWN and most Japanese shops.",
            "Mercari, Amazon Japan, Rakuten, Yahoo! Auctions, Yahoo! Shopping, ZOZOTOWN সহ প্রায় সব জাপানি শপ।",
          )
        }
        error={problem}
        type="url"
        inputMode="url"
        enterKeyHint="go"
        autoComplete="off"
        placeholder="https://jp.mercari.com/item/m38412075561"
        value={text}
        onPaste={takeSeveral}
        onChange={(typed) => {
          setText(typed);
          // A problem describes the old text, so typing removes it and brings the hint back.
          onProblem("");
        }}
        beside={
          <span className="flex grow flex-wrap gap-2 sm:grow-0">
            {canReadClipboard && (
              <button
                type="button"
                onClick={paste}
                className={`${buttonClass("plain")} grow whitespace-nowrap max-sm:gap-1.5! max-sm:px-2! max-sm:text-sm!`}
              >
                <ClipboardPaste size={18} aria-hidden="true" />
                {t("Paste link", "লিংক পেস্ট করুন")}
              </button>
            )}
            <button
              type="submit"
              disabled={!text.trim()}
              className={`${buttonClass("proxy")} grow whitespace-nowrap`}
            >
              {t("Get price", "দাম দেখুন")}
            </button>
          </span>
        }
      />
      <button
        type="button"
        disabled={isFull}
        onClick={() => add([newManualItem()])}
        className="mt-1 min-h-11 text-left font-medium text-proxy-ink text-sm underline underline-offset-2 hover:no-underline disabled:opacity-60"
      >
        {t("No link? Add an item by name and price", "লিংক নেই? নাম আর দাম দিয়ে পণ্য যোগ করুন")}
      </button>
    </form>
  );
}
