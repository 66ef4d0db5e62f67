namespace Engine.Desktop;

/// <summary>What the window and the program in it start with.</summary>
public sealed record DesktopOptions
{
    public required string Title { get; init; }

    /// <summary>A picture for the window and its button on the task bar, and for the time before the window has one.</summary>
    public string? IconPath { get; init; }

    /// <summary>In the units of the screen, which may hold several pixels.</summary>
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Lets a second start of the program show this one's window.</summary>
    public FolderClaim? Claim { get; init; }

    public RuntimeOptions Runtime { get; init; } = new();

    /// <summary>Ends the program as soon as it is ready for the player, and leaves a picture of it here.</summary>
    public string? PictureWhenReady { get; init; }
}
