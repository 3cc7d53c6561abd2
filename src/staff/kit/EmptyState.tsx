/**
 * A centred, muted line of text to stand where rows would be.
 */
export function EmptyState({ text }: { text: string }) {
  return <p className="px-4 py-10 text-center text-console-muted text-sm">{text}</p>;
}
