/*
 * Lets a new user pick one of two platforms before the flow goes on. A permitted choice is written
 * twice, to the flow's form and to the store, and then `onNext` is called. A refused one changes
 * neither and opens a prompt, after which the user can pick again on the same page.
 */
import { View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraCountryNoDefault } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { HeadingText } from '../../ui/headers/HeadingText.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { RegionRow } from '../../ui/rows/RegionRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { space } from '../../ui/theme/space.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { PlatformIcon } from './PlatformIcon.tsx';
import { useOwnPlatform } from './useOwnPlatform.ts';
import { useChoosePlatform, usePlatforms } from './usePlatforms.ts';

/** Asks a new user for the platform of his account, and keeps it in the flow's form as `region`. */
export function RegionCheckPage({ onNext }: { onNext: () => void }) {
  const { t } = useLocale();
  // A country that is not known compares unequal to `US`, so such a user is not held back.
  const isInUS = useAppSelector(selectTovraCountryNoDefault) === 'US';
  const [, setRegion] = useForm<TOVRA_REGIONS>('region');
  const platforms = usePlatforms();
  const choosePlatform = useChoosePlatform();
  const [isRefused, refuse, acknowledge] = useModalState();
  useOwnPlatform();

  const choose = (region: TOVRA_REGIONS) => {
    // Returns before anything is stored. The check goes one way: a user outside the US may still
    // choose the US platform.
    if (isInUS && region === TOVRA_REGIONS.TOVRA_COM) return refuse();
    // The form and the store have to agree before `onNext`, since later pages may read the region
    // from either.
    setRegion(region);
    choosePlatform(region);
    onNext();
  };
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss />
      <HeadingText>{t('selectYourPlatform')}</HeadingText>
      <View style={{ marginTop: space[16] }}>
        {[TOVRA_REGIONS.TOVRA_COM, TOVRA_REGIONS.TOVRA_US].map((region) => (
          <RegionRow
            key={region}
            icon={<PlatformIcon region={region} height={24} />}
            text={platforms[region].name}
            subText={platforms[region].note}
            onPress={() => choose(region)}
          />
        ))}
      </View>
      <PromptModal
        visible={isRefused}
        titleText={t('invalidRegion')}
        subText={t('youAppearToBeInUSRegisteringAsNonUS')}
        buttonText={t('form.ok')}
        onButtonPress={acknowledge}
      />
    </SafeAreaScreen>
  );
}
