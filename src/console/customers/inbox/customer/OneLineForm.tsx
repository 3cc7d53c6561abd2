import type { ComponentProps, ReactNode } from "react";
import { useBusy } from "../../../../lib/hooks";
import { BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";
import { TextField } from "../../../../widgets/TextField";

type OneLineFormProps = Omit<ComponentProps<"input">, "value" | "onChange" | "onSubmit"> & {
  /** Accessible name of the field. */
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** The button is disabled until the promise settles. */
  onSubmit: () => Promise<void>;
  /** True if the text can be sent. */
  isReady?: boolean;
  children: ReactNode;
};

/** A text field with a submit button. */
export function OneLineForm({
  label,
  value,
  onChange,
  onSubmit,
  isReady = value.trim() !== "",
  children,
  ...input
}: OneLineFormProps) {
  const { busy, run } = useBusy();
  return (
    <form
      className="flex gap-2"
      onSubmit={(event) => {
        event.preventDefault();
        if (isReady) run(onSubmit);
      }}
    >
      <TextField
        aria-label={label}
        {...input}
        value={value}
        readOnly={busy}
        onChange={onChange}
        className="min-w-0 grow"
      />
      <BusyButton
        type="submit"
        look={`${BUTTON_SECONDARY_CLASS} max-md:h-11`}
        busy={busy}
        disabled={!isReady}
      >
        {children}
      </BusyButton>
    </form>
  );
}
