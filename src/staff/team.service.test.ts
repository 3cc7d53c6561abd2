/*
 * Runs the team's actions against `backend`, a global test server, and checks what ends up in its
 * store, outbox and activity log. Before each test an owner signs in and creates a role. The tests
 * then switch accounts by signing in again, because an action runs as whoever is signed in at that
 * moment. Accounts and records outlast a single test, so the tests use addresses of their own, and
 * the expected short ids depend on the order of the tests.
 */
import { signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { signInWithEmail } from "../account/sign-in";
import { auth } from "../platform/handles";
import { OWNER_EMAILS } from "../platform/settings";
import {
  acceptAdminInvite,
  getAdminInvite,
  inviteAdmin,
  newInviteToken,
  revokeAdminInvite,
} from "./invites";
import { addAdminByEmail, changeAdminRole, removeAdmin, setAdminStatus } from "./members";
import { createAdminRole, deleteAdminRole, type RoleFields, updateAdminRole } from "./roles";
import { NO_PERMISSIONS, type PermissionMap } from "./rules";

const owner = OWNER_EMAILS[0] ?? "";
const ordersOnly: PermissionMap = { ...NO_PERMISSIONS, orders: "manage" };
const heroOnly: PermissionMap = { ...NO_PERMISSIONS, hero: "view" };

/**
 * Verified unless told otherwise, because an unverified address gives neither an owner's rights
 * nor entry to the staff console.
 */
const createAccount = (email: string, emailVerified = true) =>
  backend.accounts.create({ email, password: "secret", name: "Mina", emailVerified });

async function signIn(email: string) {
  expect(await signInWithEmail(email, "secret")).toEqual({ ok: true });
}

const recordOf = (uid: string) => backend.store.get(`adminUsers/${uid}`);

const logged = () =>
  backend.store
    .find({ collection: "adminActivityLog" })
    .map(({ data }) => `${data.action}: ${data.summary}`);

async function createRole(name: string, permissions: PermissionMap): Promise<string> {
  const role = await createAdminRole(name, permissions);
  return role.ok ? role.data : "";
}

/** Invites as an owner. Returns the token from the letter. */
async function invite(email: string, roleId: string): Promise<string> {
  expect(await inviteAdmin(email, roleId, "Orders")).toEqual({
    ok: true,
    data: { emailSent: true },
  });
  // Expects the newest letter at the head of the list. The next line catches an older letter to
  // somebody else, and checks that the address was trimmed and put in lower case.
  const [letter] = backend.outbox.list();
  expect(letter?.to).toBe(email.trim().toLowerCase());
  // The token is 48 hexadecimal digits. A letter without such a link gives an empty string.
  return /token=([0-9a-f]{48})"/.exec(letter?.html ?? "")?.[1] ?? "";
}

let roleId: string;
beforeEach(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The owner's account may be left from an earlier test, so it is created just once.
  if (!backend.accounts.findByEmail(owner)) await createAccount(owner);
  await signIn(owner);
  // `createAdminRole` trims the name to "Orders". Each test gets a new role, so it can rename or
  // delete it without disturbing the next test.
  roleId = await createRole(" Orders ", ordersOnly);
});
afterEach(() => signOut(auth));

test("an invitation that is sent again, because its answer was lost, has one link", async () => {
  // The caller makes the token, so both attempts name the same invitation.
  const token = newInviteToken();
  const invites = () => backend.store.find({ collection: "adminInvites" }).length;
  const before = invites();
  const again = () => inviteAdmin("again@example.com", roleId, "Orders", token);
  // The second call starts only after the first has finished, as a retry would. Both have to
  // succeed, yet leave one document.
  expect([await again(), await again()]).toMatchObject([{ ok: true }, { ok: true }]);
  expect(invites()).toBe(before + 1);
});

