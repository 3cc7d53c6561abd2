/*
 * Lists the outside services with a pill for each. A service with a problem text counts as still
 * to set up and shows that text below its name; one without it counts as ready. Names are the list
 * keys, so they must be unique.
 */
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN } from "../../../staff/kit/pill-colors";
import type { ServiceState } from "../../../staff/operations";
import { SettingsCard } from "./SettingsCard";

export const ServicesCard = ({ services }: { services: readonly ServiceState[] }) => (
  <SettingsCard
    title="Outside services"
    text="What the site needs from others. The file .env.example tells how to set each of them up."
  >
    <ul className="grid gap-3">
      {services.map(({ name, problem }) => (
        <li key={name}>
          <span className="mr-2 font-semibold text-console-heading">{name}</span>
          {problem ? <Pill label="To set up" {...AMBER} /> : <Pill label="Ready" {...GREEN} />}
          {problem && <p className="mt-1 wrap-anywhere">{problem}</p>}
        </li>
      ))}
    </ul>
  </SettingsCard>
);
