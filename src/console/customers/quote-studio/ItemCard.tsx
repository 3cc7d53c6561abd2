/*
 * Shows one item of the quotation with its link, its product fields, its price in Taka and a note.
 * The item holds what staff typed and the line holds what was calculated from it. Edits go up
 * through onChange and come back as new props.
 */
import type { StudioLine } from "../../../quotation/studio-pricing";
import type { StudioItem } from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { TextField } from "../../../widgets/TextField";
import { ItemFields } from "../order-entry/ItemFields";
import { ItemHead } from "../order-entry/ItemHead";
import { ProductLinkField } from "../order-entry/ProductLinkField";
import { LineOverrides } from "./LineOverrides";

type ItemCardProps = {
  /** Position in the list, from 0. */
  at: number;
  item: StudioItem;
  /**
   * Null while there is no calculated price for the item. The card then asks for the yen price in
   * place of the cost fields.
   */
  line: StudioLine | null;
  /**
   * Takes partial changes, so the link and product fields can use it directly and may set several
   * fields in one call. Overrides are the exception: they are one nested object and must be sent
   * complete.
   */
  onChange: (changes: Partial<StudioItem>) => void;
  /** Missing if this is the only item. */
  onRemove: (() => void) | undefined;
};

export function ItemCard({ at, item, line, onChange, onRemove }: ItemCardProps) {
  const { url, notes, overrides } = item;
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <ItemHead at={at} onRemove={onRemove} />
      <ProductLinkField
        url={url}
        onChange={onChange}
        aria-label="Product link"
        placeholder="Paste the product link (optional)"
      />
      <ItemFields item={item} onChange={onChange} priceLabel="Price (¥ each)" />
      {line ? (
        <LineOverrides
          line={line}
          overrides={overrides}
          onChange={(typed) => onChange({ overrides: typed })}
        />
      ) : (
        <p className="rounded-[9px] bg-alt px-3 py-2 text-console-muted">
          Add the yen price to see the Taka price.
        </p>
      )}
      <TextField
        label="Note (size, colour… — shown to the customer)"
        maxLength={1_000}
        value={notes}
        onChange={(text) => onChange({ notes: text })}
      />
    </AdminCard>
  );
}
