/*
 * Renders a card with a title, a list of addresses that each carry a full-access pill, and a note.
 * With no addresses the list element is left out, and without a note its paragraph is too, so the
 * card can shrink to its title.
 */
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { Pill } from "../../../../staff/kit/Pill";
import { VIOLET } from "../../../../staff/kit/pill-colors";

type MastersProps = { title: string; emails: readonly string[]; note?: string };

/**
 * The addresses double as React keys, so emails must not contain the same one twice.
 */
export const Masters = ({ title, emails, note }: MastersProps) => (
  <AdminCard>
    <h2 className="text-base text-console-heading">{title}</h2>
    {emails.length > 0 && (
      <ul className="mt-2 grid grid-cols-1 gap-2">
        {emails.map((email) => (
          <li key={email} className="flex flex-wrap items-center gap-2">
            <span className="wrap-anywhere min-w-0 font-semibold text-console-heading">
              {email}
            </span>
            <Pill label="Master — full access" {...VIOLET} />
          </li>
        ))}
      </ul>
    )}
    {note && <p className="mt-2 max-w-prose text-console-muted">{note}</p>}
  </AdminCard>
);
