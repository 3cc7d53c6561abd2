/*
 * Asks for the address of a photo and passes it on when the form is submitted. Typing stays local
 * until then, so Escape or the closing button leaves the line as it was.
 */
import { useState } from "react";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { TextField } from "../../../widgets/TextField";

type PhotoAddressFormProps = {
  address: string;
  /** Receives an empty text to remove the photo. */
  onSave: (address: string) => void;
  onClose: () => void;
};

/** Enters a photo by its address. */
export function PhotoAddressForm({ address, onSave, onClose }: PhotoAddressFormProps) {
  // The address is only the starting value; a change to it while the form is open doesn't reach
  // the field.
  const [typed, setTyped] = useState(address);
  return (
    <form
      className="flex flex-wrap gap-2"
      onSubmit={(event) => {
        // Without this, the browser would submit the form itself and reload the page.
        event.preventDefault();
        onSave(typed.trim());
        onClose();
      }}
      onKeyDown={({ key }) => key === "Escape" && onClose()}
    >
      <div className="min-w-0 grow basis-64">
        <TextField
          inputMode="url"
          aria-label="Image address"
          placeholder="https://…/image.jpg"
          value={typed}
          onChange={setTyped}
        />
      </div>
      <FormButtons busy={false} onClose={onClose}>
        Save
      </FormButtons>
    </form>
  );
}
