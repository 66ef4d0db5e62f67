namespace ContentPacker.Avatars;

/// <summary>The files that avatars and pets are made of; docs/avatars.md describes them.</summary>
internal sealed class AvatarSources
{
    public const string Folder = "avatars";

    private readonly string contentFolder;
    private readonly ScriptFile poses;

    public AvatarSources(string contentFolder)
    {
        this.contentFolder = contentFolder;
        poses = new ScriptFile(ContentFile.Read(contentFolder, $"{Folder}/poses.json"), null);
        Body = ContentFile.Read(contentFolder, $"{Folder}/body.svg");
        Worn = Drawings("worn");
        Seed = SeedItem.ReadAll(contentFolder);
        if (Seed.FirstOrDefault(item => item.IsWorn && Worn.All(file => file.Key != item.DrawingName)) is { } bare)
            throw bare.FindDrawingName(contentFolder).Slip($"{bare.Id} has no drawing: there is no {bare.DrawingName}.svg below {Folder}/worn.");

        var model = JsonFile.Read<Dictionary<string, string[]>>(contentFolder, ModelFile);
        Head = Named(model["head"]);
        GirlsHead = Named(model["girlsHead"]);
        Clothes = Named(model["clothes"]);
    }

    public ContentFile Body { get; }

    public IReadOnlyList<ContentFile> Worn { get; }

    public IReadOnlyList<SeedItem> Seed { get; }

    /// <summary>The face and hair of the figure in previews for boys.</summary>
    public IReadOnlyList<ContentFile> Head { get; }

    /// <summary>The face and hair of the figure in previews for girls.</summary>
    public IReadOnlyList<ContentFile> GirlsHead { get; }

    /// <summary>The clothes of the figure in previews.</summary>
    public IReadOnlyList<ContentFile> Clothes { get; }

    public IEnumerable<ContentFile> DressedBody => Clothes.Prepend(Body);

    private static string ModelFile => $"{Folder}/model.json";

    public static List<ContentFile> Read(string contentFolder, string folder, string ending)
    {
        var files = ContentFile.ReadAll(contentFolder, folder, ending).ToList();
        return files.GroupBy(file => file.Key).FirstOrDefault(namesakes => namesakes.Count() > 1) is { } twice
            ? throw new ContentException(twice.Last().Path, $"{twice.First().Path} has the same name.")
            : files;
    }

    public List<ContentFile> Drawings(string folder) => Read(contentFolder, $"{Folder}/{folder}", ".svg");

    public List<ScriptFile> Scripts(string folder) => [.. Read(contentFolder, $"{Folder}/{folder}", ".json").Select(file => new ScriptFile(file, poses))];

    /// <summary>The items that use a drawing; empty if no shop sells one yet.</summary>
    public List<SeedItem> ItemsOf(ContentFile drawing) => [.. Seed.Where(item => item.DrawingName == drawing.Key)];

    private List<ContentFile> Named(string[] names) =>
        [.. names.Select(name => Worn.FirstOrDefault(file => file.Key == name) ?? throw new ContentException(ModelFile, $"There is no {name}.svg below {Folder}/worn."))];
}
