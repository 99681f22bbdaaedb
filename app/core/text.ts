/** `refresh_token` becomes `refreshToken`; an underscore before anything but a small letter stays. */
export const camelCase = (text: string): string =>
  text.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());
