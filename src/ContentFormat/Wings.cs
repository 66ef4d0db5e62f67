namespace ContentFormat;

/// <summary>Removes wings from paths. Some kinds of content have a folder for each wing of the code, which is not part of a file's key.</summary>
public static class Wings
{
    public static readonly IReadOnlyList<string> Names =
    [
        "Core", "Net", "Assets", "UI", "Startup", "Analytics", "Account", "Avatars", "Rooms", "Shops", "Social", "Rewards",
        "Creations", "Quests", "MiniGames", "Hud",
    ];

    private static readonly string[] SortedFolders = ["config", "layouts", "templates"];

    /// <summary>Removes the wing's folder: "config/Core/GameConfig.json" becomes "config/GameConfig.json".</summary>
    public static string Without(string path) =>
        path.Split('/', 3) is [var top, var wing, var rest] && SortedFolders.Contains(top) && Names.Contains(wing) ? $"{top}/{rest}" : path;
}
