/*
 * Supplies the bind and unbind steps for control events, once without an argument and once with
 * one. The base class remembers each pair, so Clear removes only what was registered through the
 * same registry and leaves other listeners alone.
 */
using Engine.UI;

namespace Zephra.Core;

/// <summary>Binds actions to the events of controls.</summary>
public sealed class EngineEventRegistry : ListMapRegistry<Listeners, Action>
{
    protected override void Bind(Listeners theEvent, Action theAction) => theEvent.Add(theAction);

    protected override void Unbind(Listeners theEvent, Action theAction) => theEvent.Remove(theAction);
}

/// <inheritdoc cref="EngineEventRegistry"/>
public sealed class EngineEventRegistry<T> : ListMapRegistry<Listeners<T>, Action<T>>
{
    protected override void Bind(Listeners<T> theEvent, Action<T> theAction) => theEvent.Add(theAction);

    protected override void Unbind(Listeners<T> theEvent, Action<T> theAction) => theEvent.Remove(theAction);
}
