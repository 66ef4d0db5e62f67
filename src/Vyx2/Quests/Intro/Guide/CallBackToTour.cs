namespace Vyx2.Quests;

/// <summary>Shows the player the way back to the step where he left the guided tour last. This also works after a restart of the game.</summary>
public sealed class CallBackToTour : WaitingUnit
{
    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        if (TourGuide.Current is { Chapter: not IntroQuestId.none } guide)
            guide.CallBack();
        else if (TourMemory.FindLast(QuestManager.GetQuest(IntroQuestId.intro_quest_2022).Parts.Where(part => part is { IsActive: true, Completed: false })) is { } chapter)
            await QuestManager.GetQuest($"{chapter.Id}_offline").AcceptQuest(end);
        return Exit;
    }
}
