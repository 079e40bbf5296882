/**
 * Words four soil moisture statuses in English, Hindi and Marathi and flattens them into one
 * lookup for a single language. Each status holds a pair, its short name first and its advice
 * second, and `moistureLabels` relies on that order when it takes the pair apart.
 */
type Texts = Record<string, string>

/** How moist the soil is and what to do about it, as the service words it: by status, and by the advice for it. */
const wording: Record<string, [status: Texts, advice: Texts]> = {
  WET: [
    { en: 'Too wet', hi: 'बहुत गीली', mr: 'खूप ओली' },
    {
      en: 'The soil is too wet. Let it dry before you irrigate again.',
      hi: 'मिट्टी बहुत गीली है। दोबारा सिंचाई से पहले उसे सूखने दें।',
      mr: 'जमीन खूप ओली आहे. पुन्हा सिंचन करण्यापूर्वी ती वाळू द्या.',
    },
  ],
  MOIST: [
    { en: 'Ideal', hi: 'सही नमी', mr: 'योग्य ओलावा' },
    {
      en: 'The soil is moist enough. No irrigation is needed today.',
      hi: 'मिट्टी में पर्याप्त नमी है। आज सिंचाई की ज़रूरत नहीं है।',
      mr: 'जमिनीत पुरेसा ओलावा आहे. आज सिंचनाची गरज नाही.',
    },
  ],
  DRY: [
    { en: 'Dry', hi: 'सूखी', mr: 'कोरडी' },
    {
      en: 'The soil is getting dry. Irrigate today.',
      hi: 'मिट्टी सूख रही है। आज सिंचाई करें।',
      mr: 'जमीन कोरडी होत आहे. आज सिंचन करा.',
    },
  ],
  VERY_DRY: [
    { en: 'Much too dry', hi: 'बहुत ज़्यादा सूखी', mr: 'अतिशय कोरडी' },
    {
      en: 'The soil is much too dry. Irrigate as soon as you can.',
      hi: 'मिट्टी बहुत ज़्यादा सूखी है। जल्द से जल्द सिंचाई करें।',
      mr: 'जमीन अतिशय कोरडी आहे. लवकरात लवकर सिंचन करा.',
    },
  ],
}

/**
 * For `hi`, DRY gives the keys `DRY` and `ADVICE_DRY`, both in Hindi. For a language that the
 * table lacks, the status names are left out but the advice falls back to English, so each status
 * must keep an `en` advice.
 */
export const moistureLabels = (language: string) =>
  Object.fromEntries(
    Object.entries(wording).flatMap(([status, [name, advice]]) => [
      ...(name[language] ? [[status, name[language]]] : []),
      [`ADVICE_${status}`, advice[language] ?? advice.en!],
    ]),
  )
