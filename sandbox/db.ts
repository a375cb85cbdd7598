import { randomBytes } from 'node:crypto';
import { DatabaseSync } from 'node:sqlite';
import type { Records } from './records.ts';

type Kind = keyof Records;

/** Every record is one JSON text under its kind and id. `owner` is whose it is: a profile, a portfolio, a user ... */
export function openDb(file = ':memory:') {
  // Milliseconds: a second sandbox may be writing to the same file.
  const sql = new DatabaseSync(file, { timeout: 2000 });
  // The shapes of records have changed since this file was written: begin anew.
  const version = 5;
  const stored = (sql.prepare('pragma user_version').get() as { user_version: number }).user_version;
  if (stored !== version) sql.exec(`drop table if exists record; pragma user_version = ${version}`);
  sql.exec(`
    pragma journal_mode = wal;
    pragma synchronous = off;
    create table if not exists record
      (n integer primary key, kind text not null, id text not null, owner text not null, body text not null, unique (kind, id)) strict;
    create index if not exists record_owner on record (kind, owner);`);
  const get = sql.prepare('select body from record where kind = ? and id = ?');
  const all = sql.prepare('select body from record where kind = ? order by n');
  const owned = sql.prepare('select body from record where kind = ? and owner = ? order by n');
  const put = sql.prepare(`insert into record (kind, id, owner, body) values (?, ?, ?, ?)
    on conflict (kind, id) do update set owner = excluded.owner, body = excluded.body`);
  const drop = sql.prepare('delete from record where kind = ? and id = ?');
  const read = <K extends Kind>(row: unknown) => JSON.parse((row as { body: string }).body) as Records[K];
  return {
    get<K extends Kind>(kind: K, id: string | undefined): Records[K] | undefined {
      const row = id === undefined ? undefined : get.get(kind, id);
      return row && read<K>(row);
    },
    /** In the order in which they were first stored. */
    all<K extends Kind>(kind: K, owner?: string): Records[K][] {
      return (owner === undefined ? all.all(kind) : owned.all(kind, owner)).map((row) => read<K>(row));
    },
    put<K extends Kind>(kind: K, owner: string, record: Records[K]): Records[K] {
      put.run(kind, record.id, owner, JSON.stringify(record));
      return record;
    },
    drop(kind: Kind, id: string) {
      drop.run(kind, id);
    },
    /** All or nothing, and much faster for many records. */
    together(work: () => void) {
      sql.exec('begin');
      try {
        work();
        sql.exec('commit');
      } catch (error) {
        sql.exec('rollback');
        throw error;
      }
    },
  };
}
export type Db = ReturnType<typeof openDb>;

export const newId = () => randomBytes(12).toString('hex');
