import { type ComponentProps, type ReactNode, use, useId } from "react";
import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";
import { LookContext } from "./look";

const BOXES = {
  site: "rounded-card border-line-strong text-base text-ink transition-colors placeholder:text-muted hover:border-muted focus-visible:border-focus focus-visible:outline-offset-0 disabled:bg-alt disabled:text-muted",
  staff:
    "rounded-[9px] border-line text-base text-console-heading placeholder:text-console-muted disabled:bg-alt md:text-sm",
};

const HEIGHTS = { site: "h-11", staff: "h-11 md:h-9" };

/** Returns the style of text fields and select boxes. */
export function useBoxClass({ isTall = false } = {}): string {
  const look = use(LookContext);
  return `block w-full scroll-mt-24 text-ellipsis border bg-white px-3 aria-invalid:border-live ${BOXES[look]} ${isTall ? "py-2" : HEIGHTS[look]}`;
}

/** The props that all form controls share. */
export type FieldProps = {
  /** The control's element id, for links and scripts that need a fixed one. */
  id?: string | undefined;
  /** Shown above the control. In a table row or toolbar, set `aria-label` instead. */
  label?: ReactNode;
  hint?: ReactNode;
  error?: Sentence | false | undefined;
  /** Adds "optional" to the label. */
  optional?: boolean | undefined;
  /** Shown at the right end of the label's line. */
  aside?: ReactNode;
  /** Shows the label beside the control. */
  isInline?: boolean | undefined;
  /** Classes of the whole field, such as its width. */
  className?: string | undefined;
};

/** Separates the field's props from the element's props. */
export const splitFieldProps = <Props extends FieldProps>({
  id,
  label,
  hint,
  error,
  optional,
  aside,
  isInline,
  className,
  ...element
}: Props) => [{ id, label, hint, error, optional, aside, isInline, className }, element] as const;

/** Returns the attributes that connect a control with its label, hint and error. */
export const ariaProps = (id: string, { hint, error }: FieldProps) => ({
  id,
  "aria-invalid": error ? (true as const) : undefined,
  "aria-describedby":
    [error && `${id}-err`, hint && `${id}-hint`].filter(Boolean).join(" ") || undefined,
});

type ControlProps = { children: (ties: ReturnType<typeof ariaProps>) => ReactNode };

/** Shows a label above a control, and its error and hint below. */
export function Field({
  id: givenId,
  label,
  aside,
  isInline,
  className = "",
  children,
  ...more
}: FieldProps & ControlProps) {
  const ownId = useId();
  const id = givenId ?? ownId;
  return (
    <div className={`${isInline ? "flex items-center" : ""} ${className}`}>
      {label && (
        <div
          className={
            isInline
              ? "shrink-0 pr-2"
              : "mb-1.5 flex flex-wrap items-baseline justify-between gap-x-4 font-semibold"
          }
        >
          <label htmlFor={id} className="text-sm">
            {label}
            <Mark {...more} />
          </label>
          {aside}
        </div>
      )}
      {children(ariaProps(id, more))}
      <Notes id={id} {...more} />
    </div>
  );
}

type FieldGroupProps = FieldProps &
  Pick<ComponentProps<"fieldset">, "role" | "aria-label" | "children">;

/** A field with several controls, such as a group of radio buttons. */
export function FieldGroup({ label, className = "", children, ...more }: FieldGroupProps) {
  const id = useId();
  const [field, group] = splitFieldProps(more);
  return (
    <fieldset {...group} {...ariaProps(id, more)} className={`min-w-0 ${className}`}>
      {label && (
        <legend className="mb-1.5 font-semibold text-sm">
          {label}
          <Mark {...field} />
        </legend>
      )}
      {children}
      <Notes {...field} id={id} />
    </fieldset>
  );
}

function Mark({ optional }: FieldProps) {
  const { t } = useLang();
  if (optional === undefined) return null;
  return optional ? (
    <span className="font-normal text-muted">{t(" (optional)", " (না দিলেও চলে)")}</span>
  ) : (
    <>
      <span aria-hidden="true" className="text-live">
        {" *"}
      </span>
      <span className="sr-only">{t(" (required)", " (লাগবে)")}</span>
    </>
  );
}

/** The hint and error of a field. Screen readers announce a new error. */
export function Notes({ id, hint, error }: FieldProps & { id: string }) {
  const { say } = useLang();
  return (
    <>
      <div aria-live="polite">
        {error && (
          <p id={`${id}-err`} className="mt-1.5 font-medium text-live text-sm">
            {say(error)}
          </p>
        )}
      </div>
      {hint && (
        <p id={`${id}-hint`} className="mt-1.5 text-muted text-sm">
          {hint}
        </p>
      )}
    </>
  );
}
