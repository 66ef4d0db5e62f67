/*
 * Lets callers act in the room without knowing the message classes. Most methods build a message
 * and give it to Send, which passes it on only while the service is connected. The pet methods
 * build request records and hand them to chatroomPetService instead, so the check in Send does not
 * cover them. Nothing is returned; the room's answers come in later through the handlers from
 * CreateHandlers.
 */
using System.Numerics;
using Zephra.Net;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomService
{
    /// <summary>
    /// The answer reaches ReportAvatars, so listeners for OnAvatarSpawned should be in place by
    /// then, at the latest in OnAllAvatarsReceived.
    /// </summary>
    public void RequestAllAvatars() => Send(new GetAllAvatarsMessage());

    public void RequestAllInteractions() => Send(new GetAllInteractionsMessage());

    /// <summary>
    /// The template comes from the configuration and not from the caller. The avatar is reported
    /// through OnAvatarSpawned with myAvatar set once the server's message arrives.
    /// </summary>
    public void RequestAvatarSpawn(Vector3 spawnPoint, string? mood, AvatarDirection direction, string[]? modifiers) =>
        Send(new SpawnAvatarMessage(ConfigProvider.Instance.ChatRoomConfig.AvatarTemplate, spawnPoint, mood, direction, modifiers));

    /// <summary>
    /// Others see the walk through this message; SendAvatarCoordinates only updates the position
    /// the server keeps for later arrivals.
    /// </summary>
    public void SendAvatarDestination(Vector3 destination) => Send(new UpdateDestinationMessage(destination));

    public void SendAvatarCoordinates(Vector3 coordinates) => Send(new UpdatePositionMessage(coordinates));

    public void SendAvatarMood(string? moodName) => Send(new SetAvatarMoodMessage(moodName));

    public void SendAvatarEmote(string? emoteName, bool looped) => Send(new SetEmoteMessage(emoteName, looped));

    public void RequestStateReset(AvatarDirection direction) => Send(new ResetStateMessage(direction));

    public void SendObjectInteraction(int objectId, int interactionOption) => Send(new InteractWithItemMessage(objectId, interactionOption));

    public void FinishObjectInteraction(int propId) => Send(new FinishItemInteractionMessage(propId));

    public void SendItemTrigger(int itemId, string? action) => Send(new ItemTriggerMessage(itemId, action));

    public void SendNewUgcCreatedNotification(string? ugcId) => Send(new NewUgcCreatedNotificationMessage(ugcId));

    public void SendNewWaydCreatedNotification(string? ugcId) => Send(new NewWaydCreatedNotificationMessage(ugcId));

    public void SendAvatarLeveledUp(int newLevel) => Send(new UserLeveledUpMessage(newLevel));

    public void SendAvatarBecameVip() => Send(new UserBecameVipMessage());

    /// <summary>
    /// Both ids are session ids. The sender is passed explicitly here, unlike in the other messages
    /// about the player's own avatar.
    /// </summary>
    public void SendAutographMessage(int senderAvatarId, int receiverAvatarId) => Send(new AutographMessage(senderAvatarId, receiverAvatarId));

    public void SendGetCarriableInfo() => Send(new GetCarriablesInfoMessage());

    public void SendEquipCarriableWithId(string? carriableInventoryId) => Send(new EquipCarriableMessage(carriableInventoryId));

    public void SendUnequipCarriable() => Send(new UnequipCarriableMessage());

    public void SendInteractWithCarriable() => Send(new InteractWithCarriableMessage());

    public void SendCancelCarriableEffect() => Send(new CancelCarriableEffectMessage());

    public void SendChatMessage(string message) => Send(new MultiplayerChatSendMessage(message));

    public void SendGetPetsRequest() => chatroomPetService.GetPets();

    /// <summary>
    /// Leaves the optional Animation of the request at null. Point3 is the position format of the
    /// pet messages, where avatars use PositionWrapper.
    /// </summary>
    public void SpawnPet(string? itemId, string? assetName, Vector3 position, PetDirection direction) =>
        chatroomPetService.SpawnPet(new SpawnPetRequest(itemId, assetName, new Point3(position), direction));

    public void PlayPetAnimation(string? animation) => chatroomPetService.PlayPetAnimation(new PlayPetAnimationRequest(animation));

    public void UpdatePetDestination(Vector3 position) => chatroomPetService.UpdatePetDestination(new UpdatePetDestinationRequest(new Point3(position)));

    public void UpdatePetDirection(PetDirection direction) => chatroomPetService.UpdatePetDirection(new UpdatePetDirectionRequest(direction));

    public void UpdatePetPosition(Vector3 position) => chatroomPetService.UpdatePetPosition(new UpdatePetPositionRequest(new Point3(position)));

    public void RemovePet() => chatroomPetService.RemovePet();

    /// <summary>
    /// Common exit for the messages built in this class, so the connection check is made in one
    /// place.
    /// </summary>
    private void Send(ISocketMessage message)
    {
        // A message sent while disconnected is dropped with a warning, neither queued nor thrown
        // back to the caller. Whoever needs it delivered has to send it again after reconnecting.
        if (Connected)
            connection.Send(message);
        else
            Log.Warning($"Trying to send a multiplayer message while disconnected. Connection: {connection.Id}; Message type: {message.GetMessageType()}");
    }
}
