/*
 * Shows the introduction as a heading and a column of paragraphs. The paragraph's own text serves
 * as its key, so no two of them may be the same.
 */
import { StyleSheet, View } from 'react-native';
import { Page, space, Txt } from '@/core/ui';
import { serviceIntroduction } from './serviceIntroduction';

export default function ServiceIntroductionScreen() {
  return (
    <Page plain>
      <View style={styles.text}>
        <Txt size={20} bold align="center" role="heading">
          服务介绍
        </Txt>
        {serviceIntroduction.map((paragraph) => (
          <Txt key={paragraph} size={16}>
            {paragraph}
          </Txt>
        ))}
      </View>
    </Page>
  );
}

/**
 * One gap spaces the heading and the paragraphs alike.
 */
const styles = StyleSheet.create({ text: { gap: space.xl, padding: space.m } });
