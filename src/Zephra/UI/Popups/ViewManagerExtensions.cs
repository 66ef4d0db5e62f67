/*
 * Binds each shared view to its template key and view type, so that callers choose only the layer,
 * and for popups the lifetime. All methods end in Open, directly or through another method here,
 * and Open selects the view manager's persistent or ordinary call.
 */
namespace Zephra.UI;

/// <summary>Opens views that many features share. The caller sets their view model, or closes them when they are no longer needed.</summary>
public static class ViewManagerExtensions
{
    internal const string FlexPopup = "zep_generic_flex_popup";
    private const string SafetyPopup = "zep_generic_safety_popup";
    private const string Spinner = "zep_generic_spinner";

    public static Task<GenericSafetyPopupView?> OpenSafetyPopupAsync(
        this IViewManager viewManager, string layerName, bool persistent, CancellationToken ct) =>
        viewManager.Open<GenericSafetyPopupView>(SafetyPopup, layerName, persistent, ct);

    public static Task<GenericFlexPopupView?> OpenGenericPopupAsync(
        this IViewManager viewManager, string layerName, bool persistent, CancellationToken ct) =>
        viewManager.Open<GenericFlexPopupView>(FlexPopup, layerName, persistent, ct);

    public static Task<GenericFlexPopupView?> OpenPersistentGenericPopupAsync(this IViewManager viewManager, string layerName, CancellationToken ct) =>
        viewManager.OpenGenericPopupAsync(layerName, persistent: true, ct);

    /// <summary>
    /// Awaits the task instead of passing it on, because a task of SimpleView does not convert to a
    /// task of IView.
    /// </summary>
    public static async Task<IView?> OpenSpinner(this IViewManager viewManager, string layerName, CancellationToken ct) =>
        await viewManager.Open<SimpleView>(Spinner, layerName, persistent: false, ct);

    /// <summary>
    /// With persistent true the request goes to OpenPersistentTemplateAsync, otherwise to
    /// OpenTemplateAsync; the remaining arguments are the same for both.
    /// </summary>
    private static Task<T?> Open<T>(this IViewManager viewManager, string key, string layerName, bool persistent, CancellationToken ct)
        where T : class, IView =>
        persistent ? viewManager.OpenPersistentTemplateAsync<T>(key, layerName, ct) : viewManager.OpenTemplateAsync<T>(key, layerName, ct);
}
