using Engine.UI;

namespace Zephra.UI;

/// <summary>A renderer that can be clicked. Its class sets <see cref="Button"/> before it calls the base's <see cref="SetupComponents"/>.</summary>
public abstract class ItemListRendererClickable : ItemListRendererBase
{
    protected Button? Button { get; set; }

    /// <summary>Calls with this renderer for each click.</summary>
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
        if (Button.IsAlive())
            Button.Clicked.Add(Click);
        else
            Report.Error("ItemListRendererClickable extendee does not set a button");
    }

    protected virtual void Click() => EventBus.Instance?.Publish(new SupportEvent(SupportEventType.ItemList_Renderer_Clicked, this));

    protected override void OnDisposed()
    {
        Button.OrNull()?.Clicked.RemoveAll();
        base.OnDisposed();
    }
}
