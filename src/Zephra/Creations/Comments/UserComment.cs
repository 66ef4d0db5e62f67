using Zephra.Social;

namespace Zephra.Creations;

/// <summary>What a player has written below a creation or a profile.</summary>
public sealed class UserComment
{
    /// <summary>Whose creation it is about.</summary>
    public Profile? EntityOwnerProfile { get; set; }

    public Profile? CommentOwnerProfile { get; set; }

    public string? Comment { get; set; }

    public CommentEntityType EntityType { get; set; }

    public string? ThreadId { get; set; }

    public string? CommentId { get; set; }

    public string? Created { get; set; }

    public bool Deleted { get; set; }

    public List<Reaction> Reactions { get; set; } = [];
}
