/*
 * Swaps the shop in a container while a WardrobeShopTweener moves that container off the screen
 * and back. The public methods pick a configuration name and start Swap without waiting for it, so
 * the names must be set before the first click.
 */
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Replaces a shop with another one: the old one slides out, the new one slides in. Clicks are blocked meanwhile.</summary>
public sealed class BeautyClinicSwitchController : ZephraBehaviour
{
    public string ShopLoadableId { get; set; } = "";

    public string ShopContainerInstanceId { get; set; } = WardrobeLayout.ShopContainer;

    public string BeautyClinicShopConfigName { get; set; } = "";

    public string AvatarBodyCustomizerShopConfigName { get; set; } = "";

    public void SwitchToBeautyClinic() => SwitchToShop(BeautyClinicShopConfigName);

    public void SwitchToAvatarBodyCustomizer() => SwitchToShop(AvatarBodyCustomizerShopConfigName);

    public void SwitchToShop(string shopConfigName) =>
        Swap(shopConfigName, Lifetime).Detach("BeautyClinicSwitchController failed to load items for categories of shop: " + ShopLoadableId);

    private async Task Swap(string shopConfigName, CancellationToken token)
    {
        using var tweener = new WardrobeShopTweener(WardrobeLayout.Find(WardrobeLayout.SlidingContainer));
        ClickBlocker.Show();
        try
        {
            // The old shop is closed only once it is out of sight. A container 800 wide slides to
            // x = 860, which includes the tweener's extra 60.
            await tweener.TweenOut(token);
            Managers.UIManager.GetFirstInstanceOf<ShopController>(ShopLoadableId)?.Close();
            try
            {
                await ShopUtility.OpenShop(shopConfigName, ShopContainerInstanceId, isGenderSpecific: true, token);
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                // The container is still off screen here, so it is brought back even without a new
                // shop. Rethrowing lets Detach report the error. Cancellation skips this, as there
                // is no failure to show.
                EventBus.Instance.Publish(new GenericErrorPopupEvent());
                await tweener.TweenIn(token);
                throw;
            }

            await tweener.TweenIn(token);
        }
        finally
        {
            // Runs after success, failure and cancellation alike, so that clicks do not stay
            // blocked.
            ClickBlocker.Hide();
        }
    }
}
