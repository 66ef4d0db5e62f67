namespace Vyx2.Quests;

public static class IntroQuest
{
    /// <summary>Tells the quest for new players, if it runs, that the screen of a step is there to point at.</summary>
    public static void TryShowUi(IntroQuestId id) => EventBus.Instance.Publish(new IntroQuestStepReachedEvent(id));

    /// <summary>Tells the quest for new players, if it runs, that a step is done.</summary>
    public static Task TryComplete(CancellationToken ct, IntroQuestId id)
    {
        ct.ThrowIfCancellationRequested();
        EventBus.Instance.Publish(new IntroQuestStepEvent(id));
        return Task.CompletedTask;
    }
}
