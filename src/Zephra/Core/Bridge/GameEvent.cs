namespace Zephra.Core;

/// <summary>An event in the form of an asset, so that content can connect objects that raise it with objects that listen.</summary>
[Authored]
public sealed class GameEvent
{
    private readonly List<IGameEventListener> listeners = [];

    /// <summary>Calls all listeners. If one of them unregisters during the call, another may be skipped this time.</summary>
    public void Raise()
    {
        var count = listeners.Count;
        for (var i = 0; i < count && i < listeners.Count; i++)
            listeners[i].OnEventRaised();
    }

    public void Register(IGameEventListener listener) => listeners.Add(listener);

    public void Unregister(IGameEventListener listener) => listeners.Remove(listener);
}
