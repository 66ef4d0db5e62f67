/*
 * Starts an avatar's emote when the clip begins and records it in the pose; other elements are
 * left alone.
 */
namespace Vyx2.Creations;

public sealed class EmoteTrack(EmoteTrackModel model) : StaticTrack<EmoteTrackModel>(model)
{
    public override void GoToStart()
    {
        if (Element is not AvatarElement avatar)
            return;

        var emote = GetTypedModel().Value;
        avatar.AvatarController.PlayAnimation(emote.Name ?? "", emote.Looped);
        avatar.Pose.Emote = emote;
    }
}
