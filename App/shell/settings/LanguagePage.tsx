import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { supportedLanguages } from '../../ui/locale/languages.ts';
import { SettingsCheckmarkRow } from '../../ui/rows/SettingsCheckmarkRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';

/** Each language under its own name, and under the one that the user reads. */
export function LanguagePage() {
  const { appLanguage, setAppLanguage, t } = useLocale();
  const { goBack } = useNavigation();
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('profile.chooseLanguage')} />
      <ScrollView>
        {supportedLanguages.map((code) => (
          <SettingsCheckmarkRow
            key={code}
            border="bottom"
            text={t(`languageNameOf.${code}`, { lng: code })}
            subText={code === appLanguage ? undefined : t(`languageNameOf.${code}`)}
            selected={code === appLanguage}
            onPress={() => {
              setAppLanguage(code);
              goBack();
            }}
          />
        ))}
      </ScrollView>
    </SafeAreaScreen>
  );
}
