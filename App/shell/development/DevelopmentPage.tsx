/*
 * Builds a page of button groups that put the app into a chosen state: signed in, locked, in
 * another theme or language, or with a given dialog up. The groups go through the app's own store
 * actions, hooks and navigation, so a press changes the real state and not a copy of it. What the
 * groups for accounts, theme and lock show is read back from the store and follows each press. Two
 * groups are drawn only where the platform's module supplies a function to act through. The page
 * component itself holds what its parts share: the ref of the screen and the flag of the card
 * error.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, use, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AuthModalContext } from '../../account/AuthModalContext.ts';
import { useCombinedLogout } from '../../account/useCombinedLogout.ts';
import { SwipeErrorModal } from '../../card/SwipeErrorModal.tsx';
import { SwipeErrorProvider } from '../../card/swipeError.ts';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { selectGlobalDialogsVisibilityMap } from '../../core/globalDialogs/selectors.ts';
import type { GlobalDialogKey } from '../../core/globalDialogs/types.ts';
import { changeAppTheme, updatePasscodeSettings } from '../../core/settings/actions.ts';
import { selectPasscodeEnabled, selectTheme } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { openUrl } from '../../device/links';
import { showSecurityGate } from '../../settings/appLock/lock.ts';
import { hashPin } from '../../settings/appLock/pin.ts';
import { SettingsModal } from '../../settings/share/SettingsModal.tsx';
import type { ScreenShotRef } from '../../settings/share/ShareModal.tsx';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { Section as GallerySection, Line } from '../../ui/gallery/Section.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { supportedLanguages } from '../../ui/locale/languages.ts';
import { SettingsModalChevronRow } from '../../ui/modals/SettingsModalChevronRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { space } from '../../ui/theme/space.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useEnableMFAModal } from '../open/enableMFAModal.ts';
import { mainNav } from '../open/mainNav.ts';
import { useAskForNotifications } from '../open/notificationPermission.ts';
import { useRateUsPrompt } from '../open/ratePrompt.ts';
import { rootRouteNames } from '../open/routes.ts';
import { DeviceProxy } from '../push/deviceProxy.ts';
import { setBiometricAnswer } from './biometricAnswer';
import { offerUpdate } from './offerUpdate';
import { people, signIn } from './signIn.ts';

/**
 * Hashed when the lock is turned on and shown on the button that does it, so the label and the
 * working code cannot drift apart.
 */
const PIN = '1234';

/** Of the settings: nothing in the app leads there. */
const pagesWithoutButton = ['Change Username'] as const;

/**
 * Puts all its children on one line of the gallery's section. A group that wants more rows nests
 * further lines inside, as the notifications do.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <GallerySection title={title}>
    <Line>{children}</Line>
  </GallerySection>
);

/** Brings the app into any state by hand. Stands only in development and staging builds. */
export function DevelopmentPage() {
  // The parameter type is built from the list above, so a page added there can be navigated to
  // without touching this line. None of these pages takes params.
  const { navigate } =
    useNavigation<NavigationProp<Record<'Gallery' | (typeof pagesWithoutButton)[number], undefined>>>();
  // Attached to the whole screen here and handed down to the settings sheet, which gets it as its
  // share ref.
  const screen = useRef<ComponentRef<typeof View>>(null);
  // Kept at this level because a button among the dialogs sets it, while the error modal beside
  // the scroll view gets it through its provider. The provider receives the pair in the order of
  // useState: value, then setter.
  const [hasCardFailed, setHasCardFailed] = useState(false);
  // The route buttons pass the bare name and no params, so a screen that needs some opens without
  // them. The cast to 'Home' only settles the types; the name that was pressed is what is
  // navigated to.
  return (
    <SafeAreaScreen ref={screen} setInsets={{ top: true }}>
      <ScreenHeader title="Development" />
      <ScrollView contentContainerStyle={styles.content}>
        <Accounts />
        <Look />
        <Lock />
        <Biometrics />
        <Links />
        <Notifications />
        <Updates />
        <Dialogs screen={screen} showCardError={() => setHasCardFailed(true)} />
        <Section title="Kit">
          <CompactButton onPress={() => navigate('Gallery')}>Gallery</CompactButton>
        </Section>
        <Section title="Routes">
          {rootRouteNames.map((name) => (
            <CompactButton key={name} onPress={() => mainNav.navigate(name as 'Home')}>
              {name}
            </CompactButton>
          ))}
          {pagesWithoutButton.map((name) => (
            <CompactButton key={name} onPress={() => navigate(name)}>
              {name}
            </CompactButton>
          ))}
        </Section>
      </ScrollView>
      <SwipeErrorProvider value={[hasCardFailed, setHasCardFailed]}>
        <SwipeErrorModal />
      </SwipeErrorProvider>
    </SafeAreaScreen>
  );
}

