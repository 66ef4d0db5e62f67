/*
 * Ties an action to one property of an observable source, from construction until Dispose
 * unsubscribes it.
 */
using System.ComponentModel;

namespace Zephra.UI;

/// <summary>Runs an action when it is bound, and again whenever a property changes.</summary>
public sealed class PropertyBinding : IDisposable
{
    private readonly INotifyPropertyChanged source;
    private readonly string propertyName;
    private Action? action;

    public PropertyBinding(INotifyPropertyChanged source, string propertyName)
    {
        ArgumentNullException.ThrowIfNull(source);
        (this.source, this.propertyName) = (source, propertyName);
        // Subscribed before To supplies an action; changes until then do nothing.
        source.PropertyChanged += OnPropertyChanged;
    }

    public void To(Action? newAction)
    {
        // Replaces any earlier action; null silences the binding but leaves it subscribed.
        action = newAction;
        action?.Invoke();
    }

    public void Dispose() => source.PropertyChanged -= OnPropertyChanged;

    private void OnPropertyChanged(object? sender, PropertyChangedEventArgs e)
    {
        // Compares the sender by reference, so an event that the source passes on with another
        // sender is ignored.
        if (sender == source && e.PropertyName == propertyName)
            action?.Invoke();
    }
}
