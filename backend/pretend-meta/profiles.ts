const NAMES = [
  "Tasnim Ferdous",
  "Omar Faruk",
  "Priyanka Saha",
  "Habibur Rahman",
  "Jannatul Ferdous",
  "Saif Uddin",
];

/** What Meta tells of somebody who writes; a few let nobody see their name. */
export function profileOf(externalId: string): { name: string } | null {
  const number = [...externalId].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const name = NAMES[number % (NAMES.length + 1)];
  return name ? { name } : null;
}
