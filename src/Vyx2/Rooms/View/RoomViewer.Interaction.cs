using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Vyx2.Quests;

namespace Vyx2.Rooms;

public partial class RoomViewer
{
    public const float MaxInteractionDistance = 5000f;

    /// <summary>The sorting layer of floors, rugs and shadows.</summary>
    private const string GroundSortingLayer = "Shadows";

    /// <summary>Raised for clicks on the floor, and on props that cannot be used.</summary>
    public event Action<RayHit>? ClickedOnFloor;

    public event Action<RayHit, int>? ClickedOnInteractiveObject;

    public event Action<int>? ClickedOnAvatar;

    /// <summary>Raised with the id of an object that the player wants to use.</summary>
    public event Action<int>? InteractionRequested;

    /// <summary>
    /// Raised when an avatar enters or leaves a prop's trigger, with the ids of avatar and prop and the index of the option to run.
    /// </summary>
    public event Action<int, int, int>? InteractionTriggered;

    /// <summary>The layers that clicks can hit. Scenes exclude the layers of triggers and of props that ignore clicks.</summary>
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

    /// <summary>
    /// Lets the player use an object. Returns false if the object has no interactions. An occupied or disabled one returns true, so that nothing else
    /// reacts to the click.
    /// </summary>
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

    /// <summary>Lets the player use a free seat of the same bench. Returns false if there is none.</summary>
    public bool TryUseSeatBeside(RoomObject seat)
    {
        if (UsableFor(seat) is not { } free)
            return false;

        InteractionRequested?.Invoke(free.Id);
        return true;
    }

    /// <summary>Whether a click at this position only makes the avatar walk, and the floor is visible there.</summary>
    public bool IsFloorAt(Vector2 screenPosition) =>
        HitAt(screenPosition) is { } hit && hit.Collider.GetInParents<RoomObject>() is null
        && ViewingCamera?.PaintedAt(screenPosition).Exists(painted => painted.SortingLayer != GroundSortingLayer) == false;

    /// <summary>The object that a click at this position would hit, or null for the floor.</summary>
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

    /// <summary>Must be called for props that are added after the room has loaded.</summary>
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

    /// <summary>The object itself if it can be used. For an occupied seat, a free seat of the same bench.</summary>
    private static RoomObject? UsableFor(RoomObject wanted) => wanted.IsUsable
        ? wanted
        : wanted.Transform.Parent?.Get<RoomObject>()?.GetAllInChildren<RoomObject>().Find(other => other is { IsInteractive: true, IsUsable: true });

    /// <summary>
    /// Finds what a click hits. Colliders are larger than the pictures, so if several objects are hit, the one that is visible at this position
    /// counts, or the decoration that it wears.
    /// </summary>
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
                    return hits[hits.FindIndex(hit => IsWornBy(seen, hit.Collider)) is >= 0 and var worn ? worn : index];
            }
        }

        return hits.Count > 0 ? hits[0] : null;
    }

    private static bool IsWornBy(RoomObject wearer, Collider collider) =>
        collider.Get<ClickedWithWearer>() is not null && OutermostObject(collider)?.Transform.Position == wearer.Transform.Position;

    /// <summary>The outermost object to which a part belongs, for example the bench of a seat.</summary>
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
