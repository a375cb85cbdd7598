// Drawn by scripts/pictures.mjs.
import chart from '../../images/Chart.png';
import facebook from '../../images/Facebook.png';
import lightCopyLink from '../../images/light/CopyLink.png';
import lightMessariLogo from '../../images/light/MessariLogo.png';
import lightOverflowCircle from '../../images/light/OverflowCircle.png';
import lightPortfolioSummaryBackgroundImage from '../../images/light/PortfolioSummaryBackgroundImage.png';
import lightTelegramLogo from '../../images/light/telegram_logo.png';
import messariMark from '../../images/MessariMark.png';
import nightCopyLink from '../../images/night/CopyLink.png';
import nightMessariLogo from '../../images/night/MessariLogo.png';
import nightOverflowCircle from '../../images/night/OverflowCircle.png';
import nightPortfolioSummaryBackgroundImage from '../../images/night/PortfolioSummaryBackgroundImage.png';
import nightTelegramLogo from '../../images/night/telegram_logo.png';
import blackCoin0 from '../../images/PlaceholderCoinLogos/0-Black.png';
import whiteCoin0 from '../../images/PlaceholderCoinLogos/0-White.png';
import blackCoin1 from '../../images/PlaceholderCoinLogos/1-Black.png';
import whiteCoin1 from '../../images/PlaceholderCoinLogos/1-White.png';
import blackCoin2 from '../../images/PlaceholderCoinLogos/2-Black.png';
import whiteCoin2 from '../../images/PlaceholderCoinLogos/2-White.png';
import blackCoin3 from '../../images/PlaceholderCoinLogos/3-Black.png';
import whiteCoin3 from '../../images/PlaceholderCoinLogos/3-White.png';
import blackCoin4 from '../../images/PlaceholderCoinLogos/4-Black.png';
import whiteCoin4 from '../../images/PlaceholderCoinLogos/4-White.png';
import blackCoin5 from '../../images/PlaceholderCoinLogos/5-Black.png';
import whiteCoin5 from '../../images/PlaceholderCoinLogos/5-White.png';
import blackCoin6 from '../../images/PlaceholderCoinLogos/6-Black.png';
import whiteCoin6 from '../../images/PlaceholderCoinLogos/6-White.png';
import blackCoin7 from '../../images/PlaceholderCoinLogos/7-Black.png';
import whiteCoin7 from '../../images/PlaceholderCoinLogos/7-White.png';
import blackCoin8 from '../../images/PlaceholderCoinLogos/8-Black.png';
import whiteCoin8 from '../../images/PlaceholderCoinLogos/8-White.png';
import blackCoin9 from '../../images/PlaceholderCoinLogos/9-Black.png';
import whiteCoin9 from '../../images/PlaceholderCoinLogos/9-White.png';
import blackCoinA from '../../images/PlaceholderCoinLogos/A-Black.png';
import whiteCoinA from '../../images/PlaceholderCoinLogos/A-White.png';
import blackCoinB from '../../images/PlaceholderCoinLogos/B-Black.png';
import whiteCoinB from '../../images/PlaceholderCoinLogos/B-White.png';
import blackCoinC from '../../images/PlaceholderCoinLogos/C-Black.png';
import whiteCoinC from '../../images/PlaceholderCoinLogos/C-White.png';
import blackCoinD from '../../images/PlaceholderCoinLogos/D-Black.png';
import whiteCoinD from '../../images/PlaceholderCoinLogos/D-White.png';
import blackCoinE from '../../images/PlaceholderCoinLogos/E-Black.png';
import whiteCoinE from '../../images/PlaceholderCoinLogos/E-White.png';
import blackCoinF from '../../images/PlaceholderCoinLogos/F-Black.png';
import whiteCoinF from '../../images/PlaceholderCoinLogos/F-White.png';
import blackCoinG from '../../images/PlaceholderCoinLogos/G-Black.png';
import whiteCoinG from '../../images/PlaceholderCoinLogos/G-White.png';
import blackCoinH from '../../images/PlaceholderCoinLogos/H-Black.png';
import whiteCoinH from '../../images/PlaceholderCoinLogos/H-White.png';
import blackCoinI from '../../images/PlaceholderCoinLogos/I-Black.png';
import whiteCoinI from '../../images/PlaceholderCoinLogos/I-White.png';
import blackCoinJ from '../../images/PlaceholderCoinLogos/J-Black.png';
import whiteCoinJ from '../../images/PlaceholderCoinLogos/J-White.png';
import blackCoinK from '../../images/PlaceholderCoinLogos/K-Black.png';
import whiteCoinK from '../../images/PlaceholderCoinLogos/K-White.png';
import blackCoinL from '../../images/PlaceholderCoinLogos/L-Black.png';
import whiteCoinL from '../../images/PlaceholderCoinLogos/L-White.png';
import blackCoinM from '../../images/PlaceholderCoinLogos/M-Black.png';
import whiteCoinM from '../../images/PlaceholderCoinLogos/M-White.png';
import blackCoinN from '../../images/PlaceholderCoinLogos/N-Black.png';
import whiteCoinN from '../../images/PlaceholderCoinLogos/N-White.png';
import blackCoinO from '../../images/PlaceholderCoinLogos/O-Black.png';
import whiteCoinO from '../../images/PlaceholderCoinLogos/O-White.png';
import blackCoinP from '../../images/PlaceholderCoinLogos/P-Black.png';
import whiteCoinP from '../../images/PlaceholderCoinLogos/P-White.png';
import blackCoinQ from '../../images/PlaceholderCoinLogos/Q-Black.png';
import whiteCoinQ from '../../images/PlaceholderCoinLogos/Q-White.png';
import blackCoinR from '../../images/PlaceholderCoinLogos/R-Black.png';
import whiteCoinR from '../../images/PlaceholderCoinLogos/R-White.png';
import blackCoinS from '../../images/PlaceholderCoinLogos/S-Black.png';
import whiteCoinS from '../../images/PlaceholderCoinLogos/S-White.png';
import blackCoinT from '../../images/PlaceholderCoinLogos/T-Black.png';
import whiteCoinT from '../../images/PlaceholderCoinLogos/T-White.png';
import blackCoinU from '../../images/PlaceholderCoinLogos/U-Black.png';
import whiteCoinU from '../../images/PlaceholderCoinLogos/U-White.png';
import blackCoinV from '../../images/PlaceholderCoinLogos/V-Black.png';
import whiteCoinV from '../../images/PlaceholderCoinLogos/V-White.png';
import blackCoinW from '../../images/PlaceholderCoinLogos/W-Black.png';
import whiteCoinW from '../../images/PlaceholderCoinLogos/W-White.png';
import blackCoinX from '../../images/PlaceholderCoinLogos/X-Black.png';
import whiteCoinX from '../../images/PlaceholderCoinLogos/X-White.png';
import blackCoinY from '../../images/PlaceholderCoinLogos/Y-Black.png';
import whiteCoinY from '../../images/PlaceholderCoinLogos/Y-White.png';
import blackCoinZ from '../../images/PlaceholderCoinLogos/Z-Black.png';
import whiteCoinZ from '../../images/PlaceholderCoinLogos/Z-White.png';
import darkExchange0 from '../../images/PlaceholderExchangeLogos/0-darkgrey.png';
import lightExchange0 from '../../images/PlaceholderExchangeLogos/0-lightgrey.png';
import darkExchange1 from '../../images/PlaceholderExchangeLogos/1-darkgrey.png';
import lightExchange1 from '../../images/PlaceholderExchangeLogos/1-lightgrey.png';
import darkExchange2 from '../../images/PlaceholderExchangeLogos/2-darkgrey.png';
import lightExchange2 from '../../images/PlaceholderExchangeLogos/2-lightgrey.png';
import darkExchange3 from '../../images/PlaceholderExchangeLogos/3-darkgrey.png';
import lightExchange3 from '../../images/PlaceholderExchangeLogos/3-lightgrey.png';
import darkExchange4 from '../../images/PlaceholderExchangeLogos/4-darkgrey.png';
import lightExchange4 from '../../images/PlaceholderExchangeLogos/4-lightgrey.png';
import darkExchange5 from '../../images/PlaceholderExchangeLogos/5-darkgrey.png';
import lightExchange5 from '../../images/PlaceholderExchangeLogos/5-lightgrey.png';
import darkExchange6 from '../../images/PlaceholderExchangeLogos/6-darkgrey.png';
import lightExchange6 from '../../images/PlaceholderExchangeLogos/6-lightgrey.png';
import darkExchange7 from '../../images/PlaceholderExchangeLogos/7-darkgrey.png';
import lightExchange7 from '../../images/PlaceholderExchangeLogos/7-lightgrey.png';
import darkExchange8 from '../../images/PlaceholderExchangeLogos/8-darkgrey.png';
import lightExchange8 from '../../images/PlaceholderExchangeLogos/8-lightgrey.png';
import darkExchange9 from '../../images/PlaceholderExchangeLogos/9-darkgrey.png';
import lightExchange9 from '../../images/PlaceholderExchangeLogos/9-lightgrey.png';
import darkExchangeA from '../../images/PlaceholderExchangeLogos/A-darkgrey.png';
import lightExchangeA from '../../images/PlaceholderExchangeLogos/A-lightgrey.png';
import darkExchangeB from '../../images/PlaceholderExchangeLogos/B-darkgrey.png';
import lightExchangeB from '../../images/PlaceholderExchangeLogos/B-lightgrey.png';
import darkExchangeC from '../../images/PlaceholderExchangeLogos/C-darkgrey.png';
import lightExchangeC from '../../images/PlaceholderExchangeLogos/C-lightgrey.png';
import darkExchangeD from '../../images/PlaceholderExchangeLogos/D-darkgrey.png';
import lightExchangeD from '../../images/PlaceholderExchangeLogos/D-lightgrey.png';
import darkExchangeE from '../../images/PlaceholderExchangeLogos/E-darkgrey.png';
import lightExchangeE from '../../images/PlaceholderExchangeLogos/E-lightgrey.png';
import darkExchangeF from '../../images/PlaceholderExchangeLogos/F-darkgrey.png';
import lightExchangeF from '../../images/PlaceholderExchangeLogos/F-lightgrey.png';
import darkExchangeG from '../../images/PlaceholderExchangeLogos/G-darkgrey.png';
import lightExchangeG from '../../images/PlaceholderExchangeLogos/G-lightgrey.png';
import darkExchangeH from '../../images/PlaceholderExchangeLogos/H-darkgrey.png';
import lightExchangeH from '../../images/PlaceholderExchangeLogos/H-lightgrey.png';
import darkExchangeI from '../../images/PlaceholderExchangeLogos/I-darkgrey.png';
import lightExchangeI from '../../images/PlaceholderExchangeLogos/I-lightgrey.png';
import darkExchangeJ from '../../images/PlaceholderExchangeLogos/J-darkgrey.png';
import lightExchangeJ from '../../images/PlaceholderExchangeLogos/J-lightgrey.png';
import darkExchangeK from '../../images/PlaceholderExchangeLogos/K-darkgrey.png';
import lightExchangeK from '../../images/PlaceholderExchangeLogos/K-lightgrey.png';
import darkExchangeL from '../../images/PlaceholderExchangeLogos/L-darkgrey.png';
import lightExchangeL from '../../images/PlaceholderExchangeLogos/L-lightgrey.png';
import darkExchangeM from '../../images/PlaceholderExchangeLogos/M-darkgrey.png';
import lightExchangeM from '../../images/PlaceholderExchangeLogos/M-lightgrey.png';
import darkExchangeN from '../../images/PlaceholderExchangeLogos/N-darkgrey.png';
import lightExchangeN from '../../images/PlaceholderExchangeLogos/N-lightgrey.png';
import darkExchangeO from '../../images/PlaceholderExchangeLogos/O-darkgrey.png';
import lightExchangeO from '../../images/PlaceholderExchangeLogos/O-lightgrey.png';
import darkExchangeP from '../../images/PlaceholderExchangeLogos/P-darkgrey.png';
import lightExchangeP from '../../images/PlaceholderExchangeLogos/P-lightgrey.png';
import darkExchangeQ from '../../images/PlaceholderExchangeLogos/Q-darkgrey.png';
import lightExchangeQ from '../../images/PlaceholderExchangeLogos/Q-lightgrey.png';
import darkExchangeR from '../../images/PlaceholderExchangeLogos/R-darkgrey.png';
import lightExchangeR from '../../images/PlaceholderExchangeLogos/R-lightgrey.png';
import darkExchangeS from '../../images/PlaceholderExchangeLogos/S-darkgrey.png';
import lightExchangeS from '../../images/PlaceholderExchangeLogos/S-lightgrey.png';
import darkExchangeT from '../../images/PlaceholderExchangeLogos/T-darkgrey.png';
import lightExchangeT from '../../images/PlaceholderExchangeLogos/T-lightgrey.png';
import darkExchangeU from '../../images/PlaceholderExchangeLogos/U-darkgrey.png';
import lightExchangeU from '../../images/PlaceholderExchangeLogos/U-lightgrey.png';
import darkExchangeV from '../../images/PlaceholderExchangeLogos/V-darkgrey.png';
import lightExchangeV from '../../images/PlaceholderExchangeLogos/V-lightgrey.png';
import darkExchangeW from '../../images/PlaceholderExchangeLogos/W-darkgrey.png';
import lightExchangeW from '../../images/PlaceholderExchangeLogos/W-lightgrey.png';
import darkExchangeX from '../../images/PlaceholderExchangeLogos/X-darkgrey.png';
import lightExchangeX from '../../images/PlaceholderExchangeLogos/X-lightgrey.png';
import darkExchangeY from '../../images/PlaceholderExchangeLogos/Y-darkgrey.png';
import lightExchangeY from '../../images/PlaceholderExchangeLogos/Y-lightgrey.png';
import darkExchangeZ from '../../images/PlaceholderExchangeLogos/Z-darkgrey.png';
import lightExchangeZ from '../../images/PlaceholderExchangeLogos/Z-lightgrey.png';
import twitter from '../../images/Twitter.png';

