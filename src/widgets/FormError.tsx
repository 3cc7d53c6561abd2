/** Why a form was refused; screen readers say it at once. */
export function FormError({ text }: { text: string }) {
  if (!text) return null;
  return (
    <p
      role="alert"
      className="rounded-card border border-live/25 bg-live/5 px-4 py-3 font-medium text-live text-sm"
    >
      {text}
    </p>
  );
}
