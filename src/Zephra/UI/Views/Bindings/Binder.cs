using System.ComponentModel;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Collects the bindings between a model and the parts of its view, so that all can be removed at once.</summary>
public sealed class Binder(INotifyPropertyChanged observable) : IDisposable
{
    private readonly List<PropertyBinding> propertyBindings = [];
    private readonly List<ICommandBinding> commandBindings = [];

    public PropertyBinding Bind(string propertyName)
    {
        var binding = new PropertyBinding(observable, propertyName);
        propertyBindings.Add(binding);
        return binding;
    }

    public ButtonBinding Bind(Button button)
    {
        var binding = new ButtonBinding(button, this);
        commandBindings.Add(binding);
        return binding;
    }

    public RendererViewBinding Bind(IItemRendererView rendererView)
    {
        var binding = new RendererViewBinding(rendererView, this);
        commandBindings.Add(binding);
        return binding;
    }

    public void RefreshCommands()
    {
        foreach (var binding in commandBindings.ToArray())
            binding.Refresh();
    }

    /// <returns>Whether the binding belonged to this binder; it is removed in any case.</returns>
    public bool Unbind(PropertyBinding binding)
    {
        binding.Dispose();
        return propertyBindings.Remove(binding);
    }

    /// <inheritdoc cref="Unbind(PropertyBinding)"/>
    public bool Unbind(ICommandBinding binding)
    {
        binding.Dispose();
        return commandBindings.Remove(binding);
    }

    public void UnbindAll()
    {
        propertyBindings.ForEach(binding => binding.Dispose());
        propertyBindings.Clear();
        commandBindings.ForEach(binding => binding.Dispose());
        commandBindings.Clear();
    }

    public void Dispose() => UnbindAll();
}
