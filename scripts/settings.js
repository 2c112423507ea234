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

/** What is wrong with the settings of a build, one sentence each. */
function settingProblems(env) {
  const problems = [];
  const environment = env.EXPO_PUBLIC_ENVIRONMENT;
  // The app would take a misspelt name for development.
  if (environment && !/^(DEV[234]?|QA|PREPROD[23567]?|PROD)$/.test(environment))
    problems.push(`EXPO_PUBLIC_ENVIRONMENT names no environment: ${environment}`);

  let hosts;
  try {
    hosts = JSON.parse(env.EXPO_PUBLIC_HOSTS || '{}');
  } catch {
    problems.push('EXPO_PUBLIC_HOSTS is not valid JSON');
  }
  if (environment !== 'PROD') return problems;

  // Other environments fall back to the local back end for what is missing here.
  const missing = SERVERS.filter(kind => !/^(https|wss):\/\/./.test(hosts?.PROD?.[kind]));
  if (missing.length)
    problems.push(`EXPO_PUBLIC_HOSTS lacks https addresses under "PROD" for: ${missing.join(', ')}`);
  const needed = [
    'EXPO_PUBLIC_MAP_STYLE',
    'EXPO_PUBLIC_MAP_SERVICE',
    'EXPO_PUBLIC_PLACE_SERVICE',
    env.EXPO_PUBLIC_EVENT_KEY && 'EXPO_PUBLIC_EVENT_SERVICE',
    env.EXPO_PUBLIC_ATTRIBUTION_KEY && 'EXPO_PUBLIC_APP_STORE_ID',
  ];
  return [...problems, ...needed.filter(name => name && !env[name]).map(name => `${name} is not set`)];
}

/** Fails the build, with all that is wrong or missing. */
function checkSettings(env) {
  const problems = settingProblems(env);
  if (problems.length)
    throw new Error(['The settings of this build are incomplete:', ...problems].join('\n- '));
}

module.exports = { SERVERS, checkSettings };
