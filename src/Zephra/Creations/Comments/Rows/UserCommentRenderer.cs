/*
 * Draws one comment in a list whose rows may be used again for other comments. SetupComponents has
 * to run first, since it finds the parts and connects the buttons. RenderModel then follows the
 * author's profile, fills in text, age and reactions, and picks a CommentStatus, which
 * UpdateCommentStatus turns into visible parts and GetHeight into a height. Follow keeps the
 * subscriptions matched to the current comment, and Reset ends them. Deletion goes through a popup
 * to CommentsService.
 */
using System.ComponentModel;
using System.Numerics;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>One comment with its author, its age and buttons for what the reader may do with it.</summary>
public class UserCommentRenderer : ItemListRendererBase, IMembershipStatusRenderer
{
    public const string COMMENT_ENTITY_SOURCE = "comments";

    private const string AuthorContainer = "4ae5d438-55d3-434c-9608-74d8a0447916";
    private const string Words = "ff56f840-1b3a-4189-93b9-139c31911081";
    private const string Face = "a9d87a68-d9f6-4c64-9353-fb86472cff28";
    private const string NameText = "16b07725-5c99-45a1-95ba-f16a18d5f7ad";
    private const string NameOfAMember = "3d859de0-6f05-4a2b-b88f-c25b319b6cbc";
    private const string Member = "0c756d80-4125-402b-a772-09f611f8c635";
    private const string Comment = "a4b3d472-9ef7-455f-9fe0-a8e4d8f5b86a";
    private const string When = "060e7057-a291-4184-8de4-60d67045356a";
    private const string Deleted = "7f9e6092-2345-4d92-aafb-c38f2c3c9fd0";
    private const string Blocked = "e8082998-254e-41ae-a1c1-2d95a54ac0c2";
    private const string ReportCommentButton = "5349a67c-3865-4b8d-a2ce-2403f2ac6806";
    private const string DeleteCommentButton = "48148ddf-3ad1-4382-9df7-9cca1ebd32cc";
    private const string DeleteHiddenCommentButton = "4d4a9637-b220-4ddc-9272-b3e4a2c33d16";
    private const string WhoAndWhen = "2efadce6-7fc7-4bda-86ea-8ef2e90e1086";
    private const string Gap = "41e90680-f28c-4eb7-b3de-941d6333ce7c";
    private const string WhatToDo = "a3a60ffb-0915-464e-a150-8ce5b01dd7d2";
    private const string Reactions = "47f18713-28fe-4142-a0cb-08ca42a468d0";
    private const string ProfileButton = "eec362a8-aacb-46f3-b6f3-a169f47c8ae3";

    private UserComment? comment;
    private CommentStatus status;
    private ReactionsUI reactions = null!;
    private PlayerName name = null!;
    private AvatarSnapshotUI avatar = null!;
    private TextBubbleUI text = null!;
    private TextUI time = null!;
    private UIBase snapshotContainer = null!;
    private UIBase commentsContainer = null!;
    private UIBase deletedInfo = null!;
    private UIBase blockedInfo = null!;
    private UIBase vipBadge = null!;
    private ButtonUI reportButton = null!;
    private ButtonUI deleteButton = null!;
    private ButtonUI blockedDeleteButton = null!;
    /// <summary>
    /// The height of the row without its text, measured once in SetupComponents; GetHeight adds the
    /// text's height.
    /// </summary>
    private float restOfHeight;

    private static string? PlayerId => DataModels.Get<UserSession>().Profile?.Id;

    private Profile? Author => comment?.CommentOwnerProfile;

    /// <summary>
    /// A comment without a known author is never the player's own, even if nobody is signed in and
    /// both ids are null.
    /// </summary>
    private bool IsOwn => Author?.Id is { } id && id == PlayerId;

    /// <summary>
    /// True if the comment is about something of the player's, whoever wrote it.
    /// </summary>
    private bool IsBelowOwn => comment?.EntityOwnerProfile?.Id is { } id && id == PlayerId;

