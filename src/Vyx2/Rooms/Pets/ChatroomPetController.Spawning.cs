/*
 * Brings announced pets into the room, from the server's event to a walking PetAI. Both the list
 * of pets and a single spawn end in SetPet, which waits for the owner's avatar, loads the
 * template, lets MakeProp register a prop and hands it to SetupPetAi. An owner has at most one
 * entry in the loads dictionary, and a newer announcement cancels the older load. The entry in
 * pets is made only at the end, so until then the owner's previous pet stays in place.
 */
using Vyx2.Account;

namespace Vyx2.Rooms;

public sealed partial class ChatroomPetController
{
    /// <summary>Cancels the loading of pets that are announced but not in the room yet, by their owners' avatar ids.</summary>
    private readonly Dictionary<int, CancellationTokenSource> loads = [];

    /// <summary>
    /// Null gives an empty list, and texts that cannot be parsed are dropped. If the second of
    /// three fails, two colours remain and the third moves up to second place.
    /// </summary>
    private static List<Color> ParseColors(string[]? texts) =>
        [.. (texts ?? []).Select(text => Color.TryParse(text, out var color) ? color : (Color?)null).OfType<Color>()];

    /// <summary>
    /// Null stores an empty EquippedPet, which clears the choice. Nothing is saved while the
    /// profile has no attributes.
    /// </summary>
    private static void SaveEquippedPet(string? inventoryId)
    {
        if (MyProfile.Instance.Attributes is not { } attributes)
            return;

        attributes.EquippedPet = inventoryId is null ? new EquippedPet() : new EquippedPet { PetInventoryId = inventoryId, PetAnimation = PetAI.Idle };
        MyProfile.Instance.SaveProfileAttributes();
    }

    private void OnPetsInChatroomRecieved(PetsInChatroomRecievedEvent e) => Array.ForEach(e.Pets, Announce);

    private void OnPetSpawned(PetSpawnedEvent e)
    {
        // A pet that may not walk here is still saved as the player's choice if it is his own.
        if (CanSpawnThisPet(e.ItemId))
            Announce(new ChatroomPet(e.SessionId, e.TemplatePath, e.Position, e.Direction, e.Position, null, e.ItemId, e.PropId, e.Colors));
        else if (IsMyPet(e.SessionId))
            SaveEquippedPet(e.ItemId);
    }

    /// <summary>Whether the pet may walk in the room. In a home it may not if it already stands there as part of the furnishing.</summary>
    private bool CanSpawnThisPet(string? itemId) =>
        Room.CurrentLoadMode != LoadMode.UGC || !roomViewer.GetAllProps().Exists(prop => prop.Model?.InventoryId == itemId && !IsPet(prop.Id));

    private void Announce(ChatroomPet pet) => SetPet(pet).Detach("A pet did not appear");

    /// <summary>
    /// The entry is removed before cancelling, so that code resumed by the cancellation does not
    /// find it any more.
    /// </summary>
    private void CancelLoad(int ownerId)
    {
        if (loads.Remove(ownerId, out var load))
            load.Cancel();
    }

    private async Task SetPet(ChatroomPet pet)
    {
        var owner = pet.SessionId;
        // The same pet may be announced twice, by the list and by a spawn. If it is already there,
        // it is kept.
        if (PetOf(owner)?.PropId == pet.PropId)
            return;

        CancelLoad(owner);
        // Linked to the visit, so that leaving the room ends the load as well as a newer
        // announcement does.
        using var load = loads[owner] = CancellationTokenSource.CreateLinkedTokenSource(visit);
        var loader = new BlindPropLoader(pet.PrefabPath ?? "");
        try
        {
            // The list of pets arrives before the list of avatars.
            await App.Loop.Until(() => roomViewer.GetAvatar(owner) is not null, load.Token);
            if (await loader.Load(pet.Position.ToVector3(), load.Token))
                SetupPetAi(await MakeProp(loader, pet, load.Token), pet);
            else
                loader.Dispose();
        }
        catch
        {
            // Reached on cancellation too. The body may be loaded but not yet owned by a
            // registered prop, so it is destroyed here.
            loader.AssetLoaded.OrNull()?.Destroy();
            loader.Dispose();
            throw;
        }
        finally
        {
            // A newer announcement may have put its own source here. If load B has replaced load
            // A, A must leave the entry alone, or B could no longer be cancelled.
            if (loads.GetValueOrDefault(owner) == load)
                loads.Remove(owner);
        }
    }

    private async Task<RoomProp> MakeProp(BlindPropLoader loader, ChatroomPet pet, CancellationToken token)
    {
        var body = loader.AssetLoaded!;
        IsometricViewer.StandUpright(body.Transform);
        body.Transform.SetParent(roomViewer.Transform, keepWorldPlacement: false);
        var prop = body.AddComponent<RoomProp>();
        prop.Loader = loader;
        await prop.SetModel(body.GetOrAdd<PropInfo>().GeneratePropModel());
        // Setting the model may take time. A load cancelled meanwhile stops here, before the
        // viewer knows the prop.
        token.ThrowIfCancellationRequested();
        prop.Model!.InventoryId = pet.ItemId;
        // Must follow SetModel, because OnModelUpdated sets the id from the model.
        prop.Id = pet.PropId;

        // The server chooses the ids of pets. This id must not raise the highest one, or the next pickup would get the id of the next pet.
        var highestPropId = roomViewer.HighestPropId;
        roomViewer.RegisterProp(prop);
        roomViewer.AddProp(prop);
        roomViewer.HighestPropId = highestPropId;
        return prop;
    }

    private void SetupPetAi(RoomProp prop, ChatroomPet announced)
    {
        var owner = announced.SessionId;
        var pet = prop.SceneObject.AddComponent<PetAI>();
        // The previous pet goes only now that its successor is loaded, and before its entry in
        // pets is overwritten.
        PetOf(owner)?.SceneObject.Destroy();
        if (!pet.CanWalk)
        {
            pet.SceneObject.Destroy();
            // For the player's own pet, the server and the profile must also learn that it is
            // gone.
            if (IsMyPet(owner))
                DestroyMyPet();
            return;
        }

        pets[owner] = pet;
        pet.OwnerAvatarId = owner;
        pet.OwnerTransform = roomViewer.GetAvatarTransform(owner);
        pet.PropId = prop.Id;
        pet.InventoryId = announced.ItemId;
        pet.Initialize();
        pet.SetColors(ParseColors(announced.Colors));
        pet.InitialPosition = announced.Position.ToVector3();
        if (announced.Destination is { } destination)
            pet.Destination = destination.ToVector3();
        pet.Direction = announced.Direction;
        if (!IsMyPet(owner))
            return;

        pet.SetIsMyPet();
        // The choice is saved only after the pet has really appeared.
        SaveEquippedPet(announced.ItemId);
    }
}
