import { type NavigationProp, type ParamListBase, type RouteProp, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { NavigatorWrapper } from '../screens/NavigatorWrapper.tsx';
import { ScreenLayout } from '../screens/ScreenLayout.tsx';
import { DismissContext, useDismiss } from '../utils/DismissContext.ts';
import { useLeaveScreen } from '../utils/useLeaveScreen.ts';
import { FormProvider } from './FormProvider.tsx';
import { FormStackPageContext } from './useFormStackNavigation.ts';
import type { FormValues } from './values.ts';

// biome-ignore lint/suspicious/noExplicitAny: each flow's parameters are its own.
type Any = any;

/** As declared for the route of that name; a stack that the root does not know takes anything. */
type Params<Name> = Name extends keyof RootRoutes ? NonNullable<RootRoutes[Name]> : Any;

/** A component for each page, in the order of the way through them. */
export type FormStackScreens<Pages extends object> = Record<keyof Pages & string, ComponentType<Any>>;

export interface FormStackProps {
  /** It stands in another flow, and closes with that. */
  isPart?: boolean;
  /** What the start values need beyond the route's parameters. */
  additionalFormInitialStateContext?: Record<string, unknown>;
}

function Page({
  order,
  route: { name, key },
  navigation,
  children,
}: {
  order: string[];
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
  children: ReactNode;
}) {
  return (
    <FormStackPageContext value={{ name, key, order, navigation }}>
      <ScreenLayout>{children}</ScreenLayout>
    </FormStackPageContext>
  );
}

interface Declaration {
  Stack: ReturnType<typeof createNativeStackNavigator<ParamListBase>>;
  order: string[];
  screens: Record<string, ComponentType<Any>>;
  initialState: (params: Any, context?: Any) => FormValues;
  initialRoute?: (params: Any) => string;
  rising: readonly string[];
}

const fromBelow: NativeStackNavigationOptions = { animation: 'slide_from_bottom', gestureDirection: 'vertical' };

function FormStack({
  declaration: { Stack, order, screens, initialState, initialRoute, rising },
  context,
  isPart,
}: {
  declaration: Declaration;
  context?: object;
  isPart?: boolean;
}) {
  const params = useRoute().params ?? {};
  const dismissAround = useDismiss();
  const leave = useLeaveScreen();
  return (
    <DismissContext value={isPart ? dismissAround : leave}>
      <FormProvider initialState={initialState(params, context)}>
        <NavigatorWrapper>
          <Stack.Navigator
            initialRouteName={initialRoute?.(params) ?? order[0]}
            screenLayout={({ route, navigation, children }) => (
              <Page order={order} route={route} navigation={navigation}>
                {children}
              </Page>
            )}
            screenOptions={{ headerShown: false }}
          >
            {Object.entries(screens).map(([name, component]) => (
              <Stack.Screen
                key={name}
                name={name}
                component={component}
                options={rising.includes(name) ? fromBelow : undefined}
              />
            ))}
          </Stack.Navigator>
        </NavigatorWrapper>
      </FormProvider>
    </DismissContext>
  );
}

/**
 * A modal stack of pages that share one form, to be registered as the route of that name. The order of `screens` is the
 * way through it; its pages move on with `useFormStackNavigation`. Pages in `rising` come from below: pickers, that lead
 * back to where they were opened.
 */
export function createFormStackSequence<Name extends string>(
  name: Name,
  screens: Declaration['screens'],
  initialState: (params: Params<Name>, context?: Any) => FormValues,
  initialRoute?: (params: Params<Name>) => string,
  rising: readonly string[] = [],
) {
  const order = Object.keys(screens);
  const declaration = {
    Stack: createNativeStackNavigator<ParamListBase>(),
    order,
    screens,
    initialState,
    initialRoute,
    rising,
  };

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each flow, when its module loads.
  const Sequence = ({ additionalFormInitialStateContext, isPart }: FormStackProps) => (
    <FormStack declaration={declaration} context={additionalFormInitialStateContext} isPart={isPart} />
  );
  Sequence.displayName = name;
  return Sequence;
}
