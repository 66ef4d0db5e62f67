using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Tells a bird when somebody enters or leaves the trigger on the same object.</summary>
public sealed class BirdColliderHandler : Component, ITriggerHandler
{
    public BirdBehaviour Bird { get; set; } = null!;

    /// <summary>Names of the mood animations in which a player can approach without scaring the bird.</summary>
    public List<string> EmoteAnimationNames { get; set; } = [];

    public bool FlyIfNotSneaking { get; set; } = true;

    /// <summary>Whether this trigger lies in front of the bird. The bird then sees everybody and always flies away.</summary>
    public bool FlyIfInFront { get; set; }

    void ITriggerHandler.OnTriggerEntered(Collider visitor)
    {
        if (FlyIfInFront)
            Bird.TriggerEnterFromBirdView(visitor);
        else if (FlyIfNotSneaking)
            Bird.TriggerEnterSneaking(visitor, EmoteAnimationNames);
    }

    void ITriggerHandler.OnTriggerLeft(Collider visitor)
    {
        if (FlyIfNotSneaking)
            Bird.TriggerExit(visitor);
    }
}
