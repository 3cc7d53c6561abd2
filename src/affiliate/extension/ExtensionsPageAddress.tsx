/*
 * Shows the address as a button that copies it, with a hint beside it that changes after the copy
 * and is announced to screen readers through its status role.
 */
import { useLang } from "../../base/lang";
import { useCopied } from "../../lib/use-copied";

/**
 * One constant is both shown and copied, so what the visitor pastes is what they read.
 */
const ADDRESS = "chrome://extensions";

/** The URL of Chrome's extensions page, to be copied: websites can't link to it. */
export function ExtensionsPageAddress() {
  const { t } = useLang();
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
      <span role="status">
        (
        {copied
          ? t("copied — paste it in the address bar", "কপি হয়েছে, ব্রাউজারের ঠিকানার ঘরে দিন")
          : t("tap to copy", "চাপলেই কপি হবে")}
        )
      </span>
    </>
  );
}
