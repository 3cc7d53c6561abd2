/*
 * Builds leave requests around today, so that they stay upcoming or past whenever the data is
 * made. The dates of a leave are counted from today, while the request and its review are dated by
 * how long ago the person asked.
 */
import { DAY_MS, todayDateKey } from "../../src/lib/time";
import { newLeaveFields } from "../../src/staff/leave";
import { type Plain, Time } from "../platform/values";
import { PEOPLE, type SamplePerson } from "./people";
import { TEAM } from "./team";

type SampleLeave = {
  person: SamplePerson;
  /** Days from today. */
  from: number;
  /**
   * Equal to from for a single day, as with 20 and 20.
   */
  to: number;
  reason: string;
  /**
   * May be a fraction: 0.2 is 4.8 hours ago. With a status it should be at least 0.5, because the
   * review is dated half a day after the request.
   */
  askedDaysAgo: number;
  status?: "approved" | "rejected";
};

const SAMPLE_LEAVE: SampleLeave[] = [
  {
    person: PEOPLE.careStaff,
    from: 9,
    to: 12,
    askedDaysAgo: 0.2,
    reason: "My sister’s wedding in Rajshahi.",
  },
  {
    person: PEOPLE.staff,
    from: 20,
    to: 20,
    askedDaysAgo: 1.1,
    reason: "Passport office in the morning.",
  },
  {
    person: PEOPLE.japanStaff,
    from: 3,
    to: 5,
    askedDaysAgo: 4,
    status: "rejected",
    reason: "A short trip to Hakone.",
  },
  {
    person: PEOPLE.staff,
    from: -16,
    to: -15,
    askedDaysAgo: 21,
    status: "approved",
    reason: "Fever. I can send the doctor’s note.",
  },
];

const dayFromNow = (days: number): string => todayDateKey(new Date(Date.now() + days * DAY_MS));

/**
 * Gives null both for a person outside the team and for a member without a short id.
 */
export const shortIdOf = (uid: string): string | null =>
  TEAM.find(({ person }) => person.uid === uid)?.shortId ?? null;

/** Leave requests in every state. */
export const leaveDocuments: Record<string, Plain> = Object.fromEntries(
  SAMPLE_LEAVE.map(({ person, from, to, reason, askedDaysAgo, status }, index) => {
    const requestedAt = Date.now() - askedDaysAgo * DAY_MS;
    const actor = { uid: person.uid, name: person.name, shortId: shortIdOf(person.uid) };
    const dates = { startDate: dayFromNow(from), endDate: dayFromNow(to) };
    // The later fields replace those of newLeaveFields. Without a status, nothing about a review
    // is added.
    return [
      `leaveRequests/sample-${index}`,
      {
        ...newLeaveFields(actor, { ...dates, reason }),
        requestedAt: new Time(requestedAt),
        ...(status && {
          status,
          reviewedBy: PEOPLE.owner.email,
          reviewedAt: new Time(requestedAt + DAY_MS / 2),
        }),
      },
    ];
  }),
);
