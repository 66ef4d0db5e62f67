/*
 * Ties the popup's view type to its template name, so that its callers open the same one.
 */
using Zephra.UI;

namespace Zephra.Shops;

public static class MyVipViewManagerExtensions
{
    public static Task<MyVipPopupView?> OpenVipPopupAsync(this IViewManager viewManager, string layerName, CancellationToken ct) =>
        viewManager.OpenTemplateAsync<MyVipPopupView>("zep_options_my_vip", layerName, ct);
}
