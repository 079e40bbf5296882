/** Irrigation advice by message id, as the service words it: an at sign marks a value. */
export const irrigationTexts: Record<string, Record<string, string>> = {
  irrigation_advice_irrigate: {
    en: 'Irrigate with @cropwater litres per plant around @time.',
    hi: '@time बजे के आसपास प्रति पौधा @cropwater लीटर पानी दें।',
    mr: '@time च्या सुमारास प्रत्येक झाडाला @cropwater लिटर पाणी द्या.',
  },
  irrigation_advice_light: {
    en: 'A light irrigation of @cropwater litres per plant is enough.',
    hi: 'प्रति पौधा @cropwater लीटर की हल्की सिंचाई काफ़ी है।',
    mr: 'प्रत्येक झाडाला @cropwater लिटरचे हलके सिंचन पुरेसे आहे.',
  },
  irrigation_advice_not_needed: {
    en: 'The soil is moist enough. No irrigation is needed today.',
    hi: 'मिट्टी में पर्याप्त नमी है। आज सिंचाई की ज़रूरत नहीं है।',
    mr: 'जमिनीत पुरेसा ओलावा आहे. आज सिंचनाची गरज नाही.',
  },
  irrigation_advice_too_wet: {
    en: 'The soil is too wet. Let it dry before you irrigate again.',
    hi: 'मिट्टी बहुत गीली है। दोबारा सिंचाई से पहले उसे सूखने दें।',
    mr: 'जमीन खूप ओली आहे. पुन्हा सिंचन करण्यापूर्वी ती वाळू द्या.',
  },
  irrigation_alert: {
    en: 'Irrigate @plotName, @farmName with @cropwater litres per plant around @time.',
    hi: '@time बजे के आसपास @plotName, @farmName पर प्रति पौधा @cropwater लीटर पानी दें।',
    mr: '@time च्या सुमारास @plotName, @farmName वर प्रत्येक झाडाला @cropwater लिटर पाणी द्या.',
  },
}
