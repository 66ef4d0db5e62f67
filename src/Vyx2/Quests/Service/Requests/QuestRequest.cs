using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>A call about the quests of the player who is signed in.</summary>
public abstract class QuestRequest<T> : ServiceBaseRequest<T>
{
    private static readonly JsonSerializerSettings Settings = new() { NullValueHandling = NullValueHandling.Ignore };

    protected QuestRequest(string verb, params string[] path)
        : base(DataModels.Get<DiscoveryDataModel>().GetQuests(), needsAuthorization: true)
    {
        Request.Verb = verb;
        SetPath(["v2", "profiles", ServiceHelper.CurrentProfileId, "games", ServiceHelper.CurrentGameId, .. path]);
    }

    /// <summary>Goals of the same name come back on other days.</summary>
    protected void MeanDayOfGoals()
    {
        if (QuestsDatabase.Day is { } day)
            Request.SetDay(day);
    }

    protected static TAnswer? Read<TAnswer>(HttpResponseData response) => JsonConvert.DeserializeObject<TAnswer>(((HttpResponseDataText)response).Text ?? "", Settings);

    /// <summary>An answer that cannot be read ends the send with the exception.</summary>
    protected static TAnswer? Read<TAnswer>(HttpResponseData response, string failure)
    {
        try
        {
            return Read<TAnswer>(response);
        }
        catch (JsonException e)
        {
            Report.Exception(e, failure);
            throw;
        }
    }

    protected void AskFor(params IEnumerable<string> questTypes) => Request.Url += "?" + string.Join('&', questTypes.Select(type => "questType=" + Uri.EscapeDataString(type)));

    protected void NeedPlayer(string failure)
    {
        if (ServiceHelper.CurrentProfileId is null)
            Report.Error(failure);
    }
}
