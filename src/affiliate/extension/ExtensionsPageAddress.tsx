import { useCopied } from "../../lib/use-copied";

const ADDRESS = "chrome://extensions";

/** No page may link to Chrome's own: one copies its address. */
export function ExtensionsPageAddress() {
  const { copied, copy } = useCopied(1_800);
  return (
    <>
      <button
        type="button"
        onClick={() => copy(ADDRESS)}
        className="rounded-card bg-alt px-1.5 font-mono text-ink underline hover:no-underline pointer-coarse:py-2"
      >
        {ADDRESS}
      </button>{" "}
      <span role="status">({copied ? "copied — paste it in the address bar" : "tap to copy"})</span>
    </>
  );
}
