const expo = require('eslint-config-expo/flat');

const ban = (name, importNames, message) => ({ name, importNames, message });

module.exports = [
  ...expo,
  {
    ignores: ['node_modules/**', 'dist/**', 'assets/**', 'public/**', '.cache/**', '.expo/**', 'android/**', 'ios/**'],
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            ban(
              'react-native',
              ['Text', 'TextInput'],
              'Use BaseText or BaseTextInput: they set the font and ignore the font size of the phone.',
            ),
            ban('react-native', ['Platform'], 'Use isIos, isAndroid or isBrowser from @/platform/phone.'),
            ban(
              'react-native',
              ['Alert', 'Linking', 'AppState'],
              'Use the functions in @/platform: they also work in a browser.',
            ),
          ],
        },
      ],
    },
  },
  {
    files: ['app/platform/**', 'app/kit/BaseText.tsx'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    files: ['**/*.{ts,tsx,js,mjs}'],
    rules: {
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'import/no-named-as-default-member': 'off',
      // A constant object and the type of its values may share a name, such as `FilterType`.
      '@typescript-eslint/no-redeclare': 'off',
      '@typescript-eslint/no-require-imports': 'off',
      'no-restricted-syntax': [
        'error',
        {
          selector: ':matches(JSXSpreadAttribute, SpreadElement) > :matches(ObjectExpression, ArrayExpression)',
          message: 'Write the fields out one by one: TypeScript does not report a wrong name in a spread object.',
        },
        {
          selector: 'JSXOpeningElement[name.name="TouchableOpacity"] > JSXAttribute[name.name="role"]',
          message: 'TouchableOpacity ignores `role` on a phone. Use `accessibilityRole`.',
        },
      ],
    },
  },
];
