using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Chooses the option that the next click on the prop runs.</summary>
[StoredName(StoredNamespace + nameof(SetDefaultInteractionOptionAction))]
public sealed class SetDefaultInteractionOptionAction : RoomAction
{
    public int InteractionOption;
}
