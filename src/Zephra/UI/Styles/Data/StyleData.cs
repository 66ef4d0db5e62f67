namespace Zephra.UI;

/// <summary>The settings of a style.</summary>
[Authored]
public abstract class StyleData
{
    public event Action<StyleData>? Changed;

    public void InvokeChanged() => Receivers.Tell(Changed, receiver => receiver(this));

    /// <summary>Settings that prefer another style are empty while that style is missing.</summary>
    private protected static T? Choose<T>(bool prefersReference, DataTypedStyle<T>? reference, T own)
        where T : StyleData, new() => prefersReference ? reference.OrNull()?.Data : own;
}
