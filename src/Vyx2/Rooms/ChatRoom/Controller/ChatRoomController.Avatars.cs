/*
 * Brings avatars into the room, gives them their look, and takes them out again. AvatarSpawned
 * registers the ids, places the avatar and opens its backlog, then leaves the slow part to
 * BringToLife, which runs on in the background. Because an avatar can leave or be replaced during
 * a wait, the loading steps check IsHere before they go on. The player's own avatar also passes
 * through SetupControlledAvatar, which sets IsActive. AvatarDestroyed clears an avatar from the
 * helpers and the id tables, and runs first when an id is used again.
 */
using System.Numerics;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    /// <summary>
    /// Holds commands from AvatarSpawned until CatchUp in BringToLife; for an id without an entry,
    /// commands run at once.
    /// </summary>
    private readonly AvatarBacklog backlog = new();

    public void AvatarSpawned(
        int avatarId, string profileId, string? templatePath, Vector3 spawnPosition, string? mood, AvatarDirection direction, bool isMyAvatar,
        string[]? modifiers, bool wasSpawnedBeforeMyAvatar)
    {
        // A repeated id replaces the avatar: the old one is torn down first, so that its handler,
        // actions and pet do not outlive it.
        if (profileIdsByAvatarIds.ContainsKey(avatarId))
            AvatarDestroyed(avatarId);
        if (isMyAvatar)
        {
            (myAvatarInTheRoom, myAvatarId) = (true, avatarId);
            StepAsideIfTaken(spawnPosition);
            StartPositionSync();
        }

        (profileIdsByAvatarIds[avatarId], avatarIdsByProfileIds[profileId]) = (profileId, avatarId);
        var avatar = roomViewer.AddAvatar(AvatarTemplate.Instantiate(), avatarId, spawnPosition, direction);
        roomViewer.SetAvatarModifiers(avatarId, modifiers);
        // Must be open before BringToLife starts. Otherwise a command that arrives during loading
        // would run at once, on an avatar that avatarAnimator does not know yet.
        backlog.Open(avatarId);
        BringToLife(new Arrival(avatar, avatarId, profileId, mood, isMyAvatar, wasSpawnedBeforeMyAvatar), visit.Token).Detach("An avatar did not appear");
    }

    public void OnAvatarLeft(ChatRoomUserLeftEvent e) => AvatarDestroyed(e.AvatarId);

    public void SpawnMyPet() => SpawnEquippedPet(visit.Token).Detach("The player's pet did not come along");

    public void OnPlayerAdded(Transform playerAvatar)
    {
        RemoveOffscreenIndicator();
        MyAvatarOffscreenIndicator = Managers.UIManager.Open<AvatarOffscreenIndicator>(nameof(UIConfig.FixedLayers.Back));
        MyAvatarOffscreenIndicator.SetCameraController(GetCameraController());
        MyAvatarOffscreenIndicator.Setup(playerAvatar, ConfigProvider.Instance.AvatarOffscreen, Current.Profile!, Camera);
    }

    private void OnAvatarSkinReady(SkeletalAvatarRenderer renderer)
    {
        if (renderer.Get<AvatarController>() is not { } controller || !controller.RoomAvatar.IsAlive())
            return;

        renderer.GetInChildren<AvatarAppearController>()?.LoadingDone(renderer);
        if (AvatarIsBlocked(controller.AvatarId))
            SetAvatarBlockedState(renderer, blocked: true);
        EventBus.Instance.Publish(new ChatroomAvatarEvent(ChatroomAvatarEvent.EventType.RendererReady) { AvatarController = controller });
    }

    private async Task BringToLife(Arrival arrival, CancellationToken token)
    {
        var (avatar, id, profileId) = (arrival.Avatar, arrival.Id, arrival.ProfileId);
        try
        {
            if (!await TryAppearOnSpawn(arrival, token))
                return;

            AvatarNames.AvatarAdded(profileId, id);
            avatarAnimator.AddAvatar(id, avatar.SceneObject, arrival.IsMine, AvatarIsBlocked(id), arrival.Mood);
            // Runs only after AddAvatar, so that the animator knows the avatar, but does not wait
            // for the model. Commands stored in the order Deed, Trigger, Mood run as Mood,
            // Trigger, Deed.
            backlog.CatchUp(id);
            // Taken before the model loads, so that HandleCarriableOnSpawn can subtract the
            // loading time from an effect that is running out.
            var timeStamp = App.Clock.RealTime;
            if (avatar.TryGet<AvatarLoader>(out var loader) && !await TryLoadAvatarModel(arrival, loader, token))
                return;

            SetupAvatarRenderer(arrival);
            HandleCarriableOnSpawn(id, arrival.IsMine, timeStamp);
            if (arrival.IsMine)
                SpawnMyPet();
            EventBus.Instance.Publish(
                new ChatroomAvatarEvent(ChatroomAvatarEvent.EventType.Spawned) { IsControlledAvatar = arrival.IsMine, AvatarSceneObject = avatar.SceneObject });
        }
        finally
        {
            // Reached on every way out, including cancellation and errors. If the player's own
            // avatar is present but IsActive is still false, its setup was not reached, and the
            // room is requested again.
            if (arrival.IsMine && IsHere(arrival) && !IsActive)
                ReRequestTheRoom();
        }
    }

    /// <summary>
    /// Whether the avatar is still in the room. If the player has signed out meanwhile, nobody counts as present, because he is leaving.
    /// </summary>
    private bool IsHere(Arrival arrival) =>
        Current.Profile is not null && arrival.Avatar.IsAlive() && roomViewer.GetAvatar(arrival.Id) == arrival.Avatar;

    /// <summary>
    /// False means that the avatar has gone and BringToLife must stop. A blocked avatar gets no
    /// effect but returns true, so that it is still named and loaded.
    /// </summary>
    private async Task<bool> TryAppearOnSpawn(Arrival arrival, CancellationToken token)
    {
        if (AvatarIsBlocked(arrival.Id))
            return true;

        var isVip = false;
        try
        {
            isVip = (await Managers.ProfileManager.GetProfileFromCacheOrService(arrival.ProfileId, token))?.IsMember == true;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Without a profile the avatar still appears, with the effect for players who are not
            // VIP.
            Report.Exception(e, "An avatar could not appear in the room");
        }

        if (!arrival.IsMine)
            await App.Loop.Turn(token);
        if (!IsHere(arrival))
            return false;

        App.Resources.Load<SceneObject>(Config.AppearEffect(isVip, arrival.WasHereFirst)).Instantiate(arrival.Avatar.Transform);
        return true;
    }

    /// <summary>
    /// Returns false both for an avatar that has gone and for a failed load. After a failure the
    /// avatar stays in the room with its name and animator entry, but BringToLife skips renderer,
    /// held item and pet.
    /// </summary>
    private async Task<bool> TryLoadAvatarModel(Arrival arrival, AvatarLoader loader, CancellationToken token)
    {
        try
        {
            await Retry.UntilAnswered(() => loader.LoadModel(arrival.ProfileId, token), token);
            return IsHere(arrival);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "The look of an avatar in the room did not load");
            return false;
        }
    }

    private void SetupAvatarRenderer(Arrival arrival)
    {
        arrival.Avatar.Get<SkeletalAvatarRenderer>()!.SkinReady += OnAvatarSkinReady;
        if (arrival.IsMine)
        {
            EventBus.Instance.Publish(new SetLoadingScreenDebugText());
            SetupControlledAvatar(arrival);
            ChatroomReadyEvent.OnChatroomReadyEvent();
        }
    }

    private void SetupControlledAvatar(Arrival arrival)
    {
        // Set before the rest: SpawnEquippedPet sends the pet only while this is true, and
        // BringToLife takes it as the sign that the setup was reached.
        IsActive = true;
        actionRunner.SetControlledAvatarId(arrival.Id);
        interactionIndicatorsController.SetControlledAvatarId(arrival.Id);
        GetCameraController()?.SetCotrolledAvatarId(arrival.Id);
        OnPlayerAdded(arrival.Avatar.Transform);
        EventBus.Instance.Publish(new RoomEvent(RoomEvent.EventType.ControlledAvatarLoaded) { ControlledAvatar = arrival.Avatar.Transform });
        if (awaitedDestination is { } destination)
            WalkTo(destination);
        awaitedDestination = null;
    }

    private async Task SpawnEquippedPet(CancellationToken token)
    {
        if (MyProfile.Instance.Attributes?.EquippedPet?.PetInventoryId is not { Length: > 0 } petId)
            return;

        var items = await Services.Require<IManagedInventoryService>().GetSpecificInventoryItemsAsync(TryGetProfileId(myAvatarId)!, [petId], null, token);
        // IsActive is checked after the wait, because the room may have ended while the inventory
        // answered.
        if (items is [VYXItemRelation pet, ..] && IsActive)
            PetController.SendMyPetToServer(pet, myAvatarId);
    }

    private void RemoveOffscreenIndicator()
    {
        MyAvatarOffscreenIndicator.OrNull()?.SceneObject.Destroy();
        MyAvatarOffscreenIndicator = null;
    }

    private void AvatarDestroyed(int avatarId)
    {
        GetRoomAvatar(avatarId)?.Get<SkeletalAvatarRenderer>()?.SkinReady -= OnAvatarSkinReady;
        actionRunner.CancelActions(avatarId);
        triggerCarriableItemAnimations.GetValueOrDefault(avatarId)?.End();
        roomViewer.DestroyAvatar(avatarId);
        PetController.DestroyPet(avatarId);
        AvatarNames.OrNull()?.AvatarDestroyed(avatarId);
        avatarAnimator.DestroyAvatar(avatarId);
        AvatarEffectsController.AvatarDestroyed(avatarId);
        backlog.Drop(avatarId);

        // A player who has rejoined may already have a new avatar. Its entry must stay when the old avatar is removed.
        if (profileIdsByAvatarIds.Remove(avatarId, out var profileId) && avatarIdsByProfileIds.GetValueOrDefault(profileId) == avatarId)
            avatarIdsByProfileIds.Remove(profileId);
    }

    /// <summary>
    /// Goes through a copy of the keys, because AvatarDestroyed removes entries from the
    /// dictionary.
    /// </summary>
    private void DestroyAllAvatars() => profileIdsByAvatarIds.Keys.ToList().ForEach(AvatarDestroyed);

    private sealed record Arrival(RoomAvatar Avatar, int Id, string ProfileId, string? Mood, bool IsMine, bool WasHereFirst);
}
