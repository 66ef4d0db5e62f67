using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Tells a bird who comes into the trigger beside it.</summary>
public sealed class BirdColliderHandler : Component, ITriggerHandler
{
    public BirdBehaviour Bird { get; set; } = null!;

    /// <summary>The moods in which a player can sneak up.</summary>
    public List<string> EmoteAnimationNames { get; set; } = [];

    public bool FlyIfNotSneaking { get; set; } = true;

    /// <summary>Nobody can sneak up from here: the bird sees him.</summary>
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
