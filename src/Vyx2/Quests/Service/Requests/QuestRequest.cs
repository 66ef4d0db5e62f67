using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>Base class for requests about the quests of the player who is signed in.</summary>
public abstract class QuestRequest<T> : ServiceBaseRequest<T>
{
    private static readonly JsonSerializerSettings Settings = new() { NullValueHandling = NullValueHandling.Ignore };

    protected QuestRequest(string verb, params string[] path)
        : base(DataModels.Get<DiscoveryDataModel>().GetQuests(), needsAuthorization: true)
    {
        Request.Verb = verb;
        SetPath(["v2", "profiles", ServiceHelper.CurrentProfileId, "games", ServiceHelper.CurrentGameId, .. path]);
    }

    /// <summary>Adds the day of the goals to the request, because goals with the same id can return on another day.</summary>
    protected void SetDayOfGoals()
    {
        if (QuestsDatabase.Day is { } day)
            Request.SetDay(day);
    }

    protected static TAnswer? Read<TAnswer>(HttpResponseData response) => JsonConvert.DeserializeObject<TAnswer>(((HttpResponseDataText)response).Text ?? "", Settings);

    /// <summary>Reads the answer. If it is invalid, the failure is reported and the exception is thrown to the sender.</summary>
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

    /// <summary>Reads a quest's new progress from the answer to a change. If the answer is invalid, that is only reported, since the change has been made.</summary>
    protected static int? ReadTotal<TAnswer>(HttpResponseData response, Func<TAnswer, PersonalQuestData?> quest)
        where TAnswer : class
    {
        try
        {
            return Read<TAnswer>(response) is { } answer ? quest(answer)?.Progress : null;
        }
        catch (JsonException e)
        {
            Report.Exception(e, "The service did not tell the new progress of a quest");
            return null;
        }
    }

    protected void AskFor(params IEnumerable<string> questTypes) => Request.Url += "?" + string.Join('&', questTypes.Select(type => "questType=" + Uri.EscapeDataString(type)));

    protected void NeedPlayer(string failure)
    {
        if (ServiceHelper.CurrentProfileId is null)
            Report.Error(failure);
    }
}
