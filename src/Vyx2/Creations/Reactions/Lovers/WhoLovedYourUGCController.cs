using Engine.Tweens;
using Engine.UI;
using Vyx2.UI;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Slides the list of players who love a creation in and out when its button is clicked.</summary>
public sealed class WhoLovedYourUGCController : ISidePanel
{
    private const float SlideSeconds = 0.5f;

    private readonly Button openButton;
    private readonly RectTransform container;
    private WhoLovedYourUGCView? whoLovedYourUGC;
    private PGCDownloadingInfoBase? pgcInfo;
    private Tween? tween;
    private int loveCount;

    /// <summary>Counts how often the list was opened, so that a slow opening notices that a later one has replaced it.</summary>
    private int openings;

    /// <param name="openButton">Opens and closes the list.</param>
    /// <param name="container">The panel for the list. It stands outside the screen, and slides in by its own width.</param>
    public WhoLovedYourUGCController(Button openButton, RectTransform container)
    {
        (this.openButton, this.container) = (openButton.Setup(OnOpenButtonClicked), container);
        openButton.SwitchesBack = true;
    }

    public event Action? ShowBegan;

    public event Action? HideBegan;

    public bool IsVisible { get; private set; }

    /// <summary>Sets the creation whose list is shown the next time it is opened.</summary>
    public void SetEntity(PGCDownloadingInfoBase pgcInfo, int loveCount) => (this.pgcInfo, this.loveCount) = (pgcInfo, loveCount);

    public void LoveCountUpdated(int loveCount)
    {
        this.loveCount = loveCount;
        whoLovedYourUGC.OrNull()?.ViewModel?.Loves = loveCount;
    }

    public void Hide()
    {
        if (!IsVisible)
            return;

        IsVisible = false;
        HideBegan?.Invoke();
        SlideTo(0f, Ease.OutBack, () =>
        {
            whoLovedYourUGC.OrNull()?.Close();
            whoLovedYourUGC = null;
        });
    }

    public void Dispose()
    {
        IsVisible = false;
        tween?.Kill();
        openButton.OrNull()?.TearDown(OnOpenButtonClicked);
    }

    private void OnOpenButtonClicked()
    {
        if (tween is not null)
            return;

        if (IsVisible)
            Hide();
        else
            OpenView().Detach("The list of who loves a creation could not be opened");
    }

    private async Task OpenView()
    {
        var opening = ++openings;
        IsVisible = true;
        ShowBegan?.Invoke();
        var panel = await Managers.ViewManager.OpenTemplateAsync<WhoLovedYourUGCView>("UI_WhoLovedThis", container, CancellationToken.None);
        if (!IsVisible || opening != openings)
        {
            // The player has closed or reopened the list while it was loading.
            panel.OrNull()?.Close();
            return;
        }

        if (!panel.IsAlive())
        {
            Hide();
            return;
        }

        var model = ViewModelFactory.Create<WhoLovedYourUGCViewModel>();
        (model.UgcID, model.Loves) = (pgcInfo!.Id!, loveCount);
        panel.ViewModel = model;
        panel.CloseButtonClicked += Hide;
        whoLovedYourUGC = panel;
        SlideTo(-container.Width, Ease.InOutBack, static () => { });
    }

    private void SlideTo(float x, Ease ease, Action arrived)
    {
        tween?.Kill();
        tween = container.TweenAnchoredX(x, SlideSeconds).SetEase(ease).OnComplete(() =>
        {
            tween = null;
            arrived();
        });
    }
}
