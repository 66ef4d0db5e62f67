namespace Vyx2.Rooms;

/// <summary>How avatars appear in rooms, celebrate, and look when they are blocked.</summary>
public sealed class ChatRoomConfig : ConfigAsset
{
    public Color BlockedAvatarColor { get; init; }

    public float BlockedAvatarFillAmount { get; init; } = 1f;

    /// <summary>What the server is told that the player's avatar is made from.</summary>
    public string AvatarTemplate { get; init; } = "";

    public string LevelUpAnimationName { get; init; } = "";

    public string IsNowSuperVipAnimationName { get; init; } = "";

    public string AvatarAppearEffectTemplateName { get; init; } = "";

    public string AvatarAppearEffectTemplateNameVIP { get; init; } = "";

    public string AvatarAppearEffectTemplateNameWasAlreadyInRoom { get; init; } = "";

    public string AvatarAppearEffectTemplateNameVIPWasAlreadyInRoom { get; init; } = "";

    /// <summary>Lets avatars go on using things that the server has refused them.</summary>
    public bool TestMode { get; init; }

    public string AppearEffect(bool isVip, bool wasAlreadyInRoom) => (isVip, wasAlreadyInRoom) switch
    {
        (false, false) => AvatarAppearEffectTemplateName,
        (true, false) => AvatarAppearEffectTemplateNameVIP,
        (false, true) => AvatarAppearEffectTemplateNameWasAlreadyInRoom,
        (true, true) => AvatarAppearEffectTemplateNameVIPWasAlreadyInRoom,
    };
}
