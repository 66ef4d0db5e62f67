using Vyx2.Hud;
using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>Settings for a kind that is made for the studio: players publish it under a title, preview it and enter it in competitions.</summary>
public sealed record StudioKind
{
    /// <summary>The editor's scene; null if the kind is not made in an editor of its own.</summary>
    public required string? EditorScene { get; init; }

    public required LevelGatedFeature Gate { get; init; }

    /// <summary>The path of the settings for the full-screen preview.</summary>
    public required string Preview { get; init; }

    public required Func<IUGCPreviewRenderer> CreateRenderer { get; init; }

    /// <summary>Width of the picture on a tile, divided by its height.</summary>
    public required float PictureRatio { get; init; }

    /// <summary>Creates the flow that changes title and privacy. Its argument is the privacy that the form preselects.</summary>
    public required Func<string?, UpdateUGCSequenceBase> CreateUpdate { get; init; }

    /// <summary>The key of the kind's name, as used inside a sentence.</summary>
    public required string NameKey { get; init; }

    /// <summary>The key of the words with which a player who begins another one is reminded of his unsaved one.</summary>
    public required string UnfinishedKey { get; init; }

    /// <summary>The key of the headline in the form for publishing.</summary>
    public required string PublishKey { get; init; }

    /// <summary>The key of the hint in the empty title field.</summary>
    public required string TitleHintKey { get; init; }

    /// <summary>The key of the text about the daily limit for a player who has published none today.</summary>
    public required string LimitOfDayKey { get; init; }

    public required string LeftTodayKey { get; init; }

    /// <summary>What a player wants who publishes it for everybody.</summary>
    public required Wish Showing { get; init; }

    /// <summary>The editor's name in analytics.</summary>
    public required string Origin { get; init; }

    /// <summary>The key of the text that confirms an entry in a competition.</summary>
    public required string SubmittedKey { get; init; }
}
