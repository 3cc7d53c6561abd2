/** The errors of a part of the form. */
export const ErrorList = ({ errors }: { errors: readonly string[] }) =>
  errors.length > 0 && (
    <ul role="alert" className="grid gap-1 font-medium text-live text-sm">
      {errors.map((error) => (
        <li key={error}>{error}</li>
      ))}
    </ul>
  );
