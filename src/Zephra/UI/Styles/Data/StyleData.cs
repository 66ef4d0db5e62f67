namespace Zephra.UI;

/// <summary>The settings of a style.</summary>
[Authored]
public abstract class StyleData
{
    public event Action<StyleData>? Changed;

    public void InvokeChanged() => Receivers.Tell(Changed, receiver => receiver(this));

    /// <summary>Returns the referenced style's settings or the own ones; null if the referenced style is preferred but missing.</summary>
    private protected static T? Choose<T>(bool prefersReference, DataTypedStyle<T>? reference, T own)
        where T : StyleData, new() => prefersReference ? reference.OrNull()?.Data : own;
}
