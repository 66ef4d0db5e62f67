namespace Vyx2.MiniGames;

/// <summary>The behaviour of the stage in one state of the game.</summary>
public interface IDressUpState
{
    void OnEnter();

    void OnExit();

    /// <summary>Cancels everything that the state still has to do. Called when the scene closes.</summary>
    void Dispose();
}