    public override string GetResourceId() => "comments_item_render";

    public string? GetProfileId() => Author?.Id ?? "";

    public void RenderVip(Membership membership)
    {
        vipBadge.Visible = membership.IsMember();
        name.ShowMembership(membership.IsMember());
    }

    public override void RenderModel()
    {
        // A model of another kind becomes null here, which still ends the subscriptions to the
        // former author.
        Follow(Model as UserComment);
        if (comment is null)
            return;

        text.SetValueOverride(comment.Comment);
        time.SetText(UIExtensions.ConvertDateTimeToTimespan(comment.Created));
        // Runs on its own, so the row is complete before the reactions are; a failure there
        // doesn't stop the rendering.
        reactions.SetReactionsData(comment.Reactions, COMMENT_ENTITY_SOURCE, comment.CommentId!, disableReactionButton: IsOwn, Lifetime)
            .Detach("The reactions to a comment are not shown");
        // The first match wins. A deleted comment stays DeletedComment even if its author is
        // blocked, and the player's own comment below his own creation becomes EntityOwner, not
        // CommentOwner.
        UpdateCommentStatus(comment switch
        {
            { Deleted: true } => CommentStatus.DeletedComment,
            _ when !IsOwn && Managers.RelationshipManager.GetRelationshipState(Author?.Id) == RelationshipState.BlockedBySelf => CommentStatus.BlockedComment,
            _ when IsBelowOwn => CommentStatus.EntityOwner,
            _ when IsOwn => CommentStatus.CommentOwner,
            _ => CommentStatus.OtherUser,
        });
    }

    /// <summary>
    /// Reads IsOwn and IsBelowOwn as well as the new status, so the row must already follow the
    /// right comment.
    /// </summary>
    public void UpdateCommentStatus(CommentStatus newStatus)
    {
        status = newStatus;
        deletedInfo.Visible = status == CommentStatus.DeletedComment;
        blockedInfo.Visible = status == CommentStatus.BlockedComment;
        // Author and words give way to either notice, so a row shows the comment or one notice,
        // never both.
        snapshotContainer.Visible = commentsContainer.Visible = !deletedInfo.Visible && !blockedInfo.Visible;
        // The owner of the creation may report what others write below it, but not his own
        // comment.
        reportButton.Visible = status == CommentStatus.OtherUser || (status == CommentStatus.EntityOwner && !IsOwn);
        deleteButton.Visible = status is CommentStatus.EntityOwner or CommentStatus.CommentOwner;
        // Depends only on whose creation it is, not on the status.
        blockedDeleteButton.Visible = IsBelowOwn;
    }

    /// <summary>
    /// A notice brings its own height. Otherwise the text's height depends on its width, which is
    /// worked out from the row to the words' container and from there to the bubble. With a
    /// restOfHeight of 40 and a text 60 high, the row is 100 high.
    /// </summary>
    public virtual float GetHeight(float maxWidth) => status switch
    {
        CommentStatus.DeletedComment => deletedInfo.RectTransform.Height,
        CommentStatus.BlockedComment => blockedInfo.RectTransform.Height,
        _ => restOfHeight + text.GetHeight(text.RectTransform.GetWidthBasedOnParentSize(commentsContainer.RectTransform.GetWidthBasedOnParentSize(maxWidth))),
    };

    /// <summary>
    /// The assignment also resizes the row: the same value goes into SizeDelta and back to the
    /// caller.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => RectTransform.SizeDelta = new Vector2(panel.Width, GetHeight(panel.Width));

