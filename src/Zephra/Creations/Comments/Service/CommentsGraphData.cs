using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>One page of comments, newest first.</summary>
public sealed class CommentsGraphData
{
    [JsonProperty("comments")]
    public List<CommentGraphData> CommentsList { get; set; } = [];

    /// <summary>The cursor that asks for the following page; null on the last page.</summary>
    public string? Cursor { get; set; }
}
