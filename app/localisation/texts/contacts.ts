/** Where partners answer questions, as the texts of every language say it. None of these reaches anyone yet. */
export const contacts = {
  zidPhone: '0000 0000',
  zidEmail: 'green-points@zid.example',
  vuzEmail: 'green-points@vuz.example',
  kolvPlusHotline: '0000 0000',
  kolvPlusTerms: 'https://kolv-plus.example/terms',
};
