namespace Vyx2.Shops;

/// <summary>Notifies listeners when its object is destroyed. The listener that was added last is called first.</summary>
public sealed class DestroyObserver : Component
{
    private List<Action?>? callbacks = [];

    public void AddListener(Action? callback) => callbacks?.Add(callback);

    public void RemoveListener(Action? callback) => callbacks?.Remove(callback);

    protected override void OnRemoved()
    {
        var listeners = callbacks ?? [];
        callbacks = null;
        for (var i = listeners.Count - 1; i >= 0; i--)
            listeners[i]?.Invoke();
    }
}
