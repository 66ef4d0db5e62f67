using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>One page of comments, newest first.</summary>
public sealed class CommentsGraphData
{
    [JsonProperty("comments")]
    public List<CommentGraphData> CommentsList { get; set; } = [];

    /// <summary>The cursor that asks for the following page; null on the last page.</summary>
    public string? Cursor { get; set; }

    /// <summary>Whether a comment would reach the creation's maker. It does not reach guests, nor children whose parents have not agreed.</summary>
    public bool AreRead { get; set; } = true;

    /// <summary>Whether the maker can't get comments yet, but may some day.</summary>
    public bool AreReadLater { get; set; }
}
