/*
 * Acts on quests through QuestManager and reports in the info text. The changing actions start a
 * local async method and return at once, so their text appears later and their exceptions go to
 * Detach. Listing throws directly, which lets the quest page show that it is not offered.
 */
using Engine.Text;
using Vyx2.Quests;

namespace Vyx2.Hud;

/// <summary>Changes the quests that are told in conversations, and those of the tour for new players.</summary>
public sealed class CheatMenu_QuestControllerOld : ICheatMenu_QuestController
{
    public void AcceptQuest(string questId, TextGraphic infoText)
    {
        Accept().Detach("The quest could not be accepted");

        async Task Accept()
        {
            // An unknown quest ends this quietly, and the text stays as it was.
            if (await QuestManager.TryGetQuest(questId) is not { } quest)
                return;

            await quest.AcceptQuest();
            // Acceptance is reported only if the quest is active afterwards.
            if (quest.IsActive)
                infoText.Text = $"Quest {questId} accepted";
        }
    }

    public void ProgressQuest(string questId, TextGraphic infoText)
    {
        Progress().Detach("The quest could not be progressed");

        async Task Progress()
        {
            // Unlike accepting, this treats an unknown id as an error, which is reported through
            // Detach and not in the text.
            var quest = QuestManager.GetQuestOrNullIfNotFound(questId) ?? throw new InvalidOperationException("There is no quest " + questId);
            infoText.Text = await QuestManager.SetQuestPartAsCompletedOnServer(quest) ? $"Quest {questId} progressed" : $"Quest {questId} FAILED to progress!";
        }
    }

    public void CompleteQuest(string questId, TextGraphic infoText)
    {
        Complete().Detach("The quest could not be completed");

        async Task Complete()
        {
            var quest = QuestManager.GetQuest(questId);
            // Complete is called only if the quest allows it, and success is written only if it
            // returns true. Otherwise the text does not change.
            if (quest.CanComplete && await quest.Complete())
                infoText.Text = $"Quest {questId} completed";
        }
    }

    public void StateOfQuest(string questId, TextGraphic infoText) => infoText.Text = QuestManager.GetQuestOrNullIfNotFound(questId) is not { } quest
        ? $"Quest {questId} not found"
        : $"{questId} Active: {quest.IsActive}. Fully progressed: {quest.IsFullyProgressed}\n"
            + $"completed: {quest.Completed}. Current progress: {quest.GetCurrentStepAssumingLinear()}. "
            + $"Is Online: {quest.IsOnline}. Target:{quest.GetMaxStepsAssumingLinear()}";

    public void ForceFetchQuests(TextGraphic infoText) => infoText.Text = "Force fetching not supported";

    public Task<List<string>> GetQuests() => throw new NotImplementedException();
}
