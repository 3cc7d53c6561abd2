import { useLang } from "../../../base/lang";
import { Notice } from "../../../widgets/Notice";
import type { TeamMessage } from "./use-team-message";

type TeamBannerProps = { message: TeamMessage | null; onClose: () => void };

/** It stays in view on a long page, where the button that was pressed may be far down. */
export function TeamBanner({ message, onClose }: TeamBannerProps) {
  const { say } = useLang();
  if (!message) return null;
  return (
    <Notice
      tone={message.tone}
      role={message.tone === "problem" ? "alert" : "status"}
      className="sticky top-bar z-20"
    >
      <div className="flex items-start justify-between gap-3">
        <p className="wrap-anywhere min-w-0">{say(message.text)}</p>
        <button
          type="button"
          aria-label="Dismiss"
          onClick={onClose}
          className="-my-3 -mr-4 flex size-11 shrink-0 items-center justify-center text-lg"
        >
          ×
        </button>
      </div>
    </Notice>
  );
}
