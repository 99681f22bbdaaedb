import { getJoinCommunityDate } from '@/core/dates';
import { translated, type Translatable } from '@/core/translations';

export type NewsFeed = {
  id: number;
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

type Text = string | null;
export type ServerNews = Translatable & {
  id: number;
  publication_date?: Text;
  name?: Text;
  description?: Text;
  /** Separated by commas. */
  tag?: Text;
  cover_photo_url?: Text;
  detail_photo_1_url?: Text;
  detail_photo_2_url?: Text;
  detail_photo_3_url?: Text;
  detail_photo_4_url?: Text;
};

export const parseNewsFeed = (news: ServerNews): NewsFeed => {
  const translation = translated(news);
  const publicationDate = news.publication_date ?? '';
  return {
    id: news.id,
    name: translation.name ?? '',
    description: translation.description ?? '',
    coverPhoto: translation.cover_photo_url ?? '',
    detailPhoto1: translation.detail_photo_1_url ?? '',
    detailPhoto2: translation.detail_photo_2_url ?? '',
    detailPhoto3: translation.detail_photo_3_url ?? '',
    detailPhoto4: translation.detail_photo_4_url ?? '',
    tag: translation.tag?.split(',').filter(Boolean) ?? [],
    publicationDate,
    displayPublicationDate: publicationDate && getJoinCommunityDate(publicationDate),
  };
};

export const picturesOf = (news: NewsFeed): string[] =>
  [news.coverPhoto, news.detailPhoto1, news.detailPhoto2, news.detailPhoto3, news.detailPhoto4].filter(Boolean);

/** Puts each picture into a paragraph of its own. */
export const withPicturesInParagraphs = (markdown: string): string =>
  markdown.replace(/!\[[^\]]*\]\([^)]*\)/g, '\n\n$&\n\n');