/**
 * The title tells the two sign-ins apart, since a user can have one without the other.
 */
function Accounts() {
  const dispatch = useAppDispatch();
  const signOut = useCombinedLogout();
  const tracker = useAppSelector((state) => selectAuthenticatedUser(state)?.email);
  // Signed in but with no email in the store gives 'somebody'; not signed in gives undefined,
  // which the title shows as 'nobody'. Without the middle case the two would look alike.
  const exchange = useAppSelector((state) =>
    selectIsUserTovraAuthenticated(state) ? (selectTovraUser(state)?.email ?? 'somebody') : undefined,
  );
  // The thunk tries the exchange in each region first and the tracker last, and resolves to false
  // when a needed step is refused. Success needs no message, as the section's title changes by
  // itself.
  const enter = async (name: string) => {
    if (!(await dispatch(signIn(name)))) showVLErrorBanner({ message: `${name} could not be signed in` });
  };
  return (
    <Section title={`Tracker: ${tracker ?? 'nobody'}. Exchange: ${exchange ?? 'nobody'}.`}>
      {people.map((name) => (
        <CompactButton key={name} onPress={() => enter(name)}>
          {name}
        </CompactButton>
      ))}
      <CompactButton onPress={signOut}>Sign out</CompactButton>
    </Section>
  );
}

function Look() {
  const dispatch = useAppDispatch();
  const { setAppLanguage } = useLocale();
  // The theme a press will switch to, which is also what the label names. Any stored value other
  // than 'night' leads to 'night'.
  const other = useAppSelector(selectTheme) === 'night' ? 'light' : 'night';
  return (
    <Section title="Look">
      <CompactButton onPress={() => dispatch(changeAppTheme(other))}>{`Theme: ${other}`}</CompactButton>
      {supportedLanguages.map((code) => (
        <CompactButton key={code} onPress={() => setAppLanguage(code)}>
          {code}
        </CompactButton>
      ))}
    </Section>
  );
}

function Lock() {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(selectPasscodeEnabled);
  // Flag, open-time check and hash go in one action, so the lock is not seen as on before it has a
  // hash to compare with.
  const turnOn = () =>
    dispatch(
      updatePasscodeSettings({ passcodeEnabled: true, passcodeOnAppOpen: true, passcodeLockHash: hashPin(PIN) }),
    );
  // The flag and the hash change together here too. The open-time setting is left out of the
  // payload, and turning on sends it again.
  const turnOff = () => dispatch(updatePasscodeSettings({ passcodeEnabled: false, passcodeLockHash: '' }));
  return (
    <Section title="App lock">
      <CompactButton onPress={isOn ? turnOff : turnOn}>{isOn ? 'Turn off' : `Turn on with ${PIN}`}</CompactButton>
      {isOn && <CompactButton onPress={() => showSecurityGate()}>Lock now</CompactButton>}
    </Section>
  );
}

/**
 * The keys are the button labels, the values what the fake reader is told to answer; null stands
 * for a phone without a reader. The const assertion keeps the literal types, without which the
 * values would be plain strings and not fit the setter's parameter.
 */
const biometricAnswers = {
  'It knows the finger': 'recognised',
  'It does not': 'failed',
  'The user cancels': 'cancelled',
  'It has none': null,
} as const;

function Biometrics() {
  // Undefined in the phone module, where the real reader answers, so the group vanishes there. The
  // web module supplies the function.
  if (!setBiometricAnswer) return null;
  return (
    <Section title="Fingerprint reader of the phone, from the next page on">
      {Object.entries(biometricAnswers).map(([name, answer]) => (
        <CompactButton key={name} onPress={() => setBiometricAnswer?.(answer)}>
          {name}
        </CompactButton>
      ))}
    </Section>
  );
}

/**
 * Opens a typed link the way the app opens any other. The delayed button hands the link to the
 * timer at the press, so editing the field during the 5 seconds does not change what opens; the
 * delay leaves time to go elsewhere in the app first.
 */
