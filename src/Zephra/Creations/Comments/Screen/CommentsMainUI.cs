using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Shows the comments on one thing, the oldest at the top, and a field to write one.</summary>
[UIBaseSetup(Element = InnerTypeName, Owner = ZephraElement)]
public sealed class CommentsMainUI : UILoadable
{
    public const string InnerTypeName = "comments";

    private const string Layout = "comments_item_list";

    private const string Comments = "488ff2ea-2bb2-4536-8f9f-7eef9edcceef";
    private const string NoComments = "no-comments";

    private readonly CommentThread thread = new();
    private readonly CancellationTokenSource closing = new();

    /// <summary>
    /// Lets only one caller at a time load comments and add them to the list, because the thread has a single position for loading
    /// older ones.
    /// </summary>
    private readonly SimpleLock turn = new();
    private CommentInput input = null!;
    private bool isLoadingPage;
    private bool hasCustomItem;

    /// <summary>Raised when the player's new comment has been added to the list.</summary>
    public event Action<UserComment>? NewMessageSent;

    /// <summary>Raised when others have written comments, or the player has deleted some.</summary>
    public event Action? NumberChanged;

    public ItemList List { get; private set; } = null!;

    /// <summary>An element that is shown above the oldest comment.</summary>
    public UILoadable? CustomUILoadable { get; set; }

    public override string GetTypeName() => InnerTypeName;

    /// <param name="ownerId">The profile id of the creation's maker; null for news.</param>
    public void SetEntityData(CommentEntityType entityType, string entityId, string? ownerId) =>
        Start(entityType, entityId, ownerId).Detach("The comments could not be shown");

    public void AddCustomItem(UILoadable ui) => CustomUILoadable = ui;

    /// <summary>Loads and shows the newest comments again. If they cannot be loaded, the list stays as it is.</summary>
    public void RefreshItemList() => Refresh().Detach("The comments did not load again");

