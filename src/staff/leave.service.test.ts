/*
 * Has a signed-in owner review two leave requests that can no longer be decided: one that another
 * owner approved, and one that isn't stored. The answers are checked first, then that neither the
 * stored request nor the activity log was touched.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { expect, test, vi } from "vitest";
import { Time } from "../../backend/platform/values";
import { auth } from "../platform/handles";
import { OWNER_EMAILS } from "../platform/settings";
import { reviewLeaveRequest } from "./change-leave";
import { LEAVE_REQUEST } from "./leave";

const owner = OWNER_EMAILS[0] ?? "";
await backend.accounts.create({ email: owner, password: "secret", emailVerified: true });

test("what another owner has decided or the member has withdrawn stays so", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await signInWithEmailAndPassword(auth, owner, "secret");
  const stored = { status: "approved", reviewedBy: "haruka@x.example", requestedAt: new Time(0) };
  backend.store.write((batch) => batch.set("leaveRequests/decided", stored));
  // A copy read before the approval: it is still pending, so the refusal below must come from the
  // stored status.
  const seenBefore = { ...LEAVE_REQUEST({ status: "pending" }), id: "decided" };

  // Repeating the stored decision succeeds, yet adds no log entry.
  expect(await reviewLeaveRequest(seenBefore, "approved")).toMatchObject({ ok: true });
  expect(await reviewLeaveRequest(seenBefore, "rejected")).toEqual({
    ok: false,
    reason: "haruka@x.example has already approved this request.",
  });
  expect(await reviewLeaveRequest({ ...seenBefore, id: "gone" }, "approved")).toEqual({
    ok: false,
    reason: "This request was withdrawn.",
  });
  expect(backend.store.get("leaveRequests/decided")).toEqual(stored);
  expect(backend.store.find({ collection: "adminActivityLog" })).toEqual([]);
});
