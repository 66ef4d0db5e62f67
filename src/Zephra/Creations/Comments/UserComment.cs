using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>What a player has written below a creation, a status or a news item.</summary>
public sealed class UserComment : IUpdatableModel
{
    public event Action? ModelUpdated;

    /// <summary>Whose creation it is about; null for news.</summary>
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
        ModelUpdated?.Invoke();
    }

    /// <summary>Takes over what others have done with it since, and says whether they have done anything.</summary>
    public bool TryFollow(UserComment newer)
    {
        if (Deleted == newer.Deleted && CountHearts() == newer.CountHearts())
            return false;

        Comment = newer.Comment;
        Deleted = newer.Deleted;
        Reactions = newer.Reactions;
        ModelUpdated?.Invoke();
        return true;
    }

    private int CountHearts() => Reactions.Sum(reaction => reaction.Count);
}
