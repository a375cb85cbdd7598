import type { KeyValueStorage } from '../../../device/storage/types.ts';

/** Each part of the state as JSON text, and the version of the app's state that wrote it; -1 when it did not say. */
export interface StoredState {
  version: number;
  parts: Record<string, string>;
  /** Lies in the form of older versions: one text for everything. */
  isLegacy: boolean;
}

interface Index {
  /** When it was written: of two indexes the later one counts. */
  at: number;
  version: number;
  slots: Record<string, 0 | 1>;
}

/**
 * A record of several parts that can be written one by one, and is always whole: every part and the index have two
 * places. A write fills the places not in use, and counts once its new index, written last, can be read.
 * A secret part lies in a storage of its own, and changes together with the rest.
 */
export class StoredRecord {
  private readonly name: string;
  private readonly storage: KeyValueStorage;
  private readonly secret: { part: string; storage: KeyValueStorage } | undefined;
  private mayHaveLegacy = true;

  constructor(name: string, storage: KeyValueStorage, secret?: { part: string; storage: KeyValueStorage }) {
    this.name = name;
    this.storage = storage;
    this.secret = secret;
  }

  readSecret = () => this.alone(() => this.readSecretPart());
  write = (changed: Record<string, string>, version: number) => this.alone(() => this.writeParts(changed, version));
  removeSecret = () => this.alone(() => this.removeSecretPart());
  /** Nothing of it can be read afterwards, even when the app ends in the middle. */
  remove = (parts: readonly string[]) => this.alone(() => this.removeParts(parts));

  /** Between reading the index and writing it, another window of the browser must not write its own. */
  private alone<Result>(work: () => Promise<Result>): Promise<Result> {
    return this.storage.alone ? this.storage.alone(work) : work();
  }

  /** All parts but the secret one; nothing when nothing was ever stored. Rejects when something cannot be read. */
  async read(): Promise<StoredState | undefined> {
    const { index } = await this.readIndex();
    if (!index) return this.readLegacy();
    const names = Object.keys(index.slots).filter((part) => part !== this.secret?.part);
    const texts = await Promise.all(names.map((part) => this.storage.getItem(this.partKey(part, index.slots[part]))));
    const parts: Record<string, string> = {};
    names.forEach((part, position) => {
      const text = texts[position];
      if (!text) throw new Error(`"${part}" is missing in the stored state "${this.name}"`);
      parts[part] = text;
    });
    return { version: index.version, parts, isLegacy: false };
  }

  private async readSecretPart(): Promise<string | null> {
    if (!this.secret) return null;
    const { index } = await this.readIndex();
    const slot = index?.slots[this.secret.part];
    return slot === undefined ? null : this.secret.storage.getItem(this.partKey(this.secret.part, slot));
  }

  private async writeParts(changed: Record<string, string>, version: number): Promise<void> {
    // Read anew each time: another window may have written since.
    const { index, place } = await this.readIndex();
    const slots = { ...index?.slots };
    const items: Record<string, string> = {};
    const replaced: string[] = this.mayHaveLegacy ? [this.legacyKey] : [];
    let replacedSecret: string | undefined;
    for (const [part, text] of Object.entries(changed)) {
      const before = slots[part];
      const slot = before === 0 ? 1 : 0;
      slots[part] = slot;
      if (part === this.secret?.part) {
        await this.secret.storage.setItem(this.partKey(part, slot), text);
        if (before !== undefined) replacedSecret = this.partKey(part, before);
      } else {
        items[this.partKey(part, slot)] = text;
        if (before !== undefined) replaced.push(this.partKey(part, before));
      }
    }
    const next: Index = { at: Math.max(Date.now(), (index?.at ?? 0) + 1), version, slots };
    const indexItem = [this.indexKey(place === 0 ? 1 : 0), JSON.stringify(next)] as const;

    if (this.storage.change) {
      await this.storage.change({ ...items, [indexItem[0]]: indexItem[1] }, replaced);
      this.mayHaveLegacy = false;
    } else {
      await Promise.all(Object.entries(items).map(([key, value]) => this.storage.setItem(key, value)));
      await this.storage.setItem(...indexItem);
      const outcomes = await Promise.allSettled(replaced.map((key) => this.storage.removeItem(key)));
      this.mayHaveLegacy &&= outcomes[0]?.status === 'rejected';
    }
    // Not waited for: the next write may be the second half of a sign-in.
    if (replacedSecret) this.secret?.storage.removeItem(replacedSecret).catch(() => undefined);
  }

  private async removeParts(parts: readonly string[]): Promise<void> {
    const nothing: { index?: Index; place: 0 | 1 } = { place: 0 };
    const { index, place } = await this.readIndex().catch(() => nothing);
    const entrances = [this.legacyKey, this.indexKey(place === 0 ? 1 : 0), this.indexKey(place)];
    const names = [...new Set([...parts, ...Object.keys(index?.slots ?? {})])];
    const keysOf = (part: string) => [this.partKey(part, 0), this.partKey(part, 1)];
    const keys = names.filter((part) => part !== this.secret?.part).flatMap(keysOf);

    if (this.storage.change) {
      await this.storage.change({}, [...entrances, ...keys]);
    } else {
      for (const key of entrances) await this.storage.removeItem(key);
      await Promise.all(keys.map((key) => this.storage.removeItem(key)));
    }
    await this.removeSecretPart();
  }

  private async removeSecretPart(): Promise<void> {
    if (!this.secret) return;
    const { part, storage } = this.secret;
    await Promise.all(([0, 1] as const).map((slot) => storage.removeItem(this.partKey(part, slot))));
  }

  private async readIndex(): Promise<{ index: Index | undefined; place: 0 | 1 }> {
    const texts = await Promise.all([this.storage.getItem(this.indexKey(0)), this.storage.getItem(this.indexKey(1))]);
    const [first, second] = texts.map(parseIndex);
    // An index that was cut off while it was written never counted. Two of them cannot come from one cut.
    if (texts[0] && texts[1] && !first && !second) throw new Error(`The stored state "${this.name}" is damaged`);
    const place = (second?.at ?? 0) > (first?.at ?? 0) ? 1 : 0;
    return { index: place === 1 ? second : first, place };
  }

  /** Older versions kept one JSON record of JSON texts. */
  private async readLegacy(): Promise<StoredState | undefined> {
    const text = await this.storage.getItem(this.legacyKey);
    if (!text) return undefined;
    const { _persist, ...parts } = JSON.parse(text);
    const version = _persist ? JSON.parse(_persist).version : undefined;
    return { version: version ?? -1, parts, isLegacy: true };
  }

  private partKey(part: string, slot: 0 | 1 | undefined) {
    return `${this.name}.${part}.${slot}`;
  }

  private indexKey(place: 0 | 1) {
    return `${this.name}.index.${place}`;
  }

  private get legacyKey() {
    return `persist:${this.name}`;
  }
}

function parseIndex(text: string | null): Index | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
