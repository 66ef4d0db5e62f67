namespace Zephra.Core;

/// <summary>Something that reports when it has loaded. Unless a derived class adds work, it has loaded at once.</summary>
public abstract class LoadableBase : ILoadable
{
    private Action<ILoadable>? onSuccess;
    private Action<ILoadable>? onFailed;

    public virtual void Load(Action<ILoadable>? onSuccess, Action<ILoadable>? onFailed)
    {
        this.onSuccess = onSuccess;
        this.onFailed = onFailed;
        OnLoad();
    }

    protected virtual void OnLoad() => Done();

    protected void Done() => onSuccess?.Invoke(this);

    protected void Failed() => onFailed?.Invoke(this);
}
