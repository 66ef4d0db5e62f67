using Engine;
using Engine.Skeletons;
using Vyx2.Rooms;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Clicks the prop where nothing stands before it. Where it lies outside the window, he pulls the room about first.</summary>
    public Player ClicksProp(int id) =>
        ClicksOn($"prop {id}", () => Aim.AtProp(id), whenHindered: () => PullsToTheMiddle(Ask(() => Aim.MiddleOfProp(id))));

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
