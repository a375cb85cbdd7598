import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { NavigatorWrapper } from '../../shell/open/NavigatorWrapper.tsx';
import { DismissContext, useDismiss } from '../utils/DismissContext.ts';
import { useLeaveScreen } from '../utils/useLeaveScreen.ts';
import { FormProvider } from './FormProvider.tsx';
import type { FormValues } from './values.ts';

type Params = Record<string, unknown>;
// biome-ignore lint/suspicious/noExplicitAny: each flow's parameters are its own.
type AnyParams = any;

export interface FormStackProps {
  /** What the start values need beyond the route's parameters. */
  additionalFormInitialStateContext?: Params;
}

interface Declaration {
  Stack: ReturnType<typeof createNativeStackNavigator<ParamListBase>>;
  screens: Record<string, ComponentType<AnyParams>>;
  initialState: (params: AnyParams, context?: AnyParams) => FormValues;
  initialRoute?: (params: AnyParams) => string;
}

function FormStack({
  declaration: { Stack, screens, initialState, initialRoute },
  context,
}: {
  declaration: Declaration;
  context?: Params;
}) {
  const params = useRoute().params ?? {};
  return (
    <DismissContext value={useLeaveScreen()}>
      <FormProvider initialState={initialState(params, context)}>
        <NavigatorWrapper>
          <Stack.Navigator
            initialRouteName={initialRoute?.(params) ?? Object.keys(screens)[0]}
            screenOptions={{ headerShown: false }}
          >
            {Object.entries(screens).map(([name, component]) => (
              <Stack.Screen key={name} name={name} component={component} />
            ))}
          </Stack.Navigator>
        </NavigatorWrapper>
      </FormProvider>
    </DismissContext>
  );
}

/** The stack that declares these pages: a page may itself be a stack, which keeps a navigation of its own. */
function findStack(navigation: NavigationProp<ParamListBase>, order: string[]) {
  let found: NavigationProp<ParamListBase> | undefined = navigation;
  while (found && !order.every((name) => found?.getState()?.routeNames.includes(name))) found = found.getParent();
  return found;
}

function useFormStackNavigation(order: string[]) {
  const dismiss = useDismiss();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return {
    dismiss: () => dismiss?.(),
    navigate: (name: string, params?: object) => navigation.navigate(name, params),
    goBack: () => navigation.goBack(),
    /** To the page declared after the one in front, however that was reached. */
    goForward: () => {
      const stack = findStack(navigation, order);
      const state = stack?.getState();
      const current = state?.routes[state.index]?.name;
      const next = current === undefined ? undefined : order[order.indexOf(current) + 1];
      if (next !== undefined) stack?.navigate(next);
    },
  };
}

/**
 * A modal stack of pages that share one form. The order of `screens` is the way through it. Gives the stack, to be
 * registered as a route, and the hook with which its pages move on.
 */
export function createFormStackSequence(
  name: string,
  screens: Declaration['screens'],
  initialState: Declaration['initialState'],
  initialRoute?: Declaration['initialRoute'],
) {
  const declaration = { Stack: createNativeStackNavigator<ParamListBase>(), screens, initialState, initialRoute };
  const order = Object.keys(screens);

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each flow, when its module loads.
  const Sequence = ({ additionalFormInitialStateContext }: FormStackProps) => (
    <FormStack declaration={declaration} context={additionalFormInitialStateContext} />
  );
  Sequence.displayName = name;
  return [Sequence, () => useFormStackNavigation(order)] as const;
}
