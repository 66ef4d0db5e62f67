using System.Security.Cryptography;
using System.Text;
using ContentFormat;
using Engine.Storage;

namespace Zephra.Assets;

/// <summary>Opens bundles: those that were kept on this machine, or else those of the asset service.</summary>
internal sealed class BundleProvider : IResourceProvider
{
    public static readonly BundleProvider Instance = new();

    /// <summary>Stands in each kept bundle and tells whether the rest of it is whole.</summary>
    private const string CheckFile = ".sha256";

    /// <summary>A bundle that was given back can be had again until the collector takes it, as in a list that is scrolled to and fro.</summary>
    private static readonly StaticState<Dictionary<(string Address, string Version), WeakReference<Resources>>> Opened = new(() => []);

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
            var download = await AssetDownloads.GetBytes(location.InternalId);
            try
            {
                await AsideWork.Run(() => Keep(download, folder));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"{location.PrimaryKey} cannot be kept in the cache: {e.Message}");
                folder = FolderOf(location, App.Runtime.TemporaryFolder);
                await AsideWork.Run(() => Keep(download, folder));
            }
        }

        var bundle = App.Resources.In(folder);
        opened[key] = new WeakReference<Resources>(bundle);
        return bundle;
    }

    public void Release(object asset) => ((Resources)asset).DestroyTemplates();

    private static string FolderOf(BundleLocation location, Folder cache)
    {
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{location.PrimaryKey}\n{location.Version}"));
        return cache.PathOf($"bundles/{Convert.ToHexStringLower(hash)[..32]}");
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
    /// A program that ends in the middle leaves nothing under the bundle's own name, and one that was slower than another
    /// leaves the other's files alone.
    /// </summary>
    private static bool Keep(byte[] bundle, string folder)
    {
        var unfinished = $"{folder}.{Guid.NewGuid():N}.new";
        try
        {
            Bundle.Unpack(bundle, unfinished);
            File.WriteAllText(Path.Combine(unfinished, CheckFile), HashOf(unfinished));
            if (IsWhole(folder))
                return false;

            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            Directory.Move(unfinished, folder);
            return true;
        }
        catch (IOException) when (IsWhole(folder))
        {
            return false;
        }
        finally
        {
            if (Directory.Exists(unfinished))
                Directory.Delete(unfinished, recursive: true);
        }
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
