import { StyleSheet } from 'react-native';
import { OptionButton, PageWrapper, Text } from '@/_components';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { FAQ } from './faq';
import { FEEDBACK_TOPICS } from './topics';

/** Lists the frequent questions, which have an answer, and the topics on which people can write to the staff. */
export function ChooseTopicToFeedback() {
  const navigation = useScreenNavigation();
  return (
    <PageWrapper
      barTitle="Falar com o time lumeco"
      capitalizeBarTitle={false}
      chevronDirection="left"
      scrollable
      contentStyle={styles.content}
    >
      <Text look="title" accessibilityRole="header" style={styles.title}>
        Perguntas frequentes
      </Text>
      {FAQ.map((entry, index) => (
        <OptionButton
          key={entry.text}
          option={entry}
          isFirst={index === 0}
          onPress={() => navigation.navigate(Routes.helpScreen, { ...entry })}
        />
      ))}
      <Text look="title" accessibilityRole="header" style={styles.title}>
        Sobre o que você quer falar?
      </Text>
      {FEEDBACK_TOPICS.map((topic, index) => (
        <OptionButton
          key={topic.text}
          option={topic}
          isFirst={index === 0}
          onPress={() => navigation.navigate(Routes.typeFeedbackText, { topic })}
        />
      ))}
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: PAGE_EDGE, paddingBottom: normalizeWidPx(24) },
  title: { marginTop: normalizeWidPx(24), marginBottom: normalizeWidPx(12) },
});
