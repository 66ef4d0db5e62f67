/*
 * Chooses the layout controller among the children and gives it the table, the start labels and
 * the suffix for configuration names. With AutoInitialize this happens in OnStart; otherwise a
 * subclass calls LoadShop.
 */
using Vyx2.Account;
using Vyx2.Avatars;

namespace Vyx2.Shops;

/// <summary>Starts the shops of a template. It holds the table that assigns a shop configuration to each combination of toggles.</summary>
public class ShopInitializer : ZephraBehaviour
{
    public bool UseGenderSuffix { get; set; }

    public bool AutoInitialize { get; set; }

    public Array2D<string> ShopConfigMatrix { get; set; } = new();

    public ShopLayoutControllerBase? Layout { get; private set; }

    protected virtual IReadOnlyList<string>? GetExtraShopFilters() => null;

    protected override void OnStart()
    {
        // The missing second label stands for the first column or row of the table.
        if (AutoInitialize)
            LoadShop("Inventory", null, "");
    }

    protected void LoadShop(string? startShopLabel1, string? startShopLabel2, string shopConfigSuffix)
    {
        // Replaces the suffix that was passed in. Any gender other than GenderBoy, also an unknown
        // one, gives "_girls".
        if (UseGenderSuffix)
            shopConfigSuffix = MyProfile.Instance.Attributes?.Gender == AvatarContentConstants.GenderBoy ? "_boys" : "_girls";
        // The controller for loadable layouts is preferred if the children contain both kinds.
        Layout = this.GetInChildren<ShopWithLoadableLayoutController>() ?? this.GetInChildren<ShopLayoutControllerBase>()!;
        Layout.Initialize(ShopConfigMatrix, startShopLabel1, startShopLabel2, shopConfigSuffix, GetExtraShopFilters());
    }
}
