/**
 * Words with the same role in a question. The assistant compares questions by these groups, too, so
 * that it understands "Can you bring a teapot?" when it only knows that question about a lamp.
 */
export const WORD_GROUPS = {
  pay: "pay paid paying payment payments transfer deposit advance upfront bill পেমেন্ট পে পরিশোধ অগ্রিম অ্যাডভান্স ogrim",
  money: "money taka tk bdt cash amount sum yen dollar টাকা পয়সা poisa ইয়েন",
  method:
    "bkash nagad rocket upay bank card visa mastercard paypal debit credit wallet বিকাশ নগদ রকেট ব্যাংক কার্ড bikash nogod",
  buy: "buy bought purchase purchasing get order ordering shop shopping কিন কিনব কিনতে কেনা কিনে কিনেছি kinbo kinte kena kine kinsi kinechi নেব নিতে nibo nite neya newa",
  bring:
    "bring import ship fetch আনা আনতে আনেন আনবেন এনে আনাতে আনব ana ante anen anben ene anaite anate anan",
  send: "send sending post deliver delivered pathao পাঠা পাঠাব পাঠাতে পাঠান পাঠানো pathabo pathate pathan pathano pathaben pathaile",
  came: "arrive arrived came come reach reached received receive got পেয়েছি পাইছি এসেছে আসছে আসবে পাব পাবো peyechi paisi ashche asche ashbe asbe pabo pouchabe পৌঁছাবে",
  notcame: "পাইনি আসেনি পাইনাই paini painai asheni aseni ashenai pailam",
  not: "not never no nothing didnt dont doesnt isnt havent hasnt cant wont without none nobody না নাই নেই নি na nai nei ni",
  wait: "wait waiting late delay delayed overdue still yet since ago অপেক্ষা দেরি এখনো এখনও opekkha deri ekhono akhono",
  broken:
    "broken broke smashed damaged cracked torn leaked leaking faulty defective dead scratched shattered stain dent ভাঙা ভাঙ্গা নষ্ট ফাটা ছেঁড়া দাগ ভেঙে vanga bhanga nosto fata chera venge dag leak burning burn smell wet noise hot locked missing empty expired rash পোড়া ভেজা গন্ধ গরম pora vije gondho gorom jole জ্বলে",
  wrong: "wrong different mistake incorrect other another ভুল অন্য আলাদা vul bhul onno alada",
  fake: "fake copy replica counterfeit duplicate genuine original authentic real legit নকল আসল অরিজিনাল ডুপ্লিকেট কপি nokol asol",
  cheat:
    "scam scammer fraud cheat thief liar steal stolen rob trust safe reliable believe প্রতারক চোর বাটপার বিশ্বাস ভরসা নিরাপদ ঠক chor batpar bissas vorsa thok protarona dhoka",
  back: "back return refund returned ফেরত রিফান্ড রিটার্ন ferot feroth",
  cancel: "cancel cancelled undo withdraw stop বাতিল ক্যান্সেল batil bad বাদ",
  change:
    "change changed edit correct update switch swap exchange replace বদল বদলাতে বদলানো পাল্টা পরিবর্তন চেঞ্জ bodol bodlate bodlano palta poriborton thik",
  address: "address house flat road place location ঠিকানা বাসা বাড়ি বাসায় thikana basa basay bari barite",
  phone:
    "phone number mobile call ring whatsapp email contact reach ফোন নম্বর নাম্বার কল যোগাযোগ nambar jogajog",
  person:
    "person human somebody someone staff manager agent team boss owner representative people মানুষ কেউ ম্যানেজার প্রতিনিধি লোক manush keu protinidhi lok admin karo",
  talk: "talk speak chat tell ask question discuss কথা বলব বলতে প্রশ্ন জিজ্ঞেস kotha bolbo bolte proshno jiggesh",
  answer: "answer reply respond response উত্তর রিপ্লাই জবাব uttor jobab",
  howlong:
    "long days day weeks week months month hours time fast soon quickly কতদিন দিন দিনে মাস সপ্তাহ সময় কবে কখন kotodin din dine mash mas soptaho somoy kobe kokhon koydin koydine minutes ঘণ্টা মিনিট ghonta minute",
  date: "today tomorrow yesterday monday tuesday wednesday thursday friday saturday sunday weekend tonight morning evening noon january february march april june july august september october november december জানুয়ারি ফেব্রুয়ারি মার্চ এপ্রিল জুন জুলাই আগস্ট সেপ্টেম্বর অক্টোবর নভেম্বর ডিসেম্বর আজ আজকে কাল কালকে শুক্রবার শনিবার সকালে সন্ধ্যায় aj ajke kal kalke shukrobar sokal sondha",
  occasion:
    "eid birthday wedding anniversary christmas puja ramadan ঈদ জন্মদিন বিয়ে রমজান পূজা jonmodin biye",
  fast: "fast faster urgent urgently quick express hurry asap speed তাড়াতাড়ি দ্রুত জরুরি taratari druto joruri joldi",
  price:
    "price cost costs much expensive total rate charge fee দাম খরচ কত চার্জ ফি রেট মোট dam khoroch koto mot porbe পড়বে",
  high: "expensive high costly more বেশি beshi besi dear",
  low: "cheap cheaper less discount lower reduce negotiable bargain offer sale কম ছাড় ডিসকাউন্ট অফার সস্তা কমান kom char sosta koman komano",
  place:
    "dhaka chittagong chattogram sylhet khulna rajshahi barisal barishal rangpur mymensingh comilla cumilla bogura bogra jessore jashore noakhali feni gazipur narayanganj tangail dinajpur kushtia pabna faridpur kurigram cox village district upazila rangamati bandarban khagrachari sunamganj habiganj moulvibazar brahmanbaria chandpur lakshmipur madaripur shariatpur gopalganj rajbari manikganj munshiganj narsingdi kishoreganj netrokona jamalpur sherpur gaibandha lalmonirhat nilphamari panchagarh thakurgaon joypurhat naogaon natore sirajganj magura narail jhenaidah chuadanga meherpur satkhira bagerhat pirojpur barguna patuakhali bhola uttara mirpur gulshan banani dhanmondi savar গ্রাম জেলা উপজেলা রাঙামাটি বান্দরবান নরসিংদী চাঁদপুর উত্তরা মিরপুর গুলশান ধানমন্ডি ঢাকা চট্টগ্রাম সিলেট খুলনা রাজশাহী বরিশাল রংপুর ময়মনসিংহ কুমিল্লা বগুড়া যশোর নোয়াখালী ফেনী গাজীপুর নারায়ণগঞ্জ টাঙ্গাইল দিনাজপুর কুষ্টিয়া পাবনা ফরিদপুর গ্রাম জেলা উপজেলা gram jela zila upojela thana",
  abroad:
    "india kolkata china korea korean thailand malaysia singapore dubai qatar saudi oman kuwait usa america american uk london england canada toronto australia italy nepal pakistan europe overseas abroad ভারত ইন্ডিয়া চীন কোরিয়া থাইল্যান্ড মালয়েশিয়া সিঙ্গাপুর দুবাই কাতার সৌদি আমেরিকা লন্ডন কানাডা অস্ট্রেলিয়া ইতালি বিদেশ প্রবাসী bidesh probashi soudi",
  japan: "japan japanese tokyo osaka জাপান জাপানি জাপানের টোকিও japani",
  shops:
    "amazon rakuten mercari yahoo uniqlo muji zozotown daiso website site websites sites online অ্যামাজন রাকুতেন মার্কারি ইয়াহু ইউনিক্লো সাইট ওয়েবসাইট",
  relative:
    "mother mom mum father dad brother sister son daughter wife husband friend aunt uncle cousin kid baby parents family grandma মা বাবা ভাইয়ের বোন ছেলে মেয়ে বউ স্বামী বন্ধু পরিবার মায়ের maa baba bon chele meye bou bondhu poribar mayer bhaiyer grandmother grandfather niece nephew fiance teacher colleague neighbour guard আম্মু আব্বু দাদি নানি খালা মামা চাচা শ্বশুর দারোয়ান শিক্ষক কলিগ ammu abbu dadi nani khala mama chacha darowan",
  gift: "gift present surprise উপহার গিফট upohar",
  weight: "weight kg kilo kilos heavy ওজন কেজি ভারী ojon vari",
  size: "size fit fits small large medium big tight loose cm waist measure সাইজ মাপ ছোট বড় map choto boro",
  colour:
    "colour color black white blue red green pink কালার রং কালো সাদা নীল লাল rong kalo sada nil lal",
  product:
    "camera lens watch phone iphone mobile laptop headphone headphones shoe shoes sneakers bag shirt dress jacket hoodie cream lotion sunscreen shampoo lipstick makeup cosmetics perfume toy toys doll console playstation ps5 nintendo switch game kettle cooker oven mug cup bowl plate teapot pen notebook book books umbrella bottle flask fan tv fridge bike cycle guitar piano figure figures lego knife pan chair ring necklace earrings glasses vitamin diaper ক্যামেরা লেন্স ঘড়ি মোবাইল আইফোন ল্যাপটপ হেডফোন জুতা ব্যাগ শার্ট জামা ক্রিম সানস্ক্রিন শ্যাম্পু লিপস্টিক খেলনা পুতুল কুকার মগ কাপ কলম বই ছাতা বোতল সাইকেল গিটার ডায়াপার ghori juta jama khelna putul boi chata blender telescope sofa table desk lamp razor brush serum soap oil tea snack snacks chocolate candy toothpaste towel socks cap hat sari skirt pants trousers jeans tshirt jersey helmet tyre seat parts drill tool tools machine microwave printer monitor router speaker charger cable tripod binocular stroller lunchbox diary sticker stickers cards card model kit violin drum racket bat ball tent backpack suitcase purse earphone earbuds airpods tablet ipad macbook gpu ssd সাবান তেল চা চকলেট মোজা টুপি শাড়ি প্যান্ট গেঞ্জি হেলমেট মেশিন প্রিন্টার স্পিকার চার্জার ট্যাব টেলিস্কোপ সোফা টেবিল ল্যাম্প saban tel cha gharir",
  thing:
    "item items thing things product products goods parcel package stuff পণ্য জিনিস প্রোডাক্ট মাল পার্সেল jinis mal",
  have: "have got stock available sell selling আছে পাওয়া স্টক ase ache achhe pawa paowa",
  show: "show see look looking search দেখান দেখব দেখতে dekhan dekhbo dekhte dekhi",
  banned:
    "allowed legal illegal banned prohibited forbidden permission নিষেধ নিষিদ্ধ অনুমতি nishedh nishiddho onumoti",
  risky:
    "perfume spray alcohol whisky wine beer sake sword katana gun rifle airgun weapon knife knives drone battery batteries powerbank lighter cigarette cigarettes vape gold fireworks পারফিউম আতর স্প্রে মদ ছুরি তলোয়ার ড্রোন ব্যাটারি সিগারেট সোনা attor mod churi sigaret sona",
  medicine:
    "medicine medicines tablet tablets pill pills syrup drops capsule painkiller patches supplement supplements vitamin vitamins protein insulin ওষুধ ঔষধ ট্যাবলেট সিরাপ ড্রপ ক্যাপসুল ভিটামিন oshudh osudh",
  customs: "customs tax vat duty airport কাস্টমস ট্যাক্স ভ্যাট শুল্ক shulko",
  bid: "bid bids bidding auction auctions lot outbid বিড নিলাম অকশন nilam ডাক",
  win: "win won winning জিত জিতলে জিতেছি jitle jitsi jitechi jitar",
  lose: "lose lost losing loss হার হারলে হেরে হারিয়ে হারায় হারাইছি harai harailam hare harle here hariye harai",
  wallet: "wallet balance zem lite ওয়ালেট ব্যালেন্স জেম লাইট",
  takeout: "withdraw withdrawal cashout তোলা তুলব তুলতে উঠাব tola tulbo tulte uthabo",
  sell: "sell selling seller sold বিক্রি সেলার বিক্রেতা bikri bikreta bechte bechbo",
  affiliate:
    "affiliate promote influencer youtube youtuber tiktok followers blogger collaboration commission অ্যাফিলিয়েট প্রমোট ফলোয়ার",
  job: "job jobs hire hiring vacancy cv internship salary work career চাকরি কাজ নিয়োগ chakri kaj",
  business:
    "wholesale bulk dealer reseller retail company business office restaurant cafe school salon parlour pharmacy boutique shop store corporate পাইকারি ব্যবসা কোম্পানি দোকানের স্কুল পার্লার হোলসেল paikari bebsha dokan",
  many: "pcs pieces units hundred dozen monthly regularly পিস piece regular niyomito",
  account:
    "account profile login password sign register email অ্যাকাউন্ট একাউন্ট পাসওয়ার্ড প্রোফাইল লগইন আইডি id",
  forget: "forgot forget forgotten remember ভুলে মনে vule bhule mone",
  delete: "delete remove erase wipe মুছে ডিলিট muche",
  fail: "error crash load loading blank blocked stuck invalid hang slow button page এরর লোড ব্লক",
  checked: "check checked inspect test open opened চেক যাচাই খুলে jachai khule",
  photo: "photo photos picture pictures video image ছবি ভিডিও chobi pic",
  receipt: "invoice receipt bill memo voucher ইনভয়েস রসিদ বিল মেমো roshid challan চালান",
  coupon: "coupon code promo voucher কুপন কোড প্রোমো",
  review: "review reviews rating stars feedback rate রিভিউ রেটিং",
  warranty: "warranty guarantee repair fix servicing ওয়ারেন্টি গ্যারান্টি মেরামত সার্ভিসিং thik",
  power:
    "volt volts voltage plug adapter converter transformer current electricity 220v 110v 100v ভোল্ট প্লাগ কারেন্ট",
  used: "used secondhand preowned brandnew পুরাতন পুরান ব্যবহৃত ইনট্যাক্ট purano puran intact",
  office: "office showroom branch outlet visit physical অফিস শোরুম শাখা shakha",
  open: "open close closed hours working খোলা বন্ধ khola bondho",
  app: "app apps android ios install download অ্যাপ",
  carrier: "courier rider pathao redx steadfast sundarban driver deliveryman কুরিয়ার রাইডার",
  delivery: "delivery deliver shipping shipment ডেলিভারি শিপিং",
  link: "link links url লিংক লিঙ্ক",
  track:
    "track tracking status update where কোথায় কই ট্র্যাক স্ট্যাটাস খবর আপডেট kothay koi khobor kotodur কতদূর",
  together: "together combine several multiple both একসাথে একসঙ্গে eksathe",
  how: "how steps process কীভাবে কিভাবে কেমনে নিয়ম kivabe kibhabe kemne niyom",
  why: "why কেন keno",
  rude: "rude shout shouted shame terrible worst bad useless horrible awful disappointed angry খারাপ বাজে ফালতু জঘন্য kharap baje faltu joghonno threw throw insulted insult lie lies lying liar fuck idiot stupid চিটার মিথ্যা গালি লজ্জা cheater mithya gali lojja baler haramjada",
  service:
    "visa flight ticket hotel translate translator translation university study loan insurance recharge tour cleaning ভিসা টিকেট হোটেল অনুবাদ পড়তে লোন porte",
  parts:
    "half installment installments instalments emi monthly rest remaining কিস্তি অর্ধেক বাকি ইএমআই kisti ordhek baki",
  extra: "extra additional hidden later more আরও অতিরিক্ত পরে aro pore",
  thanks: "thanks thank great good perfect ধন্যবাদ ভালো dhonnobad valo thnx",
  hello: "hi hello hey assalamu salam হ্যালো সালাম আসসালামু",
  promise: "promise promised guarantee sure proof assurance প্রমাণ নিশ্চয়তা proman nishchoyota",
  weather:
    "weather cricket football news politics song movie homework আবহাওয়া ক্রিকেট খেলা গান সিনেমা abohawa khela gan cinema",
};
