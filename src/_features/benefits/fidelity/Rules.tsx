import { View } from 'react-native';
import { Text } from '@/_components';

export const Rules = ({ rules }: { rules: string[] }) => (
  <View>
    {rules.map((rule) => (
      <Text key={rule}>{`- ${rule}`}</Text>
    ))}
  </View>
);
