/*
 * Runs the settings drawer against a test back end, with the owner signed in once for all tests.
 * Each test reads and writes the document agentSettings/main directly: `stored` shows what a save
 * has left there, and `store` plays the colleague who changes settings while the drawer is open.
 * Together the tests cover saving before and after loading, edits that meet a colleague's, and a
 * member who is no owner.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import "../../../../../backend/testing/staff";
import type { Plain } from "../../../../../backend/platform/values";
import { useAgentSettings } from "../../../../chat/inbox/live-agent-settings";
import { auth } from "../../../../platform/handles";
import { OWNER_EMAILS } from "../../../../platform/settings";
import { AgentSettingsDrawer } from "./AgentSettingsDrawer";

const [email = ""] = OWNER_EMAILS;
// The account has to exist before the sign-in on the next line can succeed.
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

const stored = () => backend.store.get("agentSettings/main");
/**
 * Tests that change one field spread `stored()` first, so that the other fields are written along
 * with it.
 */
const store = (settings: Plain) => backend.documents.setAll([["agentSettings/main", settings]]);

// Puts the same settings back before each test, whatever the last one saved.
beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  store({ styleNotes: "Short and warm", officeAddress: "Uttara", channels: { web: "auto" } });
});
afterEach(cleanup);

/** Opens the drawer before the settings have loaded, as on a slow connection. */
function Drawer({ isRead = true, isMaster = true }) {
  const agent = useAgentSettings();
  const member = { uid: "owner", shortName: "Haruka", canManage: true, isMaster, team: [] };
  // Only `loaded` is overridden, so the drawer counts the settings as unread even if they have
  // arrived.
  const known = isRead ? agent : { ...agent, loaded: false };
  return <AgentSettingsDrawer agent={known} member={member} onClose={() => {}} />;
}

/** The WhatsApp card above has a "Save" button, too. */
const saveButton = () => screen.getAllByRole("button", { name: "Save" }).at(-1) as HTMLElement;

test("settings can be saved once they were read, and undo nothing that was changed elsewhere", async () => {
  const { rerender } = render(<Drawer isRead={false} />, { wrapper: MemoryRouter });
  expect(saveButton()).toHaveProperty("disabled", true);
  // The toggles aren't merely disabled before the first read: they aren't there at all.
  expect(screen.queryByLabelText("Pause the AI everywhere")).toBeNull();

  rerender(<Drawer />);
  const office = await screen.findByLabelText<HTMLInputElement>("Bangladesh office address");
  expect(office.value).toBe("Uttara");
  await userEvent.click(screen.getByLabelText("Pause the AI everywhere"));
  // A colleague's change after the drawer has read the settings. It survives the save below only
  // if fields that weren't edited here are left alone.
  store({ ...stored(), styleNotes: "Always say thank you" });
  // The blanks test the trimming of the name. The language "bn" expected below is neither stored
  // nor typed, so it has to come from a default.
  await userEvent.type(screen.getByLabelText("Template name"), " zemora_update ");
  await userEvent.click(saveButton());
  await screen.findByText("Saved. The AI uses this from the next message.");
  expect(stored()).toMatchObject({
    paused: true,
    officeAddress: "Uttara",
    styleNotes: "Always say thank you",
    waTemplate: { name: "zemora_update", lang: "bn" },
    updatedBy: "owner",
  });
});

test("a channel that another owner has turned off stays off", async () => {
  render(<Drawer />, { wrapper: MemoryRouter });
  await userEvent.click(await screen.findByLabelText("Quote follow-up after 1 day"));
  // Gives the colleague's uid a full name, which the notice further down shows.
  backend.documents.setAll([["v4Users/haruka", { fullName: "Haruka Mori" }]]);
  // The colleague changes the channel and the address, while only the follow-up toggle was edited
  // here. All three changes must hold.
  store({ ...stored(), channels: { web: "off" }, officeAddress: "Banani", updatedBy: "haruka" });
  await userEvent.click(saveButton());
  await screen.findByText("Saved. The AI uses this from the next message.");
  expect(stored()).toMatchObject({ quoteFollowups: false, channels: { web: "off" } });

  const [office, web] = [
    screen.getByLabelText<HTMLInputElement>("Bangladesh office address"),
    screen.getByRole("radiogroup", { name: "Website: who answers" }),
  ];
  // Waits for the colleague's address to reach the field, because the typing that follows is added
  // to it: "Banani" becomes "Banani, Dhaka".
  await waitFor(() => expect(office.value).toBe("Banani"));
  await userEvent.type(office, ", Dhaka");
  await userEvent.click(within(web).getByLabelText("AI replies"));
  // Now both have changed the same field, starting from "off": to "auto" here and to "draft" by
  // the colleague. The save answers with a notice that names the colleague.
  store({ ...stored(), channels: { web: "draft" }, updatedBy: "haruka" });
  await userEvent.click(saveButton());
  await screen.findByText(/^Haruka Mori has changed this meanwhile/);
  // The colleague's mode is shown by its label and not as the raw "draft".
  expect(screen.getByText("AI drafts", { selector: "b" })).toBeDefined();
  // Taking the colleague's value settles the channel, so the second save goes through with it and
  // with the address typed here.
  await userEvent.click(screen.getByRole("button", { name: "Take this: Website" }));
  await userEvent.click(saveButton());
  await waitFor(() =>
    expect(stored()).toMatchObject({ channels: { web: "draft" }, officeAddress: "Banani, Dhaka" }),
  );
});

test("whoever is no owner sees how it is set, and can't store anything", async () => {
  render(<Drawer isMaster={false} />, { wrapper: MemoryRouter });
  expect(await screen.findByLabelText("Pause the AI everywhere")).toHaveProperty("disabled", true);
  // Without an owner's rights the drawer has no Save button, neither its own nor one in the
  // WhatsApp card.
  expect(screen.queryByRole("button", { name: "Save" })).toBeNull();
  await screen.findByText("Only the owner can connect WhatsApp.");
});
