using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Makes props transparent that cover the face of the player's own avatar.</summary>
public sealed class AvatarSight : Component
{
    private const double SecondsBetweenLooks = 0.1;
    private const float FaceHeight = 1.5f;
    private const float HalfFace = 0.12f;

    private List<PropPicture> seenThrough = [];
    private double nextLook;

    protected override void OnLateFrame()
    {
        if (App.Clock.Time < nextLook)
            return;

        nextLook = App.Clock.Time + SecondsBetweenLooks;
        var covers = FindCovers();
        seenThrough.Except(covers).Where(picture => picture.IsAlive()).ToList().ForEach(picture => picture.IsSeenThrough = false);
        covers.ForEach(picture => picture.IsSeenThrough = true);
        seenThrough = covers;
    }

    /// <summary>The props that cover the avatar's face. Empty if one side of the face is visible, for example behind a lamp post.</summary>
    private static List<PropPicture> FindCovers()
    {
        if (CurrentMultiplayerChatRoom.Value?.GetControlledRoomAvatar() is not { SceneObject.ActiveInHierarchy: true } avatar || App.Stage.MainCamera is not { } camera)
            return [];

        var (left, right) = (CoversAt(-HalfFace), CoversAt(HalfFace));
        return left.Count > 0 && right.Count > 0 ? [.. left.Union(right)] : [];

        List<PropPicture> CoversAt(float side)
        {
            var place = avatar.Transform.LocalToWorldPoint(new Vector3(side, FaceHeight, 0f));
            var painted = camera.PaintedAt(camera.WorldToScreen(place).AsVector2());
            var own = painted.FindIndex(renderer => renderer.GetInParents<RoomAvatar>() == avatar);
            return [.. painted.Take(Math.Max(own, 0)).Select(renderer => renderer.GetInParents<PropPicture>()).OfType<PropPicture>()];
        }
    }
}
