/*
 * Posts a payload to the match-maker and turns the answer into a MatchMakerReservationResponse,
 * with the room's address after success and the error after a refusal. Both carry the payload, so
 * that a caller can send the same reservation again.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Rooms;

public sealed class MatchMakerReservationRequest : ServiceBaseRequest<MatchMakerReservationResponse>
{
    /// <summary>
    /// Kept beyond the constructor because the answers need it and its room type.
    /// </summary>
    private readonly MatchMakerReservationRequestPayload payload;

    public MatchMakerReservationRequest(MatchMakerReservationRequestPayload payload)
        : base(DataModels.Get<DiscoveryDataModel>().GetMatchMaker(), needsAuthorization: true)
    {
        this.payload = payload;
        Request.Verb = "POST";
        Request.Url = $"{BaseUrl}/v1/games/{GameConfig.Instance.EnvironmentConfig.GameId}/reservations/";
        // Json.NET writes the parameters by their runtime type, so the fields of a chat room, such
        // as Level and Version, are sent although the property has the base type.
        Request.SetBody(JsonConvert.SerializeObject(payload));
    }

    /// <summary>A place that nobody takes is soon free again, so whoever wants to go elsewhere can still cancel the request.</summary>
    protected override bool OnlyReads => true;

    protected override MatchMakerReservationResponse GetSuccessValue(HttpResponseData response)
    {
        var info = JsonConvert.DeserializeObject<MultiplayerConnectionInfo>(((HttpResponseDataText)response).Text ?? "");
        // The room type is taken from the request and replaces whatever the answer had. An answer
        // without readable info counts as no success, and then Error is null too.
        if (info is not null)
            info.RoomType = payload.RoomType;
        return new MatchMakerReservationResponse
        {
            ReservationRequestPayload = payload,
            Success = info is not null,
            ConnectionInfo = info,
            ResponseCode = response.StatusCode,
        };
    }

    protected override MatchMakerReservationResponse GetFailureValue(HttpResponseData httpResponse)
    {
        var error = ReadError(httpResponse.ErrorMessage);
        // These three reasons are reported as errors. The others, such as RoomFull, are ordinary
        // refusals that only the caller handles.
        var complaint = error?.ReasonPhrase switch
        {
            MatchMakerReasonPhrase.FailedToParseParameters => "MatchMaker failed to parse parameters.",
            MatchMakerReasonPhrase.FailedToFindRoom => "MatchMaker failed to find a room.",
            MatchMakerReasonPhrase.TooManyRequests => "Client is making multiple reservation requests at the same time.",
            _ => null,
        };
        if (complaint is not null)
            Report.Error($"{complaint} Fails with message: {error!.Message}");
        return new MatchMakerReservationResponse { ReservationRequestPayload = payload, Error = error };
    }

    protected override void LogServiceError()
    {
        // Being refused at a room for members is normal, so it is not logged as an error.
        if (ReadError(GetResponseErrorMessage()) is { ReasonPhrase: MatchMakerReasonPhrase.ProfileNotAllowed })
            Log.Info("The player may not enter the room.");
        else
            base.LogServiceError();
    }

    private static MatchMakerError? ReadError(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<MatchMakerError>(text);
        }
        catch (JsonException)
        {
            // Reached if the text is not JSON or names a reason that the enum lacks, since
            // Json.NET then throws as well. ReasonPhrase stays None, so RoomEventHandler shows its
            // general error.
            return new MatchMakerError { Message = text };
        }
    }
}
