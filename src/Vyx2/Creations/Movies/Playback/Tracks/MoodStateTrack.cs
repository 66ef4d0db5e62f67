/*
 * Loops an avatar's mood animation from the beginning of the clip and records it in the pose,
 * where an empty emote replaces the former.
 */
namespace Vyx2.Creations;

public sealed class MoodStateTrack(MoodStateTrackModel model) : StaticTrack<MoodStateTrackModel>(model)
{
    public override void GoToStart()
    {
        if (Element is not AvatarElement avatar)
            return;

        var state = GetTypedModel().Value;
        avatar.AvatarController.PlayAnimation(state, loop: true);
        (avatar.Pose.MoodAnimationState, avatar.Pose.Emote) = (state, new AvatarEmoteModel());
    }
}
