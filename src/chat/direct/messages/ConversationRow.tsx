/*
 * Shows one conversation of the list as a link that opens it through the `chat` parameter of the
 * address. The name, the role and the unread count depend on the viewer, so buyer and seller see
 * the same conversation differently. The link passes the seller centre's history state on, so that
 * a seller who came from there stays there.
 */
import { Link } from "react-router";
import { useSellerCenterState } from "../../../base/history-state";
import { useLang } from "../../../base/lang";
import { accountPaths, withQuery } from "../../../base/paths";
import {
  type DirectChat,
  directChatTimeLabel,
  otherPartyOf,
  ROLE_NAMES,
  unreadOf,
} from "../direct-chat";

type ConversationRowProps = { chat: DirectChat; uid: string; isOpen: boolean };

export function ConversationRow({ chat, uid, isOpen }: ConversationRowProps) {
  const { id, lastAt, lastRef, lastSenderId, lastMessage } = chat;
  const { name, role } = otherPartyOf(chat, uid);
  const unread = unreadOf(chat, uid);
  const { bn, t, say } = useLang();
  // `aria-current` is left out for the other rows, because the `aria-[current]` style applies as
  // soon as the attribute exists, whatever its value.
  return (
    <Link
      to={withQuery(accountPaths.messages, { chat: id })}
      state={useSellerCenterState()}
      aria-current={isOpen ? "true" : undefined}
      className="-outline-offset-2 block px-4 py-3 text-sm hover:bg-alt aria-[current]:bg-image-surface"
    >
      <span className="flex items-baseline justify-between gap-3">
        <b className="truncate font-semibold text-base">{name}</b>
        <span className="shrink-0 text-muted text-xs tabular-nums">
          {directChatTimeLabel(lastAt, bn)}
        </span>
      </span>
      <span className="block truncate text-muted text-xs">
        {say(ROLE_NAMES[role])}
        {lastRef && ` · ${lastRef.title}`}
      </span>
      <span className="mt-1 flex items-center justify-between gap-3">
        <span className={`truncate ${unread > 0 ? "font-semibold" : "text-muted"}`}>
          {lastSenderId === uid && t("You: ", "আপনি: ")}
          {lastMessage}
        </span>
        {unread > 0 && (
          <span className="min-w-5 shrink-0 rounded-full bg-live px-1.5 text-center font-bold text-white text-xs tabular-nums">
            {unread}
            <span className="sr-only">{t(" unread", "টি নতুন")}</span>
          </span>
        )}
      </span>
    </Link>
  );
}
