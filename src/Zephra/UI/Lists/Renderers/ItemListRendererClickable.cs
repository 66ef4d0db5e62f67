using Engine.UI;

namespace Zephra.UI;

/// <summary>A clickable renderer. Derived classes set <see cref="Button"/> before they call the base <see cref="SetupComponents"/>.</summary>
public abstract class ItemListRendererClickable : ItemListRendererBase
{
    protected Button? Button { get; set; }

    /// <inheritdoc cref="Button.SwitchesBack"/>
    protected virtual bool SwitchesBack => false;

    /// <summary>Adds a function that is called with this renderer at each click.</summary>
    public void SubscribeButtonClick(Action<ItemListRendererClickable> clicked)
    {
        if (Button.IsAlive())
            Button.Clicked.Add(() => clicked(this));
        else
            Report.Error("Subscribing to a null button");
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (!Button.IsAlive())
        {
            Report.Error("ItemListRendererClickable extendee does not set a button");
            return;
        }

        Button.Clicked.Add(Click);
        Button.SwitchesBack = SwitchesBack;
    }

    protected virtual void Click() => EventBus.Instance?.Publish(new SupportEvent(SupportEventType.ItemList_Renderer_Clicked, this));

    protected override void OnDisposed()
    {
        Button.OrNull()?.Clicked.RemoveAll();
        base.OnDisposed();
    }
}
