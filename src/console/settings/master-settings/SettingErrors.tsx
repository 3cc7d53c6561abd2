/*
 * Lists the errors in an alert of limited height and draws nothing for an empty list; the texts
 * are the keys, so they must differ.
 */
import { Notice } from "../../../widgets/Notice";

export const SettingErrors = ({ errors }: { errors: string[] }) =>
  errors.length > 0 && (
    <Notice tone="problem" role="alert" className="max-h-40 w-full overflow-y-auto">
      <p>Fix these before saving</p>
      <ul className="list-disc pl-5">
        {errors.map((error) => (
          <li key={error}>{error}</li>
        ))}
      </ul>
    </Notice>
  );
