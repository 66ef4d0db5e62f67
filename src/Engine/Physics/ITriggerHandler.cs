namespace Engine.Physics;

/// <summary>Hears on the object of a trigger when a collider of a player comes in or goes out.</summary>
/// <remarks>One that is switched off or destroyed inside does not go out.</remarks>
public interface ITriggerHandler
{
    void OnTriggerEntered(Collider visitor);

    void OnTriggerLeft(Collider visitor);
}
