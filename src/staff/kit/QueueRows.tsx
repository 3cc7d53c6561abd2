/*
 * Supplies the list of a work queue and the small parts its cards share: the loading state, the
 * selection box, the title and the button that marks rows as seen. `QueueRows` puts each row into
 * its own `RowBoundary`, so an error while one row renders replaces that row only.
 */
import { Children, Component, type ReactNode } from "react";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { Skeleton } from "../../widgets/ListStates";
import { Button } from "./Button";

/**
 * `Children.map` carries the key of each row over to its boundary, so a boundary stays with its
 * record when rows move. The list is hidden by CSS when it has no rows.
 */
export const QueueRows = ({ children }: { children: ReactNode }) => (
  <ul
    ref={ignoreDoubleTaps}
    className="**:scroll-mt-36 grid grid-cols-1 gap-3 empty:hidden lg:gap-0.75"
  >
    {Children.map(children, (row) => (
      <RowBoundary>{row}</RowBoundary>
    ))}
  </ul>
);

/** One record that can't be shown must not take the whole list with it. */
class RowBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  /**
   * Kept per row, as each boundary is an instance of its own.
   */
  override state = { hasFailed: false };

  /**
   * React calls this when something below the boundary throws while rendering; errors in event
   * handlers don't come here. Nothing sets the flag back, so the message stays until the boundary
   * is unmounted.
   */
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    return this.state.hasFailed ? (
      <li className="rounded-2xl border border-line bg-white p-4 text-console-muted">
        This record can’t be shown. Tell the developers where you saw it.
      </li>
    ) : (
      this.props.children
    );
  }
}

/**
 * The text is for screen readers only; sighted users see three grey boxes.
 */
export const LoadingQueue = ({ text }: { text?: string }) => (
  <div className="grid gap-3 lg:gap-1">
    {text && (
      <p role="status" className="sr-only">
        {text}
      </p>
    )}
    <Skeleton className="h-40 lg:h-14" />
    <Skeleton className="h-40 lg:h-14" />
    <Skeleton className="h-40 lg:h-14" />
  </div>
);

type PickRowProps = {
  /**
   * Used only to build the default label, such as "Select Camera".
   */
  name: string;
  label?: string;
  checked: boolean;
  onChange: (isPicked: boolean) => void;
};

/** Selects a card for a bulk action. */
export const PickRow = ({ name, label = `Select ${name}`, checked, onChange }: PickRowProps) => (
  <label className="-m-3 flex size-11 shrink-0 items-center justify-center">
    <input
      type="checkbox"
      aria-label={label}
      checked={checked}
      onChange={({ target }) => onChange(target.checked)}
      className="size-5 shrink-0 accent-console"
    />
  </label>
);

/**
 * The comparison gives false for 0, which React leaves blank, whereas a bare `count &&` would
 * print the 0.
 */
export const MarkAllSeen = ({ count, onClick }: { count: number; onClick: () => void }) =>
  count > 0 && <Button onClick={onClick}>Mark all {count} seen</Button>;

type RowTitleProps = { title: string; isNew: boolean };

/** A dot marks a row that nobody has opened yet. */
export const RowTitle = ({ title, isNew }: RowTitleProps) => (
  <div className="flex min-w-0 gap-2">
    {isNew && (
      <span role="img" aria-label="New" className="mt-2 size-2 shrink-0 rounded-full bg-proxy" />
    )}
    <h2 className="line-clamp-2 min-w-0 text-base text-console-heading">{title}</h2>
  </div>
);
