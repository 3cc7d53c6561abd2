/*
 * Drives the sign-in and registration pages through a memory router, with the requests of
 * `./sign-in` mocked. Each test opens an address, fills in the form as a user would, and checks
 * the messages, the focus, the arguments sent and the place the user ends up. Field texts come
 * from fillSignIn or REGISTRATION, and the mock's answer decides whether the page moves on.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createMemoryRouter, type InitialEntry, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DONE, type Result, refuse } from "../lib/result";
import { RegisterPage } from "./RegisterPage";
import { SignInPage } from "./SignInPage";
import {
  continueWithGoogle,
  registerWithEmail,
  sendPasswordReset,
  signInWithEmail,
} from "./sign-in";

// Without a factory the exported functions become mocks, so no request leaves the page and each
// test sets the answers it needs.
vi.mock("./sign-in");

/**
 * vi.mock is moved above the imports, so the object its factory uses must be hoisted too. Tests
 * change `currentUser` on this same object.
 */
const auth = vi.hoisted(() => ({
  currentUser: null as object | null,
  authStateReady: async () => {},
}));
vi.mock("../platform/handles", () => ({ auth }));

afterEach(cleanup);
beforeEach(() => {
  // Forgets earlier calls, on which the checks for "exactly once" and "not called" depend.
  vi.clearAllMocks();
  auth.currentUser = null;
});

/**
 * Starts on the second of two history entries. Going back to `/before` then proves that the pages
 * opened since have left no entry of their own. Any address other than the two pages shows
 * "Elsewhere", which marks that the user has been led away.
 */
async function open(address: InitialEntry) {
  const router = createMemoryRouter(
    [
      { path: "/sign-in", element: <SignInPage /> },
      { path: "/register", element: <RegisterPage /> },
      { path: "*", element: <p>Elsewhere</p> },
    ],
    { initialEntries: ["/before", address], initialIndex: 1 },
  );
  render(<RouterProvider router={router} />);
  // Waits for either outcome, because a signed-in user may be sent on without seeing a form.
  await screen.findByText(/Continue with Google|Elsewhere/);
  return {
    user: userEvent.setup(),
    place: () => router.state.location.pathname + router.state.location.search,
    stateOf: () => router.state.location.state,
    back: () => router.navigate(-1),
  };
}

const press = (name: string) => screen.getByRole("button", { name });
const field = (name: string) => screen.getByLabelText(name, { selector: "input" });

async function fillSignIn(user: ReturnType<typeof userEvent.setup>) {
  // The spaces are deliberate: the page hands the address on as typed, and signInWithEmail trims
  // it.
  await user.type(field("Email address"), " mina@zemora.example ");
  await user.type(field("Password"), "secret");
}

test("an empty sign-in form says what is missing and sends nothing", async () => {
  const { user } = await open("/sign-in");
  await user.click(press("Sign In"));
  expect(field("Email address")).toHaveProperty("ariaInvalid", "true");
  // Focus goes to the first field at fault, so with both empty it is the email address.
  expect(document.activeElement).toBe(field("Email address"));
  screen.getByText("Enter your email address.");

  await user.type(field("Email address"), "mina@zemora.example");
  await user.click(press("Sign In"));
  // With the address filled in, its message goes away and the password is next in line.
  expect(document.activeElement).toBe(field("Password"));
  expect(screen.queryByText("Enter your email address.")).toBeNull();
  screen.getByText("Enter your password.");
  expect(signInWithEmail).not.toHaveBeenCalled();
});

test("signing in sends one request and leads back, leaving no sign-in page behind", async () => {
  let answer = (_result: Result) => {};
  // The promise stays open until the test calls `answer`, which gives it time to look at the form
  // while the request is pending.
  vi.mocked(signInWithEmail).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { user, place, back } = await open("/sign-in?returnTo=%2Faccount%2Forders");
  screen.getByText("You'll be returned to the page you came from after signing in.");
  await fillSignIn(user);
  // The second click falls while the first request is pending and must not send another.
  await user.dblClick(press("Sign In"));
  expect(press("Signing in…")).toHaveProperty("disabled", true);
  expect(signInWithEmail).toHaveBeenCalledExactlyOnceWith(" mina@zemora.example ", "secret");

  answer(DONE);
  await screen.findByText("Elsewhere");
  expect(place()).toBe("/account/orders");
  // Back skips the sign-in page, so its history entry was replaced and not added to.
  await back();
  expect(place()).toBe("/before");
});

