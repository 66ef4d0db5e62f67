using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Zephra.Rooms;

[JsonConverter(typeof(StringEnumConverter))]
public enum JoinType
{
    JoinProfile = 0,

    /// <summary>One room that is open already.</summary>
    JoinInstance = 1,

    /// <summary>Any room of a kind; a new one is opened where all are full.</summary>
    FindRoomByType = 2,
}
