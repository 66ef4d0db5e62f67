namespace Vyx2.Quests;

/// <summary>Resets a completed step of the guided tour, so that it can be done again.</summary>
public sealed class UnCompleteQuest() : QuestActionUnit("Error UnCompleting quest")
{
    protected override async Task Change()
    {
        var quest = await Find(QuestId.Value.ToString());
        if (quest.IsOnline)
            Log.Warning("Error.. trying to UnComplete an Online quest: " + QuestId.Value);
        else
            quest.UnComplete();
    }
}
