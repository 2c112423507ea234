import type { ReactElement } from 'react';
import { View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { LOTTIE, VIDEOS } from '#/components/assets/motion';
import { BottomBar } from '#/components/buttons/BottomBar';
import { Press } from '#/components/buttons/Press';
import { RoundButton } from '#/components/buttons/RoundButton';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderBar } from '#/components/headers/HeaderBar';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { type Sample, say } from '#/components/samples';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { GradiantText } from '#/components/words/GradiantText';
import { Text } from '#/components/words/Text';
import { AbsoluteBottomBtns, AbsoluteBottomBtnsBlack } from '#/components/wrappers/bottomBars';
import {
  Button,
  ButtonBlock,
  ButtonCircleDot,
  ButtonTextImage,
  ButtonVerticalTextImage,
  ButtonWithLoader,
  IconButton,
  LinearGradientButton,
} from '#/components/wrappers/buttons';
import * as drawings from '#/components/wrappers/drawings';
import { AppHeader, CommonHeader } from '#/components/wrappers/headers';
import {
  CustomImage,
  EmptyImage,
  ImageButton,
  ImageWithText,
  LottieAnimation,
} from '#/components/wrappers/pictures';

const SHOW = say('عرض 212 عقارًا', 'Show 212 homes');
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;
const navigation = { goBack: () => {}, navigate: () => {} };
const nothing = () => {};

const LOOKS = ['filled', 'soft', 'outlined', 'plain', 'green', 'danger', 'dark', 'link'] as const;
const SPOTS = ['EMPTY_FAV', 'NO_PROPERTY_FOUND', 'SOMETHING_WRONG', 'SUCCESS_PROPERTY'] as const;

