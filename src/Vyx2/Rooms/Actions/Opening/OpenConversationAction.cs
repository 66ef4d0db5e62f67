using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>
/// Opens a conversation and sets the shop that suits the player's gender. Both may be named here or by keys of the remote configuration.
/// </summary>
[StoredName(StoredNamespace + nameof(OpenConversationAction))]
public sealed class OpenConversationAction : RoomAction
{
    public string? ConversationId;
    public string? BoyShopConfigId;
    public string? GirlShopConfigId;
    public bool UseRemoteConfig;
    public string? ConversationIdRemoteConfigKey;
    public string? BoyShopConfigIdRemoteConfigKey;
    public string? GirlShopConfigIdRemoteConfigKey;
}
