/*
 * Posts a session status event to the collector when the program pauses or resumes. Execute starts
 * the request and returns at once; SendRequest logs any failure, since nobody awaits it.
 */
using System.Text;

namespace Zephra.Analytics;

/// <summary>Tells the collector directly, without the event queue, that the program was paused or has resumed.</summary>
internal sealed class RegisterSessionStatus(string emitterUrl, string port, bool focus)
{
    private const string CollectorPath = "/com.snowplowanalytics.snowplow/tp2";

    public void Execute() => _ = SendRequest();

    private async Task SendRequest()
    {
        try
        {
            var status = new SessionStatusClientEvent(interrupt: focus);
            // This path bypasses QuillfenTracker.Send, so the linked contexts have to be added
            // here, before the event is written as JSON.
            status.AddContexts(ContextToEventLinker.GetLink(status.EventName));

            var request = new AnalyticsRequest();
            request.Initialize($"{emitterUrl}:{port}{CollectorPath}");
            await request.Send(Encoding.UTF8.GetBytes(QuillfenEventJson.Write(status)));
            // AnalyticsRequest keeps an error instead of throwing it; throwing here brings it to
            // the same log as other failures.
            if (request.GetResponseError() is { } error)
                throw new ServiceException($"{request.GetResponseCode()}: {error}");
        }
        catch (Exception e)
        {
            Log.Exception(e, "The session status could not be sent");
        }
    }
}
