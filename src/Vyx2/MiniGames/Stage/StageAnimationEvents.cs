namespace Vyx2.MiniGames;

/// <summary>Raises an event when the opening animation of a stage has ended.</summary>
public sealed class StageAnimationEvents : ZephraBehaviour
{
    public event Action? IntroDone;

    /// <summary>Called by the animation clip.</summary>
    public void OnIntroDone() => IntroDone?.Invoke();
}
