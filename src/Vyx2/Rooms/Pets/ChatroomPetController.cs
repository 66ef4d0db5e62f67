/*
 * Keeps track of the pets in a room and carries the player's wishes about his own pet to the
 * server. Requests go out through the service, and the answers come back as events on the bus,
 * whose handlers change the pets found by owner id. DestroyMyPet therefore leaves the pet standing
 * until a RemovePetEvent arrives. SetToken has to come before pets are announced, since each load
 * is linked to the token held at that moment. SetService starts listening, and RoomLeft stops it
 * and clears everything.
 */
using System.Numerics;
using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>The pets of a room, by their owners' avatar ids. Even the player's own pet changes only when the server has confirmed it.</summary>
public sealed partial class ChatroomPetController(IEventBus eventBus, RoomViewer roomViewer) : IDisposable
{
    /// <summary>
    /// Points from the pet to its owner and is therefore subtracted. An owner at (2, 0, 3) gets his
    /// pet at (2.175263, 0, 2.499165).
    /// </summary>
    private static readonly Vector3 InitialOffset = new(-0.175263f, 0f, 0.500835f);

    /// <summary>
    /// May still hold a pet whose object has been destroyed, so single pets are looked up through
    /// PetOf.
    /// </summary>
    private readonly Dictionary<int, PetAI> pets = [];

    /// <summary>Pets that were put away while somebody was stroking them. They are removed when that is finished.</summary>
    private readonly List<PetAI> pettingPets = [];

    /// <summary>
    /// Null means that nothing is bound to the bus; requests to the server are then dropped.
    /// </summary>
    private ChatRoomService? service;
    private CancellationToken visit;

    public event Action? ServiceReconnected;

    private ChatRoomController Room => roomViewer.Get<ChatRoomController>()!;

    public void SetToken(CancellationToken token) => visit = token;

    public void SetService(ChatRoomService newService)
    {
        // Without this, a second call would bind the handlers twice.
        StopListening();
        service = newService;
        eventBus.BindToEvent<PetsInChatroomRecievedEvent>(OnPetsInChatroomRecieved);
        eventBus.BindToEvent<PetSpawnedEvent>(OnPetSpawned);
        eventBus.BindToEvent<UpdatePetDestinationEvent>(OnUpdatePetDestination);
        eventBus.BindToEvent<UpdatePetDirectionEvent>(OnUpdatePetDirection);
        eventBus.BindToEvent<PlayPetAnimationEvent>(OnPlayPetAnimation);
        eventBus.BindToEvent<RemovePetEvent>(OnRemovePet);
        // Sent after binding, so that the answer finds its handler.
        service.SendGetPetsRequest();
        service.OnReconnected += OnReconnected;
    }

    public void SendMyPetToServer(VYXItemRelation itemRelation, int avatarId) =>
        service?.SpawnPet(itemRelation.InventoryId, itemRelation.Asset, roomViewer.GetAvatarPositionLocal(avatarId) - InitialOffset, PetDirection.LEFT);

    /// <summary>Lets one of the player's pets walk with him, in place of the present one.</summary>
    public void TakeAlong(VYXItemRelation pet)
    {
        var owner = Room.GetMyAvatarId();
        // The removal is sent before the new spawn. A pet that is still loading does not count
        // here; SetPet cancels its load when the new one is announced.
        if (PetOf(owner) is not null)
            DestroyMyPet();
        SendMyPetToServer(pet, owner);
    }

    public void SendMyPetPositionToServer(Vector3 position) => service?.UpdatePetPosition(position);

    public void UpdateMyPetDestinationOnServer(Vector3 position) => service?.UpdatePetDestination(position);

    public void UpdateMyPetDirectionOnServer(PetDirection direction) => service?.UpdatePetDirection(direction);

    public void UpdateMyPetAnimationOnServer(string animation) => service?.PlayPetAnimation(animation);

    /// <summary>Puts the player's pet away. It does not come back in the next room either.</summary>
    public void DestroyMyPet()
    {
        // Stops a pet that is still on its way, which would otherwise appear after having been put
        // away.
        CancelLoad(Room.GetMyAvatarId());
        SaveEquippedPet(null);
        service?.RemovePet();
    }

    public SceneObject? GetPetObject(int avatarId) => PetOf(avatarId)?.SceneObject;

    /// <summary>
    /// Pets that were put away while being stroked still count, because their props are still in
    /// the room.
    /// </summary>
    public bool IsPet(int propId) => WithPropId(pettingPets.Concat(pets.Values), propId) is not null;

