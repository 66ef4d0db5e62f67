using Vyx2.Account;

namespace Vyx2.Quests;

/// <summary>The guided tour for new players. Screens report here what the player sees and does.</summary>
public static class IntroQuest
{
    /// <summary>Whether the id belongs to a chapter of the tour, or to a chapter's offline counterpart, which exists only in the client.</summary>
    public static bool IsBaseIntroQuest(IntroQuestId id) => id is >= IntroQuestId.intro_quest_2022_explore and <= IntroQuestId.intro_quest_2024_be_social_offline;

    public static async Task<Quest> TryGetQuestAsync(CancellationToken ct, IntroQuestId id)
    {
        var quest = await QuestsDatabase.TryGetQuestAsync(id.ToString());
        ct.ThrowIfCancellationRequested();
        return quest;
    }

    public static async Task<bool> CanAcceptOnline(CancellationToken ct, IntroQuestId id) =>
        await TryGetQuestAsync(ct, id) is { IsOnline: true, Completed: false, IsAvailable: true };

    /// <summary>Whether this step can be completed now. Always false if nobody is signed in.</summary>
    public static async Task<bool> CanComplete(CancellationToken ct, IntroQuestId id) =>
        Current.IsSignedIn && (await TryGetQuestAsync(ct, id)).CanCompleteIntroQuest;

    public static async Task<bool> CurrentlyDoing(CancellationToken ct, IntroQuestId id) => (await TryGetQuestAsync(ct, id)).IsActive;

    public static async Task<bool> HasAnyActiveQuest(CancellationToken ct, IntroQuestId id) =>
        (await TryGetQuestAsync(ct, id)).Parts.Exists(part => part.IsActive);

    /// <summary>Whether the player is being guided through a chapter that he has not finished.</summary>
    public static async Task<bool> HasAnyOfflineActiveQuest(CancellationToken ct, IntroQuestId id) =>
        (await TryGetQuestAsync(ct, id)).Parts.Exists(part => !part.Completed && QuestManager.GetQuest($"{part.IntroQuestId}_offline").IsActive);

    /// <summary>
    /// Completes a step of the tour, because the player has done what it asks for. If he has not come back to its chapter since a restart, the step
    /// counts as soon as he does. At any other time nothing changes.
    /// </summary>
    public static async Task TryComplete(CancellationToken ct, IntroQuestId id)
    {
        if (await CanComplete(ct, id))
            await (await TryGetQuestAsync(ct, id)).Complete(ct);
        else if (Current.IsSignedIn)
            TourMemory.Add(id);
    }

    /// <summary>Resets steps whose result has been discarded, for example by leaving an editor without saving.</summary>
    public static void Undo(params ReadOnlySpan<IntroQuestId> steps)
    {
        foreach (var step in steps)
        {
            var quest = QuestManager.GetQuest(step);
            quest.UnComplete();
            TourMemory.Forget([quest]);
        }
    }

    /// <summary>Tells the tour that the screen is open in which this step can be done.</summary>
    public static void TryShowUi(IntroQuestId id) => ShowUi(id).Detach($"The tour did not hear that {id} can be done");

    /// <summary>Points an arrow or hand at a control. All others are removed.</summary>
    public static void TryShowUiHelpers(IntroQuestUiId questUiId)
    {
        IntroQuestUiDb.RemoveUiHelpers();
        IntroQuestUiDb.AddUi(questUiId).Detach($"Nothing points at {questUiId}");
    }

    /// <summary>Removes everything that the tour shows on the screen.</summary>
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
