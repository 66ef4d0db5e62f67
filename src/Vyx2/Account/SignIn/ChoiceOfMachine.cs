using Zephra.Net;

namespace Vyx2.Account;

/// <summary>
/// If the player's avatar is in the game on another machine, he is asked where to go on. Until he has answered, he must enter no room here,
/// because that would put him out of the one on the other machine.
/// </summary>
public sealed class ChoiceOfMachine
{
    /// <summary>
    /// Seconds after which the player goes on without the service. A machine that wakes has no line at first and needs several attempts.
    /// </summary>
    private const double LongestSilence = 5;

    private static readonly StaticState<ChoiceOfMachine> Only = new(() => new ChoiceOfMachine());

    private double awaitedUntil;

    private ChoiceOfMachine() => EventBus.Instance.BindToEvent<PresenceEvent>(Follow);

    public static ChoiceOfMachine Instance => Only.Value;

    /// <summary>Whether the player has the question before him.</summary>
    public bool IsAsked { get; private set; }

    /// <summary>Connects the player to the presence service after his sign-in.</summary>
    public void Connect() => EventBus.Instance.Publish(new PresenceEvent(PresenceEventType.CONNECT));

    /// <summary>Waits until the player may enter a room here. If he chooses the other machine, he is signed out.</summary>
    public Task UntilMade(CancellationToken token) => App.Loop.Until(() => !IsAsked && App.Clock.RealTime >= awaitedUntil, token);

    private void Follow(PresenceEvent e)
    {
        switch (e.Type)
        {
            case PresenceEventType.CONNECT or PresenceEventType.CONNECTED or PresenceEventType.TAKING_OVER:
                (IsAsked, awaitedUntil) = (false, App.Clock.RealTime + LongestSilence);
                break;
            case PresenceEventType.AUTHENTICATION_FAILED when e.Payload is PresenceAuthenticationFailedPayload { ErrorCode: PresenceErrorReason.LoggedInElsewhere }:
                IsAsked = true;
                break;
            case PresenceEventType.AUTHENTICATION_SUCCESS or PresenceEventType.DISCONNECT:
                (IsAsked, awaitedUntil) = (false, 0);
                break;
        }
    }
}
