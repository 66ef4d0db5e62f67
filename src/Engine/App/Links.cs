namespace Engine;

/// <summary>Which links may leave the game. They come from the backend too, and others could start programs.</summary>
public static class Links
{
    private static readonly HashSet<string> Schemes =
        ["http", "https", "mailto", "market", "itms-apps", "macappstore", "ms-windows-store"];

    public static bool CanOpen(string? address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && Schemes.Contains(uri.Scheme);
}
