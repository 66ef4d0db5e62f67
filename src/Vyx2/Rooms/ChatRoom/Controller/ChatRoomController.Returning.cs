using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private const string Front = nameof(UIConfig.FixedLayers.Front);

    /// <summary>A short break of the line is over before it needs words.</summary>
    private const double SilentSeconds = 4;

    private const double SecondsBetweenReturns = 5;

    private readonly SinglePopup wayBackPopup = new();

    /// <summary>The way back that is under way; a new one takes its place.</summary>
    private CancellationTokenSource? returning;

    /// <summary>Whether the player is on his way back, and told himself if that takes long.</summary>
    public bool IsReturning => returning is not null;

    /// <summary>Enters the room again with a new reservation. Where that takes long or leads nowhere, the player is told that it is the line.</summary>
    public async Task ReturnToRoom(CancellationToken token)
    {
        returning?.Cancel();
        using var attempt = returning = CancellationTokenSource.CreateLinkedTokenSource(token);
        TellOfLineLater(attempt.Token).Detach("The player was not told of his line");
        try
        {
            await ChatRoomManager.Instance.ReRequestRoom(LastChatRoomRequest.Value, attempt.Token);
        }
        finally
        {
            var isWanted = !attempt.IsCancellationRequested;
            if (returning == attempt)
                returning = null;
            attempt.Cancel();
            if (isWanted && IsOutside())
            {
                TellOfLine();
                TryAgainLater(visit.Token).Detach("The player did not get back into his room");
            }
        }
    }

    private static bool MayComeBack() => DataModels.Get<UserSession>().IsLoggedIn() && !App.Lifecycle.IsQuitting;

    private bool IsOutside() => this.IsAlive() && Enabled && service is null && !ChatRoomManager.Instance.IsJoining;

    private void ReRequestTheRoom()
    {
        LeaveServer();

        // Whoever waits for the entry deals with its failure.
        if (!isEntering)
            ReturnToRoom(visit.Token).Detach("The room could not be entered again after the line was lost");
    }

    private void DisconnectFromServer(bool manualDisconnect)
    {
        if (manualDisconnect)
            return;

        if (isEntering)
        {
            LeaveServer();
            return;
        }

        var (wasSentAway, wasIdle) = (service is { WasSentAway: true }, service is { WasWarned: true });
        RoomLeft();
        if (wasSentAway && wasIdle)
            AskWhetherStillThere();
        else if (wasSentAway)
            AskWhereHePlays();
        else if (MayComeBack())
            ReturnToRoom(visit.Token).Detach("The player did not get back into his room");
    }

    private void AskWhetherStillThere() => OfferWayBack("VYX2_INACTIVE_HEADER", "VYX2_INACTIVE_TEXT", "VYX2_OK");

    private void AskWhereHePlays() => OfferWayBack("ZEP_LOGGED_IN_ELSEWHERE_TITLE", "ZEP_LOGGED_IN_ELSEWHERE", "VYX2_OK");

    private void TellOfLine() => OfferWayBack("VYX2_NO_LINE_HEADER", "VYX2_NO_LINE_TEXT", "VYXMOBILE_INAPP_RETRY");

    private async Task TellOfLineLater(CancellationToken token)
    {
        await App.Loop.RealSeconds(SilentSeconds, token);
        if (IsOutside())
            TellOfLine();
    }

    private async Task TryAgainLater(CancellationToken token)
    {
        await App.Loop.RealSeconds(SecondsBetweenReturns, token);
        if (returning is null && IsOutside() && MayComeBack())
            await ReturnToRoom(token);
    }

    private void OfferWayBack(string header, string body, string button)
    {
        if (!MayComeBack())
            return;

        wayBackPopup.Open(
            GenericPopupBuilder.Create()
                .WithHeader(header)
                .WithBody(body)
                .WithAcceptButton(button, _ => KickedPopupClicked().Detach("The player did not get back into his room"))
                .Build(),
            Front);
    }

    private async Task KickedPopupClicked()
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(DataModels.Get<UserSession>().CancellationToken, visit.Token);
        var spinner = await ServiceLocator.GetInstance<IViewManager>().OpenSpinner(Front, wanted.Token);
        try
        {
            if (service is not { Connected: true })
                await ReturnToRoom(wanted.Token);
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
