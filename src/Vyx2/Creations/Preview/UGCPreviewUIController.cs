using Vyx2.Core;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows and hides the buttons and texts around the creation in the preview.</summary>
public sealed class UGCPreviewUIController(UGCPreviewModel model) : IDisposable
{
    private const float SecondsUntilHidden = 3f;

    private readonly List<(UIBase Element, UGCPreviewUIElementModel Rule)> elements = [];
    private CancellationTokenSource? autoHide;
    private bool uiVisible;
    private bool haveLeft;

    /// <summary>Raised whenever the visibility is set, even if it does not change.</summary>
    public event Action<bool>? UiVisibilityChanged;

    public bool IsFullScreen { get; private set; }

    public WatchProgress WatchProgress { get; private set; }

    /// <summary>Keeps the buttons visible: neither time nor a click hides them.</summary>
    public bool UIForcedToBeVisible { get; set; }

    /// <summary>Whether the player is busy beside the creation, for example with comments. Then the buttons are not hidden automatically.</summary>
    public Func<bool> IsBusy { get; init; } = static () => false;

    /// <summary>The creation that is shown. Setting it resets the progress.</summary>
    public UgcInfo UgcInfo
    {
        get;
        set
        {
            (field, WatchProgress) = (value, WatchProgress.Unstarted);
            Refresh();
        }
    }
    = null!;

    public void MapElement(UIBase element, UGCPreviewUIElementModel rule) => elements.Add((element, rule));

    public void SetFullScreen(bool fullScreen) => SwitchMode(fullScreen, uiVisible);

    public void SetUIVisibility(bool visible) => SwitchMode(IsFullScreen, visible);

    public void SetupInitialMode(bool fullScreen, bool visible) => SwitchMode(fullScreen, visible);

    public void ToggleUIVisibility()
    {
        if (!UIForcedToBeVisible)
            SetUIVisibility(!uiVisible);
    }

    public bool GetUIVisibility() => uiVisible;

    /// <summary>Checks all rules again.</summary>
    public void Refresh() => SwitchMode(IsFullScreen, uiVisible);

    public void WatchProgressChanged(WatchProgress progress)
    {
        // A movie of the shortest length counts as watched only after it has ended.
        if (progress < WatchProgress)
            return;

        WatchProgress = progress;
        if (progress == WatchProgress.Watched)
        {
            Refresh();
        }
        else if (progress == WatchProgress.Ended && model.ShowUIWhenEnded)
        {
            CancelAutoHideTimer();
            SetUIVisibility(true);
        }
    }

    public void PlaybackStarted()
    {
        UIForcedToBeVisible = false;
        if (WatchProgress != WatchProgress.Ended)
            return;

        WatchProgress = WatchProgress.Watched;
        Refresh();
    }

    /// <summary>Starts the time after which the buttons are hidden, unless they have to stay, for example because a movie has ended.</summary>
    public void TryStartAutoHide()
    {
        if (!model.AutoHideUIAfterAWhile || !uiVisible || UIForcedToBeVisible || (model.ShowUIWhenEnded && WatchProgress == WatchProgress.Ended))
            return;

        CancelAutoHideTimer();
        autoHide = new CancellationTokenSource();
        HideLater(autoHide.Token).Detach("The buttons around a creation do not leave");
    }

    /// <summary>Shows the buttons again if they were hidden automatically, but not if the player has hidden them.</summary>
    public void OnPointerMoved()
    {
        if (haveLeft)
            SetUIVisibility(true);
        else
            TryStartAutoHide();
    }

    public void Dispose()
    {
        CancelAutoHideTimer();
        elements.Clear();
    }

    private void CancelAutoHideTimer()
    {
        autoHide?.Cancel();
        autoHide = null;
    }

    private void SwitchMode(bool fullScreen, bool visible)
    {
        uiVisible = visible;
        haveLeft = false;
        if (fullScreen != IsFullScreen)
        {
            IsFullScreen = fullScreen;
            EventBus.Instance.Publish(new ActivityBarEvent(fullScreen ? ActivityBarEventType.HIDE_ACTIVITY_BAR : ActivityBarEventType.SHOW_ACTIVITY_BAR));
        }

        var mode = (fullScreen, visible) switch
        {
            (true, true) => UGCPreviewModel.Mode.FullScreenWithUI,
            (true, false) => UGCPreviewModel.Mode.FullScreenWitoutUI,
            (false, true) => UGCPreviewModel.Mode.WindowedWithUI,
            (false, false) => UGCPreviewModel.Mode.WindowedWithoutUI,
        };
        foreach (var (element, rule) in elements)
            element.Visible = rule.Modes.Contains(mode) && rule.Requirements.TrueForAll(IsFulfilled);

        Receivers.Tell(UiVisibilityChanged, receiver => receiver(visible));
        TryStartAutoHide();

        bool IsFulfilled(RequirementBase requirement) => requirement is UGCPreviewRequirement own ? own.IsFulfilled(this) : requirement.IsFulfilled();
    }

    private async Task HideLater(CancellationToken token)
    {
        await App.Loop.Seconds(SecondsUntilHidden, token);
        if (IsBusy())
            return;

        SetUIVisibility(false);
        haveLeft = true;
    }
}
