/*
 * Shows one message, with the product or order it refers to above the text and its time below; the
 * viewer's own messages stand on the right.
 */
import { useLang } from "../../../base/lang";
import { linkifyText } from "../../linkify";
import { type DirectChatMessage, directChatTimeLabel } from "../direct-chat";
import { RefChip } from "./RefChip";

type DirectMessageBubbleProps = {
  message: DirectChatMessage;
  isOwn: boolean;
  /** True for the newest message, which floating elements must not cover. */
  isLast: boolean;
  /** True when the viewer is the seller. */
  isSeller: boolean;
};

export function DirectMessageBubble({
  message,
  isOwn,
  isLast,
  isSeller,
}: DirectMessageBubbleProps) {
  // Contact details are already gone from `text`; `masked` only adds the note that says so.
  const { text, ref, createdAt, masked } = message;
  const { t, bn } = useLang();
  // `whitespace-pre-wrap` keeps the line breaks that people type, which HTML would otherwise
  // collapse into spaces.
  return (
    <li
      className={`flex max-w-[85%] flex-col gap-1 ${isOwn ? "items-end self-end" : "items-start"} ${isLast ? "never-covered" : ""}`}
    >
      {ref && <RefChip chatRef={ref} isSeller={isSeller} />}
      <p
        className={`whitespace-pre-wrap rounded-card border px-3 py-2 text-sm ${isOwn ? "border-ink bg-ink text-white" : "border-line bg-alt"}`}
      >
        {linkifyText(text)}
      </p>
      <p className="text-muted text-xs tabular-nums">
        {directChatTimeLabel(createdAt, bn)}
        {masked && t(" · contact details hidden", " · ফোন, ইমেইল বা লিংক লুকানো হয়েছে")}
      </p>
    </li>
  );
}
