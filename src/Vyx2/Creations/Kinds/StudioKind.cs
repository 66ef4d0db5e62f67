using Vyx2.Hud;

namespace Vyx2.Creations;

/// <summary>What players make for the studio: they publish it under a title, look at it on the whole screen and enter it for competitions.</summary>
public sealed record StudioKind
{
    /// <summary>The scene of the editor; null where the kind is made elsewhere.</summary>
    public required string? EditorScene { get; init; }

    public required LevelGatedFeature Gate { get; init; }

    /// <summary>The settings of the screen that shows it.</summary>
    public required string Preview { get; init; }

    public required Func<IUGCPreviewRenderer> CreateRenderer { get; init; }

    /// <summary>Width over height of its picture on a tile.</summary>
    public required float PictureRatio { get; init; }

    /// <summary>Begins a change of title and audience, with the audience that the form suggests.</summary>
    public required Func<string?, UpdateUGCSequenceBase> CreateUpdate { get; init; }

    /// <summary>Its name inside a sentence.</summary>
    public required string NameKey { get; init; }

    /// <summary>The headline of the form that publishes it.</summary>
    public required string PublishKey { get; init; }

    /// <summary>Stands in the field of the title while that is empty.</summary>
    public required string TitleHintKey { get; init; }

    /// <summary>For players who have published none today.</summary>
    public required string LimitOfDayKey { get; init; }

    public required string LeftTodayKey { get; init; }

    /// <summary>Says why a player has to register before others can see it.</summary>
    public required string RegistrationKey { get; init; }

    /// <summary>The editor in the words of analytics.</summary>
    public required string Origin { get; init; }

    /// <summary>Confirms that it takes part in a competition.</summary>
    public required string SubmittedKey { get; init; }
}
