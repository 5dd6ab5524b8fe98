import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

interface Step {
  name: string;
  command: string;
  /** Reads the counts out of the runner's report; a step without one counts as a single test. */
  counts?: { file: string; read: (report: Report) => [passed: number, failed: number] };
}

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  stats: { expected: number; flaky: number; unexpected: number };
}

const root = join(__dirname, '..');
const flowsReport = 'test-results/flows.json';

function jestStep(name: string, file: string, command: string): Step {
  const report = `test-results/${file}.json`;
  return {
    name,
    command: `${command} --json --outputFile=${report}`,
    counts: { file: report, read: (counted) => [counted.numPassedTests, counted.numFailedTests] },
  };
}

/** Everything that CI runs: first these side by side, each printing when it ends, then the flows against the build. */
const first: Step[] = [
  { name: 'Types, lint, format', command: 'npm run check --silent' },
  jestStep('Rules', 'rules', 'jest --maxWorkers=3'),
  jestStep('Screens on Android', 'android', 'jest -c phones/jest.config.js'),
  jestStep('Screens on iPhones', 'ios', 'PHONE=ios jest -c phones/jest.config.js'),
  {
    name: 'Browser, Android and iOS bundles',
    command: 'expo export --max-workers 4 && tsx scripts/finishWebBuild.ts',
  },
];
const flows: Step = {
  name: 'Flows in the browser',
  command: 'npm run flows:built --silent',
  counts: { file: flowsReport, read: ({ stats }) => [stats.expected + stats.flaky, stats.unexpected] },
};

async function run({ name, command, counts }: Step): Promise<[passed: number, failed: number]> {
  const started = Date.now();
  const output: Buffer[] = [];
  const env = { ...process.env, CI: 'true', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const step = spawn(command, { cwd: root, env, shell: true, stdio: ['ignore', 'pipe', 'pipe'] });
  step.stdout.on('data', (part) => output.push(part));
  step.stderr.on('data', (part) => output.push(part));
  const code = await new Promise<number | null>((done) => step.on('close', done));
  const seconds = Math.round((Date.now() - started) / 1000);
  console.log(
    `\n== ${name}: ${code === 0 ? 'passed' : 'FAILED'} after ${seconds} s\n${Buffer.concat(output)}`,
  );
  if (!counts) return code === 0 ? [1, 0] : [0, 1];
  try {
    const [passed, failed] = counts.read(JSON.parse(readFileSync(join(root, counts.file), 'utf8')));
    return [passed, code === 0 ? failed : Math.max(failed, 1)];
  } catch {
    return [0, 1];
  }
}

async function main(): Promise<void> {
  for (const folder of ['test-results', 'dist']) rmSync(join(root, folder), { recursive: true, force: true });
  mkdirSync(join(root, 'test-results'));
  const counts = await Promise.all(first.map(run));
  if (existsSync(join(root, 'dist/keeper.js'))) counts.push(await run(flows));
  else console.log('\n== Flows in the browser: not run, the client was not built');
  const passed = counts.reduce((sum, [good]) => sum + good, 0);
  const failed = counts.reduce((sum, [, bad]) => sum + bad, 0);
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exit(failed === 0 && passed > 0 ? 0 : 1);
}

main();
