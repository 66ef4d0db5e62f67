namespace Vyx2.Creations;

/// <summary>The movement that an avatar makes in its mood. It does not go on in the next clip.</summary>
public sealed class MoodStateTrackModel : StaticTrackModel<string>
{
    public const string Idle = "idle";

    public MoodStateTrackModel() => Value = Idle;

    public override TrackModel CreateNext() => new MoodStateTrackModel();

    public override void ShowStartIn(UGCElementModel element)
    {
        if (element is AvatarElementModel avatar)
            (avatar.MoodAnimationState, avatar.Emote) = (Value, new AvatarEmoteModel());
    }
}
