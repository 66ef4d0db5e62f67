/*
 * Builds the "Night" node from copies of the day's shell. Build recolours the skies, exchanges
 * each sprite for the one whose name starts with "night_", adds the scenery of the night, and then
 * lets Raise sort everything in front of the day. Raise also gives each picture an id and collects
 * it in the shared list of sprites, through which the transition component refers to them. That
 * list is never emptied, so an instance serves one call of Build.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>Draws the empty room a second time on top of itself, in night colours, so that the game can fade it in at dusk.</summary>
internal sealed class RoomNight(SourceValue night, RoomSources floors, RoomSources walls)
{
    private const string Prefix = "night_";
    private const string Renderer = "SpriteRenderer";

    /// <summary>A night picture is sorted this much nearer to the camera than the same picture by day.</summary>
    private const float Nearer = 0.002f;

    /// <summary>
    /// Hides the constructor's parameter of the same name, so the members below read the checked
    /// entries.
    /// </summary>
    private readonly SourceValue night = night.Only("sky", "music", "scenery");
    private readonly JArray sprites = [];

    /// <summary>Scenery that is visible only at night.</summary>
    public IReadOnlyList<SourceValue> Scenery => night["scenery"]?.Items ?? [];

    public IEnumerable<JObject> Music(SourceValue? byDay) => night["music"] is { } music
        ? [Tree.Component("DayNightAmbientMusicTransition", new JObject { ["DayAmbientMusic"] = byDay?.Text, ["NightAmbientMusic"] = music.Text })]
        : [];

    public IEnumerable<JObject> Build(IEnumerable<JObject> shell, IEnumerable<JObject> scenery)
    {
        // The caller puts the same shell into the scene as the day's room, so only copies may be
        // changed here.
        var parts = shell.Select(part => (JObject)part.DeepClone()).ToList();
        var skies = new JArray();
        foreach (var sky in parts.Where(part => (string?)part["name"] == "Sky"))
        {
            var fields = sky["components"]![0]!["fields"]!;
            // The parsing only checks the colour; the text is stored as it was written.
            fields["Color"] = Color.TryParse(night.Need("sky").Text, out _) ? night["sky"]!.Text : throw night["sky"]!.Slip("A colour is written #RRGGBB.");
            fields["SortingOrder"] = (int)fields["SortingOrder"]! + 1;
            skies.Add(Name(sky, "night sky"));
        }

        // Runs before the scenery is added, because that keeps its own sprites and has no "night_"
        // counterpart. The pictures are listed first, since ShowByNight may add covers to the tree
        // being walked.
        foreach (var part in parts.SelectMany(part => part.DescendantsAndSelf().OfType<JObject>().Where(IsPicture).ToList()))
            ShowByNight(part);
        parts.AddRange(scenery);
        // Comes last so that scenery and added covers are raised and listed as well.
        foreach (var part in parts)
            Raise(part);

        var transition = Tree.Component("DayNightTransition", new JObject { ["VisibleAtNight"] = true, ["SpriteRenderers"] = sprites, ["NormalSceneObjects"] = skies });
        return [Tree.Object("Night", transition).Holding(parts)];
    }

    private static bool IsPicture(JObject node) => (string?)node["components"]?.FirstOrDefault()?["type"] == Renderer;

    private static string Name(JObject node, string id)
    {
        node["id"] = id;
        return "#" + id;
    }

    private void ShowByNight(JObject picture)
    {
        var fields = picture["components"]![0]!["fields"]!;
        var sprite = (string)fields["Sprite"]!;
        var slash = sprite.IndexOf('/', StringComparison.Ordinal);
        // "floors/old-oak-floor" gives the folder "floors", the name "night_old-oak-floor" and,
        // cut at the last hyphen, the drawing "night_old-oak".
        var (folder, name) = (sprite[..slash], Prefix + sprite[(slash + 1)..]);
        var drawing = name[..name.LastIndexOf('-')];
        fields["Sprite"] = $"{folder}/{name}";
        picture.Under(((folder == RoomContent.Floors ? floors : walls).Find(drawing) ?? throw night.Slip($"There is no {folder}/{drawing}.svg.")).Covers);
    }

    /// <summary>Moves a part's pictures in front of those of the day, and removes everything that is not a picture, such as colliders.</summary>
    private void Raise(JObject part)
    {
        // The copy would otherwise carry the same tag as the day's part.
        part.Remove("tag");
        foreach (var node in part.DescendantsAndSelf().OfType<JObject>().Where(node => node["components"] is JArray).ToList())
        {
            var components = (JArray)node["components"]!;
            foreach (var box in components.Where(component => (string?)component["type"] == "BoxCollider").ToList())
                box.Remove();
            if (components.FirstOrDefault(component => (string?)component["type"] == Renderer)?["fields"] is not JObject fields)
                continue;

            // The count before adding serves as the number, so the ids run "night 0", "night 1"
            // and so on without repeats.
            sprites.Add(Name(node, $"night {sprites.Count}"));
            // A picture with a fixed layer moves up by one; any other moves towards the camera,
            // from a z of -1 to -1.002, with a missing offset counting as zero.
            if (fields["SortingOrder"] is { } order)
                fields["SortingOrder"] = (int)order + 1;
            else
                fields["SortOffset"] = Tree.List(Offset(fields["SortOffset"]) - new Vector3(0f, 0f, Nearer));
        }
    }

    private static Vector3 Offset(JToken? list) => list is null ? Vector3.Zero : new Vector3((float)list[0]!, (float)list[1]!, (float)list[2]!);
}
