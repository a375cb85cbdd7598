import type { RootState } from '../store/rootReducer.ts';
import { asDescriptor, networkTransport, part, resolveRequestDetails, resolveRequestMeta } from './executor.ts';
import type { RequestAction, Transport, TypeDescriptor } from './types.ts';

const own = async (value: unknown, action: RequestAction, state: RootState, response?: Response): Promise<object> =>
  ((await part(value, action, state, response)) as object | undefined) ?? {};

/** The request action carries what is sent: address, method, headers and body, over the creator's own payload. */
export function augmentRSAARequestType(type: TypeDescriptor): TypeDescriptor {
  const descriptor = asDescriptor(type);
  return {
    ...descriptor,
    payload: async (action: RequestAction, state: RootState) => ({
      ...(await own(descriptor.payload, action, state)),
      ...(await resolveRequestDetails(action, state)),
    }),
  };
}

export function augmentRSAASuccessType(type: TypeDescriptor): TypeDescriptor {
  const descriptor = asDescriptor(type);
  return {
    ...descriptor,
    meta: async (action: RequestAction, state: RootState, response?: Response) => ({
      ...(await own(descriptor.meta, action, state, response)),
      ...(await resolveRequestMeta(action, state, response?.headers)),
    }),
  };
}

export function augmentRSAAFailureType(type: TypeDescriptor): TypeDescriptor {
  const descriptor = asDescriptor(type);
  return {
    ...descriptor,
    meta: async (action: RequestAction, state: RootState, response?: Response) => ({
      ...(await own(descriptor.meta, action, state, response)),
      ...(await resolveRequestMeta(action, state)),
    }),
  };
}

const READERS = ['arrayBuffer', 'blob', 'formData', 'json', 'text'] as const;

/** A body can be read once. Here the same reader may be called again and gives the same; another one then gives nothing. */
export const createSafeFetch =
  (transport: Transport = networkTransport): Transport =>
  async (address, options) => {
    const response = await transport(address, options);
    let used = false;
    // React Native's `json` asks its own response for `text`: that one must get the real reader.
    let isReading = false;
    for (const name of READERS) {
      const read = response[name] as (() => Promise<unknown>) | undefined;
      let remembered: Promise<unknown> | undefined;
      const wrapper = async () => {
        if (isReading) return read?.call(response);
        if (remembered || used || response.bodyUsed) return remembered;
        used = true;
        isReading = true;
        try {
          remembered = read?.call(response);
        } finally {
          isReading = false;
        }
        try {
          return await remembered;
        } catch (error) {
          remembered = undefined;
          throw error;
        }
      };
      Object.defineProperty(response, name, { value: wrapper, configurable: true, writable: true });
    }
    return response;
  };
