import { auth } from "../platform/handles";
import { callOperation } from "../platform/operations";
import { askWorker } from "../platform/worker";
import { buildDetailCard, buildDetailRow, buildLetterPage, escapeHtml } from "./email-layout";
import type { RelayedEmail } from "./operations";

/** Hands a finished letter to the back end; answers whether it went out. */
async function relayEmail(letter: RelayedEmail): Promise<boolean> {
  const { purpose, to, subject } = letter;
  const answer = await callOperation("relayAppEmail", letter, {
    fallback: "The email could not be sent.",
    tag: `[email] relay FAILED (purpose "${purpose}" → "${to}" — subject "${subject}"):`,
  });
  return answer.ok && answer.data.ok === true;
}

export const sendRelayedEmail = (to: string, subject: string, html: string): Promise<boolean> =>
  relayEmail({ purpose: "admin_notify", to, subject, html });

type StaffInvitation = { to: string; roleName: string; inviteUrl: string; invitedBy: string };

export function sendAdminInviteEmail({
  to,
  roleName,
  inviteUrl,
  invitedBy,
}: StaffInvitation): Promise<boolean> {
  const role = escapeHtml(roleName);
  const inviter = escapeHtml(invitedBy);
  const html = buildLetterPage({
    badge: "TEAM INVITE",
    headline: "You've Been Invited to the Zemora Team",
    subheadline: `${inviter} invited you to join the Zemora admin team as ${role}.`,
    bodyHtml: `${buildDetailCard(buildDetailRow("ROLE", role) + buildDetailRow("INVITED BY", inviter))}
<p>Click below, sign in with this email address, and you'll get immediate access to your assigned sections of the admin panel.</p>
<p style="font-size:12px;color:#59636E">This invite link expires in 7 days and can only be used once. If you weren't expecting this, you can ignore this email.</p>`,
    ctaUrl: inviteUrl,
    ctaLabel: "ACCEPT INVITE",
  });
  return sendRelayedEmail(to, `You've been invited to the Zemora team — ${roleName}`, html);
}

/** Asks the worker for a letter to the team, whose address it knows; answers whether it took it. */
async function sendStaffNote(
  noteType: string,
  fields: Record<string, string | undefined>,
): Promise<boolean> {
  const type = "guest_internal_notify";
  await auth.authStateReady();
  const answer = await askWorker("/email", { body: { type, noteType, ...fields }, signedIn: true });
  if (!answer.ok && answer.status === 0) {
    console.error(`[email] guest template send FAILED (type "${type}"):`, noteType);
  }
  return answer.ok;
}

type ItemQuestionNote = { itemId: string; askerName: string; questionText: string };

export const sendQuestionAdminNotificationEmail = ({
  askerName,
  questionText,
}: ItemQuestionNote): Promise<boolean> =>
  sendStaffNote("product_question", { name: askerName || "Anonymous", message: questionText });

type ChatWriter = {
  orderNumber: string | null;
  customer: { name: string; phone: string; email: string };
};

export async function sendChatAdminNotificationEmail(
  { orderNumber, customer: { name, phone, email } }: ChatWriter,
  message: string,
): Promise<void> {
  await sendStaffNote("chat_message", {
    name,
    phone,
    replyEmail: email,
    orderNumber: orderNumber || undefined,
    message,
  });
}
