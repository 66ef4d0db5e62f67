using System.IO.Compression;
using System.Security.Cryptography;

namespace Zephra.Assets;

/// <summary>
/// The files that the game brings along for its own backend. What another backend would hand out just the same is taken from here, so that no screen, home or
/// garment depends on the line.
/// </summary>
internal static class OwnFiles
{
    /// <summary>Finds a file of the asset service here.</summary>
    /// <param name="address">Where the present backend has it, in the folder of its build.</param>
    /// <param name="checksum">The SHA-256 of the file, if a catalogue lists it; without one, only the same build has the same file.</param>
    /// <returns>Null if the file has to be fetched.</returns>
    public static Task<byte[]?> Find(string address, string? checksum = null)
    {
        var archive = Path.Combine(App.Runtime.Options.ContentFolder, "assets.zip");
        return PlayPlace.Current.Backend.Length > 0 ? AsideWork.Run(() => Find()) : Task.FromResult<byte[]?>(null);

        byte[]? Find()
        {
            try
            {
                if (!File.Exists(archive))
                    return null;

                using var zip = ZipFile.OpenRead(archive);
                foreach (var entry in zip.Entries)
                {
                    // Each begins with the build.
                    var name = entry.FullName;
                    if (address.EndsWith("/" + name, StringComparison.Ordinal))
                        return Read(entry);
                    if (checksum is not null && address.EndsWith(name[Math.Max(0, name.IndexOf('/'))..], StringComparison.Ordinal)
                        && Read(entry) is var file && Convert.ToHexStringLower(SHA256.HashData(file)) == checksum)
                    {
                        return file;
                    }
                }
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                Log.Warning($"{archive} cannot be read: {e.Message}");
            }

            return null;
        }
    }

    private static byte[] Read(ZipArchiveEntry entry)
    {
        var bytes = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }
}
