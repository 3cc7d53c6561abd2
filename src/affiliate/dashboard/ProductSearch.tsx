/*
 * Lets a member search for a product and pick it as the target of a link. The search text, the
 * results and the error live here, but the choice belongs to the parent: a click sends a Target up
 * through onChoose, and it returns as chosen to mark the row. Searching runs on submit, not while
 * typing.
 */
import { Check } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { searchLinkProducts } from "../call-affiliate";
import type { LinkProductHit } from "../operations";
import { PRODUCT_KIND_LABELS } from "../product-key";

/** The target of a link. */
export type Target = { url: string; title: string };

type ProductSearchProps = { chosen: Target | null; onChoose: (product: Target) => void };

/** Searches products to share, and shows the commission of each. */
export function ProductSearch({ chosen, onChoose }: ProductSearchProps) {
  const { t } = useLang();
  const [text, setText] = useState("");
  // Null means that no search has succeeded yet, and an empty array that one found nothing. Only
  // the latter shows the "No product found" text, so the two must not be merged.
  const [found, setFound] = useState<LinkProductHit[] | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const search = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page, losing the state
    // of the whole dashboard.
    event.preventDefault();
    const words = text.trim();
    // The same test as on the button, repeated because it guards the request itself: text of
    // spaces only never reaches searchLinkProducts.
    if (!words) return;
    run(async () => {
      setProblem("");
      // A failed search leaves the earlier results in place under the error text. A successful one
      // replaces them, but doesn't touch the parent's choice, which stays valid even if that
      // product isn't in the new list.
      const answer = await searchLinkProducts(words);
      if (answer.ok) setFound(answer.data.items);
      else setProblem(answer.reason);
    });
  };
  return (
    <div className="grid grid-cols-1 gap-3">
      <form onSubmit={search} className="flex gap-2">
        <TextField
          type="search"
          aria-label={t("Search products", "পণ্য খুঁজুন")}
          placeholder={t(
            "Search Zem Shop and Rudar'u Rovad — e.g. Seiko, sunscreen",
            "পণ্য খুঁজুন, যেমন Seiko, sunscreen",
          )}
          value={text}
          onChange={setText}
          className="min-w-0 grow"
        />
        <BusyButton
          type="submit"
          color="plain"
          busy={busy}
          disabled={!text.trim()}
          className="max-sm:px-3"
        >
          {t("Search", "খুঁজুন")}
        </BusyButton>
      </form>
      <Problem text={problem} />
      {found?.length === 0 && (
        <p className="text-muted text-sm">
          {t(
            'No product found. Try another word, or paste the product link in "Any Zemora link".',
            "কোনো পণ্য পাইনি। অন্য শব্দে খুঁজুন, অথবা “যেকোনো লিংক”-এ পণ্যের লিংক দিন।",
          )}
        </p>
      )}
      {found && found.length > 0 && (
        <ul className="max-h-75 divide-y divide-line overflow-y-auto rounded-card border border-line">
          {found.map((product) => (
            <li key={product.key}>
              <FoundProduct
                product={product}
                isChosen={chosen?.url === product.url}
                onChoose={onChoose}
              />
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}

type FoundProductProps = {
  product: LinkProductHit;
  /**
   * Worked out by the parent from the url, so the mark comes back when a later search returns the
   * same product.
   */
  isChosen: boolean;
  onChoose: ProductSearchProps["onChoose"];
};

function FoundProduct({ product, isChosen, onChoose }: FoundProductProps) {
  const { t } = useLang();
  const { url, title, imageUrl, type, priceBdt, inStock, commissionPct } = product;
  // A price of 0 is left out rather than shown as free. For example, priceBdt 0 with inStock false
  // gives the product kind and "sold out" only.
  const facts = [
    PRODUCT_KIND_LABELS[type],
    priceBdt > 0 && formatTakaRounded(priceBdt),
    !inStock && t("sold out", "স্টক শেষ"),
  ];
  // Being sold out doesn't stop a product from being chosen. Pressing the chosen row again just
  // sends the same target, so there is no way to unselect here. The image has an empty alt because
  // the title stands beside it.
  return (
    <button
      type="button"
      aria-pressed={isChosen}
      onClick={() => onChoose({ url, title })}
      className="flex min-h-14 w-full items-center gap-3 px-3 py-2 text-left hover:bg-alt aria-pressed:bg-accent-surface"
    >
      {imageUrl ? (
        <img
          src={imageUrl}
          alt=""
          width={40}
          height={40}
          loading="lazy"
          className="size-10 shrink-0 rounded-md bg-image-surface object-cover"
        />
      ) : (
        <span className="size-10 shrink-0 rounded-md bg-image-surface" />
      )}
      <span className="min-w-0 grow">
        <span className="block truncate text-sm">{title}</span>
        <span className="block text-muted text-xs">{facts.filter(Boolean).join(" · ")}</span>
      </span>
      <span className="shrink-0 font-semibold text-accent tabular-nums">{commissionPct}%</span>
      {isChosen && <Check size={18} aria-hidden="true" className="shrink-0 text-accent" />}
    </button>
  );
}
