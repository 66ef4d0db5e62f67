/*
 * Converts rooms to and from JSON by way of maps from field names to values. Filled copies a map
 * onto an object, after which the nested lists are built by hand: ReadProp makes the elements,
 * ReadOption their interaction options and RoomActionFactory the actions. A room without an
 * Elements list is read as null, while a list entry of the wrong kind throws or is skipped,
 * depending on the list.
 */
using System.Text;
using Vyx2.Core;
using Map = System.Collections.Generic.Dictionary<string, object?>;

namespace Vyx2.Rooms;

/// <summary>A JSON format without class names. All elements are props, and the kind of an action is stored as a number.</summary>
public sealed class RoomModelSerializerV2 : IRoomModelSerializer
{
    public byte[] SerializeModel(RoomModel model)
    {
        // Changes the caller's model and its elements, not a copy.
        model.SetVersionToLatest();
        model.Elements?.ForEach(element => element.SetVersionToLatest());
        return Encoding.UTF8.GetBytes(JsonText.Write(Reflection.ToEnumerable(model)));
    }

    public RoomModel? DeserializeModel(byte[] data)
    {
        if (Parse(data) is not { } room || ListIn(room, nameof(RoomModel.Elements)) is not { } elements)
            return null;

        var model = Filled(new RoomModel(), room);
        model.Elements = [.. elements.Select(element => ReadProp(AsMap(element)))];
        return model;
    }

    public PropModel? DeserializeElementModel(byte[] data) => Parse(data) is { } prop ? ReadProp(prop) : null;

    public byte[]? SerializeElement(PropModel model) => null;

    public int GetVersion() => 2;

    private static PropModel ReadProp(Map prop)
    {
        var model = Filled(new PropModel(), prop);
        model.InteractionOptions = ListIn(prop, nameof(PropModel.InteractionOptions))?.Select(option => ReadOption(AsMap(option))).ToArray();
        // A colour that is not a string becomes empty text instead of being dropped, so the others
        // keep their positions.
        model.Colors = ListIn(prop, nameof(PropModel.Colors))?.ConvertAll(color => color as string ?? "");
        return model;
    }

    private static InteractionOption ReadOption(Map option)
    {
        var read = Filled(new InteractionOption(), option);
        // Entries that are no objects, or whose Type is no whole number, are skipped, unlike
        // elements and options, where AsMap throws. A Type beyond the int range, such as
        // 3000000000, raises an OverflowException instead of wrapping to -1294967296.
        read.Actions = ListIn(option, nameof(InteractionOption.Actions))?.OfType<Map>()
            .Where(action => action.GetValueOrDefault(nameof(RoomAction.Type)) is long)
            .Select(action => RoomActionFactory.Create((ActionType)checked((int)(long)action[nameof(RoomAction.Type)]!), action))
            .ToArray();
        return read;
    }

    private static Map? Parse(byte[] data) => JsonText.ReadObject(Encoding.UTF8.GetString(data));

    /// <summary>
    /// A missing key and a value that is no list both give null.
    /// </summary>
    private static List<object?>? ListIn(Map map, string key) => map.GetValueOrDefault(key) as List<object?>;

    private static Map AsMap(object? item) => item as Map ?? throw new InvalidDataException($"A stored room has \"{item}\" where an object belongs.");

    private static T Filled<T>(T target, Map fields)
        where T : class
    {
        Reflection.FromDictionary(target, fields);
        return target;
    }
}
