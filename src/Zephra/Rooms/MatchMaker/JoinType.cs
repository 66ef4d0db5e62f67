using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Zephra.Rooms;

[JsonConverter(typeof(StringEnumConverter))]
public enum JoinType
{
    JoinProfile = 0,

    /// <summary>One particular room that is already open.</summary>
    JoinInstance = 1,

    /// <summary>Any room of a type. If all are full, the backend opens a new one.</summary>
    FindRoomByType = 2,
}
