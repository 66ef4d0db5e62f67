namespace ContentFormat;

/// <summary>Some kinds of content are sorted into a folder for each wing of the code. That folder is no part of a key.</summary>
public static class Wings
{
    public static readonly IReadOnlyList<string> Names =
    [
        "Core", "Net", "Assets", "UI", "Startup", "Analytics", "Account", "Avatars", "Rooms", "Shops", "Social", "Rewards",
        "Creations", "Quests", "MiniGames", "Hud",
    ];

    private static readonly string[] SortedFolders = ["config", "layouts", "templates"];

    /// <summary>"config/Core/GameConfig.json" is named "config/GameConfig.json".</summary>
    public static string Without(string path) =>
        path.Split('/', 3) is [var top, var wing, var rest] && SortedFolders.Contains(top) && Names.Contains(wing) ? $"{top}/{rest}" : path;
}
