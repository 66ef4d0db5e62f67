/*
 * Holds what the calendar requests share: the authorized path to the player's calendar and the
 * reading of JSON answers. Subclasses add the verb, the end of the path and the answer's type.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>A request about the signed-in player's calendar.</summary>
public abstract class LoginCalendarRequest<T> : ServiceBaseRequest<T>
{
    protected LoginCalendarRequest(string verb, string? definitionId, params string[] path)
        : base(DataModels.Get<DiscoveryDataModel>().GetLoginCalendar(), needsAuthorization: true)
    {
        Request.Verb = verb;
        // Skipping 3 days, for example, ends in "logincalendars", the definition id, "skip", "3".
        SetPath(["v1", "games", ServiceHelper.CurrentGameId, "profiles", ServiceHelper.CurrentProfileId, "logincalendars", definitionId, .. path]);
    }

    protected TAnswer Read<TAnswer>(HttpResponseData response)
    {
        var settings = new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore };
        // Empty text deserializes to null, which is logged and thrown, so callers never receive
        // null.
        if (JsonConvert.DeserializeObject<TAnswer>(((HttpResponseDataText)response).Text ?? "", settings) is { } answer)
            return answer;

        LogServiceError();
        throw new ServiceException(GetResponseErrorMessage());
    }
}
