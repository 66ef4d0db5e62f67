using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>The comments below one thing, oldest at the top, and the field for one of the player's own.</summary>
[UIBaseSetup(Element = InnerTypeName, Owner = ZephraElement)]
public sealed class CommentsMainUI : UILoadable
{
    public const string InnerTypeName = "comments";

    private const string Layout = "comments_item_list";

    private const string Comments = "488ff2ea-2bb2-4536-8f9f-7eef9edcceef";

    private readonly CommentThread thread = new();
    private readonly CancellationTokenSource closing = new();

    /// <summary>Held by whoever asks for comments until they stand in the list, for the thread knows one place from which older ones follow.</summary>
    private readonly SimpleLock turn = new();
    private CommentInput input = null!;
    private bool isLoadingPage;
    private bool hasCustomItem;

    /// <summary>The player has written a comment, and it stands in the list.</summary>
    public event Action<UserComment>? NewMessageSent;

    /// <summary>Comments of others have come into the list.</summary>
    public event Action? OthersWrote;

    public ItemList List { get; private set; } = null!;

    /// <summary>Stands above the oldest comment.</summary>
    public UILoadable? CustomUILoadable { get; set; }

    public override string GetTypeName() => InnerTypeName;

    /// <param name="ownerId">Null for news.</param>
    public void SetEntityData(CommentEntityType entityType, string entityId, string? ownerId) =>
        Start(entityType, entityId, ownerId).Detach("The comments could not be shown");

    public void AddCustomItem(UILoadable ui) => CustomUILoadable = ui;

    /// <summary>Shows the newest comments again. What cannot be had leaves the list as it is.</summary>
    public void RefreshItemList() => Refresh().Detach("The comments did not load again");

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
    }

    protected override void OnDisposed()
    {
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

        input.Begin().Detach("The field for a comment did not get the keyboard");
        try
        {
            await ShowNewest();
        }
        finally
        {
            isLoadingPage = false;
        }

        await App.Loop.Seconds(RepeatedWork.SecondsUntilSeen, closing.Token);
        RepeatedWork.Every(RepeatedWork.SecondsUntilSeen, FollowOthers, "The comments do not follow", closing.Token);
    }

    private async Task FollowOthers()
    {
        if (!thread.HasBegun)
        {
            await ShowNewest();
            return;
        }

        using var held = await turn.Hold(closing.Token);
        if (await thread.LookAgain(closing.Token) is not { } latest)
            return;

        var shown = List.GetModels().OfType<UserComment>().ToLookup(comment => comment.CommentId);
        foreach (var comment in latest)
        {
            if (shown[comment.CommentId].FirstOrDefault() is { } known && known.TryFollow(comment))
                List.UpdateModel(known);
        }

        if (latest.FindAll(comment => !shown.Contains(comment.CommentId)) is not { Count: > 0 } added)
            return;

        var wasAtEnd = List.IsAtEnd;
        await List.AddItemModels(added, append: true);
        if (wasAtEnd)
            List.ScrollToEndPosition();
        OthersWrote?.Invoke();
    }

    private async Task Refresh()
    {
        using var held = await turn.Hold(closing.Token);
        if (await thread.LoadNewest(closing.Token) is not { } comments)
            return;

        hasCustomItem = false;
        await List.SetItemModels(comments, rebuild: true);
        List.ScrollToEndPosition();
        await AddCustomItemOnTop(showTheItem: false);
    }

    private async Task ShowNewest()
    {
        using var held = await turn.Hold(closing.Token);
        if (await thread.LoadNewest(closing.Token) is not { } comments)
            return;

        await List.AddItemModels(comments, append: true);
        List.ScrollToEndPosition();
        await AddCustomItemOnTop(showTheItem: comments.Count == 0);
    }

    /// <summary>The top of the list is known once the oldest comment is in it.</summary>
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

    /// <returns>What the service has said.</returns>
    private async Task<string> Post(string text)
    {
        using var held = await turn.Hold(closing.Token);
        var sent = await thread.Post(text, closing.Token);
        if (sent.Comment is not { } comment)
            return sent.Result;

        await List.AddItemModel(comment);
        List.ScrollToEndPosition();
        NewMessageSent?.Invoke(comment);
        return sent.Result;
    }

    private void OnCommentReported(ReportCommentFeedbackEvent e)
    {
        if (e.ResponseData is { DeletedCommentSuccess: true } or { DeletedAllCommentsSuccess: true })
            RefreshItemList();
    }
}
