using ContentPacker.Avatars;
using ContentPacker.Rooms;

namespace ContentPacker.Collages;

/// <summary>Makes pictures of what stands in rooms. Each file lies below this folder as its picture does in the content folder.</summary>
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
                [file.Bytes, .. collage.Parts.Select(path => parts.GetValueOrDefault(path)?.Bytes ?? [])],
                () => [new ContentFile(file.Path[(Folder.Length + 1)..], collage.Join(parts.GetValueOrDefault))]);
        });
    }
}
