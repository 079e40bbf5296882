/*
 * Supplies the wording of irrigation advice as a flat map from message id to text, for one
 * language at a time. On each call irrigationTextsIn walks the built-in table and takes, for each
 * id, the text that textSent finds, else the built-in one of that language, else the English one.
 * Only null or undefined moves it on to the next choice, so an empty text would be kept. The
 * values marked by at signs are still in the result, and whoever shows a text has to fill them in.
 */
import { textSent } from '../knowledge/parses'

/**
 * Goes into the textSent lookup with the message id and the language, so whatever stores texts for
 * these messages has to use the same name. For a language outside the table, say 'pa', with
 * nothing sent, the choice ends at English. Each id therefore needs an 'en' entry: the non-null
 * assertion there promises one without checking.
 */
export const IRRIGATION_TEXTS = 'irrigation-texts'

/** Irrigation advice by message id, as the service words it: an at sign marks a value. */
export const irrigationTexts: Record<string, Record<string, string>> = {
  irrigation_advice_irrigate: {
    en: 'Irrigate with @cropwater litres per plant around @time.',
    hi: '@time बजे के आसपास प्रति पौधा @cropwater लीटर पानी दें।',
    mr: '@time च्या सुमारास प्रत्येक झाडाला @cropwater लिटर पाणी द्या.',
    kn: '@time ಸುಮಾರಿಗೆ ಪ್ರತಿ ಗಿಡಕ್ಕೆ @cropwater ಲೀಟರ್ ನೀರು ಕೊಡಿ.',
    ta: '@time அளவில் ஒரு செடிக்கு @cropwater லிட்டர் நீர் விடவும்.',
    te: '@time ప్రాంతంలో ఒక్కో మొక్కకు @cropwater లీటర్ల నీరు పెట్టండి.',
    gu: '@time ની આસપાસ દરેક છોડને @cropwater લિટર પાણી આપો.',
  },
  irrigation_advice_amount: {
    en: 'Irrigate with @cropwater litres per plant.',
    hi: 'प्रति पौधा @cropwater लीटर पानी दें।',
    mr: 'प्रत्येक झाडाला @cropwater लिटर पाणी द्या.',
    kn: 'ಪ್ರತಿ ಗಿಡಕ್ಕೆ @cropwater ಲೀಟರ್ ನೀರು ಕೊಡಿ.',
    ta: 'ஒரு செடிக்கு @cropwater லிட்டர் நீர் விடவும்.',
    te: 'ఒక్కో మొక్కకు @cropwater లీటర్ల నీరు పెట్టండి.',
    gu: 'દરેક છોડને @cropwater લિટર પાણી આપો.',
  },
  irrigation_advice_not_needed: {
    en: 'The soil is moist enough. No irrigation is needed today.',
    hi: 'मिट्टी में पर्याप्त नमी है। आज सिंचाई की ज़रूरत नहीं है।',
    mr: 'जमिनीत पुरेसा ओलावा आहे. आज सिंचनाची गरज नाही.',
    kn: 'ಮಣ್ಣಿನಲ್ಲಿ ಸಾಕಷ್ಟು ತೇವ ಇದೆ. ಇಂದು ನೀರು ಬೇಡ.',
    ta: 'மண்ணில் போதுமான ஈரம் உள்ளது. இன்று பாசனம் தேவையில்லை.',
    te: 'నేలలో తగినంత తేమ ఉంది. ఈ రోజు నీరు అవసరం లేదు.',
    gu: 'જમીનમાં પૂરતો ભેજ છે. આજે સિંચાઈની જરૂર નથી.',
  },
  irrigation_advice_too_wet: {
    en: 'The soil is too wet. Let it dry before you irrigate again.',
    hi: 'मिट्टी बहुत गीली है। दोबारा सिंचाई से पहले उसे सूखने दें।',
    mr: 'जमीन खूप ओली आहे. पुन्हा सिंचन करण्यापूर्वी ती वाळू द्या.',
    kn: 'ಮಣ್ಣು ತುಂಬಾ ಒದ್ದೆಯಾಗಿದೆ. ಮತ್ತೆ ನೀರು ಕೊಡುವ ಮೊದಲು ಒಣಗಲು ಬಿಡಿ.',
    ta: 'மண் மிகவும் ஈரமாக உள்ளது. மீண்டும் நீர் விடும் முன் காய விடவும்.',
    te: 'నేల బాగా తడిగా ఉంది. మళ్లీ నీరు పెట్టే ముందు ఆరనివ్వండి.',
    gu: 'જમીન બહુ ભીની છે. ફરી સિંચાઈ કરતાં પહેલાં સુકાવા દો.',
  },
  irrigation_alert: {
    en: 'Irrigate @plotName, @farmName with @cropwater litres per plant around @time.',
    hi: '@time बजे के आसपास @plotName, @farmName पर प्रति पौधा @cropwater लीटर पानी दें।',
    mr: '@time च्या सुमारास @plotName, @farmName वर प्रत्येक झाडाला @cropwater लिटर पाणी द्या.',
    kn: '@time ಸುಮಾರಿಗೆ @plotName, @farmName ನಲ್ಲಿ ಪ್ರತಿ ಗಿಡಕ್ಕೆ @cropwater ಲೀಟರ್ ನೀರು ಕೊಡಿ.',
    ta: '@time அளவில் @plotName, @farmName இல் ஒரு செடிக்கு @cropwater லிட்டர் நீர் விடவும்.',
    te: '@time ప్రాంతంలో @plotName, @farmName లో ఒక్కో మొక్కకు @cropwater లీటర్ల నీరు పెట్టండి.',
    gu: '@time ની આસપાસ @plotName, @farmName પર દરેક છોડને @cropwater લિટર પાણી આપો.',
  },
}

/** In one language, with what staff have sent over the rest. */
export const irrigationTextsIn = (language = 'en') =>
  Object.fromEntries(
    Object.entries(irrigationTexts).map(([id, texts]) => [
      id,
      textSent(IRRIGATION_TEXTS, id, language) ?? texts[language] ?? texts.en!,
    ]),
  )
