/*
 * Holds the Japanese terms of use as a list of eight sections, shorter than the English ones. The
 * return period and the links come from the same shared figures and paths as in English. The
 * closing section is written out here instead of being imported: it shows the operator's name,
 * composed once at load from the operator's details, then the address on a single line and the
 * court.
 */
import { sellerPaths, sitePaths } from "../../base/paths";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { FIGURES } from "../pages/figures";
import { DetailLine } from "./DetailLine";
import { LegalLink } from "./LegalLink";
import type { LegalText } from "./LegalSections";
import { LEGAL_STYLES } from "./legal-look";
import { operatorAddress, withReading } from "./operator-texts";

/**
 * The legal name is used in its English spelling even in this Japanese text; the Japanese detail
 * taken here is the trade name.
 */
const { legalName, japaneseTradeName } = OPERATOR_DETAILS;
/**
 * The label is added before the name is combined, so that it ends up inside the brackets. With no
 * trade name the result stays empty, and the label never stands alone.
 */
const tradeName = japaneseTradeName && `屋号: ${japaneseTradeName}`;
/**
 * With the legal name "A" and the trade name "B" this gives "A（屋号: B）". If one of them is empty,
 * the other stands without brackets, and if both are empty the result is an empty string.
 */
const operator = withReading(legalName.en, tradeName, "（", "）");

/**
 * Sections that also exist in the English terms have the same ids, so that links work in both
 * languages.
 */
export const TERMS_JAPANESE: LegalText[] = [
  {
    id: "service",
    title: "1. サービス内容",
    body: (
      <>
        <p>
          Zemora（以下「当サービス」）は、バングラデシュのお客様に日本の商品をお届けするサービスです。次の3つの方法でお買い物いただけます。
        </p>
        <ul className={LEGAL_STYLES.list}>
          <li>
            <strong>Zem Shop</strong>
            ：審査を受けた出品者が、バングラデシュ国内にある商品を販売するマーケットプレイスです。
          </li>
          <li>
            <strong>Zem Proxy</strong>
            ：お客様に代わって日本のショップで商品を購入し、バングラデシュまでお届けする購入代行です。
          </li>
          <li>
            <strong>Zem Auction</strong>
            ：出品者とお客様との間で行われるオークションです。
          </li>
        </ul>
      </>
    ),
  },
  {
    id: "payment",
    title: "2. 代金の支払い",
    body: (
      <>
        <p>
          代金は、当サービスにお支払いください。代金引換の場合のみ、配送業者にお支払いいただきます。
        </p>
        <p>
          代金引換の場合を除き、商品の発送または買付けは、当サービスがご入金を確認した後に開始します。出品者への代金は、取引の完了後に当サービスが支払います。
        </p>
      </>
    ),
  },
  {
    id: "returns",
    title: "3. キャンセル・返品・返金",
    body: (
      <>
        <p>
          キャンセル、返品および返金の条件は、
          <LegalLink to={sitePaths.cancellationPolicy}>キャンセルポリシー</LegalLink>および
          <LegalLink to={sitePaths.refundPolicy}>返金ポリシー</LegalLink>に定めるとおりです。
        </p>
        <p>
          Zem ShopおよびZem Auctionの商品は、到着後{FIGURES.returns.askDays}
          日以内にお申し出いただくことにより、返金ポリシーに定める条件で返品できます。オークションの入札および落札は、取り消すことができません。
        </p>
      </>
    ),
  },
  {
    id: "prohibited",
    title: "4. 禁止事項",
    body: (
      <>
        <p>
          違法薬物、危険物、偽造品、関税法その他の法令に違反する物品の取引、および現金その他これに類するものの取引を禁止します。詳しくは
          <LegalLink to={sitePaths.prohibited}>禁止品目</LegalLink>をご覧ください。
        </p>
        <p>違反があった場合は、アカウントを停止し、必要に応じて関係当局に通報します。</p>
      </>
    ),
  },
  {
    id: "sellers",
    title: "5. 出品者の責任",
    body: (
      <p>
        出品者は、商品の説明、状態および真正性を正確に表示し、速やかに発送する責任を負います。出品者には、本規約のほか
        <LegalLink to={sellerPaths.terms}>出品者規約</LegalLink>が適用されます。
      </p>
    ),
  },
  {
    id: "money-laundering",
    title: "6. マネーロンダリング防止（AML）",
    body: (
      <>
        <p>
          当サービスは、バングラデシュ銀行が定めるマネーロンダリング防止（AML）およびテロ資金供与対策（CFT）の規則に従います。そのため、本人確認を行い、疑わしい取引をお断りして当局に届け出るほか、監督当局の求めに応じてアカウントを凍結することがあります。
        </p>
        <p>
          日本の商品の代金に係る送金および両替は、法令で認められた正規の経路によってのみ行います。
        </p>
      </>
    ),
  },
  {
    id: "law",
    title: "7. 準拠法・管轄",
    body: (
      <p>
        本規約は、日本法に準拠します。当サービスに関する紛争は、まず当サービスの苦情処理手続による解決を図るものとし、これにより解決しない場合は、大阪地方裁判所を第一審の専属的合意管轄裁判所とします。
      </p>
    ),
  },
  {
    id: "operator",
    title: "8. 運営情報",
    body: (
      <div className={LEGAL_STYLES.info}>
        <DetailLine strong details={[["事業者", operator]]} />
        <DetailLine details={[["Address", operatorAddress("ja")]]} />
        <p>Jurisdiction: 大阪地方裁判所</p>
      </div>
    ),
  },
];
