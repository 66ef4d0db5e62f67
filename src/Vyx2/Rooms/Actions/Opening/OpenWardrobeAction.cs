/*
 * Names the wardrobe to open; the handler accepts only defined values.
 */
using Vyx2.Core;
using Vyx2.Shops;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(OpenWardrobeAction))]
public sealed class OpenWardrobeAction : RoomAction
{
    public WardrobeType WardrobeType;
}
