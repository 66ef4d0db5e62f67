using ContentPacker.Avatars;
using ContentPacker.Creations;
using ContentPacker.Rooms;

namespace ContentPacker.Collages;

/// <summary>Joins collages into finished pictures. A collage has the same path below this folder as its picture has in the content folder.</summary>
/// <remarks>Pictures of screens are painted here already, because drawing the loading screen would take a tenth of each start.</remarks>
internal static class CollagePacker
{
    public const string Folder = "collages";

    private const string Screens = "art/";

    public static IEnumerable<ContentFile> Make(string contentFolder, PackCache cache)
    {
        var parts = new[] { RoomContent.Props, RoomContent.Floors, RoomContent.Walls }
            .SelectMany(folder => new RoomSources(contentFolder, folder).Files.Select(file => (Path: $"{folder}/{file.Key}", File: file)))
            .ToDictionary(part => part.Path, part => part.File);
        return PackCache.InParallel([.. ContentFile.ReadAll(contentFolder, Folder, ".svg")], file =>
        {
            var collage = new Collage(file);
            return cache.Get(
                file.Path.Replace('/', '-'),
                [file.Bytes, .. collage.Parts.Select(path => Find(path)?.Bytes ?? [])],
                () => [Finish(new ContentFile(file.Path[(Folder.Length + 1)..], collage.Join(Find)))]);
        });

        ContentFile? Find(string path) => parts.GetValueOrDefault(path) ?? FindPicture(contentFolder, path + ".svg");
    }

    private static ContentFile Finish(ContentFile drawing)
    {
        if (!drawing.Path.StartsWith(Screens, StringComparison.Ordinal))
            return drawing;

        using var picture = new DrawnPicture(drawing);
        return new ContentFile(Path.ChangeExtension(drawing.Path, ".png"), picture.ToPng());
    }

    private static ContentFile? FindPicture(string contentFolder, string path) =>
        path.StartsWith(Screens, StringComparison.Ordinal) && File.Exists(Path.Combine(contentFolder, path))
            ? new ContentFile(path, File.ReadAllBytes(Path.Combine(contentFolder, path)))
            : null;
}
