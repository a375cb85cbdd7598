import { ScrollView } from 'react-native';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { supportedLanguages } from '../../ui/locale/languages.ts';
import { SettingsCheckmarkRow } from '../../ui/rows/SettingsCheckmarkRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';

/** Each language under its own name, and under the one that the user reads. */
export function ChooseLanguage() {
  const { t } = useLocale();
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('profile.chooseLanguage')} />
      <ScrollView>
        {supportedLanguages.map((language) => (
          <LanguageRow key={language} language={language} />
        ))}
      </ScrollView>
    </SafeAreaScreen>
  );
}

function LanguageRow({ language }: { language: string }) {
  const { appLanguage, setAppLanguage, t } = useLocale();
  const leave = useLeaveScreen();
  const isCurrent = language === appLanguage;
  return (
    <SettingsCheckmarkRow
      border="bottom"
      text={t(`languageNameOf.${language}`, { lng: language })}
      subText={isCurrent ? undefined : t(language === 'it' ? 'languages.italian' : `languageNameOf.${language}`)}
      selected={isCurrent}
      onPress={() => {
        setAppLanguage(language);
        leave();
      }}
    />
  );
}
