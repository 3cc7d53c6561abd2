/*
 * Renders the team activity page as an owner against the test backend and checks what it shows and
 * what it stores. The account is made and signed in once for the whole module, while the three
 * members are written again before each test. Small builders write attendance and leave straight
 * to the store, past the page, so that a test states just the fields it cares about.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { announcement } from "../../../base/announce";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { attendanceRecordId, daysAgoKey } from "../../../staff/attendance";
import { ActivityLogAdmin } from "../activity-log/ActivityLogAdmin";
import { TeamActivity } from "./TeamActivity";

const owner = OWNER_EMAILS[0] ?? "";
// The account has to exist before the sign-in below, and both are awaited at the top level so that
// no test starts signed out.
await backend.accounts.create({ email: owner, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, owner, "secret");

const set = (path: string, data: Plain) => backend.store.write((batch) => batch.set(path, data));

/**
 * The uid serves as the name too, which lets a test find a card by it. Fields in `more` come last
 * and win over the defaults.
 */
const member = (uid: string, shortId: string, more: Plain = {}) =>
  set(`adminUsers/${uid}`, { name: uid, email: `${uid}@x.example`, shortId, ...more });

/**
 * Both times are the present moment, even for a day long past: the date and the status are what
 * the tests rely on. The record's id comes from the same function that the page uses to look it
 * up.
 */
const day = (uid: string, daysAgo: number, status: string) => {
  const date = daysAgoKey(daysAgo);
  const times = { checkInAt: new Time(Date.now()), checkOutAt: new Time(Date.now()) };
  set(`attendanceRecords/${attendanceRecordId(uid, date)}`, {
    adminUid: uid,
    date,
    status,
    ...times,
  });
};

const leaveOf = (uid: string, more: Plain = {}) => ({
  adminUid: uid,
  adminName: uid,
  adminShortId: "SA-010",
  reason: "A wedding",
  startDate: "2027-02-01",
  endDate: "2027-02-03",
  status: "pending",
  requestedAt: new Time(Date.now()),
  ...more,
});

/**
 * The heading only has to begin with the name, so a date or a position may follow it. Going up to
 * the section confines later queries to one card, as the same names occur elsewhere on the page.
 */
const cardOf = async (name: string) =>
  within(
    (await screen.findByRole("heading", { name: new RegExp(`^${name}`) })).closest(
      "section",
    ) as HTMLElement,
  );

const entries = () =>
  backend.store.find({ collection: "adminActivityLog" }).map(({ data }) => data);

beforeEach(() => {
  cleanup();
  vi.spyOn(console, "error").mockImplementation(() => {});
  member("mitu", "SA-010");
  member("arman", "SA-009", { status: "disabled" });
  member("kenta", "SA-1000", { position: "Buyer" });
});

test("the owners see who is there today, and who was in the last days", async () => {
  day("mitu", 0, "present");
  day("kenta", 0, "incomplete");
  // Six days ago is the oldest day the page shows, and seven is just outside. So kenta has two
  // days with a record, and arman has none in all seven.
  day("kenta", 6, "present");
  day("arman", 7, "present");
  render(<TeamActivity />);
  const today = await cardOf("Today");
  // Seventeen characters of each expected text are compared, enough to fix the order and the names
  // but not the clock time. The ids are ordered as texts, which puts SA-1000 after SA-010.
  expect(
    today.getAllByRole("listitem").map(({ textContent }) => textContent?.slice(0, 22)),
  ).toEqual(
    ["SA-009 · arman — absen", "SA-010 · mitu — in 0", "SA-1000 · kenta — in "].map((text) =>
      expect.stringContaining(text.slice(0, 17)),
    ),
  );
  // One member for each state: mitu is "present" and so has left, kenta is "incomplete" and still
  // in, arman has no record for today.
  for (const figure of ["1 checked out", "1 checked in", "1 not in"]) today.getByText(figure);

  const kenta = await cardOf("kenta");
  kenta.getByText(/\(still in\)/);
  expect(kenta.getAllByText(/ — in /)).toHaveLength(2);
  kenta.getByText("Buyer · kenta@x.example");
  const arman = await cardOf("arman");
  arman.getByText("disabled");
  arman.getByText("Not in today");
  expect(arman.getAllByText(/ — no record/)).toHaveLength(7);
});

test("leave is approved once, and the log tells of it", async () => {
  set("leaveRequests/open", leaveOf("mitu"));
  render(<TeamActivity />);
  const mitu = await cardOf("mitu");
  await userEvent.click(await mitu.findByRole("button", { name: "Approve" }));
  await waitFor(() => expect(mitu.queryByText("Pending leave")).toBeNull());
  expect(announcement.get().text).toBe("Leave of mitu approved.");
  expect(backend.store.get("leaveRequests/open")).toMatchObject({
    status: "approved",
    reviewedBy: owner,
  });
  // The log entry is waited for on its own, as it may arrive later than the change on the screen.
  await waitFor(() => expect(entries()).toHaveLength(1));
  expect(entries()[0]).toMatchObject({
    action: "team.leave_approved",
    summary: "Leave approved for mitu (SA-010): 2027-02-01 → 2027-02-03",
    before: { status: "pending" },
    after: { status: "approved" },
  });

  cleanup();
  render(<ActivityLogAdmin />, { wrapper: MemoryRouter });
  await screen.findByText("Showing 1 of 1 entry (most recent 500 loaded)");
  await userEvent.click(screen.getByRole("button", { name: "Detail" }));
  screen.getByText(/"status": "approved"/);
  // The button is a toggle: the second press folds the details away again, and "Before" goes with
  // them.
  await userEvent.click(screen.getByRole("button", { name: "Detail" }));
  expect(screen.queryByText("Before")).toBeNull();
  await userEvent.type(screen.getByLabelText("Search"), "nothing");
  await screen.findByText("No activity matches these filters.");
  await userEvent.click(screen.getByRole("button", { name: "Clear" }));
  await screen.findByRole("button", { name: "Detail" });
});
