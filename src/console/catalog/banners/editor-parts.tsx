/*
 * Provides the shared pieces of the banner editor: a titled section, a group of buttons for one
 * choice, and the props of the field sections. None of them keeps state; they show the value they
 * are given and report changes through `onChange`.
 */
import type { ReactNode } from "react";
import type { HeroBanner } from "../../../banners/hero-banner";

/** Shared props of the editor's sections. */
export type BannerFieldsProps = {
  draft: HeroBanner;
  /**
   * Receives only the fields that change, so the owner of the draft has to merge them into it.
   */
  onChange: (fields: Partial<HeroBanner>) => void;
};

type EditorSectionProps = { title: string; note?: string; children: ReactNode };

export const EditorSection = ({ title, note, children }: EditorSectionProps) => (
  <section className="grid grid-cols-1 gap-3">
    <h3 className="text-base text-console-heading">
      {title}
      {note && <span className="font-body font-normal text-console-muted text-sm"> {note}</span>}
    </h3>
    {children}
  </section>
);

/**
 * `Key` is the union of the caller's own option keys, so `onChange` hands back that type instead
 * of a plain string.
 */
type ChoiceProps<Key extends string> = {
  label: string;
  value: Key;
  /**
   * Called on every click, also on the option that is already chosen.
   */
  onChange: (key: Key) => void;
  /**
   * `key` also serves as the React key, so it must be unique within the list.
   */
  options: readonly { key: Key; label: ReactNode; hint: string }[];
};

/** Large buttons for a single choice. */
export const Choice = <Key extends string>({
  label,
  value,
  onChange,
  options,
}: ChoiceProps<Key>) => (
  // biome-ignore lint/a11y/useSemanticElements: the editor itself is the fieldset.
  <div role="group" aria-label={label} className="grid grid-cols-2 gap-2">
    {options.map((option) => (
      <button
        key={option.key}
        type="button"
        aria-pressed={option.key === value}
        onClick={() => onChange(option.key)}
        className={`rounded-card border p-3 text-left ${
          option.key === value
            ? "border-console outline-1 outline-console"
            : "border-line hover:bg-alt"
        }`}
      >
        <span className="flex items-center gap-2 font-semibold text-console-heading">
          {option.label}
        </span>
        <span className="mt-0.5 block text-console-muted text-xs">{option.hint}</span>
      </button>
    ))}
  </div>
);
