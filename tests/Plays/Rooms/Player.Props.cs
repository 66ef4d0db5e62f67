using System.Numerics;
using Engine;
using Engine.Skeletons;
using Vyx2.Rooms;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Pulls the room about until the prop is in the middle of the window, and clicks it.</summary>
    public Player ClicksProp(int id)
    {
        var (prop, middle) = (Vector2.Zero, new Vector2(window.Width, window.Height) / 2);
        for (var pull = 0; pull < 6; pull++)
        {
            prop = Ask(() => App.Stage.MainCamera!.WorldToScreen(CurrentMultiplayerChatRoom.Value!.CurrenctRoomViewer.GetRoomObjectById(id)!.GetBounds().Center).AsVector2());
            prop.Y = window.Height - prop.Y;
            if (Vector2.Abs(middle - prop) is var off && off.X < middle.X * 0.6f && off.Y < middle.Y * 0.6f)
                break;

            var way = Vector2.Clamp(middle - prop, -middle * 0.6f, middle * 0.6f);
            PointsAt(middle.X, middle.Y).DragsBy(way.X, way.Y).Waits(1);
        }

        return ClicksAt(prop.X, prop.Y);
    }

    /// <summary>Waits until somebody's avatar plays an animation.</summary>
    public Player SeesPlaying(Player other, string animation)
    {
        var profileId = other.ProfileId;
        return Finds(
            () => CurrentMultiplayerChatRoom.Value?.GetAvatarTransformIfExistFromProfileId(profileId)?.GetInChildren<SkeletonAnimator>() is { } body
                && Enumerable.Range(0, 8).Any(track => body.Tracks.GetCurrent(track)?.Animation.Name == animation),
            $"that {other.Name} plays {animation}");
    }
}
