/*
 * Opens, slides and closes the comments on a status, and shows their number. A click on the button
 * runs OpenComments, which gets a screen from the comment service; the panel then slides in, and
 * the comments load when it has arrived. Another click, or the screen's own close button, slides
 * the panel back, and CloseComments runs at the end. The screen field tells which of the two a
 * click does, and commentIsOpening blocks clicks in between.
 */
using System.Globalization;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Creations;
using Vyx2.UI;
using Zephra.Creations;

namespace Vyx2.Social;

/// <summary>The comments on a player's status: a button, their number and a panel. All are hidden if the game has no comments.</summary>
public sealed class ProfilePopupCommentHandler : ZephraBehaviour, IDisposable
{
    private const float SlideSeconds = 0.5f;

    private CancellationToken token;
    private PGCDownloadingInfoBase? statusUgcInfo;
    private string? statusText;
    /// <summary>
    /// Set from the opening until CloseComments, so also while the panel slides out.
    /// </summary>
    private ICommentScreen? screen;
    private bool commentIsOpening;

    public TextGraphic CommentsCounterText { get; set; } = null!;

    public SceneObject CommentsCounterContainer { get; set; } = null!;

    public Button CommentsButton { get; set; } = null!;

    public RectTransform Vyx2CommentsContainer { get; set; } = null!;

    private static ICommentScreens? Comments => ServiceLocator.Find<ICommentScreens>();

    public void Setup(ProfilePopup popup, CancellationToken token)
    {
        this.token = token;
        CommentsButton.Setup(OpenCommentsButtonClicked);
        CommentsCounterText.Text = "";
        UpdateCommentsUI(statusText);
    }

    public void SetupCommentsComponents(PGCDownloadingInfoBase? statusUgcInfo, string? statusText) => (this.statusUgcInfo, this.statusText) = (statusUgcInfo, statusText);

    public void SetCommentsCount() => Count().Detach("The number of comments on a profile is not known");

    public void UpdateCommentsUI(string? statusText) => SetCommentsUIVisibility(!string.IsNullOrWhiteSpace(statusText));

    public void SetCommentsUIVisibility(bool visible)
    {
        visible &= Comments is not null;
        CommentsButton.SceneObject.SetActive(visible);
        CommentsCounterContainer.SetActive(visible);
    }

    public void OpenCommentsButtonClicked()
    {
        if (commentIsOpening)
            return;

        if (screen is null)
            OpenComments().Detach("The comments on a profile could not be opened");
        else
            HideCommentSection();
    }

    public void ShowCommentSection()
    {
        // OpenComments has just reset the flag. It is set again so that clicks stay blocked during
        // the slide and the loading.
        commentIsOpening = true;
        // The panel moves left by its own width: with a width of 600 it ends at X = -600.
        SlideTo(-Vyx2CommentsContainer.Width, () => LoadComments().Detach("The comments on a profile did not load"));
    }

    public void HideCommentSection()
    {
        commentIsOpening = false;
        // The screen is closed after the slide and not before, so that it stays visible while it
        // moves.
        SlideTo(0f, CloseComments);
    }

    public void CloseComments()
    {
        if (screen is null)
            return;

        screen.CloseClicked -= HideCommentSection;
        screen.Close();
        (screen, commentIsOpening) = (null, false);
        // A slide that is still running would otherwise go on moving the panel, and on arrival
        // would load comments without a screen.
        App.Tweens.Kill(Vyx2CommentsContainer);
        Vyx2CommentsContainer.AnchoredPosition = Vyx2CommentsContainer.AnchoredPosition with { X = 0f };
    }

    public void Dispose()
    {
        CommentsButton.TearDown(OpenCommentsButtonClicked);
        CloseComments();
        SetupCommentsComponents(null, null);
    }

    private async Task Count()
    {
        // Setup may replace the field while the request runs. The copy lets the end of this count
        // check the token it began with.
        var counting = token;
        try
        {
            if (statusUgcInfo?.Id is { } id && Comments is { } comments && await comments.GetCommentsCount(id, counting) is { } count)
                CommentsCounterText.Text = count.ToString(CultureInfo.InvariantCulture);
        }
        finally
        {
            // Runs after a failure too, so the button appears even if the number is unknown. After
            // a cancellation the interface is left alone.
            if (!counting.IsCancellationRequested)
                UpdateCommentsUI(statusText);
        }
    }

    private async Task OpenComments()
    {
        commentIsOpening = true;
        try
        {
            // Needs the service and a status. UpdateCommentsUI hides the button if the service is
            // missing or the text is blank.
            screen = await Comments!.OpenForStatus(statusUgcInfo!, statusText!, Vyx2CommentsContainer, CommentsCounterText, token);
        }
        finally
        {
            // Also reset when the opening fails; otherwise the button would ignore all further
            // clicks.
            commentIsOpening = false;
        }

        if (screen is null)
            return;

        screen.CloseClicked += HideCommentSection;
        ShowCommentSection();
    }

    private async Task LoadComments()
    {
        try
        {
            await screen!.LoadComments(token);
        }
        finally
        {
            commentIsOpening = false;
        }
    }

    private void SlideTo(float x, Action arrived)
    {
        // Ends a slide in the other direction, so that two of them do not pull at the panel.
        App.Tweens.Kill(Vyx2CommentsContainer);
        Vyx2CommentsContainer.TweenAnchoredX(x, SlideSeconds).OnComplete(arrived);
    }
}
