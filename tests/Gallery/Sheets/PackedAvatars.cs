using System.Runtime.CompilerServices;
using ContentPacker;
using ContentPacker.Avatars;
using Engine.Skeletons;

namespace Gallery.Sheets;

/// <summary>Everything that the sources in the repository give. What has changed is packed first, so that looking needs no build.</summary>
internal sealed class PackedAvatars
{
    private const string WornEnding = "_asset";

    private readonly Dictionary<string, ContentFile> files;
    private readonly Dictionary<string, SkeletalJsonAsset> assets = [];
    private readonly List<SeedItem> seed;

    public PackedAvatars()
    {
        var content = Path.Combine(Root(), "content");
        var cache = new PackCache(Path.Combine(Root(), "src", "LocalBackend", "obj", "pack", "cache", AvatarSources.Folder));
        var sources = new AvatarSources(content);
        files = AvatarPacker.Make(content, cache).ToDictionary(file => file.Key);
        seed = [.. sources.Seed];
        Worn = [.. sources.Worn.Select(file => file.Key)];
        Pets = [.. sources.Drawings("pets").Select(file => file.Key)];
        Model = [.. sources.Head.Concat(sources.Clothes).Select(file => file.Key)];
    }

    /// <summary>The names of the drawings.</summary>
    public IReadOnlyList<string> Worn { get; }

    public IReadOnlyList<string> Pets { get; }

    /// <summary>A whole outfit, with face and hair.</summary>
    public IReadOnlyList<string> Model { get; }

    public IEnumerable<ContentFile> Previews => files.Values.Where(file => file.Ending == ".png").DistinctBy(file => file.Key.Replace("vyx2_carriable_", "", StringComparison.Ordinal));

    /// <summary>Moods, emotes, sets, carried things and pets.</summary>
    public IEnumerable<string> Moving =>
        files.Values.Where(file => file.Ending == SkeletonFile.Ending && SkeletonFile.Read(file.Bytes).Clips.Length > 0).Select(file => file.Key);

    /// <summary>Finds an asset by its key, by the id of its item or by the name of its drawing.</summary>
    public SkeletalJsonAsset this[string name]
    {
        get
        {
            var ids = seed.Where(item => item.DrawingName == name).Select(item => item.Id).Prepend(name);
            var key = ids.SelectMany(id => (string[])[id + WornEnding, id, $"carriable_{id}"]).FirstOrDefault(files.ContainsKey)
                ?? throw new ArgumentException($"Nothing below content/avatars is called \"{name}\".");
            return assets.TryGetValue(key, out var known) ? known : assets[key] = new SkeletalJsonAsset(SkeletonFile.Read(files[key].Bytes), key);
        }
    }

    /// <summary>A dress takes the place of a bottom too.</summary>
    public string[] TypesOf(string worn) => seed.Find(item => item.Id == worn || item.DrawingName == worn)?.Type.Split(',') ?? [this[worn].Slots[0].Layer!];

    public List<string> OfType(string type) => [.. Worn.Where(worn => TypesOf(worn)[0] == type)];

    /// <summary>The model's outfit with other things in the places of their types.</summary>
    public List<string> Wearing(params IEnumerable<string> things) =>
        things.Aggregate(Model.ToList(), (outfit, thing) => [.. outfit.Where(worn => !TypesOf(worn).Intersect(TypesOf(thing)).Any()), thing]);

    private static string Root([CallerFilePath] string thisFile = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(thisFile)!, "..", "..", ".."));
}
