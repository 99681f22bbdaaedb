import { useEffect, useState, type ComponentType, type ReactElement, type ReactNode } from 'react';
import { Animated, Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BUCKET_URL, FAQ_LINK } from '@/core/configuration';
import type { Routes } from '@/core/navigation';
import { appendPage } from '@/core/paging';
import { createAction, dispatch, useStore } from '@/core/store';
import { showCautionToast, showNoInternetToast, showServerErrorToast, showSimpleToast } from '@/core/toasts';
import { Animation } from '@/kit/Animation';
import { BaseText, BaseTextInput, MixedFontStyleText } from '@/kit/BaseText';
import { NoDataBlankPage, NoNetWorkBlankPage, NoRewardPage, TramexNoNetworkPage } from '@/kit/BlankPages';
import { BottomActionBar } from '@/kit/BottomActionBar';
import {
  ButtonText,
  ButtonTouchable,
  ButtonType,
  ClickableText,
  CustomButton,
  ThemedButton,
  TouchableImage,
} from '@/kit/Buttons';
import { Carousel } from '@/kit/Carousel';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { CheckboxInput } from '@/kit/CheckboxInput';
import { CollapsibleContent } from '@/kit/CollapsibleContent';
import { CouponBox } from '@/kit/CouponBox';
import { CustomRewardPopup } from '@/kit/CustomRewardPopup';
import { Dialog } from '@/kit/Dialog';
import { DropDownPicker } from '@/kit/DropDownPicker';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { FadingNavBar, ScrollBehindBar } from '@/kit/FadingNavBar';
import {
  BaseImageBackgroundHeader,
  HeaderCenter,
  HeaderLeftBack,
  HeaderRight,
  HeaderRightClose,
  MainNavBar,
} from '@/kit/Headers';
import { ImageSwiper } from '@/kit/ImageSwiper';
import { LoadingAnimation, LoadingCover } from '@/kit/LoadingPage';
import * as colours from '@/kit/look/colours';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { MapModal } from '@/kit/MapModal';
import { CustomMarkDown } from '@/kit/Markdown';
import { MarkedTitle } from '@/kit/MarkedTitle';
import { Overlay } from '@/kit/Overlay';
import { PageDots } from '@/kit/PageDots';
import { BasePopup } from '@/kit/Popup';
import { RefreshableList } from '@/kit/RefreshableList';
import { Sheet } from '@/kit/Sheet';
import { StickyTabs } from '@/kit/StickyTabs';
import { StoreChoiceSheet, StoreRow } from '@/kit/StoreChoice';
import { TabView } from '@/kit/TabView';
import { CustomToastView } from '@/kit/Toasts';
import { ToTopButton } from '@/kit/ToTopButton';
import { UnderlinedField } from '@/kit/UnderlinedField';
import { UseCountUp } from '@/kit/UseCountUp';
import { WebPage } from '@/kit/WebPage';
import { PickerSheet, WheelPicker } from '@/kit/WheelPicker';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

