using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Opens a conversation with the shop of the player's gender; the remote configuration may name all three.</summary>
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
