import { Capacitor, registerPlugin } from "@capacitor/core";
import { initializeApp } from "firebase/app";
import {
  type Auth,
  browserPopupRedirectResolver,
  connectAuthEmulator,
  GoogleAuthProvider,
  initializeAuth,
  inMemoryPersistence,
  type PopupRedirectResolver,
  reauthenticateWithPopup,
  signInWithCredential,
  signInWithPopup,
  type User,
  updateCurrentUser,
} from "firebase/auth";
import { auth } from "../platform/handles";
import { FIREBASE_WEB_CONFIG, IS_LOCAL, LOCAL_HOST, LOCAL_PORT } from "../platform/settings";

/** Always shows the account selection. */
const googleProvider = new GoogleAuthProvider().setCustomParameters({
  prompt: "select_account",
});

/** The code that opens Google's pop-up. The local back end has its own account selection. */
async function googlePopup(): Promise<PopupRedirectResolver> {
  if (IS_LOCAL) {
    const { installLocalGoogle } = await import("../platform/local-google");
    installLocalGoogle();
  }
  return browserPopupRedirectResolver;
}

/** The functions of the phone app's sign-in plug-in that are used here. */
type NativeSignIn = {
  signInWithGoogle: (options: { skipNativeAuth: boolean }) => Promise<{
    credential: { idToken?: string; accessToken?: string } | null;
  }>;
};

const NATIVE_PLUGIN = "FirebaseAuthentication";

const failure = (code: string, message: string): Error =>
  Object.assign(new Error(message), { code });

async function signInInPhoneApp(): Promise<User> {
  if (!Capacitor.isPluginAvailable(NATIVE_PLUGIN)) {
    throw failure("auth/app-update-required", "Update the Zemora app to sign in with Google");
  }
  const plugin = registerPlugin<NativeSignIn>(NATIVE_PLUGIN);
  const { credential } = await plugin.signInWithGoogle({ skipNativeAuth: true });
  if (!credential?.idToken) {
    throw failure("auth/popup-closed-by-user", "Google sign-in cancelled");
  }
  const { user } = await signInWithCredential(
    auth,
    GoogleAuthProvider.credential(credential.idToken, credential.accessToken),
  );
  return user;
}

let side: Promise<Auth> | null = null;

/**
 * Loads Google's frame in advance, because Safari only opens a window immediately after a tap.
 */
export function prepareGoogle(): Promise<Auth> {
  side ??= googlePopup().then((popupRedirectResolver) => {
    const app = initializeApp(FIREBASE_WEB_CONFIG, "google");
    const opened = initializeAuth(app, { persistence: inMemoryPersistence, popupRedirectResolver });
    if (IS_LOCAL)
      connectAuthEmulator(opened, `http://${LOCAL_HOST}:${LOCAL_PORT}`, { disableWarnings: true });
    return opened;
  });
  return side;
}

async function signInInBrowser(): Promise<User> {
  const { user } = await signInWithPopup(await prepareGoogle(), googleProvider);
  await updateCurrentUser(auth, user);
  return auth.currentUser ?? user;
}

/** Asks a signed-in user to confirm their Google account again. */
export async function confirmWithGoogle(user: User): Promise<void> {
  const google = await prepareGoogle();
  await updateCurrentUser(google, user);
  if (!google.currentUser) return;
  await reauthenticateWithPopup(google.currentUser, new GoogleAuthProvider());
  await updateCurrentUser(auth, google.currentUser);
}

/** Signs in with a Google account; throws the platform's error. */
export async function signInWithGoogle(): Promise<User> {
  try {
    return await (Capacitor.isNativePlatform() ? signInInPhoneApp() : signInInBrowser());
  } catch (error) {
    console.error("Error signing in with Google:", error);
    throw error;
  }
}
