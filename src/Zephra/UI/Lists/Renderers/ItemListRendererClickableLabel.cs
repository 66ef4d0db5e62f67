namespace Zephra.UI;

/// <summary>
/// A renderer with a button that has a label. Derived classes set <see cref="Button"/> before they call the base
/// <see cref="SetupComponents"/>.
/// </summary>
public abstract class ItemListRendererClickableLabel : ItemListRendererBase
{
    protected ButtonUI? Button { get; set; }

    protected TextUI? Label { get; private set; }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (!Button.IsAlive())
        {
            Report.Error("ItemListRendererClickableLabel extendee does not set a button");
            return;
        }

        Label = Button.Label;
        Button.Button.Clicked.Add(Click);
    }

    protected virtual void Click()
    {
    }

    protected override void OnDisposed()
    {
        Button.OrNull()?.Button.Clicked.RemoveAll();
        base.OnDisposed();
    }
}
