namespace Zephra.UI;

/// <summary>A style whose settings can also be embedded in those of another style.</summary>
public abstract class DataTypedStyle<T> : Style
    where T : StyleData, new()
{
    public T Data { get; set; } = new();

    public sealed override void RegisterToChange(Action<StyleData?> action) => Data.Changed += action;

    public sealed override void UnregisterToChange(Action<StyleData?> action) => Data.Changed -= action;

    protected override void OnRead()
    {
        base.OnRead();
        Data.InvokeChanged();
    }
}
