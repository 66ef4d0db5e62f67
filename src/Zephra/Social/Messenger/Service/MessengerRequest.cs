/*
 * Gives the messenger's requests their common address, authorization, player id and access to the
 * answer's text.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public abstract class MessengerRequest<T>() : ServiceBaseRequest<T>(DataModels.Get<DiscoveryDataModel>().GetMessenger(), needsAuthorization: true)
{
    /// <summary>
    /// Looked up at each use; null while the session has no profile.
    /// </summary>
    protected static string? OwnId => DataModels.Get<UserSession>().Profile?.Id;

    protected static string TextOf(HttpResponseData response) => ((HttpResponseDataText)response).Text ?? "";
}
