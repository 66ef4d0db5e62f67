namespace Zephra.Core;

/// <summary>An event that is an asset, so that content can join those who raise it to those who listen.</summary>
[Authored]
public sealed class GameEvent
{
    private readonly List<IGameEventListener> listeners = [];

    /// <summary>One that stops listening meanwhile may keep the last from hearing of it this time.</summary>
    public void Raise()
    {
        var count = listeners.Count;
        for (var i = 0; i < count && i < listeners.Count; i++)
            listeners[i].OnEventRaised();
    }

    public void Register(IGameEventListener listener) => listeners.Add(listener);

    public void Unregister(IGameEventListener listener) => listeners.Remove(listener);
}
