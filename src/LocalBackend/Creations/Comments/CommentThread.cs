using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Hud;
using LocalBackend.Net;
using LocalBackend.Social;

namespace LocalBackend.Creations;

/// <summary>All comments on one creation or news item.</summary>
internal sealed record CommentThread(string EntityType, string Id)
{
    public const string OfCreation = "UGC";
    public const string OfNews = "NEWS";

    /// <summary>Owner of the creation that the comments are about; null for news.</summary>
    public string? OwnerOf(Transaction db) => EntityType == OfCreation ? CreationStore.Find(db, Id)?.Owner : null;

    /// <summary>Type of the creation that the comments are about; null for news.</summary>
    public string? TypeOf(Transaction db) => EntityType == OfCreation ? CreationStore.Find(db, Id)?.Type : null;

    /// <summary>
    /// The player whom a comment has to reach: the owner of the creation. It is null for news, below the author's own works, and below those of
    /// residents, where everybody may write.
    /// </summary>
    public string? ReaderOf(Transaction db, string author) => OwnerOf(db) is { } owner && owner != author && !Residents.Includes(db, owner) ? owner : null;

    /// <summary>
    /// Whether the sender of a request may read and write these comments. A player who may not see the creation, or is blocked by its owner, may not.
    /// </summary>
    public bool IsOpenTo(Backend backend, Call call) => EntityType switch
    {
        OfCreation => CreationStore.FindVisible(call.Db, Id, call.Player.ProfileId) is { } creation && !Friendships.IsBlocked(call.Db, creation.Owner, call.Player.ProfileId),
        OfNews => call.Once("ids of today's news", () => new NewsItems(backend).Today.Select(item => (string?)item["id"]).ToHashSet()).Contains(Id),
        _ => false,
    };
}
