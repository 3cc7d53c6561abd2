import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from "react";
import { extractFirstUrl } from "../../../lib/extract-first-url";
import type { Sentence } from "../../../lib/sentence";
import { useMasterPricing } from "../../../pricing/stored-pricing";
import { guessDraftCategory } from "../../../proxy/guess-category";
import { OTHER_SHOP_LABEL } from "../../../proxy/marketplaces";
import { readProductLink } from "../../../proxy/read-product-link";
import { Button } from "../../../staff/kit/Button";
import { Problem } from "../../../widgets/FormError";
import { TextField } from "../../../widgets/TextField";
import type { TypedItem } from "./typed-item";

type ProductLinkFieldProps = Omit<ComponentProps<"input">, "onChange" | "onPaste" | "value"> & {
  url: string;
  onChange: (changes: Partial<TypedItem>) => void;
  /** True for a link from the chat that nobody has read yet. */
  isUnread?: boolean;
  /** What to check until the link has been read. */
  hint?: Sentence;
  /** Shown if the text contains no link. An empty field is allowed. */
  noLink?: Sentence;
};

/** Fills in an item with data from the page that its link opens. */
export function ProductLinkField({
  url,
  onChange,
  isUnread = false,
  hint = "",
  noLink = "",
  ...input
}: ProductLinkFieldProps) {
  const { pricing } = useMasterPricing();
  const [isReading, setIsReading] = useState(false);
  const [problem, setProblem] = useState(hint);
  const latest = useRef<object>(undefined);

  async function read(text: string) {
    const link = extractFirstUrl(text);
    if (!link) {
      setProblem(noLink);
      return onChange({ url: text });
    }
    const reading = {};
    latest.current = reading;
    onChange({ url: link });
    setIsReading(true);
    setProblem("");
    const answer = await readProductLink(link);
    // Ignore the answer if another link was pasted meanwhile.
    if (latest.current !== reading) return;
    setIsReading(false);
    if (!answer.ok) {
      return setProblem(answer.reason || "Could not read the link — type the details.");
    }
    const product = answer.data;
    onChange({
      url: product.url || link,
      title: product.title,
      imageUrl: product.images[0] ?? "",
      marketplace: product.sourceLabel || OTHER_SHOP_LABEL,
      priceJpy: product.priceJpy,
      category: guessDraftCategory(pricing, product),
    });
    if (product.hasChoices)
      setProblem("The shop has several — write the size or colour in the note.");
    if (!product.priceJpy) setProblem("Price not found — type the yen price.");
    // Warn staff before they ask a customer to pay for a sold-out item.
    if (product.available === false) {
      setProblem("Sold out on the shop — ask the customer before you order.");
    }
  }

  const readFirst = useEffectEvent(() => {
    if (isUnread && !latest.current) read(url);
  });
  useEffect(() => readFirst(), []);

  return (
    <div>
      <div className="flex gap-2">
        <TextField
          inputMode="url"
          {...input}
          value={url}
          onChange={(url) => onChange({ url })}
          onPaste={(event) => {
            const text = event.clipboardData.getData("text");
            if (!/https?:\/\//i.test(text)) return;
            event.preventDefault();
            read(text);
          }}
          className="min-w-0 grow"
        />
        <Button disabled={!url.trim()} onClick={() => read(url)} className="max-md:h-11">
          Read
        </Button>
      </div>
      {isReading && (
        <p role="status" className="mt-1.5 text-console-muted">
          Reading…
        </p>
      )}
      <Problem text={problem} className="mt-1.5 text-[#92400E]!" />
    </div>
  );
}
