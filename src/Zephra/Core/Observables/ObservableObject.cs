using System.ComponentModel;
using System.Runtime.CompilerServices;

namespace Zephra.Core;

/// <summary>The base of models that tell their listeners which property has changed.</summary>
public abstract class ObservableObject : INotifyPropertyChanged
{
    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>Stores a value and tells the listeners, when it differs or when forced.</summary>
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
