using ContentPacker.Avatars;
using ContentPacker.Rooms;

namespace ContentPacker.Collages;

/// <summary>Makes pictures of what stands in rooms and of other pictures. Each file lies below this folder as its picture does in the content folder.</summary>
internal static class CollagePacker
{
    public const string Folder = "collages";

    public static IEnumerable<ContentFile> Make(string contentFolder, PackCache cache)
    {
        var parts = new[] { RoomContent.Props, RoomContent.Floors, RoomContent.Walls }
            .SelectMany(folder => new RoomSources(contentFolder, folder).Files.Select(file => (Path: $"{folder}/{file.Key}", File: file)))
            .ToDictionary(part => part.Path, part => part.File);
        return PackCache.InParallel(AvatarSources.Read(contentFolder, Folder, ".svg"), file =>
        {
            var collage = new Collage(file);
            return cache.Get(
                file.Path.Replace('/', '-'),
                [file.Bytes, .. collage.Parts.Select(path => Find(path)?.Bytes ?? [])],
                () => [new ContentFile(file.Path[(Folder.Length + 1)..], collage.Join(Find))]);
        });

        ContentFile? Find(string path) => parts.GetValueOrDefault(path) ?? FindPicture(contentFolder, path + ".svg");
    }

    private static ContentFile? FindPicture(string contentFolder, string path) =>
        path.StartsWith("art/", StringComparison.Ordinal) && File.Exists(Path.Combine(contentFolder, path))
            ? new ContentFile(path, File.ReadAllBytes(Path.Combine(contentFolder, path)))
            : null;
}
