/** `refresh_token` becomes `refreshToken`. An underscore stays if no lower-case letter follows it. */
export const camelCase = (text: string): string =>
  text.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());

/** Removes the Markdown, for a text that is shown in a few lines, such as a preview. */
export const withoutMarkdown = (markdown: string): string =>
  markdown
    .replace(/!?\[(.*?)\]\(.*?\)/g, '$1')
    .replace(/^\s*(#{1,6}|>|[-*+])\s+/gm, '')
    .replace(/\*+|__|~~|`/g, '')
    .replace(/<br\s*\/?>/gi, '\n')
    .replace(/\n{2,}/g, '\n');
