namespace Zephra.Core;

/// <summary>Keeps a screen from being open twice.</summary>
public sealed class SinglePresenter<T>(Func<T> create) where T : ScreenPresenter
{
    private readonly StaticState<T?> latest = new(() => null);

    /// <summary>Null while the screen is not open.</summary>
    public T? Current => latest.Value is { IsOpen: true } open ? open : null;

    public T Open() => Current ?? (latest.Value = create());
}
