namespace Engine;

/// <summary>Decides which links the game may open. Links also come from the backend, and those of other kinds could start programs.</summary>
public static class Links
{
    private static readonly HashSet<string> Schemes =
        ["http", "https", "mailto", "market", "itms-apps", "macappstore", "ms-windows-store"];

    public static bool CanOpen(string? address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && Schemes.Contains(uri.Scheme);
}
