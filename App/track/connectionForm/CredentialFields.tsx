import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import type { CredentialParameter } from '../../markets/exchanges/types.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { Credentials } from '../connections/types.ts';
import { FormInputRow } from '../transactionInputs/FormInputRow.tsx';
import { dynamicAndClause } from './dynamicAndClause.ts';

interface Props {
  parameters: CredentialParameter[];
  exchangeName: string;
  typed: Credentials;
  /** What the edited connection holds. Of these only the account's name is ever shown. */
  stored?: Credentials;
  onChange: (typed: Credentials) => void;
  onScan: () => void;
}

const hidden = '*'.repeat(23);

export function CredentialFields({ parameters, exchangeName, typed, stored, onChange, onScan }: Props) {
  const { foreground, text3 } = useThemeColors();
  const { t, tLegacy } = useLocale();
  const [editedKey, setEditedKey] = useState<string>();
  // What is being entered can be read.
  useHiddenScreen();
  const scanned = parameters.filter(({ qrEnabled }) => qrEnabled);
  const others = parameters.filter(({ qrEnabled }) => !qrEnabled);
  const listed = (some: CredentialParameter[]) =>
    dynamicAndClause(
      some.map(({ key, name }) => tLegacy(key, name)),
      tLegacy('and'),
    );
  const placeholderOf = ({ key, required }: CredentialParameter) => {
    if (!stored || typed[key] !== undefined) return '';
    return required ? hidden : (stored.SUB_ACCOUNT ?? '');
  };

  return (
    <>
      <View style={styles.group}>
        <View style={styles.fields}>
          {parameters.map((parameter, index) => {
            const { key, name, description, required } = parameter;
            const isLast = index === parameters.length - 1;
            return (
              <Fragment key={key}>
                <FormInputRow
                  title={tLegacy(key.toLowerCase(), name)}
                  value={typed[key]}
                  onChangeText={(text) => onChange({ ...typed, [key]: text })}
                  placeholder={placeholderOf(parameter)}
                  // Long keys are checked while they are entered; after that nobody needs to read them.
                  secureTextEntry={required && editedKey !== key}
                  onFocus={() => setEditedKey(key)}
                  onBlur={() => setEditedKey((last) => (last === key ? undefined : last))}
                  keyboardType="default"
                  autoCapitalize="none"
                  // Keys are no words: a keyboard must neither mend nor learn them.
                  autoCorrect={false}
                  spellCheck={false}
                  autoComplete="off"
                  importantForAutofill="no"
                />
                {!required && (
                  <VLText textStyle="xs" color={text3} style={styles.description}>
                    {tLegacy(`${key.toLowerCase()}_description`, description ?? '')}
                  </VLText>
                )}
                {!isLast && <Divider />}
              </Fragment>
            );
          })}
        </View>
        {scanned.length > 0 && (
          <Touchable aria-label={t('settings.scanCode')} hitSlop={12} onPress={onScan}>
            <Icon name="qr1" flush="right" size={30} color={foreground} />
          </Touchable>
        )}
      </View>
      <Divider />
      {scanned.length > 0 && others.length > 0 && (
        <VLText textStyle="xs" color={text3} style={styles.note}>
          {`${tLegacy('exchange_qr_supported', { exchangeName, qrParamClause: listed(scanned) })} ${tLegacy(
            'exchange_qr_not_supported',
            { nonQrParamClause: listed(others) },
          )}`}
        </VLText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', alignItems: 'center', gap: space[16] },
  fields: { flex: 1 },
  description: { paddingBottom: space[12] },
  note: { paddingTop: space[8] },
});
