/*
 * Builds a set of single brand words once, when the module loads: `comparable` converts the whole
 * list, then `wordsOf` splits it. A lookup finds a brand only if the word it asks for has been
 * through `comparable` as well.
 */
import { comparable, wordsOf } from "./words";

/**
 * The list is one text, so a space within a name separates just like one between names: "hello
 * kitty" becomes the two entries "hello" and "kitty". Line breaks and blank lines only group the
 * names, and the set drops repeats. Some brands stand here in Bengali script too, as entries of
 * their own.
 */
const NAMES = `
  aiwa anker apple asus bose brother canon dell dji dyson epson fitbit fujifilm garmin gopro haier hitachi
  hp huawei ipad iphone jbl jvc kenwood kodak leica lenovo lg logitech makita motorola nikon nintendo
  nokia olympus omron oneplus oppo panasonic pentax philips pioneer playstation realme ricoh samsung
  sandisk sega sennheiser sharp sigma sony switch tamron toshiba vivo wacom xbox xiaomi yamaha zeiss

  bmw bridgestone daihatsu denso honda isuzu kawasaki lexus mazda michelin mitsubishi nissan subaru
  suzuki toyota yokohama

  casio citizen fossil g-shock omega orient rado rolex seiko swatch timex tissot

  adidas anello asics birkenstock chanel converse dior edwin fila gu gucci lacoste levis mizuno muji
  nike onitsuka prada puma reebok samsonite skechers uniqlo vans yonex zara

  anessa biore canmake curel dhc fancl gatsby hada kao kate kose labo laneige lion lux melano merries
  nivea pigeon ponds rohto senka shiseido sk-ii unicharm

  balmuda daiso hario ikea kinto thermos tiger zojirushi

  bandai conan disney doraemon evangelion ghibli gundam hello kitty kuromi labubu lego mario marvel
  naruto pikachu pokemon sanrio takara tamagotchi tamiya tomica ultraman

  bic copic kokuyo midori pentel pilot sakura tombow uni zebra

  calbee glico kitkat lotte meiji nissin pocky

  অ্যাপল আইফোন ইউনিক্লো ইয়ামাহা ক্যানন ক্যাসিও টয়োটা নাইকি নিকন নিনটেন্ডো প্যানাসনিক মুজি শাওমি শিসেইডো
  সনি সিকো সিটিজেন সুজুকি স্যামসাং হোন্ডা
`;

/**
 * Brand names in `comparable` form. The spelling correction leaves them alone, even when no
 * product has them.
 */
export const BRAND_NAMES: ReadonlySet<string> = new Set(wordsOf(comparable(NAMES)));
