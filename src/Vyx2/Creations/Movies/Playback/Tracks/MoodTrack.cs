/*
 * Sets an avatar's mood when the clip begins and records it in the pose; other elements are
 * ignored.
 */
namespace Vyx2.Creations;

public sealed class MoodTrack(MoodTrackModel model) : StaticTrack<MoodTrackModel>(model)
{
    public override void GoToStart()
    {
        if (Element is not AvatarElement avatar)
            return;

        var mood = GetTypedModel().Value;
        avatar.AvatarController.SetMood(mood.Name);
        avatar.Pose.Mood = mood;
    }
}
