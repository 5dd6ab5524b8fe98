import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withDangerousMod, withInfoPlist } from 'expo/config-plugins';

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

/** What WeChat needs in the native projects to bring the user back after a share. */
export default function withWechat(config: ExpoConfig, { appId }: { appId?: string }): ExpoConfig {
  if (!appId) return config;
  const withUrl = withInfoPlist(config, (mod) => {
    mod.modResults.CFBundleURLTypes = [
      ...(mod.modResults.CFBundleURLTypes ?? []),
      { CFBundleURLName: 'weixin', CFBundleURLSchemes: [appId] },
    ];
    return mod;
  });
  const withActivity = withAndroidManifest(withUrl, (mod) => {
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
    mod.modResults.manifest.queries.push({ package: [{ $: { 'android:name': 'com.tencent.mm' } }] });
    return mod;
  });
  return withDangerousMod(withActivity, [
    'android',
    (mod) => {
      const packageName = mod.android?.package ?? '';
      const folder = join(
        mod.modRequest.platformProjectRoot,
        'app/src/main/java',
        ...packageName.split('.'),
        'wxapi',
      );
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'WXEntryActivity.java'), entryActivity(packageName));
      return mod;
    },
  ]);
}
