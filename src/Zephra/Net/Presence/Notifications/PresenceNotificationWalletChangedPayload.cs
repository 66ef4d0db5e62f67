/*
 * Carries the wallet's changes, read from the JSON key "balanceChanges"; null if it is missing.
 */
using Newtonsoft.Json;

namespace Zephra.Net;

public sealed class PresenceNotificationWalletChangedPayload : PresenceNotificationBasePayload
{
    [JsonProperty("balanceChanges")]
    public List<PresenceNotificationWalletChangeEntry>? Changes { get; set; }
}
