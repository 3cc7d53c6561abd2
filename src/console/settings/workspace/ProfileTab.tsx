/*
 * Shows the acting staff member's own record and lets them change the photo, position, phone and
 * join date. The record is read live under `actor.uid`, and both the portrait and the form work
 * from that one value. Each of the two has its own busy state, so a running photo upload does not
 * disable the save button. They share only `report`: starting either action first clears the
 * message there, then puts its own result in its place.
 */
import { doc } from "firebase/firestore";
import { UserRound } from "lucide-react";
import { useRecordForm } from "../../../base/use-record-form";
import { resolveHttpUrl } from "../../../lib/links";
import { useLiveDocument } from "../../../platform/live";
import { changeStaffPhoto, saveStaffProfile } from "../../../staff/change-staff-profile";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { type AdminUser, members, toMember } from "../../../staff/records";
import type { StaffActor } from "../../../staff/staff-actor";
import { STAFF_PROFILE } from "../../../staff/staff-profile";
import { BusyButton } from "../../../widgets/BusyButton";
import { PhotoInput } from "../../../widgets/PhotoInput";
import { TextField } from "../../../widgets/TextField";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { WhenOffline } from "../../../widgets/WhenOffline";
import { type ReportMessage, useReportedAction } from "./use-reported-action";

export function ProfileTab({ actor, report }: { actor: StaffActor; report: ReportMessage }) {
  const member = useLiveDocument(doc(members, actor.uid), toMember, {
    tag: "[team] the own profile could not be read:",
  });
  return (
    <AdminCard>
      <WhenLoaded
        of={member}
        empty={
          <p>
            Master accounts don’t have a team-member profile record. You can still use the{" "}
            <b>Attendance</b> and <b>Leave</b> tabs.
          </p>
        }
      >
        {member.value && (
          <div className="grid gap-5 md:max-w-xl">
            <Portrait member={member.value} report={report} />
            <ProfileForm member={member.value} report={report} />
          </div>
        )}
      </WhenLoaded>
    </AdminCard>
  );
}

/**
 * Both parts get the loaded record, never null, because `ProfileTab` renders them only when
 * `member.value` is there.
 */
type MemberProps = { member: AdminUser; report: ReportMessage };

function Portrait({ member: { uid, name, email, shortId, photoURL }, report }: MemberProps) {
  const { busy, act } = useReportedAction(report);
  // The page's own origin is the base for resolving `photoURL`. When no usable address comes back,
  // the icon stands in for the photo.
  const address = resolveHttpUrl(photoURL, location.origin);
  // Takes only the first picked file. With an empty list `photo` is undefined and `act` is not
  // called, so the previous message stays as it is.
  const change = ([photo]: File[]) =>
    photo &&
    act(
      () => changeStaffPhoto(uid, photo),
      "Photo upload failed: ",
      () => "Profile photo updated.",
    );
  return (
    <div className="flex flex-wrap items-center gap-4">
      <span className="flex size-20 shrink-0 items-center justify-center overflow-hidden rounded-full bg-image-surface text-console-muted">
        {address ? (
          <img src={address} alt="" className="size-full object-cover" />
        ) : (
          <UserRound size={36} aria-hidden="true" />
        )}
      </span>
      <div className="min-w-0 flex-1 basis-40">
        <p className="font-bold text-base text-console-heading">{name || "—"}</p>
        <p className="wrap-anywhere text-console-muted">
          {email}
          {shortId && ` · ${shortId}`}
        </p>
      </div>
      <PhotoInput single disabled={busy} onPick={change}>
        {busy ? "Uploading…" : "Change photo"}
      </PhotoInput>
    </div>
  );
}

/**
 * The keys must match the names in `form.typed`. The same words label the inputs and go to
 * `ChangedByColleague`, so a field has one name in both places.
 */
const LABELS = { position: "Position / Title", phone: "Phone", joinDate: "Join date" };

function ProfileForm({ member, report }: MemberProps) {
  // The form is built from the live record, so `STAFF_PROFILE(member)` is worked out again on each
  // render and follows changes that arrive while somebody is typing.
  const form = useRecordForm(STAFF_PROFILE(member), "staff profile");
  const { typed } = form;
  const { busy, act } = useReportedAction(report);
  // `form.save` hands the edit to the callback, and the result it returns is what `act` reports.
  // The uid comes from the loaded record, not from anything typed.
  const save = () =>
    act(
      () => form.save((edit) => saveStaffProfile(member.uid, edit)),
      "Save failed: ",
      () => "Profile saved.",
    );
  return (
    <form
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and reload the page, which would
        // drop the typed values and the running save.
        event.preventDefault();
        save();
      }}
      className="grid gap-3"
    >
      <TextField
        label={LABELS.position}
        placeholder="e.g. Order Manager"
        maxLength={100}
        value={typed.position}
        onChange={(position) => form.change({ position })}
      />
      <TextField
        type="tel"
        label={LABELS.phone}
        placeholder="+81…"
        maxLength={40}
        value={typed.phone}
        onChange={(phone) => form.change({ phone })}
      />
      <TextField
        type="date"
        label={LABELS.joinDate}
        value={typed.joinDate}
        onChange={(joinDate) => form.change({ joinDate })}
      />
      <ChangedByColleague form={form} names={LABELS} />
      <BusyButton
        type="submit"
        busy={busy}
        busyText="Saving…"
        look={BUTTON_PRIMARY_CLASS}
        className="justify-self-start"
      >
        Save profile
      </BusyButton>
      <WhenOffline>You are offline. What you save is sent once there is a connection.</WhenOffline>
    </form>
  );
}
