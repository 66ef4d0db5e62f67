using Engine.UI;

namespace Engine.Physics;

/// <summary>Remembers which players' colliders are inside which triggers.</summary>
internal sealed class TriggerWatch(PhysicsWorld physics)
{
    private const string VisitorTag = "Player";

    private readonly HashSet<(Collider Trigger, Collider Visitor)> inside = [];

    public void Update()
    {
        if (inside.Count == 0 && physics.Colliders.Count == 0)
            return;

        foreach (var (trigger, visitor) in inside.ToArray())
        {
            var isThere = trigger is { IsActiveAndEnabled: true, IsTrigger: true } && visitor.IsActiveAndEnabled;
            if (isThere && trigger.Box.Overlaps(visitor.Box))
                continue;

            inside.Remove((trigger, visitor));
            if (isThere)
                Dispatch.Send<ITriggerHandler>(trigger.SceneObject, handler => handler.OnTriggerLeft(visitor));
        }

        foreach (var visitor in physics.Colliders.FindAll(static collider => collider.SceneObject.Tag == VisitorTag))
        {
            foreach (var trigger in physics.Colliders.FindAll(static collider => collider.IsTrigger))
            {
                if (trigger.SceneObject != visitor.SceneObject && visitor.IsActiveAndEnabled && trigger.IsActiveAndEnabled &&
                    trigger.Box.Overlaps(visitor.Box) && inside.Add((trigger, visitor)))
                    Dispatch.Send<ITriggerHandler>(trigger.SceneObject, handler => handler.OnTriggerEntered(visitor));
            }
        }
    }
}
