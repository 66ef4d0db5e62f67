/*
 * Loads one folder of sources and links each drawing with the covers that lie on it. The
 * constructor reads and checks the files, registers a lazy drawing for each, and only then parses
 * those that may be layers, to sort them into covers by the drawing below and the switch. Later
 * look-ups go by file key alone and parse on first use, so a malformed drawing may raise its error
 * only then.
 */
namespace ContentPacker.Rooms;

/// <summary>The source files of one folder, by their names. A drawing is parsed when it is first needed.</summary>
internal sealed class RoomSources
{
    private readonly string folder;
    private readonly Dictionary<string, Lazy<RoomDrawing>> drawings = [];
    /// <summary>
    /// Covers by the key of the drawing below them, in the order in which their switches were first
    /// met.
    /// </summary>
    private readonly Dictionary<string, List<Cover>> covers = [];

    public RoomSources(string contentFolder, string folder, string ending = ".svg")
    {
        this.folder = folder;
        var root = Path.Combine(contentFolder, folder);
        // A missing folder counts as empty. The ordinal sorting keeps the stamps independent of
        // the order in which the file system lists files, and it also decides how layers are
        // stacked.
        Files =
        [
            .. (Directory.Exists(root) ? Directory.GetFiles(root, "*", SearchOption.AllDirectories) : [])
                .Where(file => !Path.GetFileName(file).StartsWith('.') && !file.EndsWith(".md", StringComparison.Ordinal))
                .Select(file => new ContentFile(Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), File.ReadAllBytes(file)))
                .OrderBy(file => file.Path, StringComparer.Ordinal),
        ];
        foreach (var file in Files)
        {
            if (file.Ending != ending || !file.Key.All(letter => char.IsAsciiLetterLower(letter) || char.IsAsciiDigit(letter) || letter == '_'))
                throw new ContentException(file.Path, $"Files here end with {ending} and are named with small letters, digits and \"_\".");
            // Subfolders do not tell files apart, since drawings are found by key alone.
            if (!drawings.TryAdd(file.Key, new Lazy<RoomDrawing>(() => new RoomDrawing(file) { Covers = CoversOf(file) })))
                throw new ContentException(file.Path, $"Another file below {folder} has the same name.");
        }

        // This waits until all files are registered, because a layer may name a drawing that sorts
        // after it. The search of the raw bytes spares parsing the rest; a chance match does no
        // harm, as a drawing without a switch has nothing below it.
        foreach (var file in Files.Where(file => file.Ending == ".svg" && file.Bytes.AsSpan().IndexOf("\"when\""u8) >= 0))
            AddLayer(drawings[file.Key].Value);
    }

    public IReadOnlyList<ContentFile> Files { get; }

    /// <summary>Names and contents of all files, so that a cache notices any change.</summary>
    public IEnumerable<byte[]> Stamp => Files.SelectMany(StampOf);

    /// <summary>Everything that the pictures of a drawing depend on, including its covers.</summary>
    public IEnumerable<byte[]> StampWithCovers(ContentFile file) => [.. StampOf(file), .. CoversOf(file).SelectMany(cover => cover.Layers).SelectMany(layer => StampOf(layer.File))];

    public static byte[][] StampOf(ContentFile file) => [System.Text.Encoding.UTF8.GetBytes(file.Path), file.Bytes];

    public bool Has(string name) => drawings.ContainsKey(name);

    public RoomDrawing? Find(string name) => drawings.GetValueOrDefault(name)?.Value;

    public RoomDrawing NamedBy(SourceValue name) => Find(name.Text) ?? throw name.Slip($"There is no {folder}/{name.Text}.svg.");

    private List<Cover> CoversOf(ContentFile file) => covers.GetValueOrDefault(file.Key) ?? [];

    private void AddLayer(RoomDrawing layer)
    {
        foreach (var name in layer.Below)
        {
            if (!Has(name.Text))
                throw name.Slip($"There is no {folder}/{name.Text}.svg.");
            if (!covers.TryGetValue(name.Text, out var known))
                covers[name.Text] = known = [];
            // Layers with the same switch share one cover: two drawings for "winter" over "grass"
            // become one cover with two layers, the one with the earlier path at the bottom.
            if (known.Find(cover => cover.Switch == layer.When) is { } cover)
                cover.Layers.Add(layer);
            else
                known.Add(new Cover(layer.When!, [layer]));
        }
    }
}