function Links() {
  const [link, setLink] = useState('vellarin://coin?coinSymbol=BTC');
  return (
    <Section title="Link">
      <View style={styles.input}>
        <WellInput aria-label="Link" value={link} onChangeText={setLink} autoCapitalize="none" />
      </View>
      <CompactButton onPress={() => openUrl(link)}>Open</CompactButton>
      <CompactButton onPress={() => setTimeout(openUrl, 5000, link)}>Open in 5 seconds</CompactButton>
    </Section>
  );
}

/**
 * Sample payloads keyed by button label. They differ on purpose in what they carry: the first has
 * a coin and a link, the second a link alone, the third a title and nothing to open.
 */
const notifications = {
  'Price alert': { message: 'BTC is above $70,000', coin: 'BTC', deepLink: 'vellarin://coin/btc' },
  Signal: { message: 'A new post of a coin that you follow', deepLink: 'vellarin://signals/signal-btc-1' },
  Sync: { title: '3 transactions added' },
};

function Notifications() {
  // Hands the payload straight to the proxy that receives pushes, with no server involved. The two
  // flags are opposites: an arriving one has userInteraction false and foreground true, a tapped
  // one the reverse. They stand after the spread, so they win over fields of the same name in the
  // payload.
  const deliver = (notification: object, userInteraction: boolean) =>
    DeviceProxy.singleton.receive({ ...notification, userInteraction, foreground: !userInteraction });
  return (
    <Section title="Notifications: arriving, and tapped">
      {Object.entries(notifications).map(([name, notification]) => (
        <Line key={name}>
          <CompactButton onPress={() => deliver(notification, false)}>{name}</CompactButton>
          <CompactButton onPress={() => deliver(notification, true)}>{`${name}, tapped`}</CompactButton>
        </Line>
      ))}
    </Section>
  );
}

function Updates() {
  // As with the fingerprint reader, the phone module exports undefined and the group is left out.
  if (!offerUpdate) return null;
  return (
    <Section title="Update of the code, found at the next return to the app">
      <CompactButton onPress={() => offerUpdate?.({ isMandatory: true })}>Offer an urgent update</CompactButton>
    </Section>
  );
}

/**
 * The first buttons raise dialogs that have their own hook or context, each with its own way of
 * opening. The last ones are made from the store's map of flags.
 */
function Dialogs({ screen, showCardError }: { screen: ScreenShotRef; showCardError: () => void }) {
  const dispatch = useAppDispatch();
  // One button comes from each key of this map, so a new global dialog gets its button without a
  // change here. A press only raises the flag: a dialog with further conditions, such as the bank
  // disclaimer once agreed to, can still stay hidden.
  const flags = useAppSelector(selectGlobalDialogsVisibilityMap);
  const offerSignIn = use(AuthModalContext);
  const askForNotifications = useAskForNotifications();
  // Only the setter is wanted; the prompt itself is drawn elsewhere.
  const [, showMfa] = useEnableMFAModal();
  const askForRating = useRateUsPrompt();
  // The sheet belongs to this page and not to the store, so it is rendered right here. Its sample
  // row does nothing but close it.
  const [isSheetOpen, openSheet, closeSheet] = useModalState();
  return (
    <Section title="Dialogs">
      <CompactButton onPress={offerSignIn}>Sign-in sheet</CompactButton>
      <CompactButton onPress={() => askForNotifications()}>Notifications</CompactButton>
      <CompactButton onPress={() => showMfa(true)}>Two-factor</CompactButton>
      <CompactButton onPress={() => askForRating('Vellarin')}>Rating</CompactButton>
      <CompactButton onPress={showCardError}>Error of the debit card</CompactButton>
      <CompactButton onPress={openSheet}>Settings of a screen</CompactButton>
      <SettingsModal
        visible={isSheetOpen}
        dismiss={closeSheet}
        title="This screen"
        analyticsScreen="Development"
        shareRef={screen}
      >
        <SettingsModalChevronRow iconName="AccSettings" text="A row of its own" onPress={closeSheet} />
      </SettingsModal>
      {Object.keys(flags).map((key) => (
        <CompactButton key={key} onPress={() => dispatch(showGlobalDialog(key as GlobalDialogKey))}>
          {key}
        </CompactButton>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: space[32] }, input: { width: '100%' } });