/**
 * The table in which ThemedImage looks up a name and then the theme. Every entry has both themes,
 * and a picture that suits both is listed twice, so the lookup needs no special case. Coin
 * placeholders are black for the light theme and white for night: PlaceholderCoinLogoB gives
 * blackCoinB under light and whiteCoinB under night. With exchanges the file names run the other
 * way: light grey for light, dark grey for night. Both sets cover 0 to 9 and A to Z, 10 + 26 = 36
 * pictures each, and their keys must keep the pattern of prefix plus one character, since names
 * are put together from it.
 */
export const pictures = {
  Chart: { light: chart, night: chart },
  Facebook: { light: facebook, night: facebook },
  MessariMark: { light: messariMark, night: messariMark },
  Twitter: { light: twitter, night: twitter },
  CopyLink: { light: lightCopyLink, night: nightCopyLink },
  MessariLogo: { light: lightMessariLogo, night: nightMessariLogo },
  OverflowCircle: { light: lightOverflowCircle, night: nightOverflowCircle },
  PortfolioSummaryBackgroundImage: {
    light: lightPortfolioSummaryBackgroundImage,
    night: nightPortfolioSummaryBackgroundImage,
  },
  TelegramLogo: { light: lightTelegramLogo, night: nightTelegramLogo },
  PlaceholderCoinLogo0: { light: blackCoin0, night: whiteCoin0 },
  PlaceholderCoinLogo1: { light: blackCoin1, night: whiteCoin1 },
  PlaceholderCoinLogo2: { light: blackCoin2, night: whiteCoin2 },
  PlaceholderCoinLogo3: { light: blackCoin3, night: whiteCoin3 },
  PlaceholderCoinLogo4: { light: blackCoin4, night: whiteCoin4 },
  PlaceholderCoinLogo5: { light: blackCoin5, night: whiteCoin5 },
  PlaceholderCoinLogo6: { light: blackCoin6, night: whiteCoin6 },
  PlaceholderCoinLogo7: { light: blackCoin7, night: whiteCoin7 },
  PlaceholderCoinLogo8: { light: blackCoin8, night: whiteCoin8 },
  PlaceholderCoinLogo9: { light: blackCoin9, night: whiteCoin9 },
  PlaceholderCoinLogoA: { light: blackCoinA, night: whiteCoinA },
  PlaceholderCoinLogoB: { light: blackCoinB, night: whiteCoinB },
  PlaceholderCoinLogoC: { light: blackCoinC, night: whiteCoinC },
  PlaceholderCoinLogoD: { light: blackCoinD, night: whiteCoinD },
  PlaceholderCoinLogoE: { light: blackCoinE, night: whiteCoinE },
  PlaceholderCoinLogoF: { light: blackCoinF, night: whiteCoinF },
  PlaceholderCoinLogoG: { light: blackCoinG, night: whiteCoinG },
  PlaceholderCoinLogoH: { light: blackCoinH, night: whiteCoinH },
  PlaceholderCoinLogoI: { light: blackCoinI, night: whiteCoinI },
  PlaceholderCoinLogoJ: { light: blackCoinJ, night: whiteCoinJ },
  PlaceholderCoinLogoK: { light: blackCoinK, night: whiteCoinK },
  PlaceholderCoinLogoL: { light: blackCoinL, night: whiteCoinL },
  PlaceholderCoinLogoM: { light: blackCoinM, night: whiteCoinM },
  PlaceholderCoinLogoN: { light: blackCoinN, night: whiteCoinN },
  PlaceholderCoinLogoO: { light: blackCoinO, night: whiteCoinO },
  PlaceholderCoinLogoP: { light: blackCoinP, night: whiteCoinP },
  PlaceholderCoinLogoQ: { light: blackCoinQ, night: whiteCoinQ },
  PlaceholderCoinLogoR: { light: blackCoinR, night: whiteCoinR },
  PlaceholderCoinLogoS: { light: blackCoinS, night: whiteCoinS },
  PlaceholderCoinLogoT: { light: blackCoinT, night: whiteCoinT },
  PlaceholderCoinLogoU: { light: blackCoinU, night: whiteCoinU },
  PlaceholderCoinLogoV: { light: blackCoinV, night: whiteCoinV },
  PlaceholderCoinLogoW: { light: blackCoinW, night: whiteCoinW },
  PlaceholderCoinLogoX: { light: blackCoinX, night: whiteCoinX },
  PlaceholderCoinLogoY: { light: blackCoinY, night: whiteCoinY },
  PlaceholderCoinLogoZ: { light: blackCoinZ, night: whiteCoinZ },
  PlaceholderExchangeLogo0: { light: lightExchange0, night: darkExchange0 },
  PlaceholderExchangeLogo1: { light: lightExchange1, night: darkExchange1 },
  PlaceholderExchangeLogo2: { light: lightExchange2, night: darkExchange2 },
  PlaceholderExchangeLogo3: { light: lightExchange3, night: darkExchange3 },
  PlaceholderExchangeLogo4: { light: lightExchange4, night: darkExchange4 },
  PlaceholderExchangeLogo5: { light: lightExchange5, night: darkExchange5 },
  PlaceholderExchangeLogo6: { light: lightExchange6, night: darkExchange6 },
  PlaceholderExchangeLogo7: { light: lightExchange7, night: darkExchange7 },
  PlaceholderExchangeLogo8: { light: lightExchange8, night: darkExchange8 },
  PlaceholderExchangeLogo9: { light: lightExchange9, night: darkExchange9 },
  PlaceholderExchangeLogoA: { light: lightExchangeA, night: darkExchangeA },
  PlaceholderExchangeLogoB: { light: lightExchangeB, night: darkExchangeB },
  PlaceholderExchangeLogoC: { light: lightExchangeC, night: darkExchangeC },
  PlaceholderExchangeLogoD: { light: lightExchangeD, night: darkExchangeD },
  PlaceholderExchangeLogoE: { light: lightExchangeE, night: darkExchangeE },
  PlaceholderExchangeLogoF: { light: lightExchangeF, night: darkExchangeF },
  PlaceholderExchangeLogoG: { light: lightExchangeG, night: darkExchangeG },
  PlaceholderExchangeLogoH: { light: lightExchangeH, night: darkExchangeH },
  PlaceholderExchangeLogoI: { light: lightExchangeI, night: darkExchangeI },
  PlaceholderExchangeLogoJ: { light: lightExchangeJ, night: darkExchangeJ },
  PlaceholderExchangeLogoK: { light: lightExchangeK, night: darkExchangeK },
  PlaceholderExchangeLogoL: { light: lightExchangeL, night: darkExchangeL },
  PlaceholderExchangeLogoM: { light: lightExchangeM, night: darkExchangeM },
  PlaceholderExchangeLogoN: { light: lightExchangeN, night: darkExchangeN },
  PlaceholderExchangeLogoO: { light: lightExchangeO, night: darkExchangeO },
  PlaceholderExchangeLogoP: { light: lightExchangeP, night: darkExchangeP },
  PlaceholderExchangeLogoQ: { light: lightExchangeQ, night: darkExchangeQ },
  PlaceholderExchangeLogoR: { light: lightExchangeR, night: darkExchangeR },
  PlaceholderExchangeLogoS: { light: lightExchangeS, night: darkExchangeS },
  PlaceholderExchangeLogoT: { light: lightExchangeT, night: darkExchangeT },
  PlaceholderExchangeLogoU: { light: lightExchangeU, night: darkExchangeU },
  PlaceholderExchangeLogoV: { light: lightExchangeV, night: darkExchangeV },
  PlaceholderExchangeLogoW: { light: lightExchangeW, night: darkExchangeW },
  PlaceholderExchangeLogoX: { light: lightExchangeX, night: darkExchangeX },
  PlaceholderExchangeLogoY: { light: lightExchangeY, night: darkExchangeY },
  PlaceholderExchangeLogoZ: { light: lightExchangeZ, night: darkExchangeZ },
} as const;
/**
 * Follows the table by itself: a new entry is a valid name at once, and a removed one stops
 * compiling wherever this type alone is asked for. ThemedImage also accepts other strings, so
 * there a name without an entry compiles and shows an empty box. That is why it checks for the key
 * before it reads a theme from the entry: reading one from undefined would throw.
 */
export type PictureName = keyof typeof pictures;
