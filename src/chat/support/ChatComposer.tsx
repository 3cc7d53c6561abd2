/*
 * Holds a text while it is typed and hands it, trimmed, to `onSend`; the button and Enter both go
 * through `send`. The field is emptied before the answer arrives, so that the writer can go on. If
 * the answer is false, the text returns in front of what was typed since.
 */
import { SendHorizontal } from "lucide-react";
import {
  type Dispatch,
  type KeyboardEvent,
  type SetStateAction,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { useLang } from "../../base/lang";
import { formatNumber } from "../../lib/numbers";
import { Problem } from "../../widgets/FormError";
import { isSendKey } from "../is-send-key";
import { MAX_MESSAGE_LENGTH } from "./support-chat";

const MAX_HEIGHT = 120;

type ChatComposerProps = {
  onSend: (text: string) => Promise<boolean>;
  placeholder: string;
  /** The text's state, when it must survive the composer. */
  typed?: [text: string, change: Dispatch<SetStateAction<string>>];
};

/** The message field. It keeps the text until the message has been sent. */
export function ChatComposer({ onSend, placeholder, typed }: ChatComposerProps) {
  const { t } = useLang();
  // Hooks must run in the same order on each render, so this state exists even when `typed`
  // replaces it.
  const own = useState("");
  const [text, setText] = typed ?? own;
  // Counted without the outer spaces, as the text is sent. With a limit of 4,000, a text of 4,012
  // characters gives 12; zero or less fits.
  const tooMany = text.trim().length - MAX_MESSAGE_LENGTH;
  const canSend = text.trim() !== "" && tooMany <= 0;
  const field = useRef<HTMLTextAreaElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the field grows with its text.
  useLayoutEffect(() => {
    const element = field.current;
    if (!element) return;
    // `scrollHeight` is never below the element's current height, so without this reset the field
    // would not shrink when text is deleted.
    element.style.height = "auto";
    element.style.height = `${Math.min(element.scrollHeight, MAX_HEIGHT)}px`;
  }, [text]);

  async function send() {
    // Enter gets here even while the button is disabled.
    if (!canSend) return;
    setText("");
    field.current?.focus();
    if (await onSend(text.trim())) return;
    // The updater gets the field's present content, not that of the time of sending; `filter`
    // avoids an empty line when nothing was typed since.
    setText((typedSince) => [text, typedSince].filter(Boolean).join("\n"));
  }

  const onKeyDown = (event: KeyboardEvent) => {
    if (!isSendKey(event)) return;
    event.preventDefault();
    send();
  };

  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        send();
      }}
      className="flex shrink-0 flex-wrap items-end gap-2 border-line border-t p-2"
    >
      {tooMany > 0 && (
        <Problem
          className="w-full px-2"
          text={{
            en: `This message is ${formatNumber(tooMany)} characters too long. Please send it in parts.`,
            bn: `মেসেজে ${formatNumber(tooMany)} অক্ষর বেশি হয়ে গেছে। কয়েক ভাগে পাঠান।`,
          }}
        />
      )}
      <textarea
        ref={field}
        rows={1}
        value={text}
        onChange={(event) => setText(event.target.value)}
        onKeyDown={onKeyDown}
        aria-label={t("Message", "মেসেজ")}
        placeholder={placeholder}
        enterKeyHint="send"
        autoComplete="off"
        className="block min-h-11 min-w-0 flex-1 resize-none rounded-[22px] border border-line-strong px-4 py-[9px] text-base placeholder:text-muted focus-visible:border-focus focus-visible:outline-offset-0"
      />
      <button
        type="submit"
        disabled={!canSend}
        aria-label={t("Send message", "মেসেজ পাঠান")}
        className="grid size-11 shrink-0 place-items-center rounded-full bg-accent text-white transition-opacity disabled:opacity-35"
      >
        <SendHorizontal size={20} aria-hidden="true" />
      </button>
    </form>
  );
}
