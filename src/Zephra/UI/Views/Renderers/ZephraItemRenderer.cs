using System.ComponentModel;
using Engine.UI;

namespace Zephra.UI;

/// <summary>The base class of components that show one item of a list.</summary>
public abstract class ZephraItemRenderer : Engine.Component, IItemRenderer
{
    public event ItemRendererEventHandler? Clicked;

    public event ItemRendererEventHandler? Resized;

    public virtual void Reset()
    {
    }

    protected void OnClicked(ItemRendererEventArgs e) => Receivers.Tell(Clicked, receiver => receiver(this, e));

    protected void OnResized(ItemRendererEventArgs e) => Receivers.Tell(Resized, receiver => receiver(this, e));
}

/// <summary>An item renderer that binds its parts to the properties and commands of a model, as views do.</summary>
public abstract class ZephraItemRenderer<TModel> : ZephraItemRenderer, IItemRenderer<TModel>
    where TModel : INotifyPropertyChanged
{
    private Binder? binder;

    private Binder Bindings => binder ?? throw new InvalidOperationException($"{this} has no model to bind to.");

    public virtual void SetModel(TModel model)
    {
        binder?.Dispose();
        binder = new Binder(model);
    }

    public override void Reset() => binder?.Dispose();

    protected PropertyBinding Bind(string propertyName) => Bindings.Bind(propertyName);

    protected ButtonBinding Bind(Button button) => Bindings.Bind(button);

    protected override void OnRemoved() => binder?.Dispose();
}
