import { useEffect, useEffectEvent, useRef, useState } from "react";

type Written = { text: string; answer: (wasSent: boolean) => void };

/**
 * Sends messages in order, one at a time. If one fails, the messages after it aren't sent.
 * `waiting` has the texts still in the queue.
 */
export function useSendQueue(onSend: (text: string) => Promise<boolean>, sending: boolean) {
  const line = useRef<Written[]>([]);
  const isOut = useRef(false);
  const [waiting, setWaiting] = useState<string[]>([]);
  const draw = () => setWaiting(line.current.slice(isOut.current ? 1 : 0).map(({ text }) => text));

  const sendNext = useEffectEvent(async () => {
    const [next] = line.current;
    if (!next || isOut.current || sending) return;
    isOut.current = true;
    draw();
    const wasSent = await onSend(next.text);
    isOut.current = false;
    const settled = line.current.splice(0, wasSent ? 1 : line.current.length);
    // In reverse order, because each text is inserted before the current text of the field.
    for (const { answer } of settled.reverse()) answer(wasSent);
    draw();
  });
  useEffect(() => {
    sendNext();
  });

  /** When the chat closes, unsent texts return to the message field. */
  const giveBack = useEffectEvent(() => {
    const left = line.current.splice(isOut.current ? 1 : 0);
    for (const { answer } of left.reverse()) answer(false);
  });
  useEffect(() => () => giveBack(), []);

  const send = (text: string): Promise<boolean> =>
    new Promise((answer) => {
      line.current.push({ text, answer });
      draw();
    });
  return { waiting, send };
}
