/*
 * Opens the diamond shop from a template and ties it to the visit in both directions: the end of
 * the visit destroys the shop, and the destruction of the shop closes the feature. The payload
 * then decides the gender and the shop to start with.
 */
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Rooms;

namespace Vyx2.Shops;

/// <summary>The dress-up shop in which everything costs diamonds.</summary>
[RegisteredFeature(FeatureType.DiamondShop, IsSingleton = true, IsReusable = true)]
public sealed class DiamondClothesShopFeature : FullScreenShopFeature<DiamondClothesShopFeaturePayload>
{
    private const string LooksTab = "cc6c404f-042e-4044-b524-91e564e7486d";

    protected override async Task<bool> Show(DiamondClothesShopFeaturePayload payload, CancellationToken visitEnded)
    {
        // When a feature opens, the room closes all screens. Wait until it has done so.
        await App.Loop.EndOfFrame(visitEnded);
        var shop = App.Resources.Load<Template>("templates/diamonds/DiamondClothesShop").Instantiate();
        visitEnded.Register(() => shop.OrNull()?.Destroy());
        shop.AddComponent<DestroyObserver>().AddListener(Close);
        // The looks tab is part of the layout, so it can be hidden only after that has loaded.
        shop.GetInChildren<ShopWithLoadableLayoutController>()?.LayoutLoaded += layout => layout.Part(LooksTab).Visible = false;

        // Any gender other than boy gets the girls' suffix.
        var suffix = payload.Gender == AvatarContentConstants.GenderBoy ? "_boys" : "_girls";
        shop.GetInChildren<DressUpAvatarShopInitializer>()!.Initialize(payload.StartShopLabel1, payload.StartShopLabel2, suffix, payload.Gender);
        return true;
    }
}
