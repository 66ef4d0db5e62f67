/*
 * Puts an animated shopkeeper into the container whose id a subclass passes in; without that
 * container an error is reported and he is absent.
 */
using Zephra.UI;

namespace Vyx2.Rooms;

public abstract class ValentinesShop(string layoutId, string shopLookUpId, string plimDorroContainerId) : CarriablesShopWithCharacter(layoutId, shopLookUpId)
{
    protected override void SetupComponents()
    {
        base.SetupComponents();
        AddCharacterToContainer("plimdorro_prop_preview_animated", TryGetComponentById<ContainerUI>(plimDorroContainerId));
    }
}
