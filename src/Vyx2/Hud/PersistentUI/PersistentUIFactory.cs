/*
 * Maps each overlay type to the screen or view that draws it and opens that on its layer.
 * PersistentUIManager awaits CreateAsync and, if it throws, reports the failure and tries again
 * later.
 */
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Creates the overlays in such a way that they survive a change of scene.</summary>
public sealed class PersistentUIFactory
{
    private const string Back = nameof(UIConfig.FixedLayers.Back);

    public Task<RectTransform> CreateAsync(PersistentUIType type) => type switch
    {
        PersistentUIType.MainUITop => OpenScreen<MainUiTop>("Main UI"),
        PersistentUIType.MainUIBottomRight => OpenScreen<MainUIBottomRight>(Back),
        PersistentUIType.MainUITopRight => OpenScreen<MainUITopRight>(Back),
        PersistentUIType.MainUITopLeft => OpenView<MainUITopLeft>("vyx2_main_ui_top_left"),
        PersistentUIType.MainUIBottomLeft => OpenScreen<MainUIBottomLeft>(Back),
        PersistentUIType.ChatUI => OpenView<ChatFeedView>("vyx2_chat_ui"),
        PersistentUIType.CarriableActionUI => OpenScreen<CarriableActionMenuUI>(Back),
        _ => throw new ArgumentException($"Cannot create persistent UI of type {type}"),
    };

    /// <summary>
    /// Opening gives the screen at once, so the task is already complete, though the screen may
    /// still be loading.
    /// </summary>
    private static Task<RectTransform> OpenScreen<T>(string layer)
        where T : UILoadable => Task.FromResult(Managers.UIManager.Open<T>(layer, dontDestroy: true).RectTransform);

    private static async Task<RectTransform> OpenView<T>(string address)
        where T : Component, IView
    {
        // No token can cancel this, since the overlay belongs to no single scene.
        var view = await Managers.ViewManager.OpenPersistentTemplateAsync<T>(address, Back, CancellationToken.None);
        // A missing view becomes an exception, so that the manager's retry also covers this case.
        return view?.RectTransform ?? throw new InvalidOperationException($"{address} could not be opened.");
    }
}
