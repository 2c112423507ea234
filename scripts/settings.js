/** The kinds of server in `src/services/address.ts`. */
const SERVERS = [
  'api',
  'file',
  'web',
  'auctionWeb',
  'masterPlanWeb',
  'deepLink',
  'identity',
  'cardPayment',
  'auctionPayment',
  'masterPlanPayment',
  'socket',
  'content',
];

const environmentOf = env => env.EXPO_PUBLIC_ENVIRONMENT || 'DEV4';

/** What is wrong with the settings of a build, one sentence each. */
function settingProblems(env) {
  const problems = [];
  const environment = environmentOf(env);
  // The app would take a misspelt name for development.
  if (!/^(DEV[234]?|QA|PREPROD[23567]?|PROD)$/.test(environment))
    problems.push(`EXPO_PUBLIC_ENVIRONMENT names no environment: ${environment}`);

  const read = name => {
    try {
      return JSON.parse(env[name] || '{}');
    } catch {
      problems.push(`${name} is not valid JSON`);
    }
  };
  const hosts = read('EXPO_PUBLIC_HOSTS');
  read('EXPO_PUBLIC_CODES');
  read('EXPO_PUBLIC_FLAGS');
  // Other environments fall back to the local back end for what is missing here. But a build from Expo's service is for
  // phones elsewhere, and unless it is told where that back end is, each of them would look for it on itself.
  const isAlone = env.EAS_BUILD && !env.EXPO_PUBLIC_BACK_END;
  if (environment !== 'PROD' && !isAlone) return problems;

  const missing = SERVERS.filter(kind => !/^(https|wss):\/\/./.test(hosts?.[environment]?.[kind]));
  if (missing.length)
    problems.push(
      `EXPO_PUBLIC_HOSTS lacks https addresses under "${environment}" for: ${missing.join(', ')}`,
    );
  const needed = [
    'EXPO_PUBLIC_MAP_STYLE',
    'EXPO_PUBLIC_MAP_SERVICE',
    'EXPO_PUBLIC_PLACE_SERVICE',
    env.EXPO_PUBLIC_EVENT_KEY && 'EXPO_PUBLIC_EVENT_SERVICE',
    env.EXPO_PUBLIC_ATTRIBUTION_KEY && 'EXPO_PUBLIC_APP_STORE_ID',
  ];
  problems.push(...needed.filter(name => name && !env[name]).map(name => `${name} is not set`));
  if (problems.length && environment !== 'PROD')
    problems.push('or set EXPO_PUBLIC_BACK_END, which answers for all that is left out');
  return problems;
}

/** Whether a build reaches the local back end by plain http, which phones forbid unless they are told. */
function usesPlainHttp(env) {
  const environment = environmentOf(env);
  if (environment === 'PROD') return false;
  const { api } = JSON.parse(env.EXPO_PUBLIC_HOSTS || '{}')[environment] ?? {};
  return (env.EXPO_PUBLIC_BACK_END || api || 'http:').startsWith('http:');
}

/** Fails the build, with all that is wrong or missing. */
function checkSettings(env) {
  const problems = settingProblems(env);
  if (problems.length)
    throw new Error(['The settings of this build are incomplete:', ...problems].join('\n- '));
}

module.exports = { SERVERS, checkSettings, usesPlainHttp };
