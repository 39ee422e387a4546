import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

export function FirstScreen() {
  const [text, setText] = useState('...');
  useEffect(() => {
    fetch('/usuarios/onboarding').then((r) => r.text()).then(setText, (e) => setText(String(e)));
  }, []);
  return <View style={{ flex: 1, justifyContent: 'center' }}><Text>{text.slice(0, 300)}</Text></View>;
}
