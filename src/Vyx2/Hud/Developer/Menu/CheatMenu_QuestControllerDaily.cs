/*
 * Offers progress and completion for daily goals; the other actions throw at once, which the quest
 * page reports as not offered. Neither offered action writes to the info text, so the page stays
 * blank after them.
 */
using Engine.Text;
using Vyx2.Quests;

namespace Vyx2.Hud;

/// <summary>Changes the daily goals.</summary>
public sealed class CheatMenu_QuestControllerDaily : ICheatMenu_QuestController
{
    public void AcceptQuest(string questId, TextGraphic infoText) => throw new NotImplementedException();

    public void ProgressQuest(string questId, TextGraphic infoText) => EventBus.Instance.Publish(new DailyQuestClientProgressEvent(questId));

    public void CompleteQuest(string questId, TextGraphic infoText)
    {
        // A goal that cannot be completed yet is left unchanged.
        var quest = QuestManager.GetQuest(questId);
        if (quest.CanComplete)
            quest.Complete().Detach("The goal could not be completed");
    }

    public void StateOfQuest(string questId, TextGraphic infoText) => throw new NotImplementedException();

    public void ForceFetchQuests(TextGraphic infoText) => throw new NotImplementedException();

    public Task<List<string>> GetQuests() => throw new NotImplementedException();
}
