/*
 * Renders a checkbox for the pop-up sound, which reads the setting once when it mounts and passes
 * each change on to it.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { CheckboxField } from "../../widgets/CheckboxField";
import { isNoticeSoundOn, playNoticeChime, setNoticeSound } from "../notice-sound";

export function NoticeSoundToggle() {
  const [on, setOn] = useState(isNoticeSoundOn);
  const { t } = useLang();
  return (
    <CheckboxField
      checked={on}
      onChange={({ target }) => {
        setOn(target.checked);
        setNoticeSound(target.checked);
        // Ticking plays the chime as a sample; unticking stays silent.
        if (target.checked) playNoticeChime();
      }}
    >
      {t("Sound for pop-ups while Zemora is open", "Zemora খোলা থাকলে নোটিফিকেশনে আওয়াজ হবে")}
    </CheckboxField>
  );
}
