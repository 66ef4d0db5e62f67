namespace Vyx2.Creations;

/// <summary>Whether an avatar stands or walks. The next clip does not take this over.</summary>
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
