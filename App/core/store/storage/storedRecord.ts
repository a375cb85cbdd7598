import type { KeyValueStorage } from '../../../device/storage/types.ts';

export interface StoredState {
  /** Of the app's state that wrote it; -1 when it did not say. */
  version: number;
  /** What could be read. */
  parts: Record<string, unknown>;
  /** Empty, cut off or unreadable. Of an essential one the copy before stands in `parts`, if that is whole. */
  damaged: string[];
  /** Lies in the form of older versions: one text for everything. */
  isLegacy: boolean;
}

interface Options {
  /** Parts without which the rest is worth nothing. Each keeps its copy before the last, until somebody else signs in. */
  essential?: readonly string[];
  secret?: { part: string; storage: KeyValueStorage };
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
  private readonly secret: Options['secret'];
  readonly essential: readonly string[];
  private mayHaveLegacy = true;

  constructor(name: string, storage: KeyValueStorage, { essential = [], secret }: Options = {}) {
    this.name = name;
    this.storage = storage;
    this.essential = essential;
    this.secret = secret;
  }

  readSecret = () => this.alone(() => this.readSecretPart());
  write = (changed: Record<string, string>, version: number, isSomebodyElses = false) =>
    this.alone(() => this.writeParts(changed, version, isSomebodyElses));
  removeSecret = () => this.alone(() => this.removeSecretPart());
  /** Nothing of it can be read afterwards, even when the app ends in the middle. */
  remove = (parts: readonly string[]) => this.alone(() => this.removeParts(parts));

  /** Between reading the index and writing it, another window of the browser must not write its own. */
  private alone<Result>(work: () => Promise<Result>): Promise<Result> {
    return this.storage.alone ? this.storage.alone(work) : work();
  }

  /** All parts but the secret one; nothing when nothing was ever stored. Rejects when it cannot be told what there is. */
  async read(): Promise<StoredState | undefined> {
    const { index } = await this.readIndex();
    if (!index) return this.readLegacy();
    const parts: Record<string, unknown> = {};
    const damaged: string[] = [];
    const readInto = async (part: string, slot: 0 | 1) => {
      let value = await this.readPart(part, slot);
      if (value === undefined) {
        damaged.push(part);
        if (this.essential.includes(part)) value = await this.readPart(part, other(slot));
      }
      if (value !== undefined) parts[part] = value;
    };
    const slots = Object.entries(index.slots).filter(([part]) => part !== this.secret?.part);
    await Promise.all(slots.map(([part, slot]) => readInto(part, slot)));
    return { version: index.version, parts, damaged, isLegacy: false };
  }

  private async readPart(part: string, slot: 0 | 1): Promise<unknown> {
    try {
      return JSON.parse((await this.storage.getItem(this.partKey(part, slot))) ?? '');
    } catch (error) {
      console.warn(`"${part}" of the stored state "${this.name}" cannot be read`, error);
      return undefined;
    }
  }

  private async readSecretPart(): Promise<string | null> {
    if (!this.secret) return null;
    const { index } = await this.readIndex();
    const slot = index?.slots[this.secret.part];
    return slot === undefined ? null : this.secret.storage.getItem(this.partKey(this.secret.part, slot));
  }

  private async writeParts(changed: Record<string, string>, version: number, isSomebodyElses: boolean): Promise<void> {
    // Read anew each time: another window may have written since.
    const { index, place } = await this.readIndex();
    const slots = { ...index?.slots };
    const items: Record<string, string> = {};
    const replaced: string[] = this.mayHaveLegacy ? [this.legacyKey] : [];
    let replacedSecret: string | undefined;
    for (const [part, text] of Object.entries(changed)) {
      const before = slots[part];
      const slot = before === undefined ? 0 : other(before);
      slots[part] = slot;
      if (part === this.secret?.part) {
        await this.secret.storage.setItem(this.partKey(part, slot), text);
        if (before !== undefined) replacedSecret = this.partKey(part, before);
      } else {
        items[this.partKey(part, slot)] = text;
        const staysAsCopy = this.essential.includes(part) && !isSomebodyElses;
        if (before !== undefined && !staysAsCopy) replaced.push(this.partKey(part, before));
      }
    }
    const next: Index = { at: Math.max(Date.now(), (index?.at ?? 0) + 1), version, slots };
    const indexItem = [this.indexKey(other(place)), JSON.stringify(next)] as const;

    if (this.storage.change) {
      await this.storage.change({ ...items, [indexItem[0]]: indexItem[1] }, replaced);
      this.mayHaveLegacy = false;
    } else {
      await Promise.all(Object.entries(items).map(([key, value]) => this.storage.setItem(key, value)));
      try {
        await this.storage.setItem(...indexItem);
      } catch (error) {
        // An iPhone's storage goes on as if it were written. The next write would fill the places that the stored one names.
        await this.storage.removeItem(indexItem[0]).catch(() => undefined);
        throw error;
      }
      const outcomes = await Promise.allSettled(replaced.map((key) => this.storage.removeItem(key)));
      this.mayHaveLegacy &&= outcomes[0]?.status === 'rejected';
    }
    // Not waited for: the next write may be the second half of a sign-in.
    if (replacedSecret) this.secret?.storage.removeItem(replacedSecret).catch(() => undefined);
  }

  private async removeParts(parts: readonly string[]): Promise<void> {
    const nothing: { index?: Index; place: 0 | 1 } = { place: 0 };
    const { index, place } = await this.readIndex().catch(() => nothing);
    const entrances = [this.legacyKey, this.indexKey(other(place)), this.indexKey(place)];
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
    if (texts.every((text) => text !== null) && !first && !second)
      throw new Error(`The stored state "${this.name}" is damaged`);
    const place = (second?.at ?? 0) > (first?.at ?? 0) ? 1 : 0;
    return { index: place === 1 ? second : first, place };
  }

  /** Older versions kept one JSON record of JSON texts. */
  private async readLegacy(): Promise<StoredState | undefined> {
    const text = await this.storage.getItem(this.legacyKey);
    if (!text) return undefined;
    const { _persist, ...texts } = JSON.parse(text) as Record<string, string>;
    const version = _persist ? JSON.parse(_persist).version : undefined;
    const parts = Object.fromEntries(Object.entries(texts).map(([part, value]) => [part, JSON.parse(value)]));
    return { version: version ?? -1, parts, damaged: [], isLegacy: true };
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

const other = (slot: 0 | 1) => (slot === 0 ? 1 : 0);

function parseIndex(text: string | null): Index | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
