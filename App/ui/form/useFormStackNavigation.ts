import {
  CommonActions,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { createContext, use } from 'react';
import type { RootRoutes, RouteArguments } from '../../shell/open/routes.ts';
import { useDismiss } from '../utils/DismissContext.ts';

type Navigation = NavigationProp<ParamListBase>;

/** What a form stack tells each of its pages, also those that lie in a stack within one. */
export interface FormStackPage {
  name: string;
  key: string;
  /** The pages of the stack in the order of the way through it. */
  order: string[];
  navigation: Navigation;
}
export const FormStackPageContext = createContext<FormStackPage | undefined>(undefined);

type Reached<Pages> = Pages & Omit<RootRoutes, keyof Pages>;

const isInFront = (state: NavigationState | undefined, key: string) => state?.routes[state.index]?.key === key;

/**
 * How a page of a form stack moves on. `Pages` names the stack's pages and what each asks for. Each flow gives it a name
 * of its own in a file without pages: the stack's own file imports the pages, which could not import that one.
 */
export function useFormStackNavigation<Pages extends object = ParamListBase>() {
  const dismiss = useDismiss();
  const navigation = useNavigation<Navigation>();
  const { key } = useRoute();
  const page = use(FormStackPageContext);

  /** Back to the copy that is open, which keeps its parameters unless new ones are given. */
  const open = (by: Navigation, name: string, params?: object) =>
    by.navigate(name, params, { pop: true, merge: params === undefined });

  return {
    /** Closes the whole stack. */
    dismiss: () => dismiss?.(),
    navigate: <Name extends keyof Reached<Pages> & string>(...[name, params]: RouteArguments<Reached<Pages>, Name>) =>
      open(navigation, name, params as object | undefined),
    goBack: () => navigation.goBack(),
    /** To the page declared after this one. A second tap finds this page covered, and skips none. */
    goForward: () => {
      if (!page || !isInFront(navigation.getState(), key) || !isInFront(page.navigation.getState(), page.key)) return;
      const next = page.order[page.order.indexOf(page.name) + 1];
      if (next !== undefined) open(page.navigation, next);
    },
    /** Leaves that page alone in the stack: going back from a result closes the flow, and reaches no slide again. */
    finish: <Name extends keyof Pages & string>(...[name, params]: RouteArguments<Pages, Name>) => {
      const routes = [{ name, params: params as object | undefined }];
      page?.navigation.dispatch({ ...CommonActions.reset({ routes }), target: page.navigation.getState().key });
    },
  };
}
