using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Account;

/// <summary>
/// Connects a player who has signed in to the presence service. If he still plays on another machine, that service asks him where to go on.
/// </summary>
internal static class ChoiceOfMachine
{
    private const double LongestSilence = 5;

    /// <summary>
    /// Ends when the player goes on here; whoever entered a room earlier would put himself out of the one on the other machine. Also ends if the
    /// service cannot be reached, and is cancelled if he chooses the other machine.
    /// </summary>
    public static async Task Connect()
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        var (isMade, isAsked, latest) = (false, false, App.Clock.RealTime + LongestSilence);
        Action<PresenceEvent> listener = OnPresence;
        EventBus.Instance.BindToEvent(listener);
        try
        {
            EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));
            await App.Loop.Until(() => isMade || (!isAsked && App.Clock.RealTime > latest), session);
        }
        finally
        {
            EventBus.Instance.UnbindFromEvent(listener);
        }

        void OnPresence(PresenceEvent e)
        {
            isMade |= e.Type is PresenceEventType.AUTHENTICATION_SUCCESS or PresenceEventType.NOT_REACHED;
            isAsked |= e.Payload is PresenceAuthenticationFailedPayload { ErrorCode: PresenceErrorReason.LoggedInElsewhere };
        }
    }
}
