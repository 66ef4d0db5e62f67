/*
 * Asks the registered IPrivacyController about "allow_chat" at each call, without keeping the
 * answer.
 */
using Zephra.Privacy;
using Zephra.Session;

namespace Vyx2.Flow;

/// <summary>What the player may do now.</summary>
public sealed class UserStateModel : DataModelBase
{
    public Task<bool> UserIsAllowedToOpenChatting(CancellationToken token) =>
        ServiceLocator.GetInstance<IPrivacyController>().UserIsAllowedToOpenFeature("allow_chat", token);
}
