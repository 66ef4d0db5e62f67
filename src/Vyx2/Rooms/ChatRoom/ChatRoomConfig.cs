namespace Vyx2.Rooms;

/// <summary>Settings for how avatars appear in rooms, how they celebrate, and how blocked avatars look.</summary>
public sealed class ChatRoomConfig : ConfigAsset
{
    public Color BlockedAvatarColor { get; init; }

    public float BlockedAvatarFillAmount { get; init; } = 1f;

    /// <summary>Name of the avatar template that is sent to the server when the player's avatar enters a room.</summary>
    public string AvatarTemplate { get; init; } = "";

    public string LevelUpAnimationName { get; init; } = "";

    public string IsNowSuperVipAnimationName { get; init; } = "";

    public string AvatarAppearEffectTemplateName { get; init; } = "";

    public string AvatarAppearEffectTemplateNameVIP { get; init; } = "";

    public string AvatarAppearEffectTemplateNameWasAlreadyInRoom { get; init; } = "";

    public string AvatarAppearEffectTemplateNameVIPWasAlreadyInRoom { get; init; } = "";

    /// <summary>For testing: avatars keep using objects even if the server has refused it.</summary>
    public bool TestMode { get; init; }

    public string AppearEffect(bool isVip, bool wasAlreadyInRoom) => (isVip, wasAlreadyInRoom) switch
    {
        (false, false) => AvatarAppearEffectTemplateName,
        (true, false) => AvatarAppearEffectTemplateNameVIP,
        (false, true) => AvatarAppearEffectTemplateNameWasAlreadyInRoom,
        (true, true) => AvatarAppearEffectTemplateNameVIPWasAlreadyInRoom,
    };
}
