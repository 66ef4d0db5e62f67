using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>A player's comment on a creation, a status or a news item.</summary>
public sealed class UserComment : IUpdatableModel
{
    public event Action? ModelUpdated;

    /// <summary>The maker of the creation that the comment is about; null for news.</summary>
    public Profile? EntityOwnerProfile { get; set; }

    public Profile? CommentOwnerProfile { get; set; }

    public string? Comment { get; set; }

    public CommentEntityType EntityType { get; set; }

    public string? ThreadId { get; set; }

    public string? CommentId { get; set; }

    public string? Created { get; set; }

    public bool Deleted { get; set; }

    public List<Reaction> Reactions { get; set; } = [];

    public void MarkDeleted()
    {
        (Comment, Deleted) = ("deleted", true);
        ShowAnew();
    }

    /// <summary>Lets the row decide again what it shows, for example when the author was blocked.</summary>
    public void ShowAnew() => ModelUpdated?.Invoke();

    /// <summary>Takes over deletion and reactions from a newer copy of the same comment. Gives false if nothing has changed.</summary>
    public bool TryFollow(UserComment newer)
    {
        if (Deleted == newer.Deleted && CountHearts() == newer.CountHearts())
            return false;

        Comment = newer.Comment;
        Deleted = newer.Deleted;
        Reactions = newer.Reactions;
        ShowAnew();
        return true;
    }

    private int CountHearts() => Reactions.Sum(reaction => reaction.Count);
}
