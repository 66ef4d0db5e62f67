namespace Engine.UI;

/// <summary>
/// Sends events to the components that implement a handler for them. An event goes to the nearest object with an enabled
/// handler: the object that was hit, or the first of its parents that has one. All handlers on that object receive it.
/// </summary>
internal static class Dispatch
{
    /// <summary>Finds the nearest object that handles a kind of event: the given one or one of its parents.</summary>
    public static SceneObject? FindHandler(SceneObject? from, PointerEventKind kind)
    {
        for (var at = from.IsAlive() ? from.Transform : null; at is not null; at = at.Parent)
        {
            var components = at.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i].IsActiveAndEnabled && Handles(components[i], kind))
                    return at.SceneObject;
            }
        }

        return null;
    }

    public static SceneObject? FindSelectable(SceneObject? from)
    {
        for (var at = from.IsAlive() ? from.Transform : null; at is not null; at = at.Parent)
        {
            if (at.SceneObject.Get<ISelectionHandler>() is Component { IsActiveAndEnabled: true })
                return at.SceneObject;
        }

        return null;
    }

    /// <summary>
    /// Sends an event to all handlers on one object. If one of them fails or destroys components
    /// or the object, that does not harm the others.
    /// </summary>
    public static void Send(SceneObject? target, PointerEventKind kind, PointerEvent e)
    {
        if (!target.IsAlive())
            return;

        target.VisitComponents((kind, e), static (component, sent) =>
        {
            if (component.IsActiveAndEnabled && Handles(component, sent.kind))
                Guard(component, sent, static (component, sent) => Call(component, sent.kind, sent.e));
        });
    }

    public static void Send<THandler>(SceneObject? target, Action<THandler> call, bool includeInactive = false)
        where THandler : class
    {
        if (!target.IsAlive())
            return;

        target.VisitComponents((call, includeInactive), static (component, sent) =>
        {
            if (component is THandler && component.IsAlive() && (sent.includeInactive || component.IsActiveAndEnabled))
                Guard(component, sent.call, static (component, call) => call((THandler)(object)component));
        });
    }

    private static void Guard<TState>(Component component, TState state, Action<Component, TState> call)
    {
        try
        {
            call(component, state);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{component} failed to handle an event");
        }
    }

    private static bool Handles(Component component, PointerEventKind kind)
    {
        if (component is EventTrigger trigger)
            return trigger.Handles(kind);

        return kind switch
        {
            PointerEventKind.Enter or PointerEventKind.Exit => component is IHoverHandler,
            PointerEventKind.Down or PointerEventKind.Up => component is IPressHandler,
            PointerEventKind.Click => component is IClickHandler,
            PointerEventKind.Wheel => component is IWheelHandler,
            _ => component is IDragHandler,
        };
    }

    private static void Call(Component component, PointerEventKind kind, PointerEvent e)
    {
        if (component is EventTrigger trigger)
        {
            trigger.On(kind).Invoke(e);
            return;
        }

        switch (kind)
        {
            case PointerEventKind.Enter:
                ((IHoverHandler)component).OnPointerEnter(e);
                break;
            case PointerEventKind.Exit:
                ((IHoverHandler)component).OnPointerExit(e);
                break;
            case PointerEventKind.Down:
                ((IPressHandler)component).OnPointerDown(e);
                break;
            case PointerEventKind.Up:
                ((IPressHandler)component).OnPointerUp(e);
                break;
            case PointerEventKind.Click:
                ((IClickHandler)component).OnPointerClick(e);
                break;
            case PointerEventKind.DragPrepared:
                ((IDragHandler)component).OnDragPrepared(e);
                break;
            case PointerEventKind.DragBegan:
                ((IDragHandler)component).OnDragBegan(e);
                break;
            case PointerEventKind.Drag:
                ((IDragHandler)component).OnDrag(e);
                break;
            case PointerEventKind.DragEnded:
                ((IDragHandler)component).OnDragEnded(e);
                break;
            case PointerEventKind.Wheel:
                ((IWheelHandler)component).OnWheel(e);
                break;
        }
    }
}
