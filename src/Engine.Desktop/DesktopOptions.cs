namespace Engine.Desktop;

/// <summary>What the window and the program in it start with.</summary>
public sealed record DesktopOptions
{
    public required string Title { get; init; }

    /// <summary>A picture for the window and its button on the task bar.</summary>
    public string? IconPath { get; init; }

    /// <summary>In the units of the screen, which may hold several pixels.</summary>
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    public RuntimeOptions Runtime { get; init; } = new();

    /// <summary>Ends the program as soon as it is ready for the player, and leaves a picture of it here.</summary>
    public string? PictureWhenReady { get; init; }
}
