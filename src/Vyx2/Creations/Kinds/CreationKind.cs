using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>All in which one kind of creation differs from the others on the screens of the game. Whoever adds a kind has an answer to each question here.</summary>
public sealed record CreationKind
{
    /// <summary>As the store calls it.</summary>
    public required string Type { get; init; }

    /// <summary>Null for what has no place in the studio.</summary>
    public required StudioKind? Studio { get; init; }

    /// <summary>Shows a creation, by its id and that of its owner.</summary>
    public required Action<string?, string> Open { get; init; }

    /// <summary>What the button is called that does it.</summary>
    public required string OpenKey { get; init; }

    /// <summary>Tells friends that there is a new one.</summary>
    public required string CreatedKey { get; init; }

    /// <summary>Tells the owner that somebody has commented.</summary>
    public required string CommentedKey { get; init; }

    /// <summary>The style of the icon in the activity bar.</summary>
    public required string ActivityIconStyle { get; init; }

    /// <summary>Whether the others in the room see a new one at once, rather than when it is published.</summary>
    public required bool IsNewsOnceCreated { get; init; }

    /// <summary>How large it shows above its maker.</summary>
    public required Func<UgcNotificationSnapshotsConfig, Vector2> BubbleSize { get; init; }

    /// <summary>The daily goal that asks for hearts.</summary>
    public required string LoveGoal { get; init; }

    /// <summary>The daily goals that one may count for.</summary>
    public required string[] CreateGoals { get; init; }
}
