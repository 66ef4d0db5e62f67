namespace Vyx2.Quests;

/// <summary>Points at the way back to the step that the player has left, also before the last start or for another chapter.</summary>
public sealed class CallBackToTour : WaitingUnit
{
    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        if (TourGuide.Current is { Chapter: not IntroQuestId.none } guide)
            guide.CallBack();
        else if (QuestManager.GetQuest(IntroQuestId.intro_quest_2022).Parts.Find(part => part is { IsActive: true, Completed: false }) is { } chapter)
            await QuestManager.GetQuest($"{chapter.Id}_offline").AcceptQuest(end);
        return Exit;
    }
}
