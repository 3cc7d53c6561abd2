import { expect, test, vi } from "vitest";
import { signInWithEmail } from "../account/sign-in";
import { OWNER_EMAILS } from "../platform/settings";
import { sendAdminInviteEmail } from "./letters";

const invitation = {
  to: "new@example.com",
  roleName: "<b>Sales & more</b>",
  inviteUrl: "https://zemora.example/admin/accept-invite?token=abc",
  invitedBy: "Zemora Admin",
};

test("staff send invitations, and what people typed stays text", async () => {
  const email = OWNER_EMAILS[0] ?? "";
  await backend.accounts.create({ email, password: "secret", emailVerified: true });
  await signInWithEmail(email, "secret");
  expect(await sendAdminInviteEmail(invitation)).toBe(true);

  const [letter] = backend.outbox.list();
  expect(letter?.subject).toBe("You've been invited to the Zemora team — <b>Sales & more</b>");
  expect(letter?.html).toContain(
    "Zemora Admin invited you to join the Zemora admin team as &lt;b&gt;Sales &amp; more&lt;/b&gt;.",
  );
  expect(letter?.html).toContain(`href="${invitation.inviteUrl}"`);
});

test("nobody else sends letters through the site", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  await backend.accounts.create({
    email: "a@example.com",
    password: "secret",
    emailVerified: true,
  });
  await signInWithEmail("a@example.com", "secret");
  expect(await sendAdminInviteEmail(invitation)).toBe(false);
  expect(log.mock.calls[0]?.[0]).toMatch(
    /^\[email\] relay FAILED \(purpose "admin_notify" → "new@/,
  );
  expect(backend.outbox.list()).toHaveLength(1);
});
