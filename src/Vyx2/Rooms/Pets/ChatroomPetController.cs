using System.Numerics;
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Account;

namespace Vyx2.Rooms;

/// <summary>Keeps the pets of a room by the ids of their owners' avatars.</summary>
public sealed class ChatroomPetController(RoomViewer roomViewer)
{
    private static readonly Vector3 InitialOffset = new(-0.175263f, 0f, 0.500835f);

    private readonly Dictionary<int, SceneObject> pets = [];
    private ChatRoomService? service;

    public void SetService(ChatRoomService newService)
    {
        service = newService;
        service.SendGetPetsRequest();
    }

    public void SendMyPetToServer(VYXItemRelation itemRelation, int avatarId) =>
        service?.SpawnPet(itemRelation.InventoryId, itemRelation.Asset, roomViewer.GetAvatarPositionLocal(avatarId) - InitialOffset, PetDirection.LEFT);

    public void SendMyPetPositionToServer(Vector3 position) => service?.UpdatePetPosition(position);

    public SceneObject? GetPetObject(int avatarId) => pets.GetValueOrDefault(avatarId).OrNull();

    public void DestroyPet(int avatarId)
    {
        if (pets.Remove(avatarId, out var pet))
            pet.OrNull()?.Destroy();
    }

    /// <summary>The pet itself goes when the server has told everybody.</summary>
    public void DestroyMyPet()
    {
        MyProfile.Instance.Attributes?.EquippedPet = null;
        MyProfile.Instance.SaveAttributesAdditionalData(DataModels.Get<UserSession>().CancellationToken).Detach("The pet will be back next time");
        service?.RemovePet();
    }

    public void RoomLeft()
    {
        pets.Keys.ToList().ForEach(DestroyPet);
        service = null;
    }
}