test("from the letter to the first entry", async () => {
  const token = await invite(" New@example.com ", roleId);
  await signOut(auth);
  // Read while signed out, because the invited person has no account at this point.
  expect(await getAdminInvite(token)).toMatchObject({ status: "pending", roleName: "Orders" });
  expect(await getAdminInvite("unknown")).toBeNull();
  // A slash would change the path of the document. The answer has to be the same null as for an
  // unknown token, not an error.
  expect(await getAdminInvite(`${token}/`)).toBeNull();
  expect(await acceptAdminInvite({ id: token })).toEqual({ ok: false, reason: "Not signed in." });

  await createAccount("other@example.com");
  await signIn("other@example.com");
  expect(await acceptAdminInvite({ id: token })).toEqual({
    ok: false,
    reason: "This invite is for new@example.com, but you're signed in as other@example.com.",
  });

  const { uid } = await createAccount("new@example.com");
  await signIn("new@example.com");
  expect(await acceptAdminInvite({ id: token })).toEqual({ ok: true });
  // The permissions are copied from the role, and `invitedBy` names the owner although the new
  // member is the one signed in.
  expect(recordOf(uid)).toMatchObject({
    status: "active",
    roleId,
    permissions: ordersOnly,
    shortId: "SA-001",
    invitedBy: owner,
  });
  expect(logged()).toContain(
    "team.admin_created: new@example.com (SA-001) accepted invite — Orders",
  );
  expect(await acceptAdminInvite({ id: token })).toEqual({
    ok: false,
    reason: "This invite has already been accepted.",
  });

  await signIn(owner);
  expect(await revokeAdminInvite(token)).toEqual({
    ok: false,
    reason: "new@example.com has accepted this invite already. Disable the member instead.",
  });
  // The refused withdrawal must leave the invitation as it was.
  expect(backend.store.get(`adminInvites/${token}`)?.status).toBe("accepted");
});

test("somebody whose answer gets lost is a member all the same, and only once", async () => {
  const token = await invite("patchy@example.com", roleId);
  const { uid } = await createAccount("patchy@example.com");
  await signIn("patchy@example.com");
  const { documents } = backend;
  const commit = documents.commit.bind(documents);
  // Stores the writes first and throws afterwards, so the client sees a failure although
  // everything was saved. This happens once; later commits, such as a retry, go through to the
  // real method.
  const lost = vi.spyOn(documents, "commit").mockImplementationOnce((...writes) => {
    commit(...writes);
    throw new Error("The connection broke");
  });
  expect(await acceptAdminInvite({ id: token })).toEqual({ ok: true });
  expect(lost).toHaveBeenCalled();
  // Follows SA-001 from the test before. An acceptance that took a second number on its retry
  // would show here.
  expect(recordOf(uid)?.shortId).toBe("SA-002");
  // The "(SA-" picks the entry about joining. The entry about the invitation has the address too,
  // but no short id yet.
  expect(logged().filter((entry) => entry.includes("patchy@example.com (SA-"))).toHaveLength(1);
});

test("the log names whom an owner has invited, and never the key of the link", async () => {
  const token = await invite("named@example.com", roleId);
  const entryOf = (action: string) =>
    backend.store.find({ collection: "adminActivityLog" }).filter(({ data }) => {
      return data.action === action && String(data.summary).includes("named@example.com");
    });
  // Polls, because the entry may arrive after the action has answered.
  await expect.poll(() => entryOf("team.admin_invited")).toHaveLength(1);
  // Filed under the address: the invitation's id is the token itself, and whoever reads the log
  // could open the link with it.
  expect(entryOf("team.admin_invited")[0]?.data.entityId).toBe("named@example.com");
  expect(JSON.stringify(backend.store.find({ collection: "adminActivityLog" }))).not.toContain(
    token,
  );
});

/**
 * Takes `was` from the store, so these edits start from the current role and meet no conflict. A
 * deleted role has nothing stored, hence the empty object.
 */
const changeRole = (id: string, name: string, permissions: RoleFields["permissions"]) =>
  updateAdminRole(id, {
    was: backend.store.get(`adminRoles/${id}`) ?? {},
    now: { name, permissions },
  });

