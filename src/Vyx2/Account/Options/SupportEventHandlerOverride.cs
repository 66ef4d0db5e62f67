using Zephra.UI;

namespace Vyx2.Account;

/// <summary>
/// Publishes a separate event for each type of <see cref="SupportEvent"/>: a clicked button, a clicked list item or a loaded screen.
/// </summary>
public sealed class SupportEventHandlerOverride : SupportEventHandler
{
    protected override void HandleButtonClicked(SupportEvent e) =>
        EventBus.Instance.Publish(new ButtonClickedEvent(e.EventObject as ButtonUI));

    protected override void HandleItemListRendererClicked(SupportEvent e) =>
        EventBus.Instance.Publish(new ItemListRendererClickedEvent(e.EventObject as ItemListRendererClickable));

    protected override void HandleUILoaded(SupportEvent e) => EventBus.Instance.Publish(new UILoadedEvent(e.EventObject as UILoadable));
}
