namespace Vyx2.Quests;

/// <summary>Leads the player from control to control. The flow goes on when he has done all, and ends when he leaves the tour.</summary>
public sealed class LeadThroughSteps : WaitingUnit
{
    private readonly ValueInput<List<TourStep>> steps;
    private readonly ValueInput<string> conversationId;

    public LeadThroughSteps()
    {
        steps = AddValueInput<List<TourStep>>("Steps");
        conversationId = AddValueInput("ConversationId", "tour_steps");
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end) =>
        await TourGuide.Lead(steps.Value, conversationId.Value, end) ? Exit : null;
}
