/** A message of the member's inbox or of the home information bar. */
export type InboxMessage = {
  messageId: number;
  messageTitle?: string | null;
  /** In markdown. */
  messageContent?: string | null;
  /** Ready to be shown; empty without a date. */
  messageDate: string;
  isMessageRead?: boolean;
  messageLink?: string | null;
};

/** The data of a push message. */
export type NotificationData = {
  url?: string;
  title?: string;
  content?: string;
  photo_url?: string;
  inbox_message_id?: string;
  scheduled_message_id?: string;
};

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
