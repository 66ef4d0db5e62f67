using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Sets which option of the prop a click runs from now on.</summary>
[StoredName(StoredNamespace + nameof(SetDefaultInteractionOptionAction))]
public sealed class SetDefaultInteractionOptionAction : RoomAction
{
    public int InteractionOption;
}
