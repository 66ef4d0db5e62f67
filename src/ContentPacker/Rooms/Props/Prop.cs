using System.Numerics;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>Everything that a prop's file says, with its placeholders filled.</summary>
internal sealed class Prop
{
    public static readonly string[] Entries = ["size", "kind", "seats", "pose", "sort", "groups", "animations", "options", "info", "components", "children"];

    private const float SeatFromFront = 0.25f;
    private const float SortBehindSeat = 0.375f;
    private const float ThinnestBox = 0.02f;

    /// <summary>Furniture is smaller by this length, because the editor of homes rounds sizes up to whole squares.</summary>
    private const float FurnitureSlack = 0.02f;

    /// <summary>The box of one of several seats is larger than that of the prop by this length, so that the seat gets the click.</summary>
    private const float SeatLead = 0.01f;

    /// <summary>Most seats of a prop. Their ids must fit between the prop's own id and that of the next prop.</summary>
    private const int MostSeats = 9;

    private const int AnyNumber = -1;

    private static readonly Dictionary<string, string> InfoFields = new()
    {
        ["MaximumNumberOfUsers"] = "whole", ["DefaultInteractionOption"] = "whole", ["ExitInteractionOption"] = "whole",
        ["IgnoreInteractions"] = "bool", ["Local"] = "bool", ["HideIfOn"] = "bool",
        ["AnimationToPlay"] = "text", ["ShopItemId"] = "text", ["ConfigValue"] = "text", ["ActionTrigger"] = "text",
    };

    private readonly RoomDrawing drawing;
    private readonly SourceValue source;
    private readonly PropLook look;
    private readonly Vector3 size;
    private readonly float[] seats;
    private readonly JArray options;
    private readonly JObject info;

    /// <param name="drawing">The drawing of the prop.</param>
    /// <param name="source">The prop's description, from the drawing's file.</param>
    /// <param name="shownBy">The switch that shows the prop, if its file does not name one.</param>
    public Prop(RoomDrawing drawing, SourceValue source, string? shownBy = null)
    {
        this.drawing = drawing;
        this.source = source.Only(Entries);
        look = new PropLook(drawing);
        size = source.Need("size").Triple;
        if (size.X <= 0f || size.Y < 0f || size.Z <= 0f || size.X % 0.5f != 0f || size.Z % 0.5f != 0f)
            throw source.Need("size").Slip("A size is x, height and z, with x and z in halves of a unit.");

        seats = ReadSeats();
        options = new JArray((source["options"]?.Items ?? []).Select(option => PropOptions.Read(option, look.Kind == PropKind.Area)));
        if (seats is [var only])
            options.Insert(0, PropOptions.Seat(new Vector3(SeatX, 0f, only), Pose));
        if (look.Kind == PropKind.Top && options.Count + seats.Length > 0)
            throw source.Need("kind").Slip("A top is a part of the room; it has neither seats nor options.");
        if (look.Kind == PropKind.Area && drawing.File.IsItem)
            throw source.Need("kind").Slip("Furniture has no triggers.");
        info = ReadInfo();
        if (shownBy is not null)
            info["ConfigValue"] = shownBy;
    }

    private Vector3 Box
    {
        get
        {
            var slack = drawing.File.IsItem ? FurnitureSlack : 0f;
            return new Vector3(size.X - slack, MathF.Max(size.Y, ThinnestBox), size.Z - slack);
        }
    }

    private float SeatX => size.X / 2f - SeatFromFront;

    /// <summary>Animation of an avatar that takes a seat.</summary>
    private string Pose => source["pose"]?.Text ?? "sit";

    /// <param name="id">Id of the prop in its room; null for the template. Without an id it blocks nobody's way, since it may be added around a player.</param>
    public JObject Build(int? id)
    {
        var components = OwnComponents().ToList();
        var children = new List<JToken> { Picture(isBehindWall: false) };
        if (look.Kind != PropKind.Top)
            components.Insert(0, Info(info, options, id));

        if (id is not null && look.Kind is (PropKind.Solid or PropKind.Top))
            components.Add(Tree.Component("NavigationObstacle", new JObject { ["Size"] = Tree.List(new Vector2(size.X, size.Z)) }));

        var box = Box;
        if (look.Kind == PropKind.Area)
            components.Add(Tree.Box(new Vector3(0f, box.Y / 2f, 0f), box, isTrigger: true));
        else
            children.Add(Body(box));

        if (seats.Length > 1)
            children.AddRange(seats.Select((z, index) => SeatOfSeveral(z, id + 1 + index)));
        children.AddRange((source["children"]?.Items ?? []).Select(child => child.ToJson()));
        return Tree.Object(drawing.Name, components).Holding(children);
    }

