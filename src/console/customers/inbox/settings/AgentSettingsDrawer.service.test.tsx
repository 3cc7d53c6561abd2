import { cleanup, render, screen } from "@testing-library/react";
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
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

const stored = () => backend.store.get("agentSettings/main");
const store = (settings: Plain) => backend.documents.setAll([["agentSettings/main", settings]]);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  store({ styleNotes: "Short and warm", officeAddress: "Uttara", channels: { web: "auto" } });
});
afterEach(cleanup);

/** The drawer is open before anything was read, as on a slow phone. */
function Drawer({ isRead = true, isMaster = true }) {
  const agent = useAgentSettings();
  const member = { uid: "owner", shortName: "Haruka", canManage: true, isMaster, team: [] };
  const known = isRead ? agent : { ...agent, loaded: false };
  return <AgentSettingsDrawer agent={known} member={member} onClose={() => {}} />;
}

/** The card of WhatsApp has one as well, above it. */
const saveButton = () => screen.getAllByRole("button", { name: "Save" }).at(-1) as HTMLElement;

test("settings can be saved once they were read, and undo nothing that was changed elsewhere", async () => {
  const { rerender } = render(<Drawer isRead={false} />, { wrapper: MemoryRouter });
  expect(saveButton()).toHaveProperty("disabled", true);
  expect(screen.queryByLabelText("Pause the AI everywhere")).toBeNull();

  rerender(<Drawer />);
  const office = await screen.findByLabelText<HTMLInputElement>("Bangladesh office address");
  expect(office.value).toBe("Uttara");
  await userEvent.click(screen.getByLabelText("Pause the AI everywhere"));
  store({ ...stored(), styleNotes: "Always say thank you" });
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

test("whoever is no owner sees how it is set, and can't store anything", async () => {
  render(<Drawer isMaster={false} />, { wrapper: MemoryRouter });
  expect(await screen.findByLabelText("Pause the AI everywhere")).toHaveProperty("disabled", true);
  expect(screen.queryByRole("button", { name: "Save" })).toBeNull();
  await screen.findByText("Only the owner can connect WhatsApp.");
});
