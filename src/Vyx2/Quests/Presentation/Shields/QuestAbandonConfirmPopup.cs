using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Asks whether the player wants to leave the guided tour. Closes by itself if he does not answer.</summary>
public sealed class QuestAbandonConfirmPopup : UILoadable
{
    /// <summary>Long enough for a child who has just learned to read.</summary>
    private const double AutoCloseInSeconds = 20;
    private const float FadeSeconds = 1.5f;
    private const string ConfirmButton = "0b52a7de-54c0-4a3e-9f0c-2f6f7b1d6a01";
    private const string CancelButton = "0b52a7de-54c0-4a3e-9f0c-2f6f7b1d6a02";

    public QuestAbandonConfirmPopup() => ResourceId = "intro_quest_quit_tour_popup";

    public event Action? Confirmed;

    public event Action? Canceled;

    public static QuestAbandonConfirmPopup Open() =>
        Managers.UIManager.Open<QuestAbandonConfirmPopup>(nameof(UIConfig.FixedLayers.Front), dontDestroy: true);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        Part<ButtonUI>(ConfirmButton).Clicked += () => Answer(Confirmed);
        Part<ButtonUI>(CancelButton).Clicked += () => Answer(Canceled);
        CloseUnanswered().Detach("The question whether to leave the tour stays open");
    }

    private void Answer(Action? receivers)
    {
        Receivers.Tell(receivers, receiver => receiver());
        Close();
    }

    private async Task CloseUnanswered()
    {
        await App.Loop.Seconds(AutoCloseInSeconds, Lifetime);

        // The buttons still work while the popup fades out.
        this.GetOrAdd<CanvasGroup>().TweenAlpha(0f, FadeSeconds).OnComplete(Close);
    }
}
