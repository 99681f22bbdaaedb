type Names = { nickname?: string | null; firstName?: string | null; lastName?: string | null };

/** English names show as the first name alone, Chinese ones in full, the family name first. */
export const getDisplayName = ({ nickname, firstName, lastName }: Names): string => {
  if (nickname) return nickname;
  if (firstName && /[A-Za-z!]/.test(firstName)) return firstName;
  return [lastName, firstName].filter(Boolean).join(' ');
};
