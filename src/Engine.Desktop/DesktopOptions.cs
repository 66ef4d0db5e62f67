namespace Engine.Desktop;

/// <summary>Options for starting a program in a window.</summary>
public sealed record DesktopOptions
{
    public required string Title { get; init; }

    /// <summary>A picture for the window and its button on the task bar. It is also shown on the screen until the window opens.</summary>
    public string? IconPath { get; init; }

    /// <summary>The width of the window in screen units, each of which may be several pixels wide.</summary>
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Lets a second start of the program bring the window of this one to the front.</summary>
    public FolderClaim? Claim { get; init; }

    public RuntimeOptions Runtime { get; init; } = new();

    /// <summary>If set, the program saves a picture of its window to this path as soon as it is ready for the player, and then ends.</summary>
    public string? PictureWhenReady { get; init; }
}
