/*
 * Renders the whole landing page against a test backend and checks where the wallet links lead,
 * when the balance appears, and how sums and title look in Bengali. The account is created once,
 * before the tests; each test then sets up its own session or language.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { LANGUAGE_KEY, LanguageProvider } from "../../base/lang";
import { auth } from "../../platform/handles";
import { ZemWalletLanding } from "./ZemWalletLanding";

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

// The language is kept in localStorage and the session in auth, so either would otherwise carry
// over into the next test.
afterEach(async () => {
  cleanup();
  localStorage.clear();
  await signOut(auth);
});

const open = () =>
  render(
    <LanguageProvider>
      <MemoryRouter>
        <ZemWalletLanding />
      </MemoryRouter>
    </LanguageProvider>,
  );

const addressesOf = (name: string) =>
  screen.getAllByRole("link", { name }).map((link) => link.getAttribute("href"));

test("a visitor is led to the wallet through the sign-in page, its owner straight there", async () => {
  open();
  // The wallet path is percent-encoded inside returnTo. It is expected twice because WalletAction
  // stands in both the opening and the closing section.
  const signIn = "/sign-in?returnTo=%2Faccount%2Fwallet";
  expect(addressesOf("Sign in to your wallet")).toEqual([signIn, signIn]);
  expect(screen.queryByText("Your wallet now:", { exact: false })).toBeNull();

  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  await screen.findAllByRole("link", { name: "Open my Zem Wallet" });
  expect(addressesOf("Open my Zem Wallet")).toEqual(["/account/wallet", "/account/wallet"]);
  // Signed in, but no wallet has been written yet, so there is still no balance line.
  expect(screen.queryByText("Your wallet now:", { exact: false })).toBeNull();
  // Written while the page is open, which shows that the balance updates live. 99.5 rounds to
  // ৳100, and the missing Zem Lite balance shows as ৳0.
  backend.store.write((batch) => batch.set("v4Wallets/mina", { balanceBdt: 99.5 }));
  await screen.findByText("Zem Money ৳100 · Zem Lite ৳0");
});

test("in Bengali the sums stay in Latin digits, and the page's title in English", async () => {
  localStorage.setItem(LANGUAGE_KEY, "bn");
  open();
  expect(screen.getByText("রেফারেল আয় — প্রতি বন্ধু ৳100")).toBeDefined();
  // Unlike the reward above, which is filled in from AMOUNTS, this example is typed into the
  // translation with Bengali digits.
  expect(screen.getByText("উদাহরণ: ৳২০,০০০ অর্ডার → ৳২০০ Zem Lite।")).toBeDefined();
  expect(document.title).toBe("Zem Wallet — refunds, earnings and points in one wallet | Zemora");
});
