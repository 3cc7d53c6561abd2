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
  /** The extension's own reason for a failure; empty when it has not answered. */
  error: Sentence;
};

export type ExtensionConnection = State & {
  /** The address of the account that was handed over last, whoever is signed in by now. */
  connectedEmail: string;
  connect: () => Promise<void>;
  disconnect: () => void;
};

type Options = {
  /** Who may connect; null for those who may not. */
  user: User | null;
  /** What the extension calls them. */
  name: string;
  /** The extension is there, and all is known that it will be told. */
  isReady: boolean;
};

/** Meta's script, once started on another page, would hear the keys that pass on this one. */
function useUnheardPage() {
  useEffect(() => {
    if (isPixelRunning()) location.reload();
  }, []);
}

/** Hands the signed-in account to an extension, and follows what that says to it. */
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
    // They may have signed out in another tab meanwhile.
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
