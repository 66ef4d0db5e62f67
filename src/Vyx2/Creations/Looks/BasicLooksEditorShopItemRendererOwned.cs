using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>The cell of a mood, a background or another thing around an avatar that the player can use without paying.</summary>
public class BasicLooksEditorShopItemRendererOwned : VYX2ShopInstanceItemOwnedRenderer
{
    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController?.OnDestroy();
        StateController = GenericShopCell.CreateStateController(this, canTakeOff: false);
    }
}
