using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Vyx2.Quests;

namespace Vyx2.Rooms;

public partial class RoomViewer
{
    public const float MaxInteractionDistance = 5000f;

    /// <summary>Of floors, rugs and shadows.</summary>
    private const string GroundSortingLayer = "Shadows";

    /// <summary>Also for a prop that nothing can be done with.</summary>
    public event Action<RayHit>? ClickedOnFloor;

    public event Action<RayHit, int>? ClickedOnInteractiveObject;

    public event Action<int>? ClickedOnAvatar;

    /// <summary>The player wants to use the object of that id.</summary>
    public event Action<int>? InteractionRequested;

    /// <summary>An avatar has walked into a prop or out of it: the ids of both, and the index of the option to run.</summary>
    public event Action<int, int, int>? InteractionTriggered;

    /// <summary>The layers that taps can hit. A scene leaves out those of triggers and of props that ignore clicks.</summary>
    public int InteractionLayerMask { get; set; } = -1;

    private Camera? ViewingCamera => mainCamera.OrNull() ?? App.Stage.MainCamera;

    public void OnUserTapped(CameraControllerEvent cameraControllerEvent)
    {
        if (cameraControllerEvent.Type == CameraControllerEventType.Tapped)
            HandleInputAction(cameraControllerEvent.GetScreenPosition());
    }

    public void HandleInputAction(Vector2 screenPosition)
    {
        if (HitAt(screenPosition) is not { } hit)
            return;

        var tapped = hit.Collider.GetInParents<RoomObject>();
        if (tapped is RoomAvatar avatar)
            ClickedOnAvatar?.Invoke(avatar.Id);
        else if (tapped is null || (!TryInteractWithRoomObject(tapped, hit) && tapped is RoomProp))
            ClickedOnFloor?.Invoke(hit);
    }

    /// <summary>Brings the player back to a seat that he had before he came in anew, if it still stands and is free.</summary>
    public void UseAgain(int? propId)
    {
        if (propId is { } id && GetRoomObjectById(id) is { IsUsable: true } prop)
            TryInteractWithRoomObject(prop);
    }

    /// <summary>False for an object that nothing can be done with. One that is taken or switched off uses the tap up.</summary>
    public bool TryInteractWithRoomObject(RoomObject roomObject, RayHit? hit = null)
    {
        foreach (var machine in roomObject.SceneObject.GetAll<FlowMachine>().Where(machine => machine.IsActiveAndEnabled))
            machine.Hear(ChatRoomEventNames.OnInteraction, roomObject.Id);
        if (!roomObject.IsInteractive)
            return false;

        if (UsableFor(roomObject) is not { } usable)
        {
            Log.Info($"Object #{roomObject.Id} cannot be used");
            return true;
        }

        if (hit is { } place)
            ClickedOnInteractiveObject?.Invoke(place, usable.Id);
        InteractionRequested?.Invoke(usable.Id);
        return true;
    }

    /// <summary>Whether a tap there makes the player's avatar walk, and does nothing else, and he sees the floor that he taps.</summary>
    public bool IsFloorAt(Vector2 screenPosition) =>
        HitAt(screenPosition) is { } hit && hit.Collider.GetInParents<RoomObject>() is null
        && ViewingCamera?.PaintedAt(screenPosition).Exists(painted => painted.SortingLayer != GroundSortingLayer) == false;

    /// <summary>What a tap there is for; null for the floor.</summary>
    public RoomObject? ObjectAt(Vector2 screenPosition) => HitAt(screenPosition)?.Collider.GetInParents<RoomObject>();

    public int FindDefaultInteractionOption(RoomProp prop, int avatarId) =>
        TryGetInteractionOptionWithModifier(prop, avatarId, out var index) ? index : prop.DefaultInteractionOption;

    public bool TryGetInteractionOptionWithModifier(RoomProp prop, int avatarId, out int interactionOptionInd)
    {
        interactionOptionInd = (GetAvatar(avatarId)?.Modifiers ?? [])
            .Select(modifier => Array.FindIndex(prop.InteractionOptions, option => option?.Modifier == modifier))
            .FirstOrDefault(index => index >= 0, -1);
        return interactionOptionInd >= 0;
    }

    public void OnAvatarEnteredAProp(RoomProp prop, int avatarId) =>
        InteractionTriggered?.Invoke(avatarId, prop.Id, FindDefaultInteractionOption(prop, avatarId));

    public void OnAvatarExitedAProp(RoomProp prop, int avatarId)
    {
        if (prop.ExitInteractionOption != -1)
            InteractionTriggered?.Invoke(avatarId, prop.Id, prop.ExitInteractionOption);
    }

    /// <summary>For props that come after the room has loaded.</summary>
    public void RegisterProp(RoomProp prop)
    {
        prop.Destroyed -= OpPropDestroyed;
        prop.Destroyed += OpPropDestroyed;
    }

    public void OpPropDestroyed(RoomProp prop)
    {
        StopListeningTo(prop);
        Forget(prop);
    }

    protected void ListenTo(RoomProp prop)
    {
        StopListeningTo(prop);
        prop.AvatarEntered += OnAvatarEnteredAProp;
        prop.AvatarExited += OnAvatarExitedAProp;
        prop.Destroyed += OpPropDestroyed;
    }

    /// <summary>In place of a seat that is taken, a free one of the same bench.</summary>
    private static RoomObject? UsableFor(RoomObject wanted) => wanted.IsUsable
        ? wanted
        : wanted.Transform.Parent?.Get<RoomObject>()?.GetAllInChildren<RoomObject>().Find(other => other is { IsInteractive: true, IsUsable: true });

    /// <summary>The box around a thing reaches beyond its picture, so of several things the one that is seen there is meant.</summary>
    private RayHit? HitAt(Vector2 screenPosition)
    {
        if (!InteractionEnabled || ViewingCamera is not { } camera)
            return null;

        var hits = App.Physics.RayCastAll(camera.ScreenRay(screenPosition), MaxInteractionDistance, InteractionLayerMask);
        var things = hits.ConvertAll(hit => OutermostObject(hit.Collider));
        if (things.Distinct().Count(thing => thing is not null) > 1)
        {
            foreach (var painted in camera.PaintedAt(screenPosition))
            {
                if (OutermostObject(painted) is { } seen && things.IndexOf(seen) is >= 0 and var index)
                    return hits[index];
            }
        }

        return hits.Count > 0 ? hits[0] : null;
    }

    /// <summary>The bench of a seat.</summary>
    private static RoomObject? OutermostObject(Component part)
    {
        var thing = part.GetInParents<RoomObject>();
        while (thing?.Transform.Parent?.GetInParents<RoomObject>() is { } outer)
            thing = outer;
        return thing;
    }

    private bool IsClickable(Vector2 screenPosition) =>
        ObjectAt(screenPosition) is { } hit && (hit is RoomAvatar || (hit.IsInteractive && UsableFor(hit) is not null));

    private void StopListeningTo(RoomProp prop)
    {
        prop.AvatarEntered -= OnAvatarEnteredAProp;
        prop.AvatarExited -= OnAvatarExitedAProp;
        prop.Destroyed -= OpPropDestroyed;
    }
}
