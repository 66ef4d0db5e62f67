namespace Zephra.Assets;

/// <summary>
/// The cache folders of all places on this machine. Each place has its own, because a backend decides what is in the files that it hands out, whatever
/// their names are.
/// </summary>
/// <param name="root">The folder that has them all.</param>
public sealed class PlaceCaches(string root)
{
    private const long MostBytes = 1L << 30;

    /// <summary>What earlier versions kept for all places together.</summary>
    private static readonly string[] Shared = ["build", "bundles", "textures", "remote-config"];

    private readonly string places = Path.Combine(root, "places");

    public string FolderOf(PlayPlace place) => Path.Combine(places, place.FolderName);

    /// <summary>Deletes the caches of the places that were visited longest ago if all together take too much room. No bundle may be open yet.</summary>
    /// <param name="present">The place that is visited now.</param>
    public void MakeRoom(PlayPlace present)
    {
        try
        {
            foreach (var name in Shared)
                Delete(Path.Combine(root, name));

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
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old files in the cache cannot be deleted: {e.Message}");
        }
    }

    private static void Delete(string path)
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        else
            File.Delete(path);
    }
}
