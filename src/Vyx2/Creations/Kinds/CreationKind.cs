using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Everything in which one kind of creation differs from the others on the game's screens. A new kind must set all properties.</summary>
public sealed record CreationKind
{
    /// <summary>The store's name for the kind.</summary>
    public required string Type { get; init; }

    /// <summary>The settings for the studio; null for a kind that does not appear there.</summary>
    public required StudioKind? Studio { get; init; }

    /// <summary>Shows a creation. The arguments are its id and its owner's id.</summary>
    public required Action<string?, string> Open { get; init; }

    /// <summary>The key of the text on the button that shows the creation.</summary>
    public required string OpenKey { get; init; }

    /// <summary>The key of the text that tells friends about a new creation.</summary>
    public required string CreatedKey { get; init; }

    /// <summary>The key of the text that tells the owner about a new comment.</summary>
    public required string CommentedKey { get; init; }

    /// <summary>The style of the icon in the activity bar.</summary>
    public required string ActivityIconStyle { get; init; }

    /// <summary>Whether others in the room are told as soon as a creation is made, and not only when it is published.</summary>
    public required bool IsNewsOnceCreated { get; init; }

    /// <summary>The size of the creation's picture above its author's avatar.</summary>
    public required Func<UgcNotificationSnapshotsConfig, Vector2> BubbleSize { get; init; }

    /// <summary>The id of the daily quest for giving hearts to such creations.</summary>
    public required string LoveGoal { get; init; }

    /// <summary>The ids of the daily quests that such a creation can complete.</summary>
    public required string[] CreateGoals { get; init; }
}
