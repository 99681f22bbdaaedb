/** A community that a member may join or has joined. */
export type CommunityDetail = {
  id: number;
  name?: string;
  /** In markdown. */
  termsAndConditions?: string;
  coverPhoto?: string | null;
  // What joining brings.
  point?: number | null;
  carbon?: number | null;
  coupon?: number | null;
  joinDate?: string | null;
  showReminderButton?: boolean;
  /** Only universities have halls. */
  showHall: boolean;
  hallList: { value: string; label: string }[];
  communityHall?: string;
  displayCommunityHall: string;
};

export type NewsFeed = {
  id: number | null;
  name: string;
  /** In markdown. */
  description: string;
  coverPhoto: string;
  detailPhoto1: string;
  detailPhoto2: string;
  detailPhoto3: string;
  detailPhoto4: string;
  tag: string[];
  publicationDate: string;
  displayPublicationDate: string;
};