    public void StartFollow(int avatarId)
    {
        // Only the player's own pet follows by itself; the pets of others move by the destinations
        // that the server reports.
        if (IsMyPet(avatarId))
            PetOf(avatarId)?.StartFollow();
    }

    public void StartPetting(int petPropId) => WithPropId(pets.Values, petPropId)?.StartPetting();

    /// <summary>
    /// Also searches the pets that were put away, since their removal waits for the end of the
    /// stroking.
    /// </summary>
    public void StopPetting(int propId) => WithPropId(pettingPets.Concat(pets.Values), propId)?.StopPetting();

    public void SetPetOwnerActivity(int avatarId, string activity) => PetOf(avatarId)?.SetOwnerActivity(activity);

    public void StopPetActivity(int avatarId) => PetOf(avatarId)?.StopPetActivity();

    public void WrapPetToTheOwnerPosition(int avatarId) => PetOf(avatarId)?.WarpToOwnerPosition();

    public void DestroyPet(int avatarId)
    {
        CancelLoad(avatarId);
        // The entry goes even if the pet is being stroked, which frees the owner's place for a new
        // pet at once.
        if (!pets.Remove(avatarId, out var pet) || !pet.IsAlive())
            return;

        if (pet.IsBeingPetted())
        {
            pettingPets.Add(pet);
            pet.PettingCompleted += OnPettingCompleted;
        }
        else
        {
            pet.SceneObject.Destroy();
        }
    }

    public void RoomLeft()
    {
        // First, so that no event can announce another pet during the clearing.
        StopListening();
        // The keys are copied because DestroyPet changes both dictionaries. An owner with both a
        // load and a pet occurs twice, and the second call finds nothing.
        loads.Keys.Concat(pets.Keys).ToList().ForEach(DestroyPet);
        // Must follow the line above, which may have added stroked pets to this list. They are
        // removed without waiting for the stroking to finish.
        pettingPets.ToList().ForEach(OnPettingCompleted);
    }

    public void Dispose() => RoomLeft();

    private static PetAI? WithPropId(IEnumerable<PetAI> among, int propId) => among.FirstOrDefault(pet => pet.IsAlive() && pet.PropId == propId);

    /// <summary>
    /// Gives null for an unknown owner and for a destroyed pet alike, so callers can use a
    /// null-conditional call for both.
    /// </summary>
    private PetAI? PetOf(int avatarId) => pets.GetValueOrDefault(avatarId).OrNull();

    private bool IsMyPet(int ownerId) => ownerId == Room.GetMyAvatarId();

    private void StopListening()
    {
        // Makes repeated calls harmless, as when Dispose follows RoomLeft.
        if (service is null)
            return;

        eventBus.UnbindFromEvent<PetsInChatroomRecievedEvent>(OnPetsInChatroomRecieved);
        eventBus.UnbindFromEvent<PetSpawnedEvent>(OnPetSpawned);
        eventBus.UnbindFromEvent<UpdatePetDestinationEvent>(OnUpdatePetDestination);
        eventBus.UnbindFromEvent<UpdatePetDirectionEvent>(OnUpdatePetDirection);
        eventBus.UnbindFromEvent<PlayPetAnimationEvent>(OnPlayPetAnimation);
        eventBus.UnbindFromEvent<RemovePetEvent>(OnRemovePet);
        service.OnReconnected -= OnReconnected;
        service = null;
    }

    private void OnReconnected() => ServiceReconnected?.Invoke();

    /// <summary>
    /// A change for an owner whose pet is not there, or still loading, has no effect.
    /// </summary>
    private void OnUpdatePetDestination(UpdatePetDestinationEvent e) => PetOf(e.AvatarId)?.Destination = e.Position.ToVector3();

    private void OnUpdatePetDirection(UpdatePetDirectionEvent e) => PetOf(e.AvatarId)?.Direction = e.Direction;

    private void OnPlayPetAnimation(PlayPetAnimationEvent e) => PetOf(e.AvatarId)?.Animation = e.Animation;

    private void OnRemovePet(RemovePetEvent e) => DestroyPet(e.AvatarId);

    private void OnPettingCompleted(PetAI pet)
    {
        pet.PettingCompleted -= OnPettingCompleted;
        pettingPets.Remove(pet);
        // RoomLeft calls this too, and the pet's object may be gone by then.
        pet.OrNull()?.SceneObject.Destroy();
    }
}
