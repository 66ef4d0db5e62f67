namespace Vyx2.Quests.Seasons;

/// <summary>Knows the story of the season: who stands where, and what he says.</summary>
public interface ISeasonalEventController
{
    /// <summary>Loads the story for the player who has signed in.</summary>
    Task Initialize(CancellationToken ct);

    /// <summary>Ends when <see cref="Initialize"/> has, for rooms may be there before the story.</summary>
    Task WaitUntilInitialized(CancellationToken ct);

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByQuestId(string questId);

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByContainer(string containerName);

    /// <summary>What happens wherever the player is.</summary>
    IReadOnlyList<ISeasonalEventModel> GetGlobalSeasonalEvents();

    void Clear();
}
