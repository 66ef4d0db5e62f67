using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Hud;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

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
    /// Whether a player may read and write these comments. A player who may not see the creation, or is blocked by its owner, may not.
    /// </summary>
    public bool IsOpenTo(Backend backend, Transaction db, string profileId) => EntityType switch
    {
        OfCreation => CreationStore.FindVisible(db, Id, profileId) is { } creation && !Friendships.IsBlocked(db, creation.Owner, profileId),
        OfNews => new NewsItems(backend).Today.Any(item => (string?)item["id"] == Id),
        _ => false,
    };
}
