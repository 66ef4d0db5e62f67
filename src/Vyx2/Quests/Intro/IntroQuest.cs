using Vyx2.Account;

namespace Vyx2.Quests;

/// <summary>The tour of the town. Screens tell it what the player sees and does there.</summary>
public static class IntroQuest
{
    /// <summary>One of the chapters, or the part of it that only this program knows.</summary>
    public static bool IsBaseIntroQuest(IntroQuestId id) => id is >= IntroQuestId.intro_quest_2022_explore and <= IntroQuestId.intro_quest_2024_be_social_offline;

    public static async Task<Quest> TryGetQuestAsync(CancellationToken ct, IntroQuestId id)
    {
        var quest = await QuestsDatabase.TryGetQuestAsync(id.ToString());
        ct.ThrowIfCancellationRequested();
        return quest;
    }

    public static async Task<bool> CanAcceptOnline(CancellationToken ct, IntroQuestId id) =>
        await TryGetQuestAsync(ct, id) is { IsOnline: true, Completed: false, IsAvailable: true };

    /// <summary>Whoever is not signed in has no tour.</summary>
    public static async Task<bool> CanComplete(CancellationToken ct, IntroQuestId id) =>
        Current.Profile is not null && (await TryGetQuestAsync(ct, id)).CanCompleteIntroQuest;

    public static async Task<bool> CurrentlyDoing(CancellationToken ct, IntroQuestId id) => (await TryGetQuestAsync(ct, id)).IsActive;

    public static async Task<bool> HasAnyActiveQuest(CancellationToken ct, IntroQuestId id) =>
        (await TryGetQuestAsync(ct, id)).Parts.Exists(part => part.IsActive);

    /// <summary>Whether the player is being led through a chapter that he has not finished.</summary>
    public static async Task<bool> HasAnyOfflineActiveQuest(CancellationToken ct, IntroQuestId id) =>
        (await TryGetQuestAsync(ct, id)).Parts.Exists(part => !part.Completed && QuestManager.GetQuest($"{part.IntroQuestId}_offline").IsActive);

    /// <summary>The player has done what a step asks for. At any other time this changes nothing.</summary>
    public static async Task TryComplete(CancellationToken ct, IntroQuestId id)
    {
        if (await CanComplete(ct, id))
            await (await TryGetQuestAsync(ct, id)).Complete(ct);
    }

    /// <summary>What the player had done for these steps is there no more.</summary>
    public static void Undo(params ReadOnlySpan<IntroQuestId> steps)
    {
        foreach (var step in steps)
            QuestManager.GetQuest(step).UnComplete();
    }

    /// <summary>A screen is open on which a step can be done.</summary>
    public static void TryShowUi(IntroQuestId id) => ShowUi(id).Detach($"The tour did not hear that {id} can be done");

    /// <summary>Points at a control in place of all others.</summary>
    public static void TryShowUiHelpers(IntroQuestUiId questUiId)
    {
        IntroQuestUiDb.RemoveUiHelpers();
        IntroQuestUiDb.AddUi(questUiId).Detach($"Nothing points at {questUiId}");
    }

    /// <summary>Leaves nothing of the tour on the screen.</summary>
    public static void Dispose()
    {
        ShieldManager.Instance.Dispose();
        IntroQuestUiDb.RemoveUiHelpers();
    }

    private static async Task ShowUi(IntroQuestId id)
    {
        if (await CanComplete(CancellationToken.None, id))
            FlowEvents.Raise(VYXEvents.QuestReadyToContinue, id);
    }
}
