namespace Vyx2.Quests.Seasons;

/// <summary>Provides the records of the season's story: where characters and props appear, and what they say.</summary>
public interface ISeasonalEventController
{
    /// <summary>Loads the story for the player who is signed in. If that fails, the game goes on without it.</summary>
    Task Initialize(CancellationToken ct);

    /// <summary>Waits until <see cref="Initialize"/> has finished. A room may load faster than the story.</summary>
    Task WaitUntilInitialized(CancellationToken ct);

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByQuestId(string questId);

    IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByContainer(string containerName);

    /// <summary>The records that do not belong to a place in a room.</summary>
    IReadOnlyList<ISeasonalEventModel> GetGlobalSeasonalEvents();

    void Clear();
}
