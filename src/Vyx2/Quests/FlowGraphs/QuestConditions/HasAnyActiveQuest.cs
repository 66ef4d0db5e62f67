namespace Vyx2.Quests;

/// <summary>Finds out whether a part of a quest is running, or its offline twin.</summary>
public sealed class HasAnyActiveQuest : WaitingUnit
{
    /// <summary>What the running part has begun may still be about to show itself.</summary>
    private const double SecondsToSettle = 0.1;

    private readonly ValueInput<IntroQuestId> id;
    private readonly ValueInput<bool> isOffline;
    private bool result;

    public HasAnyActiveQuest()
    {
        id = AddValueInput("ID", IntroQuestId.none);
        isOffline = AddValueInput("Check Offline", false);
        AddValueOutput("result", () => result);
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        var isActive = isOffline.Value ? await IntroQuest.HasAnyOfflineActiveQuest(end, id.Value) : await IntroQuest.HasAnyActiveQuest(end, id.Value);
        if (isActive)
            await App.Loop.Seconds(SecondsToSettle, end);
        result = isActive;
        return Exit;
    }
}
