/*
 * Stores the sample photos and returns attendance records together with the team members'
 * documents. Earlier days follow from each member's usual hours, while today's record comes from a
 * table of its own. The photos are stored first because the records contain what storing them
 * returns. The adminUsers documents are full copies with a portrait added, so they take effect
 * only if they are stored over those of the team.
 */
import { readFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { DAY_MS, HOUR_MS, MINUTE_MS, todayDateKey } from "../../src/lib/time";
import {
  attendancePhotoFolder,
  attendanceRecordId,
  checkInFields,
} from "../../src/staff/attendance";
import { staffPhotoFolder } from "../../src/staff/staff-profile";
import type { Files } from "../platform/files";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";
import { TEAM, teamDocuments } from "./team";

/**
 * Found from the place of this module, so it doesn't matter in which directory the process was
 * started.
 */
const FOLDER = join(dirname(fileURLToPath(import.meta.url)), "faces");
/**
 * Today is one of them, which leaves 13 earlier days.
 */
const DAYS = 14;

const now = Date.now();

type WorkingDays = {
  /** The sample photos to use. Not everybody has some. */
  face?: string;
  /** Start of the working day, counted from midnight UTC. */
  from: number;
  hours: number;
  /** Days off; Sunday is 0. */
  free: number[];
  /** How many days ago the member forgot to check out. */
  forgot?: number;
};

/**
 * Three hours after midnight UTC is 9:00 in Dhaka, and half an hour after it is 9:30 in Japan.
 */
const AT_WORK: Record<string, WorkingDays> = {
  [PEOPLE.staff.uid]: { face: "sadia", from: 3 * HOUR_MS, hours: 9, free: [5], forgot: 4 },
  [PEOPLE.japanStaff.uid]: { face: "kenta", from: 0.5 * HOUR_MS, hours: 8.5, free: [0, 6] },
  [PEOPLE.careStaff.uid]: { face: "mitu", from: 4 * HOUR_MS, hours: 8, free: [5] },
  [PEOPLE.packer.uid]: { from: 1 * HOUR_MS, hours: 8, free: [0] },
  [PEOPLE.dhakaStaff.uid]: { from: 4 * HOUR_MS, hours: 8, free: [5] },
};

/** Today, one member has gone home, and one has forgotten to check in. */
const TODAY: Record<string, { in: number; out?: number }> = {
  [PEOPLE.japanStaff.uid]: { in: 95 * MINUTE_MS },
  [PEOPLE.careStaff.uid]: { in: 8 * HOUR_MS, out: 6 * MINUTE_MS },
  [PEOPLE.packer.uid]: { in: 7 * HOUR_MS },
  [PEOPLE.dhakaStaff.uid]: { in: 5 * HOUR_MS },
};

/** Varies the time of arrival. */
const lateness = (day: number, name: string): number =>
  (((day * 7 + name.length * 5) % 23) - 8) * MINUTE_MS;

/** Two weeks of attendance with photos, and profile photos of the members. */
export async function addAttendance(files: Files): Promise<Record<string, Plain>> {
  // Gives back the result of files.put, which the records use as the photo's address. Browsers may
  // keep a photo for a year without asking again, so a changed picture needs a new path.
  const keep = async (path: string, name: string) =>
    files.put(path, await readFile(join(FOLDER, `${name}.jpg`)), {
      contentType: "image/jpeg",
      cacheControl: "public, max-age=31536000, immutable",
    });

  // The members are handled at the same time, but Promise.all keeps their results in the order of
  // the team.
  const members = TEAM.map(async ({ person: { uid, name }, shortId }) => {
    const work = AT_WORK[uid];
    // Without working hours there is no document at all, so the member's own one stays as it is.
    if (!work) return [];
    const { face, from, hours, free, forgot } = work;
    // The morning photo is stored twice, for the check-in and as the portrait. Without a face, the
    // empty list leaves all three addresses empty.
    const [morning = "", evening = "", portrait = ""] = face
      ? await Promise.all([
          keep(`${attendancePhotoFolder(uid)}sample_checkin.jpg`, `${face}-morning`),
          keep(`${attendancePhotoFolder(uid)}sample_checkout.jpg`, `${face}-evening`),
          keep(`${staffPhotoFolder(uid)}admin-avatar-sample.jpg`, `${face}-morning`),
        ])
      : [];

    // Without an end, the status from checkInFields stays. This is so for a forgotten check-out
    // and for somebody who is still at work.
    const recordOf = (date: string, begins: number, ends?: number): [string, Plain] => [
      `attendanceRecords/${attendanceRecordId(uid, date)}`,
      {
        ...checkInFields({ uid, name, shortId }, date, morning),
        checkInAt: new Time(begins),
        ...(ends && { checkOutAt: new Time(ends), checkOutPhotoURL: evening, status: "present" }),
      },
    ];
    // Arrival varies from 8 minutes early to 14 late. Four days ago, a name of 5 letters gives (28
    // + 25) % 23 - 8 = -1, one minute early. The end of the day counts from the arrival and varies
    // by itself.
    const earlier = Array.from({ length: DAYS - 1 }, (_, at) => at + 1).flatMap((ago) => {
      const date = todayDateKey(new Date(now - ago * DAY_MS));
      const midnight = Date.parse(date);
      if (free.includes(new Date(midnight).getUTCDay())) return [];
      const begins = midnight + from + lateness(ago, name);
      const ends = begins + hours * HOUR_MS + lateness(ago + 3, name);
      return [recordOf(date, begins, ago === forgot ? undefined : ends)];
    });
    // These times count back from now, not from midnight: in 8 hours ago and out 6 minutes ago
    // makes 7 hours and 54 minutes of work.
    const today = TODAY[uid];
    const path = `adminUsers/${uid}`;
    return [
      [path, { ...teamDocuments[path], photoURL: portrait }] as const,
      ...earlier,
      ...(today
        ? [recordOf(todayDateKey(), now - today.in, today.out ? now - today.out : undefined)]
        : []),
    ];
  });
  return Object.fromEntries((await Promise.all(members)).flat());
}
