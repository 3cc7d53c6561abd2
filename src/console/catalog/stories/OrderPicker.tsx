/*
 * A small form that hands an order number to the page, or asks it for a blank story. It keeps the
 * typed number and its own loading state; loading the order and filling the story are left to the
 * callbacks.
 */
import { Search } from "lucide-react";
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { REF_LENGTH } from "../../../order/order-ref";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextField } from "../../../widgets/TextField";

type OrderPickerProps = {
  /**
   * True while the page runs any of its actions, not just loading an order.
   */
  busy: boolean;
  onLoad: (ref: string) => Promise<void>;
  onNew: () => void;
};

/** Starts a story from an order. */
export function OrderPicker({ busy, onLoad, onNew }: OrderPickerProps) {
  const [ref, setRef] = useState("");
  // Kept apart from `busy`, so that the load button shows progress for its own work and not while
  // a story is being saved.
  const { busy: loading, run } = useBusy();
  // Spaces around the number do not count towards its length, but `onLoad` receives the text as
  // typed.
  const isWhole = ref.trim().length >= REF_LENGTH;
  return (
    <form
      className="flex flex-wrap items-end gap-2"
      onSubmit={(event) => {
        event.preventDefault();
        // Checks again because submitting is not blocked by the button while the page is busy with
        // something else.
        if (isWhole && !busy) run(() => onLoad(ref));
      }}
    >
      <div className="min-w-0 flex-1 basis-48 sm:max-w-72">
        <TextField
          label="Order number"
          placeholder="e.g. AB12CD34"
          autoComplete="off"
          value={ref}
          onChange={setRef}
        />
      </div>
      <BusyButton type="submit" look={BUTTON_PRIMARY_CLASS} busy={loading} disabled={!isWhole}>
        <Search size={16} aria-hidden="true" /> Load order
      </BusyButton>
      <Button
        disabled={busy}
        onClick={() => {
          // Clears the number too, so that it does not stand beside a story it has nothing to do
          // with.
          setRef("");
          onNew();
        }}
      >
        New
      </Button>
    </form>
  );
}
