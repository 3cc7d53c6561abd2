/*
 * Shows the assistant as a floating dialog with two views, the chat and the help tab, under one
 * header. The parent owns which view is up and whether the dialog is open; the buttons here only
 * report through onTab and onClose. Both views stay mounted and swap by the hidden attribute, so a
 * half-typed search or an open answer in HelpTab survives a visit to the chat. The FAQ texts come
 * from a module that is imported on demand, and an effect moves the focus when the dialog opens.
 */
import { ArrowLeft, X } from "lucide-react";
import { type ComponentProps, useEffect, useRef } from "react";
import { useLang } from "../../base/lang";
import { GeneralChatPanel } from "../../chat/support/GeneralChatPanel";
import { useLazyModule, useMediaQuery } from "../../lib/hooks";
import { isBusyElsewhere } from "./busy-elsewhere";
import { HelpTab, UnreadBadge } from "./HelpTab";
import type { PanelBox } from "./mascot-position";

export type PanelTab = "chat" | "home";

type AssistantPanelProps = {
  open: boolean;
  tab: PanelTab;
  onTab: (tab: PanelTab) => void;
  onClose: () => void;
  unread: number;
  /**
   * Goes into the style attribute unchanged, where React reads plain numbers as pixels: the
   * distance from the window's bottom and one side, and the width and height.
   */
  box: PanelBox;
  /** Chat events to which the mascot reacts. */
  chatEvents: Omit<ComponentProps<typeof GeneralChatPanel>, "active">;
};

/**
 * Stands outside the component so that useLazyModule gets the same function on each render. The
 * dynamic import lets a bundler keep the FAQ texts out of the code that loads first.
 */
const loadFaqs = async () => (await import("../help/faq")).ALL_FAQS;

/** The assistant's panel. It stays mounted while closed, so that the chat continues. */
export function AssistantPanel({
  open,
  tab,
  onTab,
  onClose,
  unread,
  box,
  chatEvents,
}: AssistantPanelProps) {
  const { t } = useLang();
  const faqs = useLazyModule(loadFaqs, open) ?? [];
  const panel = useRef<HTMLDivElement>(null);
  // Doesn't focus the field on phones, where the keyboard would cover the text.
  const hasKeyboard = useMediaQuery("(pointer: fine)");
  // Also decides, together with open, whether GeneralChatPanel is active: a closed panel with the
  // chat tab chosen passes false.
  const inChat = tab === "chat";

  // The tab isn't among the dependencies, so going from the chat to the help tab doesn't run this
  // again.
  useEffect(() => {
    // The panel may take seconds to load. Meanwhile, people type into the search.
    if (!open || isBusyElsewhere()) return;
    // False without a fine pointer, and null if no textarea is in the panel yet. Both make the
    // next line fall back to the panel itself, which can take the focus because of its tabIndex of
    // -1.
    const field = hasKeyboard && panel.current?.querySelector("textarea");
    // Without preventScroll, the browser could scroll to bring the focused element into view.
    (field || panel.current)?.focus({ preventScroll: true });
  }, [open, hasKeyboard]);

  return (
    <div
      ref={panel}
      role="dialog"
      aria-label={t("Chat with Zemu, Zemora's assistant", "Zemora-র সহকারী Zemu-র সাথে চ্যাট")}
      tabIndex={-1}
      data-floating
      hidden={!open}
      className={`fixed z-50 overflow-hidden rounded-2xl border border-line-strong bg-white shadow-xl outline-none transition duration-200 starting:translate-y-3 starting:opacity-0 ${open ? "flex flex-col" : ""}`}
      style={box}
    >
      <header className="grid shrink-0 grid-cols-[minmax(max-content,1fr)_auto_minmax(max-content,1fr)] items-center border-line border-b px-1 py-2.5">
        <button
          type="button"
          onClick={() => onTab(inChat ? "home" : "chat")}
          className="flex min-h-11 items-center gap-1 justify-self-start whitespace-nowrap rounded-card px-2 font-semibold text-sm"
        >
          {inChat && <ArrowLeft size={18} aria-hidden="true" />}
          {inChat ? t("Help", "সাহায্য") : t("Chat", "চ্যাট")}
          {!inChat && unread > 0 && <UnreadBadge count={unread} />}
        </button>
        <div className="flex flex-col items-center text-center">
          <ZemuAvatar className="size-8" />
          <h2 className="text-sm leading-5">{inChat ? "Zemu" : t("Help", "সাহায্য")}</h2>
          <p className="text-muted text-xs">
            {inChat
              ? t("Zemora AI assistant · our team can join", "AI সহকারী · আমাদের টিমও আছে")
              : t("Questions, WhatsApp, tracking", "প্রশ্ন, WhatsApp, ট্র্যাকিং")}
          </p>
        </div>
        <button
          type="button"
          onClick={onClose}
          aria-label={t("Close chat", "চ্যাট বন্ধ করুন")}
          className="grid size-11 place-items-center justify-self-end rounded-card"
        >
          <X size={20} aria-hidden="true" />
        </button>
      </header>
      <div hidden={!inChat} className={inChat ? "min-h-0 flex-1" : ""}>
        <GeneralChatPanel active={open && inChat} {...chatEvents} />
      </div>
      <div hidden={inChat} className={inChat ? "" : "min-h-0 flex-1"}>
        <HelpTab faqs={faqs} unread={unread} onChat={() => onTab("chat")} onLeave={onClose} />
      </div>
    </div>
  );
}

/** The mascot's face, for small round pictures. */
const ZemuAvatar = ({ className = "" }: { className?: string }) => (
  <svg viewBox="0 0 40 40" className={className} aria-hidden="true" focusable="false">
    <circle cx="20" cy="20" r="20" fill="#43AB88" />
    <ellipse cx="20" cy="21" rx="14.5" ry="12.5" fill="#FFFCF5" />
    <g fill="#F0766B" opacity="0.5">
      <ellipse cx="10.5" cy="25" rx="2.6" ry="2" />
      <ellipse cx="29.5" cy="25" rx="2.6" ry="2" />
    </g>
    <g fill="#22302B">
      <ellipse cx="14.5" cy="20" rx="2.3" ry="3" />
      <ellipse cx="25.5" cy="20" rx="2.3" ry="3" />
    </g>
    <path
      d="M17 25.5 Q20 28.5 23 25.5"
      fill="none"
      stroke="#22302B"
      strokeWidth="1.5"
      strokeLinecap="round"
    />
  </svg>
);
