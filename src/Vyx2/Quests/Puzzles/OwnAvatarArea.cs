/*
 * Filters the trigger callbacks of an area through RoomAvatar.IsOwn, so that subclasses hear only
 * of the player's own avatar; they must handle leaving, while handling entering is optional.
 */
using Engine.Physics;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>An area that reacts only to the player's own avatar.</summary>
public abstract class OwnAvatarArea : Component, ITriggerHandler
{
    void ITriggerHandler.OnTriggerEntered(Collider visitor)
    {
        if (RoomAvatar.IsOwn(visitor))
            OnEntered();
    }

    void ITriggerHandler.OnTriggerLeft(Collider visitor)
    {
        if (RoomAvatar.IsOwn(visitor))
            OnLeft();
    }

    protected virtual void OnEntered()
    {
    }

    protected abstract void OnLeft();
}
