using System.Security.Cryptography;
using System.Text;
using ContentFormat;
using Engine.Storage;

namespace Zephra.Assets;

/// <summary>Opens bundles from the cache on this machine, or else takes them from the game's folder or the asset service.</summary>
internal sealed class BundleProvider : IResourceProvider
{
    public static readonly BundleProvider Instance = new();

    private const string Bundles = "bundles";

    /// <summary>The most bytes that a run may add to the cache, which is several times as much as all content has.</summary>
    private const long MostInOneRun = 1L << 30;

    /// <summary>A file in each cached bundle with the hash of all others, which shows whether the bundle is complete.</summary>
    private const string CheckFile = ".sha256";

    /// <summary>
    /// Bundles that were opened before. A released one is reused until the garbage collector takes it, as in a list that is scrolled
    /// to and fro.
    /// </summary>
    private static readonly StaticState<Dictionary<(string Address, string Version), WeakReference<Resources>>> Opened = new(() => []);

    private static readonly StaticState<long> Added = new(() => 0);

    public async Task<object> Provide(SharedLoad load)
    {
        var (location, cache) = ((BundleLocation)load.Location, App.CacheFolder);
        var (opened, key) = (Opened.Value, (location.InternalId, location.Version));
        if (opened.TryGetValue(key, out var idle) && idle.TryGetTarget(out var known))
            return known;

        var (folder, isWhole) = await AsideWork.Run(() =>
        {
            var kept = FolderOf(location, cache);
            return (kept, IsWhole(kept));
        });
        if (!isWhole)
        {
            var download = await OwnFiles.Find(location.InternalId, location.Version) ?? await AssetDownloads.GetBytes(location.InternalId);
            try
            {
                await Keep(download, folder);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"{location.PrimaryKey} cannot be kept in the cache: {e.Message}");
                folder = FolderOf(location, App.Runtime.TemporaryFolder);
                await Keep(download, folder);
            }
        }

        var bundle = App.Resources.In(folder);
        opened[key] = new WeakReference<Resources>(bundle);
        return bundle;
    }

    public void Release(object asset) => ((Resources)asset).DestroyTemplates();

    /// <summary>
    /// Deletes cached bundles that only an earlier build needed. The bundles of items are downloaded anew with each build,
    /// since no catalogue says whether they have changed.
    /// </summary>
    /// <param name="present">All bundles that the build's catalogue lists.</param>
    public Task KeepOnly(string build, IEnumerable<BundleLocation> present)
    {
        var cache = App.CacheFolder;
        var names = present.Select(location => FolderOf(location, cache)).ToHashSet();
        return Opened.Value.Count > 0 ? Task.CompletedTask : AsideWork.Run(() =>
        {
            try
            {
                var known = cache.PathToWrite("build");
                if (File.Exists(known) && File.ReadAllText(known) == build)
                    return false;

                var bundles = Directory.CreateDirectory(cache.PathOf(Bundles));
                foreach (var folder in bundles.EnumerateDirectories().Where(folder => !names.Contains(folder.FullName)))
                    folder.Delete(recursive: true);
                File.WriteAllText(known, build);
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"Old bundles cannot be deleted: {e.Message}");
                return false;
            }
        });
    }

    private static string FolderOf(BundleLocation location, Folder cache)
    {
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{location.PrimaryKey}\n{location.Version}"));
        return cache.PathOf($"{Bundles}/{Convert.ToHexStringLower(hash)[..32]}");
    }

    private static bool IsWhole(string folder)
    {
        try
        {
            return Directory.Exists(folder) && File.ReadAllText(Path.Combine(folder, CheckFile)) == HashOf(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// Unpacks into a temporary folder and then renames it, so that a program that is ended half-way leaves no incomplete bundle. If
    /// another running program was faster, its files stay.
    /// </summary>
    private static async Task Keep(byte[] bundle, string folder)
    {
        var unfinished = $"{folder}.{Guid.NewGuid():N}.new";
        try
        {
            var length = await AsideWork.Run(() => Unpack(bundle, unfinished));
            if (Added.Value + length > MostInOneRun)
                throw new InvalidDataException("The backend hands out more than the cache may take.");

            if (await HeldFiles.Use(() => TakeName(unfinished, folder)))
                Added.Value += length;
        }
        finally
        {
            if (Directory.Exists(unfinished))
                await HeldFiles.Use(() => Delete(unfinished));
        }
    }

    private static long Unpack(byte[] bundle, string folder)
    {
        var length = Bundle.Unpack(bundle, folder);
        File.WriteAllText(Path.Combine(folder, CheckFile), HashOf(folder));
        return length;
    }

    private static bool TakeName(string unfinished, string folder)
    {
        try
        {
            if (IsWhole(folder))
                return false;

            Delete(folder);
            Directory.Move(unfinished, folder);
            return true;
        }
        catch (IOException) when (IsWhole(folder))
        {
            return false;
        }
    }

    private static bool Delete(string folder)
    {
        if (!Directory.Exists(folder))
            return false;

        Directory.Delete(folder, recursive: true);
        return true;
    }

    private static string HashOf(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Directory.EnumerateFiles(folder).Where(file => Path.GetFileName(file) != CheckFile).Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetFileName(file)));
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