test("registering leads to the very page that sent the newcomer, as it was left there", async () => {
  vi.mocked(registerWithEmail).mockResolvedValue(DONE);
  // The state belongs to the page that sent the user. It has to come back unchanged, whatever it
  // contains.
  const state = { kept: { option: "Red" }, pendingAction: { action: "save", productId: "p1" } };
  const { user, place, back, stateOf } = await open({
    pathname: "/sign-in",
    state: { returnTarget: { to: "/account/orders/real-order?tab=1", state } },
  });
  // Going back and forth checks that each link carries the return target along, not just the first
  // one.
  await user.click(screen.getByRole("link", { name: "Create an Account" }));
  await user.click(screen.getByRole("link", { name: "Sign In" }));
  screen.getByText("You'll be returned to the page you came from after signing in.");
  await user.click(screen.getByRole("link", { name: "Create an Account" }));
  // REGISTRATION is declared further down, which works because test bodies run after the whole
  // module has been evaluated.
  for (const [label, text] of Object.entries(REGISTRATION)) await user.type(field(label), text);
  await user.click(screen.getByRole("checkbox", { name: /I agree/ }));
  await user.click(press("Create Account"));
  await screen.findByText("Elsewhere");
  expect(place()).toBe("/account/orders/real-order?tab=1");
  expect(stateOf()).toEqual(state);
  // One step back is enough after three changes of page, so the links between the two forms
  // replace their entry as well.
  await back();
  expect(place()).toBe("/before");
});

test.each([
  [refuse("Incorrect email or password."), "Incorrect email or password."],
  [refuse(""), "Sign in is temporarily unavailable. Please try again."],
] satisfies [Result, string][])(
  "a sign-in answered with %j can be tried again",
  async (result, sentence) => {
    vi.mocked(signInWithEmail).mockResolvedValue(result);
    // A return address on another website isn't followed; after signing in, the user lands on `/`
    // instead.
    const { user, place } = await open("/sign-in?returnTo=https://evil.example");
    await fillSignIn(user);
    await user.click(press("Sign In"));
    expect((await screen.findByRole("alert")).textContent).toBe(sentence);

    // The second try uses the same form without typing again, so a refusal must leave the fields
    // filled and the button usable.
    vi.mocked(signInWithEmail).mockResolvedValue(DONE);
    await user.click(press("Sign In"));
    await screen.findByText("Elsewhere");
    expect(place()).toBe("/");
  },
);

test("closing Google's window leaves the page as it was", async () => {
  vi.mocked(continueWithGoogle).mockResolvedValue(refuse(""));
  const { user, place } = await open("/sign-in");
  await user.click(press("Continue with Google"));
  expect(screen.queryByRole("alert")).toBeNull();
  // Both buttons have to be released, since a refusal ends the attempt just as success does.
  expect(press("Continue with Google")).toHaveProperty("disabled", false);
  expect(press("Sign In")).toHaveProperty("disabled", false);
  expect(place()).toBe("/sign-in");
});

test("a forgotten password needs only the email address", async () => {
  vi.mocked(sendPasswordReset).mockResolvedValue(DONE);
  const { user } = await open("/sign-in");
  // Only the address is checked here. The empty password field gets no message and doesn't take
  // the focus.
  await user.click(press("Forgot your password?"));
  screen.getByText("Enter your email address.");
  expect(document.activeElement).toBe(field("Email address"));
  expect(sendPasswordReset).not.toHaveBeenCalled();

  await user.type(field("Email address"), "mina@zemora.example");
  await user.click(press("Forgot your password?"));
  expect((await screen.findByRole("status")).textContent).toContain("mina@zemora.example");
  expect(sendPasswordReset).toHaveBeenCalledExactlyOnceWith("mina@zemora.example");
});

