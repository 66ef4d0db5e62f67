namespace Zephra.Social;

/// <summary>The styles of the icons in the bubbles of the activity bar.</summary>
public static class ActivityIconStyle
{
    public const string ROOM_INVITE_ICON_STYLE = "f8923d78-6caa-444d-81f5-f7dcbf48c359";
    public const string FRIEND_REQUEST_ICON_STYLE = "114eb622-5fe4-48b8-b642-d5898a534859";
    public const string MESSAGE_ICON_STYLE = "f0077eff-426e-4bf1-a0cf-44b7f88a3658";
    public const string VIP_ICON_STYLE = "e94fb389-5abb-4b33-8dc1-540cab4bf21e";

    /// <summary>The id of the animation with which an icon appears beside its player.</summary>
    public const string APPEAR_TWEEN = "a00f5323-a535-41a0-9832-ac0c6694166d";
}
