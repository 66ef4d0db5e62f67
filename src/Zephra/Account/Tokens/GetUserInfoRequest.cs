/*
 * Sends the session's token to the user info endpoint and stores the returned login id in the
 * session. OpenIdConfig must be loaded before construction, because the constructor reads the
 * address from it.
 */
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Asks which login the session's token belongs to.</summary>
public sealed class GetUserInfoRequest : ServiceBaseRequest<bool>
{
    public GetUserInfoRequest()
        : base(Services.LoginService.OpenIdConfig.UserInfoEndpoint, needsAuthorization: true) => Request.Url = BaseUrl!;

    protected override bool GetSuccessValue(HttpResponseData response)
    {
        var session = DataModels.Get<UserSession>();
        // If the session has no login, the response is not even parsed, yet the session is saved
        // and the request counts as successful.
        session.Login?.Id = LoginServiceParser.ParseLoginId(((HttpResponseDataText)response).Text);
        session.Save();
        return true;
    }
}