test("of two owners who change a role, each keeps the other's rights", async () => {
  const permissions = { ...ordersOnly, orders: "view" } as const;
  const id = await createRole("Team", permissions);
  // Every edit claims to start from the first permissions, like a form that was opened before the
  // other owner saved.
  const change = (changes: RoleFields["permissions"]) =>
    updateAdminRole(id, {
      was: { permissions },
      now: { permissions: { ...permissions, ...changes } },
    });
  await change({ hero: "manage" });
  // This edit has `hero` at "none" both before and after, so it doesn't touch that section, and
  // the "manage" from the first edit stays.
  await change({ orders: "manage" });
  expect(backend.store.get(`adminRoles/${id}`)).toMatchObject({
    permissions: { ...permissions, hero: "manage", orders: "manage" },
  });
  // This owner saw "view" and wants "none", but "manage" is stored by now. Both sides changed the
  // same section, so the stored value comes back as a conflict.
  expect(await change({ orders: "none" })).toMatchObject({
    meanwhile: { conflicts: [{ path: ["permissions", "orders"], value: "manage" }] },
  });
});

test("what another owner has deleted can't be given or changed", async () => {
  const { uid } = await createAccount("late@example.com");
  // Written straight into the store, because these steps need no more than a role and a status.
  backend.store.write((batch) => batch.set(`adminUsers/${uid}`, { roleId, status: "active" }));
  const gone = await createRole("Gone", heroOnly);
  await deleteAdminRole(gone);
  const roleIsGone = { ok: false, reason: "This role has been deleted in the meantime." };
  expect(await inviteAdmin("a@example.com", gone, "Gone")).toEqual(roleIsGone);
  expect(await changeAdminRole(uid, gone)).toEqual(roleIsGone);
  expect(await changeRole(gone, "Back", ordersOnly)).toEqual(roleIsGone);

  await removeAdmin(uid);
  const memberIsGone = { ok: false, reason: "This member has been removed already." };
  expect(await removeAdmin(uid)).toEqual(memberIsGone);
  expect(await setAdminStatus(uid, "active")).toEqual(memberIsGone);
  expect(await changeAdminRole(uid, roleId)).toEqual(memberIsGone);
  // None of the refused changes may have brought the removed record back.
  expect(recordOf(uid)).toBeNull();
});

test("a role's new rights reach all who have it, in one write", async () => {
  const { uid } = await createAccount("role@example.com");
  const token = await invite("role@example.com", roleId);
  await signIn("role@example.com");
  await acceptAdminInvite({ id: token });
  await signIn(owner);

  const commits: string[][] = [];
  // Collects the paths of each commit as one list, which shows what was written together.
  const stop = backend.documents.onCommit((changes) => {
    commits.push(changes.map(({ path }) => path));
  });
  await changeRole(roleId, "Banners", heroOnly);
  stop();
  // The activity log may still receive entries from earlier steps.
  const isOfTheTeam = ([path = ""]: string[]) => !path.startsWith("adminActivityLog/");
  // A single list with both paths means one commit: the role never has new rights while its holder
  // still has the old ones.
  expect(commits.filter(isOfTheTeam)).toEqual([[`adminRoles/${roleId}`, `adminUsers/${uid}`]]);
  expect(recordOf(uid)?.permissions).toEqual(heroOnly);

  // The role has a new name but still has its holder, so it can't be deleted until that member
  // gets another role.
  expect(await deleteAdminRole(roleId)).toEqual({
    ok: false,
    reason: "1 member(s) still have this role — reassign or remove them first.",
  });
  await changeAdminRole(uid, await createRole("Orders", ordersOnly));
  expect(recordOf(uid)?.permissions).toEqual(ordersOnly);
  expect(await deleteAdminRole(roleId)).toEqual({ ok: true });
  expect(backend.store.get(`adminRoles/${roleId}`)).toBeNull();
});

