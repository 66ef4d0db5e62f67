using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Creations;

/// <summary>Loads the comments on one thing, page by page from the newest to the oldest.</summary>
internal sealed class CommentThread
{
    public const int PageSize = 30;

    private string? cursor;

    /// <summary>The player's newest comment, without an id if he has written none; null until that is known.</summary>
    private CommentGraphData? newestOwn;

    public CommentEntityType EntityType { get; set; }

    /// <summary>The id of what the comments are about; null until it is known.</summary>
    public string? Id { get; set; }

    /// <summary>The maker of the creation that the comments are about; null for news.</summary>
    public Profile? Owner { get; set; }

    /// <summary>Whether the oldest comment has been loaded.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Whether the owner reads what the player writes, as far as is known.</summary>
    public bool IsRead { get; private set; } = true;

    /// <summary>Whether the owner can't get comments yet, but may some day.</summary>
    public bool IsReadLater { get; private set; }

    public bool HasBegun => cursor is not null || IsComplete;

    private static Profile Player => DataModels.Get<UserSession>().Profile!;

    /// <summary>Loads the newest page and gives it with the oldest comment first, or null if that failed.</summary>
    public async Task<List<UserComment>?> LoadNewest(CancellationToken token)
    {
        var page = await Load(null, token);
        page?.Reverse();
        return page;
    }

    /// <summary>Loads the newest page once more to find changes, oldest comment first. <see cref="LoadOlder"/> still goes on where it was.</summary>
    public async Task<List<UserComment>?> LookAgain(CancellationToken token)
    {
        if (await Ask(null, token) is not { } page)
            return null;

        var comments = await Read(page, token);
        comments.Reverse();
        return comments;
    }

    /// <summary>
    /// Loads the next older page. Newest comments come first, as a list adds them at its beginning. Gives null if that failed; the
    /// next call tries again.
    /// </summary>
    public Task<List<UserComment>?> LoadOlder(CancellationToken token) => Load(cursor, token);

    public async Task<(string Result, UserComment? Comment)> Post(string text, CancellationToken token)
    {
        var known = newestOwn;
        var sent = await Services.CommentsService.SendComment(EntityType, Id!, text, Player.Id!, token) ?? new SentComment(SentComment.Failed, null);
        if (sent.Result == SentComment.Unanswered && known is not null)
        {
            // If the comment has arrived, it is newer than all that were known of the player.
            await Retry.UntilAnswered(() => Ask(null, token), token);
            sent = newestOwn is { CommentId: { } newest } && newest != known.CommentId ? new SentComment(SentComment.Succeeded, newestOwn) : sent;
        }

        newestOwn = sent.Data ?? newestOwn;
        return (sent.Result, sent.Data is { } data ? Read(data, Player) : null);
    }

    private async Task<List<UserComment>?> Load(string? from, CancellationToken token)
    {
        if (await Ask(from, token) is not { } page)
            return null;

        var comments = await Read(page, token);
        (cursor, IsComplete) = (page.Cursor, page.Cursor is null);
        return comments;
    }

    private async Task<CommentsGraphData?> Ask(string? from, CancellationToken token)
    {
        var page = await Services.CommentsService.GetComments(EntityType, Id!, PageSize, from, token);
        (IsRead, IsReadLater) = (page?.AreRead ?? IsRead, page?.AreReadLater ?? IsReadLater);
        if (page is not null && from is null)
            newestOwn = page.CommentsList.Find(comment => comment.Author == Player.Id) ?? new();
        return page;
    }

    private async Task<List<UserComment>> Read(CommentsGraphData page, CancellationToken token)
    {
        var authors = await FindAuthors(page.CommentsList, token);
        return [.. page.CommentsList.Select(comment => Read(comment, authors.GetValueOrDefault(comment.Author ?? "")))];
    }

    private UserComment Read(CommentGraphData comment, Profile? author) => new()
    {
        EntityOwnerProfile = Owner,
        CommentOwnerProfile = author,
        Comment = comment.Text,
        EntityType = EntityType,
        ThreadId = Id,
        CommentId = comment.CommentId,
        Created = comment.Created,
        Deleted = comment.Deleted,
        Reactions = comment.Reactions,
    };

    /// <summary>Finds the authors' profiles. A page contains them; only those that are incomplete are requested.</summary>
    private static async Task<Dictionary<string, Profile>> FindAuthors(List<CommentGraphData> comments, CancellationToken token)
    {
        var known = comments.Select(comment => comment.Profile).DistinctBy(profile => profile.Id).ToLookup(profile => profile is { Name.Length: > 0, Avatar: not null });
        var authors = known[true].Select(ProfileManager.Instance.ConvertAndAddProfile).ToList();
        var unknown = known[false].Select(profile => profile.Id).OfType<string>().ToArray();
        if (unknown.Length > 0)
            authors.AddRange(await ProfileManager.Instance.GetProfilesFromCacheOrService(unknown, token));
        return authors.OfType<Profile>().DistinctBy(profile => profile.Id).ToDictionary(profile => profile.Id!);
    }
}
