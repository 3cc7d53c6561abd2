type OnSiteSwitchProps = {
  name: string;
  isShown: boolean;
  disabled: boolean;
  onClick: () => void;
};

/** Whether customers see an item. */
export function OnSiteSwitch({ name, isShown, disabled, onClick }: OnSiteSwitchProps) {
  return (
    <button
      type="button"
      role="switch"
      aria-checked={isShown}
      aria-label={`Show ${name} on the site`}
      title={isShown ? "Visible on site" : "Hidden from site"}
      disabled={disabled}
      onClick={onClick}
      className={`relative block h-5 w-9 rounded-full transition-colors disabled:opacity-50 pointer-coarse:after:absolute pointer-coarse:after:-inset-3 ${isShown ? "bg-accent" : "bg-line-strong"}`}
    >
      <span
        className={`absolute top-0.5 left-0.5 size-4 rounded-full bg-white transition-transform ${isShown ? "translate-x-4" : ""}`}
      />
    </button>
  );
}
