/** The name under which the app's root is registered; the about page and support e-mails show it too. */
export const appName = { name: 'leafora', displayName: 'leafora' };