test("both pages name the item that waits", async () => {
  // The sentence travels in the return target as finished text, and the link to the other page
  // must pass it on.
  const promise = "Umbrella, ৳2,025, will be in your cart.";
  const { user } = await open({
    pathname: "/sign-in",
    state: { returnTarget: { to: "/item", promise } },
  });
  screen.getByText(promise);
  await user.click(screen.getByRole("link", { name: "Create an Account" }));
  screen.getByText(promise);
});

test("someone signed in goes on to the page that sent them, and otherwise sees the form", async () => {
  // Any object counts as a signed-in user here. It stays set for both halves of the test, so only
  // the return address differs: `/item/p1` is followed at once, `/admin/orders` is not.
  auth.currentUser = {};
  const { place } = await open("/sign-in?returnTo=/item/p1");
  expect(place()).toBe("/item/p1");
  // The first page has to go before the second is rendered, or queries would search both.
  cleanup();

  await open("/sign-in?returnTo=/admin/orders");
  // getByRole throws when the button is missing, so this call is itself the check that the form is
  // shown.
  press("Sign In");
});

/**
 * The keys are the labels of the form's fields. The spaces around the name and the blank phone
 * number are there for the test that expects them trimmed.
 */
const REGISTRATION = {
  "Full name": " Mina Rahman ",
  "Email address": "mina@zemora.example",
  "Phone number (optional)": "   ",
  Password: "secret",
  "Confirm password": "secret",
};

// Each row gives the changes to REGISTRATION, the field that gets the focus and the messages in
// page order. In the first row the name is blank and "12345" has 5 characters where 6 are needed.
// The repeated password matches, so there is no third message.
test.each([
  [
    { "Full name": " ", Password: "12345", "Confirm password": "12345" },
    "Full name",
    ["Enter your full name.", "Use at least 6 characters."],
  ],
  [{ "Email address": " " }, "Email address", ["Enter your email address."]],
  [
    { Password: "", "Confirm password": "" },
    "Password",
    ["Enter a password.", "Re-enter the same password."],
  ],
  [{ Password: "" }, "Password", ["Enter a password."]],
  [{ "Confirm password": "Secret" }, "Confirm password", ["The two passwords do not match."]],
])("registration with %j is held back", async (changes, focused, sentences) => {
  const { user } = await open("/register");
  await user.click(screen.getByRole("checkbox", { name: /I agree/ }));
  for (const [label, text] of Object.entries({ ...REGISTRATION, ...changes })) {
    // Fields with an empty text are left untouched, while a single space is typed and must still
    // count as missing.
    if (text) await user.type(field(label), text);
  }
  await user.click(press("Create Account"));
  expect(document.activeElement).toBe(field(focused));
  // Matches the attribute whatever its value, so valid fields must not carry it. The result is in
  // document order, which the expected sentences follow.
  const invalid = [...document.querySelectorAll("[aria-invalid]")];
  // Each message is found through its field's id: an input `x` has its message in `x-err`.
  const said = invalid.map((input) => document.getElementById(`${input.id}-err`)?.textContent);
  expect(said).toEqual(sentences);
  expect(registerWithEmail).not.toHaveBeenCalled();
});

test("registration needs the agreement, and passes on trimmed names", async () => {
  vi.mocked(registerWithEmail).mockResolvedValue(DONE);
  const { user, place } = await open("/register?returnTo=%2Fapply");
  // The agreement is left unticked, so it is the only thing that holds the form back.
  for (const [label, text] of Object.entries(REGISTRATION)) await user.type(field(label), text);
  await user.click(press("Create Account"));
  const agreement = screen.getByRole("checkbox", { name: /I agree/ });
  expect(document.activeElement).toBe(agreement);
  screen.getByText("Please agree to the Terms of Service and Privacy Policy.");

  await user.click(agreement);
  await user.click(press("Create Account"));
  await screen.findByText("Elsewhere");
  expect(place()).toBe("/apply");
  // The repeated password isn't passed on, and the blank phone number arrives as an empty text.
  expect(registerWithEmail).toHaveBeenCalledExactlyOnceWith({
    email: "mina@zemora.example",
    password: "secret",
    fullName: "Mina Rahman",
    phone: "",
  });
});
