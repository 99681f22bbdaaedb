import { ActivityIndicator, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { loadNews } from '@/community/flows';
import type { NewsFeed } from '@/community/records/news';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';
import { SectionTitle } from '@/missions/components/MissionParts';

export function NewsFeedTitle() {
  const t = useText();
  return (
    <View style={styles.heading}>
      <SectionTitle text={t('ways_to_go_green')} />
    </View>
  );
}

const maxTags = 3;

/** A news item, shown like a post of the community. */
export function SingleNewsFeed({ detail }: { detail: NewsFeed }) {
  const { name, coverPhoto } = useStore((state) => state.community.communityDetail);
  const open = () => navigate('NewsFeedDetail', { newsFeedId: detail.id });
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={open} style={styles.card}>
      <View style={styles.head}>
        <CustomFastImage source={{ uri: coverPhoto }} contentFit="contain" imageStyle={styles.logo} />
        <View style={styles.headTexts}>
          <BaseText numberOfLines={1} style={styles.community}>
            {name}
          </BaseText>
          <BaseText style={styles.date}>{detail.displayPublicationDate}</BaseText>
        </View>
      </View>
      <BaseText numberOfLines={1} style={styles.name}>
        {detail.name}
      </BaseText>
      <CustomFastImage source={{ uri: detail.coverPhoto }} contentFit="contain" imageStyle={styles.photo} />
      <BaseText numberOfLines={1} style={styles.tags}>
        {detail.tag.slice(0, maxTags).map((tag) => `#${tag} `)}
      </BaseText>
    </TouchableOpacity>
  );
}

/** Replaces the news while it is loading, after it has failed to load, and when there is none. */
export function NoNews() {
  const hasFailed = useStore((state) => state.newsFeedModel.hasFailed);
  const hasLoadedAll = useStore((state) => state.newsFeedModel.endList);
  useOnReconnect(hasFailed, loadNews);
  if (hasFailed) return <TramexNoNetworkPage onPress={loadNews} />;
  return hasLoadedAll ? <EmptyPage /> : <ActivityIndicator color={theme.primaryIconColor} style={styles.loading} />;
}

function EmptyPage() {
  const t = useText();
  return (
    <View style={[styles.card, styles.empty]}>
      <Image source={require('@assets/images/community/noNews.png')} style={styles.emptyPicture} />
      <BaseText style={styles.emptyTitle}>{t('news_feed_empty_title')}</BaseText>
      <BaseText style={styles.emptyText}>{t('news_feed_empty_content')}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: theme.spacing[24] },
  card: {
    gap: theme.spacing[12],
    marginTop: theme.spacing[12],
    marginHorizontal: theme.spacing[16],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  logo: { width: scaleSize(40), height: scaleSize(40), borderRadius: scaleSize(20) },
  headTexts: { flex: 1 },
  community: { ...theme.P2, color: theme.secondaryFontColor },
  date: { ...regular(12), color: theme.description },
  name: { ...theme.H4, color: theme.secondaryFontColor },
  photo: {
    width: scaleSize(311),
    height: scaleSize(255),
    borderRadius: scaleSize(8),
    backgroundColor: theme.secondaryBackgroundColor,
  },
  tags: { ...regular(12), color: theme.buttonWithoutBorderColor },

  loading: { marginTop: theme.spacing[32] },
  empty: { alignItems: 'center', paddingVertical: theme.spacing[32] },
  emptyPicture: { width: scaleSize(140), height: scaleSize(120) },
  emptyTitle: { ...theme.H4, textAlign: 'center', color: theme.primaryFontColor },
  emptyText: { ...theme.P3, textAlign: 'center', color: theme.description },
});
