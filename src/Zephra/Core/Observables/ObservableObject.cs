using System.ComponentModel;
using System.Runtime.CompilerServices;

namespace Zephra.Core;

/// <summary>The base class of models that notify listeners when a property changes.</summary>
public abstract class ObservableObject : INotifyPropertyChanged
{
    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>Stores a value, and notifies the listeners if it differs from the old one or if forced.</summary>
    protected bool SetField<T>(ref T field, T value, [CallerMemberName] string propertyName = "", bool forcePropertyChange = false)
    {
        if (!forcePropertyChange && EqualityComparer<T>.Default.Equals(field, value))
            return false;

        field = value;
        OnPropertyChanged(propertyName);
        return true;
    }

    protected virtual void OnPropertyChanged([CallerMemberName] string propertyName = "") =>
        PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(propertyName));
}
