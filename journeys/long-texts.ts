import Database from "libsql";
import { isMap, type Plain, toFields, toPlain } from "../backend/platform/values";
import { type Site, startWithCopiedData } from "./site";

const LINK = `https://shop.example.co.jp/item?name=${"long".repeat(60)}`;

/** Fields whose values people choose from a list. */
const CHOSEN = ["category", "categories", "categorySummary", "subcategory", "marketplace"];

/** Texts that people write contain a space. Ids, statuses and file addresses don't. */
function withLinks(value: unknown): unknown {
  if (typeof value === "string") return value.includes(" ") ? LINK : value;
  if (Array.isArray(value)) return value.map(withLinks);
  return isMap(value) ? linkFields(value) : value;
}

const linkFields = (fields: Plain): Plain =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      CHOSEN.includes(name) ? value : withLinks(value),
    ]),
  );

/** Starts the site with sample data in which every text is one long link. */
export const startSiteOfLongTexts = (folder: string): Promise<Site> =>
  startWithCopiedData(folder, (database) => {
    const sql = new Database(database);
    const rows = sql.prepare("SELECT path, fields FROM documents").all();
    const update = sql.prepare("UPDATE documents SET fields = ? WHERE path = ?");
    sql.exec("BEGIN");
    for (const { path, fields } of rows as { path: string; fields: string }[]) {
      update.run(JSON.stringify(toFields(linkFields(toPlain(JSON.parse(fields))))), path);
    }
    sql.exec("COMMIT");
    sql.close();
  });
