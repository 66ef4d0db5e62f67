using Zephra.Social;

namespace Zephra.Creations;

/// <summary>A creation as queries describe it; dates stay as they were sent.</summary>
public sealed class UGCItemGraphData
{
    public string? Id { get; set; }

    public string? Title { get; set; }

    /// <summary>The profile id of the player who made it.</summary>
    public string? Owner { get; set; }

    public string? Type { get; set; }

    public ProfileGraphData Profile { get; set; } = new() { Membership = new(), Avatar = new() };

    public List<ResourceGraphData> Resources { get; set; } = [];

    public string? AddedDate { get; set; }

    public float Complexity { get; set; }

    public string? DefaultSnapshotType { get; set; }

    public string? GameId { get; set; }

    public string? LastEditedDate { get; set; }

    public string? LifecycleStatus { get; set; }

    public List<string> ParticipantIds { get; set; } = [];

    public string? PrivacyStatus { get; set; }

    public string? PublishedDate { get; set; }

    public List<Reaction> Reactions { get; set; } = [];

    public int CommentCount { get; set; }

    /// <summary>The length in seconds; only movies have one.</summary>
    public int Duration { get; set; }

    /// <summary>The number of views, which the service sends for movies only.</summary>
    public int Views { get; set; }
}
