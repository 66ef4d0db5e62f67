namespace Vyx2.MiniGames;

/// <summary>Tells when the opening of a stage is over.</summary>
public sealed class StageAnimationEvents : ZephraBehaviour
{
    public event Action? IntroDone;

    /// <summary>Called by the clip.</summary>
    public void OnIntroDone() => IntroDone?.Invoke();
}
