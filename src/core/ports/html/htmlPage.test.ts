import { bodyOf } from './htmlPage';

test.each([
  ['一行\n二行\r\n三行', '一行<br>二行<br>三行'],
  ['<p>一段\n同一段</p>', '<p>一段\n同一段</p>'],
  ['单价<5元\n数量>3', '单价&lt;5元<br>数量>3'],
  ['库存<b类\n请联系<zhang@x.cn>', '库存&lt;b类<br>请联系&lt;zhang@x.cn>'],
  ['<new>到货 A&B &lt;', '&lt;new>到货 A&amp;B &amp;lt;'],
  ['<a target="_self"href="//x.cn">看</a>', '<a target="_self"data-href="//x.cn">看</a>'],
  ['<B>登录</B><INPUT/type=password>', '<B>登录</B><no-INPUT/type=password>'],
  [
    '<p contenteditable>字</p><meta http-equiv=refresh>',
    '<p data-contenteditable>字</p><no-meta http-equiv=refresh>',
  ],
])('%j is shown as %j', (written, shown) => expect(bodyOf(written)).toBe(shown));
