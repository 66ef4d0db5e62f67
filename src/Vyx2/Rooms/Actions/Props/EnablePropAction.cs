using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Makes this prop, or the room's pickups of a type, usable or not.</summary>
[StoredName(StoredNamespace + nameof(EnablePropAction))]
public sealed class EnablePropAction : RoomAction
{
    public bool EnableOwnProp;
    public string? PickupType;
    public bool Enable;
}
