import type { ComponentType } from 'react';

/** A screen that takes its route's parameters as plain properties. */
export function withRouteParamsAsProps<Params extends object>(Screen: ComponentType<Params>) {
  return function WithRouteParamsAsProps({ route, ...rest }: { route: { params?: Partial<Params> | object } }) {
    const props = { ...rest, route, ...route.params } as unknown as Params;
    return <Screen {...props} />;
  };
}
