/*
 * Turns a category id into a small coloured badge: the id gives a colour key and a translation
 * key, and these are looked up in the current theme and the current language.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getSignalCategoryDetails } from './category.ts';

export function CategoryPill({ categoryId }: { categoryId: string }) {
  const colors = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const { categoryColorKey, categoryTranslationKey } = getSignalCategoryDetails(categoryId);
  // The upper case is made by the rules of `appLanguage`, since languages differ: Turkish turns i
  // into İ, not I.
  return (
    <View style={[styles.pill, { backgroundColor: colors[categoryColorKey] }]}>
      <VLText
        textStyle="xsBold"
        color={colors.foreground2}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
      >
        {tLegacy(categoryTranslationKey).toLocaleUpperCase(appLanguage)}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: space[8], paddingVertical: space[2], borderRadius: radius.badge },
});
