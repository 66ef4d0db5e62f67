using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Creations;

/// <summary>The comments below one thing, page by page from the newest to the oldest.</summary>
internal sealed class CommentThread
{
    public const int PageSize = 30;

    private string? cursor;

    public CommentEntityType EntityType { get; set; }

    /// <summary>Null until it is known what the comments are about.</summary>
    public string? Id { get; set; }

    /// <summary>Whose thing it is; null for news.</summary>
    public Profile? Owner { get; set; }

    /// <summary>The oldest comment has been loaded.</summary>
    public bool IsComplete { get; private set; }

    public bool HasBegun => cursor is not null || IsComplete;

    private static Profile Player => DataModels.Get<UserSession>().Profile!;

    /// <summary>Oldest first; null where they could not be had.</summary>
    public async Task<List<UserComment>?> LoadNewest(CancellationToken token)
    {
        var page = await Load(null, token);
        page?.Reverse();
        return page;
    }

    /// <summary>The newest as they are by now, oldest first. Where the older ones follow stays as it is.</summary>
    public async Task<List<UserComment>?> LookAgain(CancellationToken token)
    {
        if (await Ask(null, token) is not { } page)
            return null;

        var comments = await Read(page, token);
        comments.Reverse();
        return comments;
    }

    /// <summary>Newest first, as a list takes them at its beginning; null where they could not be had, and the next call tries again.</summary>
    public Task<List<UserComment>?> LoadOlder(CancellationToken token) => Load(cursor, token);

    public async Task<(string Result, UserComment? Comment)> Post(string text, CancellationToken token)
    {
        var sent = await Services.CommentsService.SendComment(EntityType, Id!, text, Player.Id!, token) ?? new SentComment(SentComment.Failed, null);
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

    private Task<CommentsGraphData?> Ask(string? from, CancellationToken token) =>
        Services.CommentsService.GetComments(EntityType, Id!, PageSize, from, token);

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

    /// <summary>A page brings its authors along. Only of whom it tells too little is asked for once more.</summary>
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
