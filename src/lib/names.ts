/** Titles and common first parts of a name, as in "Md. Rafiqul Islam" or "মোঃ রফিকুল ইসলাম". */
const TITLE = /^(?:mo?ham+ad|md|mst|mosammat|mrs?|ms|dr|মোহাম্মদ|মোসাম্মৎ|মো|মোছা|মোসা|ডা)[.:ঃ]?$/iu;

/** The only name of a person that other customers may see; empty without a name. */
export function firstNameOf(fullName: string): string {
  const words = fullName.trim().split(/\s+/);
  return words.find((word) => !TITLE.test(word)) ?? words[0] ?? "";
}

/** "Nusrat Jahan Mim" is "NJ"; empty without a name. */
export const initialsOf = (name: string): string =>
  name
    .trim()
    .split(/\s+/)
    .slice(0, 2)
    .map((word) => word.charAt(0).toUpperCase())
    .join("");
