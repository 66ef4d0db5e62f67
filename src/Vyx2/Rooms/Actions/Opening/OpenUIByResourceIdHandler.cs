/*
 * Opens a screen by its resource id and keeps the action running until that screen closes or
 * fails.
 */
using Zephra.UI;

namespace Vyx2.Rooms;

public sealed class OpenUIByResourceIdHandler : ActionHandler<OpenUIByResourceIdAction>
{
    protected override void Act()
    {
        var screen = Managers.UIManager.OpenByResourceId<UILoadable>("", action.Id, nameof(UIConfig.FixedLayers.Back), action.DontDestroy);
        screen.Loaded += UILoaded;
        screen.Failed += UiOnClosed;
        screen.Closed += UiOnClosed;
    }

    private void UILoaded(UILoadable screen)
    {
        screen.Loaded -= UILoaded;
        // The overlay settings are read only after loading. A screen without them stays as it is.
        if (screen.OverlaySettings is not { } overlay)
            return;

        overlay.ImageStyle = Managers.StyleManager.GetStyleByLabel(action.ShowOverlay ? "OVERLAY_DARK" : "OVERLAY_TRANSPARENT") as ImageStyle;
        overlay.CloseOnClick = action.CloseOnClickOutside;
    }

    private void UiOnClosed(UILoadable screen)
    {
        // All three events are released, so a failure followed by a close finishes the action only
        // once.
        screen.Loaded -= UILoaded;
        screen.Failed -= UiOnClosed;
        screen.Closed -= UiOnClosed;
        Finish();
    }
}
