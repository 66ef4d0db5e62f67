namespace Vyx2.MiniGames;

/// <summary>Raises an event when the animation that shows a question has ended.</summary>
public sealed class ChallengeAnimationEvents : ZephraBehaviour
{
    public event Action? QuestionAppearDone;

    /// <summary>Called by the animation clip.</summary>
    public void OnQuestionAppearDone() => QuestionAppearDone?.Invoke();
}
