/*
 * Tests the wizard's reducer together with the functions that plan a change from its state. Each
 * test feeds a sequence of actions to the plain reducer, without a store or requests, and checks
 * the resulting state or the change that would be submitted. The answers of the back-end are
 * ordinary actions here, so a late or swapped answer is simply a different order in the sequence.
 */
import { expect, test } from 'vitest';
import type { ChangeCard } from '#features/member_profiles/card_changes.ts';
import { canGoOn, changeToSubmit, otherCardsWarning, reasonAgainstChange } from './change_plan';
import { changeWizard } from './change_wizard';
import { ChangeWizardAction as Act, WizardSteps } from './wizard_actions';

const PHONE = '13900000001';
/**
 * All cards share `PHONE` unless `more` overrides it. `card(2)` has the `member_no` "2" and the
 * `display_no` "VIP2", so a mix-up of the two numbers shows.
 */
const card = (no: number, more: Partial<ChangeCard> = {}): ChangeCard => ({
  name: `会员${no}`,
  phone: PHONE,
  member_no: String(no),
  display_no: `VIP${no}`,
  ...more,
});

/**
 * The inner call with an undefined state yields the initial state, and the actions are then
 * applied to it in turn.
 */
const run = (...actions: object[]) =>
  (actions as { type: string }[]).reduce(changeWizard, changeWizard(undefined, { type: '' }));

/**
 * The order is needed: editing the phone resets the search, and the answer counts only while a
 * search is running.
 */
const upgrade = (cards: ChangeCard[]) =>
  run(
    Act.initWizard({ changeType: 'change_member_no' }),
    Act.changeOfflineMemberPhone(PHONE),
    Act.searchOfflineMembers(PHONE),
    Act.searchOfflineMembersDone({ phone: PHONE, cards }),
  );

const marked = { retain: true };
test.each([
  [
    'the marked card replaces the first of the others, and the user has no card to choose',
    [card(1), card(2, marked), card(3)],
    { type: 'change_member_no', params: { old: 'VIP1', new: 'VIP2' } },
    false,
  ],
  [
    'without a mark the first card stays, unless the user chooses the other',
    [card(1), card(2)],
    { type: 'change_member_no', params: { old: 'VIP2', new: 'VIP1' } },
    true,
  ],
  [
    'three cards without a mark are merged',
    [card(1), card(2), card(3)],
    { type: 'combine', params: { retain: { member_no: 'VIP1' } } },
    true,
  ],
])('upgrade: %s', (_, cards, change, hasChoice) => {
  const wizard = upgrade(cards);
  expect(canGoOn(wizard)).toBe(true);
  // Compares only the fields listed in the table, so the rows can leave out the members.
  expect(changeToSubmit(wizard)).toMatchObject(change);
  // A marked card settles what stays, so the step for choosing is left out. Without a mark it's
  // there, even if the cards end up merged.
  expect(wizard.steps.includes(WizardSteps.PICK_RETAINED_STEP)).toBe(hasChoice);
});

test.each([
  ['one card', [card(1)]],
  ['two marked cards', [card(1, marked), card(2, marked)]],
])('upgrade: %s can’t be upgraded', (_, cards) => {
  const wizard = upgrade(cards);
  // Both reasons contain this phrase. A single card has no other to move to, and two marked cards
  // leave none to replace.
  expect(reasonAgainstChange(wizard)).toMatch('无需升级');
  expect(canGoOn(wizard)).toBe(false);
});

test('a merge keeps the first card unless another is chosen, and removing the chosen card resets the choice', () => {
  const other = card(2, { phone: '13900000002' });
  const wizard = run(Act.initWizard({ changeType: 'combine', cards: [card(1), other, card(3)] }));
  const choice = ({ retainedMemberNo, retainedPhone }: typeof wizard) => [
    retainedMemberNo,
    retainedPhone,
  ];
  // Nothing is chosen yet, so both values come from the first card.
  expect(choice(wizard)).toEqual(['VIP1', PHONE]);
  const withChoice = [
    Act.changeRetainedMemberNo('VIP2'),
    Act.changeRetainedPhone(other.phone),
  ].reduce(changeWizard, wizard);
  // Card 2 is still there after card 1 is removed, so the choice holds although the positions
  // shift.
  expect(choice(changeWizard(withChoice, Act.removeCard(0)))).toEqual(['VIP2', other.phone]);
  // Position 1 is the chosen card. No card that is left has its number or phone, so both values
  // fall back to card 1.
  expect(choice(changeWizard(withChoice, Act.removeCard(1)))).toEqual(['VIP1', PHONE]);
});

