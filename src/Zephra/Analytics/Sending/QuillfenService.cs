/*
 * Chooses the endpoint for an event by its type, posts the event and gives 1 or 0 for the outcome.
 * A player who is signed in uses the authorized request; otherwise the event goes out anonymously
 * or is skipped. An event that cannot be sent at all raises a ServiceException, which
 * ManagedQuillfenService takes as a reason to discard it instead of trying again.
 */
namespace Zephra.Analytics;

public sealed class QuillfenService : IQuillfenService
{
    private const int Sent = 1;

    public async Task<int> SendEvent(QuillfenBaseEvent quillfenEvent, CancellationToken ct = default)
    {
        var endpoint = GetEndpoint(quillfenEvent);
        if (DataModels.Find<IPlayer>()?.IsLoggedIn() != true)
        {
            // Skipping counts as sent, so that a queue moves on. An unknown event type also ends
            // here while nobody is signed in, because the default endpoint does not support
            // anonymous sending.
            if (!endpoint.SupportsAnonymous)
                return Sent;
            endpoint = endpoint with { IsAnonymous = true };
        }

        if (endpoint.Name is null)
            throw new ServiceException("Invalid quillfen event type " + quillfenEvent.GetType().Name);

        // A null response means that no usable request was made, which differs from a refusal with
        // Success false.
        var response = await CreateRequest(quillfenEvent, endpoint).TrySend(ct)
            ?? throw new ServiceException($"Invalid quillfen event request for {endpoint.Name} (authentication issue?)");
        return response.Success ? Sent : 0;
    }

    private static Endpoint GetEndpoint(QuillfenBaseEvent quillfenEvent) => quillfenEvent switch
    {
        EntityActionEvent => new Endpoint("entity-action-event", SupportsAnonymous: true),
        SessionStartClientEvent => new Endpoint("session-start-event"),
        SessionEndEvent => new Endpoint("session-end-event"),
        SessionStatusClientEvent => new Endpoint("session-status-event"),
        FeatureUsageEvent => new Endpoint("feature-usage-event"),
        PathEvent => new Endpoint("user-path-event", SupportsAnonymous: true),
        QuestEvent => new Endpoint("quest-event"),
        _ => default,
    };

    private static QuillfenEventRequest CreateRequest(QuillfenBaseEvent quillfenEvent, Endpoint endpoint) => endpoint.IsAnonymous
        ? new SendAnonymousQuillfenEventRequest(quillfenEvent, endpoint.Name!)
        : new SendQuillfenEventRequest(quillfenEvent, endpoint.Name!);

    /// <param name="Name">The endpoint's name; null if the service has none for the event.</param>
    private readonly record struct Endpoint(string? Name, bool SupportsAnonymous = false, bool IsAnonymous = false);
}
