/*
 * Requests the OpenID configuration without authorization and stores the parsed result in the
 * login service. The base address is read from DiscoveryDataModel at construction, so later
 * changes there do not reach an existing request.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

/// <summary>Fetches the identity service's addresses for the login service.</summary>
public sealed class InitializeLoginServiceRequest : ServiceBaseRequest<bool>
{
    public InitializeLoginServiceRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetLoginIdentity(), needsAuthorization: false) =>
        Request.Url = BaseUrl + "/.well-known/openid-configuration";

    protected override bool GetSuccessValue(HttpResponseData response)
    {
        try
        {
            // Empty text or a JSON null parses to null: an empty config is stored and the result
            // is still true. Malformed JSON throws first, so the previous config stays and the
            // result is false.
            var config = JsonConvert.DeserializeObject<OpenIDConfig>(((HttpResponseDataText)response).Text ?? "");
            if (config is null)
                Report.Error("The addresses for the sign-in cannot be read");
            Services.LoginService.OpenIdConfig = config ?? new OpenIDConfig();
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
