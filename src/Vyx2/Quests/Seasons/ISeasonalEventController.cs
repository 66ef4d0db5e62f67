namespace Vyx2.Quests;

/// <summary>Knows what is special about these days.</summary>
public interface ISeasonalEventController
{
    /// <summary>Loads what the season has for the player who has signed in.</summary>
    Task Initialize(CancellationToken token);

    void Clear();
}
