let token = '';

/** The map's own service asks for a token with each piece of the map. */
export const setMapToken = (accessToken: string): void => {
  token = accessToken;
};
export const mapToken = (): string => token;
