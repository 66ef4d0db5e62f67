namespace Zephra.Core;

/// <summary>Prevents a screen from being open twice.</summary>
public sealed class SinglePresenter<T>(Func<T> create) where T : ScreenPresenter
{
    private readonly StaticState<T?> latest = new(() => null);

    /// <summary>The presenter of the open screen; null if the screen is not open.</summary>
    public T? Current => latest.Value is { IsOpen: true } open ? open : null;

    public T Open() => Current ?? (latest.Value = create());
}
