// Opens every place of the app in its iOS and Android bundles, without a phone, and says what throws there: each kind of
// user in a process of its own (walk.ts), on a phone whose native side are stand-ins (phone.js). What it cannot see is
// whatever is native: layout, gestures, animations, the keyboard, and modules that refuse. Live prices are silent.
//
//   npm run phones                                                            builds the bundles when something changed
//   node phones/run.ts --platform ios --person mara --only CoinView --presses 10       looks closer, at the last bundles
import { execFile, fork } from 'node:child_process';
import { globSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { people } from './places.ts';

/** What one walk is told. */
export interface Walk {
  platform: string;
  person: string;
  bundle: string;
  only?: string[];
  /** How many buttons of each place. */
  presses: number;
}
/** What it says: where it is, and what went wrong there. */
export interface Message {
  place: string;
  pressed?: string;
  error?: string;
}

const { values: options } = parseArgs({
  options: {
    platform: { type: 'string', multiple: true, default: ['ios', 'android'] },
    person: { type: 'string', multiple: true, default: Object.keys(people) },
    only: { type: 'string', multiple: true },
    presses: { type: 'string', default: '3' },
  },
});

const bundles = options.platform.map((platform) => {
  const [bundle] = globSync(`dist-phones/_expo/static/js/${platform}/*.js`);
  if (!bundle) throw new Error(`There is no bundle for ${platform}: "npm run phones" makes it`);
  return { platform, bundle };
});

let opened = 0;
const faults = new Set<string>();

/** Says each fault once: a place is opened anew after presses, and by each person. */
function tellFault(fault: string, person = 'anybody') {
  if (!faults.has(fault)) console.log(`${fault} (as ${person})`);
  faults.add(fault);
}
const tell = ({ platform, person }: Walk, { place, pressed, error }: Message) =>
  tellFault(`${platform}, ${place}${pressed === undefined ? '' : `, pressed "${pressed}"`}: ${error}`, person);

const compilers: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };

/** The phones' engine cannot read all that Node can: its own compiler says so. It would replace /dev/null by a file. */
const compile = ({ platform, bundle }: (typeof bundles)[number]) =>
  new Promise<void>((end) => {
    const compiler = `node_modules/hermes-compiler/hermesc/${compilers[process.platform] ?? 'linux64-bin'}/hermesc`;
    execFile(compiler, ['-O0', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle], (error, _output, told) => {
      if (error) tellFault(`${platform}: the phones' engine cannot read the bundle: ${told || error.message}`);
      end();
    });
  });

/** No place takes this long, on any machine: the app hangs. */
const patience = 300_000;

const start = (walk: Walk) =>
  new Promise<void>((end) => {
    const child = fork(`${import.meta.dirname}/walk.ts`, [JSON.stringify(walk)]);
    let place = 'Start';
    const hang = () => {
      tell(walk, { place, error: 'The app hangs' });
      child.kill('SIGKILL');
    };
    let alarm = setTimeout(hang, patience);
    child.on('message', (message: Message) => {
      clearTimeout(alarm);
      alarm = setTimeout(hang, patience);
      if (message.error) return tell(walk, message);
      place = message.place;
      opened++;
    });
    child.on('exit', (code) => {
      clearTimeout(alarm);
      if (code) tell(walk, { place, error: 'The walk ended by itself' });
      end();
    });
  });

const waiting = [
  ...bundles.map((one) => () => compile(one)),
  ...options.person.flatMap((person) =>
    bundles.map((one) => () => start({ ...one, person, only: options.only, presses: Number(options.presses) })),
  ),
];
const work = async () => {
  for (let next = waiting.shift(); next; next = waiting.shift()) await next();
};
await Promise.all(Array.from({ length: availableParallelism() }, work));
console.log(`${opened} places opened, ${faults.size} faults`);
if (faults.size) process.exitCode = 1;
