// Checks that imports only go down through the layers and never form a cycle (see ARCHITECTURE.md).

/** The app shell and the features. Each may import from those after it in this list, and never from those before it. */
const features = [
  'shell',
  'home',
  'account',
  'community',
  'missions',
  'scanner',
  'barcode',
  'rewards',
  'points',
  'steps',
  'discovery',
  'campaigns',
  'onboarding',
];
const feature = `^app/(${features.join('|')})`;

const forbid = (name, from, to) => ({
  name,
  severity: 'error',
  from: { path: from, pathNot: '\\.test\\.tsx?$' },
  to: { path: to },
});

module.exports = {
  forbidden: [
    ...features
      .slice(1)
      .map((name, index) =>
        forbid(`${name}-imports-upwards`, `^app/${name}/`, `^app/(${features.slice(0, index + 1).join('|')})/`),
      ),
    {
      name: 'no-import-cycles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    forbid('platform-imports-only-platform', '^app/platform/', '^app/(?!platform/)'),
    forbid('core-imports-no-feature', '^app/(core|localisation)/', `${feature}/|^app/kit/`),
    forbid('kit-imports-no-feature', '^app/kit/', `${feature}/`),
    // Records may import the theme, because they contain colours.
    forbid(
      'records-and-services-import-no-upper-layer',
      `${feature}/(records|services)`,
      `${feature}/(models|flows|components|screens)|^app/kit/(?!look/(theme|colours))`,
    ),
    forbid(
      'models-and-flows-import-no-components',
      `${feature}/(models|flows)`,
      `${feature}/(components|screens)|^app/kit/`,
    ),
    forbid('components-import-no-screens', `${feature}/components/`, `${feature}/screens/`),
    {
      name: 'models-do-not-import-each-other',
      severity: 'error',
      from: { path: `^app/([^/]+)/models/([^/.]+)`, pathNot: '\\.test\\.tsx?$' },
      to: { path: `${feature}/models/`, pathNot: '^app/$1/models/$2', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'screens-do-not-import-each-other',
      severity: 'error',
      from: { path: `${feature}/screens/`, pathNot: '\\.test\\.tsx?$' },
      to: { path: `${feature}/screens/` },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '^(assets|dist)/' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.js', '.json'] },
  },
};
