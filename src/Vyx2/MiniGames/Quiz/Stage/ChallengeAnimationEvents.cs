namespace Vyx2.MiniGames;

/// <summary>Tells when a question can be read.</summary>
public sealed class ChallengeAnimationEvents : ZephraBehaviour
{
    public event Action? QuestionAppearDone;

    /// <summary>Called by the clip.</summary>
    public void OnQuestionAppearDone() => QuestionAppearDone?.Invoke();
}
