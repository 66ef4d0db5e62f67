/*
 * Stores an avatar's emote for a clip. Showing it also sets the avatar to idle, whereas
 * MoodStateTrackModel clears the emote.
 */
namespace Vyx2.Creations;

public sealed class EmoteTrackModel : StaticTrackModel<AvatarEmoteModel>
{
    public EmoteTrackModel() => Value = new AvatarEmoteModel();

    public override void ShowStartIn(UGCElementModel element)
    {
        if (element is AvatarElementModel avatar)
            (avatar.MoodAnimationState, avatar.Emote) = (MoodStateTrackModel.Idle, Value);
    }
}