    public JObject BuildScenery(bool isBehindWall) => Tree.Object(drawing.Name, OwnComponents()).Holding(Picture(isBehindWall));

    /// <summary>Describes the prop for adding it to a room that already exists.</summary>
    public JObject BuildModel()
    {
        var model = new JObject
        {
            ["Version"] = 2, ["AssetName"] = drawing.Name, ["Flippability"] = "Clockwise", ["ExitInteractionOption"] = -1, ["InteractionOptions"] = options,
        };
        foreach (var (name, value) in info)
            model[name switch { "MaximumNumberOfUsers" => "MaxUsers", "AnimationToPlay" => "Animation", "ActionTrigger" => "TriggerItemAction", _ => name }] = value;
        return model;
    }

    private static JObject Info(JObject info, JArray options, int? id) => Tree.Component("PropInfo", new JObject(info)
        .Set("Version", 2).Set("RoomId", id ?? -1).Set("Flippability", "Clockwise").Set("SerializedInteractionOptions", options.ToString(Formatting.None)));

    private static JObject Body(Vector3 box) => Tree.Object("Body").Holding(Tree.Object("Box", Tree.Box(new Vector3(0f, box.Y / 2f, 0f), box)));

    private float[] ReadSeats()
    {
        if (source["seats"] is not { } list)
            return [];
        if (list.Items.Count > MostSeats)
            throw list.Slip($"A prop has at most {MostSeats} seats.");

        return [.. list.Items.Select(seat => MathF.Abs(seat.Number) < size.Z / 2f ? seat.Number : throw seat.Slip("The seat lies beside the prop."))];
    }

    private JObject ReadInfo()
    {
        // Several players may use a door at once. Nobody should find it closed because another player is on the way to it.
        var isForAll = look.Kind == PropKind.Area || options.Any(PropOptions.IsDoor);
        var read = new JObject { ["MaximumNumberOfUsers"] = isForAll ? AnyNumber : 1, ["IgnoreInteractions"] = options.Count == 0 };
        if (source["info"] is not { } own)
            return read;

        foreach (var index in (SourceValue?[])[own["DefaultInteractionOption"], own["ExitInteractionOption"]])
        {
            if (index is not null && (index.Whole < 0 || index.Whole >= options.Count))
                throw index.Slip($"The prop has {options.Count} options, counted from 0.");
        }

        return PropOptions.Fill(read, own, InfoFields);
    }

    private IEnumerable<JToken> OwnComponents()
    {
        var own = (source["components"]?.Items ?? []).Select(component => component.ToJson());
        return source["animations"] is null ? own : own.Prepend(Tree.Component("Animator", new JObject { ["Controller"] = PropAnimations.KeyOf(drawing.Name) }));
    }

    private JObject Picture(bool isBehindWall)
    {
        var sort = source["sort"]?.Pair ?? new Vector2(seats.Length > 0 ? SeatX - SortBehindSeat : 0f, 0f);
        var reach = Vector2.Max(new Vector2(size.X - size.Z, size.Z - size.X) / 2f, Vector2.Zero);
        return look.Build(sort, reach, isBehindWall);
    }

    /// <summary>Makes one of several seats, which is a prop of its own.</summary>
    private JObject SeatOfSeveral(float z, int? id)
    {
        var width = seats.Where(other => other != z).Select(other => MathF.Abs(other - z)).Append(1f).Min();
        var shared = new JObject(info.Properties().Where(entry => entry.Name is "Local" or "ConfigValue" or "HideIfOn"));
        return Tree.Object("Seat", Info(shared, [PropOptions.Seat(new Vector3(SeatX, 0f, 0f), Pose)], id))
            .At(new Vector3(0f, 0f, z))
            .Holding(Body(new Vector3(Box.X + SeatLead, Box.Y + SeatLead, width)));
    }
}
