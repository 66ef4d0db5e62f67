using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private const int TriggerFailed = 1;
    private const int TriggerTooExpensive = 2;

    public async Task<RoomProp?> AddProp(string assetName, Vector3 position, CancellationToken token)
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(token, visit.Token);
        try
        {
            return await roomViewer.AddProp(assetName, position, wanted.Token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "A prop could not be put into the room");
            throw;
        }
    }

    public async Task PopulatePickups()
    {
        try
        {
            await roomViewer.PopulatePickups();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "Failed to add a pickup");
        }
    }

    public bool TryGetPropById(int propId, [NotNullWhen(true)] out RoomProp? prop) => roomViewer.TryGetPropFromId(propId, out prop);

    public void TryRemoveItem(PropModel model) => TryRemoveItem(model.Id);

    public void TryRemoveItem(int id) => TryRemoveItem(roomViewer.GetRoomObjectById(id));

    public void TryRemoveItem(RoomObject? roomObject)
    {
        if (roomObject.IsAlive())
            roomViewer.RemoveElement(roomObject);
    }

    public void PlayAnimationOnProp(int propId, string animationName, bool looped) => roomViewer.PlayPropAnimation(propId, animationName, looped);

    public void PlayAnimationOnProp(int propId, string animationName, Action callback) => roomViewer.PlayPropAnimation(propId, animationName, looped: false, callback);

    public void SetDefaultInteractionOption(int propId, int defaultInteractionOption) =>
        roomViewer.GetRoomObjectById(propId)?.DefaultInteractionOption = defaultInteractionOption;

    /// <summary>Asks the server for the item that a stand gives away or sells as a surprise.</summary>
    public void TriggerItemAction(int propId)
    {
        if (TryGetPropById(propId, out var prop))
            service?.SendItemTrigger(propId, prop.Model?.TriggerItemAction);
    }

    public void OnItemTriggered(bool success, int errorReason)
    {
        if (!success)
            SurprisePopup.ExpectNothing();
        if (!success && errorReason == TriggerTooExpensive)
            EventBus.Instance.Publish(new NotEnoughSoftCurrencyEvent());
        else if (!success && errorReason == TriggerFailed)
            ShowSomethingWentWrong();
    }

    public void ShowSomethingWentWrong() => GenericPopupBuilder.Create()
        .WithHeader("VYX2_SOMETHINGWENTWRONG")
        .WithBody("")
        .WithAcceptButton("OK")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, visit.Token)
        .Detach("The player was not told that a stand has failed");

    public void ObjectInteractionRequested(int objectId)
    {
        if (!myAvatarInTheRoom)
            return;

        myAvatarState = AvatarState.Interacting;
        if (!TryGetPropById(objectId, out var prop))
        {
            Report.Error("Something was used in the room that is no prop");
            return;
        }

        // Other players do not have this local prop, so only the walk to it is sent to them.
        var option = roomViewer.FindDefaultInteractionOption(prop, myAvatarId);
        if (!prop.Local)
            service?.SendObjectInteraction(objectId, option);
        else if (prop.FindWalkingAction(out var walk))
            service?.SendAvatarDestination(StandingPlace.BesideOthers(roomViewer, walk.SpotFor(prop, myAvatarId), myAvatarId));
        InteractWithObject(myAvatarId, objectId, option);
    }

    public void InteractionTriggered(int avatarId, int objectId, int interactionOption) =>
        backlog.Play(avatarId, AvatarBacklog.Cue.Trigger, () => RunInteraction(avatarId, objectId, interactionOption));

    public void InteractWithObject(int avatarId, int objectId, int interactionOption) =>
        backlog.Play(avatarId, AvatarBacklog.Cue.Deed, () => RunInteraction(avatarId, objectId, interactionOption));

    public void InteractionFinished(int avatarId, int propId)
    {
        PetController.StopPetting(propId);
        if (avatarId != myAvatarId)
            return;

        service?.FinishObjectInteraction(propId);

        // The avatar of a swimming player keeps its hands empty, even after it has used something else.
        if (GetMyAvatarController() is { HasActivity: false } avatar)
            avatar.SetVisibilityForCarriable(true);
    }

    public void CancelInteraction(int avatarId, int objectId)
    {
        backlog.Play(avatarId, AvatarBacklog.Cue.Deed, () =>
        {
            actionRunner.CancelActions(avatarId);
            avatarAnimator.StopAvatar(avatarId);
        });
        if (avatarId == myAvatarId)
            service?.SendAvatarDestination(roomViewer.GetAvatarNavMeshPosition(avatarId));
    }

    private void OtherPlayerInteracted(int avatarId, int objectId, int interactionOption)
    {
        InteractWithObject(avatarId, objectId, interactionOption);

        // Both have clicked the same seat before either could hear of the other. Their games must agree on who keeps it.
        if (avatarId < myAvatarId && actionRunner.PropInUse == objectId && TryGetPropById(objectId, out var prop) && prop.IsForOne(interactionOption))
            MakeWay(prop);
    }

    /// <summary>Lets the player take a free seat of the same bench instead of this one. If there is none, he stands beside it.</summary>
    private void MakeWay(RoomProp seat)
    {
        if (!roomViewer.TryUseSeatBeside(seat) && seat.FindWalkingAction(out var walk))
            WalkTo(StandingPlace.ClearOfOthers(roomViewer, walk.SpotFor(seat, myAvatarId)));
    }

    private void RunInteraction(int avatarId, int objectId, int interactionOption)
    {
        // Until a guest comes in anew, he may use furniture that the owner of the home has taken away. A local prop is the player's own: its actions would
        // open his gifts.
        if (avatarId != myAvatarId && roomViewer is { RoomLoaded: true } && roomViewer.GetRoomObjectById(objectId) is null or { Local: true })
            return;

        PetController.StartFollow(avatarId);

        // If the pet does not have this option, the interaction would never end and the pet would never be released.
        if (roomViewer.GetInteractionOptionFromObject(objectId, interactionOption) is not null)
            PetController.StartPetting(objectId);
        actionRunner.InteractionRequested(avatarId, objectId, interactionOption);
    }
}
