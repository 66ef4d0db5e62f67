/*
 * Drives a comments panel for subclasses that supply its picture, preview text and options.
 * SetEntity comes first, since opening needs the subject. Open then loads a hidden popup, gives it
 * the subject, shows its preview and slides the container in; Hide slides the container back and
 * closes the popup on arrival. Counting and opening share one cancellation source, so a new
 * subject, an opening or a hiding cancels whatever was still running. IsVisible and IsTweening
 * decide whether a click opens, hides or does nothing.
 */
using System.Globalization;
using Engine.Drawing;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Analytics;
using Vyx2.UI;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A button with the number of comments, which slides the list of comments in and out.</summary>
public abstract class VYX2Comments : ISidePanel
{
    private const float SlideSeconds = 0.5f;

    /// <summary>Delay before the number of comments is fetched, so that nothing is fetched for creations that the player only leafs past.</summary>
    private const float SecondsBeforeCounting = 0.4f;

    private readonly Button commentsButton;
    private readonly RectTransform container;
    private readonly TextGraphic commentsCounterText;
    /// <summary>
    /// Belongs to the latest operation only; BeginWork replaces it.
    /// </summary>
    private CancellationTokenSource work = new();
    private VYX2CommentsPopupUI? popup;
    private Tween? tween;

    /// <param name="container">The panel for the list. It stands outside the screen, and slides in by its own width.</param>
    protected VYX2Comments(Button commentsButton, RectTransform container, TextGraphic commentsCounterText)
    {
        this.commentsButton = commentsButton.Setup(OnCommentsButtonClicked);
        commentsButton.SwitchesBack = true;
        this.container = container;
        this.commentsCounterText = commentsCounterText;
    }

    /// <summary>
    /// Raised once the popup has loaded, not at the click.
    /// </summary>
    public event Action? ShowBegan;

    /// <summary>
    /// Raised as hiding starts. It can come without ShowBegan, because an opening that fails or is
    /// interrupted while loading also ends in Hide.
    /// </summary>
    public event Action? HideBegan;

    /// <summary>
    /// True from the start of an opening, before the popup has loaded, and false as soon as hiding
    /// starts, while the panel still slides.
    /// </summary>
    public bool IsVisible { get; private set; }

    public bool IsTweening => tween is not null;

    protected CommentSubject? Subject { get; private set; }

    protected virtual bool ShowBackButton => true;

    protected virtual bool ShowCloseButton => true;

    /// <summary>
    /// If false, the container is not moved and the step after each slide runs at once, so
    /// IsTweening stays false.
    /// </summary>
    protected virtual bool Slides => true;

    /// <summary>The name under which uses of these comments are reported to analytics; null if they are not reported.</summary>
    protected virtual string? QuillfenEntityName => null;

    protected virtual string? QuillfenEntitySub1 => null;

    /// <param name="initialCommentCount">The number of comments; negative if it has to be fetched.</param>
    public void SetEntity(CommentSubject subject, int initialCommentCount)
    {
        Subject = subject;
        // Cancels a count that is still pending for the previous subject, even if the new number
        // is already known.
        var token = BeginWork();
        if (initialCommentCount >= 0)
            Show(initialCommentCount);
        else
            Count(subject, token).Detach("VYX2Comments :: Can't setup comments");
    }

    public void Open()
    {
        if (!IsVisible && !IsTweening)
            OpenOrHide(BeginWork()).Detach("VYX2Comments :: Can't open comments");
    }

    public void Hide()
    {
        if (!IsVisible)
            return;

        IsVisible = false;
        // Stops an opening that is still loading, or the loading of its comments; the new token is
        // not needed.
        BeginWork();
        HideBegan?.Invoke();
        Slide(0f, Ease.OutBack, ClosePopup);
    }

    public void Dispose()
    {
        // Closes the popup directly instead of through Hide, so nothing slides and HideBegan is
        // not raised.
        work.Cancel();
        tween?.Kill();
        commentsButton.OrNull()?.TearDown(OnCommentsButtonClicked);
        ClosePopup();
    }

