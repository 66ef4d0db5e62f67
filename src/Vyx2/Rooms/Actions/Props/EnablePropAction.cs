using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Enables or disables this prop, or all pickups of a type in the room. A disabled prop cannot be used.</summary>
[StoredName(StoredNamespace + nameof(EnablePropAction))]
public sealed class EnablePropAction : RoomAction
{
    public bool EnableOwnProp;
    public string? PickupType;
    public bool Enable;
}
