import type { ComponentProps, ReactNode } from "react";
import { useBusy } from "../../../../lib/hooks";
import { BUTTON_SECONDARY_CLASS, INPUT_CLASS } from "../../../../staff/kit/button-classes";
import { BusyButton } from "../../../../widgets/BusyButton";

type OneLineFormProps = Omit<ComponentProps<"input">, "value" | "onChange" | "onSubmit"> & {
  /** Names the input. */
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** Runs once at a time. */
  onSubmit: () => Promise<void>;
  /** Whether what is typed can be sent. */
  isReady?: boolean;
  /** What the button says. */
  children: ReactNode;
};

/** One line to write, and the button that sends it. */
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
      <input
        type="text"
        aria-label={label}
        {...input}
        value={value}
        readOnly={busy}
        onChange={({ target }) => onChange(target.value)}
        className={`${INPUT_CLASS} min-w-0 grow`}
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
