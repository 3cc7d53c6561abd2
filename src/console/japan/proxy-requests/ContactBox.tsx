/*
 * Shows a name, phone and delivery address as a short summary, with fields to correct them when
 * editing is on. It keeps no state: the values and the editing flag come in as props, and each
 * keystroke goes back through `onChange`, so the parent has to store the change for it to appear.
 */
import { Button } from "../../../staff/kit/Button";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";

type Contact = { name: string; phone: string; address: string };

type ContactBoxProps = {
  contact: Contact;
  /**
   * Receives just the field that was typed in, such as `{ phone: text }`, so the parent must merge
   * it into the contact and not replace the contact with it.
   */
  onChange: (changes: Partial<Contact>) => void;
  isEditing: boolean;
  onEditing: (isEditing: boolean) => void;
};

/** The customer's contact details, to check before ordering. */
export function ContactBox({ contact, onChange, isEditing, onEditing }: ContactBoxProps) {
  // Trimming happens in the summary alone. A name of two spaces shows as "—", while the field
  // still holds the spaces and typing is not disturbed.
  const { name, phone, address } = contact;
  return (
    <div className="grid grid-cols-1 gap-3 rounded-[9px] border border-line bg-white p-3">
      <div className="flex items-center justify-between gap-3">
        <p className="wrap-anywhere min-w-0">
          <b className="text-console-heading">{name.trim() || "—"}</b> ·{" "}
          {phone.trim() || "no phone"}
        </p>
        <Button aria-expanded={isEditing} onClick={() => onEditing(!isEditing)}>
          {isEditing ? "Done" : "Edit"}
        </Button>
      </div>
      {isEditing ? (
        <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
          <TextField label="Name" value={name} onChange={(text) => onChange({ name: text })} />
          <TextField
            label="Phone"
            type="tel"
            value={phone}
            onChange={(text) => onChange({ phone: text })}
          />
          <div className="sm:col-span-2">
            <TextArea
              label="Delivery address"
              rows={2}
              placeholder="Delivery address"
              value={address}
              onChange={(text) => onChange({ address: text })}
            />
          </div>
        </div>
      ) : (
        <p className="wrap-anywhere text-console-muted">
          {address.trim() || "No delivery address yet — you can add it later on the order."}
        </p>
      )}
    </div>
  );
}
