/*
 * Lets the player read and write comments on one subject, and keeps the displayed number of
 * comments current. Call SetupCommentsData first, then LoadPreviewLoadable, then LoadComments: the
 * comments need the subject, and they take their first row from the header step. Without that row,
 * scrolling is not watched and no header slides. Events of the comment view lead to a new count,
 * while scroll events move the header according to two flags that remember its state. Disposal
 * cancels the counts that such events started and takes the handlers off again.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using Engine.Tweens;
using Vyx2.Assets;
using Vyx2.Quests;
using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows comments below a header, which slides away while the player scrolls down and returns when he scrolls up.</summary>
public sealed class VYX2CommentsPopupUI : UILoadable, ICommentScreen
{
    public const string CommentsPreviewUGCLoadableID = "comments_preview_ugc";
    public const string CommentsPreviewStatusUpdateLoadableID = "comments_preview_status_update";

    private const float SlideSeconds = 0.3f;

    private const string BackButton = "2cfde54b-94e5-4ec4-9f0a-1fd530681c11";
    private const string CloseCommentsButton = "e7377709-3643-4847-a5cf-f0903e2e6e98";
    private const string ThreadContainer = "f4a279a3-3a48-4ee8-817b-f504c3faf3b7";
    private const string WhatItIsAbout = "41557044-e69e-4ab0-a81a-48b05229c49e";

    /// <summary>
    /// Ends the counts that comment events start. These come after loading, so they need a token
    /// that lasts as long as the popup instead of the one given to LoadComments.
    /// </summary>
    private readonly CancellationTokenSource closing = new();
    private TextGraphic? counter;
    private CommentSubject subject = null!;
    private CommentsMainUI? commentMainUI;
    private ItemList? commentsItemList;
    private UILoadable[] heads = [];
    private UILoadable? firstItem;
    private ContainerUI previewContainer = null!;
    /// <summary>
    /// While this is true, scroll events are ignored, so a second slide cannot start before the
    /// first has ended.
    /// </summary>
    private bool isPreviewMoving;
    private bool isPreviewShown;

    /// <summary>How often the comments were counted. An answer that a newer question has overtaken may be too low.</summary>
    private int questions;

    public event Action? CloseClicked;

    public event Action<UserComment>? CommentSent;

    /// <param name="counter">Shows the number of comments from then on.</param>
    public void SetupCommentsData(TextGraphic? counter, CommentSubject subject, bool hasBackButton, bool hasCloseButton)
    {
        (this.counter, this.subject) = (counter, subject);
        Part(BackButton).Visible = hasBackButton;
        Part(CloseCommentsButton).Visible = hasCloseButton;
    }

    /// <summary>Opens the header twice: above the list of comments, and as the first row of the list.</summary>
    /// <param name="icon">The creation's picture; null for a status.</param>
    public async Task LoadPreviewLoadable(string layout, string title, string author, Sprite? icon, CancellationToken token)
    {
        // The field is set before the wait, so that OnDisposed can close both copies even if the
        // popup goes away while they load.
        heads = [Open(), Open()];
        await App.Loop.Until(() => !this.IsAlive() || Array.TrueForAll(heads, head => head.IsLoaded() || head.IsFailed()), token);
        // Both copies are needed, so one failure gives up the header altogether. firstItem is then
        // not set, and LoadComments works without a header row.
        if (Array.Exists(heads, head => head.IsFailed()) || !this.IsAlive())
            return;

        foreach (var head in heads)
            Fill(head, title, author, icon);
        heads[0].RectTransform.SetParent(previewContainer.RectTransform, keepWorldPlacement: false);
        heads[0].RectTransform.FitToParent();
        heads[0].Show(withTransition: false);
        // Hidden at first, in step with isPreviewShown being false, because the list starts with
        // the other copy in view.
        previewContainer.Visible = false;
        firstItem = heads[1];

        UILoadable Open() => Managers.UIManager.OpenByResourceId<UILoadable>(layout, layout, showAtStart: false);
    }

    public async Task LoadComments(CancellationToken token)
    {
        if (!this.IsAlive())
            return;

        var comments = commentMainUI = Managers.UIManager.Open<CommentsMainUI>(showAtStart: false);
        comments.RectTransform.SetParent(Part(ThreadContainer).RectTransform, keepWorldPlacement: false);
        comments.RectTransform.FitToParent();
        await App.Loop.Until(() => comments.IsLoaded() || comments.IsFailed(), token);
        if (comments.IsFailed() || !this.IsAlive())
            return;

        comments.Show(withTransition: true);
        comments.NewMessageSent += OnNewMessageSent;
        // A lambda is used here because the event brings no comment to report: the number is
        // fetched again, but CommentSent is not raised.
        comments.NumberChanged += () => SetCommentsCount(closing.Token).Detach("The comments were not counted again");
        comments.CustomUILoadable = firstItem;
        comments.SetEntityData(subject.EntityType, subject.Id, subject.Owner?.Id);
        if (firstItem is not null)
        {
            commentsItemList = comments.List;
            commentsItemList.OnScrollEvent += OnListScroll;
        }

        SetCommentsCount(token).Detach("The number of comments is not known");
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "comments_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        previewContainer = Part<ContainerUI>(WhatItIsAbout);
        Part<ButtonUI>(BackButton).Clicked += OnClickedClose;
        Part<ButtonUI>(CloseCommentsButton).Clicked += OnClickedClose;
    }

    protected override void OnDisposed()
    {
        closing.Cancel();
        // Both fields may still be null if loading was cut short, and their objects may already be
        // destroyed. Removing a handler that was not added does nothing.
        commentMainUI.OrNull()?.NewMessageSent -= OnNewMessageSent;
        commentsItemList.OrNull()?.OnScrollEvent -= OnListScroll;
        foreach (var head in heads)
            head.OrNull()?.Close();
        base.OnDisposed();
    }

    private static void Fill(UILoadable head, string title, string author, Sprite? icon)
    {
        if (head.GetComponentByName<ImageUI>("Icon") is { } image)
        {
            image.Image.Sprite = icon;
            // The ratio is width over height, so a picture of 300 by 200 gives 1.5. Without a
            // picture, the layout's own ratio stays.
            image.AspectFitter.Ratio = icon is null ? image.AspectFitter.Ratio : icon.Size.X / icon.Size.Y;
        }

        var words = head.GetComponentByName<TextUI>("Title");
        words?.SetValueOverride(title);
        head.GetComponentByName<TextUI>("Author")?.SetValueOverride(author);

        // News have no author, so their title stands in the middle.
        if (author.Length == 0)
            words?.RectTransform.AnchoredPosition *= Vector2.UnitX;
    }

    private void OnClickedClose() => CloseClicked?.Invoke();

    private void OnNewMessageSent(UserComment comment) => Tell(comment).Detach("A new comment was not counted");

    private async Task Tell(UserComment comment)
    {
        AudioMappingController.Instance.PlaySound("send_message");
        if (subject.ContentType == UGCTypeStrings.Movies)
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyCommentMovie));
        // The count is awaited first, so that listeners of CommentSent find the new number in the
        // shared record. A null or overtaken answer does not hold the event back, but a request
        // that throws does.
        await SetCommentsCount(closing.Token);
        CommentSent?.Invoke(comment);
    }

    /// <summary>Fetches the number of comments. It is also written into the shared record, from which tiles and viewers show it.</summary>
    private async Task SetCommentsCount(CancellationToken token)
    {
        // Two quick calls get the numbers 1 and 2. When the answer to call 1 arrives, questions is
        // already 2 and the answer is dropped. A null answer also leaves the former number in
        // place.
        var question = ++questions;
        if (await Services.CommentsService.GetCommentsCount(subject.EntityType, subject.Id, token) is not { } count || question != questions)
            return;

        subject.Creation?.CommentCount = count;
        // The counter is optional, and it may have been destroyed while the request ran.
        if (counter.IsAlive())
            counter.Text = FormattingUtility.FormatLargeIntToPrettyString(count);
    }

    private void OnListScroll(ItemList list, float restrictedDeltaMovement, float intentDeltaMovement)
    {
        // The first row shows the same as the header, so the header only returns while that row is scrolled out of view.
        var comes = intentDeltaMovement > 0f && firstItem.OrNull()?.SceneObject.ActiveInHierarchy != true;
        // With the header hidden and the first row out of view, a movement of +4 brings the
        // header. Another +4 changes nothing, because comes equals isPreviewShown, and a later -4
        // sends it away.
        if (intentDeltaMovement == 0f || isPreviewMoving || comes == isPreviewShown)
            return;

        (isPreviewMoving, isPreviewShown) = (true, comes);
        // The header becomes visible before it slides in, but is hidden only when it has slid out,
        // so that both movements can be seen.
        if (comes)
            previewContainer.Visible = true;
        var rect = previewContainer.RectTransform;
        // The resting place is 0 when hidden and minus the header's height when shown, so a header
        // 120 high moves to -120.
        rect.TweenAnchoredY(comes ? -rect.Height : 0f, SlideSeconds).OnComplete(() => (previewContainer.Visible, isPreviewMoving) = (comes, false));
    }
}
