// Checks that imports only go down through the layers and never form a circle (see ARCHITECTURE.md).
const rooms =
  'account|campaigns|discovery|scanner|barcode|missions|points|rewards|home|steps|onboarding|community|shell';
const room = `^app/(${rooms})`;
/** A feature may import from those after it in this list, and never from those before it. */
const order =
  'shell home account community missions scanner barcode rewards points steps discovery campaigns onboarding'.split(
    ' ',
  );

const notUp = (name, from, to) => ({
  name,
  severity: 'error',
  from: { path: from, pathNot: '\\.test\\.tsx?$' },
  to: { path: to },
});

module.exports = {
  forbidden: [
    ...order
      .slice(1)
      .map((name, index) =>
        notUp(`${name}-borrows-downwards`, `^app/${name}/`, `^app/(${order.slice(0, index + 1).join('|')})/`),
      ),
    {
      name: 'no-circles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    notUp('platform-is-the-bottom', '^app/platform/', '^app/(?!platform/)'),
    notUp('core-knows-no-room', '^app/(core|localisation)/', `${room}/|^app/kit/`),
    notUp('kit-knows-no-room', '^app/kit/', `${room}/`),
    // Records may import the theme, because they contain colours.
    notUp(
      'records-and-services-look-down',
      `${room}/(records|services)`,
      `${room}/(models|flows|components|screens)|^app/kit/(?!look/(theme|colours))`,
    ),
    notUp('models-and-flows-draw-nothing', `${room}/(models|flows)`, `${room}/(components|screens)|^app/kit/`),
    notUp('components-open-no-screen', `${room}/components/`, `${room}/screens/`),
    {
      name: 'models-talk-by-actions',
      severity: 'error',
      from: { path: `^app/([^/]+)/models/([^/.]+)`, pathNot: '\\.test\\.tsx?$' },
      to: { path: `${room}/models/`, pathNot: '^app/$1/models/$2', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'screens-open-each-other-by-name',
      severity: 'error',
      from: { path: `${room}/screens/`, pathNot: '\\.test\\.tsx?$' },
      to: { path: `${room}/screens/` },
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
