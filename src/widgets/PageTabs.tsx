/**
 * Draws a row of buttons, one for each key of `tabs`, and marks the chosen one with a line in the
 * colour of the service. It keeps no state: a click only reports the key, and the mark moves when
 * the parent passes it back as `value`.
 */
const LINES = {
  shop: "aria-pressed:border-shop",
  auction: "aria-pressed:border-auction",
};

type PageTabsProps<Key extends string> = {
  service: keyof typeof LINES;
  /** The labels of the tabs. */
  tabs: Readonly<Record<Key, string>>;
  value: Key;
  onChange: (key: Key) => void;
};

/** Tabs that switch between the parts of a page. */
export const PageTabs = <Key extends string>({
  service,
  tabs,
  value,
  onChange,
}: PageTabsProps<Key>) => (
  <div className="my-4 flex gap-6 border-line border-b">
    {(Object.keys(tabs) as Key[]).map((key) => (
      <button
        key={key}
        type="button"
        aria-pressed={key === value}
        onClick={() => onChange(key)}
        className={`-mb-px min-h-11 border-transparent border-b-[3px] font-medium text-muted hover:text-ink aria-pressed:font-bold aria-pressed:text-ink ${LINES[service]}`}
      >
        {tabs[key]}
      </button>
    ))}
  </div>
);
