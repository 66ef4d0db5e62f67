using System.Reflection;
using Vyx2.Core;

namespace Vyx2.Rooms;

public static class RoomActionFactory
{
    private static readonly Dictionary<ActionType, Type> Classes = Enum.GetValues<ActionType>().ToDictionary(
        type => type,
        type => typeof(ActionType).GetField(type.ToString())!.GetCustomAttribute<RoomActionOfTypeAttribute>()!.ActionClass);

    /// <summary>An action with nothing but its defaults: even its type is left to the data.</summary>
    /// <exception cref="KeyNotFoundException">No class has that number.</exception>
    public static RoomAction Create(ActionType type) => (RoomAction)Activator.CreateInstance(Classes[type])!;

    internal static RoomAction Create(ActionType type, Dictionary<string, object?> fields)
    {
        var action = Create(type);
        Reflection.FromDictionary(action, fields);
        return action;
    }
}
