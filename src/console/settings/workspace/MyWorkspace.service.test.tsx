/*
 * Runs the whole My Workspace page against a test backend. The tests mostly act as a member would,
 * by pressing buttons and filling fields, and then compare both the messages on screen and the
 * records in the store. `backend` is a global that is not imported here; it holds the accounts and
 * the data. Before each test the member's record is written anew and the member signed in; after
 * it, the page is unmounted and today's attendance deleted.
 */
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { todayDateKey } from "../../../lib/time";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { attendanceRecordId, daysAgoKey } from "../../../staff/attendance";
import { checkIn, checkOut } from "../../../staff/change-attendance";
import { AdminContextProvider } from "../../../staff/context";
import { NO_PERMISSIONS } from "../../../staff/rules";
import { MyWorkspace } from "./MyWorkspace";

const email = "sadia@example.com";
const owner = OWNER_EMAILS[0] ?? "";
// Both accounts are created once, before any test signs in. The owner gets no adminUsers record,
// which the last test depends on.
for (const [uid, address] of [
  ["sadia", email],
  ["owner", owner],
] as const) {
  await backend.accounts.create({ uid, email: address, password: "secret", emailVerified: true });
}

/**
 * Writes straight to the store, past the page's operations, so a test can begin with past days or
 * a request that is already approved.
 */
const set = (path: string, data: Plain) => backend.store.write((batch) => batch.set(path, data));
const leave = () => backend.store.find({ collection: "leaveRequests" }).map(({ data }) => data);
/**
 * A document id made from member and date, not a date. It is computed once, so reading and
 * cleaning up address the same record.
 */
const today = attendanceRecordId("sadia", todayDateKey());
const day = () => backend.store.get(`attendanceRecords/${today}`);
const selfie = new File(["a face"], "selfie.jpg", { type: "image/jpeg" });
const sadia = { uid: "sadia", name: "Sadia", shortId: "SA-001" };

// The photo preview calls both functions. A fixed address is enough, as no test looks at the
// picture itself.
URL.createObjectURL = () => "blob:photo";
URL.revokeObjectURL = () => {};

beforeEach(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  set("adminUsers/sadia", {
    name: "Sadia",
    email,
    shortId: "SA-001",
    status: "active",
    permissions: NO_PERMISSIONS,
  });
  await signInWithEmailAndPassword(auth, email, "secret");
});
afterEach(() => {
  cleanup();
  // The tests share one member and one date, so a record left behind would make the next check-in
  // count as already done.
  backend.store.write((batch) => batch.delete(`attendanceRecords/${today}`));
});

const open = () =>
  render(
    <MemoryRouter>
      <AdminContextProvider>
        <MyWorkspace />
      </AdminContextProvider>
    </MemoryRouter>,
  );

const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));
const openTab = async (name: string) => userEvent.click(await screen.findByRole("tab", { name }));

/**
 * Needs the photo form to be open. Picking the file switches it to the preview, where Confirm
 * appears.
 */
async function sendPhoto() {
  await userEvent.upload(await screen.findByLabelText("Take / choose photo"), selfie);
  await press("Confirm");
}

test("a day begins and ends with a photo", async () => {
  open();
  await press("Check in");
  await sendPhoto();
  await screen.findByText("Checked in ✓");
  // The name is the email although the member's record says Sadia, because the page builds the
  // actor from the signed-in user and the short id. In the photo's address, %2F is an encoded
  // slash.
  expect(day()).toMatchObject({
    adminUid: "sadia",
    adminShortId: "SA-001",
    adminName: email,
    date: todayDateKey(),
    status: "incomplete",
    checkOutAt: null,
    checkOutPhotoURL: null,
    checkInPhotoURL: expect.stringContaining("attendance%2Fsadia%2F"),
  });
  await press("Check out");
  await sendPhoto();
  await screen.findByText("Checked out ✓");
  await screen.findByText(/^Done for today/);
  expect(day()?.status).toBe("present");
  // The pattern matches "Check in" as well as "Check out", so neither step may be left.
  expect(screen.queryByRole("button", { name: /Check/ })).toBeNull();
});

test("a second device can't begin or end a finished day again", async () => {
  // Calls the operations directly, since the page offers no button for a finished day.
  expect(await checkIn(sadia, selfie)).toMatchObject({ ok: true, data: { already: false } });
  expect(await checkOut("sadia", selfie)).toMatchObject({ ok: true, data: { already: false } });
  const finished = day();
  expect(await checkIn(sadia, selfie)).toMatchObject({ ok: true, data: { already: true } });
  expect(await checkOut("sadia", selfie)).toMatchObject({ ok: true, data: { already: true } });
  // Equality covers the times and photo addresses too: the second round must not replace them.
  expect(day()).toEqual(finished);
});

