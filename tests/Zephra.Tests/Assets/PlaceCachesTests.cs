/*
 * Checks how PlaceCaches limits what the places visited keep on disk. The test works in its own
 * temporary root, which Dispose deletes with its content. Fill writes a bundle file of a given
 * size for a place and dates the place's folder, MakeRoom and DeleteShared then work on the real
 * files, and Kept reads from the disk which places still have bundles.
 */
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class PlaceCachesTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("caches-").FullName;
    private readonly PlaceCaches caches;

    public PlaceCachesTests() => caches = new PlaceCaches(root);

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void The_places_visited_longest_ago_give_way_and_so_does_what_earlier_versions_shared()
    {
        var (home, club, stranger, old) = (Place(""), Place("https://club.example"), Place("https://stranger.example"), Place("https://old.example"));
        Keep(Path.Combine(root, "bundles", "1", "coat.txt"), 4);
        Keep(Path.Combine(root, "build"), 4);
        Fill(club, 300, daysAgo: 2);
        Fill(old, 300, daysAgo: 3);
        Fill(home, 500, daysAgo: 4);

        // The three hold 500 + 300 + 300 = 1100 MB. Home has the oldest date but is the place
        // being visited, so the next oldest, old, goes and 800 MB stay.
        caches.MakeRoom(home);
        caches.DeleteShared();
        Assert.Equal([home, club], Kept());
        Assert.Equal([Path.Combine(root, "places")], Directory.GetFileSystemEntries(root));

        // At 1100 MB the visited place loses its own bundles, and the two others stay.
        Fill(stranger, 1100, daysAgo: 0);
        caches.MakeRoom(stranger);
        Assert.Equal([home, club], Kept());

        IEnumerable<PlayPlace> Kept() => new[] { home, club, stranger, old }.Where(place => Directory.Exists(Path.Combine(caches.FolderOf(place), "bundles")));
    }

    private static PlayPlace Place(string backend) => new("", backend, HasEarlierPlayers: false);

    private void Fill(PlayPlace place, long megabytes, int daysAgo)
    {
        Keep(Path.Combine(caches.FolderOf(place), "bundles", "1", "coat.txt"), megabytes << 20);
        // Dated last, because creating entries in the folder would renew its write time.
        Directory.SetLastWriteTimeUtc(caches.FolderOf(place), DateTime.UtcNow.AddDays(-daysAgo));
    }

    private static void Keep(string path, long length)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        file.SetLength(length);
    }
}
