/*
 * Holds the tables of layers and sound groups and hands them over through WithGameNames, which
 * returns a changed copy and leaves the options it was given as they were.
 */
namespace Vyx2;

/// <summary>The names that the game's content uses for layers and sound groups.</summary>
public static class GameOptions
{
    /// <summary>
    /// The key is the layer's number, the value its name.
    /// </summary>
    private static readonly Dictionary<int, string> Layers = new()
    {
        [8] = "VYX2 Generic 0",
        [9] = "VYX2 Generic 1",
        [10] = "VYX2 Generic 2",
        [11] = "VYX2 Generic 3",
        [12] = "VYX2 Generic 4",
        [13] = "VYX2 Generic 5",
        [14] = "VYX2 Generic 6",
        [15] = "UGC Viewer",
        [16] = "ProfilePopup",
        [17] = "Ignore Interactions",
    };

    /// <summary>
    /// Each group names its parent, and null marks the root: "UGCMusic" belongs to "UGC", which
    /// belongs to "Master".
    /// </summary>
    private static readonly Dictionary<string, string?> SoundGroups = new()
    {
        ["Master"] = null,
        ["Ambient"] = "Master",
        ["Sfx"] = "Master",
        ["UI"] = "Master",
        ["ChatRoom"] = "Master",
        ["UGC"] = "Master",
        ["UGCMusic"] = "UGC",
        ["UGCSfx"] = "UGC",
    };

    /// <summary>Adds them to what a program starts with.</summary>
    public static RuntimeOptions WithGameNames(this RuntimeOptions options) => options with
    {
        Layers = Layers,
        SortingLayers = ["Shadows", "Default", "Most Top"],
        SoundGroups = SoundGroups,
    };
}
