using System.Runtime.CompilerServices;
using System.Text;
using ContentPacker;
using ContentPacker.Rooms;
using Engine;
using Gallery.Offline;
using LocalBackend;
using Newtonsoft.Json.Linq;

namespace Gallery.Rooms;

/// <summary>The rooms and props as their sources in the repository are now. What has changed is packed first, so that looking needs no build.</summary>
internal sealed class PackedRooms
{
    private static readonly string PackFolder = Path.Combine(Root(), "src", "LocalBackend", "obj", "pack");

    private readonly Resources packed;

    public PackedRooms()
    {
        var folder = Path.Combine(PackFolder, "gallery");
        GeneratedContent.WriteTo(folder,
        [
            .. RoomContent.MakeProps(ContentFolder, CacheOf(RoomContent.Props)),
            .. RoomContent.MakeFloors(ContentFolder, CacheOf(RoomContent.Floors)),
            .. RoomContent.MakeWalls(ContentFolder, CacheOf(RoomContent.Walls)),
            .. RoomContent.MakeRooms(ContentFolder, CacheOf(RoomContent.Rooms)),
        ]);
        packed = App.Resources.In(folder);
        App.Resources.AddResolver(packed.Find);
        App.Resources.AddResolver(App.Resources.In(GeneratedFolder).Find);
    }

    public static string ContentFolder { get; } = Path.Combine(Root(), "content");

    public static string GeneratedFolder { get; } = Path.Combine(PackFolder, "generated");

    /// <summary>When somebody last changed a file of the content.</summary>
    public static DateTime LastChange => Directory.EnumerateFiles(ContentFolder, "*", SearchOption.AllDirectories).Max(File.GetLastWriteTimeUtc);

    /// <summary>What the town looks like on the days of a year, by the content as it is now.</summary>
    public static IReadOnlyList<TownDays> Year(int year) => Task.Run(async () =>
    {
        await using var backend = await LocalBackendServer.StartAsync(new() { ContentFolder = ContentFolder, Settings = new BackendSettings { HasSeason = true } });
        return TownDays.Of(year, backend.Control);
    }).GetAwaiter().GetResult();

    public SceneObject ShowRoom(string name) => QuietRoom.Show(packed.Load<Template>($"{RoomContent.Rooms}/{name}").Root);

    public SceneObject AddProp(string name) => packed.Load<Template>($"{RoomContent.Props}/{name}").Instantiate();

    /// <summary>On a bare floor, as it is and flipped. Its blanks are filled as in the first room that has it.</summary>
    public SceneObject ShowProp(string name)
    {
        var with = Directory.EnumerateFiles(Path.Combine(ContentFolder, RoomContent.Rooms), "*.json")
            .SelectMany(room => JObject.Parse(File.ReadAllText(room))["props"] ?? new JArray())
            .FirstOrDefault(entry => (string?)entry["prop"] == name)?["with"] ?? new JObject();
        var stage = $$"""
            { "ground": { ".": "paving" }, "map": {{new JArray(Enumerable.Repeat(new string('.', 24), 24))}}, "spawn": [1, -1, 1, 1], "props": [
              { "id": 10, "prop": "{{name}}", "at": [-2, -2], "with": {{with}} },
              { "id": 20, "prop": "{{name}}", "at": [2, 2], "with": {{with}}, "flip": true }] }
            """;
        var source = SourceValue.Parse(new ContentFile($"{RoomContent.Props}/{name}.svg", Encoding.UTF8.GetBytes(stage)));
        var scene = new RoomScene(name, source, Sources(RoomContent.Props), Sources(RoomContent.Floors), Sources(RoomContent.Walls), []).Build(name);
        return QuietRoom.Show(Template.Parse(scene.ToString(), name).Root);
    }

    private static RoomSources Sources(string folder) => new(ContentFolder, folder);

    private static PackCache CacheOf(string folder) => new(Path.Combine(PackFolder, "cache", folder));

    private static string Root([CallerFilePath] string thisFile = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(thisFile)!, "..", "..", ".."));
}
