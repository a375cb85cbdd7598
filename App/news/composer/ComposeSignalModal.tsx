import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { selectUser } from '../../core/auth/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { VRKeyboardAvoidingView } from '../../ui/utils/VRKeyboardAvoidingView.tsx';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { selectPollById } from '../polls/selectors.ts';
import { selectSignalByIdThunk } from '../signals/selectors.ts';
import { getSignalTeamUsers } from '../signalTeams/actions.ts';
import { selectSignalTeamIds, selectSignalTeamUserByTeamIdAndUserIdThunk } from '../signalTeams/selectors.ts';
import { AuthorPickerField } from './AuthorPickerField.tsx';
import { AuthorSelectionSheet } from './AuthorSelectionSheet.tsx';
import { CategoryPickerField } from './CategoryPickerField.tsx';
import { CategorySelectionSheet } from './CategorySelectionSheet.tsx';
import { createDraft, type Draft } from './draft.ts';
import { PollDurationSelectionSheet } from './PollDurationSelectionSheet.tsx';
import { PollEditor } from './PollEditor.tsx';
import { SignalHeaderPreview } from './SignalHeaderPreview.tsx';
import { SignalPostBar } from './SignalPostBar.tsx';
import { SignalTextInput } from './SignalTextInput.tsx';
import { TeamSelectionSheet } from './TeamSelectionSheet.tsx';
import { TeamSwitchButton } from './TeamSwitchButton.tsx';

type Sheet = 'team' | 'author' | 'category' | 'duration';

/** Writes a signal of the user's team, or changes one. */
export function ComposeSignalModal() {
  const { signalId } = useRoute<RouteProp<RootRoutes, 'Modal_ComposeSignalStack'>>().params ?? {};
  const { dispatch, getState } = useAppStore();
  const { tLegacy } = useLocale();
  const leave = useLeaveScreen();
  const [held, setDraft] = useState(() => {
    const signal = selectSignalByIdThunk(getState())(signalId);
    return createDraft(signal, selectPollById(getState())(signal?.pollId));
  });
  const [highlightMissingFields, setHighlightMissingFields] = useState(false);
  const [textFocused, setTextFocused] = useState(false);
  // The bar below grows and shrinks with it: not while a finger is on its way down, nor between two fields.
  const changeFocus = useDebouncedCallback(setTextFocused, 200, { trailing: true });
  const [sheet, setSheet] = useState<Sheet>();
  const [isPosting, setIsPosting] = useState(false);
  useDisableDismiss(isPosting);
  const scrollView = useRef<ScrollViewInstance>(null);

  const teamIds = useAppSelector(selectSignalTeamIds);
  const draft = { ...held, selectedTeamId: held.selectedTeamId || (teamIds[0] ?? '') };
  const { selectedTeamId, selectedAuthorId, selectedCategoryId } = draft;
  const change = (changes: Partial<Draft>) => setDraft((last) => ({ ...last, ...changes }));
  const userId = useAppSelector((state) => selectUser(state)?.id);
  const self = useAppSelector((state) => selectSignalTeamUserByTeamIdAndUserIdThunk(state)(selectedTeamId, userId));
  const roles = { isWriter: !!self?.writer, isGhostWriter: !!self?.ghostwriter };

  // Whoever is known as a writer need not wait.
  const [isLoading, setIsLoading] = useState(!self);
  const loadMembers = useEffectEvent(async () => {
    if (selectedTeamId) await dispatch(getSignalTeamUsers({ teamId: selectedTeamId }));
    setIsLoading(false);
  });
  useEffect(() => whenIdle(loadMembers), []);
  const pickTeam = (teamId: string) => {
    // A signal that is out stays with its team.
    if (signalId) return;
    if (teamId !== selectedTeamId) change({ selectedTeamId: teamId, selectedAuthorId: '' });
    void dispatch(getSignalTeamUsers({ teamId }));
  };

  const closeSheet = () => setSheet(undefined);
  const sheetProps = (name: Sheet) => ({ isVisible: sheet === name, closeModal: closeSheet });
  const field = {
    highlightMissingFields,
    keyboardAwareScrollViewRef: scrollView,
    onFocus: () => changeFocus(true),
    onBlur: () => changeFocus(false),
  };
  return (
    <DismissContext value={leave}>
      <SafeAreaScreen setInsets={{ top: true }}>
        <ScreenHeader
          title={tLegacy(signalId ? 'edit_signal' : 'new_signal')}
          leftComponent={<TeamSwitchButton selectedTeamId={selectedTeamId} onPress={() => setSheet('team')} />}
          showDismiss
        />
        <VRKeyboardAvoidingView>
          <ScrollView
            ref={scrollView}
            showsVerticalScrollIndicator={false}
            keyboardDismissMode="interactive"
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
            style={styles.scroll}
          >
            <View style={styles.pickers}>
              <AuthorPickerField
                {...roles}
                selectedTeamId={selectedTeamId}
                selectedAuthorId={selectedAuthorId}
                highlightMissingFields={highlightMissingFields}
                onPress={() => setSheet('author')}
              />
              <CategoryPickerField
                selectedCategoryId={selectedCategoryId}
                highlightMissingFields={highlightMissingFields}
                onPress={() => setSheet('category')}
              />
            </View>
            <Divider />
            <View style={styles.preview}>
              <SignalHeaderPreview
                selectedTeamId={selectedTeamId}
                selectedAuthorId={selectedAuthorId}
                selectedCategoryId={selectedCategoryId}
                isOnMultipleTeams={teamIds.length > 1}
                onTeamPress={() => setSheet('team')}
              />
            </View>
            <SignalTextInput
              {...field}
              signalText={draft.signalText}
              pollEnabled={draft.pollEnabled}
              updateSignalText={(signalText) => change({ signalText })}
            />
            <PollEditor
              {...field}
              draft={draft}
              change={change}
              showPollDurationSelectionSheet={() => setSheet('duration')}
            />
          </ScrollView>
          <SignalPostBar
            draft={draft}
            change={change}
            signalId={signalId}
            textFocused={textFocused}
            highlightMissingFields={() => setHighlightMissingFields(true)}
            setIsLoading={setIsPosting}
            dismissComposeSignalModal={leave}
          />
        </VRKeyboardAvoidingView>
        <AuthorSelectionSheet
          {...sheetProps('author')}
          {...roles}
          selectedTeamId={selectedTeamId}
          selectedAuthorId={selectedAuthorId}
          signedInUserId={userId}
          onSelectAuthor={(authorId) => change({ selectedAuthorId: authorId })}
        />
        <CategorySelectionSheet
          {...sheetProps('category')}
          selectedCategoryId={selectedCategoryId}
          onSelectCategory={(categoryId) => change({ selectedCategoryId: categoryId })}
        />
        <TeamSelectionSheet {...sheetProps('team')} selectedTeamId={selectedTeamId} onSelectTeam={pickTeam} />
        <PollDurationSelectionSheet
          {...sheetProps('duration')}
          selectedPollDurationInHours={draft.selectedPollDurationInHours}
          onSelectPollDuration={(hours) => change({ selectedPollDurationInHours: hours })}
        />
        <LoadingIndicator loading={isLoading || isPosting} />
      </SafeAreaScreen>
    </DismissContext>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: { flexGrow: 1 },
  pickers: { gap: space[8], paddingHorizontal: edge.text, paddingBottom: space[16] },
  preview: { paddingHorizontal: edge.text, paddingTop: space[16] },
});
