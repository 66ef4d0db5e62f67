namespace Vyx2.Rooms;

/// <summary>Runs a room with all who are in it.</summary>
public abstract class ChatRoomController : Component
{
    /// <summary>Lets the player come back to where he stands.</summary>
    public abstract Task TrySaveMyPosition();

    /// <summary>Shows over a player's avatar what he says.</summary>
    public abstract void DisplaySpeechBubble(string message, string? profileId);

    /// <summary>Null for a player who is not in the room.</summary>
    public abstract Transform? GetAvatarTransformIfExistFromProfileId(string? profileId);

    public abstract void TriggerSetCarriableWithInventoryId(string carriableInventoryId);

    public abstract void TriggerCarriableInteraction();

    public abstract void TriggerUnsetCarriable();

    public abstract void TriggerCancelCarriableEffect();
}
