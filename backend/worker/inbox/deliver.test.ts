/*
 * Checks what becomes of a team member's reply once it is handed to Meta, with sendByMeta replaced
 * so that one call succeeds and the next fails.
 */
import { afterAll, expect, test, vi } from "vitest";
import * as meta from "../../services/meta";
import { openInbox } from "../../testing/inbox";

// As on the hosted platform, where no outbox stands in for Meta.
vi.mock("../../../src/platform/settings", async (original) => ({
  ...(await original<object>()),
  IS_LOCAL: false,
}));
vi.mock("../../services/meta", async (original) => ({
  ...(await original<object>()),
  // An empty problem lets deliveryObstacle go on to the reply window, which the customer's new
  // message keeps open.
  metaProblem: () => "",
  sendByMeta: vi.fn(),
}));

const inbox = openInbox();
afterAll(() => inbox.close());

const sent = () =>
  inbox.store
    .find({ collection: "inboxThreads/t/messages" })
    .map(({ data }) => data)
    .filter(({ dir }) => dir === "out");

test("a message that Meta refuses shows why, and others keep Meta's id", async () => {
  inbox.write("t", "Is my parcel here?", { externalId: "77" });
  vi.mocked(meta.sendByMeta).mockResolvedValueOnce("m_1");
  await inbox.ask("sadia", "send", { threadId: "t", text: "Yes, it is." });
  // deliver doesn't wait for sendByMeta, so the id or the error may be stored only after ask has
  // returned, and the test polls for it.
  await expect.poll(() => sent()[0]).toMatchObject({ status: "sent", mid: "m_1" });
  expect(meta.sendByMeta).toHaveBeenCalledWith(
    expect.objectContaining({ channel: "messenger", externalId: "77", text: "Yes, it is." }),
    expect.anything(),
  );

  vi.mocked(meta.sendByMeta).mockRejectedValueOnce(new Error("This person isn't available."));
  await inbox.ask("sadia", "send", { threadId: "t", text: "Shall we send it?" });
  await expect
    .poll(() => sent().find(({ text }) => text === "Shall we send it?"))
    .toMatchObject({ status: "failed", error: "This person isn't available." });
});
