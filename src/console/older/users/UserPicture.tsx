/*
 * Draws a round avatar from the user's picture address, falling back to initials and then to an
 * icon when the name yields none.
 */
import { User } from "lucide-react";
import { useState } from "react";
import { resolveHttpUrl } from "../../../lib/links";
import { initialsOf } from "../../../lib/names";
import type { OlderUser } from "../../../older/user-account";

/** Shows initials if the picture is missing or fails to load. */
export function UserPicture({ user, className }: { user: OlderUser; className: string }) {
  // Holds the address that failed rather than a flag, so a new photoURL is tried again without any
  // reset.
  const [missing, setMissing] = useState("");
  const { photoURL, fullName } = user;
  // False once this address has failed, which selects the fallback below.
  const picture = photoURL !== missing && resolveHttpUrl(photoURL, location.origin);
  return (
    <span
      aria-hidden="true"
      className={`inline-flex shrink-0 items-center justify-center overflow-hidden rounded-full bg-[#CCFBF1] font-bold text-[#115E59] ${className}`}
    >
      {picture ? (
        <img
          src={picture}
          alt=""
          loading="lazy"
          onError={() => setMissing(photoURL)}
          className="size-full object-cover"
        />
      ) : (
        initialsOf(fullName) || <User size={18} />
      )}
    </span>
  );
}
