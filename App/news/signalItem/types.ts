/** What the parts of a signal use of the navigation. */
export interface SignalNavigation {
  navigate: (name: string, params?: object) => void;
}

export interface SignalTap {
  eventName: string;
  contentType: string;
  /** Further properties of the event. */
  extraData?: Record<string, unknown>;
  /** The address that was tapped; without it, that of the signal's link preview. */
  url?: string;
}
export type LogSignalTapEvent = (tap: SignalTap) => void;
