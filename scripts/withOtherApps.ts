import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
} from 'expo/config-plugins';

const mapSchemes = { android: ['amapuri', 'baidumap'], ios: ['iosamap', 'baidumap'] };
const wechatSchemes = ['weixin', 'weixinULAPI', 'weixinURLParamsAPI'];

/** WeChat answers to this class by its fixed name; the module waits for the intent under this action. */
const entryActivity = (packageName: string) => `package ${packageName}.wxapi;

import android.app.Activity;
import android.content.Intent;
import android.os.Bundle;

public class WXEntryActivity extends Activity {
  @Override
  protected void onCreate(Bundle state) {
    super.onCreate(state);
    Intent answer = new Intent("com.hector.nativewechat.ACTION_REDIRECT_INTENT");
    answer.setPackage(getPackageName());
    answer.putExtra("intent", getIntent());
    sendBroadcast(answer);
    finish();
  }
}
`;

/** An iPhone opens the client by a link when WeChat is done; WeChat's library trusts the client once it has read one. */
function handToWechat(delegate: string): string {
  const above = (anchor: RegExp, src: string, tag: string, newSrc: string) =>
    CodeGenerator.mergeContents({ src, tag, anchor, newSrc, offset: 0, comment: '//' }).contents;
  const withImport = above(/^import React$/m, delegate, 'wechat-import', 'import WechatOpenSDK');
  return above(
    /RCTLinkingManager\.application\(application, continue: userActivity/,
    withImport,
    'wechat-link',
    // Nobody waits for what it says: a share has ended once WeChat was opened.
    '    if WXApi.handleOpenUniversalLink(userActivity, delegate: nil) { return true }',
  );
}

/** A phone tells about other apps only what the native project names: the map apps, and WeChat with its way back. */
export default function withOtherApps(
  config: ExpoConfig,
  { wechatAppId }: { wechatAppId?: string },
): ExpoConfig {
  const withIos = withInfoPlist(config, (mod) => {
    mod.modResults.LSApplicationQueriesSchemes = [...mapSchemes.ios, ...wechatSchemes];
    if (wechatAppId) {
      const back = { CFBundleURLName: 'weixin', CFBundleURLSchemes: [wechatAppId] };
      mod.modResults.CFBundleURLTypes = [...(mod.modResults.CFBundleURLTypes ?? []), back];
    }
    return mod;
  });
  const withWayBack = withAppDelegate(withIos, (mod) => {
    if (wechatAppId) mod.modResults.contents = handToWechat(mod.modResults.contents);
    return mod;
  });
  const withManifest = withAndroidManifest(withWayBack, (mod) => {
    mod.modResults.manifest.queries.push({
      package: [{ $: { 'android:name': 'com.tencent.mm' } }],
      intent: mapSchemes.android.map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    });
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.activity = [
      ...(application.activity ?? []),
      {
        $: {
          'android:name': '.wxapi.WXEntryActivity',
          'android:exported': 'true',
          'android:launchMode': 'singleTask',
          'android:theme': '@android:style/Theme.Translucent.NoTitleBar',
        },
      },
    ];
    return mod;
  });
  return withDangerousMod(withManifest, [
    'android',
    (mod) => {
      const name = mod.android?.package ?? '';
      const folder = join(
        mod.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...name.split('.'),
        'wxapi',
      );
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'WXEntryActivity.java'), entryActivity(name));
      return mod;
    },
  ]);
}
