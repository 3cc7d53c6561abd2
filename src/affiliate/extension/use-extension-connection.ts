import type { User } from "firebase/auth";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useSearchParams } from "react-router";
import { isPixelRunning } from "../../base/ad-pixel";
import { asText } from "../../lib/records";
import { messageOf } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { auth } from "../../platform/handles";
import type { BrowserExtension } from "../extensions";
import { onExtensionMessage, sendExtensionMessage } from "./extension-messages";

const PATIENCE_MS = 6_000;
const NO_SIGN_IN: Sentence = {
  en: "Could not read your sign-in. Refresh and try again.",
  bn: "আপনার সাইন ইন পাওয়া যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
};

type State = {
  step: "idle" | "connecting" | "connected" | "failed" | "disconnected";
  /** The extension's own error message; empty when it didn't answer. */
  error: Sentence;
};

export type ExtensionConnection = State & {
  /**
   * The email address of the account that was connected last, which may no longer be signed in.
   */
  connectedEmail: string;
  connect: () => Promise<void>;
  disconnect: () => void;
};

type Options = {
  /** The user to connect; null for users without permission. */
  user: User | null;
  /** The user's name for the extension. */
  name: string;
  /** The extension is installed, and the data for it has loaded. */
  isReady: boolean;
};

/**
 * Reloads the page if Meta's tracking script is already running, because it could read the
 * sign-in tokens in the messages.
 */
function useUnheardPage() {
  useEffect(() => {
    if (isPixelRunning()) location.reload();
  }, []);
}

/** Connects the signed-in account to an extension, and tracks the extension's answers. */
export function useExtensionConnection(
  extension: BrowserExtension,
  { user, name, isReady }: Options,
): ExtensionConnection {
  const [state, setState] = useState<State>({ step: "idle", error: "" });
  const [connectedEmail, setConnectedEmail] = useState("");
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isShown = useRef(true);
  useUnheardPage();

  const settle = (step: State["step"], error: Sentence = "") => {
    clearTimeout(patience.current);
    setState({ step, error });
  };

  const connect = async () => {
    if (!user) return;
    settle("connecting");
    let idToken: string;
    try {
      idToken = await user.getIdToken(true);
    } catch (error) {
      settle("failed", messageOf(error) || NO_SIGN_IN);
      return;
    }
    if (!isShown.current) return;
    // The user may have signed out in another tab.
    if (auth.currentUser?.uid !== user.uid) return settle("failed", NO_SIGN_IN);
    const { uid, refreshToken } = user;
    const email = user.email ?? "";
    setConnectedEmail(email);
    sendExtensionMessage(extension, {
      type: "CONNECT",
      payload: { uid, email, name, idToken, refreshToken },
    });
    clearTimeout(patience.current);
    patience.current = setTimeout(() => settle("failed"), PATIENCE_MS);
  };

  const hear = useEffectEvent(({ type, error }: Record<string, unknown>) => {
    if (type === "CONNECTED") settle("connected");
    if (type === "DISCONNECTED") settle("disconnected");
    if (type === "CONNECT_FAILED") {
      settle(
        "failed",
        asText(error) || {
          en: "The extension did not accept the connection.",
          bn: "এক্সটেনশনটি অ্যাকাউন্ট যুক্ত করতে পারেনি।",
        },
      );
    }
  });
  useEffect(() => onExtensionMessage(extension, (message) => hear(message)), [extension]);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
      clearTimeout(patience.current);
    };
  }, []);

  const [query] = useSearchParams();
  const hasBegun = useRef(false);
  const connectByItself = useEffectEvent(connect);
  const mayBegin = query.get("auto") === "1" && user !== null && isReady;
  useEffect(() => {
    if (!mayBegin || hasBegun.current) return;
    hasBegun.current = true;
    connectByItself();
  }, [mayBegin]);

  return {
    ...state,
    connectedEmail,
    connect,
    disconnect: () => sendExtensionMessage(extension, { type: "DISCONNECT" }),
  };
}
