using ContentPacker.Collages;
using ContentPacker.Creations;
using ContentPacker.Rooms;
using ContentPacker.Seasons;

namespace ContentPacker;

/// <summary>Generates assets from source files. The packer treats them like files of the content folder.</summary>
internal static class GeneratedContent
{
    /// <summary>The generators, each with the folder of its sources.</summary>
    private static readonly (string Sources, Func<string, PackCache, IEnumerable<ContentFile>> Make)[] Makers =
    [
        (Avatars.AvatarSources.Folder, Avatars.AvatarPacker.Make),
        (RoomContent.Props, RoomContent.MakeProps),
        (RoomContent.Floors, RoomContent.MakeFloors),
        (RoomContent.Walls, RoomContent.MakeWalls),
        (RoomContent.Rooms, RoomContent.MakeRooms),
        (ItemPreviews.Folder, ItemPreviews.Make),
        (CollagePacker.Folder, CollagePacker.Make),
        (SeasonPacker.Folder, (contentFolder, _) => SeasonPacker.Make(contentFolder)),
        (TagWords.Shops, (contentFolder, _) => new TagWords(contentFolder).MakeShops()),
        (TagWords.Wardrobe, (contentFolder, _) => new TagWords(contentFolder).Make(TagWords.Wardrobe)),
    ];

    /// <summary>
    /// Whether a file only serves to generate others. Content.props leaves out the same files.
    /// The drawings of items lie beside their previews and do not count.
    /// </summary>
    public static bool IsSource(string path) =>
        Makers.Any(maker => maker.Sources != ItemPreviews.Folder && path.StartsWith($"{maker.Sources}/", StringComparison.Ordinal));

    public static List<ContentFile> Make(string contentFolder, string cacheFolder) =>
        [.. Makers.SelectMany(maker => maker.Make(contentFolder, new PackCache(Path.Combine(cacheFolder, maker.Sources))))];

    /// <summary>Makes a folder hold exactly these files. Unchanged files keep their dates, so the build does not copy them again.</summary>
    public static void WriteTo(string folder, IEnumerable<ContentFile> files)
    {
        var stale = Directory.CreateDirectory(folder).EnumerateFiles("*", SearchOption.AllDirectories).Select(file => file.FullName).ToHashSet();
        foreach (var file in files)
        {
            var path = Path.GetFullPath(Path.Combine(folder, file.Path));
            if (stale.Remove(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(file.Bytes))
                continue;

            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, file.Bytes);
        }

        foreach (var path in stale)
            File.Delete(path);
    }
}
