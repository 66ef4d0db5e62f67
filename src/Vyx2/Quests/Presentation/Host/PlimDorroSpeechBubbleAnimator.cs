using Engine.Animation;
using Engine.UI;

namespace Vyx2.Quests;

/// <summary>The speech bubble above the host. An animator lets it appear and disappear.</summary>
public sealed class PlimDorroSpeechBubbleAnimator : Component
{
    private static readonly int AnimShow = Engine.Animation.Animator.Hash("Show");

    public event Action? Clicked;

    public SceneObject Exclamation { get; set; } = null!;

    /// <summary>The tail of the bubble, which points at the host.</summary>
    public RectTransform Stem { get; set; } = null!;

    public Animator Animator { get; set; } = null!;

    public Button Button { get; set; } = null!;

    public IntroQuestSpeechBubbleTextController Greeting { get; set; } = null!;

    public void ShowBubble(bool show)
    {
        // He may have talked with the player since he was last seen to greet.
        if (show && !Animator.GetBool(AnimShow))
            Greeting.Greet();
        Animator.SetBool(AnimShow, show);
    }

    public void ShowExclamation(bool show) => Exclamation.SetActive(show);

    protected override void OnStarted() => Button.Clicked.Add(() => Clicked?.Invoke());
}
