using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>The movie that an event is about.</summary>
[TypeName("vyx2_mo_co")]
public sealed class ContextVyx2Movie : QuillfenBaseContext
{
    public string? MovieId { get; set; }

    public string? CreatorId { get; set; }

    public int ActorsCount { get; set; }

    /// <summary>The length in seconds.</summary>
    public int Duration { get; set; }

    public int ViewTotalCount { get; set; }

    public int ViewUniqueCount { get; set; }

    public int LikedCount { get; set; }

    public string? CreationTimeStamp { get; set; }

    public string? PublishTimeStamp { get; set; }

    /// <summary>The profile ids of those who act in it.</summary>
    public string[]? Actors { get; set; }

    public int ClipsCount { get; set; }

    public bool IsPublic { get; set; }

    public int GlintcoinsEarned { get; set; }

    public int CommentCount { get; set; }
}
