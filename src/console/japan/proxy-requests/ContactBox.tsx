import { Button } from "../../../staff/kit/Button";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { Field } from "../../../widgets/Field";

type Contact = { name: string; phone: string; address: string };

type ContactBoxProps = {
  contact: Contact;
  onChange: (changes: Partial<Contact>) => void;
  isEditing: boolean;
  onEditing: (isEditing: boolean) => void;
};

/** Whom the order is for, to be checked before it is made. */
export function ContactBox({ contact, onChange, isEditing, onEditing }: ContactBoxProps) {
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
          <Field label="Name">
            {(ties) => (
              <input
                {...ties}
                value={name}
                onChange={({ target }) => onChange({ name: target.value })}
                className={INPUT_CLASS}
              />
            )}
          </Field>
          <Field label="Phone">
            {(ties) => (
              <input
                {...ties}
                type="tel"
                value={phone}
                onChange={({ target }) => onChange({ phone: target.value })}
                className={INPUT_CLASS}
              />
            )}
          </Field>
          <div className="sm:col-span-2">
            <Field label="Delivery address">
              {(ties) => (
                <textarea
                  {...ties}
                  rows={2}
                  placeholder="Delivery address"
                  value={address}
                  onChange={({ target }) => onChange({ address: target.value })}
                  className={`${INPUT_CLASS} h-auto! py-2`}
                />
              )}
            </Field>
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
