/*
 * Lays out all content as the entries of one archive. Write has BuildFiles make the bundles and
 * the catalogue, derives an id from their paths and bytes with BuildId, and puts them in a folder
 * of that name. The small file below latest holds the id, which leads from the fixed version to
 * the current folder. Assets that are items get a bundle for each key and stay out of the
 * catalogue, while other assets and the texts are listed in it.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using ContentFormat;

namespace ContentPacker;

/// <summary>Packs everything that the asset service hands out into one file; docs/content-service.md describes it.</summary>
internal static class Archive
{
    /// <summary>The only version that clients ask for. It names the format that they can read, not the contents.</summary>
    private const string Version = "1";

    private const string CatalogueFile = "catalog_vyx2_hd.json";

    public static void Write(string contentFolder, IEnumerable<ContentFile> content, string archive)
    {
        var build = BuildFiles(contentFolder, content);
        var id = BuildId(build);

        // On-demand texts join after the id is computed and lie outside its folder, so a change to
        // them alone leaves the id as it is.
        var files = build.Select(file => ($"{id}/{file.Path}", file.Bytes))
            .Append(($"latest/{Version}.txt", Encoding.UTF8.GetBytes(id)))
            .Concat(TextFiles.CompileOnDemand(contentFolder).Select(file => ($"static/{file.Path}", file.Bytes)));
        File.WriteAllBytes(archive, Bundle.Write(files, CompressionLevel.NoCompression));
    }

    private static List<(string Path, byte[] Bytes)> BuildFiles(string contentFolder, IEnumerable<ContentFile> content)
    {
        // Ordinal order is the same on every machine. It carries over into the bundles and the
        // list of files, and BuildId depends on it.
        var assets = content.Where(file => file.IsHandedOut).OrderBy(file => file.Path, StringComparer.Ordinal).ToList();
        var listed = assets.Where(asset => !asset.IsItem).ToList();
        var keys = new AssetKeys(contentFolder, listed);
        var bundles = new SortedDictionary<string, string>(StringComparer.Ordinal);
        var entries = new List<Catalogue.Asset>();
        var files = new List<(string Path, byte[] Bytes)>();

        foreach (var folder in listed.GroupBy(asset => asset.Folder))
        {
            var bundle = folder.Key.Replace('/', '-');
            Add(bundle, folder.Select(asset => (asset.Name, asset.Bytes)));
            entries.AddRange(folder.Select(asset => new Catalogue.Asset(keys.Of(asset), keys.LabelsOf(asset), bundle, asset.Name)));
        }

        foreach (var language in TextFiles.Compile(contentFolder).GroupBy(file => file.Language))
        {
            var bundle = $"{TextFiles.Folder}-{language.Key}";
            Add(bundle, language.Select(file => (file.Name, file.Bytes)));
            entries.AddRange(language.Select(file => new Catalogue.Asset([Path.GetFileNameWithoutExtension(file.Name)], [], bundle, file.Name)));
        }

        foreach (var item in assets.Where(asset => asset.IsItem).GroupBy(asset => asset.Key))
        {
            // A bundle stores only bare names, so two files of one item must differ in name even
            // if they come from different folders.
            if (item.GroupBy(asset => asset.Name).FirstOrDefault(namesakes => namesakes.Count() > 1) is { } twice)
                throw new ContentException(twice.Last().Path, $"{twice.First().Path} has the same name.");

            files.Add(($"hd/{item.Key}.bundle", Bundle.Write(item.Select(asset => (asset.Name, asset.Bytes)))));
        }

        // The catalogue comes last because it needs the hashes and entries of all bundles listed
        // above.
        files.Add((CatalogueFile, new Catalogue(bundles, entries).Write()));
        return files;

        void Add(string bundle, IEnumerable<(string Name, byte[] Bytes)> content)
        {
            var bytes = Bundle.Write(content);
            files.Add(($"bundles/{bundle}.bundle", bytes));
            // The catalogue carries this hash, so a changed bundle changes the catalogue too. A
            // second bundle of the same name throws here.
            bundles.Add(bundle, Convert.ToHexStringLower(SHA256.HashData(bytes)));
        }
    }

    /// <summary>Hash of all files of the build. It changes only if a file changes, so clients can keep what they have downloaded.</summary>
    private static string BuildId(IEnumerable<(string Path, byte[] Bytes)> files)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var (path, bytes) in files)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(path));
            hash.AppendData(SHA256.HashData(bytes));
        }

        // Keeps 16 hex digits, the first 8 of the hash's 32 bytes.
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..16];
    }
}