test("somebody who was disabled or removed can't come back with an older link", async () => {
  const { uid } = await createAccount("gone@example.com");
  const first = await invite("gone@example.com", roleId);
  // Two invitations for one address can be open at once. Accepting the first leaves this one
  // unused.
  const second = await invite("gone@example.com", roleId);
  await signIn("gone@example.com");
  await acceptAdminInvite({ id: first });

  await signIn(owner);
  await setAdminStatus(uid, "disabled");
  // Made while the member is disabled, so it is still open when the member is removed.
  const third = await invite("gone@example.com", roleId);
  await removeAdmin(uid);
  // Made after the removal, which therefore can't have withdrawn it. It needs the explicit call
  // below.
  const fourth = await invite("gone@example.com", roleId);
  await revokeAdminInvite(fourth);

  await signIn("gone@example.com");
  // Only `fourth` was revoked by hand. The same answer for `second` and `third` shows that
  // disabling or removing a member also withdraws the open invitations to that address.
  for (const id of [second, third, fourth]) {
    expect(await acceptAdminInvite({ id })).toEqual({
      ok: false,
      reason: "This invite has already been revoked.",
    });
  }
  expect(recordOf(uid)).toBeNull();
});

test("nobody gets back by an unused link what an owner has taken from them", async () => {
  const { uid } = await createAccount("twice@example.com");
  const first = await invite("twice@example.com", roleId);
  const second = await invite("twice@example.com", roleId);
  await signIn("twice@example.com");
  await acceptAdminInvite({ id: first });

  await signIn(owner);
  await changeRole(roleId, "Banners", heroOnly);
  await signIn("twice@example.com");
  // Nobody has revoked this link, so the refusal comes from the membership alone.
  expect(await acceptAdminInvite({ id: second })).toEqual({
    ok: false,
    reason: "You are on the team already. Open the staff console.",
  });

  await signIn(owner);
  // This link offers `orders` at "manage", while the member's own role now allows no more than
  // viewing `hero`.
  const third = await invite("twice@example.com", await createRole("Orders", ordersOnly));
  await changeAdminRole(uid, roleId);
  await signIn("twice@example.com");
  // The reason is left open here. What counts is that the stored permissions stay the reduced
  // ones.
  expect(await acceptAdminInvite({ id: third })).toMatchObject({ ok: false });
  expect(recordOf(uid)?.permissions).toEqual(heroOnly);
});

test("an existing account becomes a member at once, when its address names just one", async () => {
  expect(await addAdminByEmail("clerk@example.com", roleId, "Orders")).toMatchObject({
    reason:
      "No Zemora account exists for that email yet. Use Email Invite instead — it works for anyone.",
  });

  const { uid } = await createAccount("clerk@example.com");
  const account = { email: "clerk@example.com", fullName: "Clerk" };
  // Members are looked up by address among the `users` records, so a sign-in account alone
  // wouldn't be found.
  backend.store.write((batch) => batch.set(`users/${uid}`, account));
  // The blank and the capital letter must not matter. The name given here wins over the "Clerk" of
  // the profile.
  const add = () => addAdminByEmail(" Clerk@example.com", roleId, "Orders", "Sadia");
  expect(await add()).toEqual({ ok: true });
  const member = recordOf(uid);
  expect(member).toMatchObject({ name: "Sadia", permissions: ordersOnly, invitedBy: owner });
  // A second try after a lost answer.
  expect(await addAdminByEmail("clerk@example.com", roleId, "Orders")).toEqual({ ok: true });
  // The second try gives no name, yet "Sadia" stays: an existing member isn't written anew.
  expect(recordOf(uid)).toEqual(member);

  // Now two profiles share the address, so it no longer tells which account is meant, and neither
  // may be picked.
  backend.store.write((batch) => batch.set("users/somebody", account));
  expect(await addAdminByEmail("clerk@example.com", roleId, "Orders")).toMatchObject({ ok: false });
  expect(recordOf("somebody")).toBeNull();
});

test("only owners run the team", async () => {
  await createAccount("plain@example.com");
  await signIn("plain@example.com");
  expect(await inviteAdmin("friend@example.com", roleId, "Orders")).toMatchObject({ ok: false });
  // The role exists and the edit is valid, so the signed-in account is the only cause left for a
  // refusal.
  expect(await changeRole(roleId, "All", ordersOnly)).toMatchObject({
    reason: expect.stringMatching(/permission/i),
  });
});
