namespace Engine.Physics;

/// <summary>A component on a trigger's object that is told when a player's collider enters or leaves the trigger.</summary>
/// <remarks>If the player's collider is disabled or destroyed inside the trigger, no leaving is reported.</remarks>
public interface ITriggerHandler
{
    void OnTriggerEntered(Collider visitor);

    void OnTriggerLeft(Collider visitor);
}
