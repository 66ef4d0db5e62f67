using Engine.UI;

namespace Engine.Physics;

/// <summary>Tracks which players' colliders are inside which triggers, and reports when they enter or leave.</summary>
internal sealed class TriggerWatch(PhysicsWorld physics)
{
    private const string VisitorTag = "Player";

    private readonly HashSet<(Collider Trigger, Collider Visitor)> inside = [];

    /// <summary>
    /// Finds who has entered or left a trigger. As this runs all the time, it copies no list and
    /// allocates nothing while nobody moves.
    /// </summary>
    public void Update()
    {
        foreach (var (trigger, visitor) in inside)
        {
            var isThere = trigger is { IsActiveAndEnabled: true, IsTrigger: true } && visitor.IsActiveAndEnabled;
            if (isThere && trigger.Box.Overlaps(visitor.Box))
                continue;

            inside.Remove((trigger, visitor));
            if (isThere)
                TellLeft(trigger, visitor);
        }

        var colliders = physics.Colliders;
        for (var i = 0; i < colliders.Count; i++)
        {
            if (colliders[i].SceneObject.Tag == VisitorTag)
                FindEntered(colliders[i]);
        }
    }

    private void FindEntered(Collider visitor)
    {
        var colliders = physics.Colliders;
        for (var i = 0; i < colliders.Count && visitor.IsActiveAndEnabled; i++)
        {
            var trigger = colliders[i];
            if (trigger.IsTrigger && trigger.IsActiveAndEnabled && trigger.SceneObject != visitor.SceneObject &&
                trigger.Box.Overlaps(visitor.Box) && inside.Add((trigger, visitor)))
                TellEntered(trigger, visitor);
        }
    }

    private static void TellEntered(Collider trigger, Collider visitor) =>
        Dispatch.Send<ITriggerHandler>(trigger.SceneObject, handler => handler.OnTriggerEntered(visitor));

    private static void TellLeft(Collider trigger, Collider visitor) =>
        Dispatch.Send<ITriggerHandler>(trigger.SceneObject, handler => handler.OnTriggerLeft(visitor));
}
