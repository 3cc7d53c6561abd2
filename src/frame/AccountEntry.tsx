/*
 * Shows the header's way into the account: a menu button for a signed-in customer, a sign-in link
 * for a visitor, a plain link while the session loads. The three draw the same Face in a box of
 * the same size. Behind the menu button, pointing and clicking both set one open state and share
 * one timer, which either clears first, so that a late opening or closing can't overrule a newer
 * action. The menu's code is requested at the first sign of interest, and the menu appears once it
 * is both open and loaded.
 */
import { ChevronDown, UserRound } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { Link, useNavigate } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths } from "../base/paths";
import { useDismiss, useLazyModule } from "../lib/hooks";
import { SignInLink } from "../widgets/SignInLink";

const loadMenu = () => import("./AccountMenu");

/**
 * A mouse that merely crosses the button leaves before 120 ms and opens nothing, as leaving clears
 * the timer. The longer delay for closing forgives a pointer that strays outside for a moment.
 */
const OPEN_DELAY_MS = 120;
const CLOSE_DELAY_MS = 250;
/**
 * The menu opens when the mouse points at the button. A click within this time must not close it
 * again.
 */
const SAME_GESTURE_MS = 500;

/** True for people with a mouse on a window wide enough for the menu. */
const hasRoomAndMouse = (): boolean =>
  window.matchMedia?.("(min-width: 768px) and (hover: hover)").matches ?? false;

/**
 * An empty `initial` shows the person icon without the dark circle; an empty `second` still keeps
 * its line's height.
 */
type FaceProps = { initial: string; second: string };

function Face({ initial, second }: FaceProps) {
  const { t } = useLang();
  return (
    <>
      <span
        aria-hidden="true"
        className={`flex size-8 shrink-0 items-center justify-center rounded-full ${initial ? "bg-ink font-bold text-sm text-white" : ""}`}
      >
        {initial || <UserRound size={24} strokeWidth={1.75} />}
      </span>
      <span className="ml-2 min-w-0 flex-1 text-left max-lg:sr-only">
        <span className="block text-muted text-xs">{t("Account", "অ্যাকাউন্ট")}</span>{" "}
        <span className="block h-5 truncate font-semibold text-sm">{second}</span>
      </span>
    </>
  );
}

/**
 * Has the same width signed in and signed out, so that nothing moves while the session loads. On
 * phones, the width is in pixels: with large letters, the header's row would break otherwise.
 */
const FACE =
  "flex h-11 w-[44px] items-center justify-end rounded-card sm:w-13 lg:w-36 lg:justify-start";

type AccountEntryProps = {
  /** Null when signed out, undefined while loading. */
  uid: string | null | undefined;
  email: string;
  firstName: string;
};

export function AccountEntry({ uid, email, firstName }: AccountEntryProps) {
  const { t } = useLang();
  if (uid) return <AccountMenuButton uid={uid} email={email} firstName={firstName} />;
  if (uid === null) {
    return (
      <SignInLink className={FACE}>
        <Face initial="" second={t("Sign In", "সাইন ইন")} />
      </SignInLink>
    );
  }
  return (
    <Link to={accountPaths.home} className={FACE}>
      <Face initial="" second="" />
    </Link>
  );
}

function AccountMenuButton({ uid, email, firstName }: AccountEntryProps & { uid: string }) {
  const { t } = useLang();
  const navigate = useNavigate();
  const [isOpen, setIsOpen] = useState(false);
  // Never goes back to false, so closing the menu doesn't take back the request for its code.
  const [isWanted, setIsWanted] = useState(false);
  const menu = useLazyModule(loadMenu, isWanted);
  const entry = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Starts at 0, so far in the past that a menu opened by a click alone closes at the next click.
  const openedByPointingAt = useRef(0);

  // A timer still running when the button goes away, for example at sign-out, must not set state
  // afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);

  useDismiss(entry, isOpen, (by) => {
    // Escape removes the menu from the page, and with it a focused link inside. Focus returns to
    // the button only if it was in here, so it isn't pulled away from another part of the page.
    if (by === "escape" && entry.current?.contains(document.activeElement)) button.current?.focus();
    setIsOpen(false);
  });

  function point(isInside: boolean) {
    clearTimeout(timer.current);
    // A tap on a touch screen sends mouse events, too; without this check it would open the menu
    // as well as go to the account page.
    if (!hasRoomAndMouse()) return;
    if (isInside) setIsWanted(true);
    timer.current = setTimeout(
      () => {
        if (isInside) openedByPointingAt.current = Date.now();
        setIsOpen(isInside);
      },
      isInside ? OPEN_DELAY_MS : CLOSE_DELAY_MS,
    );
  }

  function click() {
    clearTimeout(timer.current);
    if (!hasRoomAndMouse()) {
      navigate(accountPaths.home);
      return;
    }
    setIsWanted(true);
    // With the mouse arriving at 0 ms, the menu opens at 120 ms. A click at 300 ms comes 180 ms
    // later and keeps it open; a click at 700 ms comes 580 ms later and closes it. A click before
    // 120 ms has cleared the timer and opens the menu itself.
    setIsOpen(!isOpen || Date.now() - openedByPointingAt.current < SAME_GESTURE_MS);
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: pointing only spares the click on the button.
    <div
      ref={entry}
      onMouseEnter={() => point(true)}
      onMouseLeave={() => point(false)}
      className="relative"
    >
      <button
        ref={button}
        type="button"
        aria-haspopup="dialog"
        aria-expanded={isOpen}
        onClick={click}
        className={FACE}
      >
        <Face
          initial={firstName.charAt(0).toUpperCase()}
          second={firstName || t("My Account", "আমার অ্যাকাউন্ট")}
        />
        <ChevronDown
          size={16}
          aria-hidden="true"
          className={`ml-1 shrink-0 text-muted transition-transform max-sm:hidden ${isOpen ? "rotate-180" : ""}`}
        />
      </button>
      {isOpen && menu && (
        <div className="absolute top-full right-0 z-10 pt-2">
          <menu.AccountMenu uid={uid} email={email} onClose={() => setIsOpen(false)} />
        </div>
      )}
    </div>
  );
}
