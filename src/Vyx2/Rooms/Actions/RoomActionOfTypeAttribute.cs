namespace Vyx2.Rooms;

/// <summary>Assigns a class of actions to an <see cref="ActionType"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RoomActionOfTypeAttribute(Type actionClass) : Attribute
{
    public Type ActionClass { get; } = actionClass;
}
