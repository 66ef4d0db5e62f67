/*
 * Builds a new scene object with a sprite for a click, places and turns it as the config says, and
 * hands it to an InteractionIndicatorTweener, which animates it. The methods for the three kinds
 * of click choose the picture, the sorting layer and the config, and share Build for the rest. An
 * exit's arrow is then turned once more, which needs the id from SetControlledAvatarId to be set
 * beforehand.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Physics;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// Creates the markers that show where the player has clicked in a room. Its layout is never displayed; it only supplies the pictures.
/// </summary>
public sealed class InteractionIndicatorFactory : UILoadable
{
    private const string WalkTo = "2fc1fe57-c3d6-494f-b9fb-0572872c3e57";
    private const string Exit = "a6d0b654-c4ea-4728-8438-1bd26c39f790";
    private const string InteractiveObject = "cf9bfa2c-68b8-4054-be07-6f442d807c1a";
    private const int SortingOrder = 999;
    private const float TowardsCamera = 5f;
    private const float OffSurface = 0.1f;

    private int controlledAvatarId;

    public void SetControlledAvatarId(int id) => controlledAvatarId = id;

    public InteractionIndicatorTweener ClickedOnGround(RayHit hit) => Build(WalkTo, "Shadows", hit, ConfigProvider.Instance.WalkToIndicator);

    public InteractionIndicatorTweener ClickedOnInteractiveObject(RayHit hit) =>
        Build(InteractiveObject, "Default", hit, ConfigProvider.Instance.InteractableObjectIndicator);

    public InteractionIndicatorTweener ClickedOnExit(RayHit hit, IsometricViewer viewer)
    {
        var arrow = Build(Exit, "Shadows", hit, ConfigProvider.Instance.ExitRoomIndicator);
        var direction = FindArrowDirection(hit, viewer);
        // Replaces the rotation that Build has set from the config. The pitch of 90 lays the arrow
        // flat, and the yaw follows the direction: (1, 0, 0) gives Atan2(1, 0), which is 90
        // degrees.
        arrow.Transform.Euler = new Vector3(90f, MathF.Atan2(direction.X, direction.Z) * Maths.RadiansToDegrees, 0f);
        return arrow;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "chatroom_interaction_indicator_walk_to_coordinate";
    }

    private static void PlaceSpriteAt(Transform sprite, RayHit hit, InteractionIndicatorsConfig config)
    {
        var room = RoomConfig.Instance;
        // UnderObject uses the position of the collider's grandparent. If there is no such
        // transform, the marker goes to the hit point like the others.
        var holder = config.Placement == InteractionIndicatorsConfig.PlacementKind.UnderObject ? hit.Collider?.Transform.Parent?.Parent : null;
        sprite.Position = holder?.Position ?? hit.Point;
        switch (config.RotationType)
        {
            case InteractionIndicatorsConfig.RotationBehaviour.FaceCamera:
                sprite.Position += Maths.Normalise((App.Stage.MainCamera?.Transform ?? sprite).Position - sprite.Position) * TowardsCamera;
                sprite.Euler = new Vector3(room.XAxisRotation, -room.YAxisRotation, 0f);
                break;
            case InteractionIndicatorsConfig.RotationBehaviour.StickToSurface:
                sprite.Position += hit.Normal * OffSurface;
                // Clamp keeps a normal whose Y is rounded to slightly more than 1 from turning
                // Asin into NaN. A wall with the normal (1, 0, 0) gives a pitch of 0 and a yaw of
                // -90 degrees.
                sprite.Euler = new Vector3(MathF.Asin(Math.Clamp(hit.Normal.Y, -1f, 1f)), MathF.Atan2(-hit.Normal.X, -hit.Normal.Z), 0f) * Maths.RadiansToDegrees;
                break;
            case InteractionIndicatorsConfig.RotationBehaviour.FlatOnGround:
                sprite.Euler = new Vector3(90f, -room.YAxisRotation, 0f);
                break;
            default:
                sprite.Euler = config.OverrideRotation;
                break;
        }
    }

    /// <summary>
    /// Points from the avatar's destination to the clicked object, with the height dropped so that
    /// the arrow turns only around the vertical axis. Without an agent it is zero, which leaves a
    /// yaw of 0.
    /// </summary>
    private Vector3 FindArrowDirection(RayHit hit, IsometricViewer viewer) => viewer.GetNavMeshAgent(controlledAvatarId) is { } agent
        ? Maths.Normalise((viewer.GetRoomObjectPosition(viewer.GetRoomObjectIdByCollider(hit.Collider)) - agent.Destination) with { Y = 0f })
        : Vector3.Zero;

    private InteractionIndicatorTweener Build(string imageId, string sortingLayer, RayHit hit, InteractionIndicatorsConfig config)
    {
        // The renderer must be on the object before CreateTween runs, because the tweener looks it
        // up there once.
        var sprite = new SceneObject("Interaction Indicator").AddComponent<SpriteRenderer>();

        // Whoever clicks before the pictures have come sees no marker.
        sprite.Sprite = IsLoaded() ? GetComponentById<ImageUI>(imageId)?.Image.Sprite : null;
        (sprite.SortingLayer, sprite.SortingOrder) = (sortingLayer, SortingOrder);
        PlaceSpriteAt(sprite.Transform, hit, config);
        return InteractionIndicatorTweener.CreateTween(sprite.Transform, hit.Collider, config);
    }
}
