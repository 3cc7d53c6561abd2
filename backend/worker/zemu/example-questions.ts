/**
 * What customers ask, by topic: in English, in Bengali, and in Bengali typed on an English keyboard.
 * The assistant learns from these lines to recognise a question. Add one when it got a topic wrong.
 */
export const EXAMPLE_QUESTIONS = {
  "order/track": `
where is my package now
has my order been shipped
how do i know that my order is placed
did my order go through
আমার অর্ডার কতদূর
অর্ডারটা কি পাঠানো হয়েছে
অর্ডার হয়েছে কিনা বুঝব কীভাবে
পার্সেল এখন কোথায় আছে
amar parcel kothay ekhon
order ta ki pathano hoise
kotodur ashlo amar jinis
order hoise kina bujhbo kemne
order track kivabe kore
can you check the status of order for me
is my parcel in bangladesh yet
what stage is my order at
how do i follow my parcel
did you buy my item already
আমার জিনিস কি জাপান থেকে রওনা দিয়েছে
অর্ডারের আপডেট দেন
পার্সেল কবে আসবে আমার
আমার অর্ডারটা কনফার্ম হলো?
অর্ডার ট্র্যাক করার উপায় কী
amar jinis ki japan theke rowana dise
order er update den
amar parcel ta kobe ashbe
ashte ar koydin baki
আসতে আর কত দিন বাকি
how many days are left until it comes
ar koto din opekkha korbo
order confirm hoise
amar order er obostha ki
kinse naki amar product ta
dekhen to amar order ta kothay
where is my order
where is my parcel
track my order
i forgot my order number
what is my tracking number
when will my parcel reach dhaka
order status please
আমার পার্সেল কোথায়
অর্ডার কোথায় আছে
অর্ডার নম্বর ভুলে গেছি
ট্র্যাকিং নম্বর দিন
আমার অর্ডার কবে আসবে
amar order kothay
order number vule gesi
tracking number den
amar order kobe ashbe
order ki confirm hoise
how do i know if my order is confirmed
order er khobor ki
amar jinis kobe pabo, order korsi 5 din age
i ordered last week, when will it arrive
how far is my camera
has my lens left japan
did you already buy the thing i ordered
can you look up my parcel
i want to know where my things are now
any update on my order please
আমার ক্যামেরা এখন কোন পর্যায়ে
জিনিসটা কি কেনা হয়েছে জাপানে
লেন্স কি দেশে পৌঁছেছে
amar camera ekhon kon porjaye
jinis ta ki kena hoise japan e
lens ki deshe pouchaise
plane e uthse naki amar parcel
ektu dekhben amar parcel kodur
order er khobor janaben please
i ordered on monday, what is happening with it
Please inform me the present condition of my order
Sir kindly update me about my parcel
my order shows processing, what does it mean
my parcel reached the airport or not
অর্ডার প্রসেসিং দেখাচ্ছে, এর মানে কী
পার্সেলটা কি এয়ারপোর্টে এসেছে
আপু আমার অর্ডারের কী অবস্থা
order ta processing e ase er mane ki
parcel ta ki airport e asche
apu amar order er update ta den
amar product er ki khobor apu
shipped dekhacche, kobe hate pabo
order id diye status dekhbo kivabe
purchased lekha ase, ekhon ki hobe
Any idea how far my camera has got?
আমার লেন্সটা কি প্লেনে উঠেছে?
product ta ki apnara kinsen japan theke?
Sir please inform me about the present condition of my order
ভাই পার্সেলটা কি এয়ারপোর্টে চলে আসছে?
amar order ta processing e ase, er mane ki
How do I track my shop order?
Where can I see how far my parcel has come?
How is my delivery confirmed?
when will my parcel arrive?
when does my parcel arrive
when will my order come
আমার পার্সেল কখন আসবে
amar parcel kokhon ashbe
is my order packed
order ta ki ready
has it been sent
pathaisen naki
পাঠিয়েছেন?
when will you send it
kobe pathaben amar ta
which day will my thing arrive
amar ta kobe pabo
আমারটা কবে পাব
did you receive my order
amar order ta ki pailen
আমার অর্ডারটা কি পেয়েছেন
what is happening with my order
order niye kothay asi amra
has the seller shipped
seller ki pathaise
সেলার কি পাঠিয়েছে
when do you buy my item
amar jinis kobe kinben
আমার জিনিসটা কবে কিনবেন
can i see photos of my parcel
is it already on the plane
how can i know that my order has been placed successfully
could you tell me where my order is
i would like to know the status of my order
can you please check my order
is there any update about my order
where can i track my order
can i track my parcel online
may i know when my order will be delivered
what does shipped mean
what does my order status mean
has my order reached bangladesh
I ordered on the 12th and paid, when will my parcel reach Dhaka?
amar order er ki khobor
আমার অর্ডার কনফার্ম হয়েছে কি না জানব কীভাবে?
অর্ডার কোথায় আছে দেখবো কিভাবে
order confirm hoise kina kivabe bujhbo
Is there any tracking number
tracking number ta den
আমার অর্ডার নাম্বার ভুলে গেছি
amar order ta ekhon kon obosthay ase
i lost my order number, how do i find my parcel
order number harai felsi, ekhon kivabe dekhbo
where are my things
where are the orders i placed
where is everything that i ordered
আমার অর্ডারগুলো কোথায় এখন
when will the camera i ordered come
has it left japan or is it here already
is my thing still in tokyo
desh e pouchaise naki ekhono japan e
এখনো জাপানে নাকি ঢাকায় চলে এসেছে
kotodur gelo amar jinis ta
did the seller send it yet
ekta paisi, arekta kobe asbe
দুইটার মধ্যে একটা এসেছে, আরেকটা কবে পাব
find my order with my phone number
amar number diye order ta khujen
ফোন নম্বর দিয়ে অর্ডার দেখেন
please look up my order by my mobile
order korsi 2 tarikh, ekhono kothay jani na
which of my things comes first
amar order ki kichu aj asbe
আজকে কি আমার কোনো পার্সেল আসার কথা
ghori ta ki kena hoye gese japan e
আপনারা কি ব্যাগটা জাপানে কিনে ফেলেছেন
how do i get to know that it was sent
pathale ki message pabo
পাঠালে কি জানাবেন
i got no confirmation mail for my order
order korar por kono mail ashe nai
tracking e kono info nai keno
last week er order ta kon porjaye
bole den to jinis ta ekhon kon deshe
`,
  "order/how": `
how can i place an order
what are the steps to buy something
i am new here, how does it work
teach me how to order
কীভাবে অর্ডার দেব
কেনার নিয়মটা বলেন
প্রথমবার অর্ডার করব, কী করতে হবে
order dibo kivabe
kinar niyom ta bolen
prothom bar order korbo ki korte hobe
ami notun, system ta bujhi na
i want to buy but do not know how
can you guide me through ordering
tell me the process
how do i use this site
কিনতে চাই কিন্তু কীভাবে জানি না
অর্ডার করার প্রসেসটা বলবেন
কেমনে কিনব আপনাদের থেকে
সাইট কীভাবে ব্যবহার করে
order korar process ta bolben
kemne kinbo apnader theke
site kivabe use korbo
ki vabe order korte hoy bujhtesi na
kono video ase order korar
system ta ektu bujhaya den
messenger e order nen
how do i order
how does it work
what is the process to buy from you
কীভাবে অর্ডার করতে হয়
অর্ডার করার নিয়ম
কীভাবে কিনব
kivabe order korbo
order korar niyom ki
kivabe kinbo
product kinte hole ki korte hobe
ei page theke order dei kivabe
amazon japan theke order dibo kivabe
রাকুতেন থেকে কীভাবে অর্ডার করব
this is my first time here, what should i do to buy
my daughter sent me your link, how can i buy something from it
i see a product i like, what is the next step
i found what i want in your shop, how do i take it
do i order here in the chat or on the website
can i place the order by message
ভাই প্রথমবার কিনব, একটু সাহায্য করেন
পছন্দ হয়েছে একটা জিনিস, এখন কী করব
মেসেজে অর্ডার দেওয়া যায়?
সাইট থেকে অর্ডার দিতে হয় নাকি ইনবক্সে
ekta jinis pochondo hoise ekhon ki korbo
inbox e order dewa jay
nite chai, ki korte hobe
website theke nibo naki ekhane bolbo
order form koi
ami online e kokhono kini nai, bujhaya bolen
Sir I want to purchase a product, what is the procedure
what information do you need to confirm an order
please guide me how to order from your page
অর্ডার করতে কী কী তথ্য লাগবে
আপু অর্ডার কনফার্ম করতে চাই, কী দিতে হবে
order confirm korte ki ki lagbe apu
nam thikana ki ekhane dibo order er jonno
apu ami order korte chai
I want to order
আমি অর্ডার করতে চাই
order korbo kothay giye
Never bought online before, what do I do first?
ভাই আমি বুড়া মানুষ, একটু সহজ করে বলেন কীভাবে জিনিস নেব
apnader website theke kena hoy kemne step by step bolen
I am interested to buy from Japan but don't know the procedure
ami kichu kinte chai, first e ki korte hobe apu?
অর্ডার কনফার্ম করতে কী কী তথ্য দিতে হবে
How does Zem Proxy work?
what is the purchasing system
I want to know about the purchasing system from Japan
কেনার সিস্টেমটা জানতে চাই
kenar system ta janaben
How does Zem Proxy buying work?
order kore kivabe
apnader order system ta ki
ami mymensingh theke order korte parbo?
i want to know how to buy from japan
Do I have to read Japanese to order from Rakuten?
how to order
how can i buy
how do i buy from your shop
i want to buy something
please explain the order process
what do i have to do to order
tell me how to purchase
how to order from japan
how can i order from this page
order dite chai
অর্ডার দিতে চাই
kinte chai kivabe
কিনতে চাই কীভাবে
ordering system
order process ta ki
অর্ডার প্রসেসটা কী
i am a new customer
ami notun customer
cart e niye tarpor ki korbo
checkout kivabe kore
is it a problem if my address is in bengali
I typed my address in Bengali, is that a problem?
thikana banglay dile hobe
ঠিকানা বাংলায় দিলে হবে
do i need an email to order
email chara order hobe
which button do i press to order
do i have to fill a form
can i order by phone
phone e order newa hoy
ফোনে অর্ডার নেন?
whatsapp e order dile hobe
হোয়াটসঅ্যাপে অর্ডার দিলে হবে
how do i confirm the order
ekta jinis select korsi, ekhon
what comes after i choose a product
amake order korte help koren
আমাকে অর্ডার করতে সাহায্য করেন
could you tell me how to order
i would like to know how to order
what is the procedure for ordering
how does zemora work
can you explain how it works
may i know the steps for buying from japan
what should i do to buy this
how can i get this product
eta pete hole ki korte hobe
এটা পেতে হলে কী করতে হবে
অর্ডার করার নিয়ম কী?
order kivabe korte hoy
amazon er ekta jinis lagbe kivabe order dibo
vai ami ekta bag pochondo korsi zozotown e, kemne order dibo
রাকুতেন থেকে কিনতে চাই, কীভাবে করব?
what do i need to buy something here
kinte ki ki lage, nid lage naki
কিনতে কি কোনো কাগজ লাগে
what do you need from me to order
do you call to confirm an order
can i order by telephone
অর্ডার দিতে কী কী তথ্য লাগবে
ফোন করে অর্ডার দেওয়া যায়?
অর্ডার কনফার্ম করতে কল দেন?
order dite ki ki info lagbe
phone kore order deya jay?
order confirm korte call den?
how do i order the same thing again
আগেরবারের জিনিসটা আবার অর্ডার করব কীভাবে
ager bar er jinis abar order korbo kivabe
`,
  "order/buy-for-me": `
can you get me something from a shop in japan
i found a bag on a japanese site, can you buy it
could you bring a guitar from japan
i need shoes from japan, is it possible
জাপানের একটা সাইটে জিনিস পছন্দ হয়েছে, কিনে দেবেন
জাপান থেকে সাইকেল আনা যাবে
জাপান থেকে কিছু আনাতে চাই
লিংক দিলে এনে দিতে পারবেন
japan er ekta site e jinis dekhsi kine diben
japan theke cycle ana jabe
japan theke kichu anaite chai
link dile ki ene dite parben
can i send you a link and you buy it
chocolate ana jabe japan theke
is it possible to import car parts
would you order something from tokyo for me
there is a dress on a japanese website that i want
can you help me to get a lens from japan
my friend told me that you bring things from japan
i have the link of a product, what now
if i send a picture can you find it in japan
জাপানের একটা ঘড়ি পছন্দ হয়েছে, আনতে পারবেন
একটা জিনিসের লিংক আছে, কী করব
ছবি দিলে জাপান থেকে খুঁজে দেবেন
জাপান থেকে বই আনা যায়
জাপানি সাইট থেকে অর্ডার করতে চাই
প্রসাধনী আনতে পারবেন
japan er ekta ghori pochondo hoise ante parben
ekta jinis er link ase ki korbo
chobi dile khuje diben japan theke
boi ana jay japan theke
japani site theke order korte chai
amar ekta lens lagbe japan theke
bike er parts ante parben
cosmetics anen japan theke
ami jodi link dei apnara kine pathaben
car import kora jabe apnader diye
can you bring snacks and green tea
food item ana jay
can you import a laptop for me
can you buy this from japan for me
hello, i saw a jacket on a japanese website, can you bring it
hi, is it possible to get a watch from a shop in tokyo through you
can you get a figure from akihabara
assalamu alaikum, can you bring things from japan
i want a rice cooker from japan
can you bring baby products
জাপান থেকে জিনিস আনেন আপনারা
জাপান থেকে ল্যাপটপ এনে দেবেন
জাপান থেকে মোবাইল আনা যাবে
গাড়ির পার্টস এনে দেবেন
আসসালামু আলাইকুম, জাপান থেকে একটা ব্যাগ আনাতে চাই
japan theke jinis anen apnara
japan theke mobile ana jabe
rolex ghori ene diben
gari r parts ene diben
salam vai, japan theke ekta bag anaite chai
ei product ta ene dite parben
japan theke shoes ana jabe
figure anen japan theke
nintendo switch ene dite parben
toyota r parts lagbe, anben
link pathacchi, ene diyen
where do i paste the link
link ta kothay dibo
লিংক কোথায় দেব
can you bring this for me
my brother saw a camera in a shop in osaka, could you get it for me
there is a toy on amazon japan that my son loves
i want something that is sold only in japan
is it possible for you to find this for me in japan
could you get me the new shoes from tokyo
a friend bought a lens through you, i want one as well
i have a photo of a bag, can you find and buy it
my wife wants japanese tea, can you arrange it
জাপানে একটা বই দেখেছি, আমাকে এনে দেন
আমার ছেলে একটা জাপানি খেলনা চায়, ব্যবস্থা হবে?
এই জিনিসটা শুধু জাপানে পাওয়া যায়, আনবেন?
অ্যামাজন জাপানে একটা লেন্স আছে, কিনে পাঠাবেন?
ami japan er ekta site e ekta jama dekhsi, lagbe amar
chele ta japani robot chay, ana somvob
eta shudhu japan e pawa jay, babostha korte parben
mercari te ekta camera dekhsi, apnara kine diben?
japan er sweets khete mon chay, anen naki
ekta gari r mirror lagbe japan theke
amar bon er jonno japani kimono lagbe
ফেসবুকে একটা জাপানি ব্যাগ দেখলাম, ওইটা আনাতে চাই
Can you procure a machine from Japan for me
Kindly let me know if you can import this item
Is it possible to bring seeds or plants from Japan
ভাইয়া জাপান থেকে মেশিন আনা সম্ভব
জাপানের একটা পুরনো ঘড়ি আনাতে চাই
apu japan theke makeup set ana somvob hobe
ekta antique jinis japan theke niye asha jabe
fishing rod anano jabe japan theke
camera lens anate chacchi
আপু এই প্রোডাক্টটা কি জাপান থেকে আনিয়ে দেওয়া যাবে
ei jinis ta anaye dite parben
custom order nen japan theke
Good evening, my aunt told me you can get Japanese kitchen knives?
There's this ramen bowl on Amazon Japan I can't stop thinking about, any chance?
মেয়ের জন্য একটা জাপানি পুতুল আনাতে চাচ্ছি
tokyo disneyland er ekta hoodie pawa jabe apnader maddhome?
Dear sir, kindly let me know if you can procure a Makita drill from Japan
ভাইয়া জাপানের গাছের বীজ আনা সম্ভব হবে কি?
vai ekta antique clock dekhlam japan er, oita ki niye asha jabe
i want to send a japanese tea set to my teacher, can you arrange it
can you arrange a bicycle from japan
there is a seat for my bike on a japanese site
my company wants a machine from osaka
i need a part for my toyota
is there any way to get this snack from japan
could you please order this for me
will you be able to bring a sofa
can a telescope be brought from japan
i would like a japanese rice bowl like in the picture
ei rokom ekta jinis japan theke ene diben
এই রকম একটা জিনিস জাপান থেকে এনে দেবেন
japan er ekta dokane dekhlam, apnara ante paren
bike er seat lagbe japan er
বাইকের সিট লাগবে জাপানের
amar jonno ekta jinis khuje diben japan e
could you look for it in japan
বাবার জন্য প্রেসার মাপার মেশিন এনে দেওয়া যাবে?
pressure machine ene diben japan theke
can you bring a blood pressure monitor
amar bondhu apnader kach theke nise, se bollo valo. ami o nite chai
my friend bought from japan with you, i want that too
i need a sewing machine from japan
a machine for my bakery from japan, possible
bakery r machine ana jabe
বেকারির মেশিন আনা যাবে
ekta japani chair anate chai
massage chair ana somvob
ekta japani tala (lock) dekhsi rakuten e, ene dite parben?
can you get me a lock from japan
আমি একটা জাপানি কম্বল আনাতে চাই
japani kombol anabo
i would love a blanket from japan
a violin from japan for my daughter, can you help
i saw something in japan on instagram, could you get it
can you look for a rare book in japan
rare ekta boi khujtesi japan er
my son collects trains, can you bring one
japan er toy train anaben
জাপানের খেলনা ট্রেন আনবেন
can you order a custom made knife bag
i want the same jacket as my friend got from you
amar ekta camera r part lagbe jeta deshe nai
দেশে পাওয়া যায় না এমন একটা পার্টস লাগবে
deshe nai emon jinis japan theke anen
is it possible to bring a piano
are you able to import a motorcycle helmet
can i get japanese baby food through you
could you buy concert goods for me
idol er album ana jabe
can zemora purchase it for me
i found something on rakuten, can you purchase it
can you purchase a chess set from japan for me
could you help me buy a lens from mercari
will you buy this item on my behalf
please buy this for me from japan
i want you to order a product from amazon japan
can you import this product for me
is it possible to order a guitar through zemora
i would like to order something from a japanese shop
amar hoye japan theke kinben
আমার হয়ে জাপান থেকে কিনবেন
রাকুতেনে একটা জিনিস দেখেছি, কিনে দেবেন
rakuten e ekta jinis paisi, kine diben
zemora ki japan theke jinis kine dey
জেমোরা কি জাপান থেকে জিনিস কিনে দেয়
can i ask you to buy a book in japan
would it be possible to get this from japan
do you help people to buy from japan
Hi, can you buy a pair of shoes for me from a Japanese website?
how do I send you the link of the thing i want
আপনারা কি জাপান থেকে জুতা এনে দিতে পারবেন?
vai japan theke laptop ana jabe?
skin er cream ana jabe japan theke?
my nephew wants a lego set from tokyo, how can u help
apnara ki japan theke gari anen?
Hello there, I saw a jacket on zozotown, can u bring it?
Hi! is it possible to buy a watch from rakuten through you guys?
ভাই নিন্টেন্ডো সুইচ এনে দিতে পারবেন?
ekta link dile kine dite parben?
আসসালামু আলাইকুম, আপনারা কি জাপান থেকে জিনিস এনে দেন?
লিংক কোথায় দিবো? আমি একটা জিনিস পছন্দ করছি ইয়াহু অকশনে
ekta gari ante chai japan theke, toyota
ei ta ene diben? www.uniqlo.com/jp/ja/products/E450000
rolex anben?
japan theke baccader khelna anaite chai, system ta ki?
আমার গাড়ির জন্য পার্টস আনতে পারবেন?
Hi there, I want to buy a rice cooker from Japan, can you help?
screenshot dilam, eta paoa jabe?
chobi dilam eta ki ana jabe
i sent you a screenshot, can you get this one
এই ছবির জিনিসটা কি এনে দিতে পারবেন
ekta chobi pathaisi eta ache?
do you bring car parts
গাড়ির পার্টস এনে দেন?
apnara ki gari r parts anen
bike er parts lagbe japan theke
can you find me a second hand canon camera
find me a used one from japan under 40k
if you don't have it, can you bring it
na thakle japan theke ene diben
না থাকলে এনে দেওয়া যাবে
stock e nai, anate parben?
apnara ki japani biscuit anen
could you get this model from tokyo for me
can you import a small motorcycle engine
ei jinis ta khuje ene den
can you bring a baby seat
dui ta boi lagbe japan theke
জাপান থেকে একটা চেয়ার আনাতে চাই
`,
  "order/shops": `
can i order from any japanese website
do you buy from rakuten and mercari
which sites are supported
কোন কোন ওয়েবসাইট থেকে কিনে দেন
জাপানের সব শপ থেকে আনেন
kon kon website theke anen
mercari theke kine den
amazon japan chara ar kon site
do you support zozotown
can you buy from daiso
is every japanese shop ok
অ্যামাজন জাপান থেকে আনেন
ইউনিক্লো থেকে কেনা যাবে
শুধু কি মার্কারি থেকে আনেন
amazon japan theke anen
uniqlo theke kena jabe
kon shop theke kinte parbo
rakuten support koren
yahoo shopping theke possible
ami kon kon site er link dite pari
from which websites can i order
can you order from uniqlo japan
which japanese shops do you work with
কোন সাইট থেকে কেনা যায়
kon site theke kena jay
apnara kothay theke kinen
japan er kon kon shop
daiso theke anen
is it only amazon or can i use other shops too
i want to buy from a small japanese shop, do you work with it
can you also get things from muji
are auctions and second hand sites possible too
মুজি থেকে আনা যাবে
ছোট কোনো জাপানি দোকান থেকেও কিনতে পারেন?
কোন দোকানগুলোর সাথে কাজ করেন
choto dokan theke o kinte paren
shudhu amazon naki onno site o
muji theke anen
japan er jekono site hole hobe
apnara ki donki theke anen
Is GU Japan possible
can you order from bic camera and yodobashi
amiami theke nite parbo
pokemon center theke kinte parben
ওয়ার্কম্যান জাপান থেকে কেনা যাবে
official store theke kine den to
zara japan theke hobe
nintendo store japan theke possible
হবি শপ থেকে কেনা যায়
do you only deal with Mercari or other shops as well
মুজির জিনিস আনা যায়?
Is Zara Japan or GU Japan possible?
hobby shop amiami theke nite parbo?
Can you buy from a Japanese shop that is not on your list?
Can you buy from other sellers on Amazon Japan?
Can I order from Rakuten Books and Rakuten Fashion?
which shops can you buy from
can you buy from any website
do you buy from yahoo auctions
is amazon japan ok
is it possible from mercari
kon kon site theke order kora jay
কোন কোন সাইট থেকে অর্ডার করা যায়
rakuten theke ante parben
রাকুতেন থেকে আনতে পারবেন
paypay flea market theke hobe
can i use any japanese online shop
japan er jekono dokan theke
what sites can you order from? is uniqlo japan possible
apnara kon kon site theke kinen
can you buy from a seller on instagram in japan
japan er facebook page theke kine diben
ছোট জাপানি ওয়েবসাইট থেকে আনা যায়?
is don quijote ok
`,
  "order/seller-in-japan": `
can i trust the shops in japan
is this mercari seller reliable
what if the japanese shop is a scam
do you check the shop before you buy from it
how do i know the person selling on mercari is honest
the seller has bad ratings, is that a problem
how can i tell whether a yahoo auctions seller is good
are rakuten sellers reliable
how do you check a rakuten seller
জাপানের সেলার কি বিশ্বাসযোগ্য
মার্কারির বিক্রেতা ভালো কি না বুঝব কীভাবে
কেনার আগে জাপানের দোকানটা যাচাই করেন?
এই সেলারের রেটিং কম, কেনা ঠিক হবে?
জাপানি দোকান ঠকালে কী হবে
japan er seller ki bissas kora jay
mercari er seller valo kina bujhbo kemne
kenar age japan er dokan ta check koren?
ei seller er rating kom, kena thik hobe?
japan er dokan thokaile ki hobe
`,
  "order/own-account": `
do i need an amazon account
can i use my own amazon account
do i need amazon prime
must i register at the japanese shop
i have a rakuten login, can you use it
আমার কি অ্যামাজন অ্যাকাউন্ট লাগবে
জাপানি সাইটে কি আমাকে রেজিস্টার করতে হবে
আমার নিজের মার্কারি আইডি দিয়ে কেনা যাবে?
amazon account lagbe naki
japani site e ki register korte hobe
amar nijer amazon id diye kena jabe
`,
  "order/in-japanese": `
the page is in japanese, i can't read it
i don't understand japanese, how do i choose
do i have to read japanese to order
how do i know what the japanese text says
can i see the shop in english
সাইটটা জাপানি ভাষায়, কিছু বুঝি না
জাপানি না জানলে কীভাবে অর্ডার করব
জাপানি লেখা পড়তে পারি না
site ta japani vashay, kichu bujhi na
japani na janle kivabe pochondo korbo
japani lekha porte pari na
`,
  "order/haggle": `
can you ask the mercari seller for a lower price
can you negotiate the price with a mercari seller
will the japanese seller give a discount
please make an offer to the seller in japan
মার্কারির সেলারকে দাম কমাতে বলবেন?
জাপানের সেলারের সাথে দরদাম করা যায়?
mercari er seller ke dam komate bolben
japan er seller er sathe dordam kora jay
`,
  "order/several": `
can i order many things in one go
will you ship my items together
can i put three links in one order
কয়েকটা জিনিস একসাথে আনলে কি খরচ কমে
এক অর্ডারে কয়টা জিনিস দেওয়া যায়
koyekta jinis eksathe anle khoroch kome
ek order e koyta link dewa jay
alada shop er jinis eksathe pathaben
is it cheaper if i buy two things together
do products from different shops come in one parcel
can i order 5 different items
দুটো আলাদা শপের জিনিস একসাথে পাঠাবেন
একসাথে তিনটা নিলে শিপিং কম লাগবে
duita alada dokaner jinis ek box e dite parben
3 ta item eksathe nile shipping kom porbe
onek gula link ase, sob eksathe dibo
combined shipping possible
can i send several links
can you put everything into one box
does it cost less when i order more items
কয়েকটা লিংক দেওয়া যাবে
সব একসাথে এক বক্সে দেবেন
koyekta link dewa jabe
sob eksathe ek box e diben
eksathe order korle shipping kom
i have a list of ten things, can they travel in one parcel
two links from two shops, is it one delivery
will it save money to order with my friend together
দশটা জিনিসের লিস্ট আছে, একসাথে আসবে?
বন্ধুর সাথে মিলে অর্ডার দিলে সুবিধা আছে?
duita shop er duita jinis, ek sathe ashbe?
list ase ekta, sob eksathe anben
ek bar e koyta jinis anate parbo
2 ta link disi, ek box e diyen
can my colleague and me share the shipping
office er colleague ra eksathe order dile shipping kom hobe
আমরা তিনজন মিলে অর্ডার দিলে ডেলিভারি চার্জ কি ভাগ হবে
ek sathe beshi jinis nile shipping e labh ase
রাকুটেনের একটা শপ থেকে তিনটা মগ নিলে আলাদা আলাদা শিপিং দিতে হবে?
I've five things from three shops, do they come together?
3 ta link dile ki ek sathe ashbe naki alada
if me and my colleague order together will the shipping be less
Can you combine several items into one shipment?
Can I combine items from several Rakuten shops?
which is cheaper, one by one or all together
is it better to order all at the same time
do i save on shipping if i wait and order together
ekta ekta nibo naki sob eksathe, konta te kom khoroch
একটা একটা নেব নাকি সব একসাথে, কোনটায় খরচ কম
if i add one more thing, does the shipping get cheaper
can two orders go in one parcel
duita order ek parcel e diben
দুইটা অর্ডার এক পার্সেলে দেবেন
is there one shipping fee for everything
how many links can i give you
can i buy from two different shops in japan
i would like to add another link to my request
arekta link add korte parbo
আরেকটা লিংক যোগ করতে পারব
if i buy three, one shipping or three
tinta nile shipping ki tinbar
তিনটা নিলে শিপিং কি তিনবার
can i wait and ship everything at once
আমি কি একসাথে কয়েকটা লিংক দিতে পারব?
can i combine several things in one box to save shipping
একসাথে কয়েকটা জিনিস অর্ডার করলে খরচ কম হবে?
দুইটা লিংক দিলে কি একসাথে পাঠাবেন? খরচ কমবে?
`,
  "order/minimum": `
what is the smallest order i can make
can i order just one small thing
কমপক্ষে কত টাকার অর্ডার করতে হবে
একটা জিনিস অর্ডার করা যাবে
minimum koto takar order
ekta matro jinis nile hobe
kompokkhe koto takar kinte hobe
is there a minimum amount
can i buy a single pen
ছোট একটা জিনিস আনলে হবে
মিনিমাম কত টাকার কিনতে হয়
choto ekta jinis anle hobe
1 ta nile diben
minimum order ase naki
is there a maximum value for one order
i only need one small thing, is that ok
do i have to spend a certain amount
একটা ছোট চাবির রিং আনতে চাই, হবে?
ekta key ring er jonno order niben
200 takar jinis hole anben
koto takar niche order nen na
is one keychain too small an order for you
is there any minimum quantity
can i order one piece only
1 piece nile hobe
এক পিস নিলে হবে
minimum order amount koto
do you accept small orders
sorboccho koto takar order dewa jay
what is the maximum i can order
koto taka porjonto ekbare order kora jay
একবারে কত টাকা পর্যন্ত অর্ডার করা যায়
how much can i order at once
is there an upper limit
sorboccho koto takar jinis anate parbo
সর্বোচ্চ কত টাকার জিনিস আনা যাবে
is there any minimum order amount
is there an upper limit per order
ekbare koto takar jinis anano jay
একবারে কত টাকার পণ্য আনা যায়
how many things can i bring at once
`,
  "order/old": `
where can i see what i bought before
how do i find my previous orders
আগের অর্ডারগুলো কোথায় দেখব
আমার সব অর্ডারের তালিকা
ager order gula kothay pabo
order history kothay
where is the list of my purchases
i want to see last year's order
গত মাসে কী কিনেছিলাম দেখব কোথায়
আমার কেনাকাটার হিস্ট্রি
amar kena jinis er list kothay
purano order dekhbo kivabe
i bought something last year and want to see what it was
where do i find the watch i bought from you
আগে কী কী কিনেছি কোথায় দেখা যায়
age ja kinsi segula dekhbo kothay
show me my earlier orders
where is my order history
i want to see all my orders
what did i order last month
purchase history
amar ager order gulo dekhte chai
আমার আগের অর্ডারগুলো দেখতে চাই
goto bochor ki kinsilam dekhbo
all my orders list
how can i see the list of orders in my account
order list kothay
আমার অর্ডার লিস্ট
where do I see my old orders
`,
  "order/cancel": `
i ordered the wrong thing, can i cancel
please cancel my order
is it possible to cancel after payment
অর্ডার ক্যান্সেল করা যাবে
পেমেন্টের পর বাতিল করলে টাকা পাব
ভুলে অর্ডার দিয়ে ফেলেছি
order ta batil kore den
cancel korle ki taka kate
bhule order dia felsi
order dite chai na ar, cancel
i changed my mind about the purchase
how can i undo my order
do i lose money if i cancel
cancel it please, i found it elsewhere
আর লাগবে না, অর্ডার বাদ দেন
অর্ডার বাতিল করার নিয়ম
বাতিল করলে টাকা কাটবেন
অন্য জায়গায় পেয়ে গেছি, অর্ডারটা বাদ
ar lagbe na order bad den
batil korar niyom ki
cancel korle koto taka katben
order ta nibo na
payment er por cancel kora jabe
order delete korbo kivabe
ekhono pay kori nai, cancel kore diben
i want to cancel my order
can i cancel after i paid
will i get all my money back if i cancel
অর্ডার বাতিল করতে চাই
অর্ডারটা ক্যান্সেল করে দিন
বাতিল করলে পুরো টাকা ফেরত পাব
order cancel korte chai
amar order ta cancel koren
cancel korle puro taka ferot pabo
vul kore order disi cancel korbo
ami ar nibo na order ta
অর্ডারটা আর নেব না
i do not need the shoes any more, please stop the order
i found it cheaper somewhere, can i get out of the order
my wife does not want it, how can i cancel
ordered twice by accident, please cancel one
what happens if i cancel now
can i still cancel if you have already bought it
আম্মু মানা করছে, অর্ডারটা বাদ দেওয়া যাবে?
ভুলে দুইবার অর্ডার হয়ে গেছে, একটা বাতিল করেন
আপনারা কেনার আগে বাতিল করলে কী হবে
এখনো টাকা দিইনি, অর্ডার বাদ দিতে চাই
ammu mana korse, order ta bad dewa jabe
bhule duibar order hoise, ekta cancel koren
kine felar por cancel kora jay
ekhon cancel korle ki jorimana ase
onno jaygay kom dame paisi, order bad den
lagbe na ar, order ta thamaan
if I do not pay will the order be cancelled automatically
payment na korle order ki auto cancel hobe
আমি অন্য মডেল অর্ডার করে ফেলেছি, এটা বাদ দিন
টাকা না দিলে কি অর্ডার বাতিল হয়ে যাবে
ami order ta cancel korte chacchi apu
I would like to cancel my order please
kindly cancel my order
cancel request dibo kothay
is there a fee if i change my mind before you buy the thing
I ordered this morning but found a cheaper one, can I get out of it?
অর্ডার দিয়ে ফেলেছি কিন্তু আব্বু মানা করছে, কী করব
bhul kore 2 bar order hoye gese, ekta bad diben
vaia payment to kori nai, order ta ki auto cancel hobe?
আমি ভুলে অন্য মডেল অর্ডার করেছি, এটা বাদ দিন
can I cancel if I change my mind?
vul kore dui bar order hoye gese
i ordered the same thing two times by mistake
same jinis dui bar order hoise
একই জিনিস দুইবার অর্ডার হয়েছে
i don't need it anymore
lagbe na ar
আর লাগবে না
please do not buy it yet
ekhono kinben na, vabtesi
এখনো কিনবেন না, ভাবছি
how late can i cancel
kobe porjonto cancel kora jay
কবে পর্যন্ত ক্যান্সেল করা যায়
is there a fine for cancelling
cancel korle jorimana
could you please cancel my order
i would like to cancel the order that i made today
can the order be cancelled
is cancellation possible
amar ajker order ta cancel korte chai
আজকের অর্ডারটা বাতিল করতে চাই
how do i cancel
what is your cancellation policy
can I cancel my order, I changed my mind
I want to cancel
order er por ki cancel kora jay
order cancel korle taka ferot dibe? koydin lage?
আমার অর্ডারটা ক্যানসেল করে দেন
ami vul jinis order kore felsi
order korar por cancel korle puro taka ferot pabo?
order cancel korte chai kivabe
ami order korbo na ar
i ordered the same thing two times, remove one
duibar order pore gese, ekta bad den
একটা অর্ডার ভুলে বেশি হয়েছে, বাদ দিন
if it has not been sent yet, cancel it
na pathaile order ta batil koren
এখনো না পাঠালে বাতিল করে দিন
ar lagbe na order ta, taka ferot chai
অর্ডারটা আর নেব না, টাকা কীভাবে পাব
mon change korsi, order ta bad
i don't need it anymore, please stop the order
i don't want this anymore
i do not want it any more
i don't want to buy it after all
`,
  "order/other-address": `
can i send it as a gift to a friend
can it be delivered to my office
the receiver is someone else
অন্য ঠিকানায় পাঠানো যাবে
অফিসে ডেলিভারি নিতে পারব
বন্ধুকে উপহার পাঠাতে চাই
onno thikanay pathano jabe
office e delivery nite parbo
gift pathabo bondhu ke tar thikanay
i want to surprise my wife at her office
can the parcel go to my sister in khulna
can i use my friend's address
আমার বোনের ঠিকানায় পাঠাবেন
মায়ের কাছে গিফট পাঠাতে চাই
আমার নামে না, অন্য নামে ডেলিভারি হবে
amar boner thikanay pathaben
maa er jonno gift pathabo barite
onno namer order hobe
hostel e delivery possible
gift pathale dam lekha thakbe naki
bou er office e pathate chai
can i send a present to somebody else
can my friend receive it instead of me
without the price on the parcel please, it is a gift
উপহার হিসেবে পাঠানো যাবে
gift hisebe pathate parben
onno karo thikanay pathate chai
khulnay amar bon thake, okhane pathano jabe
my sister lives in khulna and it is for her
it is for my boss, please deliver it to his office
can you bring it to my university hall
i will not be in town, my cousin will get it, his address is different
মামার বাসায় পাঠানো যাবে?
জন্মদিনে বান্ধবীকে পাঠাতে চাই সরাসরি তার বাসায়
ভার্সিটির হলে দেওয়া যাবে
mamar basay pathano jabe
bandhobir basay direct pathate chai
varsity hall e delivery diben
amar nam er bodole vaiyer nam diben parcel e
receiver er nam alada hobe
please deliver it to my in-laws
Please send it to my village home, my father will receive
ami dhakay, kintu jinis jabe barite abbur kache
গ্রামের বাড়িতে আব্বুর কাছে যাবে জিনিসটা
আমার শ্বশুরবাড়ির ঠিকানায় দিতে চাই
onno jelay amar vai er kache pathate chai
parcel ta amar bondhur name jabe
recipient different person
It's my dad's birthday in Comilla, can it go straight to him?
officer thikanay pathaile bhalo hoy
Please deliver to my in-laws' house, it is for them
ami dhakay thaki kintu jinis ta jabe pabna te amar abbur kache
Can you deliver to my office in Motijheel on Thursday?
can i order for my friend
send it to my brother's address
can i give a different address
i want to gift it to my mother in bogura
deliver to another person please
amar bandhobir jonno order dibo, or address e jabe
ওর ঠিকানায় যাবে, টাকা আমি দেব
taka ami dibo, jinis onno jon pabe
is it possible to send to my office address
ship to my hostel
maa er thikanay diben
can the parcel be in another name
gift hisebe pathano jabe onno jonke? dam na likhe
ami ki order er address e onno karo nam dite parbo
gift hisebe pathano jabe?
can the order be in my mother's name
i want to write another name on the parcel
my friend will receive it, whose name do i type
পার্সেলে অন্য নাম লেখা যাবে?
অর্ডারটা আমার স্ত্রীর নামে দিতে চাই
parcel e onno nam lekha jabe?
order ta amar bou er name dite chai
`,
  "order/restock": `
when will it be back in stock
tell me when it is available again
স্টকে আবার কবে আসবে
স্টকে এলে জানাবেন
stock e abar kobe ashbe
stock ashle janaben
sold out dekhay, abar pabo
will you get more of these
it says sold out, can i still get it
এটা শেষ দেখাচ্ছে, আবার আনবেন
আবার কবে পাওয়া যাবে
eta sesh dekhay abar anben
abar kobe pawa jabe eta
out of stock ta kobe ashbe
notify me when available
is it coming back in stock
out of stock, when again
abar stock e ashbe
স্টক আউট, আবার কবে আনবেন
the mug i wanted is gone, will you have it again
i missed the lipstick, when do you get new ones
যেটা চাইছিলাম শেষ হয়ে গেছে, আবার আসবে?
jeta chaisilam sesh, abar ashbe
notun stock kobe ashbe
sold out hoye gese je mug ta, oita abar lagbe
stock out dekhacche, abar kobe ashbe
matcha abar pabo kobe
স্টক আউট লেখা, আবার পাওয়া যাবে কি
When will this product be available again
The blue teapot was gone when I looked, will there be more
matcha ta ki abar pabo? stock out dekhacche
`,
  "order/sold-out": `
what if the item is sold before you buy it
what if the japanese seller cancels
জাপানে স্টক শেষ হয়ে গেলে কী হবে
বিক্রেতা অর্ডার বাতিল করলে টাকা ফেরত পাব
seller cancel korle taka ki hobe
japan e stock sesh hoye gele
you told me it was sold, do i get my money back
the shop in japan has no more, what happens with my payment
জাপানের শপে না পেলে টাকা ফেরত দেবেন
কেনার আগে বিক্রি হয়ে গেলে কী হবে
japan er shop e na pele taka ferot
kenar age bikri hoye gele
product na pele ki korben
suppose i pay and then the shop has nothing left
what if they say no in japan after i paid
ধরেন টাকা দিলাম, পরে জাপানে পাওয়া গেল না
taka dewar por jodi product na thake
dokandar jodi japan e bikri na kore
if the item is gone when you try to buy it
dhoren ami taka dilam kintu japane jinis ta nai, tokhon?
What if the Japanese seller cancels my order?
What if a Japanese shop cancels my Zem Proxy order?
what if it is out of stock in japan
what happens when the item is no longer available
if you can't buy it, do i get my money back
japan e stock na thakle ki hobe
জাপানে স্টক না থাকলে কী হবে
kinte na parle taka ferot diben to
কিনতে না পারলে টাকা ফেরত দেবেন
the seller in japan refused to sell, what now
jodi japan er dokan order cancel kore
if someone else buys it first
কত দিনের মধ্যে পণ্য হাতে না পেলে টাকা ফেরত পাব?
product na pele koto dine taka ferot
what if i never get the product, do i get a refund
what if japan seller cancel
stock sesh hole ki taka ferot diben
পেমেন্টের পর যদি দেখা যায় জিনিসটা আর নাই
taka dewar por jodi jinis ta japan e na pawa jay
`,
  "order/difference": `
what is the difference between zem shop and zem proxy
is this in stock or do i have to wait for japan
স্টকের পণ্য আর প্রি-অর্ডারের পার্থক্য কী
zem shop ar zem proxy er parthokko
preorder mane ki
ready stock naki preorder bujhbo kivabe
what is zem proxy
what does zem shop mean
which is faster, shop or proxy
জেম প্রক্সি কী
জেম শপ আর প্রক্সি কোনটা ভালো
zem proxy ki
zem shop ki jinis
stock er product ar japan er product er parthokko
pre order ki vabe kaj kore
eta ki deshe ase naki japan theke ashbe
what is the difference between stock and preorder
zem shop and zem proxy, what is that
stock ar preorder er difference ki
স্টক আর প্রি-অর্ডার কী
is this one here already or does it come from japan
should i take it from your stock or from japan
what is better, zem shop or ordering from japan
এইটা কি দেশে আছে নাকি আনতে হবে
দেশের স্টক আর জাপান থেকে আনার মধ্যে কোনটা ভালো
eita ki deshe ase naki ante hobe
stock theke nibo naki japan theke anabo, konta valo
ready ar preorder er tofat ki
which is better for me, buying from stock or ordering from japan?
ready product ar japan theke ana product er modhe tofat ta bujhi nai
What is Zem Shop?
what is the difference between stock items and japan items
is this in bangladesh
is it in stock in dhaka
eta ki stock e naki japan theke ante hobe
এটা কি স্টকে নাকি জাপান থেকে আনতে হবে
what is pre order
pre order ki
প্রি-অর্ডার কী
preorder ar stock er moddhe difference ki
`,
  "goods/original": `
are your products genuine
is this authentic or a replica
how can i be sure it is not a copy
পণ্যগুলো কি আসল
নকল না তো
অরিজিনাল পাব তো
original product to
copy na to abar
asol jinis paben er guarantee ki
branded bag gula ki authentic
do you sell fakes
i am worried that the perfume is not real
is it really made in japan
can you promise it is original
মেড ইন জাপান তো
ডুপ্লিকেট না তো
আসল না হলে কী করবেন
কসমেটিকসগুলো কি অরিজিনাল
made in japan to
duplicate na to
cosmetics gula ki original
asol naki china copy
100% original diben
seiko gula ki real
quality valo to
first copy na to
is it original
is it original or copy
are the brands authentic
do you check if bags are real
এটা কি অরিজিনাল
আসল নাকি নকল
পণ্যের মান কেমন
eta ki original
asol naki nokol
product er man kemon
original naki copy
genuine product den to
apnara ki nokol jinis anen
can you send photos before shipping
chobi pathaben shipping er age
পাঠানোর আগে ছবি দেবেন
product er chobi den
real chobi dekhte chai
my friend was sold a fake bag, how do i know yours is real
the price is low, is it really original
do you open the parcel in japan and have a look
will somebody look at the camera before it is sent
can you make a video so that i see it works
i only want authentic cosmetics
দাম কম দেখে সন্দেহ হচ্ছে, আসল তো?
বাজারে সব নকল, আপনাদেরটা আসল কীভাবে বুঝব
চায়না মাল না তো
পাঠানোর আগে কেউ কি খুলে দেখে
ক্যামেরাটা চালু করে দেখবেন পাঠানোর আগে?
dam kom dekhe sondeho hocche, asol to
bajare sob nokol, apnader ta je asol bujhbo kemne
china mal na to vai
pathanor age keu ki khule dekhe
camera ta chalu kore dekhben to age
ashol product er proman ki
jinis valo porbe to
apnara quality check koren
brand er jinis gula real to
Is this product authentic? There are many fake products in the market
shiseido ta ki asol japan er
হাদা লাবোটা অরিজিনাল হবে তো আপু
এটা কি আসল জাপানি প্রোডাক্ট
apu original hobe to, chawkbazar er na to
are all your products 100% authentic
authenticity niye kono proman diben
barcode scan kora jabe original kina
are your skincare items expired or fresh
apnader theke nile fake hobe na er proman ki
My friend got a fake elsewhere, how do I know yours are the real deal
এগুলো চায়না মাল না তো ভাই?
tomra ki jinis ta pathanor age khule dekho?
Is this product authentic? Because there are many fake products in the market
শিসেইডোর সানস্ক্রিনটা কি জাপানের আসলটা?
apu hada labo ta original hobe to? chawkbazar er na to
Do you check items before they leave Japan?
Do you inspect Mercari items before shipping?
Are branded items on Mercari authentic?
are mercari brands original
is your seiko from japan directly
direct japan theke anen to
সরাসরি জাপান থেকে আনেন তো
how do you check the authenticity
authentic kina kivabe check koren
can i trust the brands in your shop
original box soho to
অরিজিনাল বক্সসহ তো
nokol hole ki bujhbo kemne
is there a certificate
certificate diben asol er
can you show me pictures before you send it
do you test electronics before shipping
can i see the real condition of the item
পাঠানোর আগে ছবি দেখাবেন
জিনিস চেক করে পাঠান
pathanor age chobi diben
check kore pathan to
used jinis er condition dekhabo kivabe
can i get a video of the product
does somebody check it before it flies
could you open the box and look for damage
প্রোডাক্টের আসল ছবি দেন
ভিডিও কলে দেখানো যাবে
পুরাতন জিনিসের অবস্থা দেখে বলবেন
product er real pic den
video call e dekhaben
purano jinis er obostha dekhe janaben
kenar age check korben
live picture dite parben
পণ্য কি আসল? গ্যারান্টি আছে?
vai apnara ki asol product den? fake hole taka ferot?
Do you check if Louis Vuitton bags are authentic?
eta ki original japani product?
apnara ki asol product den naki copy
original to? naki copy
apnara ki real product den naki replica
product er quality kemon
can you send me photos of the item before shipping?
জাপান থেকে আসার সময় প্রোডাক্টের ছবি দিবেন?
product er chobi dite parben age?
do you test whether it works before you send it
will you try it out in japan first
on kore dekhe pathaben to
চালু হয় কি না দেখে পাঠান তো
used camera kine age check koren?
are the photos of the real product
chobi ta ki asol product er
watch ta asol kina bujhbo kivabe
এই ঘড়িটা আসল তো ভাই
branded bag gula real naki copy
original na hole taka ferot?
`,
  "goods/warranty": `
how many months warranty do i get
is there a guarantee on electronics
ওয়ারেন্টি কত দিনের
গ্যারান্টি দেন
warranty ase koto mash er
guarantee card diben
nosto hole warranty pabo
do the phones have a warranty
what if it dies after a month
who repairs it if it breaks
এক বছরের গ্যারান্টি আছে
ক্যামেরার ওয়ারেন্টি পাব
নষ্ট হলে কোথায় ঠিক করব
1 year guarantee ase
camera r warranty pabo
ek mash por nosto hole ki korbo
official warranty naki
servicing kothay korabo nosto hole
replacement warranty ase
is there a warranty
do you give a guarantee on the watch
ওয়ারেন্টি আছে
ঘড়ির গ্যারান্টি আছে
warranty ase ki
ghori r guarantee ase
koto din er warranty
if the laptop dies next year, who helps me
do i get a guarantee card with the watch
the phone may break after some months, what then
এক বছর পর নষ্ট হলে কে ঠিক করবে
কেনার পরে সার্ভিস পাব?
ek bochor por nosto hole ke thik korbe
kenar pore service pabo
koyek mash por problem hole ki korbo
after sales service ase
guarantee chara kinle risk na
If any problem occurs within one year will you repair it
service warranty koto din
সার্ভিস ওয়ারেন্টি পাওয়া যাবে
Is there any replacement guarantee
warranty claim korbo kivabe
Suppose the camera dies in March, who fixes it?
৬ মাস পরে নষ্ট হলে কি কেউ দেখবে
If any problem occurs within one year will you repair
camera te koto din er service warranty paoa jabe
What about returns and warranty for Amazon Japan items?
মারকারি না, Mercari পণ্যের ওয়ারেন্টি
what if it breaks next month
porer mashe nosto hole
পরের মাসে নষ্ট হলে
who will repair it for me here
ekhane ke thik korbe
service center ase bangladesh e
বাংলাদেশে সার্ভিস সেন্টার আছে
is there any warranty on watches
jinis er warranty koto diner
japan er maal e guarantee dey
আনা জিনিসে গ্যারান্টি আছে তো
is there a guarantee for used cameras
`,
  "goods/size": `
how do i know which size to take
what is 26 cm in our shoe size
কোন সাইজ নেব বুঝতে পারছি না
জাপানি M কি আমাদের M
kon size nibo bujhtesi na
japani L size ki amader M
size mile kina kivabe bujhbo
shoe size 42 japan e koto
i usually wear 42, what do i order
is xl in japan the same as here
how do i measure my foot
my waist is 32, which one fits
আমি ৪০ সাইজ পরি, জাপানের কোনটা নেব
মাপ কীভাবে দেব
ফ্রি সাইজ মানে কত
ami 40 size pori japan er konta nibo
xl ki boro hobe
map kivabe dibo
amar payer map 27 cm kon size
waist 32 hole konta
size guide den
what size should i take
will m fit me
japanese shoe sizes
জাপানি সাইজ কীভাবে বুঝব
কোন সাইজ আমার হবে
japani size kivabe bujhbo
kon size amar hobe
size chart den
ami xl pori japan er koto lagbe
my foot is 26 cm, what number do i choose
i am 170 cm tall, which size of jacket
japanese clothes are small, should i take one bigger
আমার পা ২৫ সেন্টিমিটার, কত নম্বর নেব
আমি এল পরি, এক সাইজ বড় নেব?
amar pa 25 cm, koto number nibo
ami l pori, ek size boro nibo
japani jama naki choto hoy
amar height 5 ft 6, kon size
baccar boyos 5, kon size nibo
I use size 9 in Bata, which size should I order
আমার কোমর ৩৪, কোন প্যান্ট নেব
bata te 8 number lage, japan er koto
amar chest 40, kon size er shirt
size ta confirm hote parchi na, help koren
please suggest me the size
My feet are 25 cm long, which number is that in Japan
ami medium pori, japani kon ta nibo
আমার কোমর ৩৪, জাপানি প্যান্টের কোনটা হবে
The Amazon Japan page is in Japanese, so how do I choose?
is a 32 in japan the same as our 32
japan er pant 32 mane ki amader 32?
does eu 42 fit
how tall is the jacket for
are the clothes for asian sizes
মেয়েদের জুতার সাইজ ৩৭, জাপানে কত?
meyeder juta 37 japan e koto
what is 37 in japanese size
36 size er jama ki amar hobe
i don't know my size
amar size jani na
আমার সাইজ জানি না
which size for a boy of ten
10 bochorer chele kon size
১০ বছরের ছেলের কোন সাইজ
how many cm is size l
l size koto cm
is it tight or loose
জুতার সাইজ কিভাবে বুঝবো? জাপানি সাইজ তো আলাদা
will a japanese M fit me? i wear bangladeshi L
size chart ta kothay pabo
size 9 US japanese e koto hoy
i am 170 cm and 70 kg, which one fits
amar waist 32, kon size nibo
আমার উচ্চতা ৫ ফুট ৬, কোনটা লাগবে
`,
  "goods/voltage": `
does it work with 220 volt
will a japanese plug fit here
do i need a transformer
১০০ ভোল্টের জিনিস এখানে চলবে
জাপানি রাইস কুকার কি বাংলাদেশে চলে
220 volt e cholbe
japani plug ki lage ekhane
converter lagbe naki
voltage problem hobe na to
can i use a japanese hair dryer at home
what about the plug
110v machine
জাপানি হেয়ার ড্রায়ার এখানে চালানো যাবে
প্লাগ মিলবে
ভোল্টেজ নিয়ে সমস্যা হবে
hair dryer ta ki 220v
plug milbe to
japani oven bangladesh e chole
100v jinis cholbe ekhane
adapter lagbe
our current is 220, will the kettle survive
does the machine need a special plug
আমাদের কারেন্টে পুড়ে যাবে না তো
জাপানের ওভেন কি এখানকার লাইনে চলবে
amader current e pure jabe na to
japan er machine ekhankar line e cholbe
two pin plug lagbe naki
iron ta 100 volt, ki korbo
voltage to alada, use kora jabe
ভোল্টেজ তো আলাদা, দেশে ব্যবহার করা যাবে
hair straightener ki amader deshe chole
Is it compatible with Bangladesh electricity
জাপানি রাইস কুকার বাংলাদেশের কারেন্টে চলবে?
will the kettle blow up on our current
hair straightener ta ki amader deshe use kora jabe, voltage to alada
is it 110 or 220 volt
can i use it in bangladesh without a converter
does the charger support 220v
ki converter lagbe
কনভার্টার লাগবে কি
japan er charger ekhane cholbe
bangladesh er line e ki eta cholbe
bangladeshi plug e dhukbe
will it work here
বাংলাদেশের বিদ্যুতে জাপানি ইস্ত্রি চলবে তো?
bangladesher biddute japani iron cholbe
amader biddut e ki japani fan chole
আমাদের বিদ্যুতে জাপানি ফ্যান চলে?
does a japanese iron work with our electricity
will japanese electronics burn here
is the 100v appliance ok for bangladesh
`,
  "goods/used": `
are the products new or second hand
is this used or brand new
পণ্যগুলো কি নতুন না পুরাতন
ব্যবহার করা জিনিসও বিক্রি করেন
notun naki used
second hand jinis pawa jay
purano jinis naki intact
do you have second hand cameras
is everything new
are these pre owned
এটা কি একদম নতুন
সেকেন্ড হ্যান্ড জিনিস আনেন
eta ki ekdom notun
second hand anen
used phone naki new
brand new to
did somebody own it before
is the camera new in the box
আগে কেউ ব্যবহার করেছে?
একদম নতুন প্যাকেট করা তো?
age keu use korse
notun packet kora to
eta ki used
refurbished naki
fresh condition naki used
কন্ডিশন কেমন, ফ্রেশ নাকি ব্যবহৃত
Is this intact or open box
condition kemon jinis ta r
camera ta ki 2nd hand naki intact box?
Has somebody owned this before?
eta ki fresh condition naki used apu
is it second hand
do you sell used things
new or used
is the product brand new
notun to
একদম নতুন তো
eta ki notun
used product o den
was it used before
second hand jinis anen
ব্যবহৃত জিনিস বিক্রি করেন
condition kmn
কন্ডিশন কেমন
is there any scratch on the used camera
are old cameras risky
পুরোনো ক্যামেরা কিনলে কি কোনো সমস্যা থাকে?
purano camera kinle ki problem hoy
is a used lens worth it
used jinis ki valo thake
do you sell used items or only new
`,
  "goods/prohibited": `
what can't i order from japan
is it legal to bring a sword
can i order a vape
can you bring perfume
কী কী আনা নিষেধ
মদ আনা যাবে
সিগারেট আনতে পারবেন
ki ki ana jay na
airgun ana jabe
sigaret anben
power bank ana jabe
is it allowed to order a bb gun
can i get sake from japan
are there things you refuse to bring
can you bring a lighter and spray
ছুরি আনা যাবে
পারফিউম আনা নিষেধ নাকি
ড্রোন আনতে অনুমতি লাগে
সোনা আনা যায়
churi ana jabe japan theke
perfume ki allowed
drone er jonno permission lage
battery wala jinis ana jay
wine anben
spray ba body spray ana jabe
walkie talkie ana jabe
toy gun ana jay
ki ki jinis anen na
can i order a knife from japan
can you ship perfume
is a drone allowed
can you bring gold
are batteries allowed
পারফিউম আনা যাবে
ব্যাটারি আনা যাবে
ড্রোন আনা যাবে
ছুরি কি আনতে পারবেন
perfume ana jabe
battery ana jabe
drone ante parben
gold ana jay
alcohol ana jabe
sword ba katana ana jabe
katana anben
nail polish ana jay plane e
gas lighter ana jabe
my brother wants a pellet gun from japan
could i get a bottle of sake for a party
i would like to order a japanese sword for the wall
does the airline take deodorant and hair spray
is a power bank ok
বাবার জন্য হুইস্কি আনা যাবে?
দেয়ালে ঝোলানোর তলোয়ার আনতে চাই
বডি স্প্রে প্লেনে নেয়?
পাওয়ার ব্যাংক আনা যাবে
লাইটার আনতে পারবেন
babar jonno whisky ana jabe
deyale jhulanor toloar ante chai
body spray plane e ney
chaku set ana jabe
e-cigarette anben
laptop er battery alada ana jay
attor ana jabe
fireworks ba atoshbaji ana jay
Can I import an item with laser and battery
পোকা মারার স্প্রে আনা যাবে
insect spray ana jabe japan theke
telescope ba binocular ana jabe
can you bring chemicals
seed ba gach ana ki nishedh
perfume ana te kono problem ase
hoverboard ana jabe battery soho
can i get japanese whisky for my father's retirement
my brother wants an air rifle, possible?
আতর আর বডি স্প্রে কি প্লেনে আনতে দেয়?
japanese beer anben naki
Can I import a telescope with laser and battery?
পোকা মারার স্প্রে আনা যাবে জাপান থেকে?
Which items can't be shipped from Japan?
What items are prohibited?
can a drone battery go on the plane
drone er battery ana jabe plane e?
is alcohol ok in small bottles
choto bottle e mod ana jabe
can i get a hunting knife
can i bring a toy pistol
khelna pistol ana jabe
খেলনা পিস্তল আনা যাবে
may i order a laser pointer
laser light ana jay
are seeds allowed
gacher beej ana jabe
গাছের বীজ আনা যাবে
is a gas stove allowed
can you bring cigars
hair spray ana jabe
pepper spray ana jabe
পিপার স্প্রে আনা যাবে
is it allowed to import used clothes
purano kapor ana jabe
পুরোনো কাপড় আনা যাবে
is there anything i cannot order
may i order perfume
is it okay to bring a battery
can i import a knife
perfume ana jabe japan theke? r medicine?
is it allowed to import a knife
পারফিউম আনতে পারবেন জাপান থেকে?
drone ana jabe?
can you ship alcohol
ঘড়ির ব্যাটারি লাগানো যাবে প্লেনে? মানে ব্যাটারিওয়ালা জিনিস আনা যায়?
gold ante parben?
ব্যাটারি সহ ঘড়ি আনা যাবে?
lithium battery wala drone ana jabe?
what are you not allowed to bring
which goods are refused at customs
is there a list of forbidden items
tell me what i can't order
কোন কোন জিনিস আনা নিষেধ
কী কী অর্ডার করা যাবে না
যেসব জিনিস আনেন না তার লিস্ট দিন
kon kon jinis ana nishedh
ki ki order kora jabe na
jegula anen na tar list den
`,
  "goods/medicine": `
can i order eye drops and painkillers
are protein and supplements allowed
ভিটামিন ট্যাবলেট আনা যায়
প্রেসক্রিপশনের ওষুধ আনতে পারবেন
oshudh ana jabe
vitamin anen
collagen powder ana jabe
my mother needs a medicine from japan
do you bring diet pills
can i order vitamin c
মায়ের জন্য জাপানের ওষুধ লাগবে
চোখের ড্রপ আনা যাবে
ওমেগা থ্রি ক্যাপসুল আনবেন
mayer jonno japan er oshudh lagbe
chokher drop ana jabe
omega 3 capsule anben
painkiller patch ana jay
insulin ana jabe
is medicine allowed
can you bring vitamins
ওষুধ আনা যাবে
ভিটামিন আনা যাবে
medicine ana jabe
supplement anen japan theke
oushodh pathano jay
my grandmother uses japanese plasters for her knees
is cough syrup from japan possible
can you get collagen and vitamins
দাদির হাঁটুর ব্যথার প্যাচ লাগবে জাপান থেকে
কাশির সিরাপ আনা যায়
dadir betha r patch lagbe japan theke
kashir syrup ana jabe
diabetes er oshudh anen
chul porar oshudh ana jabe
eye drop anben
আমার বাবার প্রেশারের ওষুধ আনতে চাই
rohto eye drop anano jabe
multivitamin ta ana jabe ki
can you bring prescription medicine for my father
pressure er oshudh lagbe japan er
grandma needs those Japanese pain patches
জাপানি কাশির সিরাপ আনা যাবে?
Rohto eye drop ta ki anano jabe
আমার বাবার প্রেশারের ওষুধ জাপান থেকে আনতে চাই
can i order medicine from japan
is it allowed to bring vitamins
can you send eye drops
i need a medicine that is only sold in japan
is protein powder allowed
ভিটামিন সি আনা যাবে
vitamin c ana jabe
japan er medicine lagbe
জাপানের মেডিসিন লাগবে
pain relief patch ana jabe
allergy r oshudh ana jay
hair growth medicine anben
does my mother's insulin pass
can you bring nasal spray
naker spray ana jabe
নাকের স্প্রে আনা যাবে
are painkillers ok
gastric er oshudh anben japan er
Can you bring vitamins and supplements from Japan?
জাপান থেকে ওষুধ আনা যায়?
`,
  "goods/wanted": `
do you have any face masks
is there a blue one
i am looking for a baby stroller
do you sell pens
show me watches for men
হেয়ার ড্রায়ার আছে
বাচ্চাদের জুতা দেখান
একটা ভালো ক্রিম লাগবে
ব্লেন্ডার পাওয়া যাবে
hair dryer ase
baccader juta dekhan
ekta valo cream lagbe
blender pawa jabe
kono gift item ase
ghori ase apnader kache
ps5 ase
need a good sunscreen for my daughter
any laptops under 40k
i want to buy a japanese knife set, do you have one
is the seiko 5 available
what cameras do you have
got any lego
can i get hada labo lotion
which shampoo is good for dry hair
আইফোন আছে
একটা ঘড়ি লাগবে ছেলেদের
নিভিয়া ক্রিম পাওয়া যায়
ভালো শ্যাম্পু আছে
কম দামে ক্যামেরা দেখান
রাইস কুকার আছে আপনাদের
বাচ্চার জন্য ডায়াপার লাগবে
iphone ase
cheleder ghori lagbe ekta
valo shampoo ase
kom dame camera dekhan
rice cooker ase apnader
sony headphone er dam koto
perfume ase mohilader
casio watch koto
apnader kache ki umbrella ase
pen er dam koto
playstation koto pore
cycle lagbe baccar jonno
ei ta ki available
tea set ase naki
guitar ase
do you have a film camera
do you sell headphones
looking for a watch under 10000
do you have size 42 sneakers
which is the cheapest headphone
do you have baby milk
something for oily skin
how much is the iphone 15
ক্যামেরা আছে
হেডফোন আছে
১০ হাজারের মধ্যে ঘড়ি
সবচেয়ে সস্তা মোবাইল কোনটা
সানস্ক্রিন আছে
বাচ্চাদের খেলনা আছে
লিপস্টিকের দাম কত
camera ase
headphone ase
10 hajarer moddhe ghori
sobcheye sosta mobile konta
sunscreen ase
juta ase size 41
lipstick er dam koto
anime figure ase
makeup ase apnader
skin er jonno kichu ase
book ase japani
ps5 koto
tv lagbe ekta
bag dekhan
i need something for a newborn baby
have you got a nice mug for my office
is there a cheap laptop for a student
what do you have for dry skin
i am after a thermos flask
my father needs a good watch, budget 10000
any game console for kids
which headphones would you recommend
নতুন বাচ্চার জন্য কী আছে
ছাত্রদের জন্য কম দামের ল্যাপটপ আছে?
শুষ্ক ত্বকের জন্য কিছু দেখান
আব্বার জন্য ঘড়ি খুঁজছি, বাজেট ১০ হাজার
কানের দুল দেখান
থার্মোফ্লাস্ক লাগবে একটা
notun baccar jonno ki ase
student der jonno laptop ase kom dame
dry skin er jonno kichu dekhan
abbar jonno ghori khujtesi budget 10 hajar
kaner dul ase
flask lagbe ekta
bou er jonno valo kichu dekhan
apnar kache game console ase naki
ekta valo headphone suggest koren
black color er ta ase
any other colour
do you have a bigger one
onno color ase
আর কোনো রং আছে
এর চেয়ে ছোট আছে
Price of Sony headphone please
Do you have any G-Shock in ready stock
প্রিন্টার আছে আপনাদের কাছে
আপু চুলের জন্য ভালো কোনো তেল হবে
বাচ্চার স্কুল ব্যাগ লাগত একটা
apu chuler jonno kono oil hobe
baccar school bag lagto
printer hobe
price please
eta r price koto apu
দাম কত এইটার
sony camera r price bolen
is this available
available ase
apu eta ki available
ready stock e ki ki ghori ase
ei model ta hobe
kindly inform me the price of this lens
ভাই বাটা জুতার মতো জাপানি জুতা কি আপনাদের দোকানে পাব?
ভাই আমার একটা আইফোন লাগবে, বাজেট ৪০ হাজার
Got anything nice for a newborn?
ছোট ভাইয়ের জন্য একটা গেম কনসোল দেখান
ki ki watch ase 8 hajarer vitor
Need a thermos flask, what have you got?
কানের দুল আছে নাকি
Do you have any Casio G-Shock in ready stock?
ভাইয়া প্রিন্টার আছে আপনাদের কাছে?
apu chuler jonno valo kono oil hobe?
Price of Sony WH-1000XM5 please
baccar school bag lagto ekta
লাল রঙেরটা আছে?
lal ta ase
iphone dam koto
আইফোনের দাম কত
pixel 8 er dam bolen
seiko 5 er dam koto
আপু আপনাদের পেজে ছবির শাড়িটা আছে?
chobir jama ta ase
page er oi bag ta ki ase
do you have the one in the picture
পোস্টের ঘড়িটা কি এখনো আছে
post e dewa camera ta ki ase ekhono
is the one from your post still there
do you have this in black
have you got a smaller one
i want to buy a watch
i need headphones
looking for a gift for my wife
price of the camera
how much is the watch
do you sell shoes
any cheap phones
is there a discount on the camera in your shop
watch under 5000
what is the cheapest camera
show me some bags
do you have anything from muji in stock
i want a rice cooker
laptop price
ঘড়ির দাম কত
মোবাইল আছে
একটা ব্যাগ লাগবে
ক্যামেরা দেখান
mobile ase
ekta bag lagbe
camera dekhan
ghorir dam koto
5000 takar moddhe gift
৫০০০ টাকার মধ্যে গিফট
sobcheye kom damer phone
do you keep sunscreen
do you carry face wash
do you stock japanese tea
have you a good pen for a gift
is there any sunscreen for oily skin
can i get a power bank from your shop
would you have a water bottle for school
i saw a kettle in your shop, is it still there
what is the price of the pink bag
do you have pink
গোলাপি রঙের
নীলটা আছে?
nil ta ase
pink ta lagbe
notun shoes ki ashche
নতুন জুতা এসেছে?
apnader theke ager bar shoes nisilam, valo chilo, notun ki ashche
any new watches
kono notun collection er ghori ase
tell me the price of this item
eta koto
এইটা কত
2 ta sunscreen koto ashbe
দুইটা সানস্ক্রিন কত আসবে
size 41 ase
40 size er ase
is there a bigger version
can i have the white one
which one is better for a child
baccar jonno konta valo hobe
বাচ্চার জন্য কোনটা ভালো
which camera do you recommend for a beginner
notun der jonno kon camera valo
3000 er niche
৩০০০ এর নিচে
under 5000
5000 er moddhe
১০ হাজারের নিচে
anything below 2000
আপনাদের কাছে কি জাপানি ছাতা পাওয়া যাবে?
জাপানি কলম পাওয়া যাবে আপনাদের কাছে
apnader kache ki japani chata pawa jabe
apnader dokane japani cha ase
do you have japanese pens in your shop
Do you have any baby carrier in your shop?
apnara ki korean skincare rakhen
apnara ki school bag rakhen
আপনারা কি ডায়াপার রাখেন
apnara ki ghori bechen
do you guys sell umbrellas
apnader kache ki steel er flask ase
lock ase apnader kache
do you sell vegetables
apnara ki chal dal bechen
আপনারা কি মাছ বিক্রি করেন
ekta kolom lagbe
kono tea set hobe
is there any tripod in your stock
is the thermometer available at your place
is the camera available now
are umbrellas available
is this product available in your shop
do you have it in stock
can i get a raincoat from you
is there a chess set in your shop
i am interested in the watch
i would like to have a look at your headphones
would like to know the price of the lamp
could you tell me the price of the bag
may i know the price
what does the kettle cost
how much are the shoes
do you have any good quality umbrella
ভালো মানের ছাতা আছে
valo quality r umbrella ase
valo raincoat dekhan
site e ki thermometer ase
is there any japanese stationery available
can you show me some toys for a girl of five
5 bochorer meyer jonno khelna dekhan
৫ বছরের মেয়ের জন্য খেলনা দেখান
any tshirts
do you have xl
in which colours do you have it
koto color e ase
কয় রঙে আছে
is the red one still available
kono valo pen ase gift dewar moto
i need something for my kitchen
ranna ghorer jonno ki ase
রান্নাঘরের জন্য কী আছে
apnader page e ekta watch dekhsilam, dam koto?
bhai ekta ps5 lagbe, dam koto porbe
ps5 lagbe, dam bolen
sunglass er dam koto apnader kache
sunscreen ase? koto dam
Do you have any ps5 controllers in stock?
looking for a rice cooker below 15000 taka
ক্যামেরা আছে আপনাদের কাছে?
২০ হাজার টাকার মধ্যে ঘড়ি দেখান
apnader kache lipstick ase?
5000 er moddhe headphone dekhan
Do you sell headphones? which is cheapest?
মোবাইলের কভার লাগবে
ব্যবহৃত ক্যামেরা কি পাওয়া যাবে?
juta ase? size 42
সবচেয়ে সস্তা হেডফোন কোনটা?
ekta boi khujtesi japani language er
do you have skincare for oily skin?
ব্যাগ আছে?
Nintendo switch ache?
iphone 13 used ache? battery health koto
is it in stock? the canon one
Do you have baby milk from japan?
নাইকন লেন্স আছে?
film camera ache?
Seiko watch under 10000 taka
seiko ghori dekhan
ল্যাপটপ ৫০ হাজারের মধ্যে
pokemon card ase?
do you have any film cameras?
lipstick ase?
do you have nintendo switch? how much
৫ হাজার টাকার মধ্যে ভালো হেডফোন আছে?
baby r jonno diaper ase naki?
vaia nikon camera er lens ase?
do u have anything for acne skin, face wash or something
ei product ta ki stock e ache?
do you have cosmetics? list please
iphone 15 pro koto
anime figure ache? one piece er
makeup er jinis ase ki
cheap watch under 5000
৩০০০ টাকার মধ্যে গিফট কি আছে?
Do you have skincare from Hada Labo in stock
do you sell kettles
could you find me a seiko diver
please find a red kimono for me
find me a cheap film scanner
i am after a gshock in black
ekta nikon f3 khuje den
আমাকে একটা ক্যানন লেন্স খুঁজে দেন
can you get hold of a walkman
have you got nail clippers from japan
do you guys have green tea
any good knives here?
i need a pair of running shoes
what watches are there for women
do you carry japanese snacks
বাচ্চার জন্য দুধের বোতল আছে?
একটা ভালো ছাতা দরকার
chaer cup ase apnader
meyeder bag dekhan to
ekta valo pen lagbe gift dibo
kichu sundor mug dekhben?
runner juta ase 43 size
stock e ki perfume ase
same one but in blue, do you have it
ei ta ki onno rong e ase
এটার লাল রঙেরটা আছে?
suggest me a nice watch
ekta valo camera suggest koren
বাবার জন্য কিছু একটা দেখান
gaming er jonno kichu ase
phone er cover rakhen
tatami ase apnader kase
do you sell gift sets of tea
looking for a nice gift box for my wife
what skincare do you have
show me what you have for men
any toys for a toddler
which watches are in stock
do you sell things for the kitchen
something for a 10 year old boy
ছেলেদের ঘড়ি কী কী আছে
মেকআপের কী আছে দেখান
একটা গিফট বক্স চাই চকলেটসহ
রান্নাঘরের জিনিস আছে?
মেয়েদের জুতা দেখতে চাই
cheleder ghori ki ki ase
makeup er ki ki ase
chocolate er gift box ase
rannagharer jinis dekhan
meyeder juta dekhte chai
5 bochor er baccar jonno khelna
i want 2 pieces
i want this, 2 pieces
i need 3 pieces of this
2 pcs face wash
two of these please
give me 2 pcs
এটা ২ পিস লাগবে
২ পিস নেব
২টা ঘড়ি লাগবে
৩টা সাবান লাগবে
eta 2 piece lagbe
2 ta lagbe
duita mug lagbe
3 pcs lagbe
`,
  "goods/digital": `
do you sell gift cards
can i buy an apple gift card
i want a psn code from japan
can you buy a game download for me
গিফট কার্ড বিক্রি করেন
গেমের কোড কিনে দেবেন
netflix subscription diben
itunes gift card lagbe
google play card ase
steam wallet code
software license kinte chai
psn card ase
i need credit for the japanese playstation store
nintendo eshop card
জাপানি আইটিউনস কার্ড লাগবে
eshop card ene diben
online game er top up koren
line sticker kinte parben
can you get me a nintendo eshop card
can you buy a playstation gift card
i want an amazon gift card from japan
can i get japanese game codes from you
do you sell digital products
xbox card lagbe
japan er apple gift card
steam card ene dite parben
ডিজিটাল প্রোডাক্ট আনেন
ebook kinte chai japan er
anime subscription kine diben
download code diben
spotify premium ase
`,
  "goods/expiry": `
সানস্ক্রিনের মেয়াদ কত দিনের?
Are your skincare items expired or fresh?
expiry date koto din ase
মেয়াদ কত দিন আছে
product er date thik ase to
cream er expire date kobe
how long can i keep the cream
when does the lotion expire
ক্রিমের মেয়াদ কবে শেষ
is the expiry date printed on it
date over na to
how long is the shelf life
what is the expiry date of the serum
cosmetics er meyad koto
মেয়াদোত্তীর্ণ না তো
is it freshly made or old stock
manufacturing date koto
serum ta koto din use kora jabe
when was it produced
expire hote koto din baki
মেয়াদ দেখে দেবেন তো
is the expiry date ok on the chocolates
date thik thakbe to khabar er
মেয়াদ কত দিন থাকে এগুলোর
cosmetics er meyad koto thake
how fresh are the snacks
cream er date koto din thake
স্কিন কেয়ারের মেয়াদ কতদিন
sunscreen khular por koto din chole
`,
  "goods/advice": `
Is the face cream suitable for sensitive skin?
is this cream good for oily skin
can i use it every day
how do i use the serum
ei cream ta ki dry skin e use kora jabe
এই ক্রিম কি শুষ্ক ত্বকে ব্যবহার করা যাবে
serum ta kivabe use korbo
সিরামটা কীভাবে ব্যবহার করব
is it safe for pregnant women
baccar skin e deya jabe
বাচ্চার ত্বকে দেওয়া যাবে
does the camera have wifi
camera tay ki wifi ase
ক্যামেরায় কি ওয়াইফাই আছে
how much memory does the phone have
phone er ram koto
ফোনের র‍্যাম কত
is the watch waterproof
ghori ta ki waterproof
ঘড়িটা কি ওয়াটারপ্রুফ
what material is the bag
bag ta ki leather er
ব্যাগটা কি চামড়ার
how big is the screen
is there a manual in english
manual ki english e
does it support bangla
battery backup koto
ব্যাটারি ব্যাকআপ কত
which colour is the one in the photo
side effect ase kono
product er sathe ki user manual thake
is there a manual with it
জাপানি প্রোডাক্টের গায়ে ইংরেজি লেখা থাকে?
is there english on the package
english e lekha thake
does it come with a box
box soho ashe
বক্সসহ আসে?
are batteries included
sathe battery thake
which one of these two would you take
dui tar moddhe kon ta nibo bujhtesi na
is the keyboard of the laptop in english
keyboard ki japanese na english
কোনটা ভালো হবে একটু বলেন
ei camera diye video kora jay?
battery koto khon thake
does a memory card come with it
sathe ki charger dey
সাথে কী কী থাকে বক্সে
ei jama ki choto meyeder hobe
is this fine for a ten year old
eta ki chele der na meyeder
কোনটার ক্যামেরা ভালো
`,
  "price/how": `
how do you calculate the price
what is included in the price
how much will it cost in total
দাম কীভাবে ঠিক করেন
সব মিলিয়ে কত পড়বে
আপনাদের রেট কেমন
dam kivabe hishab koren
sob mile koto porbe
price er moddhe ki ki ase
apnader rate kemon
is the shipping included in what i see
what costs are there when i order from japan
how much extra do i pay compared to the japanese price
can you tell me how the total is made up
জাপান থেকে কিছু আনলে খরচ কেমন পড়ে
দামের মধ্যে কি ডেলিভারি আছে
মোট কত টাকা লাগবে কীভাবে জানব
japan theke kichu anle khoroch kemon pore
damer moddhe ki delivery ase
mot koto lagbe janbo kemne
price ki vabe calculate kore
anar khoroch koto
apnara koto charge koren
service charge koto
আপনাদের কমিশন কত
what is your fee
how much do you earn on each order
how is the price calculated
how much do you charge for bringing something
does the price include shipping
দাম কীভাবে হিসাব করেন
দামের মধ্যে কী কী আছে
dam kivabe hisab koren
damer moddhe ki ki ase
japan theke ante koto khoroch
service fee koto
সার্ভিস চার্জ কত
total khoroch koto hobe
delivery soho dam
if it costs 3000 yen there, what do i pay in the end
what is added to the japanese price
how much percent do you put on top
is shipping extra or inside the price
how do i find out the price in taka
ওখানে ৩০০০ হলে এখানে কত পড়বে
জাপানের দামের উপর কত যোগ করেন
টাকায় কত হবে জানব কীভাবে
okhane 3000 hole ekhane koto porbe
japan er damer upor koto jog koren
takay koto hobe janbo kivabe
apnader lav koto thake
shipping ki damer vitor
ekta jinis ante sob miliye koto khoroch hoy
dam er hisab ta bujhaya den
What is the total landed cost if I order a bicycle
দামের সাথে আর কী কী যোগ হয়
apnader charge ta kemne dhoren
how much will it cost to bring a bicycle from japan
japan theke ekta cycle ante koto porte pare
price ta ki sob soho
So if a thing costs 3000 there, what ends up on my bill?
japan er dam er upor apnara koto add koren
আপনাদের ফি টা কিসের উপর হিসাব হয়?
how is the price made
what is the total cost
how do you set the price
how much do i pay for something from japan
what are your charges
is delivery included in the price
what does it cost to bring something from japan
kivabe dam dhoren
কীভাবে দাম ধরেন
total koto porbe
মোট কত পড়বে
japan theke anar khoroch
জাপান থেকে আনার খরচ
what percentage is your fee
price er hisab
1000 yen er jinis koto porbe
how much taka for one yen item
what do i pay for besides the item
jinis er dam chara ar ki lage
জিনিসের দাম ছাড়া আর কী লাগে
how is the taka price worked out from yen
yen theke taka kivabe koren
ইয়েন থেকে টাকা কীভাবে করেন
what is your profit
apnader labh koto
আপনাদের লাভ কত
how expensive is it to bring something
could you tell me how the price is calculated
i would like to know the total price with delivery
how much would it cost in total
what will be the total cost for a thing from japan
does the price change with the yen
dam ki dollar e hoy
দাম ডলারে কত আসবে?
can i see the price in dollars
how much commission do you take for buying
what is your service charge percent
আপনারা কত পারসেন্ট নেন
সার্ভিস ফি কত
service charge koto percent
apnader fee koto
apnara koto lav rakhen
How much do you charge as service fee?
সার্ভিস চার্জ কত টাকা?
how is your price calculated
vaia japan er headphone anate koto khoroch hobe
hi, how much do you charge for bringing something from japan?
amazon japan theke camera ante koto porbe
mercari theke kichu anle koto khoroch porbe
how much will it cost me to get a laptop from amazon japan
রাকুতেন থেকে একটা ব্যাগ আনলে কত খরচ পড়বে
how much for a panasonic rice cooker from japan
panasonic rice cooker japan theke anle koto porbe
how much is it to bring a bicycle from japan
ekta fridge anate koto khoroch hobe
is shipping inside japan part of the price
japaner vitorer shipping ki damer moddhe
জাপান থেকে টিভি আনতে কত লাগবে
`,
  "price/several": `
do i get a better price if i take two
is there a discount for buying three together
cheaper when i buy more than one
what if i order 4 of the same, less money?
if i take both will you reduce the price
buy 2 get discount
any deal for more pieces
২টা নিলে কি দাম কমবে
একসাথে কয়েকটা কিনলে ছাড় পাব
দুটো নিলে কত কম রাখবেন
তিনটা কিনলে ডিসকাউন্ট আছে
বেশি নিলে দাম কম হবে নাকি
2 ta nile kom rakhben
eksathe 3 ta kinle discount ase
beshi kinle char diben
duita nile dam koto komaben
4 ta order korle kichu kom hobe
onek gula nile dam kombe
will it be less per piece if i take five
5 ta nile koto kore porbe
`,
  "price/high": `
why is it so expensive
it is cheaper on amazon
the price was lower yesterday
দাম এত বেশি কেন
অন্য জায়গায় কম দাম
dam eto beshi keno
onno page e to kom dam
kalke dam kom chilo aj beshi keno
another page sells it for less
why do you add so much on top
আপনাদের দাম অন্যদের চেয়ে বেশি কেন
জাপানে তো এর দাম অনেক কম
apnader dam onnoder cheye beshi
japan e to er dam onek kom
eto taka keno
too costly for me
gotokal je dam dekhlam aj onno
dam barlo keno
why is it more expensive than on amazon
why are your prices so high
দাম বেশি কেন
দাম বেড়ে গেল কেন
dam beshi keno
dam bere gelo keno
amazon e to dam kom
dam ta ektu beshi hoye gelo
daraz sells the same for half
in the shop next door it costs less
this is double the price in japan
দারাজে তো অর্ধেক দাম
পাশের দোকানে কম দামে পেলাম
জাপানে ২০০০, আপনারা ৫০০০ চান কেন
daraz e to ordhek dam
pasher dokane kom dame pelam
japan e 2000 apnara 5000 chan keno
dam to onek, keno
eto dam keno vai
dam ta beshi mone hocche
দামটা বেশি মনে হচ্ছে
The price seems too much
onno page e 1200 apnara 1800 keno
অন্য পেজে তো ১২০০, আপনারা ১৮০০ কেন
price is too high compared to the original site
original site e dam onek kom dekhacche
ভাই দামটা একটু বেশি মনে হচ্ছে
Daraz has the same for half of that
ei jinis er dam to japane 2000, apnara 5000 chan keno
apu onno page e to 1200 taka, apnara 1800 keno
The price seems too much compared to original site
it costs double here
ekhane double dam
এখানে দ্বিগুণ দাম
why do i pay more than the japanese
japani ra to kom dame pay
জাপানিরা তো কম দামে পায়
you are more expensive than others
why is your price so high compare to amazon japan
why is the price different from what amazon japan shows?
দাম বাড়ছে কেন? গতকাল কম ছিল
dam ta beshi hoye gelo na?
is this a good price
is that cheap or expensive compared to other shops
is it worth the money
would i get it cheaper somewhere else
এই দামটা কি ঠিক আছে
দামটা কি বেশি হয়ে গেল না
অন্য জায়গায় কি কমে পাব
ei dam ta ki thik ase
eta ki valo dam
onno jaygay ki kome pabo
is the price on amazon the same that i pay you
amazon er dam ar apnader dam ki ek
অ্যামাজনের দামের চেয়ে কত বেশি পড়ে
will it be cheaper if the yen falls
yen er dam barle ki amar dam barbe
`,
  "price/hidden": `
will i have to pay anything more later
is this the final price
পরে কি আর টাকা লাগবে
এটাই কি ফাইনাল দাম
pore ki aro taka dite hobe
etai ki final price
extra kono charge ase
do you ask for more money later
will the price change after i pay
পরে আবার টাকা চাইবেন না তো
আর কোনো খরচ আছে নাকি
pore abar taka chaiben na to
ar kono khoroch ase naki
order er por dam barbe na to
hidden charge ase
is that everything or do you want more afterwards
you won't ask for more money when it arrives, right
will the courier want something from me too
এটাই সব, নাকি পরে আবার চাইবেন
ওজন করে পরে বেশি চাইবেন না তো
ডেলিভারির সময় আবার টাকা লাগবে?
etai sob naki pore abar chaiben
ojon kore pore beshi chaiben na to
delivery r somoy abar taka lagbe
dekhano dam er cheye beshi nite paren
receive korar somoy aro taka dite hobe
হাতে পাওয়ার সময় কি আরও টাকা দিতে হবে
will there be any additional charge at the time of delivery
ওজন মাপার পর বেশি টাকা চাইবেন না তো?
Is that all I pay, or is there something coming later?
product hate paoar somoy ki aro kono taka dite hobe?
is there any extra cost later
are there other charges
no more payment after this, right
er baire ar kono charge ase
এর বাইরে আর কোনো চার্জ আছে
total etai to
are there any additional fees
do i pay something else on delivery
aro taka lagbe naki
অর্ডার দেওয়ার পর দাম বেড়ে গেলে কি বাড়তি টাকা দিতে হবে?
order er por dam barle ki beshi dite hobe
if the price goes up after i order, do i pay more
yen er rate barle ki beshi taka lagbe
ইয়েনের দাম বাড়লে কি আমাকে বেশি দিতে হবে
is my price fixed after payment
payment er por ki dam change hoy
`,
  "price/discount": `
can you make it cheaper
any offers today
is there a sale now
ডিসকাউন্ট দেবেন না
ঈদ অফার আছে
দাম একটু কমান
ektu kom nen
eid offer ase
discount pabo
student discount ase
i am a regular customer, do i get something off
can we talk about the price
is there any promotion for new customers
দাম কিছু কম হবে
ছাড় দেবেন কিছু
নতুন কাস্টমারের জন্য অফার আছে
dam kichu kom hobe
kichu char diben
notun customer er jonno offer ase
2 ta nile kom hobe
fixed price naki
last koto hobe
black friday offer
ramadan offer ase naki
any discount
can you lower the price
is the price negotiable
ডিসকাউন্ট আছে
দাম কমানো যাবে
কোনো অফার আছে
discount ase
dam komano jabe
kono offer ase
ektu kom raken
dam ta kom hobe na
first order discount
কম রাখা যাবে
coupon ase kono, discount chai
i am a student, can you be kind with the price
if i take two, what is your best price
make it 3000 and i take it
আমি ছাত্র, একটু কম রাখেন
তিনটা নিলে কত রাখবেন
৩০০০ হলে নেব
ami student ektu kom rakhen
duita nile koto rakhben
3000 hole nibo, diben?
apnara eid e kono char den
dam ta ektu dekhen na vai
puja offer ase
is there a black friday deal
regular customer hisebe kichu kom hobe na
আগেও নিয়েছি, এবার একটু কম নেন
ager customer ami, ektu kom rakhen
any offer for independence day
pohela boishakh er offer ase
final price ta bolen ektu komaye
apu ektu komano jay na
kindly give me some discount
vaiya eid er jonno kono sale diben?
I'm a student, go easy on me with the price
দুইটা নিলে কত রাখবেন
kichu komay rakhen na apu
আপু আমি আগেও নিয়েছি, এবার একটু কম নেন
any offer going on for independence day
Is there a discount when I order more?
apu notun kono offer ashle janaben
নতুন অফার এলে জানাবেন
tell me when there is a sale
do i get something off when i come back
give me your best price
shera dam ta den
সেরা দামটা দেন
what will you take off if i buy two
dui ta nile koto charben
দুইটা নিলে কত ছাড়বেন
is there something cheaper this week
ei soptahe kono offer
এই সপ্তাহে কোনো অফার
can you make a special price for me
may i get a discount
is any discount available
could you give me a better price
is there an eid offer
do you have any special offer
any offer on shoes
can i get a discount if i buy 5 things
camera ta r dam ektu komano jabe?
coupon code ase kono? discount diben?
kono offer cholche ekhon?
are prices negotiable? last price koto
একটু কম রাখা যায় না ভাই?
how do I get the discount for first order
is the 30% off on your page real
facebook e dekhlam 40% char, eta ki ekhono ase
পেজে দেখলাম ৩০% ছাড়, সত্যি নাকি
is that sale still on
are your prices fixed
দাম কমানো যায় না?
ek dam naki kom hobe
এক দাম নাকি
do you negotiate
last price koto
shesh dam bolen
ভাই লাস্ট প্রাইস বলেন
can you do it for 4000
5000 e diben?
`,
  "price/list": `
please send me your price list
show me your catalogue
কী কী পণ্য আছে আপনাদের
প্রোডাক্ট লিস্ট দিন
ki ki product ase apnader
product list den
catalog pathan
what products do you have
what do you sell
can i see all your items
আপনাদের কাছে কী কী পাওয়া যায়
সব পণ্য কোথায় দেখব
apnader kache ki ki pawa jay
sob product kothay dekhbo
ki ki bikri koren
new collection dekhan
price list please
list of products
দামের তালিকা দেন
damer talika den
price list den
what is there in your shop
i just want to look around
আপনাদের দোকানে কী কী আছে দেখান
apnader dokane ki ki ase dekhan
sob item gula dekhte chai
new arrival ki ase
apnader dokane ki ki ase ektu dekhan to
which products are available
what items do you have
send me the catalogue
do you have a product list with prices
all products with price
ki ki ase
কী কী আছে
apnader product gula dekhan
আপনাদের প্রোডাক্টগুলো দেখান
product er chobi ar dam soho list
what kind of products do you sell
apnara ki ki sell koren
what do you have in stock now
stock e ki ki ase
স্টকে কী কী আছে
price list ta den
`,
  "payment/number": `
which number do i send the money to
give me your bank account details
কোন নম্বরে টাকা পাঠাব
বিকাশ নাম্বার কত
kon number e taka pathabo
bkash merchant number koto
nagad number den
where do i enter the trx id
trx id kothay dibo
please send your bkash number
where should i transfer the money
what is the account number for bank transfer
which bkash number is yours, personal or merchant
টাকা কোথায় পাঠাতে হবে
বিকাশ মার্চেন্ট নাকি পার্সোনাল
নগদ নম্বর দিন
ব্যাংক একাউন্ট নম্বরটা দিন
taka kothay pathate hobe
bkash personal naki merchant
bank account number den
payment korbo number den
send money korbo kon number e
bkash number please
give me the number to pay
which account should i pay into
বিকাশ নম্বর দিন
কত নম্বরে টাকা পাঠাব
bkash number ta den vai
taka pathabo, number koto
apnader bkash number ki personal
nagad number ta ki
কোথায় পেমেন্ট করব, নম্বর দেন
payment kothay pathabo
i am ready to pay, where shall i send it
what is the number for send money
টাকা দেব, কোথায় পাঠাব বলেন
সেন্ড মানি করার নম্বর
taka dibo kothay pathabo bolen
ready asi, number ta den
kon account e taka dibo
bkash e kon number e dibo
মার্চেন্ট নাম্বারটা দিবেন
merchant number ta diben
apu bkash number ta diben
payment er number ta den please
বিকাশ নম্বরটা একটু দেন আপু
ok i'm ready to pay, where do i send it
taka ta kothay pathabo bolen
আপনাদের মার্চেন্ট নাম্বারটা একটু দিবেন
apnara ki bkash merchant use koren naki send money
which bank do you have your account with
আপনারা কোন ব্যাংকে একাউন্ট রাখেন? টাকা জমা দেব
kon bank e apnader account, taka joma dibo
i am at the bank now, what is the account number
ekhon bkash korbo, number ta bolen
এখন বিকাশ করব, নম্বরটা বলেন
please tell me where to deposit the money
the number for nagad please
trx id kothay likhbo
where do i write the transaction id
ট্রানজেকশন আইডি কোথায় লিখব
বিকাশ নম্বরটা দেন
vai bkash number ta den
bkash number ta den, taka pathabo
ki number e taka pathabo
taka pathanor por ar ki korte hobe
টাকা পাঠিয়ে দিয়েছি, এখন আইডি কোথায় লিখব
where do i enter the transaction id
bank account er details din
do i press send money or payment
is your bkash a merchant number
সেন্ড মানি করব নাকি পেমেন্ট
আপনাদের বিকাশ নম্বর কি মার্চেন্ট
send money korbo naki payment
apnader number ki merchant
`,
  "payment/methods": `
how can i pay
do you take bank transfer
is rocket accepted
কীভাবে পেমেন্ট করব
ব্যাংকে টাকা দেওয়া যাবে
payment kivabe korbo
rocket e taka dewa jabe
bank transfer korte parbo
paypal nen
do you accept upay
can i pay in dollars
what is the way to pay you
বিকাশে দেওয়া যাবে
নগদ চলে
bkash e dewa jabe
nagad chole
dollar e pay kora jabe
online banking diye hobe
upay ba rocket nen
payment option ki ki
what payment methods do you accept
can i pay with bkash
can i pay by nagad
কী কী ভাবে পেমেন্ট করা যায়
নগদে পেমেন্ট করা যাবে
ki ki vabe payment kora jay
nagad e payment kora jabe
bkash e payment nen
bkash chara onno upay
bank e taka dile hobe
i have only rocket, is that fine
i don't use bkash, what else
আমার শুধু রকেট আছে
ব্যাংক থেকে দিলে হবে
বিকাশ চালাই না, আর কী উপায়
amar shudhu rocket ase
bank theke dile hobe
bkash chalai na ar ki upay
kon kon vabe taka dewa jay
cheque nen
western union e pathale hobe
Can I pay through City Bank
সেলফিন দিয়ে পেমেন্ট করা যাবে
islami bank e taka dile hobe
cellfin ba nexus pay diye hobe
can I pay by bank deposit
bkash payment kora jabe apu
পেমেন্ট সিস্টেম কী আপনাদের
payment system ki
আমার বিকাশ নাই, ডাচ বাংলা ব্যাংক থেকে দেওয়া যাবে?
Can I make payment through City Bank?
ভাই সেলফিন দিয়ে পেমেন্ট করা যাবে?
payment
পেমেন্ট
How do I pay in Zem Shop?
Do I pay Amazon Japan in yen?
what payment do you take
i have money in my bank, how do i pay you
bank theke kivabe dibo
ব্যাংক থেকে কীভাবে দেব
can i split it, half bkash half nagad
ordhek bkash ordhek nagad e dewa jabe
is google pay possible
apple pay nen
do you accept cheques
upay ase
which bank can i use
payoneer nen
crypto nen
bitcoin diye pay kora jabe
what can i pay with
ki diye pay korbo
কী দিয়ে পে করব
i don't have bkash
amar bkash nai
আমার বিকাশ নেই
nagad theke dile hobe
নগদ থেকে দিলে হবে
can i pay at the bank
can i pay in yen
yen e pay kora jabe
what are the payment options
how should i pay
could you tell me how i can pay
may i pay by bank transfer
is it possible to pay with nagad
which payment system do you use
nagad e pay kora jay?
which payment options do u have
nagad e pay kora jabe? r card e?
taka ta ki bkash e pathabo naki nagad e
কি কি পেমেন্ট মেথড আছে আপনাদের
বিকাশ ছাড়া আর কিভাবে টাকা দেওয়া যায়?
how do i pay for my last order
এই অর্ডারের টাকাটা কীভাবে পাঠাব
order er taka kivabe dibo ekhon
is western union ok
nagad diye dile hobe to
which is better for you, bkash or bank
must i pay at the office or online
office e giye taka dewa jabe
অফিসে গিয়ে নগদ টাকা দেওয়া যাবে?
upay diye hobe?
`,
  "payment/card": `
can i use a credit card
কার্ডে টাকা দেওয়া যায়
card e pay kora jay
i only have a visa card
ডেবিট কার্ডে হবে
debit card e hobe
mastercard cholbe
do you accept cards
কার্ডে পেমেন্ট হবে
card e payment hobe
visa card e hobe
would a bank card be ok
dutch bangla card e hobe
ami card diye dite chai
Would a Dutch-Bangla card do?
is there an option to pay by american express
do you take amex
which cards do you accept
can i pay with two cards
do u accept visa card
আমি কি কার্ডে পেমেন্ট করতে পারবো?
do you take visa card
is mastercard ok
can i pay with my visa or mastercard
ভিসা কার্ডে পেমেন্ট করা যায়?
visa card diye pay kora jay
american card cole
is there a fee when i pay by card
card e taka dile extra lage
কার্ডে দিলে কি বাড়তি চার্জ কাটে
why can't i choose my card at the checkout
কার্ডের অপশন দেখছি না কেন
card er option nai keno
`,
  "payment/by-others": `
can my brother pay with his bank account
can i pay by card from abroad
can somebody else pay for me with his bkash
ami ki onno karo bkash theke payment korte parbo
অন্যের বিকাশ থেকে টাকা দিলে হবে
onno number theke taka dile problem
can i pay with my wife's card
do you have any payment option for foreigners
ami bideshe thaki, kivabe pay korbo
i live abroad, how can i pay you
can i pay from my bank account in the uk
বিদেশ থেকে কীভাবে পেমেন্ট করব
can a friend pay for me
amar vai bkash theke taka dile hobe
my husband sends the money for me, okay?
my uncle in london will pay
my sister pays from dubai, does that work
the money comes from my father's account
can my family in japan pay for it
আমার বোন বিদেশ থেকে টাকা দেবে, চলবে?
টাকাটা আমার বাবা দিয়ে দেবেন
স্বামীর বিকাশ থেকে পাঠালে সমস্যা হবে?
জাপানে আমার ভাই থাকে, সে কি টাকা দিতে পারে
amar bon taka dibe bidesh theke, cholbe?
taka ta amar abbu diye diben
amar bondhu japan theke pay korle hobe?
husband er number theke pathale somossa ase
my aunt in osaka pays with her card
my cousin sends you the money from japan
আমার খালা জাপান থেকে টাকা পাঠাবেন
amar mama saudi theke taka dibe
`,
  "payment/cash": `
can i pay the courier when it comes
do you have cod
i want to see it first and then pay
পণ্য পেয়ে টাকা দেব
ক্যাশ অন ডেলিভারি দেন
হাতে পেয়ে পেমেন্ট করা যাবে
cod ase
jinis peye taka dibo
dekhe tarpor taka dibo
cash on delivery te nibo
my father wants to pay at the door
no advance, i pay when i get it
is it possible to give the money to the delivery man
ডেলিভারি ম্যানকে টাকা দেব
অগ্রিম না দিয়ে নেওয়া যাবে
আগে পণ্য পরে টাকা
delivery man ke taka dibo
ogrim na diye newa jabe
age product pore taka
basay ashle taka dibo
hate hate taka dibo
pore taka dibo jinis dekhe
cash e kina jabe
japan er jinis e ki cod hobe
do you have cash on delivery
can i pay when it arrives
can i open the parcel before i pay
ক্যাশ অন ডেলিভারি হবে
পণ্য হাতে পেয়ে টাকা দেব
খুলে দেখে টাকা দেব
cash on delivery hobe
product hate peye taka dibo
khule dekhe taka dibo
cod te dewa jabe
delivery er somoy payment
pay on arrival
i would like to give the money to the courier
i do not pay before i see it
can i have a look first and pay afterwards
my mother will pay when the parcel comes
কুরিয়ারকে টাকা দিতে চাই
না দেখে টাকা দিই না
আগে জিনিস দেখব, পরে টাকা
courier ke taka dite chai
na dekhe taka dei na
age jinis dekhbo pore taka
parcel ashle amma taka dibe
basay ese taka niben
delivery r somoy puro taka dite chai
age ek taka o dibo na
condition e pathaben
কন্ডিশনে পাঠানো যাবে
Is COD available in Khulna
পার্সেল রিসিভ করে টাকা দিতে চাই
courier e taka dibo, condition e den
courier ke taka diye product nibo
advance chara cod te diben
product receive kore payment korbo
I'd rather hand the money to the courier
জিনিস না দেখে টাকা দেই না আমি
age product dekhbo tarpor taka
condition e pathaben? courier e taka dibo
পার্সেল রিসিভ করে টাকা পরিশোধ করতে চাই
cash on delivery ase?
হাতে পেয়ে টাকা দিতে পারব?
Is it possible to pay after receiving the product in Barishal?
is it possible to pay after receiving the product
can we pay after we get the parcel
পণ্য পাওয়ার পরে টাকা দেওয়া যাবে?
product pawar pore taka dewa jabe
cash on delivery
ক্যাশ অন ডেলিভারি
i want to pay only in cash
বিকাশ ছাড়া শুধু ক্যাশে দিতে চাই
shudhu cash e dite chai
is cash accepted
no bkash, only cash
can the rider take cash
rider cash nibe
রাইডার ক্যাশ নেবে?
i don't have any account, can i pay cash
delivery man ke ki taka dite hobe naki age
do i pay the delivery man or before
taka ki delivery man ke dibo
টাকা কি ডেলিভারি ম্যানকে দেব
pay the rider or pay online
age na delivery r somoy taka
can i pay after i see it
dekhe pay korbo
দেখে পে করব
taka pore dibo jinis age den
টাকা পরে দেব, জিনিস আগে দেন
courier ase taka nibe
no advance payment please
agam taka dibo na
আগাম টাকা দেব না
can i pay when the parcel arrives at my house
ক্যাশ অন ডেলিভারি আছে?
product hate peye taka dibo, hobe?
প্রোডাক্ট হাতে পাওয়ার পর টাকা দিতে চাই
vai cash on delivery ase?
package khule dekhe taka dite parbo?
আগে দেখে তারপর টাকা দিবো, হবে?
is cash on delivery available for japan items?
can i pay after delivery
i want to pay after the delivery
ডেলিভারি পাওয়ার পরে টাকা দেওয়া যাবে
ডেলিভারি নিয়ে তারপর টাকা দেব
ডেলিভারির পরে পেমেন্ট করা যায়?
delivery pawar por taka dibo
delivery niye tarpor taka dile hobe
parcel khule dekhe nite parbo?
may i open the box in front of the delivery man
ডেলিভারি ম্যানের সামনে চেক করে নেওয়া যাবে
check kore tarpor taka dibo
rider ki 5 minute darabe, ami dekhe nibo
is cod available outside dhaka
ঢাকার বাইরে কি ক্যাশ অন ডেলিভারি হয়
comilla te cash on delivery ase
চট্টগ্রামে পণ্য পেয়ে টাকা দিতে পারব?
do you do cash on delivery in my district
mofossol e cod den
`,
  "payment/when": `
do i have to pay everything first
how much advance do you take
can i pay in parts
কত টাকা অগ্রিম দিতে হবে
পুরো টাকা আগে দিতে হবে
মাসে মাসে টাকা দেওয়া যাবে
advance koto dite hoy
puro taka age dite hobe
mase mase taka dewa jabe
ordhek ekhon ordhek pore
installment facility
what percentage do i pay first
is it ok to pay the rest later
do you have a monthly payment plan
কিস্তির সুবিধা আছে
অর্ধেক এখন অর্ধেক পরে দেওয়া যাবে
অ্যাডভান্স ছাড়া অর্ডার হবে
kistir subidha ase
advance chara order hobe
full payment age lagbe
50% advance dile hobe
bakita kokhon dibo
emi te newa jabe
booking money koto
credit card emi
বাকি টাকা কখন দিতে হবে
do i have to pay in advance
can i pay half now
do you offer instalments
কিস্তিতে নেওয়া যাবে
আগে টাকা দিতে হবে
অর্ধেক টাকা আগে দিলে হবে
kistite newa jabe
age taka dite hobe
ordhek taka age dile hobe
emi ase
advance payment lagbe
kisti te kena jabe ki
ইএমআই আছে
taka kokhon dite hobe, age na pore
how much do you want before you start
i can't pay it all at once
when do i pay the rest
is a small advance enough
শুরুতে কত দিতে হবে
একবারে এত টাকা দিতে পারব না
বাকিটা কবে দেব
অল্প অ্যাডভান্স দিলে হবে
shurute koto dite hobe
ekbare eto taka dite parbo na
baki ta kobe dibo
olpo advance dile hobe
vag vag kore taka dewa jabe
beton pele baki ta dibo, hobe
order dite koto taka lage prothome
preorder e koto percent advance
প্রি-অর্ডারে কত পারসেন্ট দিতে হয়
Should I pay the complete amount at the time of order
৬ মাসের কিস্তি হবে
6 maser installment hobe
order confirm korte koto advance lagbe
full payment naki advance
how much advance is needed to confirm
How much do you want up front?
একবারে এত টাকা দিতে পারব না, ভাগে ভাগে দেওয়া যায়?
baki taka ta kobe dite hobe
preorder e koto percent dite hoy
ক্রেডিট কার্ডে ৬ মাসের কিস্তি হবে?
When do I pay for a Zem Proxy order?
When do I pay for a Zem Shop order?
when do i have to pay
do i pay before or after
is an advance necessary
can i pay half first
can i pay in installments
do you have emi
full payment lagbe naki half
পুরো টাকা নাকি অর্ধেক
advance koto
অ্যাডভান্স কত
taka age na pore
টাকা আগে না পরে
how much should i pay in advance
can i pay the rest when it arrives
rest payment kokhon
kisti subidha ase
credit e newa jabe
বাকিতে নেওয়া যাবে
bakite diben
how much do i pay today
ajke koto dibo
আজকে কত দেব
do you want all of it now
sob taka ekhoni lagbe
সব টাকা এখনই লাগবে
when is the rest due
baki ta kokhon
বাকিটা কখন
can i pay weekly
soptahe soptahe dite parbo
সপ্তাহে সপ্তাহে দিতে পারব
could i pay half in advance and the rest later
is full payment required in advance
how much money is needed to confirm the order
may i pay after one week
do i need to pay before you buy
is it possible to pay monthly
do i have to pay the full amount before you buy it?
কিস্তিতে টাকা দেওয়া যাবে?
age taka dite hobe naki pore?
emi ache?
can i pay half now and half after i get it
কিস্তিতে কেনা যাবে?
do i need to pay full amount in advance for preorder?
ami ki kisti te nite parbo
how long do i have to pay after ordering
until when must i pay for the order
order korar koto ghonta por taka dite hobe
অর্ডারের পর কত সময়ের মধ্যে পেমেন্ট করতে হয়
can i order now and pay at the end of the month
kal taka dile hobe, aj order dei
will you keep it for me if i pay on sunday
i have no money today, is tomorrow fine
kal salary pabo, tarpor taka dile hobe
এখন অর্ডার দিয়ে পরে টাকা দিতে পারি?
can i send the money later this week
is it ok if i pay on sunday
কাল টাকা দিলে হবে?
বেতন পেলে টাকা দেব, অর্ডারটা রাখবেন?
kal taka dile hobe?
beton pele taka dibo, order ta rakhben?
50% dile hobe
৫০% দিলে হবে
`,
  "payment/due": `
how much do i still have to pay
what is my due amount
is anything left to pay on my order
how much is outstanding
do i owe you anything
tell me my remaining balance for the order
what is the remaining payment for my camera
did i pay everything or is something left
how much more do you need from me
what do i have to send you now
total due please
is my order fully paid
is there any due on my account
আমার বাকি কত
আর কত টাকা দিতে হবে আমাকে
আমার অর্ডারে কত বাকি আছে
আমার কি কোনো পেমেন্ট বাকি আছে
সব টাকা কি দেওয়া হয়ে গেছে
ডিউ কত আছে আমার
মোট কত দিতে হবে এখন আমার
আমার কাছে কত পান আপনারা
বাকি টাকার হিসাবটা দিন
আমার অর্ডারের বাকি পেমেন্ট কত
amar baki koto
ar koto taka dite hobe amake
amar order e koto baki ase
amar kono due ase naki
amar due koto
shob taka ki deya hoye gese
amar kache koto taka pan apnara
amar total koto dite hobe ekhon
baki payment er hishab ta den
ami ar koto dibo
koto taka pathabo ekhon amar order er jonno
amar order er baki taka koto
order ta ki full paid
how much money do i have to pay now for my order
what do i owe
how much do i owe
apnara amar kache koto taka paben
i want to settle my open orders
how can i pay everything that is open
amar unpaid order gula ekhon pay korte chai
যে অর্ডারগুলোর টাকা দিইনি, সেগুলো দিতে চাই
`,
  "payment/safe": `
how do i know you will not cheat me
is this website real
i am afraid to pay in advance
আপনাদের বিশ্বাস করব কীভাবে
টাকা দিলে পণ্য পাব তো
এটা কি আসল ওয়েবসাইট
taka dile jodi product na den
bissas korbo kivabe
eta ki fraud page
age taka dite voy lage
many pages take money and disappear, are you different
what guarantee do i have
i heard about scams, convince me
অনেক পেজ টাকা নিয়ে ব্লক করে দেয়, আপনারা?
টাকা মেরে দেবেন না তো
আপনারা কি ভরসাযোগ্য
onek page taka niye block kore dey
taka mere diben na to
vorsa pabo kivabe
apnara ki trusted
age taka dile risk nai to
fake website na to eta
are you reliable
is it safe to buy from you
can i trust you
are you a scam
is it safe to buy on mercari through you
এখান থেকে কেনা কি নিরাপদ
আপনাদের কি বিশ্বাস করা যায়
এটা কি ভুয়া
ekhan theke kena ki safe
apnader ki bissas kora jay
eta ki vua
taka niye palaben na to
টাকা নিয়ে পালাবেন না তো
safe to pay first
i lost money to a page once, why should i believe you
what if you disappear with my money
my husband says online shops are all frauds
is my money safe until i get the product
একবার ঠকেছি, আপনাদের কীভাবে বিশ্বাস করি
টাকা নিয়ে যদি উধাও হয়ে যান
জিনিস না পেলে টাকা কার কাছে চাইব
ekbar thoksi apnader kivabe bissas kori
taka niye jodi udhao hoye jan
jinis na pele taka kar kache chaibo
online e kinte voy lage
apnara je real tar proman ki
amar taka safe thakbe to
vai age dhora khaisi, apnara thik asen to
আগে ধরা খেয়েছি, আপনারা ঠিক আছেন তো
Can you give me any assurance that I will receive the product after payment
taka dewar por product pabo tar nishchoyota ki
টাকা দেওয়ার পর পণ্য পাব তার নিশ্চয়তা কী
apnader upor ki bhorsha kora jay
apnara genuine page to
page ta ki verified
I lost money to a Facebook page once, why would you be different
টাকা পাঠালে যদি গায়েব হয়ে যান?
vai age onek dhora khaisi, apnara thik asen to?
Who do I pay?
is this page a fraud or real
apnara ki fraud naki asol
আপনারা কি প্রতারক না তো?
ফেসবুকে দেখলাম, এটা কি ভুয়া না তো?
can i trust your page
how do i know i will get my product
is it safe to pay in advance
are you a real company or fake
will i really get the product
apnara ki asol page
আপনারা কি আসল পেজ
taka dile jinis pabo to
টাকা দিলে জিনিস পাব তো
advance dile risk ase
protarito hobo na to
প্রতারিত হব না তো
what if you don't send the product
kivabe bujhbo apnara real
guarantee ki je product pabo
what proof do i get after paying
টাকা দেওয়ার পর কী প্রমাণ দেবেন?
taka dile ki receipt diben proman hisebe
do i get something in writing
what if you run away with the money
taka niye vagle
টাকা নিয়ে ভাগলে
my mother says it is a trap
are there people who really got their things
apnara ki sotti jinis den
আপনারা কি সত্যি জিনিস দেন
how long have you been honest, any proof
could you tell me why i should trust you
is it safe to order from your website
are my money and my order safe
how can you assure me that i will get the product
is zemora real or fake
zemora ki asol
জেমোরা কি আসল
is it safe to pay you before I get the thing?
can I trust this website with my money
how do i trust you? is this a scam
mercari theke kinle ki safe?
আপনাদের সাইট থেকে কেনা কি নিরাপদ?
will you really send it after i pay
আপনারা কি সত্যিই জিনিস পাঠাবেন
taka nia ki ashole e mal pathaben
টাকা নিয়ে যদি জিনিস না দেন
পেমেন্ট করলাম, তারপর জিনিস পেলাম না, তখন কী হবে
taka diye jodi product na pai
i am afraid to pay online, i was cheated before
first time buyer here, a bit scared
kinte chai but voy pai
bishwas korbo kemne apnader
আগে একবার ঠকেছি, তাই ভয় লাগে
অনলাইনে কিনতে ভয় পাই
prothom bar kinchi, taka mar jabe na to
can i trust this website with my money
ভরসা পাচ্ছি না, কী করব
eto taka age dite voy kore
`,
  "payment/confirm-time": `
how long until my payment is approved
পেমেন্ট ভেরিফাই হতে কত সময় লাগে
payment verify hote koto khon
taka pathanor koto khon por confirm hoy
i just paid, when will you confirm
টাকা পাঠালে কতক্ষণে কনফার্ম করেন
taka pathale koto khone confirm koren
payment confirm hote koto time lage
how fast do you check payments
i sent the money two minutes ago, how long do you need
when will i know that you have it
টাকা পেলে কখন জানাবেন
taka pele kokhon janaben
confirm korte koto khon lagbe
bkash korar koto khon por confirm hoy
বিকাশ করার কতক্ষণ পর কনফার্ম দেখাবে
bkash korar koto khon por order confirm dekhabe
how long does payment confirmation take
when is my payment confirmed
payment confirm hote koto din
পেমেন্ট কনফার্ম হতে কত সময়
order confirm hote koto somoy lage taka dewar por
how soon will you check my transaction id
trx id dewar koto khon por confirm
ট্রানজেকশন আইডি দেওয়ার কতক্ষণ পর কনফার্ম হয়
taka pathanor por ki kono message ashbe?
টাকা পাঠানোর পর কি মেসেজ আসবে
will i get a message after i pay
how will i know that you received my payment
payment paile ki janaben
পেমেন্ট পেলে জানাবেন
do you send a confirmation after payment
order korar por koto time lage confirm hoite
did you get my money for the lamp
taka ta ki pouchaise apnader kase
আমার পেমেন্টটা কি ঢুকেছে আপনাদের কাছে
how long does a bank transfer take to show up
ব্যাংক থেকে পাঠালে কয় দিনে পান
bank theke dile koy dine pan
`,
  "delivery/cost": `
how much is shipping inside dhaka
is delivery free
do you deliver to villages
do you ship all over bangladesh
ডেলিভারি চার্জ কত টাকা
ঢাকার বাইরে কত নেন
ডেলিভারি ফ্রি
গ্রামে ডেলিভারি দেন
সিলেটে পাঠানো যাবে
delivery charge koto taka
dhakar baire koto
free delivery ase
barisal e delivery hobe
gram e pathan
home delivery den
what do you charge for courier to sylhet
can you send to a village near bogura
what is the shipping fee for the shop items
do i pay the courier separately
রাজশাহীতে কুরিয়ার খরচ কত
কুরিয়ার চার্জ আলাদা দিতে হবে
সারা দেশে ডেলিভারি দেন
কুমিল্লায় ডেলিভারি চার্জ
নোয়াখালীতে দেওয়া যাবে
courier charge alada dite hobe
sara deshe delivery den
comilla te delivery charge
noakhali te dewa jabe
rajshahi te courier khoroch koto
shipping koto mymensingh
thana level e delivery den
delivery free korben
gazipur e delivery hobe
upojela te pathan naki
what is the delivery charge
delivery charge for chittagong
do you deliver to rangpur
do you deliver outside dhaka
is home delivery possible
i live in bogura, do you deliver there
ডেলিভারি চার্জ কত
ঢাকার বাইরে ডেলিভারি চার্জ কত
আপনারা কি খুলনায় ডেলিভারি দেন
বরিশালে ডেলিভারি হবে
হোম ডেলিভারি আছে
delivery charge koto
dhakar baire delivery charge koto
khulna te delivery den
jessore e delivery hobe
home delivery ase
cox's bazar e koto nen
amar basa bogura, delivery hobe
courier charge koto porbe
feni te pathan apnara
ship to sylhet, how much
shipping charge koto
i live in a small village, will it reach me
what does it cost to send it to tangail
does the courier cost extra
আমি কুড়িগ্রামের গ্রামে থাকি, পৌঁছাবে?
টাঙ্গাইলে পাঠাতে কত
কুরিয়ারের টাকা আলাদা?
পঞ্চগড়ে কি আপনাদের ডেলিভারি আছে
ami grame thaki, pouchabe to
tangail e pathate koto
courier er taka alada
panchagarh e delivery ase
basa porjonto diye jaben
amar elaka savar, delivery dewa jay
kishoreganj e pathate koto niben
dhakar vitore koto nen
do you bring it to the door
are there places you don't deliver to
What will be the delivery charge for Cumilla Cantonment
satkhira te pathano jabe
সাতক্ষীরায় পাঠানো যাবে
home delivery charge koto niben
apu delivery charge ta koto
delivery charge soho koto porbe dhakar baire
pabna te delivery charge koto
চাঁদপুরে পাঠাবেন আপু
do you deliver all over the country
courier charge ke dibe
বগুড়া সদরে কি আপনাদের লোক যায়?
I'm in a village in Kurigram, will it get to me?
নারায়ণগঞ্জে পাঠাতে কত নেবেন?
courier er taka ki alada dite hobe
apu satkhira te pathano jabe?
সিলেট সদরে হোম ডেলিভারি চার্জ কত নিবেন
ami mymensingh theke order korte parbo?
ঢাকার বাইরে থেকে অর্ডার করা যাবে?
dhakar baire theke order kora jabe
আর চার্জ কত
delivery charge
ডেলিভারি
delivery
What does delivery inside Bangladesh cost?
do you deliver to an island
হাতিয়া দ্বীপে ডেলিভারি দেন
bandarban e courier jay
pahari elakay delivery hobe
I am from Bhola, can I order
আমি রাজশাহী থেকে বলছি, অর্ডার করতে পারব?
r delivery?
ar delivery?
and delivery?
how much for delivery
delivery fee please
what do you take for home delivery
do you deliver in my area
can you deliver to khulna
is delivery possible in rangpur
shipping to barisal how much
do you charge for delivery inside dhaka
how much extra outside dhaka
can the product be sent to a district town
i am from dinajpur, will i get it
do you have delivery in cox's bazar
will you send it to my village
any delivery charge for japan products
does a machine of 3 kg to chittagong cost extra delivery
আমি চট্টগ্রাম থেকে, ৩ কেজির মেশিন আনলে ডেলিভারি আলাদা দিতে হবে?
japan er jinis e ki delivery alada
জাপানের জিনিসে কি ডেলিভারি আলাদা
do you deliver in the hills
is delivery free above some amount
koto takar kinle delivery free
কত টাকার কিনলে ডেলিভারি ফ্রি
How much taka is the delivery?
how much is the delivery
how many taka for delivery
delivery koto taka
delivery koto
courier koto
ডেলিভারি কত
shipping koto
r delivery koto
ar delivery charge
how much is the courier to my town
amar shohore courier koto
আমার শহরে কুরিয়ার কত
do you charge more for villages
grame ki beshi nen
গ্রামে কি বেশি নেন
chuadanga te ki delivery hoy
lalmonirhat e pathan
লালমনিরহাটে পাঠান
what does it cost to send to sylhet
free shipping kobe
do you deliver to the door or to a courier point
could you tell me the delivery charge
i would like to know the delivery charge for bhola
what would be the delivery cost to feni
may i know the shipping cost inside bangladesh
is the delivery charge the same everywhere
sob jaygay ki delivery charge eki
সব জায়গায় কি ডেলিভারি চার্জ একই
will it be delivered to my home
can it be delivered to savar
do you have delivery service in kushtia
Do you deliver to Cox's Bazar? And how much is it?
রংপুরে ডেলিভারি দেন?
delivery charge koto dhaka r baire
khulna te delivery den? koto lagbe?
Is your service available outside of Dhaka, like in Bogra?
I live in Khulna, will you deliver to my home
চট্টগ্রামে ডেলিভারি চার্জ কত?
হোম ডেলিভারি দেন?
hello, do you ship to Cox's Bazar? how much?
vai delivery charge koto sylhet e
sylhet e pathaite koto
charge koto
চার্জ কত
চার্জ কত নেন
how much is the charge to my district
charge ta koto dhakar baire
do you ship to rangamati and how much
do you send to villages as well
cox's bazar e pathaben?
পাহাড়ি এলাকায় কি ডেলিভারি যায়
thanay thana te delivery hoy?
do i pay delivery three times for three things
tinta nile delivery charge ki ekbar
একসাথে নিলে ডেলিভারি চার্জ একবারই তো?
is home delivery available in my union
can the delivery be free
delivery free kora jay na
ডেলিভারি চার্জ কি মাফ করা যায়
dui ta jinis eksathe nile delivery koto
`,
  "delivery/time": `
when will i receive it if i order today
how many days from japan
can i get it before eid
how fast is delivery
কত দিন পর হাতে পাব
জাপান থেকে আসতে কয়দিন লাগে
ঈদের আগে পাব
order dile kobe hate pabo
japan theke ashte koydin
eid er age pabo to
koto somoy lage delivery te
wedding gift lagbe next month, ashbe to
how many weeks does an order from japan need
my birthday is in 3 weeks, will it be here
how long from amazon japan to my house
i want it before the 15th
জাপান থেকে অর্ডার করলে কয় সপ্তাহ লাগে
জন্মদিনের আগে পাব তো
এক মাসের মধ্যে আসবে
পেমেন্ট দিলে কয় দিনে আসে
japan theke order dile koy soptaho lage
jonmodiner age pabo to
ek maser moddhe ashbe
payment dile koydine ashe
20 tarikher age pabo
delivery hote koto din
koto taratari ashbe
mercari theke kinle koydin
product ashte somoy koto
er average time koto delivery r
how long does delivery take
how long does it take from japan
when do i get it after i paid
will it be here before eid
can it be here by friday next week
ডেলিভারি কত দিনে হয়
জাপান থেকে আসতে কতদিন লাগে
অর্ডার দিলে কবে পাব
পেমেন্টের কত দিন পর পাব
delivery koto dine hoy
japan theke ashte koto din lage
order dile kobe pabo
payment er koto din por pabo
koto din lagbe
koto dine pabo
eid er age ashbe
agami masher moddhe pabo
if i order now will i have it next month
how many days does shipping take
how many days to khulna
my sister marries on the 10th, will it be here
if i pay today, which day will i have it
how many weeks should i plan
will i have it in my hands this month
exam is in 5 weeks, i need the calculator before that
বোনের বিয়ে ১০ তারিখ, তার আগে আসবে?
আজ টাকা দিলে কোন তারিখে পাব
এই মাসে হাতে পাব?
মোট কয় সপ্তাহ ধরব
boner biye 10 tarikh, tar age ashbe
aj taka dile kon tarikhe pabo
ei mashe hate pabo
mot koy soptaho dhorbo
january te order dile february te pabo
koto din por amar hate ashbe
ashte deri hobe naki
japan theke parcel koto dine dhaka ashe
How many days will be required to get the product
অর্ডার করার কত দিনের মধ্যে হাতে পাব আপু
roja r age pabo
রোজার আগে পাব কি
apu koto diner moddhe pabo
delivery te koy din lagbe apu
minimum koto din lage japan theke ashte
how many days required
kobe nagad hate pabo order korle
Wedding's on the 5th of next month, will it make it?
আজকে টাকা দিলে কোন মাসে পাব
japan theke ekta jinis aste mot koto din dhore nibo
Sir how many days will be required to get the product
অর্ডার করার কত দিনের মধ্যে হাতে পাবো আপু
ajke order korle ki roja r age pabo
কত সময় লাগবে
koto somoy lagbe
how many days from amazon japan
How long does a Zem Proxy order take?
How long does an Amazon Japan order take to reach me?
koydin lagbe
how long
কত দিন লাগবে
Can you please tell me how much time it needs from Japan by air?
how much time does it need from japan
plane e ashte koto somoy lage
how much time will it take
how many days do you need
apnader koto din lage
আপনাদের কত দিন লাগে
when could i have it
kobe nagad pete pari
কবে নাগাদ পেতে পারি
next month er age pabo
will it arrive before my exam
porikkhar age ashbe
পরীক্ষার আগে আসবে
does it take longer for big things
boro jinis ashte ki beshi din lage
could you tell me how long it takes
i would like to know the delivery time
what is the estimated delivery time
how many days does it take to deliver to rangpur
rangpur e koy din lage delivery hote
রংপুরে ডেলিভারি হতে কয় দিন লাগে
khulna te jete koto din
খুলনায় যেতে কত দিন
what is the maximum delivery time
how long should i wait for my product after ordering
when can i expect it
when should it arrive if i order tonight
জাপান থেকে পণ্য আসতে কতদিন লাগে?
koto din lagbe japan theke aste
পেমেন্ট করার পর কতদিনে পাব?
how long does delivery take from Japan?
how long does it take from japan to dhaka
আজকে অর্ডার দিলে ঈদের আগে পাবো?
Can I get the camera by next friday if I order today
ei mashe order dile kobe hate pabo
কত দিনে ঢাকায় আসবে?
how long for a car part from japan
japan theke gari parts anle koto din
জাপান থেকে হেডলাইট আনলে কত দিন
kobe nagad pabo jodi aj amazon theke anai
why do things from japan need so long
japan theke aste eto din lage keno
জাপান থেকে আসতে এত সময় কেন লাগে
`,
  "delivery/faster": `
can you send it by express
is there any faster way
i need it urgently
জরুরি লাগবে, তাড়াতাড়ি দেওয়া যাবে
দ্রুত আনার ব্যবস্থা আছে
urgent lagbe taratari den
druto anar upay ase
extra taka dile taratari pabo
1 soptaher moddhe lagbe hobe
can i pay more for quick shipping
is same day delivery possible
do you have priority shipping
আজকেই দিতে পারবেন
এক সপ্তাহে আনা সম্ভব
বেশি টাকা দিলে তাড়াতাড়ি আনবেন
ajkei dite parben
ek soptahe ana somvob
joldi lagbe vai
beshi taka dile joldi anben
dhl diye ana jabe
express delivery
is there express shipping
i need it in ten days, is there a way
জরুরি ডেলিভারি আছে
এক্সপ্রেস শিপিং আছে
taratari pawa jabe
emergency lagbe, koto taratari parben
1 week e ana jabe
fast delivery option
i fly on sunday and need it before
can you hurry a little
is there any way to have it this week
রবিবার চলে যাব, তার আগে লাগবে
একটু জলদি করা যায় না
এই সপ্তাহেই লাগবে, উপায় আছে?
robibar chole jabo tar age lagbe
ektu joldi kora jay na
ei soptahei lagbe upay ase
2 din er moddhe lagbe
taratari anate extra koto
Kindly arrange urgent delivery within a week
khub emergency, 5 diner moddhe lagbe
খুব ইমার্জেন্সি, ৫ দিনের মধ্যে লাগবে
vaiya onek urgent chilo
I'm flying on Sunday, anything you can do to speed it up?
ektu joldi kora jay na, kal porshu lagbe
vaiya khub emergency, 5 diner moddhe lagbe
can i get it sooner
is fast delivery available
i need it very soon
do you have same day delivery
is there a quicker option for japan
taratari delivery lagbe
দ্রুত ডেলিভারি লাগবে
ektu druto den
dhl e anle koydin
next day delivery hobe
can you bring it in one week
age dile valo hoto
emergency dorkar
is there any way to make it faster? i need it in 10 days
taratari lagbe, express delivery ache?
এক্সপ্রেস ডেলিভারি আছে?
i must have it before 20 february, is that possible
25 december er age lagbe, hobe
১০ তারিখের মধ্যে লাগবে, সম্ভব?
can it be here by march 3rd
14 february er gift, time moto pabo to
aj ke lagbe, diben
can i have it tonight
আজ বিকালের মধ্যে দেওয়া যাবে
will it be here before i travel on the 22nd
i fly back next week, can i have it by then
my flight is on monday, can it arrive earlier
biyer age lagbe, 5 din somoy ase
আমি সামনের সপ্তাহে চলে যাব, তার আগে পাব?
bidesh jawar age hate pabo?
tomorrow is her birthday, any way to get it
`,
  "delivery/stock-time": `
how many days for things in stock
ready stock item kobe pabo
স্টকের জিনিস কয়দিনে পাব
dhakar vitore koydin lage stock er jinis
zem shop order how long
do you deliver on saturday
শুক্রবারে ডেলিভারি হয়
friday te delivery den
i ordered from zem shop, when does it normally arrive
how quick are things that are in bangladesh
দেশে থাকা পণ্য কত দিনে আসে
রেডি স্টক কবে পাব
deshe thaka product kobe pabo
stock er jinis ajke order dile kalke pabo
dhakay delivery koydin
friday saturday delivery off naki
how long for zem shop items
when will i get something that is in stock
স্টকে থাকা জিনিস কবে পাব
stock e thaka jinis kobe pabo
do you deliver on friday
শুক্রবার ডেলিভারি দেন
chutir dine delivery hoy
it is already in dhaka, so do i get it tomorrow
how soon can the mug from your shop be here
ঢাকাতেই তো আছে, কাল পাব?
dhakatei to ase, kal pabo
shop er jinis kinle koydin
friday te ki parcel dey
deshe stock e thakle koto din lage
the mug's already in Dhaka, right? so tomorrow?
How long does a Zem Shop order take?
When will my Zem Shop order arrive?
how fast do i get things from zem shop
if it is in stock, when will it arrive
stock er product koto din lage
স্টকের প্রোডাক্ট কত দিন লাগে
ready stock order korle kobe pabo
how many days for delivery inside dhaka
ঢাকার ভেতরে ডেলিভারি কয় দিনে
dhaka r vitore koydin
dhakar baire stock er jinis koydin
is there delivery on holidays
do you deliver on friday in chittagong
apnara ki friday te delivery koren chittagong e
shukrobar ki courier ashe
শুক্রবার কি কুরিয়ার আসে
how long for chittagong if it is in dhaka already
dhaka theke khulna koto din
ঢাকা থেকে খুলনা কত দিন
do you deliver on fridays?
do you deliver on public holidays
হরতালের দিন কি ডেলিভারি চলে
bristi hole ki delivery bondho thake
chutir din delivery dey
do couriers work on fridays
will it come even with the strike tomorrow
hartal e parcel ashbe
শুক্রবারে পার্সেল দেয়
`,
  "delivery/who": `
will the courier call me before he comes
do you phone before the delivery
আসার আগে কুরিয়ার কি কল দেবে
ashar age courier ki call dibe
who will bring the parcel
does the delivery man call before coming
কে ডেলিভারি দেবে
ডেলিভারি ম্যান কি আগে ফোন দেবে
কোন কুরিয়ারে পাঠান
delivery man ki age call dibe
kon courier e pathan
sundarban courier e diben
which company delivers in chittagong
do you deliver with your own people
will i get a call before delivery
ডেলিভারির আগে কি ফোন পাব
রেডএক্সে পাঠাবেন
delivery r age ki phone pabo
redx e pathaben
steadfast diye pathan
apnader nijossho delivery man
parcel ke niye ashbe
which courier do you use
who delivers the parcel
will the courier call me
কোন কুরিয়ার ব্যবহার করেন
kon courier use koren
pathao courier e diben
delivery boy call korbe to
কুরিয়ার কি ফোন দেবে
is it your own man or a courier company
does the rider phone first
আপনাদের লোক দেবে নাকি কুরিয়ার
আসার আগে ফোন দেবে তো
apnader lok dibe naki courier
ashar age phone dibe to
kar maddhome pathan
sa paribahan e pathan
sundarban naki sa poribohon e pathan
সুন্দরবন কুরিয়ারে দেন নাকি এসএ পরিবহনে
which courier service do you use for sylhet
will someone ring before dropping the parcel off?
Is it Pathao or somebody else who comes?
Which agent carries my parcel?
who is your delivery partner
Who delivers my parcel inside Bangladesh?
delivery partner ke
who will deliver
which courier
will the delivery man call me
do they call before they come
delivery ke dey
ডেলিভারি কে দেয়
delivery r age call diben
ডেলিভারির আগে কল দেবেন
kon courier e ashbe
is it sundarban courier
does the courier come to my door
who brings it to me
ke diye jabe
কে দিয়ে যাবে
which service delivers to my village
grame kon courier jay
গ্রামে কোন কুরিয়ার যায়
do they phone me
phone dibe to ashar age
who delivers it and will they call me first?
pathao diye pathaben?
will he ring me before he comes
asar age call diben
nobody will phone me, right?
how will the rider find me
বাসা না চিনলে কুরিয়ার কী করবে
basa na chinle courier ki korbe
do you call before you come
will somebody ring me before the parcel comes
ডেলিভারির আগে ফোন দেন?
deliveryr age phone diben?
`,
  "delivery/not-home": `
what happens if nobody is home
বাসায় না থাকলে কী হবে
basay na thakle ki hobe
i will be travelling when it comes
i am at work all day, how will i get it
my mother will be at home, can she sign for it
i missed the call from the courier
আমি অফিসে থাকি, পার্সেল কে নেবে
দারোয়ানের কাছে রেখে যাওয়া যাবে
কুরিয়ারের ফোন ধরতে পারিনি
ami office e thaki parcel ke nibe
darowan er kache rekhe jaben
courier er phone dhorte pari nai
basay keu nai oi din
what if i am not at home
what if i miss the delivery
আমি বাসায় না থাকলে
basay na thakle parcel ke debe
i work until eight, what if he comes at noon
nobody is home in the daytime
do i need to show my id to get the parcel
দুপুরে বাসায় কেউ থাকে না
পার্সেল নিতে আইডি কার্ড লাগবে?
dupure basay keu thake na
parcel nite id card lagbe
ami office e thakbo oi somoy
courier esheche ami chilam na
আমার ছোট ভাই রিসিভ করতে পারবে
amar choto bhai receive korte parbe
someone else can receive on my behalf?
পার্সেল নিতে কি এনআইডি দেখাতে হবে?
I work until 8, what if the guy comes at noon
আমার বাসায় কেউ থাকে না দুপুরে
আমি ঢাকায় থাকব না তখন, আমার ছোট ভাই রিসিভ করতে পারবে?
nobody will be at home
what happens if i don't answer the courier
ami basay thakbo na oi din
আমি ওই দিন বাসায় থাকব না
if i am not there can the neighbour take it
courier call dise ami dhori nai, ekhon
কুরিয়ার এসে ফিরে গেছে, এখন কী হবে
courier fire gese, abar ashbe
what if nobody opens the door
Could you send the parcel to my neighbour if I'm out?
leave it with the guard please
guard er kache rekhe jaben
what if I miss the delivery guy
i am travelling, will you keep the parcel for me
ami dhakar baire, parcel ta koyekdin rakhben
কয়েকদিন বাসায় থাকব না, পার্সেল রেখে দেবেন?
how long do you keep a parcel that nobody took
পার্সেল না নিলে কয় দিন রাখেন
parcel na nile koy din rakhen
`,
  "delivery/reschedule": `
can you deliver it next week instead
please bring it on sunday
ডেলিভারি কয়েক দিন পরে নিতে চাই
শনিবারে ডেলিভারি দেবেন
delivery ta koydin pore nibo
onno din delivery den
can the courier come in the evening
i am away until friday, please deliver after that
can it come after 6 pm
শুক্রবারের পরে ডেলিভারি দেন
সন্ধ্যায় ডেলিভারি দেওয়া যাবে
friday er por delivery diyen
sondhay delivery dewa jabe
delivery date change korte chai
ajke na kalke diyen
please keep my parcel until i am back
friday would be better for me than tomorrow
i am on holiday next week, bring it later
কাল না, শুক্রবার দিলে ভালো হয়
আমি ফিরে আসা পর্যন্ত পার্সেলটা রাখবেন?
কাল সকালে দিলে ভালো হয়
kal na shukrobar dile valo hoy
ami phire asha porjonto rakhben parcel ta
kal sokale dile valo hoy
bikale delivery diben
ekhon niben na, porer soptahe diyen
delivery ta 3 din pichiye diben
ডেলিভারি দুই দিন পিছিয়ে দেওয়া যাবে
Please deliver after 5 pm on Thursday
ami dhakar baire, ashle pore diben
could u hold my parcel until i'm back from india on the 20th
kalke na, shukrobar dile valo hoy
delivery ta ektu 3 din pichiye diben
can i change the delivery date
please do not deliver today
i want it delivered next monday
could you come another day
ajke basay nai, kal diyen
আজকে বাসায় নেই, কাল দেন
delivery time change kora jabe
can you deliver in the afternoon
please hold the delivery for some days
ekhon delivery diyen na, ami bolle diben
delivery date pichate chai
ডেলিভারির তারিখ পেছাতে চাই
sunday te delivery nite chai
can i choose the delivery day
could i have the parcel on saturday, not friday
can you bring it on saturday
saturday would be better
shonibar diben, shukrobar na
শনিবার দেবেন, শুক্রবার না
i am travelling, keep it one week
ek soptaho rekhe diben
এক সপ্তাহ রেখে দেবেন
can it come in the morning
sokale diben please
which day will you come, i can only on sunday
rat e delivery dewa jay
is delivery possible after office hours
please bring it on saturday morning
i am only home after seven
can you hold the delivery until next week
সন্ধ্যার পরে কুরিয়ার আসতে পারবে?
আমি অফিস থেকে ফিরি সাতটায়, তখন দেওয়া যাবে?
শনিবার সকালে দিলে ভালো হয়
আগামী সপ্তাহ পর্যন্ত রেখে দেওয়া যাবে?
sondhar pore courier aste parbe?
office theke firi 7 tay, tokhon deya jabe?
shonibar sokale dile valo hoy
agami soptaho porjonto rekhe deya jabe
ডেলিভারি ম্যান ফোন দিয়েছিল ধরতে পারিনি
courier call dhorte parini
`,
  "delivery/pickup": `
can i collect it from your office
how will i receive the product
অফিস থেকে নিজে নিয়ে আসা যাবে
পণ্য কীভাবে হাতে পাব
office theke niye ashte parbo
nije giye nibo
product hate pabo kivabe
i prefer to pick it up myself
do i have to go somewhere to get the parcel
নিজে এসে নিয়ে যাব
কুরিয়ার অফিস থেকে নিতে হবে নাকি বাসায় দেবেন
nije ese niye jabo
courier office theke nite hobe naki basay diben
self pickup possible
parcel kothay theke collect korbo
can i pick up the parcel
how do i get my order in rajshahi
আমি নিজে নিতে পারব
ami nije nite parbo
office e giye product nite chai
i could come and get it
can my driver collect it from you
আমি এসে নিয়ে যেতে পারি?
ড্রাইভার পাঠালে দিয়ে দেবেন?
ami ese niye jete pari
driver pathale diye diben
courier er dorkar nai nije nibo
office theke product hate hate neya jabe
অফিস থেকে হাতে হাতে নেওয়া যাবে
can I receive it directly from your office
Could I swing by and grab it?
apnader office theke product hate hate neya jabe?
can i collect my order myself
is pickup possible
can i take it from your office
do i have to come to your office for the parcel
office theke collect korbo
অফিস থেকে পার্সেল নিতে চাই
ami nije eshe nite chai
shop theke giye nibo
where can i pick up my parcel
courier er office theke nite parbo
pickup point ase
কুরিয়ার অফিস থেকে নেব
how will i get the parcel
পার্সেল নিতে আমাকে কোথায় যেতে হবে?
where do i have to go to get my parcel
parcel nite kothay jete hobe
do i go to a post office
post office theke nite hobe naki
কোথা থেকে পার্সেল নেব
kotha theke parcel nibo
is it delivered or do i collect it
ami rajshahi theke, kivabe pabo
do you come to the door
is it brought upstairs to my flat
do i have to fetch it somewhere
is it home delivery or a pickup point
বাসায় এসে দিয়ে যাবে?
দরজা পর্যন্ত আসবে নাকি নিচে নামতে হবে
কোথাও গিয়ে আনতে হবে?
basay ese diye jabe?
ghore pouche den?
dorja porjonto asbe naki niche namte hobe
kothao giye ante hobe?
`,
  "delivery/travel": `
how does it come to bangladesh
is it by air or by ship
জাপান থেকে কীভাবে আসে
জাহাজে না প্লেনে আনেন
plane e ashe naki jahaje
japan theke kivabe ane
what route does the parcel take
do you use cargo
কী কী ধাপে পণ্য আসে
কার্গোতে আনেন
cargo te anen naki
by air naki by sea
jahaje anle ki kom khoroch
shipping method ki
does it come by plane
how does my thing get from tokyo to me
জাহাজে আসে নাকি
টোকিও থেকে আমার কাছে কীভাবে আসে
jahaj e ashe naki
tokyo theke amar kache kivabe ashe
does my stuff come on a ship
is it cheaper by ship
জাহাজে আনলে খরচ কম হয়?
ship e anle ki khoroch kom
জাপান থেকে শিপে আনলে কি খরচ কম?
sea te anle koto din
do you offer sea freight
does it come by air or sea
how is it shipped from japan
which airline brings the parcel
by ship or by plane
plane e anen na ship e
জাপান থেকে প্লেনে আসে না জাহাজে
air cargo naki sea cargo
how does the product reach dhaka
do you ship by sea
sea shipping ase
kon poth e ashe jinis
shipping kivabe hoy japan theke
japan theke parcel ki biman e ashe na jahaje
parcel biman e ashe
পার্সেল বিমানে আসে?
biman na jahaj
is it airmail
by which way does it come
`,
  "delivery/packing": `
how do you pack glass
is it packed well for the flight
will it survive the trip from japan
how do you protect fragile things
i'm afraid that the cup breaks on the way
কাচের জিনিস কীভাবে প্যাক করেন
পথে ভেঙে যাবে না তো
ভালোভাবে প্যাকিং করে পাঠাবেন তো
kacher jinis kivabe pack koren
pothe venge jabe na to
valo kore packing kore pathaben to
`,
  "delivery/lost": `
what if my parcel gets lost
is the shipment insured
পার্সেল হারিয়ে গেলে কী হবে
পথে হারালে দায় কার
parcel harai gele ki hobe
haraile taka ferot diben
what if it never arrives
are you responsible when the parcel disappears
পার্সেল না এলে টাকা ফেরত দেবেন
কুরিয়ার হারিয়ে ফেললে কে দায়ী
parcel na ashle taka ferot diben
courier haraye felle ke dayi
insurance ase
product churi hole
and if it disappears on the way
who pays when the courier loses it
পথে কিছু হয়ে গেলে কে দেখবে
pothe kichu hoye gele ke dekhbe
parcel nikhoj hole
rastay churi hole ki hobe
kichu hoye gele rastay, mane harai gele?
what if the parcel gets lost in the post
who is responsible if it is lost
do you insure the parcels
parcel hariye gele ke dayi
হারিয়ে গেলে কি টাকা ফেরত পাব
jinis harale taka ferot pabo
if the product is lost do i get a refund
shipment e harale ki hobe
insurance kora thake parcel e
ইনস্যুরেন্স আছে পার্সেলের
what if the parcel gets wet on the way
জাপান থেকে আসার পথে পার্সেল ভিজে গেলে কী হবে?
parcel vije gele ke dayi
what if something happens to it during the flight
plane e haraile ki hobe
who pays if it is damaged during shipping
pothe nosto hole ki korben
পথে নষ্ট হলে কী করবেন
what if the post loses my parcel
hariye gele ke dibe taka
`,
  "delivery/weight": `
how much per kilo from japan
is there a weight limit
কেজি প্রতি কত নেন
ওজনের হিসাব কীভাবে
per kg koto
kg te koto ashe
ojon beshi hole ki extra taka
heavy item shipping cost
my item weighs 3 kg, how much is the flight
does it get more expensive when it is heavy
পাঁচ কেজি হলে কত লাগবে
ভারী জিনিসের চার্জ কত
5 kg hole koto
vari jinis er charge
ojon onujayi koto
weight charge alada naki
boro jinis, jemon fridge ana jabe
size er limit ase naki
how much is one kilo
what does shipping cost per kg
is there a maximum weight
প্রতি কেজি কত
১ কেজির খরচ কত
1 kg r khoroch koto
proti kg koto
ojon er hisab ki vabe
50 kg er machine ana jabe
a dumbbell of 10 kg, is that expensive to send
is a guitar too big
দশ কেজির ডাম্বেল আনলে কত
গিটার কি বেশি বড় হয়ে যাবে
dosh kejir dumbbell anle koto
guitar ki beshi boro hoye jabe
vari hole ki beshi lage
2 kg jinis er shipping koto
microwave oven er shipping charge koto
প্রতি কেজিতে শিপিং খরচ কত
per kg shipping cost please
shipping per kg koto taka
japan theke proti kg koto niben
A 12 kg dumbbell, is that crazy expensive to fly?
ভারী জিনিস হলে কি বেশি লাগে
microwave oven er shipping charge koto ashte pare
প্রতি কেজিতে শিপিং খরচ কত আসে
Are there limits on weight and size?
whats the price of shipping a guitar from japan
how much is it to ship a guitar from japan
japan theke guitar er shipping koto
গাড়ির টায়ার আনা সম্ভব? ওজন অনেক
how much does it cost to ship something heavy
how many grams are free
koto gram porjonto free
is there a surcharge for big boxes
boro box hole beshi taka
what if it weighs more than you thought
ojon beshi hole pore taka chaiben
what does shipping from japan cost for 1 kg
what is the max weight
joto kg hobe toto taka? weight er hisab ta bujhi nai
why do i have to pay extra after weighing
ojon korar por abar taka keno
ওজন করার পর আবার টাকা কেন
`,
  "delivery/from-abroad": `
i live in canada and want to send something to my parents in dhaka
can my son in italy pay for it
বিদেশ থেকে অর্ডার করে দেশে পাঠানো যাবে
আমি সৌদিতে থাকি, বাড়িতে পাঠাতে চাই
ami malaysia thaki deshe pathate chai
bidesh theke order korte parbo
i work in qatar, can i buy something for my family at home
my husband lives in london and wants to order for us
আমি প্রবাসী, বাড়ির জন্য অর্ডার দিতে চাই
কাতার থেকে টাকা দিয়ে দেশে পণ্য নেওয়া যাবে
ami probashi barir jonno order dite chai
ami london e thaki, dhakay gift pathabo
qatar theke payment kore deshe delivery
can i order from abroad for delivery in dhaka
i live in dubai and want to send something to my mother in dhaka
ami bideshe thaki, maa ke pathate chai
আমি বিদেশে থাকি, দেশে পাঠাতে চাই
i am in london, my parents are in sylhet, can i order for them
my son in australia wants to buy me a watch from your site
আমি কানাডায়, মা সিলেটে, তাঁর জন্য কিনতে পারব?
ছেলে বিদেশ থেকে আমার জন্য কিনতে চায়
ami canada te, maa sylhet e, tar jonno kinte parbo
chele bidesh theke amar jonno kinte chay
ami singapore thaki, dhakay boner basay upohar jabe
italy theke order kore deshe delivery
I am from Kuwait, I want to send a gift to my family
ami kuwait theke bolchi, barite gift dibo
আমি ওমানে থাকি, ফেনীতে মাকে গিফট দিতে চাই
আমি সিঙ্গাপুরে থাকি, ঢাকায় বোনের বাসায় উপহার যাবে?
I'm in Toronto, my mum's in Sylhet, can I shop for her here?
I am from Kuwait, I want to give a gift to my family in Feni
amar mama saudi theke taka pathabe, ami ekhane jinis nibo, hobe?
my uncle abroad pays and i get the product here
মামা বিদেশ থেকে টাকা দেবে, আমি এখানে নেব
bidesh theke keu pay korle hobe
আমি দুবাই থাকি, দেশে মায়ের জন্য পাঠাতে চাই
ami dubai thaki, amar ma ke dhakay pathate parben?
`,
  "delivery/other-countries": `
do you deliver outside bangladesh
can you buy from korea or china
can you send a parcel to japan
আমেরিকা থেকে আনতে পারবেন
চীন থেকে পণ্য আনেন
কলকাতায় পাঠানো যাবে
korea theke cosmetics anen
usa theke ante parben
india te pathaben
japan e parcel pathate chai
do you ship to nepal
i want a phone from dubai
can you deliver to my address in new york
can you get things from the us
থাইল্যান্ড থেকে আনতে পারবেন
মালয়েশিয়ায় ডেলিভারি দেন
অস্ট্রেলিয়ায় পাঠানো যাবে
thailand theke ante parben
malaysia te delivery den
australia te pathano jabe
dubai theke mobile anen
indian jinis anen
ali express theke ene diben
amazon usa theke hobe
dhaka theke tokyo te jinis pathabo
do you ship to india
can you ship to london
can you buy from china
can you bring things from america
চীন থেকে আনেন
ইন্ডিয়ায় পাঠান
china theke anen
india te pathan
america theke ana jabe
london e pathano jabe
bangladesh theke japan pathano jay
can i send a parcel from dhaka to japan
can my cousin in kolkata get a parcel from you
do you have korean cosmetics
i want something from aliexpress
could you get a phone from america
কলকাতায় আমার খালাকে পাঠাতে পারবেন
কোরিয়ান কসমেটিকস আনেন
দুবাই থেকে সোনা আনেন?
kolkatay amar khala ke pathate parben
korean cosmetics anen
england theke boi ante parben
thai product ase
bideshe delivery den
do you sell chinese phones from china
Can you send products to Nepal or Bhutan
ইন্ডিয়ান শাড়ি আনেন
indian sari anen
china alibaba theke mal anan
pakistani dress ase
Will you post it to my cousin in Kolkata
korean cosmetics anen vai
ভাই ইন্ডিয়ান শাড়ি আনেন?
china theke mal ante parben?
bangladesh theke japan e jinis pathano jay?
can you deliver to india
can you ship to my cousin in london
can you send it to my address in japan
i live in tokyo, do you deliver there
my sister lives in canada, send it to her
জাপানের ঠিকানায় দেওয়া যাবে?
আমার বন্ধু আমেরিকায় থাকে, তাকে পাঠাতে চাই
japan er thikanay diben?
amar bon london e thake, or basay pathaben?
`,
  "delivery/cost-advance": `
ডেলিভারি চার্জ কি অগ্রিম দিতে হয়?
delivery charge ki age dite hoy
do i pay the delivery charge in advance
is the delivery charge paid first
delivery charge ta agam dite hobe
ডেলিভারি চার্জটা আগে দিতে হবে?
shudhu delivery charge age dile hobe
শুধু ডেলিভারি চার্জ আগে দিলে হবে
can i pay only the delivery fee now
`,
  "delivery/neighbour": `
পার্সেল কি আমার প্রতিবেশীর কাছে রেখে যাওয়া যাবে?
pasher basay rekhe jaben
can somebody else take my parcel
can my neighbour take the parcel
can my brother receive the parcel for me
আমার বদলে অন্য কেউ নিতে পারবে
amar bhai parcel ta nite parbe
can the guard take the parcel
দারোয়ান রাখতে পারবে?
darowan rakhte parbe
amar wife nite parbe
can my wife receive the parcel
ami na thakle onno keu nite parbe
pasher basar keu nite parbe
পাশের বাসায় দিয়ে গেলে হবে
can my neighbour take it
`,
  "customs/duty": `
do i have to pay tax
who pays the customs duty
ট্যাক্স কি আমাকে দিতে হবে
ভ্যাট কত
customs fee ke dey
tax lagbe naki
vat soho dam
is vat included
are there import taxes
is duty part of the price
how much vat for a camera
আমদানি শুল্ক কে দেবে
কাস্টমস চার্জ কি দামের মধ্যে
ট্যাক্স সহ দাম কত
amdani shulko ke dibe
customs charge ki damer moddhe
tax soho naki
airport e ki tax dite hobe
extra duty lagle ke dibe
phone er upor tax koto
is customs included
how much tax will i pay
who pays customs
কাস্টমস ট্যাক্স কে দেবে
আলাদা ট্যাক্স দিতে হবে
customs tax ke dibe
alada tax dite hobe
tax koto lagbe
customs soho dam naki chara
shulko dite hobe
will i get a tax bill later
does the government want something on top
দামে কি সরকারি ট্যাক্স ধরা আছে
সরকারকে আলাদা টাকা দিতে হয়?
dam e ki sorkari tax dhora ase
sorkar ke alada taka dite hoy
import tax ke dibe vai
camera r upor koto percent tax
customs er taka ki ami dibo
Is there any additional customs duty that customer has to bear
vat tax ki apnara den naki amader dite hobe
ভ্যাট ট্যাক্স কি আপনারা দেন নাকি আমাদের
customs duty koto percent
Am I going to get a tax bill on top?
সরকারি ট্যাক্স কি ধরা আছে দামে
What if customs charge extra after I have paid everything?
customs jodi pore taka chay ke dibe
what is the customs rule for three phones
3 ta phone anle customs e koto
how many phones can i bring without tax
phone anle koto tax
ফোন আনলে কত ট্যাক্স
is there tax on watches
ghorir upor tax koto
do i owe anything to customs
কত টাকার বেশি কিনলে কাস্টমস ধরে?
koto takar beshi hole tax lage
from what value do i pay duty
how much can i bring without duty
কত টাকা পর্যন্ত ট্যাক্স নেই
koto takar jinis e tax nai
will the government tax it
sorkari tax lagbe
সরকারি ট্যাক্স লাগবে
how much duty on shoes
jutar upor koto shulko
জুতার উপর কত শুল্ক
is the tax my problem
tax er jhamela ki amar
may i know how much tax i have to pay
is customs duty included in your price
do i have to pay customs separately
who will pay the customs charge
is customs duty included in the price you show
কাস্টমস ট্যাক্স কি আলাদা দিতে হবে?
Does the price include tax
bideshi mal er upor tax koto? ami ki alada dibo
is customs included in price?
customs charge ke dibe
laptop anle tax koto dite hobe
will customs want money for car parts
গাড়ির পার্টসে কি কাস্টমস দিতে হয়
parts anle alada tax ase
`,
  "customs/paperwork": `
do i have to declare my items to customs myself
do i have to go to the airport for customs
who does the customs paperwork
do i need an import licence for one camera
কাস্টমসের কাগজ কি আমাকে করতে হবে
কাস্টমসে আমাকে যেতে হবে?
ছাড়ানোর ঝামেলা কে করবে
customs er kagoj ke korbe
amake ki airport e jete hobe charate
customs charanor jhamela ki amar
কাস্টমসের কাগজ কি আমাকে জমা দিতে হবে?
do i have to give papers to customs
customs er kagoj ki ami dibo
do i need to go to the airport for customs
airport e ki amake jete hobe
এয়ারপোর্টে কি আমাকে যেতে হবে
`,
  "customs/held": `
what if my parcel is stopped at customs
who deals with customs
কাস্টমস আটকালে কী করবেন
customs e atkale ki korben
customs er jhamela ke dekhbe
do you guarantee customs clearance
will my package get stuck in customs
do you help when customs makes trouble
কাস্টমসে আটকানোর ভয় আছে
কাস্টমস ছাড়ানোর দায়িত্ব কার
customs e atkanor voy ase
customs charanor dayitto kar
airport e jodi atkay
customs clear korben apnara to
what if customs holds my parcel
কাস্টমসে আটকালে কী হবে
customs e atke gele ki hobe
customs atkale dayitto kar
what do you do when the airport keeps it
এয়ারপোর্টে আটকে দিলে কী করবেন
airport e atke dile ki korben
customs jhamela korle ke samlabe
কাস্টমসে ধরা পড়লে ছাড়িয়ে দেবেন
customs e dhora porle charaye diben
airport e jodi atkay dey
কাস্টমসে ধরা পড়লে আপনারা ছাড়িয়ে দেবেন?
Do you guarantee that my parcel clears customs?
What happens if customs confiscates an item?
do i need a license to import this
customs clearance ke kore
japan theke microwave anle ki customs e jhamela hobe?
জাপান থেকে ওভেন আনলে কাস্টমসে ঝামেলা হবে?
will there be a problem with customs
customs e kono somossa hobe na to
কাস্টমসে কোনো সমস্যা হবে না তো
can customs stop my phone
is there any risk at customs
customs stopped my parcel, what do i do? who pays
কাস্টমসে আটকে গেলে কি হবে?
`,
  "customs/refund": `
do i lose my money if customs keeps it
কাস্টমস জব্দ করলে টাকা ফেরত পাব
customs niye gele taka ferot pabo
customs seized it, will you pay me back
কাস্টমস নিয়ে গেলে টাকা কি যাবে
customs jobdo korle taka pabo
do i get a refund if customs takes it
customs rekhe dile taka ferot diben
কাস্টমস রেখে দিলে টাকা ফেরত পাব কি
if the customs people take my phone, is my money lost
কাস্টমস মোবাইলটা রেখে দিলে আমার টাকা শেষ?
customs mobile ta rekhe dile amar taka sesh
if the customs guys keep my phone, is my money gone?
will I get my money back if customs takes it
can I get a refund if customs dont release the goods
`,
  "return/mind": `
i don't like it, can i send it back
it does not fit me, can i exchange it
can i change it for another colour
পছন্দ না হলে ফেরত নেন
সাইজ না হলে বদলে দেবেন
অন্য কালারের সাথে বদলানো যাবে
pochondo na hole ferot nen
size na hole change kore diben
choto hole ki boro ta nite parbo
exchange kora jay
it looks different on me, can i give it back
the colour is nice but i want another one
can i swap it for a bigger one
what if the shoes do not fit
দেখতে ভালো লাগছে না, ফেরত দেব
বড় হয়েছে, ছোটটা নেওয়া যাবে
জুতা না লাগলে কী করব
dekhte valo lagtese na ferot dibo
boro hoise choto ta newa jabe
juta na lagle ki korbo
mot bodlaisi, ferot niben
jama choto hole bodle diben
color valo lage nai
i don't want it any more, it already arrived
can i return it if i don't like it
can i exchange the size
the shoes are too small, can i change them
পছন্দ না হলে ফেরত দেওয়া যাবে
সাইজ ছোট হলে বদলানো যাবে
জুতা ছোট হয়েছে, বদলাতে চাই
pochondo na hole ferot dewa jabe
size choto hole bodlano jabe
juta choto hoise, change korte chai
pochondo hoy nai, ferot dite chai
color pochondo hoy nai change kora jabe
jama ta tight hoy, boro size den
it is nice but not my colour, can i give it back
my wife does not like it, will you take it back
the dress is too tight for me, i need a larger one
সুন্দর কিন্তু রংটা পছন্দ না, ফেরত নেবেন?
বউয়ের পছন্দ হয়নি, ফেরত নেওয়া যাবে
জামাটা টাইট, বড় সাইজ দেন
sundor kintu rong ta pochondo na
bou er pochondo hoy nai ferot newa jabe
jama ta tight boro size den
gaye lage na, bodle den
eta valo lagtese na, onno ta nite chai
juta ta pay e hoy na, change kore den
If I don't like the product after receiving can I return it
size boro hoye gese choto ta diye change korte chai
সাইজ বড় হয়ে গেছে, ছোটটা দিয়ে চেঞ্জ করতে চাই
pochondo na hole courier ke ferot dite parbo
It's lovely but not my colour, could I give it back
জামাটা গায়ে হচ্ছে না, বড়টা দেন
wife er pochondo hoy nai, ferot newa jabe
apu size boro hoye gese, choto ta diye change korte chai
Can I return a Zem Proxy item because I changed my mind?
পছন্দ না হলে কি টাকা ফেরত পাব?
ok and if i don't like it
jodi pochondo na hoy
যদি পছন্দ না হয়
what if it is not what i imagined
can i change my mind later
i ordered the wrong colour and it is here already
vul color order korsilam, eshe gese
it is too big for my hand
hate boro hoy
হাতে বড় হয়
my daughter does not like the bag
meye pochondo kore nai bag ta
মেয়ে ব্যাগটা পছন্দ করেনি
can i swap it with something else
eta diye onno kichu neya jabe
এটা দিয়ে অন্য কিছু নেওয়া যাবে
পণ্য পছন্দ না হলে ফেরত দিতে পারব?
জুতার সাইজ ছোট হয়েছে, কী করব?
can i return if i dont like the colour
জামার মাপ না মিললে ফেরত নিবেন?
jinis ta amar pochondo hoy nai, ferot nen
the shoes are too tight, can i swap them for a bigger pair
জুতা ছোট হলে বদলানো যাবে?
can i return the lipstick, the shade doesn't suit me
রংটা মানায় না, ফেরত দেওয়া যাবে?
shade ta manay na, ferot dibo
can i give it back if my husband hates it
what if my son does not like the colour
bou er pochondo na hole ferot niben
i thought it was bigger, can i swap it
asole onno ta chaisilam, bodlano jabe
juta ta choto hoye gese, boro ta lagbe
জুতা টাইট, বদলানো যাবে
the ring is too small for her finger
`,
  "return/how": `
how many days do i have to return something
what is your return policy
i want to return a product
রিটার্ন পলিসি কী
কত দিনের মধ্যে ফেরত দেওয়া যায়
পণ্য ফেরত দিতে চাই
koto diner moddhe ferot dewa jay
return korte chai ki korbo
ferot dewar niyom
where do i send it back
can i return a used item
how do i ask for a return
ফেরত দিতে হলে কী করতে হবে
৭ দিনের মধ্যে ফেরত দেওয়া যাবে
ferot dite hole ki korte hobe
7 diner moddhe ferot jabe
return er system ta ki
product ferot nen apnara
return policy
how can i return a product
কীভাবে রিটার্ন করব
রিটার্ন করা যায়
kivabe return korbo
return kora jay
return policy bolen
what are the rules for giving something back
until when can i send it back
কোন কোন জিনিস ফেরত নেন
ফেরত দেওয়ার শেষ তারিখ কবে
kon kon jinis ferot nen
ferot dewar shesh din kobe
return korte ki ki lage
রিটার্ন করতে কী কী লাগে
return window koto din
What are the rules for sending things back?
product return er jonno ki ki lagbe
Can I return something bought on Rakuten?
return
জাপান থেকে আনা জিনিসে কি ফেরত দেওয়ার সুযোগ আছে?
can i return things that came from japan
japan er jinis ki ferot dewa jay
জাপানের পণ্য কি ফেরত নেন
size na hole koto diner moddhe change
koto diner moddhe janate hobe
কত দিনের মধ্যে জানাতে হবে
until when can i complain about a broken item
Can I return a lipstick that I have opened?
khola product ferot newa hoy
খোলা প্রোডাক্ট ফেরত নেন
used korle ferot hobe
return policy ki apnader
return dibo kivabe
can I return it if the colour is not what I expected
return korbo kivabe?
is it too late to return it
i got it ten days ago, can i still send it back
দশ দিন আগে পেয়েছি, এখন ফেরত দেওয়া যাবে?
সময় পার হয়ে গেলে রিটার্ন হবে?
dosh din age paisi, ekhon return hobe?
somoy par hoye gele return neya hoy?
i want to return two of them
i want to return 2 pieces
২টা ফেরত দিতে চাই
`,
  "return/refused": `
the seller refused my return
the shop rejected my return request
what if the seller doesn't accept the return
my return was declined, what can i do
বিক্রেতা রিটার্ন মানছে না
সেলার ফেরত নিতে রাজি না হলে কী হবে
আমার রিটার্ন বাতিল করে দিয়েছে
seller return mante chay na
seller ferot nite raji na hole ki hobe
amar return reject kore dise
`,
  "return/damaged": `
what happens if it breaks on the way
what if the product is faulty when i get it
what if you send the wrong thing
ভাঙা এলে কী করবেন
পণ্য নষ্ট হলে দায় কার
যদি ভুল জিনিস আসে
vanga ashle ki korben
nosto product ashle taka ferot diben to
jodi vul jinis ashe tahole
is there a money back guarantee
do i get my money back if it is broken
are you responsible for damage during transport
what if it is a fake
জিনিস ভেঙে গেলে টাকা ফেরত দেন
রাস্তায় নষ্ট হলে কে দায় নেবে
নকল হলে কী করবেন
jinis venge gele taka ferot den
rastay nosto hole ke day nibe
nokol hole ki korben
vul jinis dile ki korbo
product kharap hole
glass er jinis vangbe na to
what do you do if the item is not as described
what if it arrives broken
what if i get the wrong item
পণ্য ভাঙা এলে কী হবে
ভুল পণ্য এলে কী করব
product vanga ashle ki hobe
vul product ashle ki korbo
jodi nosto ashe taka ferot pabo
money back guarantee ase
নষ্ট জিনিস এলে টাকা ফেরত পাব তো
it is glass, what if it gets here in pieces
suppose the phone does not work when i open the box
কাচের জিনিস, ভেঙে এলে কে দেবে
ধরেন বক্স খুলে দেখলাম কাজ করে না
kacher jinis venge ashle ke dibe
dhoren box khule dekhlam kaj kore na, tokhon
nosto product dile ki taka ferot den
jodi onno jinis chole ashe
product e problem thakle change kore diben
প্রোডাক্টে সমস্যা থাকলে চেঞ্জ করে দেবেন?
ডেলিভারির সময় ভেঙে গেলে দায়িত্ব নেবেন
if there is any defect will you replace it
vanga porle ki apnara dayitto niben
say it gets here smashed, then what?
kacher jinis, vangle ke dibe
jodi product e problem thake tahole ki change kore diben
ডেলিভারির সময় ভেঙে গেলে কি আপনারা দায়িত্ব নেবেন
What if my Zem Proxy item is damaged or lost on the way?
What if a Mercari item does not match its photos?
what do you do for broken things
vanga jinis er jonno ki koren
who pays if it comes broken
ভেঙে এলে কে টাকা দেবে
will you replace it if it is bad
kharap porle ki bodle diben
খারাপ পড়লে কি বদলে দেবেন
What should I do if the product does not match the picture?
what should i do if the product is damaged
what can i do if something is wrong with the product
jodi chobir sathe na mile
যদি ছবির সাথে না মেলে
product thik na hole ki korbo
প্রোডাক্ট ঠিক না হলে কী করব
in case of a wrong product, what do you do
if i receive a wrong item what is the solution
do i get a refund if the product is defective
if there is a problem with the product can i return it
`,
  "return/proof": `
what proof do i need when something is damaged
which photos do you need for a return
how many pictures should i send of the damage
do i need a video of the unboxing
should i keep the box
রিটার্নের জন্য কী কী ছবি লাগবে
আনবক্সিং ভিডিও লাগবে?
প্যাকেটটা কি রেখে দিতে হবে
return er jonno ki ki chobi lagbe
unboxing video na thakle return hobe?
box ta ki rekhe dibo
`,
  "return/shipping": `
রিটার্ন দিলে কুরিয়ার খরচ কে বহন করবে?
who pays the courier when i send it back
return er courier charge ke dibe
return korle ke courier khoroch dibe
ফেরত পাঠানোর খরচ কে দেবে
ferot pathanor khoroch ke dibe
do i pay for the return shipping
who pays for the return shipping
is return shipping free
ফেরত দিলে কুরিয়ার আপনারা নেবেন?
who pays when i send it back
ফেরত পাঠানোর কুরিয়ার খরচ কার
where do i send the item that i return
to which address do i return it
do you pick up the return
what happens after i ask for a return
রিটার্নের জিনিস কোথায় দিয়ে আসব
ফেরত দেওয়ার জিনিস কি আপনারা নিয়ে যাবেন
কোন ঠিকানায় ফেরত পাঠাব
রিটার্ন চাওয়ার পরে কী হয়
return er jinis kothay diye ashbo
ferot neyar jonno ki lok ashbe
kon thikanay ferot pathabo
`,
  "refund/how": `
how do you send a refund
how many days until i get my money back
will the refund go to bkash
রিফান্ড কীভাবে দেন
টাকা ফেরত পেতে কয়দিন লাগে
রিফান্ড কি বিকাশে আসে
refund kivabe den
taka ferot pete koydin
refund ki bkash e ashbe
refund policy ki
after i cancel, when do i see my money
can i get the refund in cash
is the refund full
টাকা ফেরত কীভাবে আসবে
রিফান্ড নিতে কী লাগে
পুরো টাকা ফেরত পাব
taka ferot kivabe ashbe
refund nite ki lage
puro taka ferot pabo to
refund e koto din lage
cancel korar por taka kobe pabo
refund ki wallet e jabe naki bkash e
do you refund to the bank account
how long does a refund take
how do i get my money back
when does the refund come
রিফান্ড কত দিনে পাব
টাকা ফেরত কীভাবে পাব
refund koto dine pabo
taka ferot kivabe pabo
refund er niyom ki
taka ki bkash e ferot dey
where does the refund go, wallet or bkash
when you give money back, where does it go
do you cut anything from a refund
টাকা ফেরত দিলে কোন একাউন্টে আসে
ফেরত দিলে কি কিছু কেটে রাখেন
taka ferot dile kon account e ashe
ferot dile ki kichu kete rakhen
refund pete ki korte hoy
money back koydine
Within how many days refund is given
taka ferot dile ki bkash charge kata hobe
রিফান্ড দিলে চার্জ কাটা হয়?
taka ferot dile ki charge katen
When you give money back, how does it reach me?
taka ferot ashe kon account e
How long does the money-back guarantee take?
refund
রিফান্ড
how will you return my money
kivabe taka ferot diben
কীভাবে টাকা ফেরত দেবেন
how many days for a refund
refund hote koto din
রিফান্ড হতে কত দিন
do i get everything back
sob taka ferot pabo
সব টাকা ফেরত পাব
refund in cash possible
where will the money come
কোথায় আসবে টাকাটা?
taka ta kothay ashbe
may i know how i get my refund
in how many days will i get my money after returning
ferot dile koto dine taka pabo
ফেরত দিলে কত দিনে টাকা পাব
is it possible to get the refund on nagad
How long does a refund take to come?
tk ta bkash e ferot pabo naki wallet e
কতদিনের মধ্যে রিফান্ড পাব?
refund kotodin e pabo
i sent the thing back, when is the refund
ferot dewar por taka kobe asbe
how does the money come back to me
বিকাশে না ব্যাংকে, রিফান্ড কোথায় আসে
cancel korle taka kivabe ferot pabo
`,
  "refund/delivery": `
ডেলিভারি চার্জ কি ফেরতযোগ্য?
is the delivery charge refundable
delivery charge ki ferot pabo
return korle delivery charge ferot diben
do i get the shipping cost back
রিটার্ন করলে ডেলিভারি চার্জ ফেরত পাব
shipping cost refund hoy
service charge ki ferot dewa hoy
will i get the delivery money back too
is shipping money refunded as well
are the delivery costs returned when i send it back
courier er taka ki ferot dey
delivery r taka ki ferot pawa jay
ডেলিভারির টাকা কি ফেরত দেন
service fee refundable naki
do you keep the service fee when you refund
`,
  "coupon/use": `
where do i put the coupon
i have a promo code
কুপন দিয়ে কিনব কীভাবে
প্রোমো কোড কোথায় লিখব
promo code kothay dibo
coupon kivabe use kore
voucher ase amar kache
can i use two coupons
where do i type the code
how do i get a coupon
কুপন কোড কীভাবে পাব
এক অর্ডারে দুইটা কুপন চলবে
coupon code kivabe pabo
duita coupon eksathe cholbe
discount code kothay likhe
coupon apply korbo kivabe
how do i use a coupon
কুপন কীভাবে ব্যবহার করব
coupon kivabe babohar korbo
promo code use korbo kivabe
my friend gave me a code, where does it go
i have a voucher from your page
বন্ধু একটা কোড দিয়েছে ছাড়ের জন্য, কোথায় দেব
bondhu ekta code dise discount er, kothay dibo
offer er code ta kothay boshabo
কুপনটা কোন জায়গায় বসাতে হয়
coupon ta kon jaygay boshabo
kothay coupon code likhte hoy
got a code from a friend, where does it go
What is a shop coupon?
কুপন কোথায় পাওয়া যায়?
coupon kothay pawa jay
where can i get a coupon
how can i get a promo code
how to use promo code
কুপন কোড কোথায় বসাবো?
can the coupon be added after i ordered
order korar por code dewa jabe
ভাউচার কোডটা কোথায় লিখব
promo code ta dite vule gesi
`,
  "coupon/expiry": `
আমার কুপনটা কবে শেষ হবে?
when does my coupon expire
coupon er meyad koto din
how long can i use the code
কুপনের মেয়াদ কত দিন
amar coupon ta ki expire hoye gese
voucher er last date kobe
until when is the coupon valid
is my voucher still good
coupon koto din cholbe
কুপন কত দিন চলবে
promo code er meyad sesh naki
last date of the coupon
coupon ekhono valid ase
when does the promo code end
`,
  "wallet/what": `
what is the wallet for
what is the difference between zem money and zem lite
ওয়ালেট জিনিসটা কী
জেম লাইট মানে কী
wallet ta diye ki kora jay
zem money ki
what is zem money
explain the wallet to me
ওয়ালেটের কাজ কী
জেম মানি আর লাইটের পার্থক্য
wallet er kaj ki
zem lite mane ki
what is zem wallet
zem wallet ki
i see zem money in my account, what is it
অ্যাকাউন্টে জেম লাইট দেখাচ্ছে, এটা কী
account e zem lite dekhacche eta ki
zem lite er meyad koto din
wallet diye labh ki
does zem lite expire
what on earth is zem money
what is zem lite
what can i do with zem lite
what is the difference between zem lite and zem money
zem lite diye ki hoy
জেম লাইট দিয়ে কী হয়
wallet ki
ওয়ালেট কী
zem money ar zem lite
আমার ওয়ালেটের টাকা কি মেয়াদ শেষ হয়ে যায়?
does my wallet money expire
wallet er taka ki nosto hoye jay
zem money r ki meyad ase
zem lite ar zem money er parthokko ki
what is the wallet good for
why should i keep money in the wallet
ওয়ালেট রেখে আমার কী সুবিধা
ওয়ালেট দিয়ে কী কী করা যায়
wallet er subidha ki
wallet diye ki ki kora jay
can i turn zem lite into cash
why is only zem money withdrawable
জেম লাইট ক্যাশ করা যাবে?
zem lite cash kora jabe?
`,
  "wallet/balance": `
how can i check my balance
ওয়ালেটে কত টাকা আছে দেখব কীভাবে
wallet balance kothay dekhbo
amar balance koto
how much do i have left in the wallet
where do i see my zem money
আমার ব্যালেন্স দেখাও
wallet e koto ase dekhbo
balance check korbo kivabe
amar zem lite koto
how much money is in my wallet
আমার ওয়ালেটে কত টাকা
amar wallet e koto taka
is there any money in my wallet
আমার ওয়ালেটে কি টাকা আছে
wallet e taka ase kina kemne dekhbo
wallet e koto taka ase amar
wallet e koto taka ache amar
how many points do i have now
what is my zem lite balance
show me how much credit is left
do i still have money in my wallet
আমার কত পয়েন্ট জমা হয়েছে
আমার জেম লাইট কত আছে এখন
amar point koto hoise
koto taka ase amar wallet e
zem lite koto jomse dekhbo kothay
`,
  "wallet/withdraw": `
can i take the money out of my wallet
how do i cash out
ওয়ালেটের টাকা ক্যাশ করব কীভাবে
ব্যালেন্স বিকাশে নেওয়া যাবে
wallet er taka uthabo kivabe
balance bkash e neya jabe
cash out korte chai wallet theke
i want my wallet money on bkash
is there a fee for withdrawing
what is the smallest amount i can withdraw
ওয়ালেট থেকে কত টাকা তোলা যায়
জেম মানি বিকাশে আনব কীভাবে
wallet theke koto taka tola jay
zem money bkash e anbo kivabe
taka tulte charge lage
wallet er balance bank e nibo
withdraw korte koydin
how do i withdraw money
how long does a withdrawal take
ওয়ালেট থেকে টাকা তুলব কীভাবে
wallet theke taka tulbo kivabe
wallet er taka bkash e nibo kivabe
minimum withdraw koto
i would like my wallet balance in cash
there is 2000 in my wallet, i want it on bkash
ওয়ালেটে ২ হাজার আছে, ক্যাশ চাই
wallet e 2 hajar ase, cash chai
wallet khali korte chai taka niye
refund er taka wallet e ashche, bkash e nibo kemne
wallet er taka ki cash out kora jay
ওয়ালেটের টাকা ক্যাশ আউট করা যায়
I'd like my wallet balance in cash
ওয়ালেটে ২ হাজার আছে, হাতে চাই
do you charge for a withdrawal
wallet theke taka tulte gele ki charge kate
how long until the wallet money is on my bkash
wallet er taka ashte koto din lage
ওয়ালেটের টাকা আসতে কত দিন লাগে
can i withdraw to nagad
nagad e tola jabe
get my wallet money out
wallet er taka ber korbo
ওয়ালেটের টাকা বের করব
can i have the balance as cash
wallet theke cash
ওয়ালেটের টাকা বিকাশে কীভাবে নেব?
wallet er taka bkash e tulbo kivabe
ওয়ালেটের টাকা তুলতে কতদিন লাগে?
min withdraw koto
wallet theke bkash e taka nite koto din lage
wallet er taka nogode nite chai
what is the most i can take out of my wallet
how much can i withdraw in one go
একবারে কত টাকা তোলা যায়
ekbare koto taka tola jay wallet theke
`,
  "wallet/pay": `
can i buy with the money in my wallet
ওয়ালেটের টাকা দিয়ে কেনা যায়
wallet er taka diye kinbo
wallet balance diye payment kora jabe
can i spend my zem lite on an order
ওয়ালেটের ব্যালেন্স দিয়ে অর্ডার করব
zem lite diye kinte parbo
wallet diye pay korbo kivabe
half wallet half bkash
can the balance go towards this order
ওয়ালেটের টাকা এই অর্ডারে লাগাতে পারব
wallet er taka ei order e lagabo
can the money in my wallet go towards this order
how do i pay with zem wallet
can i use my wallet for this
wallet theke payment korbo
ওয়ালেট থেকে পেমেন্ট করব কীভাবে
zem money diye order korbo
use wallet balance at checkout
refund er taka diye notun order korbo
জেম লাইট দিয়ে কি পুরো দাম দেওয়া যায়?
zem lite diye ki full payment hoy
can zem lite pay for everything
wallet er taka diye order kora jabe?
আমার ওয়ালেটে টাকা আছে, সেটা দিয়ে কিনতে পারবো?
can i use zem lite for the delivery charge
does the wallet also pay for delivery
zem lite diye ki delivery charge deya jay
জেম লাইট দিয়ে কি পুরো দাম দেওয়া যায়
where can i spend the welcome credit
signup er 100 taka kivabe use korbo
ফ্রি ১০০ টাকা কীভাবে খরচ করব
bonus ta diye ki kena jay
how can i use my bonus
refer er taka diye kivabe kinbo
ওয়ালেটের টাকা দিয়ে বাকিটা দেওয়া যাবে
`,
  "wallet/refund": `
where does my wallet money go when an order is cancelled
i paid from the wallet, where does the refund go
will my zem lite come back if i cancel
অর্ডার বাতিল হলে ওয়ালেটের টাকা কোথায় যায়
ওয়ালেট থেকে দিয়েছিলাম, রিফান্ড কোথায় আসবে
ক্যানসেল করলে জেম লাইট ফেরত পাব?
order cancel hole wallet er taka kothay jay
wallet theke disilam, refund kothay ashbe
cancel korle zem lite ferot pabo
`,
  "wallet/add": `
how do i top up
ওয়ালেটে টাকা অ্যাড করব কীভাবে
wallet e taka dhukabo kivabe
wallet recharge korbo
can i put my own money into the wallet
ওয়ালেটে টাকা ভরা যায়
wallet e taka vora jay
wallet e bkash theke taka nibo
add money korbo kivabe
how do i add money to my wallet
wallet e taka rakhbo kivabe
i want to keep 5000 in my wallet for later
ওয়ালেটে ৫ হাজার রাখতে চাই
wallet e 5 hajar rakhte chai
wallet e 5000 taka rakhte chai
can i add money to zem wallet
how do i deposit into my wallet
wallet e taka joma dibo kivabe
ওয়ালেটে টাকা জমা দেব কীভাবে
bkash theke wallet e taka anbo
load money in wallet
ওয়ালেটে টাকা কীভাবে ভরব?
`,
  "wallet/send": `
can i transfer my zem lite to my brother
বন্ধুকে জেম লাইট পাঠাব কীভাবে
zem lite bondhu ke dewa jay
can i gift zem lite
আমার ভাইকে ব্যালেন্স পাঠাব
vai ke balance pathabo wallet theke
onno karo wallet e taka pathano jay
can i send zem lite to a friend
how do i transfer balance to another wallet
zem lite ki onno ke dewa jay
জেম লাইট কি অন্যকে দেওয়া যায়
send balance to my sister's wallet
amar balance onno account e transfer korbo
wallet theke wallet e taka pathano
can my friend use my zem lite
ওয়ালেট থেকে ওয়ালেটে টাকা পাঠানো যায়
gift balance to friend
can i give my zem lite to my wife
is it possible to share my wallet credit with a friend
বোনকে ওয়ালেট থেকে টাকা দেওয়া যাবে?
bon ke wallet theke taka deya jabe?
`,
  "wallet/points": `
do i get points when i buy
পয়েন্ট কীভাবে পাব
point diye ki hoy
cashback pabo order korle
kinle ki kono point pai
how do the points work
is there a loyalty program
পয়েন্ট দিয়ে কী করা যায়
কেনাকাটায় পয়েন্ট পাওয়া যায়
kenakatay point pawa jay
point koto din thake
reward point ase
do i collect something with each purchase
কিনলে কি কোনো বোনাস জমে
kinle ki kono bonus jome
order korle reward point add hoy
do I collect anything when I shop
how do zem points expire
do my points expire
point er meyad koto din
পয়েন্টের মেয়াদ কত দিন
when do i get my points
what is zem points and how can I use it
do i get points if i buy from auction
do auctions give points too
নিলামে কিনলে পয়েন্ট পাব?
auction theke kinle point pabo
what are the points for
how do i use my points
when do i get the points of my order
পয়েন্টের কাজ কী
পয়েন্ট কীভাবে খরচ করব
point er kaj ki
point kivabe khoroch korbo
`,
  "wallet/refer": `
what do i get if i bring a friend
রেফার করলে কত টাকা পাব
refer code kothay pabo
bondhu ke anle ki bonus
invite korle koto paba
my friend wants to join, do we both get a bonus
where is my invite code
বন্ধুকে জয়েন করালে কী পাব
রেফারেল কোড কোথায়
bondhu ke join korale ki pabo
amar refer link den
refer bonus koto
i told my friends about you, is there a reward
বন্ধুদের বলেছি আপনাদের কথা, কিছু পাব?
bondhuder bolsi apnader kotha, kichu pabo
amar code diye bondhu kinle ami ki pabo
I told two friends about you, is there a reward
how does the referral work
what do i get for inviting friends
referral bonus koto
রেফারেল বোনাস কত
friend ke invite korle ki pabo
where can i find my referral code
রেফার কোড কোথায় পাব? আর কত টাকা পাব?
where is the code for friends and how much is it
code ta kothay, bondhu ke dibo
refer korle taka pabo? kivabe kore
amar refer code ta kothay
রেফার করার কোড কই পাব
`,
  "wallet/bid": `
wallet er balance diye ki bid kora jabe
can i use my wallet for a bid
ওয়ালেটের টাকা দিয়ে বিড করা যাবে
can i pay the deposit from my wallet
deposit ki wallet theke dewa jay
ডিপোজিট কি ওয়ালেট থেকে দেওয়া যায়
zem lite diye bid
can i use my wallet money for an auction
i want to bid with my zem money
can i pay a lot that i won from my wallet
নিলামে জেতা জিনিসের টাকা ওয়ালেট থেকে দেওয়া যায়?
ওয়ালেট ব্যালেন্স দিয়ে নিলামে অংশ নেওয়া যাবে
nilam e jita jinis er taka wallet theke dibo
auction er jonno wallet er taka use kora jay
`,
  "affiliate/what": `
how can i earn money with your products
i have a youtube channel, can we work together
আপনাদের প্রোডাক্ট প্রচার করে আয় করা যাবে
অ্যাফিলিয়েটে কত পারসেন্ট দেন
link share kore taka income kora jay
affiliate kivabe kore
ami youtuber, apnader product promote korte chai
i make videos about japan, can i earn with you
how do i join the partner program
do you pay for promoting your shop
পেজে আপনাদের প্রোডাক্ট শেয়ার করে টাকা পাব
এফিলিয়েট হতে কী লাগে
page e share kore taka pabo
affiliate hote ki lage
amar 50k follower ase, kaj korte chai
affiliate commission koto
blogger der jonno kono program ase
how does the affiliate program work
how much commission do affiliates get
অ্যাফিলিয়েট হতে চাই
affiliate hote chai
influencer der sathe kaj koren
collaboration korte chai
paid promotion korben
promote korle koto diben
i have 20 thousand followers, shall we work together
can i get a percentage when people buy through me
আমার পেজে ২০ হাজার ফলোয়ার, একসাথে কাজ করবেন?
আমার মাধ্যমে কেউ কিনলে কত পাব
amar page e 20 hajar follower, eksathe kaj korben
amar maddhome keu kinle koto pabo
tiktok kori, apnader video banabo
affiliate commission kon jinis e koto
shudhu link share kore commission chai
শুধু লিংক শেয়ার করে কমিশন চাই
influencer marketing koren apnara
how do i become one of your affiliates and what's the cut
I've 20k followers on TikTok, fancy working together?
ভাই আমি রিসেলার না, শুধু লিংক শেয়ার করে কমিশন চাই
what is the affiliate program
how can i earn with you
can i promote your products
how much do affiliates get
can i make money by sharing links
affiliate program ki
অ্যাফিলিয়েট প্রোগ্রাম কী
link share kore aay kora jabe
লিংক শেয়ার করে আয় করা যাবে
i have a blog about japan
sponsor korben amar video
how much commission will i get if someone buys through my link
how much do i get when a friend buys a camera with my link
amar link diye camera kinle ami koto pabo
আমার লিংক দিয়ে ক্যামেরা কিনলে আমি কত পাব
what is my percentage as an affiliate
i want to make videos for you, how do you pay
video banale koto diben
ভিডিও বানালে কত দেবেন
do i earn if i share your products on whatsapp
how do i create an affiliate link
affiliate link kothay pabo
how does the affiliate thing work, how much percent
আমি অ্যাফিলিয়েট হতে চাই
affiliate er commission koto percent?
আমার অ্যাফিলিয়েট লিংক কোথায় পাবো
affiliate program e join korbo kivabe
আমি ফেসবুকে পেজ চালাই, আপনাদের প্রোডাক্ট প্রমোট করলে কত পাবো?
influencer collaboration korben?
how much commission do i earn if my followers buy through my link
what do I earn as affiliate per sale
`,
  "affiliate/payout": `
when do i get my affiliate money
how do i withdraw my affiliate earnings
অ্যাফিলিয়েটের টাকা কবে তুলতে পারব
affiliate er taka tulbo kivabe
affiliate income kobe pabo
what is the minimum to withdraw affiliate money
অ্যাফিলিয়েট ইনকাম তুলতে কত দিন
affiliate payment koto din por
commission er taka kivabe pabo
i earned 700 with my links, how do i get it
লিংক থেকে ৭০০ টাকা হয়েছে, তুলব কীভাবে
link theke 700 taka hoise tulbo kivabe
affiliate er income ta hate pabo kobe
how do i withdraw affiliate commission
when is the commission paid
affiliate er commission kobe pay
অ্যাফিলিয়েট কমিশন কবে দেন
commission withdraw korbo kivabe
when can i take out my affiliate earnings
minimum payout for affiliates
when do affiliates get paid
when do i get paid as an affiliate
commission kobe pabo affiliate er
how do i get the money from my links
link share kore je taka paisi oita tulbo kivabe
লিংক থেকে যে কমিশন হয়েছে তা কীভাবে পাব
`,
  "selling/start": `
can i open a shop here
how do i list my products on zemora
do you buy second hand things from people
আপনাদের সাইটে দোকান খুলতে চাই
আমার জিনিস বিক্রি করব কীভাবে
সেলার হওয়ার শর্ত কী
apnader site e amar product bikri korbo
seller account khulbo kivabe
seller hote ki lage
amar purano phone ta bechte chai
i make jewellery at home, can i sell it with you
what documents do i need to be a seller
can i auction my old watch here
my application as a seller, how long does it take
ঘরে বানানো জিনিস বিক্রি করতে পারব এখানে
আমার শপ খুলতে কী কী লাগবে
পুরাতন ঘড়ি নিলামে দিতে চাই
ghore banano jinis bikri korbo apnader site e
shop khulte ki ki lagbe
purano ghori nilame dite chai
seller hobo kemne
product upload korbo kivabe seller hisebe
apnara ki purano jinis kinen
trade license chara seller howa jay
how do i become a seller
i want to sell my products on your site
can i sell my old camera
do you buy used phones
সেলার হতে চাই
আমার পণ্য বিক্রি করতে চাই
পুরাতন ক্যামেরা বিক্রি করব
seller hote chai
amar product bikri korte chai
purano camera bikri korbo
seller hote koto din lage approve hote
apnader site e dokan dibo
my mother sews dresses, could she sell them here
i have an old gold watch, would you buy it
can i put my used laptop on your site
আম্মু জামা সেলাই করে, এখানে বিক্রি করতে পারবে?
পুরান ল্যাপটপ আছে একটা, কিনবেন আপনারা?
ammu jama selai kore, ekhane bikri korte parbe
purano laptop ase ekta kinben apnara
amar kache ekta purano ghori ase, bechte chai
amar kache japan er jinis ase, apnader site e dibo
ami notun seller hote chacchi
I want to open a store on your platform
what is the procedure to open a shop on your site
আপনাদের প্ল্যাটফর্মে স্টোর খুলতে চাই
apnader platform e store khulte chai
seller registration er niyom
amar kache ghorir collection ase, bikri kora jabe
amar kache ekta gold er chain ase, apnara kinben?
My mum knits baby clothes, could she sell them with you?
পুরান ল্যাপটপ আছে একটা, নিবেন?
I want to open a store on your platform, what is the procedure
আমার কাছে জাপানি ঘড়ির কালেকশন আছে, আপনাদের সাইটে বিক্রি করা যাবে?
do you buy gold
apnara gold kinen
আপনারা সোনা কেনেন
apnader page e product upload dite chai seller hisebe, niyom ki
how do i upload my products
can i give you my old phone for money
ami amar jinis apnader kache bechte chai
Can I sell my late father's watch through you
i want to sell my grandmother's ring
can you sell my camera for me
amar babar ghori ta bechte chai
বাবার ঘড়িটা বিক্রি করতে চাই
seller account er jonno nid chara hobe?
i have japanese books at home, do you take them
how can i be a seller with you
apnader sathe bebsha korte chai seller hoye
where do i register as a seller
seller registration kothay
সেলার রেজিস্ট্রেশন কোথায়
i make soap at home, may i sell it
ami saban banai, bikri korte parbo
আমি সাবান বানাই, বিক্রি করতে পারব
my old bag for sale, interested
purano bag niben
পুরোনো ব্যাগ নেবেন
is a trade license required to become a seller
could you tell me how to become a seller
may i sell my products on zemora
what is needed to open a shop on your site
how do I become a seller on your site
ami bikreta hote chai, kivabe
I'd like to sell my camera on your auction
i want to sell my handmade bags on your site, how to become seller
আমি কি আমার পুরাতন ক্যামেরা এখানে বিক্রি করতে পারবো?
সেলার হতে কি কি কাগজ লাগে?
do you buy old phones?
seller account approve hote koto din lage
seller hisebe joto khushi product dite parbo?
what do i earn if i sell my old lens through you
i have a used bike, can i put it on your site
can normal people sell here or only shops
i want to get rid of my camera, do you take it
how much money would i get for my watch
আমার ব্যবহার করা ফোনটা আপনাদের মাধ্যমে বেচতে চাই
নিজের জিনিস বিক্রি দিলে কত পাব
amar purano lens ta bechle koto pabo
apnara ki purano jinis kine nen
ghore pore thaka jinis bechte chai
`,
  "selling/fees": `
how much do you take from sellers
বিক্রি করলে আপনারা কত রাখেন
bikri korle koto katben
shop khulte ki taka lage
is it free to open a shop
what do i pay you when i sell something
সেলার হলে মাসে কত টাকা দিতে হয়
দোকান খুলতে খরচ আছে
seller hole mase koto dite hoy
dokan khulte khoroch ase
how much commission do sellers pay
does it cost anything to become a seller
সেলার হতে কত টাকা লাগে
seller hote koto taka lage
seller account khulte taka lage
what do you keep when i sell something for 1000
১০০০ টাকার জিনিস বেচলে আপনারা কত রাখেন
1000 takar jinis bechle apnara koto rakhen
seller der kono monthly charge ase
সেলারদের মাসিক চার্জ আছে
apnara seller der kach theke koto nen
seller der jonno kono monthly charge ase?
does it cost money to sell here
is there a monthly fee for sellers
what does a shop on zemora cost
seller hote taka lage
সেলার হতে টাকা লাগে
free te shop khola jay
listing fee ase
আমি একজন সেলার হতে চাই, কত টাকা লাগে শুরু করতে?
সেলার একাউন্ট খুলতে কি টাকা লাগে?
`,
  "selling/paid": `
when will i get the money for what i sold
বিক্রির টাকা কবে পাব
bikrir taka kobe diben
seller payment koydin por dey
how do sellers receive their money
বিক্রি হলে টাকা কত দিনে পাই
sell er taka koto dine pai
seller ra taka pay kivabe
when do sellers get paid
seller ra kobe taka pay
my bag was sold yesterday, when do i get the money
ব্যাগটা বিক্রি হয়েছে, টাকা কবে পাব
bag ta bikri hoise taka kobe pabo
I sold a bag yesterday, when's the money mine
when do i get paid for what i sell
`,
  "selling/commission": `
How high is the commission?
what is the commission for sellers
what percentage do you take from a sale
how much commission for electronics
কমিশন কত?
সেলারদের কমিশন কত পারসেন্ট
বিক্রি হলে কত কমিশন কাটেন
what is the seller commission
সেলারদের কমিশন কত
shop er commission koto kate
selling e koto commission katen
seller der commission koto
bikri hole koto percent commission
seller der theke koto percent nen
product sell hole koto percent nen
commission rate for cosmetics sellers
how much commission do sellers pay
what do you take from each sale
sell korle commission koto katen
how much do you keep when my thing is sold
bikri hole apnara koto rakhen
বিক্রি হলে আপনাদের কত দিতে হয়
`,
  "seller/message": `
can i ask the seller a question
বিক্রেতাকে প্রশ্ন করব কোথায়
seller er number ta den
seller er sathe jogajog korbo kivabe
i have a question about this product for the shop owner
দোকানদারকে মেসেজ দেব কীভাবে
dokandar ke message dibo kivabe
product niye seller ke jiggesh korbo
can i talk to the seller
সেলারের সাথে কথা বলব
seller er sathe kotha bolbo
i want to ask the shop about this cup
the seller does not answer my question
দোকানের মালিককে এই কাপ নিয়ে প্রশ্ন করতে চাই
dokaner malik ke ei cup niye proshno korte chai
seller uttor dey na amar proshner
ei product er seller er sathe kotha bolte chai
এই পণ্যের বিক্রেতার সাথে কথা বলব
How come the seller of the mug isn't answering my question
ami shop er malik ke ekta proshno korte chai product niye
ami ei product er seller er sathe kotha bolte chai
Can I ask the seller about a lot?
how do i contact the seller
can i write to the seller
seller ke kivabe message dei
সেলারকে কীভাবে মেসেজ দেব
seller er kache proshno ase
i want to ask the seller about the colour
product niye proshno korbo kothay
seller ke message dibo kemne
shop er seller der sathe direct kotha bola jabe?
how can i ask the shop a question
dokandar er sathe kotha bolbo kivabe
how can i contact the seller of this watch
contact the seller
`,
  "auction/how": `
how can i take part in an auction
can you bid for me on yahoo auctions
নিলামে অংশ নিতে চাই
অকশনে কীভাবে বিড দেয়
auction e bid dibo kivabe
yahoo auction theke kinte chai
nilam er niyom ki
minimum koto bid dite hoy
i saw a watch in an auction in japan, how can i get it
how do i place a bid on a lot
নিলাম থেকে ঘড়ি কিনব কীভাবে
বিড কীভাবে দেয়
bid kivabe dey
zem auction e kivabe kine
auction er lot kinte chai
japan er nilame ongsho newa jay
auction jinis ta ki
ami max koto bid dibo
how do i bid
how do i bid on yahoo auctions
how does the auction work
নিলামে বিড কীভাবে করব
ইয়াহু অকশনে বিড দিতে চাই
nilame bid kivabe korbo
yahoo auction e bid dite chai
bid korar niyom
auction theke kivabe kinbo
there is a lot i like, how do i join
i am the highest bidder, what do i have to do
a watch on yahoo auctions ends tonight, can you bid for me
একটা লট পছন্দ হয়েছে, কীভাবে যোগ দেব
আমি সবার উপরে আছি নিলামে
ekta lot pochondo hoise kivabe join korbo
ami sobar upore asi nilame, ekhon
aj raate auction sesh, amar hoye bid diben
dak e ongsho nibo kemne
yahoo auction er item kivabe nibo
ইয়াহু অকশনের আইটেম কীভাবে নেব
নিলামে আমি সবার উপরে আছি, এখন কী করব?
saw a lot I like, how do I get in on it
ডাকে কীভাবে অংশ নেয়
yahoo auction er item kivabe nibo apnader maddhome
How does bidding on Zem Auction work?
Do you bid for me up to my maximum?
can you bid for me on a seat for my bike
apnara ki bid diben amar hoye
আপনারা কি আমার হয়ে বিড দেবেন
i found something on yahoo auctions
yahoo auction e ekta jinis paisi
Is it possible to join the auction from my phone?
mobile diye bid kora jay
মোবাইল দিয়ে বিড করা যায়
what is the minimum bid
minimum bid koto
সর্বনিম্ন বিড কত
sorbonimno koto taka bid
i want to buy from an auction
nilam theke kinbo
নিলাম থেকে কিনব
how do i offer a price
dam kivabe boli nilame
নিলামে দাম কীভাবে বলি
can you win this lot for me
eta amar jonno jite den
এটা আমার জন্য জিতে দেন
what are the rules of the auction
auction er niyom gula
How do I bid on Yahoo auction through you?
নিলামে বিড করব কীভাবে?
auction e kivabe ongsho nibo
auction e bid dite min koto taka lage
bidding start korbo kivabe
ইয়াহু অকশনে বিড দিতে চাই, নিয়মটা বলেন
how do I bid on a yahoo auction item
how many bids can i make at once
koyta lot e bid dite parbo eksathe
`,
  "auction/zem": `
how does bidding on zem auction work
how do i bid on zem auction
where do i enter my bid on a lot
will others see my maximum
do i always pay my maximum bid
জেম অকশনে বিড করব কীভাবে
লটে বিড কোথায় লিখব
আমার সর্বোচ্চ বিড কি অন্যরা দেখতে পাবে
zem auction e bid korbo kivabe
lot e bid kothay likhbo
amar max bid ki onnora dekhte pabe
`,
  "auction/deposit": `
how much deposit do i need for bidding
বিড করতে কত টাকা জামানত লাগে
bid korte koto taka joma dite hoy
bid dite ki age taka lage
why must i pay a deposit before bidding
জামানতের টাকা কত
deposit er amount koto
bid er age koto joma
do i have to pay before i bid
বিড করার আগে টাকা দিতে হয়
bid korar age taka dite hoy
deposit koto lagbe
বিডের ডিপোজিট কত
auction e age taka joma dite hobe
why do i pay before i have won
জেতার আগেই টাকা চান কেন
jetar agei taka chan keno
deposit chara bid dewa jay
bid korte gele security money dite hoy
বিড করতে সিকিউরিটি মানি লাগে
why do you want money before I even bid
bid korte gele ki age security money dite hoy
how much is the deposit
do i need a deposit to bid
deposit koto
ডিপোজিট কত
bid korte deposit lage
বিড করতে ডিপোজিট লাগে
why is there a deposit
deposit koto dite hoy bid korte
বিড করলে কি টাকা আগে দিতে হবে?
নিলামে বিড করলে কি টাকা আগে দিতে হয়?
what is the minimum to take part in an auction
how much money do i need to start bidding
নিলামে অংশ নিতে কমপক্ষে কত টাকা লাগে
বিড করতে শুরুতে কত দিতে হয়
nilam e ongsho nite kompokkhe koto lage
bid korte shurute koto dite hoy
`,
  "auction/lost": `
do i get the deposit back if i don't win
না জিতলে জামানত ফেরত দেন
na jitle taka ferot diben
bid harle ki hobe
somebody bid more than me, what now
i was outbid, do i lose anything
i did not win, where is my deposit
নিলামে হেরে গেলে জামানতের কী হয়
nilame hare gele jamanot er ki hoy
keu beshi bid dile ki hobe
jitte na parle deposit ferot
what happens if i lose the auction
বিড হারলে টাকা ফেরত পাব
bid harle taka ferot pabo
auction e harle deposit ferot dey
নিলামে না জিতলে কী হবে
nilame na jitle ki hobe
somebody went over my bid, do i get the deposit back
what if the price goes over my limit
কেউ আমার উপরে বিড দিয়েছে
keu amar upore bid dise
dam amar limit er upore gele ki hobe
what if the bidding goes over my limit
somebody beat my bid, do I get my deposit
What happens if somebody bids more than I do?
What if somebody bids more than I did?
i lost the bid, when do i see my deposit again
when is the deposit returned
deposit kobe ferot pabo
ডিপোজিট কবে ফেরত পাব
my bid was not enough, what about my deposit
na jitle deposit er ki hobe
the auction is over and i did not win
auction sesh, ami jiti nai, taka
what happens to my deposit if i lose the auction
বিড হেরে গেলে টাকা ফেরত পাব?
auction e here gele taka ferot pabo?
বিড হারলে টাকা ফেরত দেন তো?
is there a fee if i lose
do i pay anything when i don't win
হারলে কি কোনো চার্জ কাটে
harle ki kono charge kate
`,
  "auction/won": `
i won, what is the next step
জিতলে কত দিনে টাকা দেব
bid jitsi ekhon ki korbo
jitle payment kobe
i have won the lot, how do i pay
নিলাম জেতার পর টাকা দেব কীভাবে
nilam jetar por taka dibo kivabe
ami lot ta jitsi
how many days do i have to pay for my lot
i won an auction, what now
when do i pay after winning
নিলামে জিতেছি
নিলামে জিতলে কবে টাকা দিতে হয়
nilame jitsi ekhon ki
auction jitle koto diner moddhe taka
bid jitle taka kokhon dibo
how long do i have to pay after i win
great, i won the watch in the auction, what now
i won but i can only pay next week
ঘড়িটা নিলামে পেয়েছি, এবার কী করব
ghori ta nilame paisi ebar ki korbo
jitsi, kintu taka porer soptahe dibo
auction er jinis jitechi kothay taka dibo
অকশন জিতেছি, পেমেন্ট কোথায় করব
auction jitsi payment kothay korbo
bid jitsi, taka ekhon nai, 10 din por dile hobe?
yay I got the watch in the auction! now what
When do I pay for a lot that I won on Zem Auction?
When do I pay after winning a Yahoo! auction?
i won an auction, how long do i have to pay
নিলামে জিতেছি, এখন কী করব?
অকশনের জিনিস জিতলে তারপর কি করতে হবে?
what happens if i dont pay after winning
bid e jitar por koto din er moddhe taka dite hobe
নিলামে জিতলে কতদিনের মধ্যে টাকা দিতে হবে?
jitar por message pai nai, ekhon ki korbo
নিলাম জিতেছি কিন্তু কোনো খবর পাইনি
i won a lot, what happens next
`,
  "auction/cancel": `
can i take my bid back
i made a wrong bid
বিড বাতিল করা যায়
ভুল বিড দিয়ে ফেলেছি
bid cancel korbo kivabe
jitar por na nile ki hobe
jite gesi kintu nibo na
i bid too much by accident, can you delete it
i won but i can't pay
জেতার পর না নিলে জরিমানা আছে
vule beshi bid diye disi
jetar por na nile jorimana ase
bid ferot newa jay
can i cancel a bid
বিড ক্যান্সেল করা যাবে
bid cancel kora jabe
i won but don't want it
jitsi kintu nite chai na
i typed one zero too many in my bid
বিডে একটা শূন্য বেশি দিয়েছি
bid e ekta zero beshi disi
bid ta uthay nite chai
vul kore bid e click pore gese
ভুল করে বিডে চাপ পড়ে গেছে
oops I typed one zero too many in my bid
vul kore bid e click pore gese, ki kora jay
Can I cancel a lot that I won on Zem Auction?
Can I change my mind after winning?
Can I take back a bid?
i won the auction but dont want it anymore
bid korar por batil kora jay?
can i take my bid back once it is placed
i clicked bid by accident, undo it please
বিড দিয়ে ফেলেছি, তুলে নেওয়া যাবে?
bid ta cancel korte chai, vul hoise
ekbar bid dile ar felano jay na?
i do not want the lot any more
বিড ফেরত নেওয়ার নিয়ম আছে
`,
  "auction/end": `
what time does the auction close
নিলাম শেষ হবে কখন
auction kokhon sesh hoy
bid er time koto khon thake
how much time is left in auctions
is the end time in japan time or bangladesh time
নিলাম কতক্ষণ চলে
nilam koto khon chole
japan time naki bangladesh time e sesh
when does the auction end
নিলাম কখন শেষ হবে
auction kokhon sesh hobe
until what time can i bid
কয়টা পর্যন্ত বিড দেওয়া যাবে
koyta porjonto bid dewa jabe
lot ta kobe sesh
When do the auctions end in Bangladesh time?
when is the auction over
how long does the lot stay open
auction sesh koytay
অকশন শেষ কয়টায়
koto somoy baki ase auction er
last time for bidding
when does the auction for the watch finish
`,
  "auction/step": `
How much higher does the next bid have to be?
how much higher must the next bid be
what is the smallest step for a bid
পরের বিড কত বেশি হতে হবে?
আগের বিডের চেয়ে কত বেশি দিতে হয়
porer bid koto beshi dite hobe
minimum koto taka baray bid dite hoy
can i raise the bid by 10 taka
by how much do i have to raise the bid
minimum bid increment
bid er increment koto
next bid koto dite hobe
এক বিডে কত টাকা বাড়াতে হয়
koto taka kore bid bare
`,
  "auction/difference": `
What is Zem Auction?
What is Zem Bid?
what is the difference between zem auction and zem bid
জেম অকশন কী
জেম বিড কী
Zem Bid কী?
Zem Auction কী?
zem auction ki
zem bid ki
zem bid ar zem auction er parthokko ki
জেম বিড আর জেম অকশনের পার্থক্য কী
explain zem bid to me
`,
  "auction/coupon": `
Can I use a coupon in an auction?
নিলামে কুপন ব্যবহার করা যায়?
auction e coupon use kora jabe
does my discount code work for a bid
can i use my voucher for a lot
nilame ki coupon chole
does the coupon work in auctions
অকশনে কুপন চলবে
bid e discount code use hoy
promo code auction e dewa jabe
`,
  "auction/winning": `
নিলামে সর্বোচ্চ বিড দিয়েছি, এখন কি আমি জিতলাম?
i am the highest bidder, did i win
did i win the auction
ami ki jitsi
আমি কি জিতেছি
am i winning
ami ki ekhon top bidder
how do i know if i won
jitsi kina bujhbo kivabe
জিতেছি কিনা বুঝব কীভাবে
will you tell me when i win
someone bid more than me, can i bid again
আমার চেয়ে বেশি বিড পড়েছে, আবার দিতে পারব?
ekjon amar theke beshi bid korse, abar dite parbo?
what if somebody offers more than i do
another person went above my bid
somebody is ahead of me in the auction
আমার চেয়ে বেশি কেউ বললে কী হবে
অন্য কেউ আমার উপরে বিড দিয়েছে
amar theke beshi keu dile ki hobe
onno keu amar upore bid dise
`,
  "auction/unpaid": `
বিড করার পর টাকা না দিলে কী হয়?
What if the winner does not pay?
what happens if i do not pay after winning
jitar por taka na dile ki hobe
জেতার পর টাকা না দিলে কী হবে
bid kore taka na dile ki hoy
is there a penalty if i don't pay for my bid
what if i cannot pay for the lot
bid jitechi kintu taka nai
what if i win and do not take it
jite jodi na kini tahole ki hobe
জেতার পর না নিলে কি জরিমানা আছে
is there a fine if i don't pay for what i won
jite gele nite baddho naki
can i refuse it after winning
`,
  "account/need": `
do i have to register to buy
how do i sign up
অ্যাকাউন্ট ছাড়া কেনা যায়
রেজিস্ট্রেশন করব কীভাবে
account khulbo kivabe
account na khule order kora jabe
is signing up free
can i order as a guest
how do i create a profile
একাউন্ট খুলব কীভাবে
অ্যাকাউন্ট না খুলে অর্ডার হবে
guest hisebe order kora jay
id khulte ki lage
sign up korbo kemne
do i need an account
account lagbe ki
অ্যাকাউন্ট লাগবে
must i sign up just for one pen
একটা কলম কিনতেও আইডি খুলতে হবে?
ekta kolom kinte o id khulte hobe
account chara order dite parbo
অ্যাকাউন্ট ছাড়া কি অর্ডার করা যাবে না
account na thakle ki order hobe na
do I really have to sign up just to buy a pen
ami ki account chara order dite parbo na?
অ্যাকাউন্ট খুলতে টাকা লাগে?
`,
  "account/password": `
i can't remember my password
পাসওয়ার্ড মনে নেই
password vule gesi
password change korbo kivabe
i want to reset my password
how do i get back into my account
আইডিতে ঢুকতে পারছি না পাসওয়ার্ড ভুলে
id te dhukte parchi na password mone nai
password reset korbo
forgot my password
পাসওয়ার্ড ভুলে গেছি
password vule gechi login hocche na
it does not accept my password any more
পাসওয়ার্ড নিচ্ছে না, মনে হয় ভুলে গেছি
password nicche na mone hoy vule gesi
password ta bhul dekhacche
পাসওয়ার্ড ভুল দেখাচ্ছে
it won't take my password any more, I think I forgot it
ami login korte parchi na, password ta bhul dekhacche
আমার পাসওয়ার্ড কাজ করছে না
my password does not work
password kaj kore na
পাসওয়ার্ড নিচ্ছে না
forgot my pasword cant login
which email did i register with
kon email diye account khulsi mone nai
কোন ইমেইল দিয়ে খুলেছিলাম ভুলে গেছি
`,
  "account/delete": `
please remove my account and data
আমার আইডি মুছে দিন
amar account muche den
account bondho korte chai
i no longer want an account here
আমার সব তথ্য মুছে দেন
amar sob tottho delete koren
id delete korbo kemne
please erase everything you know about me
আমার সম্পর্কে যা আছে সব মুছে ফেলেন
amar shomporke ja ase sob muche felen
please wipe everything you have about me
delete my account
i want to delete my account
how can i remove my data
amar id delete kore den
আমার আইডি ডিলিট করে দেন
account ta muche felte chai
অ্যাকাউন্টটা মুছে ফেলতে চাই
how do i delete my account
account delete korte chai
`,
  "account/details": `
how do i change my name or email
how do i log out
আমার নাম বদলাব কীভাবে
প্রোফাইলের ইমেইল পরিবর্তন
email change korbo kivabe
logout kivabe kore
profile er nam vul ase
where do i save my address
how can i turn off your emails
my name is spelled wrong in my profile
প্রোফাইলে নম্বর বদলাব কীভাবে
লগ আউট করব কীভাবে
profile e number change korbo
account er email bodlabo
where are my account settings
how do i change my email address
amar email change korbo kivabe
profile edit
ইমেইল বদলাতে চাই
i married, how do i change my last name
বিয়ের পর নাম বদলেছি, প্রোফাইলে কীভাবে বদলাব
nam bodlaisi, profile e kivabe change korbo
I got married, how do I change my surname here
change my email
change my phone number in my account
update my profile
amar nam change korbo
আমার নাম চেঞ্জ করব
account er number bodlabo
অ্যাকাউন্টের নম্বর বদলাব
apnader website theke ki vabe logout kore
how can i sign out of your website
website theke logout hobo kivabe
সাইট থেকে বের হব কীভাবে
profile picture change korbo
প্রোফাইল ছবি বদলাব কীভাবে
account theke kivabe logout korbo
how do i change my email
my name is misspelt, where do i correct it
there is a typo in my name
নামের বানান ঠিক করব কোথায়
প্রোফাইলে নামটা ভুল লেখা
namer banan thik korbo kothay
profile e nam ta vul lekha
i signed up with a wrong email
my email has a typo, how do i fix it
i have a new email address
i want to use another phone number in my profile
ইমেইল ভুল দিয়ে অ্যাকাউন্ট খুলেছি
নতুন ইমেইল দিতে চাই অ্যাকাউন্টে
আমার সেভ করা ঠিকানাগুলো কোথায়
email vul diye account khulchi
account e notun email dite chai
amar save kora thikana gula koi
profile e onno number dite chai
`,
  "account/emails": `
how do i stop your offers by email
too many promotional emails from you
unsubscribe me from the newsletter
i get your ads every day, turn them off
অফারের ইমেইল আর চাই না
প্রতিদিন মেইল আসে, বন্ধ করব কীভাবে
নিউজলেটার বন্ধ করতে চাই
offer er email ar chai na
protidin mail ashe, bondho korbo kemne
newsletter bondho korte chai
`,
  "account/devices": `
can i see my orders on another phone
i have a new phone, how do i get my orders back
can i use the same account on my laptop
can my wife and i share one account
নতুন ফোনে আমার অর্ডারগুলো দেখব কীভাবে
একই অ্যাকাউন্ট দুই ফোনে চলবে?
কম্পিউটার থেকেও ঢোকা যাবে?
notun phone e amar order gula dekhbo kivabe
eki account dui phone e cholbe
computer theke o dhoka jabe
`,
  "account/language": `
can i use the site in bengali
সাইট বাংলায় দেখব কীভাবে
banglay kore den
english bujhi na
can you speak bangla
how do i switch to english
বাংলায় বলেন
বাংলায় লেখেন প্লিজ
bangla te bolen
bangla te kotha bolen
site ta bangla korbo kivabe
english e dekhbo kivabe
ইংরেজি বুঝি না
আমি ইংরেজি পড়তে পারি না
english porte pari na
ingreji bujhi na
সাইটটা বাংলায় চাই
বাংলায় লিখুন
can i read this in bangla
make the page bengali please
i want english instead of bangla
where is the language button
পেজটা ইংরেজি হয়ে গেছে, বাংলা করব কীভাবে
ভাষা বদলানোর বোতাম কোথায়
বাংলায় দেখতে চাই ওয়েবসাইটটা
bangla korbo kivabe site ta
language change er button koi
puro site bangla te dekhte chai
`,
  "invoice/how": `
i need a receipt for my company
ভাউচার বা মেমো পাব
বিলের কপি লাগবে
memo diben
bill er copy lagbe
vat invoice dorkar
can you send me the bill by email
where do i download the memo
ইনভয়েস ডাউনলোড করব কোথা থেকে
ক্যাশ মেমো দেন
invoice download korbo kotha theke
cash memo lagbe
office er jonno bill dorkar
money receipt diben
can i get an invoice
i need an invoice for my office
ইনভয়েস লাগবে
রশিদ দেবেন
invoice lagbe
invoice diben to
roshid diben
ভ্যাট চালান দেবেন
receipt kothay pabo
my boss wants a paper for the accounts
অফিসে জমা দেওয়ার জন্য কাগজ লাগবে
office e joma dewar jonno kagoj lagbe
company r name e bill lagbe
vat challan diben
কোম্পানির নামে ইনভয়েস হবে
Kindly provide money receipt for office reimbursement
মানি রিসিট লাগবে অফিসের জন্য
money receipt ta mail e diben
company r name e VAT challan lagbe
Do I get receipts and invoices?
ভ্যাট চালানসহ বিল দিতে পারবেন?
vat challan soho bill diben
ভ্যাট চালান লাগবে
can you give a vat invoice
can you send the invoice again, i lost it
invoice ta abar pathaben? harai felsi
ইনভয়েসটা হারিয়ে ফেলেছি, আবার দেবেন
i need the bill for warranty
where is the invoice of my last order
bill ta kothay pabo
বিলটা কোথায় পাব
can i print the invoice
invoice print korbo kivabe
ইনভয়েস পাব কীভাবে?
could I get a bill with my company name
where can i see my invoice
ইনভয়েস লাগবে অফিসের জন্য
ইনভয়েস বা রশিদ পাবো কিভাবে?
invoice lagbe office e joma dibo
i need the bills of everything i bought
sob gular memo ekshathe lagbe
`,
  "review/write": `
how do i rate a product
where can i leave feedback
রিভিউ দেব কীভাবে
পণ্যের রেটিং দিতে চাই
review kothay likhbo
review dile ki kichu pabo
rating dibo kivabe
i am happy with the product, where can i say so
how many stars can i give
ভালো রিভিউ দিতে চাই
valo review dite chai
review te chobi dewa jay
feedback dibo kothay
how can i write a review
রিভিউ লিখতে চাই
review likhte chai
where can i say that i am happy
the seller was kind, i want to give five stars
ভালো লেগেছে, কোথায় লিখব
valo lagse, kothay likhbo
seller ke 5 star dite chai
i'd like to leave some stars for the seller
where do I say how happy I am
রিভিউ দিলে কি কিছু পাওয়া যায়?
রিভিউ কোথায় লিখবো?
`,
  "review/read": `
what do other customers say about you
কাস্টমারদের রিভিউ কোথায় দেখব
apnader review kothay dekhbo
kono customer er feedback dekhan
ager customer ra ki bole
do you have ratings from buyers
are there any reviews of your service
আগে যারা কিনেছে তারা কী বলে
jara kinse tara ki bole
review dekhan
apnader rating koto
did anybody buy from you and like it
কেউ কি আগে কিনেছে, তারা খুশি?
keu ki age kinse, tara khushi
customer review ase apnader
কাস্টমার রিভিউ দেখতে চাই
is there anybody who bought from you and liked it
apnader kono customer review ase? dekhte chai
Where can I read what people say about you?
where can i read reviews
manush apnader niye ki bole kothay porbo
ভাই আপনাদের তো অনেক রিভিউ দেখলাম, কোনটা সত্যি?
apnader page er review gula ki sotti
show me reviews
do you have customer reviews
any feedback from other buyers
apnader customer ra ki bole
আপনাদের রিভিউ দেখতে চাই
kono review ase naki
where are your ratings
can i see photos from customers
onno customer der review dekhan
are your reviews real
what is your rating
customer feedback kothay pabo
`,
  "gift/wrap": `
can you wrap it as a present
can you add a birthday card
গিফট প্যাক করে দেবেন
উপহারের সাথে কার্ড দেওয়া যাবে
gift wrap kore dite parben
sathe ekta card likhe diben
it is for my wife's birthday, can it look nice
বার্থডে গিফট হিসেবে সুন্দর করে প্যাক করবেন
birthday gift hisebe sundor kore pack korben
sathe ekta chirkut diben
gift box e dite parben
ribbon diye pack kore den
could you make it look nice, it is a present
সুন্দর করে মুড়িয়ে দেবেন, উপহার দেব
sundor kore muriye diben upohar dibo
birthday er jonno wrapping kore diben
র‍্যাপিং করে দেবেন
could you make it pretty, it's a present
birthday er jonno wrapping kore diben please
can you gift wrap it
do you do gift packing
gift packing hobe
গিফট প্যাকিং হবে
please pack it nicely
ektu sundor kore pack kore diyen
card e kichu likhe diben
gift wrap kore diben?
can you write a birthday card with it
take the price tag off please, it is a surprise
dam er kagoj ta sorai diyen, gift dibo
বক্সে যেন দাম লেখা না থাকে
can you put a card inside with my words
`,
  "company/contact": `
what is your whatsapp number
do you have an email address
facebook page link please
আপনাদের নম্বরটা দিন
ইমেইল অ্যাড্রেস কী
whatsapp number ta den
fb page er link den
kothay jogajog korbo
how can i reach you by phone
do you have instagram
can i email you
হোয়াটসঅ্যাপ আছে আপনাদের
আপনাদের সাথে যোগাযোগের উপায় কী
ফেসবুক পেজের নাম কী
imo number ase
apnader mobile number koto
page er nam ki fb te
whatsapp e knock dibo kothay
email address den
phone number please
can i have your phone number
how do i contact you
আপনাদের ফোন নম্বর কত
ফেসবুক পেজের লিংক দিন
phone number den apnader
contact number koto
facebook page ase apnader
what is your website address
ওয়েবসাইটের লিংক দেন
website er link den
hotline number ase
which number can i ring
কোন নম্বরে কল দেব আপনাদের
kon number e call dibo apnader
whatsapp number ta ektu diben
হোয়াটসঅ্যাপ নম্বরটা দিবেন
apnader sathe call e kotha bolar number
what number can I ring
apnader whatsapp number ta ektu diben
give me your number
number ta den
নম্বরটা দেন
do you have a facebook page
can you give me the phone number of your office
office er phone number den
অফিসের ফোন নম্বর দেন
may i have your contact number
what is the number of your customer care
customer care number koto
কাস্টমার কেয়ার নম্বর কত
could you share your whatsapp number
how can i call you
is there a number i can call
kon number e phone korbo
কোন নম্বরে ফোন করব
your email please
apnader messenger link den
how do i contact zemora
can i reach you on whatsapp
আপনাদের কি ফেসবুক পেজ আছে?
whats your phone number and when are you open
আপনাদের ফোন নাম্বারটা দেন
`,
  "company/who": `
what does zemora do
tell me about your company
what is this site
আপনারা কী করেন
আপনাদের কাজটা কী
এটা কিসের পেজ
apnara ki koren
eta kiser page
zemora ki
who are you people
what kind of business is this
is this a shop or what
can you explain what you offer
আপনারা কি অনলাইন শপ
আপনাদের সার্ভিস কী কী
এটা কী ধরনের ওয়েবসাইট
apnara ki online shop
ki ki service den
eita ki dhoroner website
apnader business ta ki niye
can you tell me what you do
আপনাদের পরিচয়টা দেন
apnara asole kara
apnader porichoy ta den
apnara ashole ki ki koren
page ta ki niye
ekta kotha bolen to, apnara asole kara?
remind me, what is it you guys do
what is zemora
what do you do exactly
can you introduce your company
who are you
জেমোরা কী
আপনারা কারা
apnara kara
zemora ta ki jinis
zemora company somporke bolen
what service do you provide
আপনারা কী সার্ভিস দেন
are you an import company
tell me more about zemora
`,
  "company/licence": `
are you a registered company
show me your trade licence
who owns zemora
আপনাদের কোম্পানি কি রেজিস্টার্ড
ট্রেড লাইসেন্স নম্বর কত
কোম্পানির মালিক কে
trade license ase apnader
company ta ki registered
malik ke apnader
are you an official business in bangladesh
do you have papers for the company
since when does your company exist
is it a japanese company
আপনাদের বৈধ কাগজপত্র আছে
কবে থেকে ব্যবসা করেন
এটা কি জাপানি কোম্পানি
boidho company to
koto din dhore business koren
eta ki japani company
company r kagojpotro ase
is your company registered
do you have a trade licence
আপনারা কি নিবন্ধিত প্রতিষ্ঠান
apnara ki registered company
government approved naki
do you pay tax in bangladesh as a company
আপনাদের ব্যবসা কি বৈধ
apnader bebsha ki boidho
apnader e-cab membership ase
ই-ক্যাব মেম্বার আপনারা
BIN number ase apnader
do you pay tax in bangladesh, are you registered
apnader ki e-cab membership ase
are you legal
is zemora registered in bangladesh
do you have a bin certificate
company r registration ase
কোম্পানির রেজিস্ট্রেশন আছে
apnara ki legal
trade license number den
who is the owner of this company
company ta kar
কোম্পানিটা কার
is it a bangladeshi company
আপনারা কি সরকারি নিবন্ধিত?
আপনাদের কি ট্রেড লাইসেন্স আছে?
who is the owner of zemora
zemora r malik ke
এর মালিক কে
`,
  "company/office": `
where are you located
can i come and see the products in person
do you have a shop i can visit
which area is your office in
আপনাদের অফিস কোন জায়গায়
সরাসরি গিয়ে দেখা যাবে
শোরুম আছে কোথাও
office kon jaygay
apnader kono branch ase
dokan ta kothay bolen
showroom kothay
what is your address in dhaka
is there a showroom in chittagong
can i visit your store
how do i get to your office
আপনারা ঢাকার কোথায় আছেন
দোকানে এসে কিনতে পারব
চট্টগ্রামে শাখা আছে
লোকেশন দিন
location ta den
dhakar kothay apnara
dokane ese kinte parbo
chittagong e shop ase naki
uttara te apnader office
apnader thikana ta bolen
kothay gele jinis dekhte parbo
where is your office
where is your shop
do you have a physical store
can i pick things up in your showroom
আপনাদের ঠিকানা কোথায়
আপনাদের দোকান কোথায়
আপনাদের শোরুম আছে
apnader office kothay
apnader dokan kothay
apnader showroom ase
sylhet e kono branch ase
physical shop ase apnader
office e ki jawa jabe
could i see the things with my own eyes somewhere
নিজের চোখে দেখে কেনা যাবে কোথাও
nijer chokhe dekhe kena jabe kothao
apnader okhane ashte chai, kothay
Kindly share your office location
outlet ase jekhane giye dekhte parbo
আউটলেট আছে কোথাও
google map location ta den
ami ki eshe jinis dekhte parbo
apu apnader kono outlet ase jekhane giye dekhte parbo
Where is the Dhaka office?
where is your office located
do you have a showroom
is there a shop where i can see the goods
can i visit you
which road is your office
office address please
apnader office er address
অফিসের ঠিকানা দেন
dokan ase naki shudhu online
দোকান আছে নাকি শুধু অনলাইন
can i see the product in real before buying
samne theke dekhe kinte chai
সামনে থেকে দেখে কিনতে চাই
do you have a branch in sylhet
khulna branch ase
map er link den
what is your office time and where do i come
where do i come
kothay ashbo
কোথায় আসব
can i come today to your office
ajke office e ashte pari
tell me how to find you
which floor is your office
gulshan e apnader kono dokan ase?
গুলশানে আপনাদের দোকান আছে?
mirpur e shop ase
do you have a shop in dhanmondi
banani te kono outlet ase
বসুন্ধরায় শোরুম আছে
jamuna future park e dokan ase apnader
is your shop in new market
can i meet you
dekha kora jabe
দেখা করা যাবে
where can i find you
apnader kothay pabo
আপনাদের কোথায় পাব
what street are you on
kon road e apnara
is there a place to see the watches
how far is your office from mirpur
mirpur 10 theke apnader office koto dur
মিরপুর থেকে আপনাদের অফিস কত দূর
how do i go to your office
apnader office e kivabe jabo
আপনাদের অফিসে কীভাবে যাব
is your office near the metro
is your office in dhaka
can you tell me your address
could you tell me where your shop is
is it possible to visit your office
may i come to your office
where's your office? can I pick up my order there
apnader office kothay? giye nite parbo?
আপনাদের দোকান কোথায়? গিয়ে দেখা যাবে?
apnader office ta kothay
আপনাদের ঠিকানা কী?
apnader shop ta kothay? showroom ache?
vai apnader showroom e giye dekha jabe?
kono physical shop ache?
is there a store in Dhaka i can visit to see products
do you have any branch in Sylhet
can i walk into your store somewhere
do you have a physical shop in banani
is there a counter where i can see the goods
which floor is your office on
i am in uttara now, where exactly are you
আপনাদের দোকান কি ধানমন্ডিতে আছে
সামনাসামনি দেখে কেনার জায়গা আছে?
showroom e giye dekhte chai
dokan ta kon jaygay, giye dekhbo
mirpur e kono branch ase
`,
  "company/hours": `
when do you open
are you open on holidays
what are your working hours
until what time can i call
কয়টা থেকে কয়টা পর্যন্ত খোলা
আজকে কি খোলা আছে
ছুটির দিনে অফিস খোলা থাকে
koyta porjonto khola thake
aj ki khola
office time koyta theke koyta
friday te office khola
what time do you close
is anyone there at night
are you working today
do you work on sunday
অফিস কয়টায় খোলে
রাতে কি আপনাদের পাওয়া যাবে
আজ কয়টা পর্যন্ত আছেন
office koytay khole
raate ki reply pabo
koyta porjonto thaken
shonibar khola
eid er chutite khola thakbe
are you open on friday
when can i come to the office
শুক্রবার খোলা
অফিস টাইম কত
friday khola naki bondho
office time ki
koytay bondho hoy
will somebody answer me tonight
শুক্রবার সকালে কেউ থাকে?
shukrobar sokale keu thake
raat 11 tay message dile reply pabo
আপনাদের অফিস কয়টা পর্যন্ত খোলা থাকে
office koyta porjonto khola apu
anyone working on Friday mornings?
আপনাদের অফিস কয়টা পর্যন্ত খোলা থাকে আপু
Are you open during Durga Puja?
puja r chutite khola thakben
ঈদের ছুটিতে অফিস খোলা?
at what time can i come
koytay ashle paba
are you there on saturday
what time is the office open
kokhon ashbo office e
কখন আসব অফিসে
do you answer at night
when can i reach you
kokhon pawa jabe apnader
কখন পাওয়া যাবে আপনাদের
are you closed now
ekhon ki bondho
এখন কি বন্ধ
do you answer messages at night
আপনারা কি রাতেও মেসেজের উত্তর দেন?
raate message korle uttor paba
when do you answer messages
how fast do you reply
koto khone reply den
কতক্ষণে রিপ্লাই দেন
could you tell me your office hours
what are your opening hours
are you available on friday
অফিস কখন খোলা থাকে?
what time do you open on friday
shukrobar khola thake?
are you open now?
শুক্রবার কি খোলা থাকে?
are you closed on fridays
raat 11 tay ki keu thake
ফোন করলে কয়টায় পাব
`,
  "company/app": `
is there a mobile app
how do i install your app
অ্যাপ ডাউনলোড করব কীভাবে
প্লে স্টোরে আপনাদের অ্যাপ নেই
apps ase apnader
app namabo kivabe
iphone e app pawa jabe
can i order with an app
where is the app for iphone
মোবাইলে অ্যাপ দিয়ে অর্ডার করা যায়
আইফোনের জন্য অ্যাপ আছে
app er link den
android app ase ki
app er nam ki
how do i get notifications on my phone
is there something i can install
ফোনে নামানোর মতো কিছু আছে?
phone e namanor moto kichu ase
is there something for my iphone
How do I turn on notifications on my phone or computer?
do you have an app
is your app on the play store
app download link
apnader ki app ase
আপনাদের অ্যাপ আছে
play store e ki name
ios app ase
how can i install zemora
tomader app ache? play store e pai na
আপনাদের মোবাইল অ্যাপ আছে কি?
`,
  "company/real-message": `
someone called and asked for my pin, is it you
i got an sms from zemora, is it real
একজন ফোন করে ওটিপি চাইল
এই মেসেজটা কি আপনাদের পাঠানো
ekjon call diye pin chailo apnara naki
zemora theke sms ashche eta ki real
a man says he is from zemora and wants money
is this number really yours
is this facebook page yours
একজন নিজেকে জেমোরার লোক বলে টাকা চাচ্ছে
এই পেজটা কি আপনাদের
ekjon bolche se zemorar lok taka chacche
ei number ta ki apnader
oi facebook page ta ki original apnader
someone asked for a code that i got by sms
i got a text that asks for money in your name
customs called me and wants money, is that real
আপনাদের নামে একটা মেসেজ এসেছে টাকা চেয়ে
কাস্টমসের লোক ফোন দিয়ে টাকা চাচ্ছে
apnader name e ekta sms ashche taka cheye
customs er lok phone diye taka chacche
ekta sms ashse zemora name e, taka chay, eta ki apnara
is this your official number
did you send me this email
someone says i won a prize from zemora
apnara ki amake call disilen
আপনারা কি আমাকে কল দিয়েছিলেন
ekta link pathaise apnader name e, click korbo
a caller wanted my bkash pin
bkash pin chacche ekjon, apnara naki
is it true that i won a lottery from you
ei number theke call ashche 017xxxx, bole lottery jitsi, apnara?
lottery jitsi bole call dise
লটারি জিতেছি বলে কল দিয়েছে
a man called and said he is from your office
there is another facebook page with your name, is it yours
somebody called me and asked for an otp, was that you
একজন ফোন করে টাকা চাইল, উনি কি আপনাদের লোক
ei page ta ki apnader original page
keu apnader nam diye taka chaitese
which facebook page is the real one
আপনাদের নামে নকল পেজ আছে নাকি
ei nambar theke call ashse, apnader naki
is the page with 2 thousand likes yours
`,
  "company/data": `
is my data safe with you
what do you do with my nid
do you share my phone number with others
আমার তথ্য কি নিরাপদ
এনআইডি দিলে সমস্যা হবে না তো
amar number ki onno kauke den
nid dile ki safe
amar tottho ki gopon thakbe
who can see my address
do you sell my information
why do you need my national id
আমার ছবি আর নম্বর কি অন্য কেউ দেখবে
এনআইডি কেন লাগবে
nid keno lage
amar information ki onno keu dekhte parbe
privacy policy ki
will you keep my nid safe
is it safe to give you my phone number
amar nid er chobi diye ki korben
আমার নম্বর কাউকে দেবেন না তো
what happens with the copy of my passport
আমার এনআইডি দিয়ে কী করেন
amar nid diye ki koren
apnara amar nid diye ki koren
is my personal information safe
do you give my data to others
why do i have to give my phone number
amar personal information safe to
আমার ব্যক্তিগত তথ্য নিরাপদ থাকবে
where is your privacy policy
passport er copy ki nirapod
nid er chobi keno chan
এনআইডি কার্ডের ছবি দেওয়া কি নিরাপদ
what do you do with my address and number
can others see my orders
Do you need my passport copy for the order?
order er jonno ki passport lage
do i have to show my nid to buy
nid chara order kora jabe
অর্ডার করতে এনআইডি লাগে?
do you keep my nid safe?
`,
  "company/assistant": `
are you a robot
are you a human or a computer
what is your name
who am i talking to
what can you do for me
আপনি কি রোবট
আপনার নাম কী
আপনি কি মানুষ
apni ki robot
apnar nam ki
tumi ke
apni ki manush naki ai
আপনারা কি মানুষ নাকি কম্পিউটার উত্তর দিচ্ছে?
manush reply dicche naki computer
is this an automatic reply
ami ki manush er sathe kotha bolchi
are you a human?
are you human
are you real
is this a bot
who is replying to me
am i talking to a machine
তুমি কি রোবট
আপনি কে
tumi robot naki
apni ke bolchen
ke reply dicchen
ai naki manush
আপনার সাথে কে কথা বলছে
what is zemu
zemu ke
`,
  "company/japan": `
apnader ki nijer warehouse ase japan e
do you have an office in japan
do you have your own warehouse in japan
আপনাদের জাপানে অফিস আছে?
japan e apnader lok ase
who buys the things in japan
জাপানে আপনাদের গুদাম আছে
japan e ke kine dey
do your people live in japan
japan er thikana ta den
where is your warehouse
where in japan are you
do you have staff in tokyo
is there somebody in japan who checks my things
জাপানে আপনাদের কেউ আছে
জাপান অফিসের ঠিকানা কী
japan office kothay
japan e apnader team ase
apnara ki japan theke chalan
who packs the parcel in japan
do you have a store in japan
`,
  "site/feature": `
site ta te dark mode ase?
is there a dark mode
can i change the font size
dark theme ase
can i save a product for later
wishlist kothay
উইশলিস্ট কোথায়
can i sort by price
dam onujayi sajano jay
how do i search by picture
`,
  "other/service": `
do you translate documents
can you get me a japanese visa
do you give loans
do you teach japanese
জাপানে পড়তে যেতে সাহায্য করেন
বিমানের টিকেট দেন
ইয়েন কেনা যাবে আপনাদের কাছে
visa kore den
japanese bhasha shikhan
loan den naki
plane ticket katen
can you change yen into taka
hotel booking den
can you help me study in japan
do you offer house cleaning
do you sell train passes for japan
can you send money to japan for me
i need a translator
do you book hotels
জাপানে টাকা পাঠাতে চাই
জাপানে যাওয়ার ভিসা লাগবে
জাপানি ভাষা শেখান
জাপানে চাকরি দিতে পারবেন
japan e taka pathate chai
japan jawar visa lagbe
sim card den japan er
tour package ase
japan e porte jete chai help korben
insurance koren
mobile recharge kora jay
gari vara den
do you deliver restaurant food
do you book flights
do you arrange visas
do you exchange yen
ভিসা করে দেন
ফ্লাইটের টিকেট দেন
ইয়েন কিনতে চাই
visa processing koren
flight ticket diben
yen kinte chai
japan e job dite parben
can you help me move to japan
student visa niye help lagbe
apnara ki money transfer koren
i need a letter from my japanese boss translated
do you organise trips to kyoto
can you send flowers to somebody in tokyo
can you help with admission at a japanese university
জাপানে ভর্তির ব্যাপারে সাহায্য লাগবে
জাপান ঘুরতে যাব, প্যাকেজ আছে?
বাসা পরিষ্কার করে দেন
japan e vorti r bepare help lagbe
japan ghurte jabo package ase
basa poriskar koren apnara
japan e taka pathano jay apnader diye
ami japani vasha shikhte chai
japan er visa invitation letter den
জাপানের ইনভাইটেশন লেটার দেন
Do you provide courier service for my own goods inside Bangladesh
manpower visa te lok pathan japan e
japan e job visa hobe
amar nijer parcel dhaka theke ctg pathano jabe apnader diye
do you also do tours in kyoto
I need someone to translate a letter from my Japanese boss
japan er university te admission er help koren?
vai apnara ki japan er visa invitation letter den
Do you provide courier service from Dhaka to Chittagong for my own goods
can you get me a visa for japan
do you sell plane tickets
can you help me find a job in japan
do you change money
can you translate for me
do you offer travel packages
i want to study in japan, can you help
do you rent cars
can you send my own parcel to japan
do you make websites
can you book a hotel in tokyo for me
japan e jete chai, help korben
জাপানে যেতে চাই, সাহায্য করবেন
japan er visa hobe
জাপানের ভিসা হবে
taka japan e pathate parben
japanese course ase
জাপানি ভাষার কোর্স আছে
japan e basa vara korte help korben
marriage media naki apnara
doctor dekhano jay
rent e camera den
do you rent out cameras
can you give me the number of a good doctor
amake ekjon valo doctor er number diben
do you endorse dollars
ডলার এনডোর্স করে দেন?
dollar endorse koren
can you find me a house
basa khuje diben
do you repair roads
can you lend me money
amake kichu taka dhar diben
আমাকে কিছু টাকা ধার দেবেন
passport kore diben
পাসপোর্ট করে দেন
do you clean carpets
do you teach driving
Do you arrange work permits for Japan?
work permit kore den japan er
জাপানের ওয়ার্ক পারমিট করে দেন
apnara ki train er ticket den
do you provide maids
can you arrange a guide in kyoto
do you sell land
apnara ki flat vara den
জমি বিক্রি করেন আপনারা
do you make passports
can you teach me japanese
do you have rooms to rent
can you send my letter to osaka
apnara ki chithi pathan japan e
can you invest my money
apnara ki loan den
could you repair my roof
do you sell tickets for disneyland
disneyland er ticket diben
ডিজনিল্যান্ডের টিকেট দেন
do you have a school
do you sell flight tickets to tokyo?
আপনারা কি জাপানের ভিসা করে দেন?
টাকা ভাঙিয়ে ইয়েন দিবেন?
apnara ki visa processing koren?
can you translate a japanese letter for me
জাপানে পড়তে যাওয়ার ব্যাপারে সাহায্য করেন?
do you do home cleaning
my brother in tokyo has a box for me, can you carry it to dhaka
ami japan e nije jinis kinsi, apnara shudhu ene diben
can i send my own things through your office in japan
জাপানে আমার আত্মীয় একটা প্যাকেট দেবে, আনতে পারবেন
can you carry a suitcase for me from tokyo
amar nijer mal japan theke ene diben
`,
  "other/repair": `
do you repair bicycles
can you repair my japanese rice cooker
can you fix my watch
can you repair my camera
do you fix phones
could you change the battery of my watch
ঘড়ি মেরামত করেন
আমার ফোন ঠিক করে দেবেন
ঘড়ির ব্যাটারি পাল্টে দেবেন
মোবাইলের ডিসপ্লে পাল্টে দেন
আমার ঘড়ির ব্যাটারি পাল্টে দেবেন?
আপনারা কি মোবাইলের ডিসপ্লে পাল্টে দেন?
পুরান মোবাইল সার্ভিসিং করেন
আপনারা কি পুরান মোবাইল সার্ভিসিং করেন
apnara cycle thik koren?
mobile thik kore den
amar laptop ta repair korben
ghorir battery change kore diben
mobile er display paltay den
fridge thik korte paren
purano mobile servicing koren
tv nosto hoise, thik kore diben
is there a service centre for my camera
ক্যামেরা নষ্ট হয়ে গেছে আমার আগের, ঠিক করেন আপনারা?
my watch stopped, do you repair watches
can you service my old camera
is there a repair shop
phone er screen change koren
ঘড়ি সারাই করেন
old console repair korte parben
do you fix broken laptops
my own camera is broken, can you fix it
amar ager camera nosto, thik korben
do you do repairs
camera servicing koren
ক্যামেরা সার্ভিসিং করেন
আপনারা সাইকেল সারান?
সাইকেল সারেন আপনারা
ঘড়ি সারাতে চাই
juta selai koren
do you mend shoes
apnara ki ghori saran
ঘড়ি সারান
mobile saran
can you fix mine
could you fix mine too
do you fix these
amar ta thik kore diben
আমারটা ঠিক করে দেবেন
repair koren
can you repair it for me
can you shorten the strap of my watch
ঘড়ির চেইন কেটে ছোট করে দেন
ghorir battery bodle den apnara
shirt ta ektu choto kore dite parben
do you do alterations on clothes
ghorir belt choto kore den
can you replace the battery of my watch
ব্যাগের চেইন ঠিক করে দেন
`,
  "other/unrelated": `
weather kemon japan e
what is the weather in tokyo
what's the weather like
আবহাওয়া কেমন
আজকে বৃষ্টি হবে?
who won the cricket match
aj khelay ke jitlo
আজ খেলায় কে জিতল
can you write my homework
tell me a joke
ekta golpo bolen
একটা কৌতুক বলেন
what time is it in japan
japan e ekhon koyta baje
who is the prime minister
what do you think about politics
i am sad today
mon valo nai
মন ভালো নেই
do you love me
tumi ki biye korso
how old are you
koto boyos tomar
sing a song
`,
  "team/person": `
please connect me with a real person
i dont want to chat with a bot
give me someone who can help
can your manager call me
আপনাদের কারো সাথে কথা বলা যাবে
কল দেন একটু, কথা আছে
কাস্টমার কেয়ারে কথা বলব
kono manush nai? bot er sathe kotha bolbo na
apnader karo sathe kotha bola jabe
ektu call diben please
customer care er sathe kotha bolbo
is there somebody real here
can i have a call with your team please
i need to discuss something with your staff
stop the bot, i want a human being
এডমিন আছেন? কথা ছিল
একটু মানুষ দিয়ে রিপ্লাই দেন
আপনাদের ম্যানেজারের সাথে কথা বলব
ফোনে কথা বলতে চাই
admin er sathe kotha ase
phone e kotha bolte chai
robot na manush dorkar
manager ke den
apnader kew phone diben amake
can i speak to somebody from customer service
how do i get hold of a real employee
let me talk to the owner
i would rather write with a person
কারো সাথে কথা বলা দরকার, জরুরি
কেউ কি ফোন দিতে পারবেন
রোবট না, মানুষ চাই
keu ki phone dite parben
joruri kotha ase ekjon ke den
customer service er karo sathe kotha bola lagbe
call back korben please
malik er sathe kotha bolbo
i have had enough of the robot
is there someone in charge i can write to
this is a serious matter, i need a responsible person
রোবটের সাথে আর কথা বলব না
দায়িত্বশীল কাউকে দেন
robot er sathe ar kotha bolbo na
dayittoshil kauke den
boss er sathe kotha bolai den
apu ekta manush den
Please call me, I want to talk in detail
ektu details e kotha bolte chai, call diben
আপু একটা কল দিয়েন, কথা আছে
apnader admin ke bolen knock dite
admin ke ektu den
amake call korben please, number disi
Is there someone in charge I can write to about a serious matter?
enough with the robot, I want a real human
apa ektu apnader boss er sathe kotha bolai den
apu apnader kono admin ke ektu bolen amake knock dite
please let somebody write to me
i want a real answer from a real person
ekjon ke bolen amake message dite
কাউকে বলেন আমাকে মেসেজ দিতে
can i write to the boss
malik er number den
give me a phone number of a person
a human please
manush chai
মানুষ চাই
i don't understand you, let me talk to someone
tomar kotha bujhi na, manush den
তোমার কথা বুঝি না, মানুষ দেন
is anyone from the team free
I want to speak to a human please
আমি একজন প্রতিনিধির সাথে কথা বলতে চাই
ekjon manusher sathe kotha bolte chai
can someone call me back
how can I talk with your customer care
can I talk to your manager
are you a robot? i want to talk to a human
একজন মানুষের সাথে কথা বলতে চাই
can someone call me pls its urgent
Can I talk to someone real please
`,
  "team/money": `
my payment is not showing in the order
i have sent the money, please check
bkash deducted the amount but the order failed
i paid extra by mistake, can i get it back
refund was approved but i did not receive it yet
where is my money, you said 7 days
i typed the wrong transaction id
টাকা পাঠালাম, কনফার্ম করেন
পেমেন্ট করেছি কিন্তু স্ট্যাটাস বদলায়নি
বিকাশে বেশি টাকা চলে গেছে
রিফান্ডের টাকা এখনো আসেনি
ট্রানজেকশন আইডি ভুল লিখেছি
taka dilam kintu order e unpaid dekhay
payment korechi, ektu check koren
beshi taka chole gese bkash e
refund er taka ekhono ashe nai
trx id bhul likhsi
amar wallet theke taka kome gese
i did the bkash payment an hour ago and it still says waiting
money gone from my account but no order
you took the money twice from me
i paid through nagad but forgot to save the transaction id
please confirm my payment fast
my refund is pending since monday
i sent more than the price, how do i get the rest back
withdrawal request is pending for 5 days
টাকা পাঠিয়েছি চেক করেন
পেমেন্ট করলাম সকালে, এখনও কনফার্ম হলো না
দুইবার টাকা কেটে নিয়েছে
ভুল করে বেশি টাকা পাঠিয়ে ফেলেছি
নগদে টাকা দিয়েছিলাম, আপনারা পেয়েছেন?
আমার রিফান্ডটা কতদূর
পেমেন্ট রিজেক্ট করেছেন কেন
ওয়ালেট থেকে টাকা তুলতে দিয়েছি, এখনও পাইনি
taka pathaichi dekhen to paisen kina
payment reject korlen keno
2 bar taka kata gese
sokale payment korsi ekhono pending
refund kobe diben, onek din to holo
withdraw dilam 3 din hoye gelo taka pailam na
amar taka ta ki paisen apnara
vul number e taka pathay disi
you promised a refund last week and i have nothing
still no refund after i cancelled
my balance is short
money was taken from my wallet without reason
i sent it to the wrong bkash number
i paid but the order is still unpaid
how come my payment was refused
refund ekhono pailam na
cancel korsilam, taka ekhono ferot ashe nai
wallet theke keno taka katlo
payment dilam but unpaid dekhacche
taka pathay boshe asi kono khobor nai payment er
রিফান্ড এখনো পাইনি, কতদিন লাগবে আর
টাকা ফেরত দেওয়ার কথা ছিল, দেন নাই
ওয়ালেট থেকে টাকা কাটল কেন
টাকা দিলাম তবু আনপেইড
ভুল নাম্বারে সেন্ড মানি করে ফেলছি
bkash says sent but your page says unpaid
there are two transactions for the same order on my bkash
i transferred the money in the morning and heard nothing
টাকা গেছে, কিন্তু অর্ডার দেখায় না
একই অর্ডারের জন্য দুইবার টাকা গেছে
সকালে টাকা পাঠালাম, কিছু বললেন না তো
taka gese kintu order dekhay na
eki order er jonno duibar taka gese
sokale taka pathalam kichu bollen na to
payment er screenshot disi, dekhen
I made payment yesterday but no confirmation received till now
৫০০০ টাকা পাঠাইছি, চেক করে জানান
5000 taka pathaisi check kore janaben
refund er jonno apply korsilam, taka ashlo na
payment complete korechi apu, dekhben
taka send korechi, screenshot dilam
apu payment korlam, confirm koren
apu amar bkash e 2 ta transaction gese same order er
bKash says sent, your page says unpaid
টাকা গেছে ঠিকই, কিন্তু অর্ডার দেখায় না
3 hajar taka pathalam sokale, ekhono kichu bolen nai
ভাই ৫০০০ টাকা পাঠাইছি, একটু চেক করে জানান
refund er jonno apply korsilam, koi taka to ashlo na
My order was cancelled by you. When will I get the money?
you cancelled my order, when do i get my money
আপনারা অর্ডার বাতিল করেছেন, টাকা কবে দেবেন
apnara order cancel korlen, amar taka kobe diben
order cancel hoye gese, taka ta kobe ashbe
my order got cancelled but no refund yet
product stock out bolechen, amar taka ferot koi
tomra manus thokaw, amar 3000 taka gelo
i paid but nothing happened
where is my refund
my refund has not arrived
i sent the money but got no confirmation
please check my payment
i paid two times
i sent too much
i used the wrong transaction id
my payment was rejected
money is cut but order is not placed
payment korsi, check den
পেমেন্ট করেছি, চেক করেন
taka kete nise
টাকা কেটে নিয়েছে
refund pai nai
রিফান্ড পাইনি
taka pathaisi kintu confirm hoy nai
টাকা পাঠিয়েছি কিন্তু কনফার্ম হয়নি
i paid yesterday and the order still says unpaid
when will my refund come, i sent the item back
jinis ferot disi, taka kobe pabo
জিনিস ফেরত দিয়েছি, টাকা কবে পাব
my withdrawal has not arrived
withdraw er taka ashe nai
উইথড্র করেছি, টাকা আসেনি
my order says waiting although i have paid
the amount i paid is not complete on the page, why
i paid 4300 and you show only 4000
4300 disi, apnara 4000 dekhan keno
i have two orders and paid for one, please sort it out
ami 2 ta order disi, 1 tar taka disi, onnota cancel korte chai
did my money arrive
amar taka ki pouchaise
আমার টাকা কি পৌঁছেছে
i paid from my brother's number, can you find it
vai er number theke taka disi, khuje paben to
i sent it twice
duibar pathaisi
দুইবার পাঠিয়েছি
my bank says paid
bank bole taka gese
the refund is smaller than it should be
refund kom paisi
রিফান্ড কম পেয়েছি
where did my money go
taka gelo koi
টাকা গেল কই
please confirm, i paid
confirm koren, taka disi
did you get the payment from my wife
I sent the money by bkash but wrote a wrong transaction id, what now?
টাকা পাঠিয়েছি কিন্তু অর্ডার এখনো পেন্ডিং দেখাচ্ছে
taka pathaisi but confirm hoy nai ekhono
i never got the refund u promised last week
টাকা কেটে নিয়েছে কিন্তু অর্ডার হয়নি
nogode taka pathaisi, trx id vule gesi
i accidentally paid two times
আমার পাঠানো টাকা আপনারা পাননি বলছেন, কিন্তু আমি দিয়েছি
bkash e pathailam kintu trxid bhul disi
ami taka pathaisi kintu order confirm hoy nai
I payed by bkash 3 hours ago, no confirmation yet. what now
I sent the money twice by mistake
টাকা কেটে নিছে কিন্তু অর্ডার আনপেইড দেখাচ্ছে
refund ekhono pai nai, 10 din hoye gelo
wallet theke taka kata hoise keno
trx id bhul disi ki korbo
আমি ভুল নাম্বারে বিকাশ করে ফেলছি
ওয়ালেটে রিফান্ডের টাকা আসে নাই
I sent you 3500 on nagad this morning, did you get it?
i cancelled last week and still no money back!!
amar seller payment ekhono ashe nai
আমি গতকাল নগদে টাকা দিয়েছি, এখনো অর্ডার আনপেইড কেন?
my wallet balance is missing 500 taka
I got charged but the order shows unpaid
i typed the wrong number when i sent the money
onno number e taka chole gese
paid twice by mistake
you took more than the price on the page
beshi taka kete nisen
sell korar taka ekhono pai nai
my refund mail came but no money
refund er mail paisi keno, ami to cancel kori nai
টাকা ফেরত দিলেন কেন, আমি তো চাইনি
bkash payment is not going through
nagad says failed when i pay you
i can't send the money, it is refused
my bank transfer to you was returned
বিকাশে পাঠাতে গেলে ফেইল দেখায়
নগদ থেকে টাকা যাচ্ছে না আপনাদের নম্বরে
পেমেন্ট দিতে গিয়ে আটকে গেছি
bkash e pathate gele fail dekhay
nagad theke taka jacche na apnader number e
payment dite giye atke gesi
my wallet balance is lower than yesterday
ওয়ালেটের টাকা কমে গেছে
wallet er taka kome gese
`,
  "team/change": `
i gave the wrong house number, please correct it
can you change the colour in my order
please update the phone number for my parcel
i want to add one more thing to my order
অর্ডারে ঠিকানাটা ঠিক করে দিন
অর্ডারের কালার বদলাতে চাই
আগের অর্ডারের সাথে আরেকটা জিনিস যোগ করা যাবে
ভুল ফোন নম্বর দিয়ে অর্ডার করেছি
order er size change kora jabe
thikana ta vul hoise thik kore den
phone number vul disi order e
order e arekta item add korte chai
i moved to a new house, please send it there instead
i selected the wrong size, can you fix it before shipping
can i switch my order to the black one
please remove one item from my order
wrong phone number in my order, what should i do
নতুন বাসায় উঠেছি, পার্সেলটা ওখানে পাঠাবেন
অর্ডারে একটা কমিয়ে দিন
সাইজ ভুল দিয়েছি, ঠিক করে দেন
অর্ডারের মোবাইল নম্বরটা বদলে দেন
order er thikana change korbo
kalo ta na diye sada ta den, order change
order theke ekta item bad den
notun basar address e pathan parcel ta
size vul select korsi order e
quantity ta barate chai order er
i need to change the delivery address of my order
address is wrong on my parcel
can you update the address before it ships
order er address vul disi ki korbo
address ta thik kore diben please
amar delivery address change korte hobe
অর্ডারের ঠিকানা ভুল হয়েছে
ডেলিভারির ঠিকানা চেঞ্জ করতে চাই
ফোন নম্বর ভুল দিয়েছি
order e phone number vul hoise
can you change the phone number for the courier
order edit korbo kivabe
i put my old flat on the order
the phone number in my order is off, take another one
অর্ডারে পুরান বাসার ঠিকানা দিয়ে ফেলেছি
ওই নম্বরটা বন্ধ, অন্য নম্বরে কল দিতে বলেন
order e purano basar thikana diye felsi
oi number ta bondho onno number e call dite bolen
order er address ta onno jaygay korte chai
order e amar nam bhul ashche
অর্ডারের ঠিকানাটা মিরপুর না, উত্তরা হবে
address ta mirpur na uttara hobe
color ta change kore diben order er
ami order ta onno address e nite chai, ekhon change kora jabe?
I put my old flat number on the order
order er phone ta bondho, onno number dibo
order e amar nam bhul ashche, thik korben please
আমার অর্ডারের ঠিকানাটা মিরপুর না, উত্তরা হবে
আমার নাম ভুল এসেছে ইনভয়েসে
my name is wrong on the invoice
invoice e nam vul ashche
can you put a different phone number on the parcel
i typed the wrong district in my order
the house number on my order should be 12
please make the order two pieces instead of one
ek ta na, dui ta diben order e
একটা না, দুইটা দেবেন অর্ডারে
amar order e jela vul disi
অর্ডারে জেলা ভুল দিয়েছি
can i change the size before you buy it
kenar age size ta bodlaben please
i want blue instead of red in my order
lal er bodole nil den order e
how do i change the phone number for my delivery
ঠিকানা ভুল দিয়েছি, ঠিক করব কীভাবে?
address change korbo kemne
Can I change my delivery address
amar address vul disi, change korbo kivabe
ok thanks, one more thing, can I change the phone number on my order?
how do i change delivery address after ordering
can you send my two orders together
i have 2 orders, please put them in one parcel
আমার দুইটা অর্ডার একসাথে পাঠানো যাবে?
amar 2 ta order ek parcel e pathan
send the parcel to my brother's house instead
পার্সেলটা অন্য ঠিকানায় পাঠান
parcel ta amar bhai er basay pathan
i chose the wrong size, it has not left yet i think
vul color order korsi, pathanor age thik kore den
সাইজ ভুল দিছি অর্ডারে, পাঠানোর আগে ঠিক করে দেন
ordered m instead of l, fix it before shipping
order e vul phone number disi
অর্ডারে ভুল নম্বর দিয়ে ফেলেছি
ekta size boro dile valo hoy, order ta thik koren
i ordered one too many, take one out
please take the second item off my order
একটা বেশি অর্ডার হয়ে গেছে, একটা বাদ দিন
ekta beshi order hoye gese, ekta bad den
can i put another product into the order from yesterday
i forgot something, add it to my order
my order is placed but i need one more piece
i want more of the same in my order
কালকের অর্ডারে আরেকটা জিনিস ঢুকিয়ে দিন
অর্ডারে আরও দুইটা লাগবে
অর্ডারের সংখ্যা দুইটা করে দিন
একটা জিনিস অর্ডারে দিতে ভুলে গেছি
kalker order e arekta jinis dhukay den
order e aro duita lagbe
ekta jinis order e dite bhule gesi
`,
  "team/site": `
the page does not load
i can't upload my photo
the app crashes when i open the cart
i don't get the verification code
my account is blocked
পেজ খুলছে না
ছবি আপলোড হচ্ছে না
কোড আসছে না মেসেজে
আমার অ্যাকাউন্ট ব্লক কেন
login korte gele error dekhay
otp ashe na
page load hoy na
amar id block korsen keno
checkout e atke ase
your website is not working on my phone
i keep getting an error when i pay
the coupon says invalid
the verification email never arrives
i cannot sign in with google
the button does nothing
সাইটে ঢুকতে পারছি না
কুপন দিলে ইনভ্যালিড দেখায়
অ্যাপ বারবার বন্ধ হয়ে যায়
পেমেন্ট পেজে এরর আসে
সাইটে ছবি আসে না
website e dhuka jay na
coupon invalid dekhay
app bar bar off hoye jay
button e chap dile kichu hoy na
google diye login hoy na
apnader site onek slow
the code gives no discount
cart does not work
i cannot add this to the cart
can't finish the checkout
coupon kaj kore na
code dilam kintu discount hoy na
cart e jinis add hoy na
কার্টে যোগ হচ্ছে না
কুপন কাজ করে না
চেকআউট শেষ করতে পারছি না
otp code paina
login hocche na, bar bar error
picture upload hocche na
nothing happens when i press pay
there is only a white page
ওয়েবসাইট খুলতে অনেক সময় লাগে
সাদা পেজ দেখায় শুধু
website khulte onek somoy lage
shada page dekhay shudhu
pay button e click korle kaj hoy na
verification er mail ashe na
ভেরিফিকেশন মেইল আসে না
site theke order place hocche na
apnader link ta open hoy na
ami web site e dhukte parina, white page ashe
ওয়েবসাইট খুব আস্তে লোড হয়
apnader site theke mail ashe na verification er
keu ki amar account e dhukse? ami to order kori nai, order dekhay
somebody else is using my account
there is an order that i did not make
আমার অ্যাকাউন্টে কেউ ঢুকেছে মনে হয়
আমি অর্ডার করিনি, তবু অর্ডার দেখাচ্ছে
amar account hack hoise
i can't log in and the code does not come
the checkout page is broken
the picture upload fails
your app keeps closing
i get an error message when i order
the site is very slow today
add to cart is not working
search kaj kore na
সার্চ কাজ করে না
page ta blank ashe
app ta open hoy na
অ্যাপ খোলে না
payment page ashe na
order button kaj korche na
অর্ডার বাটন কাজ করছে না
trx id submit hocche na
email verify korte parchi na
my account is locked
amar account e dhukte dicche na
the page refreshes all the time on my phone
আমার ফোনে পেজটা বারবার রিফ্রেশ হয়ে যায়
page bar bar refresh hoy
i see only half of the page
the photos do not open
chobi open hoy na
the site logs me out all the time
bar bar logout hoye jay
বারবার লগআউট হয়ে যায়
when i tap buy, nothing opens
চেকআউটে কুপন কাজ করছে না
wanna buy, but website shows error
cart e add hocche na
code use kortesi kintu discount hocche na
ওটিপি আসছে না ফোনে
amar account block kore disen keno
no code arrives when i sign in
ওটিপি আসছে না
login hocche na kichutei
photo upload hoy na
the page stays white
someone else used my account
somebody logged in to my account
আমার অ্যাকাউন্টে অন্য কেউ ঢুকেছে
amar account e onno keu dhukse
i ordered but i can't pay
the payment does not go through
payment korte parchi na
order korsi kintu payment korte parchi na
পেমেন্ট করতে পারছি না
shurjopay kaj kore na
bkash payment hocche na
বিকাশে পেমেন্ট হচ্ছে না
`,
  "team/job": `
i would like to apply for a position
do you need delivery riders
where do i send my cv
are there any vacancies in your team
আপনাদের এখানে কাজ করতে চাই
লোক নিচ্ছেন নাকি
সিভি কোথায় পাঠাব
পার্ট টাইম কাজ আছে
apnader ekhane kaj korar sujog ase
cv kothay dibo
lok nicchen naki
part time kaj lagbe
do you have any opening for a graphic designer
i can work from home for you
i am a student and looking for an internship
are you looking for a driver
আপনাদের অফিসে চাকরি করতে চাই
কোনো পদ খালি আছে
আমি একজন গ্রাফিক ডিজাইনার, কাজ দরকার
ইন্টার্নশিপ করার সুযোগ আছে
kono post khali ase apnader office e
ami graphic designer kaj dorkar
ghore bose kaj korte chai apnader sathe
driver niben naki
salary koto dey apnader office e
are you hiring right now
i want to work as a delivery man for you
any job for a fresh graduate
i have experience in customer support, do you need people
ডেলিভারি ম্যানের চাকরি আছে
চাকরি লাগবে ভাই
কাস্টমার সাপোর্টে লোক লাগবে
delivery man er chakri lagbe
ami fresher, chakri hobe
apnader team e join korte chai
customer support e lok lagbe naki
apnader kono job circular ase
my cousin can drive, do you need anyone
i can design, do you need people
আমার ভাই গাড়ি চালায়, লোক লাগবে?
amar vai gari chalay, lok lagbe
apnader rider dorkar ase
Is there any opportunity to work as customer care executive
কাস্টমার কেয়ারে কাজের সুযোগ আছে
kono niyog cholche apnader
আপনাদের ওখানে ডেলিভারি রাইডার নিচ্ছেন?
my cousin drives, do you need anyone
apnader okhane designer lage?
i am looking for a job
can i work for zemora
do you have any jobs
any opening in your office
job vacancy
i want to be a delivery man
amar ekta chakri dorkar
আমার একটা চাকরি দরকার
part time job ase
পার্ট টাইম জব আছে
work from home ase
how can i apply for a job
apnader office e job hobe
cv dibo kothay
can i do an internship with you
social media r kaj korte pari, lagbe
do you need a salesman in your shop
আপনাদের দোকানে কি সেলসম্যান দরকার?
salesman lagbe apnader dokane
can i be a packer at your warehouse
warehouse e lok lagbe
i speak japanese, can i work for you
ami japani pari, kaj dite parben
আমি জাপানি ভাষা জানি, কাজ দেবেন
i am looking for work
kaj khujtesi vai
কাজ খুঁজছি
accountant lagbe apnader
হিসাবরক্ষক লাগবে
are you looking for staff
staff lagbe naki
স্টাফ লাগবে নাকি
i can take photos, do you need me
chobi tulte pari, kaj ase
ছবি তুলতে পারি, কাজ আছে
i need work in your warehouse
godown e kaj ase
গুদামে কাজ আছে
are you hiring? I can do customer service
আপনাদের এখানে চাকরির সুযোগ আছে?
vai kono chakri ache apnader ekhane?
looking for part time work
any internship for students?
Do you have any job openings?
job lagbe vai
apnader okhane kaj korte chai, kono job ache?
internship er jonno cv kothay pathabo
আপনাদের কোম্পানিতে ডেলিভারি ম্যান লাগবে?
apnara lok niben?
apnader kono vacancy ase? ami delivery er kaj korte chai
can you help me get a job in japan
are you hiring? I am a customer service agent
`,
  "team/wrong": `
the screen has a crack
this is not what i ordered
there is a piece missing in the box
it stopped working after one day
you sent the wrong colour
the lid was open and half of it spilled
i think the perfume you sent is fake
জিনিসটা কাজ করছে না
যেটা অর্ডার করেছি সেটা না
বক্সে একটা কম আছে
দাগ আর আঁচড় আছে পণ্যে
মেয়াদ শেষ হওয়া ক্রিম দিয়েছেন
ভুল কালার এসেছে
jeta order dilam oita ashe nai, onno ta disen
ekta kom paisi
product e dag ase, scratch
ghori ta cholche na
meyad shesh howa cream disen
vanga jinis paisi ki korbo
i got another person's parcel
অন্য মানুষের পার্সেল পেয়েছি
arekjoner parcel amar kache ashche
one of the cups arrived in pieces
i got a different model than in the picture
the size is not the one i chose
the colour does not match the photo
the charger is missing from the box
the watch stopped after two days
i opened the parcel and the glass was broken
it smells strange, i think it is not original
the bag has a stain on it
it does not turn on
parts are missing
ছবির সাথে মিল নাই
বোতলটা লিক করেছে
ঘড়িটা বন্ধ হয়ে গেছে দুই দিনেই
চার্জার দেন নাই বক্সে
জুতার সাইজ ভুল পাঠিয়েছেন
খেলনাটা ভাঙা
প্রোডাক্ট নকল মনে হচ্ছে
হেডফোনের এক পাশ বাজে না
যা চাইছি তা দেন নাই
chobir sathe mil nai product er
bottle leak korse
2 din por e bondho hoye gese ghori ta
charger nai box e
size vul ashche
product nokol mone hocche
headphone er ek pash baje na
box khule dekhi vanga
color onno ashche
jamar ekta button nai, chira
dhakna vanga chilo
on hocche na mobile ta
i received a broken item
i got somebody else's order
the product i got is fake
i received the wrong size
it came damaged
two different shoes were in the box
the screen was shattered when i opened it
the liquid has leaked
something is missing from my parcel
i ordered two and received one
the headphones do not switch on
আমি ভাঙা জিনিস পেয়েছি
অন্য জিনিস পাঠিয়েছেন
দুইটা অর্ডার করেছি, একটা পেয়েছি
নকল মাল দিছেন
সাইজ মিলে নাই, ভুল সাইজ পাঠাইছেন
প্যাকেটের ভেতর কিছুই নাই
স্ক্রিন ফাটা
ami vanga product paisi
onno jinis pathaisen keno
2 ta order korsi 1 ta paisi
nokol mal disen
packet er vitor kichu nai
screen fata
vul product disen ferot nen
jeta chaisi oita den nai
cheera jama pathaisen
product ta use korte parchi na, nosto
duplicate diyechen amake
someone else's name is on the parcel i got
only the manual was in the box
the left shoe is 41 and the right one 42
the lens has fungus inside
the phone does not charge
i wanted the black one and you sent white
my skin got a rash from the cream
বক্সে শুধু কাগজ ছিল
এক জুতা ৪১ আরেক জুতা ৪২
ফোনে চার্জ হয় না
কালো চেয়েছিলাম, সাদা দিয়েছেন
ক্রিম মেখে মুখে র‍্যাশ উঠেছে
লেন্সের ভেতরে ফাঙ্গাস
box e shudhu kagoj chilo
ek juta 41 arek juta 42
phone e charge hoy na
kalo chaisilam shada disen
cream mekhe mukhe rash uthse
lens er vitore fungus
etar to zipper chira
jinis ta paisi kintu chole na
kinar porer din e nosto
serum er bottle ta bhanga chilo
প্রোডাক্ট পাইছি কিন্তু চার্জারটা নাই
I have received the product but it is not working properly
product peyechi kintu thikmoto kaj korche na
apu bhul product peyechi
আপু ভুল জিনিস এসেছে
packet chera chilo
product ta damaged peyechi
box e jinis kom
my kid opened the box and there was only the manual inside
sunscreen ta use korar por mukhe rash uthse
The lens has fungus inside, you never told me
ডান জুতা ৪১, বাম জুতা ৪২
phone ta charge ney na
eita ami chai nai, kalo chaisilam
apu serum er bottle ta bhanga chilo
i got the wrong product
the item is broken
it is not the same as in the picture
it does not work
the product is defective
my package was open
one item is missing
the colour is wrong
you sent the wrong size
the box was empty
it is a fake
the bottle is leaking
there are scratches on it
the quality is very bad
ভুল প্রোডাক্ট পেয়েছি
জিনিসটা নষ্ট
প্যাকেট খোলা ছিল
একটা জিনিস কম আছে
vul product paisi
jinis ta nosto
packet khola chilo
ekta jinis kom ase
chobir moto na
ছবির মতো না
kharap quality r jinis disen
খারাপ কোয়ালিটির জিনিস দিয়েছেন
i received something that i did not order
my headphone has sound on one side only
the strap broke on the first day
prothom din e chire gese
প্রথম দিনেই ছিঁড়ে গেছে
the blender makes a burning smell
the machine i bought from you makes a strange noise
it gets very hot when i use it
the battery does not last an hour
the rice cooker does not heat
my new watch is five minutes late every day
the cream burns on my skin
apu cream ta mukhe dile jole, ferot niben?
ক্রিমটা মুখে দিলে জ্বলে
the shoes lost their sole after a week
the toy was dead when my son opened it
the book has missing pages
there is water in the parcel
the parcel got wet and the box is soft
পার্সেল ভিজে গেছে
parcel ta vije gese
blender theke pora gondho ashe
ব্লেন্ডার থেকে পোড়া গন্ধ আসে
machine ta onek gorom hoye jay
sound ashe na speaker e
স্পিকারে শব্দ হয় না
the remote is not with it
remote dey nai sathe
lid is broken
the seal was open
seal vanga chilo
সিল ভাঙা ছিল
i think you gave me an old one
purano jinis diye disen notun bole
নতুন বলে পুরান জিনিস দিয়েছেন
the phone you sold me is locked
touch kaj kore na
টাচ কাজ করে না
only one shoe came
ek pati juta ashche
এক পাটি জুতা এসেছে
two keys do not work
ekta button kaj kore na
একটা বাটন কাজ করে না
it broke when i used it first
prothom bar use korei venge gese
প্রথমবার ব্যবহার করেই ভেঙে গেছে
this is a different brand
onno brand er jinis disen
অন্য ব্র্যান্ডের জিনিস দিয়েছেন
the cake was old
it is smaller than you wrote
likhsen boro, ashche choto
লিখেছেন বড়, এসেছে ছোট
there was a hole in the bag
bag e futo ase
ব্যাগে ফুটো আছে
my order came without the strap
jutar tola khule gese 1 soptahe
জুতার তলা খুলে গেছে
ghorir fita chire gese
ঘড়ির ফিতা ছিঁড়ে গেছে
the sole came off after a week
the strap of the watch is torn already
chain chire gese
the glass cracked by itself
moyla jinis disen
ময়লা জিনিস দিয়েছেন
The headphones I received don't switch on
i got a blue shirt but ordered black
the watch u sent is a copy not original!!
ঘড়িটা ভাঙা অবস্থায় পেয়েছি
আপনারা নকল জিনিস দিয়েছেন
ভুল সাইজের জুতা পাঠিয়েছেন, বদলে দেবেন?
product ta nosto ashche, ki korbo ekhon
vai apnara to duplicate mal diyechen
onno product pathaisen, ami to eta order kori nai
the lotion leaked all over the box
পার্সেল খুলে দেখি ভেতরে কিছু নাই
amar mobile er display fata asche
the zipper of the bag is broken when it came
চশমা ভাঙা এসেছে ভাই
The shoes you sent are two different sizes lol
একটা মগ ভেঙে গেছে
jinish ta chhera chilo
একটা জিনিস অর্ডার দিছিলাম, অন্য জিনিস আসছে
you sent me a fake watch, i will go to police
I received a fake bag
The camera came broken, I want my money back
আমার প্যাকেট খোলা ছিল, একটা জিনিস নাই
my parcel is damaged
my parcel arived but the box was crushed and the figure inside is broken
the seller on your site sent me wrong colour shirt
order korsi 2 ta jinis, paisi 1 ta
ভাঙ্গা জিনিস পাইছি, এখন কি করবো
প্যাকেট খোলা অবস্থায় পাইছি, ভিতরে একটা আইটেম কম
পণ্য ভাঙা এসেছে, ছবি কোথায় পাঠাবো?
how to return? i received wrong size
I got someone else's parcel
2 ta order dilam 1 ta ashse, baki ta koi
i ordered three and only two came, where is the other
দুইটা অর্ডার দিছি একটা আসছে, বাকিটা কোথায়
the colour is different from the photo
chobir sathe kono mil nai
ছবির সাথে মিল নেই জিনিসটার
rong onno rokom ashche
it died after three days
dui din porei nosto
charger ta dukhe na, vul model
ek pay er juta disen
a screw is missing, i cannot put it together
ekta part kom, lagano jacche na
একটা পার্টস কম আছে, লাগাতে পারছি না
manual nai, cable nai, ki korbo
box e sob jinis nai
chobi ar asol jinis akash patal tofat
যা দেখেছি আর যা পেয়েছি এক না
box bhanga, jinis er gaye dag
it is not like in the picture at all
`,
  "team/late": `
it should have been here last week
nothing has arrived yet
tracking has not moved for days
why is it taking so long, i ordered a month ago
অনেক দিন হয়ে গেল, এখনো আসে নাই
এত দেরি হচ্ছে কেন
ট্র্যাকিং আপডেট হচ্ছে না
ডেলিভার্ড দেখাচ্ছে কিন্তু পাইনি
onek din hoye gelo ekhono ashe nai
eto deri hocche keno
delivered dekhay kintu ami to pai nai
kobe order dilam ekhono khobor nai
amar parcel koi gelo 1 mash holo
my order is overdue
you said 30 days, today is day 45
i am still waiting for my camera
the courier never came
it says out for delivery since three days
i placed an order in october and got nothing
has my parcel been lost
when will you finally deliver
৪৫ দিন হয়ে গেছে, আর কত অপেক্ষা করব
কথা ছিল ৩০ দিনে দেবেন, এখনও দেন নাই
পার্সেল কি হারিয়ে গেছে
কুরিয়ার তো এলো না
আজকে আসার কথা ছিল, আসলো না
৪ দিন ধরে একই স্ট্যাটাস
45 din hoye gelo ar koto wait korbo
kotha chilo 30 dine diben
parcel ta ki harai gelo naki
aj ashar kotha chilo ashlo na to
status 4 din dhore eki
courier to ashe nai
deri hocche onek, kobe diben
jinis ekhono hate pailam na
where is my parcel it has been six weeks
no update for three weeks
my order is two weeks late
marked as delivered but i have nothing
somebody else took my parcel
it is stuck in japan
stuck at customs since ten days
i ordered last month and have no news
আমার অর্ডার কই, দেড় মাস হয়ে গেল
গত মাসে অর্ডার দিয়েছি, কোনো আপডেট নাই
ডেলিভারির তারিখ পার হয়ে গেছে
আমার পার্সেল অন্য কেউ নিয়ে গেছে
amar order koi, der mash hoye gelo
goto mashe order disi kono update nai
delivery date par hoye gese
amar parcel onno keu niye gese
2 soptaho dhore shipped dekhay
japan e atke ase amar parcel
customs e 10 din dhore pore ase
ekhono asheni keno parcel
order korechilam 3 mash age
still not delivered what is going on
two months and nothing
eid is over and my gift is still not here
i paid on the 5th, where is the thing
the delivery boy did not even call
দুই মাস হলো, কিছুই পেলাম না
ঈদ শেষ, এখনো গিফট আসেনি
৫ তারিখে টাকা দিয়েছি, জিনিস কই
ডেলিভারি বয় একটা ফোনও দেয়নি
dui mash holo kichui pelam na
eid sesh ekhono gift ashe nai
5 tarikhe taka disi jinis koi
delivery boy ekta phone o dey nai
kobe disi order, ekhono nai
ar koto din boshe thakbo
Still I have not received my product
2 mash hoye jacche apu, aar koto wait korbo
গত সপ্তাহে দেওয়ার কথা ছিল, দিলেন না
I am waiting for a long time for my product
ekhono product hate pai nai apu
apu amar parcel ta to ekhono ashlo na
order disi 25 dec, delivery boy ekta phone o dey nai
ডিসেম্বরের ৫ তারিখ টাকা দিছি, জিনিস কই?
Two months. Two months! And nothing.
কবে যে অর্ডার দিয়েছি ভুলেই গেছি, জিনিস নাই
eid er age dibar kotha chilo, ekhon to eid sesh
Still I have not received my product. It is very disappointing
apu 2 mash hoye jacche, aar koto wait korbo?
গত সপ্তাহে দেওয়ার কথা ছিল, দিলেন না তো
my parcel has not come
i have not received my order
it has been a month since i ordered
where is it? it is very late
how much longer do i have to wait
i ordered weeks ago
nothing has come yet
the tracking does not change
my order is delayed
the delivery date has passed
parcel ekhono ashe nai
পার্সেল এখনো আসেনি
order er 1 mash hoye gelo
অর্ডারের এক মাস হয়ে গেল
eto din lage keno
এত দিন লাগে কেন
kobe diben ar
আর কবে দেবেন
ekhono keno ashlo na
delivery hoyeche lekha, kintu pai nai
ডেলিভারি হয়েছে লেখা, কিন্তু পাইনি
onno keu amar parcel niye gese
it says delivered but i did not get it
for three days you say it comes tomorrow
তিন দিন ধরে শুধু বলছেন আজ দেবেন কাল দেবেন
the promised date was last friday
my order is still in japan after five weeks
i ordered for a birthday that is over now
why has my parcel not moved
they said two days, it is nine now
9 din hoye gelo, 2 din er kotha chilo
bolsilen 2 din, aj 9 din
jonmodin par hoye gelo, gift ashlo na
জন্মদিন পার হয়ে গেল, গিফট এলো না
is my parcel ever going to come
amar parcel ki ar ashbe na
আমার পার্সেল কি আর আসবে না
I am waiting for my headphones since November!
i have been waiting for my camera since june
ghorir jonno wait korteci 2 mash
জুতার জন্য দুই মাস ধরে অপেক্ষা করছি
my watch was supposed to be here on monday
amar phone ta ekhono dile na
ক্যামেরাটা এখনো দিলেন না
mug gula kobe pabo, order disi koto age
my lens is three weeks late
amar headphone koi
আমার হেডফোন কই
where are my shoes
where is my camera, i paid weeks ago
amar order ta 3 din dhore 'packed' dekhacche
5 din dhore packed e atke ase
৫ দিন ধরে প্যাকড দেখাচ্ছে
i still do not have the gift i ordered
দেড় মাস হলো ব্যাগের কোনো খোঁজ নেই
bag er kono khoj nai
taka dilam 2 tarikh, aj 28, ar koto?
koto din ar lagbe, taka to dilam kobe
where does my parcel hide
parcel er kono khobor nai
পার্সেলের কোনো খবর নেই
the date is over
date par
i wait and wait
wait korte korte shesh
অপেক্ষা করতে করতে শেষ
it should be here by now
etodin e to ashar kotha
এত দিনে তো আসার কথা
is it normal that it takes two months
2 mash lage naki
এক মাস আগে অর্ডার করেছি, আর কত দিন লাগবে?
1 mash age order korsi, ar koto din
i ordered a month ago, how much longer
২৫ দিন আগে টাকা দিয়েছি, আর কত দিন
my package says delivered but nobody gave me anything
আমার পার্সেল কোথায়? দুই সপ্তাহ হয়ে গেল
1 mash dhore ghurtesi, kono reply nai apnader
গত মাসে অর্ডার করছি, এখনো কোনো খবর নাই
order ta ekhono processing dekhay 10 din dhore
my order has been stuck in Japan for 3 weeks
someone else received my parcel
অর্ডার করেছি কিন্তু কোনো মেসেজ পাইনি
ekhono to parcel pailam na
valo na apnader service, 2 mash hoye gelo ekhono pai nai
parcel pai nai ekhono
Where is my order?? its been 6 weeks
আমার পার্সেল এখনো আসে নাই, ২ মাস হয়ে গেছে
vai ami 12 tarikh order disilam ekhono kono khobor nai
my order status says shipped since 3 weeks no update
ami order dilam kintu confirmation mail ashe nai
৩ মাস আগে অর্ডার দিছি এখনো আসে নাই কেন
my order is late by two weeks, where is it
the rider left it with the guard and now it is gone
my box was left at the gate and somebody took it
গার্ডের কাছে রেখে গেছে, এখন পার্সেল নাই
rider guard er kache rekhe gese, ekhon parcel nai
it has been sitting at the airport for a week
ek soptaho dhore customs e pore ase
bolsilen 10 din, 20 din hoye gelo
আর কতদিন বসিয়ে রাখবেন
tracking has not changed for days
kal dewar kotha chilo, ajkeo dilen na
আজ দেওয়ার কথা ছিল, কেউ তো আসল না
you promised monday, it is thursday
parcel onno keu niye gese
আমার জিনিস অন্য লোকের হাতে দিয়ে দিছে
i asked for a return and heard nothing
nobody has answered my return request
রিটার্ন চেয়েছি, এখনো কেউ কিছু বলেনি
return chaisi, ekhono keu kichu bole nai
the rider told me to fetch the parcel myself
the courier refuses to come to my house
রাইডার বলছে অফিসে এসে নিতে
কুরিয়ার বাসায় আসতে চায় না
rider bole office e giye nite
courier basay aste chay na
order ta agher moto processing, kono poriborton nai
the seller has not packed it yet
seller ekhono pack kore nai
বিক্রেতা এখনো প্যাক করেনি
`,
  "team/angry": `
this is the worst experience ever
you are cheating people
nobody replies to my messages
your delivery man shouted at me
i will complain to consumer rights
আপনাদের সার্ভিস খুব খারাপ
কেউ রিপ্লাই দেয় না
প্রতারণা করছেন আপনারা
ভোক্তা অধিকারে অভিযোগ করব
service khub baje
keu reply dey na
apnara manush thokan
faltu company
delivery man kharap behave korse
taka ferot den noyto mamla korbo
you wasted my time
i will never buy from you again
shame on you
why does nobody answer me
i will post about this on facebook
your staff was very impolite
bad company, liars
আর কোনোদিন আপনাদের থেকে কিনব না
কেউ কোনো উত্তর দিচ্ছেন না কেন
আপনাদের স্টাফের ব্যবহার ভালো না
ফেসবুকে পোস্ট দেব কিন্তু
ঠকবাজ আপনারা
ar konodin kinbo na apnader theke
keu uttor dey na keno
staff er behave valo na
facebook e post dibo kintu
thokbaj apnara
message dile seen kore rakhen
eto baje service jibone dekhi nai
mithya kotha bolen apnara
give me my money back you thieves
i want my money back now
scammers
you people are useless
the delivery man asked for extra money
the courier does not pick up the phone
nobody answers the phone
this is fraud
fuck off
idiots
আমার টাকা ফেরত দেন এখনই
চোরের দল
ডেলিভারি ম্যান বেশি টাকা নিয়েছে
ফোন ধরেন না কেন
ফালতু পেজ
তোমাদের নামে মামলা করব
বাটপার
amar taka ferot de chor
chorer dol
delivery man beshi taka nise
phone dhoren na keno
faltu page
baler service
taka maira disen
batpar der dol
apnader moto baje company dekhi nai
service ekdom faltu
আপনাদের সার্ভিস ফালতু
you should be ashamed of yourselves
your courier insulted my mother
i have asked three times and got no answer
লজ্জা হওয়া উচিত আপনাদের
কুরিয়ারের লোক গালাগালি করেছে
তিনবার লিখলাম, কেউ উত্তর দিলেন না
lojja howa uchit apnader
courier er lok galagali korse
tin bar likhlam keu uttor dilen na
kotobar bolbo ek kotha
ei rokom baje behave asha kori nai
Your service is very unprofessional
message seen kore reply den na keno
মেসেজ সিন করে রিপ্লাই দেন না কেন
ajob to, keu kono kotha bole na
very disappointing service
apnader behavior khub kharap
kotobar bollam keu to reply dilen na
You lot should be ashamed
এমন বাজে ব্যবহার আশা করিনি
apnader courier er lok galagali korse
apnara message seen kore reply den na keno, ajob
apnara fraud, ami case korbo
you are frauds and i will sue you
আপনারা প্রতারক, আমি মামলা করব
apnara to fraud, ami case korbo
fraud company
fraud apnara
i will go to court
ami police e janabo
police er kache jabo apnader name
থানায় যাব আপনাদের নামে
takar jonno ghuraitesen keno
you keep lying to me
apnara khali ghuran
you are very bad people
worst page i have ever seen
i am very disappointed with you
why are you not replying
no one is answering my calls
stop fooling me
you are robbers
this company is a scam, give back my money
i want a refund right now
apnader moto chor dekhi nai
আপনাদের মতো চোর দেখিনি
ei page theke keu kinben na
এই পেজ থেকে কেউ কিনবেন না
apnara khub kharap
dhoka dilen
ধোঁকা দিলেন আমাকে
rider amar sathe kharap bebohar korse
রাইডার খারাপ ব্যবহার করেছে
faltu service
ফালতু সার্ভিস
apnader kono dayitto nai
আপনাদের কোনো দায়িত্ববোধ নেই
khub birokto ami
খুব বিরক্ত
amar somoy nosto korlen
taka ferot den ekhoni
your rider threw the parcel over the gate
the delivery man threw my parcel
rider parcel chure felse
রাইডার পার্সেল ছুড়ে ফেলেছে
the courier wanted a tip and was rude
your man came at midnight and shouted
every day you say tomorrow
roj roj bolen kal diben
প্রতিদিন বলেন কাল দেবেন
how can you treat a customer like this
customer er sathe emon koren keno
কাস্টমারের সাথে এমন করেন কেন
i have written five times
5 bar message disi
you do not care about your customers
apnader upor ar bissas nai
আপনাদের উপর আর বিশ্বাস নেই
very bad behaviour from your side
this is cheating
eta to protarona
এটা তো প্রতারণা
apnara to khali taka nen, jinis den na
আপনারা শুধু টাকা নেন, জিনিস দেন না
you only take money and send nothing
taka nen, product den na
apnara taka khaye felen
Paid by Nagad last night, still no reply from your side
keu uttor dicche na, taka diye boshe asi
apnader kono khobor nai
your staff used bad language with me
আপনাদের কর্মচারী আমার সাথে খারাপ ভাষায় কথা বলেছে
apnader lok amake gali dise
you ruined my birthday
amar jonmodin nosto korlen
আমার জন্মদিন নষ্ট করলেন
never again
ar kokhono na
আর কখনো না
your hotline is useless
hotline e keu dhore na
হটলাইনে কেউ ধরে না
you lied to me
mittha bolsen amake
আমাকে মিথ্যা বলেছেন
i feel cheated
thoke gelam
ঠকে গেলাম
this is robbery
আপনাদের পেজ থেকে কিনে আমি প্রতারিত হয়েছি
apnader page theke kine protarito hoisi
i was cheated by your page
i got scammed by you
eto deri korle to order cancel kore dibo
এত দেরি করলে অর্ডার বাতিল করে দেব
if you are so slow i will cancel
cancel kore dibo eto late hole
apnara eto slow keno
আপনারা এত স্লো কেন
প্রতারক! আমার টাকা কই?
you guys are scammers, give my money back
টাকা ফেরত চাই, আর অপেক্ষা করব না
amar taka ferot den
nobody picks up the phone!!
ডেলিভারি ম্যান খারাপ ব্যবহার করেছে
তোরা সব চোর, টাকা মেরে দিছস
tora sob batpar, amar taka ferot de
falto service, phone o dhore na keu
delivery guy was rude and asked for extra 200 taka
ডেলিভারি ম্যান ফোন ধরে না
i applied as seller 2 weeks ago no reply
u people are very slow
fuck you
বাল
haramjada, taka de
your service is garbage
ডেলিভারি ম্যান বাড়তি টাকা চাইছে
তোমরা চিটার, আমার টাকা ফেরত দাও
dhur, ei service er cheye onno gula valo
you changed the price after i had ordered
i ordered at one price and now you ask for more
the total is higher now than what you told me before
অর্ডার করার পরে দাম বাড়িয়ে দিয়েছেন কেন
আগে এক দাম বলে এখন বেশি চাইছেন
order korar por dam barai disen keno
age ek dam bolsen ekhon beshi chacchen
first you said 3000, now you want 3600
ডেলিভারি বয় বেশি টাকা চাইছে, দিব নাকি
delivery boy 100 taka beshi chay, dibo?
the rider wants 100 taka more than the order says, shall i pay it
i wrote you on instagram and nobody looks
keu message dekhe na apnader
kotobar likhbo, kono uttor nai
the delivery man was rude to my mother
`,
  "team/business": `
can i get a wholesale price
we need gifts for 50 employees
i resell cosmetics online and want a better rate
do you supply to shops
পাইকারি রেট কত
দোকানে বিক্রির জন্য নিতে চাই
আমাদের অফিসের জন্য ৩০টা লাগবে
paikari kinte chai
ami online e bikri kori, regular mal lagbe
dokan er jonno bulk e nibo
company order dite chai
can you supply our office every month
i want to become a dealer of your products
what is the price for 100 units
we organise an event and need 80 gift bags
do you have a business account
monthly supply for my pharmacy
can my store import through you
আমার একটা দোকান আছে, মাল লাগবে
৫০০ পিস নিলে কত
ডিলারশিপ নিতে চাই
কোম্পানির জন্য বড় অর্ডার দেব
অনলাইন পেজে বিক্রির জন্য কম দামে নিতে চাই
amar ekta dokan ase, mal lagbe
500 pcs nile koto kore
dealership nite chai
amar facebook page e sell korar jonno nibo, kom rate den
company r jonno boro order dibo
wholesale price list den
wholesale price please
i own a boutique and want to buy regularly
we are a school and need 200 bottles
can you give a corporate rate
i need 100 pieces for my company
১০০ পিসের দাম কত
পাইকারি দামে দিবেন
আমার ব্যবসার জন্য নিয়মিত পণ্য লাগবে
স্কুলের জন্য ২০০টা লাগবে
100 piece er dam koto
paikari dame diben
amar bebshar jonno regular product lagbe
school er jonno 200 ta lagbe
50 ta nile rate koto
bulk order korte chai
reseller hisebe nibo
event er jonno 60 ta gift lagbe
we are opening a cafe and need 40 cups
i have a gift shop and would like to stock your pens
my parlour needs cream every month
ক্যাফে খুলছি, ৪০টা কাপ লাগবে
আমার গিফটের দোকান আছে, আপনাদের কলম রাখতে চাই
পার্লারের জন্য প্রতি মাসে ক্রিম লাগবে
cafe khultesi 40 ta cup lagbe
amar gift er dokan ase apnader kolom rakhte chai
parlour er jonno proti mase cream lagbe
I need 25 pieces for our clinic
হোলসেল রেট জানতে চাই, অনলাইনে ব্যবসা করি
online business kori, wholesale rate janben
clinic er jonno 25 pcs lagbe
company r jonno quotation den
Please send a quotation for 40 units
i run a gift shop in banani, interested in stocking your stationery
We're opening a café and need 40 teacups
amar parlour er jonno mashe mashe cream lagbe
I need 25 pieces of stethoscope for our clinic
ভাই আমি অনলাইনে বিজনেস করি, হোলসেল রেট জানতে চাই
Can I order in bulk to resell in Bangladesh?
Do you offer business accounts?
How are prices set for larger volumes?
Can I repeat the same order every month?
i want to buy in bulk
do you have wholesale prices
i need 50 pieces
i own a shop
we need products for our company
can you supply my store
i want to resell your products
reseller hote chai
রিসেলার হতে চাই
wholesale price koto
হোলসেল দাম কত
onek gula lagbe, rate den
অনেকগুলো লাগবে, রেট দেন
corporate gift lagbe
কর্পোরেট গিফট লাগবে
bulk e nile koto
our school needs 120 geometry boxes
our office wants to give 70 diaries to customers
i need the same item thirty times
for a wedding we need 150 small gifts
biye te 150 ta gift lagbe
বিয়েতে ১৫০টা গিফট লাগবে
i want to sell your things in my pharmacy
pharmacy te rakhte chai apnader product
amar page e apnader jinis bechbo, rate den
can a hotel order from you every week
madrasa r jonno 200 ta boi lagbe
মাদ্রাসার জন্য ২০০টা বই লাগবে
We want to order 35 umbrellas with our logo for staff
can you print our logo on the mugs
logo soho 50 ta mug lagbe
লোগোসহ ৫০টা ছাতা লাগবে
we need uniforms for our team
staff der jonno 40 ta bag
we are a hospital and need 25 thermometers
hospital er jonno 25 ta thermometer
হাসপাতালের জন্য ২৫টা থার্মোমিটার
price for one carton
ek carton koto
এক কার্টন কত
monthly order for our restaurant
restaurant er jonno proti mash
do you give dealer rates
dealer rate koto
ডিলার রেট কত
ami ki apnader theke niye abar bikri korte parbo
আপনাদের থেকে নিয়ে আবার বিক্রি করতে পারব
can i buy from you and sell it again
can i resell what i buy from you
apnader product kine resell korbo
do you give special price for resellers
we are a salon in Gulshan and need 60 bottles of shampoo every month, what discount?
একসাথে ১০০টা ফেসওয়াশ নিলে দাম কত পড়বে?
dokaner jonno 50 piece lagbe, wholesale rate den
I run a small electronics store and want regular supply
100 pcs t shirt er rate koto
হোলসেলে নিতে চাই
100 ta mug lagbe office er jonno
I want to buy 200 pcs of face wash
i want to order 80 pieces of sunscreen
পাইকারি কিনতে চাই, ৫০ পিস সানস্ক্রিন, কত করে পড়বে?
want 300 pieces of japanese pens for our office, any bulk price?
আমার দোকানের জন্য প্রতি মাসে মাল নিতে চাই, হোলসেল রেট দিবেন?
I have a shop in Mirpur and want regular supply
need 40 pcs notebook, company order, invoice needed
amader parlour er jonno product lagbe regular
দোকানের জন্য ১০০ পিস কলম লাগবে, রেট কত?
200 piece lunchbox lagbe school er jonno, best price den
could you supply 300 notebooks to our school?
`,
  "team/problem": `
i have a problem with my order
there is an issue with my purchase
i have a complaint
অর্ডার নিয়ে একটা ঝামেলা হয়েছে
আমার একটা অভিযোগ আছে
order niye ekta jhamela hoise
ekta problem hoise order e
something is wrong with my order
i want to make a complaint
complain korte chai
অভিযোগ করতে চাই
amar order e somossa hoise
why did you cancel my order
you cancelled my order without telling me
অর্ডারটা ক্যান্সেল করেছেন কেন আপনারা?
অর্ডার বাতিল করলেন কেন
amar order keno cancel korlen
order ta apnara batil korsen keno
my order disappeared from the list
the order page shows another price than i paid
you promised me a discount and i did not get it
vai discount er kotha bolsilen, koi paisi na to
ডিসকাউন্ট দেওয়ার কথা ছিল, পাইনি
the total is wrong on my order
amar order e vul hisab ase
অর্ডারে ভুল হিসাব
i was charged a wrong delivery fee
my order is on hold, why
tracking says held, what is wrong
amar parcel er tracking e 'held' lekha, mane ki?
order hold e keno
অর্ডার হোল্ডে কেন
I want to complain
ekta complain ase
i never ordered anything, why do i get this message
i get messages about an order that is not mine
আমি কোনো অর্ডার করিনি, তাহলে মেসেজ আসছে কেন
ami to order kori nai, sms ashe keno
আমি তো অর্ডার করি নাই, মেসেজ আসে কেন
why do you send me messages, i did not order
my order was cancelled but i did not cancel it
who cancelled my order
why does my order say cancelled
আমার অর্ডার বাতিল দেখাচ্ছে কেন, আমি তো বাতিল করিনি
amar order cancel dekhay keno, ami to cancel kori nai
i returned a thing, did you get it back
ফেরত পাঠানো জিনিসটা কি আপনারা পেয়েছেন
return ta ki apnader hate pouchaise
my return was rejected, why
my request was closed without a reason
`,
  "team/seller": `
vai ami seller, amar product approve hocche na keno
আমি সেলার, আমার প্রোডাক্ট অ্যাপ্রুভ হচ্ছে না
my product was rejected, why
my listing is not approved
amar product reject korlen keno
আমার প্রোডাক্ট রিজেক্ট করলেন কেন
my seller application was refused
i am a seller and my payout is missing
ami seller, payout pai nai
সেলার পেমেন্ট পাইনি
my shop is not visible
amar shop dekhay na
আমার শপ দেখায় না
why is my lot not approved
seller hisebe abedon korsi, kono khobor nai
সেলার হিসেবে আবেদন করেছি, খবর নেই
i applied as a seller and heard nothing
i cannot add products to my shop
product upload hocche na seller center e
সেলার সেন্টারে প্রোডাক্ট আপলোড হচ্ছে না
`,
  "talk/hello": `
hello there
hi are you there
কেমন আছেন
আসসালামু আলাইকুম
kemon achen
ki khobor vai
keu ki achen
salam vai
hey
good evening
hello zemora
হ্যালো ভাই
শুভ সন্ধ্যা
ভাই আছেন
hello vai
vai asen
assalamu alaikum vai
hi apu
kemon acen vaia
assalamualaikum
good morning
are you online
আসসালামু আলাইকুম ভাই
শুভ সকাল
কেমন আছেন ভাই
apnara ki online asen
ki obostha
hi
hello
hey hey
bhaiya asen naki
hello apu
apu asen
আপু আছেন
hello sir
hello apu, asen?
good night
শুভ রাত্রি
assalamu alaikum
ki obostha bhai
hlw
hiii
anybody here
is somebody there
কেউ আছেন ভাই
hello vai achen
vai
ভাই
apu
bhaiya
eid mubarak
ঈদ মোবারক
jumma mubarak
জুম্মা মোবারক
ramadan mubarak
রমজান মোবারক
shuvo sokal
happy new year
শুভ নববর্ষ
`,
  "talk/thanks": `
thank you very much
great service
অনেক ধন্যবাদ
খুব ভালো লাগলো
onek dhonnobad
valo laglo apnader service
ok bujhlam
ok thank you
that is all, thanks
you are so helpful
perfect, got it
ঠিক আছে ভাই
ধন্যবাদ আপু
আচ্ছা বুঝলাম
thik ase vai
accha bujhlam thanks
thanku apu
parcel paisi, onek valo
পার্সেল পেয়েছি, খুব ভালো হয়েছে
i got my parcel, everything is great
thanks
thank you so much for your help
ধন্যবাদ
অনেক ধন্যবাদ ভাই
dhonnobad
thnx
good job
service valo lagse
i understand, that helped a lot
বুঝলাম, অনেক উপকার হলো
bujhlam onek upokar holo
jinis ta paisi, khub sundor
product hate peyechi apu, onek sundor
প্রোডাক্ট পেয়েছি আপু, অনেক সুন্দর
received, thank you apu
ok apu
ধন্যবাদ, পার্সেল হাতে পেয়েছি
product hate peyechi apu, onek sundor, thank you
your service was very good last time
আগেও কিনেছি, সার্ভিস ভালো ছিল
age kinechi, service valo chilo
apnader page theke age kinechi, service khub valo chilo
apnader service onek valo
আপনাদের সার্ভিস খুব ভালো
খুব ভালো সার্ভিস পেয়েছি
best service
i love your shop
thik ase apu, pore janabo
ঠিক আছে, পরে জানাব
ok i will let you know later
accha vebe janabo
vebe dekhi
ভেবে দেখি
ok i will think about it
pore nibo inshallah
alhamdulillah product ta valo
আচ্ছা ঠিক আছে, পরে কথা হবে
pore kotha hobe
talk to you later
see you
no that is all
na ar kichu na
না আর কিছু না
That's fine, I will order tomorrow
i will order tomorrow
ok i will think and tell you
kal order dibo
কাল অর্ডার দেব
fine, no problem
alright then
ok i got it
thik ase kalke janabo
beton pele order dibo
বেতন পেলে অর্ডার দেব
good to know
nice
wow
ok great
no thanks
na thak, dhonnobad
না থাক, ধন্যবাদ
bujhte parsi
i understand now
ধন্যবাদ ভাই
valo service, thank you
dhonnobad apnake
thnx vai
good service, thank you so much!
thanks a lot, you were very helpful
sob thik ache, dhonnobad vai
ty
tysm
`,
  "talk/question": `
i have a question
can i ask something
i want to know something
একটা প্রশ্ন ছিল
আমার একটা প্রশ্ন আছে
একটা কথা জানার ছিল
ekta proshno ase
ekta kotha janar chilo
ekta jinis jante chai
vai ekta kotha bolbo
hello, i have a question
হ্যালো, কেউ আছেন? একটা প্রশ্ন ছিল
kichu jiggesh korar chilo
one more question
আরেকটা প্রশ্ন
can you help me
একটু সাহায্য লাগবে
ektu help lagbe
can i ask you a question
i need some information
i need help
please help me
i would like to know something
কিছু জানতে চাই
একটু জানার ছিল
kichu jante chai
ektu janar chilo
help me please
info lagbe ektu
একটা বিষয়ে জানতে চাই
i have a query
`,
  "talk/mistake": `
দুঃখিত, ভুল মেসেজ
sorry, wrong message
vul kore message diye felsi
sorry vul jaygay message
ভুল করে মেসেজ দিয়ে ফেলেছি
ignore my last message
sorry i meant somebody else
kichu na, sorry
`,
};
