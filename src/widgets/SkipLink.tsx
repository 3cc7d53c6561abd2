import { useLang } from "../base/lang";
import { focusElement } from "../lib/focus";

/** The id of the frame's `main` element. */
export const CONTENT_ID = "content";

/**
 * The first link in the keyboard order, which skips to the content. Visible only with the focus.
 */
export function SkipLink() {
  const { t } = useLang();
  return (
    <a
      href={`#${CONTENT_ID}`}
      onClick={(event) => {
        event.preventDefault();
        const content = document.getElementById(CONTENT_ID);
        content?.scrollIntoView({ block: "start" });
        focusElement(content);
      }}
      className="fixed top-2 left-2 z-70 flex min-h-11 -translate-y-20 items-center rounded-card bg-ink px-4 font-semibold text-sm text-white focus:translate-y-0 print:hidden"
    >
      {t("Skip to content", "মূল অংশে যান")}
    </a>
  );
}
