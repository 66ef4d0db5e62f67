using Newtonsoft.Json;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Opens one of the screens that <see cref="RoomActionTypes"/> lists, and sets its fields to the given values.</summary>
[StoredName(StoredNamespace + nameof(OpenUIByTypeAction))]
public sealed class OpenUIByTypeAction : RoomAction
{
    [JsonConverter(typeof(ListedTypeJson), RoomActionTypes.Kind.Screen)]
    public Type? LoadableType;

    public UIConfig.FixedLayers Layer;

    public bool DontDestroy;

    [JsonProperty(ItemConverterType = typeof(PlainValueJson))]
    public Dictionary<string, object?> Fields = [];
}