const elements: Record<string, ReactElement> = {
  Text: (
    <>
      <Text style={[fonts.fontFamilyBold(), fontSize.fontSizeExtraXLarge()]}>
        {say('3,450,000 ر.س', '3,450,000 SAR')}
      </Text>
      <Text>{say('فيلا للبيع، حي الملقا، الرياض', 'Villa for sale, Al Malqa, Riyadh')}</Text>
      <GradiantText style={fontSize.fontSizeExtraLarge()}>{say('قريبًا', 'Coming soon')}</GradiantText>
    </>
  ),
  Drawings: (
    <View style={[row, { backgroundColor: tone.mist }]}>
      {Object.entries(drawings).map(([name, Drawing]) => (
        <Drawing key={name} />
      ))}
    </View>
  ),
  Glyph: (
    <View style={row}>
      {Object.entries(ICONOGRAPHY).map(([key, name]) => (
        <Glyph key={key} name={name} size={20} color={tone.ink} />
      ))}
    </View>
  ),
  Picture: (
    <View style={row}>
      {SPOTS.map(name => (
        <Picture key={name} source={IMAGES[name]} style={{ width: 150, height: 120 }} fit="contain" />
      ))}
    </View>
  ),
  Press: (
    <>
      {LOOKS.map(look => (
        <View key={look} style={row}>
          <Press look={look} text={SHOW} icon={ICONOGRAPHY.SEARCH} onPress={nothing} />
          <Press look={look} text={say('لحظة', 'Busy')} busy />
          <Press look={look} text={say('مغلق', 'Off')} disabled />
        </View>
      ))}
    </>
  ),
  'CustomImage, ImageButton': (
    <View style={row}>
      <CustomImage isCustomIcon source={ICONOGRAPHY.SHARE} isClickable onPress={nothing} />
      <CustomImage
        isCustomIcon
        isCircular
        isRtlEnable
        source={ICONOGRAPHY.ARROW_BACK}
        backgroundColor={tone.mist}
        isClickable
        onPress={nothing}
      />
      <View style={{ width: 44, height: 44 }}>
        <ImageButton
          isCustomIcon
          imageSource={ICONOGRAPHY.EXPAND}
          size={18}
          buttonStyle={{ backgroundColor: tone.ink }}
          onPress={nothing}
        />
      </View>
    </View>
  ),
  ImageWithText: (
    <View style={row}>
      <ImageWithText
        isCustomIcon
        image={ICONOGRAPHY.BEDROOM}
        size={18}
        title={say('5 غرف', '5 beds')}
        count={3}
      />
      <ImageWithText
        isCustomIcon
        image={ICONOGRAPHY.CHEVRONRIGHT}
        imagePosition="right"
        title={say('الإعلانات', 'Listings')}
        text={say('للبيع والإيجار', 'For sale and rent')}
        isClickable
        onPress={nothing}
      />
    </View>
  ),
  EmptyImage: <EmptyImage />,
  'LottieAnimation, VIDEOS': (
    <View style={row}>
      {Object.entries(LOTTIE).map(([name, source]) => (
        <LottieAnimation key={name} source={source} lottieStyle={{ width: 48, height: 48 }} />
      ))}
      <Picture source={say('ar', 'en') === 'ar' ? VIDEOS.VERIFIEDTAG_AR : VIDEOS.VERIFIEDTAG_EN} />
      <Picture source={say('ar', 'en') === 'ar' ? VIDEOS.FEATURE_PLUS_AR : VIDEOS.FEATURE_PLUS_EN} />
    </View>
  ),
  'Button, ButtonBlock': (
    <>
      <Button text={say('مسح الكل', 'Clear all')} onPress={nothing} />
      <Button text={say('تنزيل', 'Download')} isCustomIcon source={ICONOGRAPHY.DOWNLOAD} isbuttonloader />
      <ButtonBlock text={SHOW} onPress={nothing} />
      <ButtonBlock text={SHOW} isLoading disabled />
    </>
  ),
  IconButton: (
    <View style={row}>
      <IconButton
        text={say('اتصال', 'Call')}
        isCustomIcon
        iconName={ICONOGRAPHY.CALL}
        iconSize={16}
        color={tone.white}
        buttonStyle={{ height: 44, paddingHorizontal: 16 }}
        onPress={nothing}
      />
      <IconButton
        isCustomIcon
        iconName={ICONOGRAPHY.WHATSAPP}
        iconSize={18}
        color={tone.green}
        buttonStyle={{ width: 44, height: 44, backgroundColor: tone.greenTint }}
        onPress={nothing}
      />
    </View>
  ),
  ButtonWithLoader: (
    <>
      {[{}, { isVerifing: true }, { isIbanVerified: true }].map(state => (
        <View key={JSON.stringify(state)} style={{ height: 44, justifyContent: 'center' }}>
          <ButtonWithLoader title={say('تحقق', 'Verify')} {...state} />
        </View>
      ))}
    </>
  ),
  'ButtonTextImage, ButtonVerticalTextImage, LinearGradientButton': (
    <View style={[row, { padding: 12, backgroundColor: tone.ink }]}>
      <ButtonTextImage isCustomIcon image={ICONOGRAPHY.GALLERY} title={say('الصور', 'Photos')} selected />
      <ButtonTextImage isCustomIcon image={ICONOGRAPHY.FLOOR_PLAN} title={say('المخطط', 'Floor plan')} />
      <ButtonVerticalTextImage title={say('خريطة', 'Map')} />
      <LinearGradientButton isImageRequired text={say('شراء', 'Buy')} />
    </View>
  ),
  ButtonCircleDot: (
    <View style={row}>
      <ButtonCircleDot title={say('الكل', 'All')} count={12} multiColor selected />
      <ButtonCircleDot title={say('نشط', 'Active')} count={7} dotColor={tone.green} />
      <ButtonCircleDot title={say('مسودة', 'Draft')} count={5} dotColor="transparent" />
    </View>
  ),
  BottomBar: (
    <>
      <View style={{ height: 100 }}>
        <AbsoluteBottomBtns />
      </View>
      <View style={{ height: 100 }}>
        <AbsoluteBottomBtnsBlack />
      </View>
      <View style={{ height: 100 }}>
        <BottomBar look="dark" items={[{ title: SHOW, icon: ICONOGRAPHY.LIST, onPress: nothing }]} />
      </View>
    </>
  ),
  HeaderRow: (
    <>
      <HeaderRow
        start={<BackButtonComponent />}
        title={say('تفاصيل الإعلان', 'Listing details')}
        end={
          <>
            <RoundButton source={ICONOGRAPHY.SHARE} iconSize={14} />
            <RoundButton source={ICONOGRAPHY.THREE_DOTS} iconSize={14} />
          </>
        }
      />
      <HeaderRow
        title={say('كل المشاريع والمخططات الجديدة في الرياض', 'All new projects and master plans in Riyadh')}
        end={<RoundButton source={ICONOGRAPHY.CLOSE} />}
      />
    </>
  ),
  AppHeader: (
    <>
      <AppHeader navigation={navigation} />
      <AppHeader
        backEnable
        showCrossIcon
        showLogo={false}
        showAddProperty={false}
        showLanguageChange={false}
        addFlexSpace={false}
        headerTitle={say('متطلباتي', 'My requirements')}
        navigation={navigation}
      />
    </>
  ),
  'CommonHeader, HeaderBar': (
    <>
      <CommonHeader title={say('قريبًا', 'Coming soon')} showCloseBtn />
      <HeaderBar navigation={navigation} headerText={say('الشروط والأحكام', 'Terms')} />
      <HeaderBar
        navigation={navigation}
        headerText={say('الأحياء', 'Districts')}
        isCrossIcon
        isCityName
        cityName={say('الرياض', 'Riyadh')}
      />
    </>
  ),
};

const WIDE = /Header|BottomBar/;

/** Texts, pictures, buttons and headers in their states, for the kit page alone. */
export const samples: Sample[] = Object.entries(elements).map(([name, element]) => ({
  name,
  element: <View style={{ gap: 12 }}>{element}</View>,
  isWide: WIDE.test(name),
}));
