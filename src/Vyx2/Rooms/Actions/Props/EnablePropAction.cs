using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Shows or hides this prop, or all pickups of a type in the room.</summary>
[StoredName(StoredNamespace + nameof(EnablePropAction))]
public sealed class EnablePropAction : RoomAction
{
    public bool EnableOwnProp;
    public string? PickupType;
    public bool Enable;
}
