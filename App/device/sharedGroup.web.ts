// Only iOS has widgets that read from the app.

export const SharedGroupStorage = {
  getItem: async (_key: string): Promise<unknown> => undefined,
  setItem: async (_key: string, _value: unknown): Promise<void> => undefined,
  removeItem: async (_key: string): Promise<void> => undefined,
};

export const WidgetCenter = {
  widgetCenterSupported: false,
  reloadTimelines: async (_kind: string): Promise<void> => undefined,
  reloadAllTimelines: async (): Promise<void> => undefined,
  getCurrentConfigurations: async (): Promise<unknown[] | undefined> => undefined,
};
