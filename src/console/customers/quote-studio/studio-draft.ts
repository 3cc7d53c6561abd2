/*
 * Pure functions that build and change the draft of a quotation. Each returns a new draft, or the
 * same object when nothing applies. `quote.items` and `keys` run in parallel, so code that adds or
 * drops an item must do the same to its key at the same position.
 */
import {
  blankStudioItem,
  MAX_STUDIO_ITEMS,
  type StudioItem,
  type StudioOverrides,
  type StudioQuoteState,
} from "../../../quotation/studio-quote";

/**
 * A quotation that staff are writing. `keys` identify the items: product data may arrive after
 * items have moved.
 */
export type StudioDraft = { quote: StudioQuoteState; keys: number[] };

/**
 * Counted up for the whole module, so a key isn't reused when a draft is rebuilt.
 */
let keys = 0;
const newKey = (): number => ++keys;

export const toDraft = (quote: StudioQuoteState): StudioDraft => ({
  quote,
  keys: quote.items.map(newKey),
});

const withItems = (
  draft: StudioDraft,
  items: StudioItem[],
  itemKeys = draft.keys,
): StudioDraft => ({
  quote: { ...draft.quote, items },
  keys: itemKeys,
});

export const addStudioItem = (draft: StudioDraft): StudioDraft =>
  draft.keys.length < MAX_STUDIO_ITEMS
    ? withItems(draft, [...draft.quote.items, blankStudioItem()], [...draft.keys, newKey()])
    : draft;

export function removeStudioItem(draft: StudioDraft, key: number): StudioDraft {
  const gone = draft.keys.indexOf(key);
  // An unknown key changes nothing, and the last item can't go. With keys [4, 5, 6], removing 5
  // gives `gone` 1 and leaves [4, 6].
  if (gone < 0 || draft.keys.length === 1) return draft;
  return withItems(
    draft,
    draft.quote.items.filter((_item, at) => at !== gone),
    draft.keys.filter((_key, at) => at !== gone),
  );
}

/**
 * The keys stay as they are, because changing an item doesn't move it.
 */
export const changeStudioItem = (
  draft: StudioDraft,
  key: number,
  changes: Partial<StudioItem>,
): StudioDraft =>
  draft.keys.includes(key)
    ? withItems(
        draft,
        draft.quote.items.map((item, at) =>
          draft.keys[at] === key ? { ...item, ...changes } : item,
        ),
      )
    : draft;

/** Typing the fee as an amount clears its percentage, and the other way round. */
export const withOverride = (
  overrides: StudioOverrides,
  change: Partial<StudioOverrides>,
): StudioOverrides => ({
  ...overrides,
  ...("feePct" in change && { feeBdt: null }),
  ...("feeBdt" in change && { feePct: null }),
  ...change,
});
