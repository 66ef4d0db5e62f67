namespace Vyx2.Quests;

public static class IntroQuest
{
    /// <summary>One of the parts that a player accepts, rather than the whole quest or a step.</summary>
    public static bool IsBaseIntroQuest(IntroQuestId id) => id is >= IntroQuestId.intro_quest_2022_explore and <= IntroQuestId.intro_quest_2024_be_social_offline;

    /// <summary>The game gives no quests yet, so none is ever active.</summary>
    public static Task<bool> HasAnyActiveQuest(CancellationToken ct, IntroQuestId id) => ct.IsCancellationRequested ? Task.FromCanceled<bool>(ct) : Task.FromResult(false);

    /// <inheritdoc cref="HasAnyActiveQuest"/>
    public static Task<bool> HasAnyOfflineActiveQuest(CancellationToken ct, IntroQuestId id) => HasAnyActiveQuest(ct, id);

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
