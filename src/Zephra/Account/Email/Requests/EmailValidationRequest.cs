/*
 * Prepares the POST with a JSON body that the address and password requests share. Subclasses
 * supply the path and body, and map Status to their own results.
 */
using System.Net;
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

public abstract class EmailValidationRequest<T> : ServiceBaseRequest<T>
{
    protected EmailValidationRequest(string path, object body, bool needsAuthorization)
        : base(DataModels.Get<DiscoveryDataModel>().GetEmailValidation(), needsAuthorization)
    {
        Request.Url = BaseUrl + path;
        Request.Verb = "POST";
        Request.SetBody(JsonConvert.SerializeObject(body));
    }

    protected static string? GameId => GameConfig.Instance.EnvironmentConfig.GameId;

    /// <summary>
    /// Evaluated while a subclass builds its path, so the request keeps the profile id of that
    /// moment.
    /// </summary>
    protected static string OwnValidations => $"/v1/profiles/{DataModels.Get<UserSession>().Profile?.Id}/emailvalidations";

    protected HttpStatusCode Status => (HttpStatusCode)GetResponseCode();
}