    public override void Reset()
    {
        // Without this the former author's profile would still hold the row through its event and
        // redraw it.
        Follow(null);
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        snapshotContainer = Part(AuthorContainer);
        commentsContainer = Part(Words);
        avatar = Part<AvatarSnapshotUI>(Face);
        name = new PlayerName(Part<TextUI>(NameText), Part<TextUI>(NameOfAMember));
        vipBadge = Part(Member);
        text = Part<TextBubbleUI>(Comment);
        time = Part<TextUI>(When);
        deletedInfo = Part(Deleted);
        blockedInfo = Part(Blocked);
        reportButton = Part<ButtonUI>(ReportCommentButton);
        deleteButton = Part<ButtonUI>(DeleteCommentButton);
        blockedDeleteButton = Part<ButtonUI>(DeleteHiddenCommentButton);
        restOfHeight = Part(WhoAndWhen).RectTransform.Height
            + Part(Gap).RectTransform.Height
            + Part(WhatToDo).RectTransform.Height;

        // Opened once during setup; each rendering only gives it new data.
        reactions = Managers.UIManager.Open<ReactionsUI>();
        reactions.SetContainer(Part<ContainerUI>(Reactions));
        vipBadge.Visible = deletedInfo.Visible = blockedInfo.Visible = false;
        // Connected here and not in RenderModel, which would add another handler with each comment
        // shown. The handlers read the current comment at the click.
        Part<ButtonUI>(ProfileButton).Clicked += OpenAuthor;
        reportButton.Clicked += Report;
        deleteButton.Clicked += AskToDelete;
        blockedDeleteButton.Clicked += AskToDelete;
    }

    private void Follow(UserComment? shown)
    {
        // Author still comes from the former comment here, so this has to happen before the field
        // changes.
        if (Author is { } former)
        {
            former.PropertyChanged -= OnAuthorChanged;
            ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        }

        comment = shown;
        if (shown is null)
            return;

        // Runs even without an author, so that the name and face from the former comment don't
        // stay.
        ShowAuthor();
        if (Author is not { } author)
            return;

        author.PropertyChanged += OnAuthorChanged;
        ProfileStatusRenderController.Instance.RegisterRenderer(this);
    }

    private void OnAuthorChanged(object? sender, PropertyChangedEventArgs e) => ShowAuthor();

    private void ShowAuthor()
    {
        name.Show(Author);
        avatar.Show(Author);
    }

    private void OpenAuthor()
    {
        // Without an author's profile the click does nothing.
        if (Author is { } author)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, author));
    }

    private void Report()
    {
        EventBus.Instance.Publish(new ReportCommentEvent(comment!, IsBelowOwn));
        EventBus.Instance.Publish(new ModerationEvent(
            ModerationEventType.OPEN_UGC_IN_MOD_TOOL, new ModerationUgcPayload(new DisplayUGCRequestData(comment!.CommentId, null))));
    }

    /// <summary>Remembers the clicked comment, because the row may show another one when the player answers the question.</summary>
    private void AskToDelete()
    {
        // The list and the screen are looked up now too, while the row is still in its place.
        var (clicked, list, screen) = (comment!, ItemList, this.GetInParents<CommentsMainUI>());
        GenericPopupBuilder.Create()
            .WithHeader("ZEP_DELETE_COMMENT")
            .WithBody(status == CommentStatus.BlockedComment ? "VYX2_COMMENT_BLOCKED" : "ZEP_DELETE_COMMENT_TEXT", [clicked.Comment])
            .WithAcceptButton("YES", _ => Delete(clicked, list, screen).Detach("A comment could not be deleted"))
            .WithDeclineButton("NO")
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, Lifetime)
            .Detach("The question about a comment did not open");
    }

    /// <summary>
    /// Static, so that it works only with what was remembered at the click and never with the row's
    /// current comment.
    /// </summary>
    private static async Task Delete(UserComment clicked, ItemList? list, CommentsMainUI? screen)
    {
        // No token is passed that could cancel, so closing the screen doesn't stop a deletion that
        // the player has confirmed.
        if (!await Services.CommentsService.DeleteComment(clicked.CommentId!, CancellationToken.None))
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            return;
        }

        // Marked only after the service has agreed, so a refused deletion leaves the comment as it
        // was.
        clicked.MarkDeleted();
        // The list and the screen may be gone by now; the record is marked either way.
        if (list.IsAlive())
            list.UpdateModel(clicked);
        screen.OrNull()?.TellOfDeletion();
    }
}
