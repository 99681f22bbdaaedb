/** `refresh_token` becomes `refreshToken`. An underscore stays if no lower-case letter follows it. */
export const camelCase = (text: string): string =>
  text.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());