test('a card that is found by phone and by number is added once', () => {
  const wizard = run(
    Act.initWizard({ changeType: 'combine', cards: [card(1)] }),
    Act.searchMember('member_nos', 'VIP1'),
    Act.searchMemberDone({ searchMode: 'member_nos', searchText: 'VIP1', searchResult: card(1) }),
  );
  expect(wizard.cards).toHaveLength(1);
  expect(wizard.cardSearch.error).toBe('该会员卡已添加过');
});

// In the names of the actions, "current" stands for the new phone.
const memberAnswer = Act.loadOriginalMemberDone({ member: card(1) });
/**
 * Has another phone than `card(1)`, so that the tests can tell which phone is kept.
 */
const newPhoneOwnerAnswer = Act.loadCurrentMemberDone({
  member: card(2, { phone: '13900000002' }),
});
test.each<[string, object[]]>([
  [
    'the phone was edited',
    [Act.loadOriginalMember(PHONE), Act.changeOriginalPhone('1'), memberAnswer],
  ],
  [
    'the new phone was edited',
    [Act.loadCurrentMember(PHONE), Act.changeCurrentPhone('1'), newPhoneOwnerAnswer],
  ],
  [
    'the wizard was opened again',
    [Act.loadOriginalMember(PHONE), Act.initWizard({ changeType: 'change_phone' }), memberAnswer],
  ],
])('a late answer adds no card after %s', (_, actions) => {
  // Editing a phone or opening the wizard again sets its search to idle, and an answer without a
  // running search changes nothing.
  const wizard = run(Act.initWizard({ changeType: 'change_phone' }), ...actions);
  expect(wizard.cards).toEqual([]);
});

test.each([
  ['the member', [memberAnswer, newPhoneOwnerAnswer]],
  ['the owner of the new phone', [newPhoneOwnerAnswer, memberAnswer]],
])(
  'a change to an occupied phone keeps the member number and the new phone (found first: %s)',
  (_, answers) => {
    const wizard = run(
      Act.initWizard({ changeType: 'change_phone' }),
      Act.loadOriginalMember(PHONE),
      Act.loadCurrentMember('13900000002'),
      ...answers,
    );
    // The original member comes first in the cards whatever the order of the answers, hence VIP1.
    // Each answer also clears the choice. Otherwise the default taken after the first answer would
    // pass for a choice: the old phone would stay in the first case, and VIP2 in the second.
    expect(wizard).toMatchObject({ retainedMemberNo: 'VIP1', retainedPhone: '13900000002' });
  },
);

test('a late answer changes neither a finished change nor the next one', () => {
  const wizard = upgrade([card(1), card(2)]);
  const submitted = [
    Act.submitChange(changeToSubmit(wizard)),
    Act.submitChangeDone({ id: 7 }),
  ].reduce(changeWizard, wizard);
  const executing = Act.checkChangeStateDone(7, 'executing');
  const finished = changeWizard(submitted, Act.checkChangeStateDone(7, 'finished'));
  // A check moves the state only forward, so the late "executing" can't undo "finished".
  expect(changeWizard(finished, executing).changeState).toBe('finished');

  // Opening the wizard again clears the change id and the submitting flag. The late check then
  // fails because 7 isn't the current id, and both answers to the submission fail on the flag.
  const next = changeWizard(submitted, Act.initWizard({ changeType: 'combine' }));
  const late = [executing, Act.submitChangeDone({ id: 7 }), Act.submitChangeFail('')];
  expect(late.reduce(changeWizard, next)).toEqual(next);
});

test('the warning names the other cards of a phone until they are added', () => {
  const cards = [card(1), card(2, { display_no: undefined }), card(3)];
  const wizard = run(
    Act.initWizard({ changeType: 'combine', cards: cards.slice(0, 2) }),
    Act.setCardsOfPhone(PHONE, cards),
  );
  // Card 2 has no `display_no`, yet it isn't named, because cards are compared by `member_no`
  // here.
  expect(otherCardsWarning(wizard)).toMatch('其他会员卡（VIP3）没有添加');
  const added = [
    Act.searchMember('member_nos', 'VIP3'),
    Act.searchMemberDone({ searchMode: 'member_nos', searchText: 'VIP3', searchResult: card(3) }),
  ];
  // With VIP3 added no card is left out, and the result is undefined rather than a warning without
  // numbers.
  expect(otherCardsWarning(added.reduce(changeWizard, wizard))).toBeUndefined();
});
