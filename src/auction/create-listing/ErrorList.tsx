/** All that is wrong with a part of the form, under it. */
export const ErrorList = ({ errors }: { errors: readonly string[] }) =>
  errors.length > 0 && (
    <ul role="alert" className="grid gap-1 font-medium text-live text-sm">
      {errors.map((error) => (
        <li key={error}>{error}</li>
      ))}
    </ul>
  );
