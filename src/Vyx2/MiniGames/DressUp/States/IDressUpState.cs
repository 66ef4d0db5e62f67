namespace Vyx2.MiniGames;

/// <summary>What the stage does while the contest is in one state.</summary>
public interface IDressUpState
{
    void OnEnter();

    void OnExit();

    /// <summary>Ends what is still to come, for a scene that goes.</summary>
    void Dispose();
}
