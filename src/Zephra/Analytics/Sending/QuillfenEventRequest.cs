/*
 * Builds the POST request for one event and turns the answer into a SendQuillfenEventResponse. A
 * subclass chooses the path and whether authorization is needed. The event is written as JSON in
 * the constructor, so contexts must be added before that.
 */
using Zephra.Net;

namespace Zephra.Analytics;

/// <summary>Posts one event to the analytics service.</summary>
public abstract class QuillfenEventRequest : ServiceBaseRequest<SendQuillfenEventResponse>
{
    private readonly string eventType;

    protected QuillfenEventRequest(QuillfenBaseEvent quillfenEvent, string path, bool needsAuthorization)
        : base(DataModels.Get<DiscoveryDataModel>().GetQuillfenUrl(), needsAuthorization)
    {
        eventType = quillfenEvent.GetType().Name;
        Request.Url = BaseUrl + path;
        Request.Verb = "POST";
        Request.SetBody(QuillfenEventJson.Write(quillfenEvent));
    }

    protected override SendQuillfenEventResponse GetSuccessValue(HttpResponseData response) => new(response.Success);

    /// <summary>
    /// A failure is reported here and becomes a response with Success false, which QuillfenService
    /// turns into 0.
    /// </summary>
    protected override SendQuillfenEventResponse GetFailureValue(HttpResponseData httpResponse)
    {
        var kind = NeedsAuthorization ? "quillfen event" : "anonymous quillfen event";
        Report.Error($"Failed to send {kind}: {httpResponse.ErrorMessage} for event {eventType}");
        return new SendQuillfenEventResponse(success: false);
    }
}
