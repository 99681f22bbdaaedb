import { useState } from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { BrandInfoV2, type Brand } from '@/campaigns/components/BrandBlocks';
import { CAMPAIGN_TYPE_EARNING, CAMPAIGN_TYPE_GENERAL_MESSAGE, type CampaignType } from '@/campaigns/records/campaign';
import { CollapsibleContent } from '@/kit/CollapsibleContent';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { MarkedTitle } from '@/kit/MarkedTitle';
import { useText } from '@/localisation/useText';

type MarkDownWithTitleV2Props = {
  shown?: boolean;
  title?: string | null;
  content?: string | null;
  campaignType?: CampaignType;
  /**
   * The partners. For a coupon, their descriptions replace the content. For other campaigns, `BrandInfoV2` replaces the
   * whole section.
   */
  allBrands?: Brand[];
  footer?: boolean;
  defaultClose?: boolean;
  titleDecoration?: boolean;
  /** Opens or closes the section whenever it changes. A tap on the title works in any case. */
  open?: boolean | null;
  afterToggle?: (isOpen: boolean) => void;
  openIcon?: ImageSourcePropType;
  closeIcon?: ImageSourcePropType;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  footerStyle?: StyleProp<ViewStyle>;
  arrowImageContainerStyle?: StyleProp<ViewStyle>;
};

/** A section with a Markdown text. A tap on its title opens and closes it. */
export function MarkDownWithTitleV2(props: MarkDownWithTitleV2Props) {
  const { shown, campaignType, allBrands, footer = true, footerStyle = styles.footer } = props;
  if (!shown) return null;
  const isEarningOrMessage = campaignType === CAMPAIGN_TYPE_EARNING || campaignType === CAMPAIGN_TYPE_GENERAL_MESSAGE;
  if (isEarningOrMessage && allBrands) return <BrandInfoV2 allBrands={allBrands} />;
  return (
    <>
      <Section {...props} />
      {footer && <View style={footerStyle} />}
    </>
  );
}

function Section(props: MarkDownWithTitleV2Props) {
  const { title, content, allBrands, defaultClose = false, titleDecoration = true, open, afterToggle } = props;
  const { containerStyle = styles.container, titleStyle, contentStyle = styles.content } = props;
  const t = useText();
  const [isOpen, setIsOpen] = useState(open ?? !defaultClose);
  const [previousOpen, setPreviousOpen] = useState(open);
  if (open !== previousOpen) {
    setPreviousOpen(open);
    if (open != null) setIsOpen(open);
  }
  const toggle = () => {
    setIsOpen(!isOpen);
    afterToggle?.(!isOpen);
  };
  return (
    <View style={containerStyle}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        activeOpacity={0.8}
        hitSlop={theme.spacing[12]}
        onPress={toggle}
      >
        <MarkedTitle
          text={allBrands?.length ? t('campaignDetail.about_our_partner') : title}
          markColor={titleDecoration ? undefined : null}
          style={styles.titleRow}
          textStyle={[styles.title, titleStyle]}
        >
          <View style={props.arrowImageContainerStyle}>
            <ExpandArrow isOpen={isOpen} openIcon={props.openIcon} closeIcon={props.closeIcon} />
          </View>
        </MarkedTitle>
      </TouchableOpacity>
      {isOpen && (
        <View style={contentStyle}>
          <ContentSection content={content} allBrands={allBrands} />
        </View>
      )}
    </View>
  );
}

function ContentSection({ content, allBrands = [] }: Pick<MarkDownWithTitleV2Props, 'content' | 'allBrands'>) {
  if (!allBrands.length) return <CustomMarkDown>{content}</CustomMarkDown>;
  return allBrands
    .slice(0, 2)
    .map(({ id, description }) => <SingleBrandDescription key={id} description={description} />);
}

/** Shows only the beginning of a long description, and a button for the rest. */
export function SingleBrandDescription({ description }: { description?: string | null }) {
  const t = useText();
  return (
    <View style={styles.description}>
      <CollapsibleContent
        minHeightToCollapse={scaleSize(120)}
        collapsedHeight={scaleSize(114)}
        fadeHeight={scaleSize(50)}
        moreText={t('campaignDetail.learn_more')}
        testID="partnerText"
      >
        <CustomMarkDown>{description}</CustomMarkDown>
      </CollapsibleContent>
    </View>
  );
}

const side = theme.spacing[16];

const styles = StyleSheet.create({
  container: { marginHorizontal: side },
  titleRow: { paddingVertical: theme.spacing[20] },
  title: { flex: 1, ...bold(18) },
  content: { paddingBottom: theme.spacing[20] },
  footer: { height: 1, marginHorizontal: side, backgroundColor: GREY_FOR_LINE },

  description: { marginBottom: theme.spacing[8] },
});
