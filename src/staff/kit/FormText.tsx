import type { ComponentProps } from "react";
import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { Field } from "../../../widgets/Field";

type StudioTextProps = Omit<ComponentProps<"input">, "value" | "onChange"> & {
  label: string;
  value: string;
  onChange: (text: string) => void;
};

export const StudioText = ({ label, onChange, ...input }: StudioTextProps) => (
  <Field label={label}>
    {(ties) => (
      <input
        type="text"
        {...input}
        {...ties}
        onChange={({ target }) => onChange(target.value)}
        className={INPUT_CLASS}
      />
    )}
  </Field>
);

type StudioTextAreaProps = Omit<StudioTextProps, keyof ComponentProps<"input">> &
  Pick<StudioTextProps, "value" | "onChange" | "placeholder" | "maxLength">;

export const StudioTextArea = ({ label, onChange, ...area }: StudioTextAreaProps) => (
  <Field label={label}>
    {(ties) => (
      <textarea
        rows={3}
        {...area}
        {...ties}
        onChange={({ target }) => onChange(target.value)}
        className={`${INPUT_CLASS} h-auto! py-2`}
      />
    )}
  </Field>
);
