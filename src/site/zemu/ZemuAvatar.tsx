/** Zemu's face alone, for small round pictures. */
export const ZemuAvatar = ({ className = "" }: { className?: string }) => (
  <svg viewBox="0 0 40 40" className={className} aria-hidden="true" focusable="false">
    <circle cx="20" cy="20" r="20" fill="#43AB88" />
    <ellipse cx="20" cy="21" rx="14.5" ry="12.5" fill="#FFFCF5" />
    <g fill="#F0766B" opacity="0.5">
      <ellipse cx="10.5" cy="25" rx="2.6" ry="2" />
      <ellipse cx="29.5" cy="25" rx="2.6" ry="2" />
    </g>
    <g fill="#22302B">
      <ellipse cx="14.5" cy="20" rx="2.3" ry="3" />
      <ellipse cx="25.5" cy="20" rx="2.3" ry="3" />
    </g>
    <path
      d="M17 25.5 Q20 28.5 23 25.5"
      fill="none"
      stroke="#22302B"
      strokeWidth="1.5"
      strokeLinecap="round"
    />
  </svg>
);
