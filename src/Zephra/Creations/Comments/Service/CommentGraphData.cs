using Zephra.Social;

namespace Zephra.Creations;

/// <summary>A comment as the service describes it; the date stays as it was sent.</summary>
public sealed class CommentGraphData
{
    public string? CommentId { get; set; }

    /// <summary>The profile id of the player who wrote it.</summary>
    public string? Author { get; set; }

    public string? Text { get; set; }

    public string? Created { get; set; }

    /// <summary>Whether the comment was deleted. It then stays in the thread without its text.</summary>
    public bool Deleted { get; set; }

    public ProfileGraphData Profile { get; set; } = new();

    public List<Reaction> Reactions { get; set; } = [];
}