    protected abstract Task<Texture?> GetSnapshot(CancellationToken token);

    protected abstract string GetPreviewText();

    private CancellationToken BeginWork()
    {
        work.Cancel();
        work = new CancellationTokenSource();
        return work.Token;
    }

    private void Show(int count) => commentsCounterText.Text = count.ToString(CultureInfo.InvariantCulture);

    private async Task Count(CommentSubject subject, CancellationToken token)
    {
        await App.Loop.Seconds(SecondsBeforeCounting, token);
        // If the number cannot be fetched, the counter keeps its text.
        if (await Services.CommentsService.GetCommentsCount(subject.EntityType, subject.Id, token) is { } count)
            Show(count);
    }

    private void OnCommentsButtonClicked()
    {
        if (IsTweening)
            return;

        if (IsVisible)
            Hide();
        else
            Open();
    }

    private async Task OpenOrHide(CancellationToken token)
    {
        // Set before the first wait, so that a second click during loading hides the panel instead
        // of opening another popup.
        IsVisible = true;
        try
        {
            if (!await Open(token))
                Hide();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Resets the state before the error goes on to be reported. Cancellation is left out,
            // as Hide itself cancels this token after clearing IsVisible.
            Hide();
            throw;
        }
    }

    private async Task<bool> Open(CancellationToken token)
    {
        ClosePopup();
        // The local variable keeps hold of this popup across the waits, during which the field may
        // change.
        var opened = popup = Managers.UIManager.Open<VYX2CommentsPopupUI>(showAtStart: false);
        opened.RectTransform.SetParent(container, keepWorldPlacement: false);
        opened.RectTransform.FitToParent();
        await App.Loop.Until(() => opened.IsLoaded() || opened.IsFailed(), token);
        if (opened.IsFailed())
            return false;

        ShowBegan?.Invoke();
        opened.CloseClicked += OnClickedBackButton;
        opened.CommentSent += OnCommentSent;
        opened.SetupCommentsData(commentsCounterText, Subject!, ShowBackButton, ShowCloseButton);
        opened.Show(withTransition: true);

        var author = Subject!.Owner?.Name is { } name ? Managers.LocalizationManager.Translate("VYX2_UGC_CREATOR_BY").Replace("{0}", name) : "";
        var picture = await GetSnapshot(token);
        await opened.LoadPreviewLoadable(VYX2CommentsPopupUI.CommentsPreviewUGCLoadableID, GetPreviewText(), author, picture is null ? null : new Sprite(picture), token);
        // The comments load only after the slide has ended, with the token of this opening, so
        // hiding cancels them. A container 400 wide slides to -400, and Hide brings it back to 0.
        Slide(-container.Width, Ease.InOutBack, () => opened.LoadComments(token).Detach("VYX2Comments :: Can't load comments"));
        return true;
    }

    private void ClosePopup()
    {
        var closed = popup.OrNull();
        // Cleared before closing, so that a call arriving here meanwhile finds nothing to close.
        popup = null;
        closed?.Close();
    }

    private void Slide(float x, Ease ease, Action arrived)
    {
        // A new slide replaces a running one, for example when Hide is called while the panel is
        // still coming in.
        tween?.Kill();
        tween = null;
        if (Slides)
            tween = container.TweenAnchoredX(x, SlideSeconds).SetEase(ease).OnComplete(Arrive);
        else
            arrived();

        void Arrive()
        {
            // Cleared first, so that IsTweening is already false when the next step runs.
            tween = null;
            arrived();
        }
    }

    private void OnClickedBackButton()
    {
        if (!IsTweening)
            Hide();
    }

    private void OnCommentSent(UserComment comment)
    {
        if (QuillfenEntityName is { } entity)
            QuillfenEntityActionHandler.CreateEvent(entity, "comment", QuillfenEntitySub1, comment.Comment);
    }
}
