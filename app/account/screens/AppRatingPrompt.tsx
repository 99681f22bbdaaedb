import { useEffect, useState } from 'react';
import {
  Image,
  KeyboardAvoidingView,
  Pressable,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { backToTop, navReplace } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { BaseText, BaseTextInput } from '@/kit/BaseText';
import { CustomButtonWithDebounce, TouchableImage } from '@/kit/Buttons';
import { deviceHeight, scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { BasePopup, useTransparentModalBottomInsets } from '@/kit/Popup';
import { useIsKeyboardShown } from '@/kit/useIsKeyboardShown';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { isIos } from '@/platform/phone';

type ScoreGroup = { picture: ImageSourcePropType; caption?: TextKey };

const highestScore = 10;
const scores = Array.from({ length: highestScore + 1 }, (_, score) => score);
const isLow = (score: number) => score <= 4;
const isHigh = (score: number) => score >= 8;

const scoreGroupOf = (score?: number): ScoreGroup => {
  if (score === undefined) return { picture: require('@assets/images/NpsSvg.png'), caption: 'rating.chooseNumber' };
  if (isLow(score)) return { picture: require('@assets/images/Nps0to4Svg.png'), caption: 'rating.lowRatingText' };
  if (isHigh(score)) return { picture: require('@assets/images/Nps8to10Svg.png'), caption: 'rating.highRatingText' };
  return { picture: require('@assets/images/Nps5To7Svg.png'), caption: 'rating.mediumRatingText' };
};
const commentPicture = (): ScoreGroup => ({ picture: require('@assets/images/NpsFeedbackSvg.png') });

const forgetRating = () => dispatch(createAction('users/updateState')({ appRating: {} }));

/** Asks how likely the member is to recommend the app, and after a low score also why. */
export function AppRatingPrompt() {
  const t = useText();
  const { safeAreaInsets, contentBottomPadding } = useTransparentModalBottomInsets(16);
  const isTyping = useIsKeyboardShown();
  const [score, setScore] = useState<number>();
  const [isCommenting, setIsCommenting] = useState(false);
  const [comment, setComment] = useState('');
  const [isLeaving, setIsLeaving] = useState(false);

  // Tells the server that the question was asked, even if the member does not answer it.
  useEffect(() => {
    // A late response to the previous prompt may have left its rating in the state.
    forgetRating();
    dispatch(createAction('users/appRating')({ experience: 0 }));
    return forgetRating;
  }, []);

  const choose = (chosen: number) => {
    setScore(chosen);
    setIsCommenting(false);
    setComment('');
  };

  const submit = () => {
    if (score === undefined) return;
    if (isLow(score) && !isCommenting) {
      setIsCommenting(true);
      logScreen('app_rating/comment_sheet');
      return;
    }
    dispatch(createAction('users/appRating')({ experience: 0, feedbackNPS: comment, recommend: String(score) }));
    navReplace('ProfillingSuccessPopup', { leaveReview: isHigh(score), fromAppRating: true });
  };

  const askToLeave = () => {
    logScreen('app_rating/leave_prompt');
    setIsLeaving(true);
  };
  const closeQuestion = () => setIsLeaving(false);

  const { picture, caption } = isCommenting ? commentPicture() : scoreGroupOf(score);
  const isTitleSmall = score !== undefined && !isCommenting;
  return (
    <KeyboardAvoidingView
      behavior={isIos ? 'padding' : undefined}
      style={[styles.page, { paddingTop: safeAreaInsets.top }]}
    >
      <Pressable accessible={false} testID="backdrop" onPress={askToLeave} style={styles.backdrop} />
      <View style={styles.sheet}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <BaseText accessibilityRole="header" style={[styles.title, isTitleSmall && styles.smallTitle]}>
            {t(isCommenting ? 'rating.tellUsMore' : 'rating.howIsExperience')}
          </BaseText>
          <View style={styles.band}>
            {caption && (
              <BaseText style={[styles.caption, score === undefined && styles.smallCaption]}>{t(caption)}</BaseText>
            )}
            <Image source={picture} resizeMode="contain" style={styles.picture} />
          </View>
          {isCommenting ? (
            <BaseTextInput
              multiline
              numberOfLines={4}
              value={comment}
              onChangeText={setComment}
              placeholder={t('rating.tellUsMorePlaceholder')}
              placeholderTextColor={theme.descriptionThird}
              textAlignVertical="top"
              style={styles.comment}
            />
          ) : (
            <>
              <ScoreRow chosen={score} onChoose={choose} />
              <BaseText style={styles.scale}>{t('rating.notrecommendToRecommend')}</BaseText>
            </>
          )}
        </ScrollView>
        <View style={[styles.footer, isTyping ? styles.footerOverKeyboard : { paddingBottom: contentBottomPadding }]}>
          <CustomButtonWithDebounce text="rating.submit" disabled={score === undefined} onPress={submit} />
        </View>
        <TouchableImage
          imageResource={require('@assets/images/rating_prompt_close_button.png')}
          imageStyle={styles.closePicture}
          style={styles.close}
          accessibilityLabel={t('message_close')}
          onPress={askToLeave}
        />
      </View>
      <BasePopup
        visible={isLeaving}
        image={require('@assets/images/leave_form.png')}
        title="rating.leaveNowTitle"
        content="rating.haveNotFinishTitle"
        firstButtonText="rating.leaveNow"
        firstButtonOnPress={() => {
          logContentItem('user_click', 'app_rating_leave_now_button');
          closeQuestion();
          backToTop();
        }}
        secondButtonText="rating.stayHere"
        secondButtonOnPress={() => {
          logContentItem('user_click', 'app_rating_stay_button');
          closeQuestion();
        }}
        onRequestClose={closeQuestion}
      />
    </KeyboardAvoidingView>
  );
}

/** The scores from 0 to 10. All of them up to the chosen one are filled. */
function ScoreRow({ chosen = -1, onChoose }: { chosen?: number; onChoose: (score: number) => void }) {
  return (
    <View accessibilityRole="radiogroup" style={styles.scores}>
      {scores.map((score) => (
        <TouchableOpacity
          key={score}
          accessibilityRole="radio"
          aria-checked={score === chosen}
          accessibilityLabel={String(score)}
          onPress={() => onChoose(score)}
          style={styles.score}
        >
          <Image
            source={
              score <= chosen ? require('@assets/images/NpsRedSvg.png') : require('@assets/images/NpsGreySvg.png')
            }
            resizeMode="contain"
            style={styles.scorePicture}
          />
          <BaseText style={styles.scoreNumber}>{score}</BaseText>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const scoreSize = scaleSize(40);
const corner = scaleSize(24);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(76, 76, 76, 0.5)' },
  sheet: {
    flexShrink: 1,
    maxHeight: deviceHeight * 0.86,
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: theme.pageBackgroundColor,
  },
  content: { paddingTop: scaleSize(48), paddingHorizontal: scaleSize(24), paddingBottom: scaleSize(16) },
  title: { ...theme.H3, lineHeight: scaleSize(24), textAlign: 'center', color: theme.primaryFontColor },
  smallTitle: { fontSize: scaleFontSize(14), lineHeight: scaleSize(19) },
  band: { alignItems: 'center', marginTop: scaleSize(16) },
  // The upper part of the picture is empty, so the caption overlaps it.
  picture: { width: scaleSize(327), height: scaleSize(180), marginTop: scaleSize(-38) },
  caption: {
    width: scaleSize(260),
    ...bold(16),
    lineHeight: scaleSize(21),
    textAlign: 'center',
    color: theme.primaryFontColor,
  },
  smallCaption: { fontSize: scaleFontSize(13), lineHeight: scaleSize(18) },
  scores: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: scaleSize(6),
    marginTop: scaleSize(16),
  },
  score: { width: scoreSize, height: scoreSize, alignItems: 'center', justifyContent: 'center' },
  scorePicture: { position: 'absolute', width: scoreSize, height: scoreSize },
  scoreNumber: { ...bold(14), color: theme.headerText },
  scale: {
    marginTop: scaleSize(12),
    fontSize: scaleFontSize(12),
    lineHeight: scaleSize(17),
    textAlign: 'center',
    color: theme.description,
  },
  comment: {
    minHeight: scaleSize(140),
    marginTop: scaleSize(16),
    padding: scaleSize(12),
    borderWidth: 1,
    borderColor: theme.separateColor,
    borderRadius: scaleSize(12),
    fontSize: scaleFontSize(14),
    lineHeight: scaleSize(20),
    color: theme.secondaryFontColor,
    outlineWidth: 0,
  },
  footer: { paddingTop: scaleSize(12), backgroundColor: theme.pageBackgroundColor },
  footerOverKeyboard: { paddingBottom: scaleSize(8), boxShadow: '0px -2px 8px rgba(0, 0, 0, 0.08)' },
  close: { position: 'absolute', top: scaleSize(4), right: scaleSize(4), padding: scaleSize(12) },
  closePicture: { width: scaleSize(24), height: scaleSize(24) },
});
