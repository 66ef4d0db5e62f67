namespace Zephra.UI;

/// <summary>A renderer with a button and its label. Its class sets <see cref="Button"/> before it calls the base's <see cref="SetupComponents"/>.</summary>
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
