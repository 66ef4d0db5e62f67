namespace Zephra.UI;

/// <summary>A renderer with a toggle. Derived classes set <see cref="Toggle"/> before they call the base <see cref="SetupComponents"/>.</summary>
public abstract class ItemListRendererToggle : ItemListRendererBase
{
    protected ToggleUI? Toggle { get; set; }

    /// <summary>Changes the toggle without calling <see cref="ValueChanged"/>.</summary>
    public void SetValue(bool value) => Toggle.OrNull()?.Toggle.OrNull()?.SetSilently(value);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (Toggle.IsAlive())
            Toggle.Toggle.Changed.Add(ValueChanged);
        else
            Report.Error("ItemListRendererToggle extendee does not set a toggle");
    }

    protected virtual void ValueChanged(bool state)
    {
    }

    protected override void OnDisposed()
    {
        Toggle.OrNull()?.Toggle.Changed.RemoveAll();
        base.OnDisposed();
    }
}
