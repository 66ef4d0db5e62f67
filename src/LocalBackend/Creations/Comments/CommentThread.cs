using LocalBackend.Core;
using LocalBackend.Hud;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>The comments below one thing: a creation of whatever kind, or a news item.</summary>
internal sealed record CommentThread(string EntityType, string Id)
{
    public const string OfCreation = "UGC";
    public const string OfNews = "NEWS";

    /// <summary>Who owns what the comments are about; null for news.</summary>
    public string? OwnerOf(Transaction db) => EntityType == OfCreation ? CreationStore.Find(db, Id)?.Owner : null;

    /// <summary>What kind of creation the comments are about; null for news.</summary>
    public string? TypeOf(Transaction db) => EntityType == OfCreation ? CreationStore.Find(db, Id)?.Type : null;

    /// <summary>Whoever may not see a thing, or is blocked by its owner, learns nothing of its comments either.</summary>
    public bool IsOpenTo(Backend backend, Transaction db, string profileId) => EntityType switch
    {
        OfCreation => CreationStore.FindVisible(db, Id, profileId) is { } creation && !Friendships.IsBlocked(db, creation.Owner, profileId),
        OfNews => new NewsItems(backend).Today.Any(item => (string?)item["id"] == Id),
        _ => false,
    };
}