/** Shows the components of the kit on one page. Look here before you write a new one. */
export function KitPage() {
  const language = useStore((state) => state.settings.language) ?? i18n.locale;
  const [otherName, otherLanguage] = language === 'en' ? ['繁體中文', 'zh-hk' as const] : ['English', 'en' as const];
  return (
    <View style={styles.page}>
      <MainNavBar
        headerCenter={<HeaderCenter title="The kit" />}
        headerRight={
          <ClickableText
            clickable
            text={otherName}
            onPress={() => dispatch(createAction('settings/changeLanguage')({ language: otherLanguage }))}
            textStyle={theme.P2}
            backgroundStyle={styles.language}
          />
        }
      />
      <ScrollView key={language} keyboardShouldPersistTaps="handled">
        {Object.entries(parts).map(([title, Part]) => (
          <View key={title} testID={title} style={styles.part}>
            <BaseText style={styles.title}>{title}</BaseText>
            <Part />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const words = 'Save 25 cups 慳返25個杯，賺 1,250 分';
const presets = ['H2', 'H3', 'H4', 'H5', 'P1', 'P2', 'P3', 'S1', 'S3'] as const;

const Texts = () => (
  <>
    {presets.map((name) => (
      <Sample key={name} name={`theme.${name}`}>
        <BaseText style={theme[name]}>{words}</BaseText>
      </Sample>
    ))}
    <Sample name="theme.fontItalic and fontBoldItalic">
      <BaseText style={[theme.H5, { fontFamily: theme.fontItalic }]}>{words}</BaseText>
      <BaseText style={[theme.H5, { fontFamily: theme.fontBoldItalic }]}>{words}</BaseText>
    </Sample>
    <Sample name="MixedFontStyleText">
      <MixedFontStyleText
        styleNormal={theme.P3}
        styleSpecial={[theme.P1, { color: theme.impactColor }]}
        normalTextFirst="Only "
        specialText="2 kg 碳排放"
        normalTextSecond=" to go"
      />
    </Sample>
    <Sample name="UseCountUp">
      <UseCountUp count={12500} style={theme.H2} />
    </Sample>
    <Sample name="BaseTextInput">
      <BaseTextInput placeholder={words} placeholderTextColor={theme.description} style={[theme.P3, styles.input]} />
    </Sample>
  </>
);

const Colours = () => {
  const { GREETING_CARD_THEME_COLOR: cards, ...plain } = colours;
  const all = { ...plain, CARD_FOREST: cards.Forest, CARD_DARK_RED: cards.DarkRed, CARD_DARK_CYAN: cards.DarkCyan };
  return (
    <View style={styles.colours}>
      {Object.entries(all).map(([name, value]) => (
        <View key={name} style={styles.colour}>
          <View style={[styles.swatch, { backgroundColor: value }]} />
          <BaseText style={styles.colourName}>{name.replaceAll('_', '_\u200B')}</BaseText>
        </View>
      ))}
    </View>
  );
};

const Buttons = () => {
  const t = useText();
  const outlined = {
    extraButtonTouchable: ButtonTouchable.secondary,
    extraButtonText: ButtonText.secondary,
    extraStyles: styles.round,
  };
  return (
    <>
      {Object.values(ButtonType).map((type) => {
        const buttonProps = { buttonType: type, text: 'refresh' as const, ...(type === 'secondary' && outlined) };
        return (
          <Sample key={type} name={`ThemedButton ${type}: large, small, disabled`}>
            <View style={styles.row}>
              <ThemedButton {...buttonProps} />
              <ThemedButton {...buttonProps} buttonSize="small" />
              <ThemedButton {...buttonProps} disabled />
            </View>
          </Sample>
        );
      })}
      <Sample name="CustomButton: enabled, disabled, waiting (usePendingPromises)">
        <CustomButton text="refresh" />
        <CustomButton text="refresh" disabled extraContainer={styles.below} />
        <CustomButton text="refresh" isWaiting extraContainer={styles.below} />
      </Sample>
      <Sample name="ClickableText">
        <ClickableText
          clickable
          text={t('refresh')}
          textStyle={[theme.P2, { color: theme.buttonWithoutBorderColor }]}
        />
      </Sample>
      <Sample name="StoreRow">
        <StoreRow name="Pacific Coffee" address="11 Peel Street 卑利街11號" isChosen isAvailable onPress={noop} />
      </Sample>
      <Sample name="TouchableImage">
        <TouchableImage
          imageResource={require('@assets/images/button_close.png')}
          accessibilityLabel={words}
          imageStyle={styles.icon}
          onPress={noop}
        />
      </Sample>
      <Sample name="UnderlinedField">
        <Stateful initial="">
          {(code, setValue) => (
            <UnderlinedField value={code} onChangeText={setValue} placeholder={words} maxLength={8} />
          )}
        </Stateful>
      </Sample>
      <Sample name="CheckboxInput">
        <Stateful initial={true}>
          {(isChecked, setValue) => (
            <CheckboxInput text={words} isChecked={isChecked} onPress={() => setValue(!isChecked)} />
          )}
        </Stateful>
      </Sample>
    </>
  );
};

const Headers = () => {
  const t = useText();
  return (
    <>
      <Sample name="MainNavBar with HeaderLeftBack, HeaderCenter and HeaderRightClose" isWide>
        <MainNavBar
          headerLeft={<HeaderLeftBack onPress={noop} />}
          headerCenter={<HeaderCenter title={t('inbox_title')} />}
          headerRight={<HeaderRightClose onPress={noop} />}
        />
      </Sample>
      <Sample name="HeaderRight, for a member" isWide>
        <MainNavBar headerRight={<HeaderRight />} extraStyle={styles.atEnd} />
      </Sample>
      <Sample name="BaseImageBackgroundHeader" isWide>
        <BaseImageBackgroundHeader
          image={require('@assets/images/profileHeader.png')}
          aspectRatio={375 / 200}
          header="inbox_title"
          onPress={noop}
        />
      </Sample>
      <Sample name="FadingNavBar and ToTopButton over ScrollBehindBar: scroll it" isWide>
        <Stateful initial={new Animated.Value(0)}>
          {(scrolled) => (
            <View style={styles.window}>
              <ScrollBehindBar nestedScrollEnabled scrolled={scrolled}>
                <Image source={require('@assets/images/profileHeader.png')} />
                <View style={styles.window} />
              </ScrollBehindBar>
              <ToTopButton scrolled={scrolled} label="scan_guide_to_top" bottom={0} onPress={noop} />
              <FadingNavBar
                scrolled={scrolled}
                solidFrom={84}
                color={colours.MUSTARD}
                headerCenter={<HeaderCenter title={t('inbox_title')} />}
              />
            </View>
          )}
        </Stateful>
      </Sample>
    </>
  );
};

const Popups = () => (
  <>
    <Stateful initial={false}>
      {(isOpen, setValue) => (
        <Sample name="BasePopup, also the route CustomPopupView">
          <CustomButton textHandled text="Open" onPress={() => setValue(true)} />
          <BasePopup
            visible={isOpen}
            onRequestClose={() => setValue(false)}
            image={require('@assets/images/register/leave_now.png')}
            title="Leave now?"
            content="leave_now_content"
            firstButtonText="Yes, leave now"
            firstButtonOnPress={() => setValue(false)}
            secondButtonText="No, I want to continue"
            secondButtonOnPress={() => setValue(false)}
          />
        </Sample>
      )}
    </Stateful>
    <Covers />
  </>
);

type Cover = (close: () => void) => ReactElement;

const question = (close: () => void) => ({
  visible: true,
  onRequestClose: close,
  title: 'Leave now? 現在離開？',
  text: words,
  button: { text: 'Yes, leave now', onPress: close },
  secondButton: { text: 'No, I want to continue', onPress: close },
});
const sheet = (close: () => void) => ({
  visible: true,
  title: 'Select your coupon 選擇優惠券',
  onClose: close,
  children: <BaseText style={theme.P3}>{words}</BaseText>,
});

/** Components that cover the whole screen. */
const covers: Record<string, Cover> = {
  Dialog: (close) => <Dialog {...question(close)} picture={require('@assets/images/locationConfirmation.png')} />,
  'Dialog, picture raised': (close) => (
    <Dialog {...question(close)} picture={require('@assets/images/locationConfirmation.png')} isPictureRaised>
      <CheckboxInput text={words} isChecked />
    </Dialog>
  ),
  Sheet: (close) => <Sheet {...sheet(close)} hasHandle onPressOutside={close} />,
  'Sheet with a badge': (close) => (
    <Sheet
      {...sheet(close)}
      badge={<Image source={require('@assets/images/carbonCouponPointWithBorder.png')} style={styles.badge} />}
    />
  ),
  StoreChoiceSheet: (close) => (
    <StoreChoiceSheet
      {...sheet(close)}
      veil={theme.veil}
      stores={rows.map((name, id) => ({ id, name }))}
      canChoose={({ id }) => id !== 1}
      onConfirm={close}
    />
  ),
  'CelebrationCard thanks': (close) => <CelebrationCard {...question(close)} kind="thanks" />,
  CustomRewardPopup: (close) => <Reward close={close} point={100} carbon={1.2} coupon={1} />,
  'CustomRewardPopup isLevelUp': (close) => <Reward close={close} point={2500} isLevelUp fromLevelMission />,
  'CelebrationCard with CouponBox': (close) => (
    <CelebrationCard {...question(close)} secondButton={undefined}>
      <CouponBox image={pictures[0]} name="Free oat latte 免費燕麥拿鐵" amount="2 coupon(s)" />
    </CelebrationCard>
  ),
};

const Reward = ({ close, ...reward }: { close: () => void } & Routes['CustomRewardPopup']) => {
  const params = { ...reward, title: 'Well done! 做得好！', content: words, firstButtonText: 'Got it!' };
  return (
    <Overlay visible veil="transparent" onRequestClose={close}>
      <CustomRewardPopup route={{ params: { ...params, firstButtonAction: close } }} />
    </Overlay>
  );
};

const Covers = () => (
  <Stateful<string | undefined> initial={undefined}>
    {(open, setValue) => (
      <Sample name="Over the whole screen">
        <View style={styles.row}>
          {Object.keys(covers).map((name) => (
            <ThemedButton key={name} buttonSize="small" textHandled text={name} onPress={() => setValue(name)} />
          ))}
        </View>
        {open && covers[open](() => setValue(undefined))}
      </Sample>
    )}
  </Stateful>
);

const Toasts = () => {
  const toasts = {
    simple: () => showSimpleToast(words),
    caution: () => showCautionToast(),
    offline: () => showNoInternetToast(),
    'server error': () => showServerErrorToast(),
  };
  return (
    <>
      <View style={styles.row}>
        {Object.entries(toasts).map(([name, show]) => (
          <ThemedButton key={name} buttonSize="small" textHandled text={name} onPress={show} />
        ))}
      </View>
      <Sample name="CustomToastView, over an open sheet">
        <View style={styles.ownToast}>
          <CustomToastView message={words} />
        </View>
      </Sample>
    </>
  );
};

const rows = ['Pacific Coffee 咖啡', 'Green Monday 素食', 'Slowood 無包裝商店', 'Book Bank 二手書', 'Nude Food 裸買'];

const totalShops = 30;
const shopsFrom = (first: number) =>
  Array.from({ length: 11 }, (_, index) => `${first + index}  ${rows[(first + index) % rows.length]}`);

/**
 * Each new page begins with the last row of the page before it. A server responds like this if its list has grown by
 * one row in the meantime.
 */
const PagedList = () => {
  const [shops, setShops] = useState(() => shopsFrom(1));
  const respond = (flag: 'IsRefreshing' | 'IsLoadingMore', next: string[]) =>
    setTimeout(() => {
      setShops(next);
      const flags = { [`kit_rows_${flag}`]: false, kit_rows_HasMoreData: next.length < totalShops };
      dispatch(createAction('pullrefreshandloadmore/updateState')(flags));
    }, 600);
  return (
    <RefreshableList
      testID="pagedList"
      pageName="kit_rows_"
      dataSource={shops}
      renderRow={(name) => <ListRow name={name} />}
      pullRefreshAction={() => respond('IsRefreshing', shopsFrom(1))}
      loadMoreAction={() => respond('IsLoadingMore', appendPage(shops, shopsFrom(shops.length), String))}
      nestedScrollEnabled
    />
  );
};

const ListRow = ({ name }: { name: string }) => <BaseText style={[theme.H5, styles.listRow]}>{name}</BaseText>;

/** The flags of the paging model for each state of a list. */
const listStates = {
  loading: {},
  rows: { HasMoreData: true },
  end: { HasMoreData: false },
  empty: { HasMoreData: false },
  error: { HasError: true },
};

const Lists = () => {
  useEffect(() => {
    for (const [state, flags] of Object.entries(listStates)) {
      const named = Object.entries(flags).map(([flag, isOn]) => [`kit_${state}_${flag}`, isOn]);
      dispatch(createAction('pullrefreshandloadmore/updateState')(Object.fromEntries(named)));
    }
  }, []);
  return Object.keys(listStates).map((state) => (
    <Sample key={state} name={`RefreshableList: ${state}`} isWide>
      <View style={state === 'error' ? styles.blankPage : styles.list}>
        {state === 'rows' ? (
          <PagedList />
        ) : (
          <RefreshableList
            pageName={`kit_${state}_`}
            dataSource={state === 'loading' ? undefined : state === 'empty' ? [] : rows}
            renderRow={(name) => <ListRow name={name} />}
            nestedScrollEnabled
          />
        )}
      </View>
    </Sample>
  ));
};

const BlankPages = () =>
  Object.entries({ NoDataBlankPage, NoRewardPage, NoNetWorkBlankPage, TramexNoNetworkPage }).map(([name, Page]) => (
    <Sample key={name} name={name} isWide>
      <View style={styles.blankPage}>
        <Page />
      </View>
    </Sample>
  ));

const brands = ['Partner', 'Apple Farm', 'apricot & co', 'Non-Partner', 'Others'].map((label, value) => ({
  label,
  value,
  disabled: label.endsWith('Partner'),
}));
const halls = ['Lee Shau Kee Hall, the one with a name that needs more than one line', '何東夫人紀念堂'].map(
  (label) => ({
    label,
    value: label,
  }),
);

const Pickers = () => {
  const t = useText();
  const [open, setOpen] = useState<'brand' | 'hall' | 'wheel'>();
  const [brand, setBrand] = useState<number>();
  const [hall, setHall] = useState(halls[0].value);
  const setOpenFor = (name: typeof open) => (isOpen: boolean) => setOpen(isOpen ? name : undefined);
  return (
    <>
      <Sample name="DropDownPicker, filterable">
        <DropDownPicker
          open={open === 'brand'}
          setOpen={setOpenFor('brand')}
          items={brands}
          value={brand}
          setValue={setBrand}
          filterable
          placeholder={t('barcode_brand_name_placeholder_first')}
        />
      </Sample>
      <Sample name="DropDownPicker isHall">
        <DropDownPicker
          open={open === 'hall'}
          setOpen={setOpenFor('hall')}
          items={halls}
          value={hall}
          setValue={setHall}
          isHall
        />
      </Sample>
      <Sample name="PickerSheet with WheelPicker">
        <CustomButton textHandled text="Open" onPress={() => setOpen('wheel')} />
        <PickerSheet
          visible={open === 'wheel'}
          title={t('inbox_title')}
          onCancel={() => setOpen(undefined)}
          onDone={() => setOpen(undefined)}
        >
          <WheelPicker items={rows} selected={1} onChange={noop} label={t('inbox_title')} />
        </PickerSheet>
      </Sample>
    </>
  );
};

const pictures = ['cup', 'market', 'walk', 'clean-up'].map((name) => `${BUCKET_URL}/campaign-${name}.png`);

const Pictures = () => (
  <>
    <Sample name="ImageSwiper; a tap opens the viewer" isWide>
      <ImageSwiper images={pictures} showProgress habitProgress={0.456} />
    </Sample>
    <Sample name="ImageSwiper disabled, and its placeholder">
      <ImageSwiper
        images={['']}
        disabled
        specialWidth={scaleSize(343)}
        wrapperStyle={styles.smallPicture}
        imageStyle={styles.smallPicture}
      />
    </Sample>
  </>
);

const colourCards = ['MUSTARD_5', 'TEAL_5', 'SKY_5', 'SUNSET_5'] as const;

const carousels = {
  'Carousel full width, with PageDots': { width: deviceWidth },
  'Carousel loop, narrow pages': { width: scaleSize(222), loop: true },
  'Carousel loop in the middle': { width: scaleSize(324), loop: true, arrangement: 'middle' },
  'Carousel loop as a stack, turning by itself': {
    width: scaleSize(196),
    loop: true,
    arrangement: 'stack',
    autoplayMs: 4000,
  },
} as const;

const Carousels = () =>
  Object.entries(carousels).map(([name, look]) => (
    <Stateful key={name} initial={0}>
      {(page, setValue) => (
        <Sample name={name} isWide>
          <Carousel
            {...look}
            data={colourCards}
            page={page}
            onSettle={setValue}
            renderPage={(colour, index) => (
              <TouchableOpacity
                activeOpacity={0.8}
                onPress={() => showSimpleToast(colour)}
                style={[styles.card, { backgroundColor: colours[colour] }]}
              >
                <BaseText style={theme.H2}>{index + 1}</BaseText>
              </TouchableOpacity>
            )}
          />
          <PageDots count={colourCards.length} page={page} onPress={setValue} style={styles.below} />
        </Sample>
      )}
    </Stateful>
  ));

const TextLabel = (props: { text: string; onPress: () => void }) => <ClickableText clickable {...props} />;

const Tabs = () => (
  <>
    <Stateful initial={0}>
      {(page, setValue) => (
        <Sample name="StickyTabs over BottomActionBar: the tabs stay at the top" isWide>
          <View style={styles.tabs}>
            <StickyTabs
              page={page}
              tabs={colourCards}
              titles={colourCards.map((_, index) => `Page ${index + 1}`)}
              onChange={setValue}
              Label={TextLabel}
              labelsStyle={styles.labels}
              labelRowStyle={styles.colours}
              renderPage={(colour) => <View style={[styles.tabs, { backgroundColor: colours[colour] }]} />}
              head={<View style={styles.card} />}
            />
            <BottomActionBar style={styles.sample}>
              <CustomButton text="refresh" />
            </BottomActionBar>
          </View>
        </Sample>
      )}
    </Stateful>
    <Stateful initial={0}>
      {(page, setValue) => (
        <View style={[styles.wide, styles.tabs]}>
          <TabView
            page={page}
            onChange={setValue}
            tabs={['Latest', 'Products', 'Activities', 'Green Dining', '植物奶', 'Skincare'].map((title) => ({
              key: title,
              title,
              render: () => (
                <ScrollView nestedScrollEnabled>
                  {shopsFrom(1).map((name) => (
                    <ListRow key={name} name={`${title} ${name}`} />
                  ))}
                </ScrollView>
              ),
            }))}
          />
        </View>
      )}
    </Stateful>
  </>
);

const Markdown = () => {
  const text = <CustomMarkDown>{i18n.locale === 'en' ? englishText : chineseText}</CustomMarkDown>;
  return (
    <>
      {text}
      <Stateful initial={false}>
        {(isOpen, setValue) => (
          <Sample name="MarkedTitle with ExpandArrow">
            <TouchableOpacity onPress={() => setValue(!isOpen)}>
              <MarkedTitle text="Details">
                <ExpandArrow isOpen={isOpen} />
              </MarkedTitle>
            </TouchableOpacity>
          </Sample>
        )}
      </Stateful>
      <Sample name="CollapsibleContent canCollapseAgain">
        <CollapsibleContent
          canCollapseAgain
          minHeightToCollapse={scaleSize(80)}
          fadeHeight={scaleSize(50)}
          moreText="Read more"
        >
          {text}
        </CollapsibleContent>
      </Sample>
      <Sample name="CollapsibleContent">
        <CollapsibleContent minHeightToCollapse={scaleSize(120)} fadeHeight={scaleSize(50)} moreText="Read more">
          {text}
        </CollapsibleContent>
      </Sample>
    </>
  );
};

const englishText = `## Bring your own cup
Every cup counts: **earn 10 points *each* time** and *feel good* about it. See the [terms](https://www.example.com).

1. Show your **QR code** at the counter
2. Pay as usual
   - also with *Octopus*

> Cups are washed for you, at any partner.

| Cup | Points |
|---|---|
| Small | 10 |
| Large | **20** |`;

const chineseText = `## 自備水杯
每一杯都有分：**每次賺取10分**，*感覺良好*。**注意：**請先細閱[條款](https://www.example.com)。

1. 在櫃位出示你的 **QR code**
2. 如常付款
   - 亦可使用*八達通*

> 所有合作夥伴都會為你清潔水杯。

| 水杯 | 積分 |
|---|---|
| 細杯 | 10 |
| 大杯 | **20** |`;

const Web = () => (
  <View testID="webPage" style={styles.web}>
    <WebPage link={FAQ_LINK} />
  </View>
);

const MapSheet = () => (
  <View style={styles.map}>
    <MapModal
      snapPoints={[60, 200, 340].map(scaleSize)}
      renderHandle={() => <View style={styles.handle} />}
      data={rows}
      renderItem={({ item }) => <ListRow name={item} />}
    />
  </View>
);

const Animations = () => (
  <>
    <Sample name="theme.tickAnimation">
      <Animation source={theme.tickAnimation} style={styles.tick} />
    </Sample>
    <Sample name="The three dots of a busy button">
      <Animation source={require('@assets/animation/loadingDots.json')} style={styles.busyButton} />
    </Sample>
    <Sample name="LoadingCover" isWide>
      <View style={styles.window}>
        <LoadingCover />
      </View>
    </Sample>
    <Sample name="LoadingAnimation" isWide>
      <LoadingAnimation />
    </Sample>
  </>
);

const parts: Record<string, ComponentType> = {
  Texts,
  Buttons,
  Headers,
  Popups,
  Toasts,
  Pickers,
  Pictures,
  Carousels,
  Tabs,
  Markdown,
  'Web page': Web,
  Sheet: MapSheet,
  Lists,
  'Blank pages': BlankPages,
  Animations,
  Colours,
};

type SampleProps = { name: string; isWide?: boolean; children: ReactNode };

function Sample({ name, isWide, children }: SampleProps) {
  return (
    <View style={styles.sample}>
      <BaseText style={styles.name}>{name}</BaseText>
      <View style={isWide && styles.wide}>{children}</View>
    </View>
  );
}

type StatefulProps<T> = { initial: T; children: (value: T, setValue: (value: T) => void) => ReactNode };

/** Holds the value of a controlled component. */
function Stateful<T>({ initial, children }: StatefulProps<T>) {
  const [value, setValue] = useState(initial);
  return children(value, setValue);
}

const noop = () => undefined;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.secondaryBackgroundColor },
  language: { marginLeft: 'auto', padding: theme.spacing[16], zIndex: 1 },
  part: { marginBottom: theme.spacing[12], padding: theme.spacing[16], backgroundColor: theme.pageBackgroundColor },
  title: { ...theme.H3, marginBottom: theme.spacing[8], color: theme.primaryFontColor },
  sample: { marginTop: theme.spacing[12] },
  name: { ...theme.S3, marginBottom: theme.spacing[4], color: theme.description },
  wide: { marginHorizontal: -theme.spacing[16] },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing[8] },
  below: { marginTop: theme.spacing[8] },
  window: { height: scaleSize(200) },
  round: { borderRadius: scaleSize(100) },
  input: { paddingVertical: theme.spacing[8], borderBottomWidth: 1, borderColor: theme.separateColor },

  colours: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[8] },
  colour: { width: scaleSize(167), flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  swatch: {
    width: scaleSize(40),
    height: scaleSize(40),
    borderWidth: 1,
    borderColor: theme.greyBorder,
    ...theme.borderRadius.a8,
  },

  colourName: { ...theme.S3, flex: 1, color: theme.description },

  badge: { width: scaleSize(58), height: scaleSize(58) },
  ownToast: { height: scaleSize(100) },
  list: { height: scaleSize(340), backgroundColor: theme.pageBackgroundColor },
  listRow: { padding: theme.spacing[16], borderBottomWidth: 1, borderColor: theme.greyBorder },
  blankPage: { height: scaleSize(510) },
  smallPicture: { width: scaleSize(343), height: scaleSize(229) },
  web: { height: scaleSize(320), borderWidth: 1, borderColor: theme.greyBorder },
  map: { height: scaleSize(360), overflow: 'hidden', ...theme.borderRadius.a8, backgroundColor: theme.iconBackground },
  handle: {
    alignSelf: 'center',
    width: scaleSize(40),
    height: scaleSize(4),
    marginVertical: theme.spacing[12],
    borderRadius: scaleSize(2),
    backgroundColor: theme.separateColor,
  },
  card: {
    height: scaleSize(120),
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: theme.spacing[16],
    borderRadius: scaleSize(12),
  },
  tabs: { height: scaleSize(360) },
  labels: { backgroundColor: theme.pageBackgroundColor },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  atEnd: { justifyContent: 'flex-end' },
  busyButton: {
    width: scaleSize(100),
    height: scaleSize(42),
    borderRadius: scaleSize(21),
    backgroundColor: theme.primaryButtonColor,
  },
  tick: { width: scaleSize(60), height: scaleSize(60) },
});
