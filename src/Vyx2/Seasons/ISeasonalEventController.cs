namespace Vyx2.Seasons;

/// <summary>Knows what is special about these days.</summary>
public interface ISeasonalEventController
{
    /// <summary>Loads what the season has for the player who has signed in.</summary>
    Task Initialize(CancellationToken token);

    void Clear();
}
