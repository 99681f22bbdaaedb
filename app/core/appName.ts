/** `name` is the key under which the root component is registered. */
export const appName = { name: 'leafora', displayName: 'leafora' };
