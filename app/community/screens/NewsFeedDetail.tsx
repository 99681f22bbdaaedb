import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shareNews } from '@/community/flows';
import { picturesOf, withPicturesInParagraphs, type NewsFeed } from '@/community/records/news';
import { logScreen } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { MissingPage } from '@/kit/BlankPages';
import { TouchableImage } from '@/kit/Buttons';
import { ImageSwiper } from '@/kit/ImageSwiper';
import { LoadingCover } from '@/kit/LoadingPage';
import { FOREST_4 } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

const load = (id: number | string) => dispatch(createAction('newsFeedModel/getNewsFeedDetail')({ id }));

/** A news item of a community. Everybody with a link to it can read it. */
export function NewsFeedDetail({ route: { params } }: ScreenProps<'NewsFeedDetail'>) {
  const { newsFeedId, communityId } = params;
  const t = useText();
  const storedItem = useStore((state) => state.newsFeedModel.newsFeedDetail);
  const hasFailed = useStore((state) => state.newsFeedModel.detailStatus === 'error');
  const isGone = useStore((state) => state.newsFeedModel.isDetailGone);
  // The state may still hold the item that was open before.
  const news = String(storedItem.id) === String(newsFeedId) ? (storedItem as NewsFeed) : undefined;

  useEffect(() => {
    logScreen(`newsfeed/${newsFeedId}/detail_page`);
    load(newsFeedId);
  }, [newsFeedId]);
  useOnReconnect(hasFailed && !isGone, () => load(newsFeedId));

  const shareButton = news && (
    <TouchableImage
      accessibilityLabel={t('referral_share')}
      imageResource={require('@assets/images/share.png')}
      imageStyle={styles.icon}
      onPress={() => shareNews(news, communityId)}
      style={styles.share}
    />
  );
  return (
    <Page title={news?.name} headerRight={shareButton}>
      {news && <Article news={news} />}
      {!news && (hasFailed ? <MissingPage isGone={isGone} onPress={() => load(newsFeedId)} /> : <LoadingCover />)}
    </Page>
  );
}

function Article({ news }: { news: NewsFeed }) {
  return (
    <ScrollView>
      <ImageSwiper images={picturesOf(news)} />
      <View style={styles.texts}>
        <BaseText role="heading" style={styles.name}>
          {news.name}
        </BaseText>
        <BaseText style={styles.date}>{news.displayPublicationDate}</BaseText>
        <CustomMarkDown>{withPicturesInParagraphs(news.description)}</CustomMarkDown>
        <View style={styles.tags}>
          {news.tag.map((tag) => (
            <BaseText key={tag} style={styles.tag}>
              {tag}
            </BaseText>
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  icon: { width: scaleSize(24), height: scaleSize(24) },
  share: { marginLeft: 'auto', padding: scaleSize(15) },
  texts: { gap: theme.spacing[8], padding: theme.spacing[16], paddingBottom: theme.spacing[32] },
  name: { ...theme.H3, color: theme.primaryFontColor },
  date: { ...regular(12), color: theme.description },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[8], marginTop: theme.spacing[16] },
  tag: {
    paddingVertical: theme.spacing[4],
    paddingHorizontal: theme.spacing[8],
    borderWidth: 1,
    borderColor: FOREST_4,
    borderRadius: scaleSize(4),
    ...regular(12),
    color: theme.primaryFontColor,
  },
});
