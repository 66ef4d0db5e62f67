namespace Vyx2.Quests;

/// <summary>Guides the player through the steps of a chapter. The flow continues when all are done, and ends if he leaves the tour.</summary>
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

        // Deactivates the chapter's offline counterpart, so that the player can start the chapter again.
        if (chapter.Value != IntroQuestId.none && TourGuide.Current?.Chapter != chapter.Value)
            QuestManager.GetQuest($"{chapter.Value}_offline").IsActive = false;
        return null;
    }
}
