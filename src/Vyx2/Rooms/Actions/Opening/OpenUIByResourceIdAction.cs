/*
 * Carries the resource id of a screen and the overlay settings applied once it has loaded.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(OpenUIByResourceIdAction))]
public sealed class OpenUIByResourceIdAction : RoomAction
{
    public UIConfig.FixedLayers Layer;
    public string? Id;
    public bool ShowOverlay;
    public bool CloseOnClickOutside;
    public bool DontDestroy;
}
