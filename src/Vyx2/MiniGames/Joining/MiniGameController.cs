using Vyx2.Analytics;
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The base class for the controllers of the games' stages.</summary>
public abstract class MiniGameController : ZephraBehaviour
{
    private MiniGameService? taken;

    /// <summary>Whether the game currently shows something in the place of the activity bar.</summary>
    public virtual bool NeedsPlaceOfActivityBar => false;

    /// <summary>Whether the player has to answer in time. Clicks on others then open no profile, which would lie over the question.</summary>
    public virtual bool IsAsking => false;

    /// <summary>Called when the player has joined. The connection can end at any time; if he returns, he gets a new stage.</summary>
    public abstract void SetService(MiniGameService service);

    public abstract void ShowUsersChatMessage(ChatFeedUserMessage userMessage);

    /// <summary>Starts the game on this stage, and reconnects the player if the connection is lost.</summary>
    public void TakePlace(MiniGameType game, MiniGameService service)
    {
        taken = service;
        SetService(service);
        var wayBack = new WayBack(token => ServiceLocator.GetInstance<IMiniGameManager>().ReturnToGame(game, token), IsOutside, () => Lifetime)
        {
            Leave = () => EventBus.Instance.Publish(new GoToLastChatroomEvent(GetType().Name)),
        };
        service.DisconnectFromServer += _ => wayBack.OnConnectionEnded(service.WasSentAway, service.WasIdle);
    }

    /// <summary>Leaves the game for good. Required before joining another one, because the server ends the older of two connections.</summary>
    public void LetGo()
    {
        WayBack.GiveUp();
        taken?.Disconnect();
        taken = null;
    }

    protected override void OnDestroyed() => QuillfenFeatureUsageHandler.FeatureUsageFinished(nameof(QuillfenFeatureName.game));

    private bool IsOutside() => this.IsAlive() && taken is { IsInRoom: false } && !ChatRoomManager.Instance.IsJoining && !Managers.SceneManager.IsChanging;
}
