// @vitest-environment jsdom
import { render, screen } from '@testing-library/react';
import { Provider } from 'jotai';
import { expect, test } from 'vitest';
import { cached, createContainer } from '../../src/logic/container';
import { useCached } from '../../src/ui/use_cached';

test('what has failed is read again when a screen opens, what is written shows at once', async () => {
  const container = createContainer();
  const answers = [Promise.reject(new Error('disk')), Promise.resolve('old'), Promise.resolve('new')];
  const provider = cached(() => answers.shift()!);
  await expect(container.get(provider)).rejects.toThrow('disk');
  const Screen = () => useCached(provider)?.value;
  render(
    <Provider store={container}>
      <Screen />
    </Provider>,
  );
  await screen.findByText('old');
  container.set(provider);
  await screen.findByText('new');
});
