import { Deferred } from '../../core/Deferred.ts';
import {
  getNotificationPermission,
  onNotification,
  onPushToken,
  type RawNotification,
} from '../../device/notifications';

type Handler = (notification: RawNotification) => void;

/** Listens from the moment the code loads, so that neither the token nor a tap that started the app is lost. */
export class DeviceProxy {
  static readonly singleton = new DeviceProxy();
  static checkNotificationPermissions = getNotificationPermission;

  private readonly token = new Deferred<string>();
  private readonly queue: RawNotification[] = [];
  private handler: Handler | undefined;

  constructor() {
    onPushToken((token) => this.token.resolve(token));
    onNotification((notification) => this.receive(notification));
  }

  receive(notification: RawNotification) {
    if (this.handler && !this.queue.length) this.handler(notification);
    else this.queue.push(notification);
  }

  getToken(): Promise<string> {
    return this.token.promise;
  }

  /** What waited is handed over at once, oldest first. */
  registerOnNotificationHandler(handler: Handler | undefined) {
    this.handler = handler;
    while (this.handler) {
      const notification = this.queue.shift();
      if (!notification) return;
      this.handler(notification);
    }
  }
}
