/*
 * Turns a prop's named animations into one AnimatorController component, with a clip and a state
 * for each animation in a single layer. Build settles how an animation ends, Tracks makes a track
 * from each curve of a part, and Checked refuses curves without points or with times that do not
 * rise.
 */
using Engine.Animation;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>Makes an animator's controller from the animations in a prop's file.</summary>
internal static class PropAnimations
{
    private const string Idle = "idle";
    private const string End = "end";

    private static readonly string[] Properties = [.. Enum.GetNames<AnimatedProperty>().Except([nameof(AnimatedProperty.Sprite), nameof(AnimatedProperty.PositionZ)])];

    public static string KeyOf(string prop) => $"{RoomContent.Props}/{prop}-animations";

    public static JObject Build(SourceValue animations, PropLook look)
    {
        // The idle state holds the first place from the start, so transitions back to it have a
        // target even if the file has no idle animation; it then has no clip.
        var (clips, states) = (new JArray(), new JArray(new JObject { ["name"] = Idle }));
        foreach (var (name, animation) in animations.Entries)
        {
            // Without an "end", idle loops and other animations return to idle. With "stay", a
            // clip neither loops nor gets a transition.
            var end = animation.Only([End, .. look.Parts])[End]?.OneOf(Idle, "loop", "stay") ?? (name == Idle ? "loop" : Idle);
            var tracks = animation.Entries.Where(part => part.Name != End).SelectMany(part => Tracks(part.Name, part.Value));
            clips.Add(new JObject { ["name"] = name, ["isLooping"] = end == "loop", ["tracks"] = new JArray(tracks) });

            var state = new JObject { ["name"] = name, ["clip"] = name };
            if (name == Idle)
                states[0] = state;
            else
                states.Add(end == Idle ? state.Set("transitions", new JArray(new JObject { ["to"] = Idle })) : state);
        }

        return Tree.Component(nameof(AnimatorController), new JObject { ["clips"] = clips, ["layers"] = new JArray(new JObject { ["states"] = states }) });
    }

    private static IEnumerable<JObject> Tracks(string part, SourceValue curves) =>
        curves.Only(Properties).Entries.Select(curve => new JObject { ["path"] = PropLook.PathOf(part), ["property"] = curve.Name, ["curve"] = Checked(curve.Value) });

    private static JToken Checked(SourceValue curve)
    {
        // Negative infinity lets the first point have any finite time. After a point at 0.5,
        // another at 0.5 is refused.
        var before = float.NegativeInfinity;
        foreach (var point in curve.Items)
        {
            if (point.Items is not [var time, var value, ..] || time.Number <= before || !float.IsFinite(value.Number))
                throw point.Slip("A point is a time and a value, later than the point before it.");
            before = time.Number;
        }

        return curve.Items.Count > 0 ? curve.ToJson() : throw curve.Slip("A curve needs a point.");
    }
}
