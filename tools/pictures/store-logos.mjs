/** What the sample stores show as their own picture: the ground's colour, and the drawing on it. */
export const STORE_LOGOS = {
  "akiba-point": [
    "#1D3557",
    `<path fill="#FFF" d="M120 52 186 188H158L120 106 82 188H54Z"/>
    <circle cx="120" cy="166" r="17" fill="#FFC42E"/>`,
  ],
  "hana-house": [
    "#C2566F",
    `<g transform="translate(120 122)">
      ${[0, 72, 144, 216, 288]
        .map(
          (turn) =>
            `<path fill="#FFF" transform="rotate(${turn})" d="M0-14C-34-34-32-74-9-78L0-68 9-78C32-74 34-34 0-14Z"/>`,
        )
        .join("")}
      <circle r="9" fill="#FFD9A0"/>
    </g>`,
  ],
  machiya: [
    "#3F5E4A",
    `<path fill="#F7F1E3" d="M120 50 200 102V116H40V102ZM62 128H95V190H62ZM103.5 128H136.5V176H103.5ZM145 128H178V190H145Z"/>`,
  ],
};
