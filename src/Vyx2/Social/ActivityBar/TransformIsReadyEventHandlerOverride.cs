/*
 * Puts the VIP shop buttons into the activity bar as soon as their container is ready. The
 * template is opened with the session's token, so the end of the session cancels it, and the view
 * is named only if one was opened.
 */
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Social;

public sealed class TransformIsReadyEventHandlerOverride(IViewManager viewManager) : TransformIsReadyEventHandler
{
    private const string Buttons = "vyx2_activity_bar_vip_shop_buttons";

    protected override void HandleActivityBarVipButtonContainerReady(Transform transform) =>
        Open(transform).Detach($"The template {Buttons} could not be opened");

    private async Task Open(Transform transform)
    {
        var token = DataModels.Get<UserSession>().CancellationToken;
        if (await viewManager.OpenPersistentTemplateAsync<ActivityBarVipShopView>(Buttons, transform, token) is { } view)
            view.SceneObject.Name = nameof(ActivityBarVipShopView);
    }
}
