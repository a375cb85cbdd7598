import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { createPlaceSearch, type PlacePrediction } from '../../vendors/places.ts';
import { useShowErrorBanner } from '../banners/useShowErrorBanner.ts';
import { Touchable } from '../buttons/Touchable.tsx';
import { useForm } from '../form/useForm.ts';
import { HeadingText } from '../headers/HeadingText.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { Icon } from '../icons/Icon.tsx';
import { WellInput } from '../inputs/WellInput.tsx';
import { useLocale } from '../locale/context.ts';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { heights, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { VRKeyboardAvoidingView } from '../utils/VRKeyboardAvoidingView.tsx';
import { type FoundAddress, readPlace } from './place.ts';

interface Props {
  /** Keys of texts. */
  heading: string;
  subtext?: string;
  /** Opens the form, which shows what the search has found. */
  onManualEntry: () => void;
  /** Called for an address that needs no look at the form, with its country of three letters. */
  onNext: (countryCode: string) => void;
  /** What follows the picked address is under way. */
  loading?: boolean;
}

/** Finds an address while it is typed, and writes it into the form of the flow around it. */
export function AddressAutocompletePage({ heading, subtext, onManualEntry, onNext, loading = false }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const showErrorBanner = useShowErrorBanner();
  const [{ countryCode }, , replace] = useForm<Partial<FoundAddress>>();
  const [places] = useState(createPlaceSearch);
  const [text, setText] = useState('');
  const [predictions, setPredictions] = useState<PlacePrediction[]>([]);
  const [chosen, setChosen] = useState<PlacePrediction>();
  const [isLookingUp, setIsLookingUp] = useState(false);
  /** An outage is told once, and not with each letter. */
  const hasFailed = useRef(false);
  /** What the page waits for. Older answers come too late; so does every one once the page is gone. */
  const awaited = useRef<unknown>(undefined);
  useEffect(
    () => () => {
      awaited.current = undefined;
    },
    [],
  );

  async function waitFor<Answer>(subject: unknown, answer: Promise<Answer>, take: (answer: Answer) => void) {
    awaited.current = subject;
    try {
      const read = await answer;
      hasFailed.current = false;
      if (awaited.current === subject) take(read);
    } catch (error) {
      if (awaited.current === subject && !hasFailed.current) {
        hasFailed.current = true;
        showErrorBanner({ message: (error as Error).message || undefined });
      }
    }
    if (awaited.current !== subject) return;
    awaited.current = undefined;
    setIsLookingUp(false);
  }

  const search = (input: string) => {
    setText(input);
    setChosen(undefined);
    awaited.current = undefined;
    if (input) void waitFor({ input }, places.predict(input), setPredictions);
    else setPredictions([]);
  };
  const choose = async (place: PlacePrediction) => {
    if (place === awaited.current || loading) return;
    setChosen(place);
    setIsLookingUp(true);
    hasFailed.current = false;
    await waitFor(place, places.lookUp(place.placeId), (components) => {
      const { address, isReady } = readPlace(components, countryCode);
      replace(address);
      if (isReady) onNext(address.countryCode);
      else onManualEntry();
    });
  };

  return (
    <SafeAreaScreen>
      <ScreenHeader showDismiss />
      <VRKeyboardAvoidingView>
        <HeadingText>{t(heading)}</HeadingText>
        {subtext && (
          <VLText textStyle="p" color={colors.text2} style={styles.subtext}>
            {t(subtext)}
          </VLText>
        )}
        <View style={styles.search}>
          <WellInput
            autoFocus
            placeholder={t('kyc.searchAddress')}
            autoComplete="off"
            value={text}
            onChangeText={search}
            rightComponent={
              text !== '' && (
                <Touchable aria-label={t('clear')} onPress={() => search('')} style={styles.clear}>
                  <Icon name="Cancel" size={20} color={colors.text2} />
                </Touchable>
              )
            }
          />
        </View>
        {predictions.length === 0 ? (
          <Touchable role="link" onPress={onManualEntry} style={styles.link}>
            <VLText textStyle="smallBold" color={colors.foreground}>
              {t('kyc.manuallyEnterAddressInstead')}
            </VLText>
          </Touchable>
        ) : (
          <FlatList
            data={predictions}
            keyExtractor={({ placeId }) => placeId}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <PlacesAutocompleteItem
                item={item}
                isLoading={item === chosen && (isLookingUp || loading)}
                onPress={() => choose(item)}
              />
            )}
          />
        )}
      </VRKeyboardAvoidingView>
    </SafeAreaScreen>
  );
}

interface ItemProps {
  item: PlacePrediction;
  isLoading: boolean;
  onPress: () => void;
}

function PlacesAutocompleteItem({ item: { mainText, secondaryText }, isLoading, onPress }: ItemProps) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  return (
    <Touchable
      aria-label={[mainText, secondaryText].filter(Boolean).join(', ')}
      aria-busy={isLoading}
      onPress={onPress}
      style={styles.place}
    >
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
          {mainText}
        </VLText>
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {secondaryText}
        </VLText>
      </View>
      {isLoading && <ActivityIndicator color={foreground} />}
    </Touchable>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) => {
  const edge = small ? 32 : 40;
  return StyleSheet.create({
    subtext: { marginTop: space[8], marginHorizontal: edge },
    search: { marginTop: space[24] },
    clear: { marginRight: space[16] },
    link: { alignSelf: 'flex-start', marginTop: space[16], marginHorizontal: edge },
    place: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      minHeight: heights.rowWatch,
      paddingVertical: space[8],
      paddingHorizontal: edge,
    },
    texts: { flex: 1, gap: space[2] },
  });
};
