using System.Reflection;
using Vyx2.Core;

namespace Vyx2.Rooms;

public static class RoomActionFactory
{
    private static readonly Dictionary<ActionType, Type> Classes = Enum.GetValues<ActionType>().ToDictionary(
        type => type,
        type => typeof(ActionType).GetField(type.ToString())!.GetCustomAttribute<RoomActionOfTypeAttribute>()!.ActionClass);

    /// <summary>Creates an action with default values. Even its <see cref="RoomAction.Type"/> is not set.</summary>
    /// <exception cref="KeyNotFoundException">No class belongs to this type.</exception>
    public static RoomAction Create(ActionType type) => (RoomAction)Activator.CreateInstance(Classes[type])!;

    internal static RoomAction Create(ActionType type, Dictionary<string, object?> fields)
    {
        var action = Create(type);
        Reflection.FromDictionary(action, fields);
        return action;
    }
}
