using Vyx2.Account;
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// Brings the player back to a room or game after a lost connection. A short interruption is not mentioned. After that he is told that
/// the connection is lost, and returns as soon as it works again. Only one such attempt runs at a time.
/// </summary>
/// <param name="enter">Enters the room or game again with a new reservation.</param>
/// <param name="isOutside">Whether the player has not returned yet but is still expected to.</param>
/// <param name="getVisit">Gets a token that is cancelled when the player goes elsewhere.</param>
public sealed class WayBack(Func<CancellationToken, Task> enter, Func<bool> isOutside, Func<CancellationToken> getVisit)
{
    private const string Front = nameof(UIConfig.FixedLayers.Front);
    private const string Failure = "The player did not get back to where he was";
    private const double SilentSeconds = 4;
    private const double SecondsOnSlowLine = 20;
    private const double SecondsBetweenReturns = 5;

    private static readonly StaticState<SinglePopup> Popup = new(() => new SinglePopup());
    private static readonly StaticState<CancellationTokenSource?> Attempt = new(() => null);

    /// <summary>Whether an attempt to return is running. It tells the player itself if it takes long.</summary>
    public static bool IsUnderWay => Attempt.Value is not null;

    /// <summary>What happens if the player chooses to leave instead of returning.</summary>
    public Action? Leave { private get; init; }

    public static void ClosePopup() => Popup.Value.Close();

    /// <summary>Cancels the attempt to return, because the player wants to go elsewhere.</summary>
    public static void GiveUp()
    {
        Attempt.Value?.Cancel();
        ClosePopup();
    }

    /// <param name="wasSentAway">Whether the server has ended the connection on purpose.</param>
    /// <param name="wasIdle">Whether the server had warned the player before that he was inactive. Some servers send nobody else away, and warn nobody.</param>
    public void OnConnectionEnded(bool wasSentAway, bool wasIdle)
    {
        if (wasSentAway && (wasIdle || !DataModels.Get<DiscoveryDataModel>().KnowsAdditions))
            Offer("VYX2_INACTIVE_HEADER", "VYX2_INACTIVE_TEXT", Leave is null ? "VYX2_OK" : "VYX2_INACTIVE_STAY");
        else if (wasSentAway)
            Offer("ZEP_LOGGED_IN_ELSEWHERE_TITLE", "ZEP_LOGGED_IN_ELSEWHERE", "VYX2_OK");
        else if (MayComeBack())
            Go(getVisit()).Detach(Failure);
    }

    /// <summary>Starts an attempt to return. An earlier one is cancelled.</summary>
    public async Task Go(CancellationToken token)
    {
        Attempt.Value?.Cancel();
        using var attempt = Attempt.Value = CancellationTokenSource.CreateLinkedTokenSource(token, DataModels.Get<UserSession>().CancellationToken);
        TellOfLostConnectionLater(attempt.Token).Detach("The player was not told that his connection is lost");
        try
        {
            // A machine that wakes may find its player in the game on another one. It notices its sleep and its lost line in the same frame.
            await App.Loop.NextFrame(attempt.Token);
            await ChoiceOfMachine.Instance.UntilMade(attempt.Token);
            await enter(attempt.Token);
        }
        finally
        {
            var isWanted = !attempt.IsCancellationRequested;
            if (Attempt.Value == attempt)
                Attempt.Value = null;
            attempt.Cancel();
            if (isWanted && isOutside())
            {
                TellOfLostConnection();
                TryAgainLater(getVisit()).Detach(Failure);
            }
        }
    }

    private static bool MayComeBack() => Current.IsSignedIn && !App.Lifecycle.IsQuitting;

    private void TellOfLostConnection() => Offer("VYX2_NO_LINE_HEADER", "VYX2_NO_LINE_TEXT", "VYXMOBILE_INAPP_RETRY");

    private async Task TellOfLostConnectionLater(CancellationToken token)
    {
        await App.Loop.RealSeconds(SilentSeconds, token);

        // Over a slow line, the way back from the wardrobe takes longer, too. If it takes very long, only the room's server may be gone.
        var latest = App.Clock.RealTime + SecondsOnSlowLine;
        await App.Loop.Until(() => !PresenceConnection.Instance.Connected || App.Clock.RealTime >= latest, token);
        if (isOutside() && !ChoiceOfMachine.Instance.IsAsked)
            TellOfLostConnection();
    }

    private async Task TryAgainLater(CancellationToken token)
    {
        await App.Loop.RealSeconds(SecondsBetweenReturns, token);
        if (!IsUnderWay && isOutside() && MayComeBack())
            await Go(token);
    }

    private void Offer(string header, string body, string button)
    {
        if (!MayComeBack())
            return;

        var popup = GenericPopupBuilder.Create().WithHeader(header).WithBody(body, [Current.Profile?.Name]).WithAcceptButton(button, _ => GoAtOnce().Detach(Failure));
        if (Leave is not null)
            popup.WithDeclineButton("VYX2_INACTIVE_LEAVE", _ => Leave());
        Popup.Value.Open(popup.Build(), Front);
    }

    private async Task GoAtOnce()
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(DataModels.Get<UserSession>().CancellationToken, getVisit());
        var spinner = await ServiceLocator.GetInstance<IViewManager>().OpenSpinner(Front, wanted.Token);
        try
        {
            if (isOutside())
                await Go(wanted.Token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "VYX2_SOMETHINGWENTWRONG" });
            throw;
        }
        finally
        {
            spinner.OrNull()?.Close();
        }
    }
}
