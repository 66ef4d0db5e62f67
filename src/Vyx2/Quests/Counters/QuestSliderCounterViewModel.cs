/*
 * Supplies the counter card with its numbers and completes the quest on request. WithContext must
 * run first: it looks up the quest, subscribes to its state and reads the first numbers. After
 * that, changes of the quest's state and progress events from the backend both lead to
 * UpdateQuestState. Completing the quest opens the reward conversation, and the card closes
 * together with it.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Provides the player's progress in a quest and claims the reward.</summary>
public sealed class QuestSliderCounterViewModel : ViewModel
{
    private const string REWARD_PREVIEW = "10friends_preview";
    private const string CONVERSATION_ID = "first_five_make_10_friends_reward";

    private readonly IEventBus eventBus;
    private readonly RelayCommand completeQuestCommand;
    private string questId = "";
    private Quest? quest;
    private RewardConversationPopup? rewardConversationPopup;

    public QuestSliderCounterViewModel(IEventBus eventBus)
    {
        this.eventBus = eventBus;
        // The command can run only while the quest can be completed, so UpdateQuestState has to
        // announce each possible change.
        completeQuestCommand = new RelayCommand(() => CompleteQuest().Detach("The reward of a quest was not claimed"), () => quest is { CanComplete: true });
        Listen<DailyQuestBackendProgressedEvent>(eventBus, OnProgressed);
    }

    public string? IconPath { get; private set => SetField(ref field, value); }

    public string? TextKey { get; private set => SetField(ref field, value); }

    public int CurrentValue { get; private set => SetField(ref field, value); }

    public int MaxValue { get; private set => SetField(ref field, value); }

    public ICommand CompleteQuestCommand => completeQuestCommand;

    public QuestSliderCounterViewModel WithContext(string shownQuestId, string iconPath, string textKey)
    {
        questId = shownQuestId;
        IconPath = iconPath;
        TextKey = textKey;
        quest = QuestManager.GetQuestOrNullIfNotFound(questId);
        if (quest is null)
            Report.Error($"[QuestSliderCounterViewModel] Quest with id {questId} not found");
        // An unknown quest leaves the field null; the card then keeps its picture and text, but
        // gets no numbers.
        quest?.StateUpdated += UpdateQuestState;
        UpdateQuestState();
        return this;
    }

    public override void Dispose()
    {
        // Undoes the subscriptions from WithContext and CompleteQuest. Either object may be
        // missing, if the quest was not found or no reward was shown.
        quest?.StateUpdated -= UpdateQuestState;
        rewardConversationPopup?.OnClosed -= Close;
        base.Dispose();
    }

    private void OnProgressed(DailyQuestBackendProgressedEvent e)
    {
        if (e.Quest.DefinitionId == questId)
            UpdateQuestState();
    }

    private void UpdateQuestState()
    {
        if (quest is null)
            return;

        // Progress comes from the player's record and the target from the event definition. If
        // either is missing, the former numbers stay. The target is set first, so a change from
        // 0/0 to 3/10 passes through 0/10 and not 3/0.
        if (QuestsDatabase.TryGetOnlineQuestData(questId, out var data) && QuestsDatabase.TryGetEventQuestOnlineDefinition(questId, out var definition))
            (MaxValue, CurrentValue) = (definition.Target, data.Progress);
        else
            Report.Error($"[QuestSliderCounterViewModel] Quest with id {questId} not found while trying to update state");
        completeQuestCommand.RaiseCanExecuteChanged();
    }

    /// <summary>Completes the quest and shows its reward. If that fails, the player can try again.</summary>
    private async Task CompleteQuest()
    {
        if (quest is not { CanComplete: true } || !await quest.Complete())
            return;

        rewardConversationPopup = RewardConversationPopup.ShowConversation(CONVERSATION_ID, REWARD_PREVIEW, "");
        // Without a popup there is no closing to wait for, as when the same conversation is
        // already open without a reward, so the card closes at once.
        if (rewardConversationPopup is null)
            Close();
        rewardConversationPopup?.OnClosed += Close;
    }
}
