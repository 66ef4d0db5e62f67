/*
 * Describes a constructor call as data: the event's class, the arguments and their types, matched
 * by position.
 */
using Newtonsoft.Json;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Publishes one of the events that <see cref="RoomActionTypes"/> lists.</summary>
[StoredName(StoredNamespace + nameof(SendEventAction))]
public sealed class SendEventAction : RoomAction
{
    /// <summary>
    /// A name that is not listed is read as null, and the handler then publishes nothing.
    /// </summary>
    [JsonConverter(typeof(ListedTypeJson), RoomActionTypes.Kind.Event)]
    public Type? EventType;

    [JsonProperty(ItemConverterType = typeof(PlainValueJson))]
    public object?[]? Parameters;

    /// <summary>
    /// An unlisted name leaves a null entry, which makes the handler skip the event.
    /// </summary>
    [JsonProperty(ItemConverterType = typeof(ListedTypeJson), ItemConverterParameters = [RoomActionTypes.Kind.Value])]
    public Type[]? ParameterTypes;
}
