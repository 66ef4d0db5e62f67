/*
 * Posts a friend's id to the match-maker and turns both success and refusal into a
 * MatchMakerFriendInviteResponse. A refusal keeps its status and reason, from which
 * RoomEventHandler picks the text for the player.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>Invites a friend to the room in which the player is.</summary>
public sealed class MatchMakerInvite : ServiceBaseRequest<MatchMakerFriendInviteResponse>
{
    private const int TooManyRequests = 429;

    public MatchMakerInvite(string friendId)
        : base(DataModels.Get<DiscoveryDataModel>().GetMatchMaker(), needsAuthorization: true)
    {
        Request.Verb = "POST";
        Request.Url = $"{BaseUrl}/v1/games/{GameConfig.Instance.EnvironmentConfig.GameId}/invite/";
        // The service takes a list, so a single friend is sent as {"profileIds":["abc"]}.
        Request.SetBody(JsonConvert.SerializeObject(new { profileIds = new[] { friendId } }));
    }

    protected override MatchMakerFriendInviteResponse GetSuccessValue(HttpResponseData response) =>
        new() { Success = true, StatusCode = response.StatusCode };

    /// <summary>
    /// Success stays false here, which is how callers tell a refusal.
    /// </summary>
    protected override MatchMakerFriendInviteResponse GetFailureValue(HttpResponseData httpResponse) =>
        new() { StatusCode = httpResponse.StatusCode, InviteErrorReason = ReadReason(httpResponse.ErrorMessage) };

    /// <summary>A player who invites a friend too often is told so, and has done nothing wrong.</summary>
    protected override void LogServiceError()
    {
        if (GetResponseCode() != TooManyRequests)
            base.LogServiceError();
    }

    private static InviteErrorReason? ReadReason(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<InviteErrorReason>(text);
        }
        catch (JsonException)
        {
            // An error text that is not JSON becomes the message, without a reason phrase, so the
            // caller falls back to its general text.
            return new InviteErrorReason(text, null);
        }
    }
}
