namespace Vyx2.Quests;

/// <summary>
/// Finds out whether a part of a quest is active. Can check the parts' offline counterparts instead, which exist only in the client.
/// </summary>
public sealed class HasAnyActiveQuest : WaitingUnit
{
    /// <summary>Seconds to wait if a part is active, because what it shows to the player may still be appearing.</summary>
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
