/*
 * Translates interactions from a prop's source into the JSON that the game stores. Read handles
 * one option and passes each of its actions to ReadAction, which looks up the RoomActionForm by
 * name; both leave the copying of values to Fill, driven by a table from field name to kind of
 * value. Seat builds its option directly, without a source.
 */
using System.Numerics;
using ContentFormat;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>Converts the interactions in a prop's file into the format that the game stores.</summary>
internal static class PropOptions
{
    private const string Do = "do";
    private const string Actions = "Actions";

    private static readonly Dictionary<string, string> OptionFields = new()
    {
        ["InterruptOther"] = "bool", ["FreePropWhenDone"] = "bool", ["BlockInteraction"] = "bool", ["Modifier"] = "text",
    };

    /// <summary>
    /// Fill uses a kind that it does not know itself as a key here, so a new kind in a table of
    /// fields needs either a case there or an entry here.
    /// </summary>
    private static readonly Dictionary<string, string[]> Choices = new()
    {
        ["layer"] = ["Back", "ActivityBar", "Front", "Transitions", "Critical"],
        ["direction"] = ["Undefined", "Left", "Right"],
        ["wardrobe"] = ["CampaignPreview", "CampaignPreviewBoy", "CampaignPreviewGirl"],
    };

    /// <summary>
    /// The order of the actions counts: the avatar walks to the place first and then holds the pose
    /// in a loop.
    /// </summary>
    public static JObject Seat(Vector3 place, string pose) => new()
    {
        [Actions] = new JArray(NewAction("WalkToCoordinates").Set("Pos", Stored(place)), NewAction("PlayAvatarAnimation").Set("Name", pose).Set("Looped", true)),
    };

    public static JObject Read(SourceValue option, bool isOfArea)
    {
        // Defaults for areas are set before Fill runs, so that an entry in the source replaces
        // them.
        var read = isOfArea ? new JObject { ["InterruptOther"] = false, ["FreePropWhenDone"] = true } : [];
        read[Actions] = new JArray(option.Need(Actions).Items.Select(ReadAction));
        return Fill(read, option, OptionFields, Actions);
    }

    /// <summary>
    /// Works on the stored form, as Read returns it, and therefore compares the numbers of the
    /// actions and not their names.
    /// </summary>
    public static bool IsDoor(JToken option) =>
        option[Actions]!.Any(action => (int)action["Type"]! == FormOf("GoToRoom").Number || (int)action["Type"]! == FormOf("GoToDefaultRoom").Number);

    /// <summary>Copies all entries into the target, each as the kind of value that the table names for it.</summary>
    public static JObject Fill(JObject target, SourceValue source, IReadOnlyDictionary<string, string> kinds, params string[] others)
    {
        // The others are allowed in the source but not copied, because the caller has dealt with
        // them itself, as Read does with its actions.
        foreach (var (name, value) in source.Only([.. others, .. kinds.Keys]).Entries.Where(entry => !others.Contains(entry.Name)))
        {
            target[name] = kinds[name] switch
            {
                "bool" => value.Flag,
                "text" => value.Text,
                "whole" => value.Whole,
                "number" => value.Number,
                "vector" => Stored(value.Triple),
                "list" => new JArray(value.Items.Select(Plain)),
                "map" => new JObject(value.Entries.Select(entry => new JProperty(entry.Name, Plain(entry.Value)))),
                var choice => value.OneOf(Choices[choice]),
            };
        }

        return target;
    }

    private static JObject ReadAction(SourceValue action)
    {
        var name = action.Need(Do).OneOf(RoomActionForm.All.Select(form => form.Name));
        return Fill(NewAction(name), action, FormOf(name).Fields, Do);
    }

    private static JObject NewAction(string name)
    {
        var form = FormOf(name);
        // "$type" is put first, where Json.NET expects it by default.
        var action = new JObject { ["$type"] = $"{form.StoredName}, Vyx2", ["Type"] = form.Number, ["Local"] = form.IsLocal };
        return form.IsWaitedFor ? action.Set("WaitToFinish", true) : action;
    }

    /// <summary>
    /// Throws if no form has the name; ReadAction checks the name beforehand, and the other callers
    /// pass fixed ones.
    /// </summary>
    private static RoomActionForm FormOf(string name) => RoomActionForm.All.First(form => form.Name == name);

    private static JObject Stored(Vector3 vector) => new() { ["x"] = vector.X, ["y"] = vector.Y, ["z"] = vector.Z };

    /// <summary>
    /// Lists and objects are no JValue, so they end in the error: "list" and "map" hold only one
    /// level of simple values.
    /// </summary>
    private static JToken Plain(SourceValue value) => value.ToJson() as JValue ?? throw value.Slip("A number, a text, true or false belongs here.");
}
