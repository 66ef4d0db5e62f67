/*
 * Translates between socket messages about pets and events on the bus. The constructor registers
 * one handler for each kind of answer, and each handler publishes an event with the owner's
 * session id, which receivers use as the avatar id. The sending methods only send: their effect
 * shows when an answer arrives. Destroy ends the receiving.
 */
using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>Sends the actions of the player's pet to the server, and publishes what the server reports about all pets as events.</summary>
public sealed class ChatroomPetService
{
    private readonly IEventBus eventBus = ServiceLocator.GetInstance<IEventBus>();
    private readonly MultiplayerConnection connection;
    /// <summary>
    /// Kept so that Destroy can unregister the same instances that were registered.
    /// </summary>
    private readonly List<SocketMessageHandler> handlers;

    public ChatroomPetService(MultiplayerConnection connection)
    {
        this.connection = connection;
        handlers =
        [
            new GetPetsHandler(OnPets),
            new PlayPetAnimationHandler(pet => eventBus.Publish(new PlayPetAnimationEvent(pet.SessionId, pet.Animation))),
            new SpawnPetHandler(OnSpawned),
            new UpdatePetDestinationHandler(pet => eventBus.Publish(new UpdatePetDestinationEvent(pet.SessionId, Checked(pet.Position)))),
            new UpdatePetDirectionHandler(pet => eventBus.Publish(new UpdatePetDirectionEvent(pet.SessionId, pet.Direction))),
            new RemovePetHandler(pet => eventBus.Publish(new RemovePetEvent(pet.SessionId))),
        ];
        handlers.ForEach(connection.RegisterHandler);
    }

    public void GetPets() => connection.Send(new GetPetsMessage(new GetPetsRequest()));

    public void SpawnPet(SpawnPetRequest request) => connection.Send(new SpawnPetMessage(request));

    public void UpdatePetDestination(UpdatePetDestinationRequest request) => connection.Send(new UpdatePetDestinationMessage(request));

    public void UpdatePetPosition(UpdatePetPositionRequest request) => connection.Send(new UpdatePetPositionMessage(request));

    public void UpdatePetDirection(UpdatePetDirectionRequest request) => connection.Send(new UpdatePetDirectionMessage(request));

    public void PlayPetAnimation(PlayPetAnimationRequest request) => connection.Send(new PlayPetAnimationMessage(request));

    public void RemovePet() => connection.Send(new RemovePetMessage(new RemovePetRequest()));

    public void Destroy()
    {
        handlers.ForEach(connection.UnregisterHandler);
        handlers.Clear();
    }

    /// <summary>
    /// Used for messages about a single pet. The list in OnPets filters instead, so that one bad
    /// entry does not affect the others.
    /// </summary>
    private static Point3 Checked(Point3 point) => new(RoomPlaces.Checked(point.ToVector3()));

    /// <summary>
    /// A pet is left out if its position or its destination is not a place. A missing destination
    /// is tested as (0, 0, 0).
    /// </summary>
    private void OnPets(PetsResponse room) => eventBus.Publish(new PetsInChatroomRecievedEvent(
        [.. room.Pets.Where(pet => RoomPlaces.IsPlace(pet.Position.ToVector3()) && RoomPlaces.IsPlace(pet.Destination?.ToVector3() ?? default))]));

    private void OnSpawned(SpawnPetResponse pet)
    {
        // A refused spawn publishes nothing, so the pets in the room stay as they are.
        if (!pet.Success)
            return;

        // The owner is optional in the message, but without him the pet could not be assigned to
        // an avatar.
        var owner = pet.SessionId ?? throw new InvalidDataException("The pet has no owner");
        eventBus.Publish(new PetSpawnedEvent(owner, pet.PrefabPath, pet.ItemId, pet.PropId, Checked(pet.Position), pet.Direction, pet.Colors));
    }
}
