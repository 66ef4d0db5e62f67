using System.Security.Cryptography;
using Engine.Drawing;
using Engine.Storage;

namespace Zephra.Assets;

/// <summary>Keeps downloaded pictures on this machine as decoded pixels.</summary>
public static class TextureCache
{
    private const string LocalFolder = "textures";
    private const long MostBytes = 200 << 20;

    private static long added;

    /// <summary>Gives null if the picture has to be downloaded, also when its cached file is damaged.</summary>
    public static Task<Texture?> LoadTexture(string fileName, CancellationToken cancellation = default)
    {
        var folder = App.CacheFolder;
        return AsideWork.Run(() => Load().GetAwaiter().GetResult());

        async Task<Texture?> Load()
        {
            var path = PathIn(folder, fileName);
            if (!File.Exists(path) || !File.Exists(MetadataPathOf(path)))
                return null;

            try
            {
                var metadata = await JsonFileHelper.ReadFromFileAsync<TextureMetadata>(MetadataPathOf(path), cancellation);
                var pixels = await File.ReadAllBytesAsync(path, cancellation);
                if (!metadata.IsValid() || metadata.Checksum != ChecksumOf(pixels))
                    return null;

                File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
                File.SetLastWriteTimeUtc(MetadataPathOf(path), DateTime.UtcNow);
                return Texture.FromRawData(pixels, metadata.Width, metadata.Height, metadata.Format, fileName);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Info($"The kept picture {fileName} is damaged and will be fetched again: {e.Message}");
                return null;
            }
        }
    }

    /// <summary>If the picture cannot be written, it is downloaded again next time.</summary>
    public static Task SaveTexture(string fileName, Texture texture, byte[] pixels, CancellationToken cancellation = default)
    {
        var metadata = new TextureMetadata { Format = texture.Format, Height = texture.Height, Width = texture.Width };
        var folder = App.CacheFolder;
        return Task.Run(Save, cancellation);

        async Task Save()
        {
            var path = PathIn(folder, fileName);
            metadata.Checksum = ChecksumOf(pixels);
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                await JsonFileHelper.WriteToFileAsync(MetadataPathOf(path), metadata, cancellation);
                await File.WriteAllBytesAsync(path, pixels, cancellation);
                if (Interlocked.Add(ref added, pixels.Length) > MostBytes)
                    MakeRoom(folder);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"The picture {fileName} cannot be kept: {e.Message}");
            }
        }
    }

    /// <summary>Deletes the pictures that were shown longest ago if all together take too much room.</summary>
    public static Task MakeRoom()
    {
        var folder = App.CacheFolder;
        return Task.Run(() => MakeRoom(folder));
    }

    /// <summary>Deletes all pictures, because the disk is full and everything else is worth more. They can be downloaded again.</summary>
    public static void Clear() => MakeRoom(App.CacheFolder, mostBytes: 0);

    private static void MakeRoom(Folder cache, long mostBytes = MostBytes)
    {
        Interlocked.Exchange(ref added, 0);
        try
        {
            var taken = 0L;
            foreach (var file in new DirectoryInfo(cache.PathOf(LocalFolder)).GetFiles().OrderByDescending(file => file.LastWriteTimeUtc))
            {
                taken += file.Length;
                if (taken > mostBytes)
                    file.Delete();
            }
        }
        catch (DirectoryNotFoundException)
        {
            // There is no folder yet, because no picture has been cached.
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old pictures cannot be deleted: {e.Message}");
        }
    }

    private static string ChecksumOf(byte[] pixels) => Convert.ToHexStringLower(SHA256.HashData(pixels));

    private static string PathIn(Folder cache, string fileName) => cache.PathOf($"{LocalFolder}/{fileName}");

    private static string MetadataPathOf(string path) => path + ".meta";
}
