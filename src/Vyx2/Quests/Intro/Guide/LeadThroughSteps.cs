namespace Vyx2.Quests;

/// <summary>Leads the player from control to control. The flow goes on when he has done all, and ends when he leaves the tour.</summary>
public sealed class LeadThroughSteps : WaitingUnit
{
    private readonly ValueInput<IntroQuestId> chapter;
    private readonly ValueInput<List<TourStep>> steps;
    private readonly ValueInput<string> conversationId;

    public LeadThroughSteps()
    {
        chapter = AddValueInput("Chapter", IntroQuestId.none);
        steps = AddValueInput<List<TourStep>>("Steps");
        conversationId = AddValueInput("ConversationId", "tour_steps");
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        if (await TourGuide.Lead(steps.Value, chapter.Value, conversationId.Value, end))
            return Exit;

        // It can be gone on with, now that nobody leads through it.
        if (chapter.Value != IntroQuestId.none && TourGuide.Current?.Chapter != chapter.Value)
            QuestManager.GetQuest($"{chapter.Value}_offline").IsActive = false;
        return null;
    }
}