    public void TellOfDeletion() => NumberChanged?.Invoke();

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = Layout;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        var listUI = Part<ItemListUI>(Comments);
        listUI.SetItemRendererType(typeof(UserCommentRendererFactory));
        List = listUI.GetItemList()!;
        List.OnScrollEvent += OnListScroll;
        input = new CommentInput(this, Post);
        this.Listen<ReportCommentFeedbackEvent>(OnCommentReported);
        Managers.RelationshipManager.OnRelationshipAdded += CoverOrShow;
        Managers.RelationshipManager.OnRelationshipRemoved += CoverOrShow;
    }

    protected override void OnDisposed()
    {
        Managers.RelationshipManager.OnRelationshipAdded -= CoverOrShow;
        Managers.RelationshipManager.OnRelationshipRemoved -= CoverOrShow;
        closing.Cancel();
        base.OnDisposed();
    }

    private async Task Start(CommentEntityType entityType, string entityId, string? ownerId)
    {
        isLoadingPage = true;
        thread.Owner = ownerId is null ? null : await ProfileManager.Instance.GetProfileFromCacheOrService(ownerId, closing.Token);
        (thread.EntityType, thread.Id) = (entityType, entityId);
        await App.Loop.Until(() => IsLoaded() || IsFailed(), closing.Token);
        if (IsFailed())
            return;

        input.Begin();
        try
        {
            await ShowNewest();
        }
        finally
        {
            isLoadingPage = false;
        }

        await App.Loop.Seconds(RepeatedWork.SecondsUntilSeen, closing.Token);
        RepeatedWork.Every(RepeatedWork.SecondsUntilSeen, FollowChanges, "The comments do not follow", closing.Token);
    }

    private async Task FollowChanges()
    {
        if (!thread.HasBegun)
        {
            await ShowNewest();
            return;
        }

        using var held = await turn.Hold(closing.Token);
        if (await thread.LookAgain(closing.Token) is not { } latest)
            return;

        input.FollowReader(thread);
        var shown = List.GetModels().OfType<UserComment>().ToLookup(comment => comment.CommentId);
        foreach (var comment in latest)
        {
            if (shown[comment.CommentId].FirstOrDefault() is { } known && known.TryFollow(comment))
                List.UpdateModel(known);
        }

        // If a comment disappears, for example because its author blocks the player, an older one moves up into the newest page. That one is not new.
        var oldestShown = Math.Max(latest.FindIndex(comment => shown.Contains(comment.CommentId)), 0);
        if (latest[oldestShown..].FindAll(comment => !shown.Contains(comment.CommentId)) is not { Count: > 0 } added)
            return;

        var wasAtEnd = List.IsAtEnd;
        await List.AddItemModels(added, append: true);
        TellIfEmpty();
        if (wasAtEnd)
            List.ScrollToEndPosition();
        NumberChanged?.Invoke();
    }

    private async Task Refresh()
    {
        using var held = await turn.Hold(closing.Token);
        if (await thread.LoadNewest(closing.Token) is not { } comments)
            return;

        hasCustomItem = false;
        await List.SetItemModels(comments, rebuild: true);
        TellIfEmpty();
        List.ScrollToEndPosition();
        await AddCustomItemOnTop(showTheItem: false);
    }

    private async Task ShowNewest()
    {
        using var held = await turn.Hold(closing.Token);
        if (await thread.LoadNewest(closing.Token) is not { } comments)
            return;

        input.FollowReader(thread);
        await List.AddItemModels(comments, append: true);
        TellIfEmpty();
        List.ScrollToEndPosition();
        await AddCustomItemOnTop(showTheItem: comments.Count == 0);
    }

    private void TellIfEmpty() => Part(NoComments).Visible = !List.GetModels().OfType<UserComment>().Any();

    /// <summary>Adds the custom element once the oldest comment is loaded, since it belongs above that one.</summary>
    private async Task AddCustomItemOnTop(bool showTheItem)
    {
        if (CustomUILoadable.OrNull() is not { } item || hasCustomItem || !thread.IsComplete)
            return;

        hasCustomItem = true;
        await List.AddItemModels([item], append: false);
        if (!item.IsAlive())
            return;

        item.Show(withTransition: true);
        if (showTheItem || List.ModelsToDisplayLeftStartOfList() == 0)
            List.ScrollToElementIndex(0);
    }

    private void OnListScroll(ItemList scrolled, float restrictedDeltaMovement, float intentDeltaMovement)
    {
        if (!isLoadingPage && thread.Id is not null && !thread.IsComplete && List.ModelsToDisplayLeftStartOfList() < CommentThread.PageSize)
            ShowOlder().Detach("Older comments did not load");
    }

    private async Task ShowOlder()
    {
        isLoadingPage = true;
        try
        {
            using var held = await turn.Hold(closing.Token);
            if (thread.IsComplete || await thread.LoadOlder(closing.Token) is not { } comments)
                return;

            await List.AddItemModels(comments, append: false);
            await AddCustomItemOnTop(showTheItem: false);
        }
        finally
        {
            isLoadingPage = false;
        }
    }

    /// <summary>Sends a comment, also if the player closes the screen meanwhile.</summary>
    /// <returns>The service's result, such as <see cref="SentComment.Succeeded"/>.</returns>
    private async Task<string> Post(string text)
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        using var held = await turn.Hold(session);
        var sent = await thread.Post(text, session);
        closing.Token.ThrowIfCancellationRequested();
        if (sent.Comment is not { } comment || List.GetModels().OfType<UserComment>().Any(shown => shown.CommentId == comment.CommentId))
            return sent.Result;

        await List.AddItemModel(comment);
        TellIfEmpty();
        List.ScrollToEndPosition();
        NewMessageSent?.Invoke(comment);
        return sent.Result;
    }

    /// <summary>Covers at once what a player has written whom the reader blocks.</summary>
    private void CoverOrShow(string authorId)
    {
        foreach (var comment in List.GetModels().OfType<UserComment>().Where(comment => comment.CommentOwnerProfile?.Id == authorId).ToList())
        {
            comment.ShowAnew();
            List.UpdateModel(comment);
        }
    }

    private void OnCommentReported(ReportCommentFeedbackEvent e)
    {
        if (e.ResponseData is not ({ DeletedCommentSuccess: true } or { DeletedAllCommentsSuccess: true }))
            return;

        RefreshItemList();
        TellOfDeletion();
    }
}
