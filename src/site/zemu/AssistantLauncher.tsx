/*
 * Puts the assistant on a page: a mascot, and a panel whose code loads on demand. The launcher
 * holds what both need, such as whether the panel is open, the unread count and the mascot's side.
 * Data goes down as props, while moods and speech go to the mascot as commands through its ref.
 * The chat in the panel reports typing, sent messages and replies back, and these become moods and
 * bubbles.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useLocation } from "react-router";
import { useBackToClose } from "../../base/back-to-close";
import { useLang } from "../../base/lang";
import { accountPaths, chatLink, proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { readStoredChat } from "../../chat/support/stored-chat";
import { sessionStore } from "../../lib/browser-storage";
import { useLazyModule } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import { clipText } from "../../lib/words";
import { AssistantMascot, type MascotHandle } from "./AssistantMascot";
import type { PanelTab } from "./AssistantPanel";
import { isBusyElsewhere } from "./busy-elsewhere";
import { type MascotSide, panelBox } from "./mascot-position";
import { useWindowResize } from "./use-mascot-position";

/** Greets only once per visit. */
const GREETED_KEY = "zem_agent_greeted";

/** The mascot doesn't greet on pages where people compare amounts or copy numbers. */
const MONEY_PAGES = [
  shopPaths.cart,
  shopPaths.checkout,
  shopPaths.orderPlaced,
  proxyPaths.quote(""),
  accountPaths.home,
  sitePaths.trackOrder,
  sitePaths.chatOrder(""),
];

/**
 * A prefix is enough, so pages below these count too. An entry like "/" would silence the greeting
 * everywhere.
 */
const paysHere = (path: string): boolean => MONEY_PAGES.some((start) => path.startsWith(start));

const loadPanel = () => import("./AssistantPanel");

/** Shortens a reply for the speech bubble. */
function shorten(reply: string): string {
  const line = reply.replace(/\s+/g, " ").trim();
  return clipText(line, 118);
}

/** The assistant's mascot and its panel, which loads when it is first needed. */
export function AssistantLauncher({ compact = false }: { compact?: boolean }) {
  const { t } = useLang();
  // Letters link to the chat.
  const [open, setOpen] = useState(() => window.location.hash === chatLink.slice(1));
  const [tab, setTab] = useState<PanelTab>("chat");
  const [unread, setUnread] = useState(0);
  const [side, setSide] = useState<MascotSide>("right");
  // Visitors with a chat get replies without opening the panel, so it must load.
  const [hasChat] = useState(() => Boolean(readStoredChat().id));
  const panel = useLazyModule(loadPanel, open || hasChat);
  const mascot = useRef<MascotHandle>(null);
  const calmDown = useRef<ReturnType<typeof setTimeout>>(undefined);

  const isMoneyPage = paysHere(useLocation().pathname);
  // Reads the current language without making it a dependency, which would restart the wait. The
  // flag is set only here, so a visitor who leaves earlier can still be greeted.
  const greet = useEffectEvent(() => {
    sessionStore.set(GREETED_KEY, "1");
    mascot.current?.setEmotion("happy");
    mascot.current?.say(
      "Hiii! 👋",
      t("Welcome to Zemora Japan 🖤", "Zemora Japan-এ আপনাকে স্বাগতম 🖤"),
    );
  });
  useEffect(() => {
    if (isMoneyPage || sessionStore.get(GREETED_KEY)) return;
    // Going to a money page within these 1.2 seconds cancels the greeting.
    const timer = setTimeout(greet, 1_200);
    return () => clearTimeout(timer);
  }, [isMoneyPage]);
  useEffect(() => () => clearTimeout(calmDown.current), []);

  const close = () => {
    setOpen(false);
    // The focus may be inside the panel, which is about to be hidden, so the keyboard needs a new
    // place.
    mascot.current?.focus();
  };
  useBackToClose(open, close);
  const closeByKey = useEffectEvent(close);
  useEffect(() => {
    if (!open) return;
    const onKey = ({ key }: KeyboardEvent) => {
      // A field of the page may need the key itself.
      if (key === "Escape" && !isBusyElsewhere()) closeByKey();
    };
    window.addEventListener("keydown", onKey);
    return () => window.removeEventListener("keydown", onKey);
  }, [open]);

  useWindowResize();

  // Serves the mascot and its bubble. A closed panel opens on the chat, whichever tab was last
  // shown.
  function activate() {
    mascot.current?.hush();
    mascot.current?.setEmotion("happy");
    if (open) return close();
    setTab("chat");
    setOpen(true);
  }

  // Needs no check for an open panel, as the mascot keeps the bubble out of sight then.
  function receiveReply(text: string) {
    mascot.current?.setEmotion("talking");
    const sub = t("Zemu · your Zemora assistant 🖤", "Zemu · আপনার Zemora সহকারী 🖤");
    mascot.current?.say(shorten(text), sub, 7 * SECOND_MS);
    // With replies at 0 and 3 seconds, the first timer would end the talking at 3.5, half a second
    // into the second reply.
    clearTimeout(calmDown.current);
    calmDown.current = setTimeout(() => mascot.current?.setEmotion("happy"), 3_500);
  }

  const think = () => mascot.current?.setEmotion("thinking");

  return (
    <>
      {panel && (
        <panel.AssistantPanel
          open={open}
          tab={tab}
          onTab={setTab}
          onClose={close}
          unread={unread}
          box={panelBox(side, compact)}
          chatEvents={{
            onUnreadChange: setUnread,
            // The end of typing leaves the mood as it is.
            onTypingChange: (typing) => typing && think(),
            onSent: think,
            onReply: receiveReply,
          }}
        />
      )}
      <AssistantMascot
        ref={mascot}
        open={open}
        unread={unread}
        compact={compact}
        onActivate={activate}
        onSide={setSide}
      />
    </>
  );
}