test("nobody is offered a check-in before it is known whether the day has begun", async () => {
  open();
  // This heading stands outside WhenLoaded, so it is there while the list is still loading. At
  // that moment the button must be missing; it may appear only afterwards.
  expect(await screen.findByText("Recent")).toBeDefined();
  expect(screen.queryByRole("button", { name: "Check in" })).toBeNull();
  await screen.findByRole("button", { name: "Check in" });
});

test("a forgotten check-out stays, and the table shows two weeks", async () => {
  // Sixteen past days are two more than the table shows. Today is not among them, so the open days
  // before it must not turn the next step into a check-out.
  for (let ago = 1; ago <= 16; ago++) {
    const date = daysAgoKey(ago);
    // 864e5 is the number of milliseconds in a day, so `ago` = 2 gives a check-in 48 hours back.
    const times = { checkInAt: new Time(Date.now() - ago * 864e5), checkOutAt: null };
    const record = { adminUid: "sadia", date, status: "incomplete", ...times };
    set(`attendanceRecords/sadia_${date}`, record);
  }
  open();
  await screen.findByText("You haven’t checked in yet today.");
  // The first ten characters of a row are its date, as in 2027-02-03. The header is a row too,
  // hence 1 + 14, and index 1 is the newest day.
  const dates = screen.getAllByRole("row").map((row) => row.textContent?.slice(0, 10));
  expect(dates).toHaveLength(1 + 14);
  expect(dates[1]).toBe(daysAgoKey(1));
});

test("leave is asked for, and withdrawn while nobody has decided", async () => {
  open();
  await openTab("Leave");
  await press("Submit request");
  await screen.findByText("Pick a start and end date.");
  // Sets the value in a single change event, which suits the date fields and spares typing 1,501
  // characters.
  const choose = (label: string, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  choose("Start date", "2027-02-03");
  choose("End date", "2027-02-02");
  await press("Submit request");
  await screen.findByText("End date is before start date.");
  choose("End date", "2027-02-03");
  // Spaces alone must not pass as a reason.
  choose("Reason", "   ");
  await press("Submit request");
  await screen.findByText("Add a short reason.");
  // One space and 1,500 letters go in, and exactly 1,000 letters are stored. The text is therefore
  // trimmed before it is cut: cutting first would leave 999.
  choose("Reason", ` ${"a".repeat(1_500)}`);
  await press("Submit request");
  await screen.findByText("Leave request submitted.");
  expect(leave()).toMatchObject([
    { status: "pending", adminUid: "sadia", adminShortId: "SA-001", reason: "a".repeat(1_000) },
  ]);
  await press("Withdraw");
  await screen.findByText("No leave requests yet.");
  expect(leave()).toEqual([]);
});

test("what was decided can't be withdrawn", async () => {
  const dates = { startDate: "2027-02-01", endDate: "2027-02-01" };
  const decided = { adminUid: "sadia", status: "approved", reviewedBy: owner, reason: "Eid" };
  set("leaveRequests/decided", { ...decided, ...dates, requestedAt: new Time(0) });
  open();
  await openTab("Leave");
  await screen.findByText(`Reviewed by ${owner}`);
  // The request is already on screen here, so the missing button is not just late.
  expect(screen.queryByRole("button", { name: "Withdraw" })).toBeNull();
});

test("a member changes their own profile, and an owner works without one", async () => {
  open();
  await openTab("Profile");
  // The spaces around the word are typed on purpose: the stored position has none.
  await userEvent.type(await screen.findByLabelText("Position / Title"), " Buyer ");
  await press("Save profile");
  await screen.findByText("Profile saved.");
  await userEvent.upload(screen.getByLabelText("Change photo"), selfie);
  await screen.findByText("Profile photo updated.");
  expect(backend.store.get("adminUsers/sadia")).toMatchObject({
    position: "Buyer",
    photoURL: expect.stringContaining("profiles%2Fsadia%2Fadmin-avatar-"),
  });

  // The member's page is unmounted before the account changes. The owner then gets an explanation
  // in place of a profile form, but can still check in.
  cleanup();
  await signInWithEmailAndPassword(auth, owner, "secret");
  open();
  await openTab("Profile");
  await waitFor(() => screen.getByText(/^Master accounts don’t have/));
  await openTab("Attendance");
  await press("Check in");
  await sendPhoto();
  await screen.findByText("Checked in ✓");
});
