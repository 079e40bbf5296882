/*
 * Holds the names of the growing seasons in all languages and makes a Family of them. The English
 * name is both the key of a row and its first text, and SEASONS is exported as well, so other code
 * can look a season up by that name.
 */
import { fromRows, type Row } from './table.ts'

/** When a crop is grown, by the English names that growers' regions have for it. */
export const SEASONS: Record<string, Row> = {
  Annual: ['Annual', 'सालाना', 'वार्षिक', 'ವಾರ್ಷಿಕ', 'ஆண்டுப் பருவம்', 'వార్షికం', 'વાર્ષિક'],
  'Ambe Bahar': ['Ambe Bahar', 'अंबे बहार', 'आंबे बहार', 'ಅಂಬೆ ಬಹಾರ್', 'அம்பே பஹார்', 'అంబే బహార్', 'અંબે બહાર'],
  'Back pruning': [
    'Back pruning',
    'पीछे की छँटाई',
    'खरड छाटणी',
    'ಮುಂಗಾರು ಸವರುವಿಕೆ',
    'பின் கவாத்து',
    'వెనుక కత్తిరింపు',
    'પાછલી છાંટણી',
  ],
  'Forward pruning': [
    'Forward pruning',
    'आगे की छँटाई',
    'गोडी छाटणी',
    'ಹಿಂಗಾರು ಸವರುವಿಕೆ',
    'முன் கவாத்து',
    'ముందు కత్తిరింపు',
    'આગલી છાંટણી',
  ],
  'Hasta Bahar': ['Hasta Bahar', 'हस्त बहार', 'हस्त बहार', 'ಹಸ್ತ ಬಹಾರ್', 'ஹஸ்த பஹார்', 'హస్త బహార్', 'હસ્ત બહાર'],
  'Kande Bahar': ['Kande Bahar', 'कांदे बहार', 'कांदे बाग', 'ಕಾಂದೆ ಬಹಾರ್', 'காந்தே பஹார்', 'కాందే బహార్', 'કાંદે બહાર'],
  Kharif: ['Kharif', 'खरीफ', 'खरीप', 'ಮುಂಗಾರು', 'காரிஃப்', 'ఖరీఫ్', 'ખરીફ'],
  'Late kharif': ['Late kharif', 'पछेती खरीफ', 'रांगडा', 'ತಡ ಮುಂಗಾರು', 'பின் காரிஃப்', 'ఆలస్య ఖరీఫ్', 'મોડી ખરીફ'],
  'Mrig Bahar': ['Mrig Bahar', 'मृग बहार', 'मृग बहार', 'ಮೃಗ ಬಹಾರ್', 'மிருக பஹார்', 'మృగ బహార్', 'મૃગ બહાર'],
  Rabi: ['Rabi', 'रबी', 'रब्बी', 'ಹಿಂಗಾರು', 'ராபி', 'రబీ', 'રવી'],
  Spring: ['Spring', 'वसंत', 'वसंत', 'ವಸಂತ', 'வசந்தம்', 'వసంతం', 'વસંત'],
  Summer: ['Summer', 'गर्मी', 'उन्हाळी', 'ಬೇಸಿಗೆ', 'கோடை', 'వేసవి', 'ઉનાળુ'],
}

/**
 * The keys of the texts have underscores where the names have spaces, and keep their capitals:
 * 'Late kharif' becomes `crop_season_management_season_name_Late_kharif`. The rows themselves are
 * passed on unchanged.
 */
export const seasons = fromRows(
  'crop_season_management_season_name_',
  Object.fromEntries(Object.entries(SEASONS).map(([name, row]) => [name.replaceAll(' ', '_'), row])),
)
