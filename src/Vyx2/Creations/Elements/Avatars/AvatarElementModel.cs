using Vyx2.Avatars;

namespace Vyx2.Creations;

/// <summary>The stored data of a player's avatar: its clothes and its pose.</summary>
public sealed class AvatarElementModel(VyxAvatarModel? avatar, string? profileId) : UGCElementModel(UGCElementType.Avatar)
{
    public string? ProfileId = profileId;
    public string MoodAnimationState = "idle";
    public AvatarMoodModel Mood = new() { Name = "default" };
    public AvatarEmoteModel Emote = new();
    public AvatarCarriableModel? Carriable = new();

    public AvatarElementModel()
        : this(null, null)
    {
    }

    public VyxAvatarModel? VyxAvatarModel { get; set; } = avatar;

    public override int GetLatestVersion() => 3;

    /// <summary>Marks the items of the pose as in use.</summary>
    public void Activate() => MarkUsed(true);

    public void Deactivate() => MarkUsed(false);

    private void MarkUsed(bool isUsed)
    {
        Mood.ItemRelation?.IsUsed = isUsed;
        Emote.ItemRelation?.IsUsed = isUsed;
        Carriable?.ItemRelation?.IsUsed = isUsed;
    }
}
