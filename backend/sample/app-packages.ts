import { crc32 } from "node:zlib";
import type { Files } from "../platform/files";

const APPS = ["app", "seller", "affiliate", "wallet"];

const README = `This is no app yet, but a file in its place, so that the download can be tried.
The hosted storage holds the real package under the same name.
`;

/** Creates a ZIP archive, the format of Android packages, with one small file. */
function archive(name: string, text: string): Buffer {
  const content = Buffer.from(text);
  const common = Buffer.alloc(26);
  common.writeUInt16LE(20, 0); // the version that can read it
  common.writeUInt16LE(0x21, 8); // 1 January 1980, the format's first day
  common.writeUInt32LE(crc32(content), 10);
  common.writeUInt32LE(content.length, 14);
  common.writeUInt32LE(content.length, 18);
  common.writeUInt16LE(name.length, 22);

  const file = Buffer.concat([Buffer.from("PK\x03\x04"), common, Buffer.from(name), content]);
  const entry = Buffer.concat([
    Buffer.from("PK\x01\x02\x14\x00"),
    common,
    Buffer.alloc(14),
    Buffer.from(name),
  ]);
  const end = Buffer.alloc(18);
  end.writeUInt16LE(1, 4);
  end.writeUInt16LE(1, 6);
  end.writeUInt32LE(entry.length, 8);
  end.writeUInt32LE(file.length, 12);
  return Buffer.concat([file, entry, Buffer.from("PK\x05\x06"), end]);
}

/** Adds a small file at the download address of each of the four Android apps. */
export async function addAppPackages(files: Files): Promise<void> {
  const content = archive("README.txt", README);
  await Promise.all(
    APPS.map((app) =>
      files.put(`public/${app}.apk`, content, {
        contentType: "application/vnd.android.package-archive",
        contentDisposition: `attachment; filename="zemora-${app}.apk"`,
      }),
    ),
  );
}
