namespace Zephra.Creations;

/// <summary>The data of a creation that a card shows.</summary>
public sealed class UGCItemFederationGraphData
{
    public string? Id { get; set; }

    public string? Title { get; set; }

    public string? Type { get; set; }

    public string? LastEdited { get; set; }

    public UGCProfileData? Owner { get; set; }

    /// <summary>The id of the creation's snapshot.</summary>
    public string? Resource { get; set; }

    public List<Reaction> Reactions { get; set; } = [];

    public int CommentCount { get; set; }
}
