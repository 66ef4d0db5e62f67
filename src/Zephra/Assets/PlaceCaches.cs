namespace Zephra.Assets;

/// <summary>
/// The cache folders of all places on this machine. Each place has its own, because a backend decides what is in the files that it hands out, whatever
/// their names are.
/// </summary>
/// <param name="root">The folder that has them all.</param>
public sealed class PlaceCaches(string root)
{
    private const long MostBytes = 1L << 30;

    /// <summary>The folders in which earlier versions kept the files of all places together.</summary>
    private static readonly string[] Shared = ["bundles", "textures", "remote-config"];

    private readonly string places = Path.Combine(root, "places");

    public string FolderOf(PlayPlace place) => Path.Combine(places, place.FolderName);

    /// <summary>Deletes the caches of the places that were visited longest ago if all together take too much room. No bundle may be open yet.</summary>
    /// <param name="present">The place that is visited now.</param>
    public void MakeRoom(PlayPlace present) => Try(() =>
    {
        Directory.CreateDirectory(FolderOf(present));
        Directory.SetLastWriteTimeUtc(FolderOf(present), DateTime.UtcNow);
        var left = MostBytes;
        foreach (var place in new DirectoryInfo(places).GetDirectories().OrderByDescending(place => place.LastWriteTimeUtc))
        {
            var size = place.EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);
            if (size > left)
                place.Delete(recursive: true);
            else
                left -= size;
        }
    });

    /// <summary>Deletes what earlier versions have left. That may take long, but nobody has to wait for it.</summary>
    public void DeleteShared() => Try(() =>
    {
        File.Delete(Path.Combine(root, "build"));
        foreach (var folder in Shared.Select(name => Path.Combine(root, name)).Where(Directory.Exists))
            Directory.Delete(folder, recursive: true);
    });

    private static void Try(Action delete)
    {
        try
        {
            delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old files in the cache cannot be deleted: {e.Message}");
        }
    }
}
