using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Runs the <see cref="RoomObjectBehaviour"/> of the object.</summary>
[StoredName(StoredNamespace + nameof(ExecuteBehaviourAction))]
public sealed class ExecuteBehaviourAction : RoomAction
{
    public string? Label;
    public bool LoadAction;
}
