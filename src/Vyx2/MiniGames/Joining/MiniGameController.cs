using Vyx2.Analytics;
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>Runs a stage.</summary>
public abstract class MiniGameController : ZephraBehaviour
{
    private MiniGameService? taken;

    /// <summary>Whether something of the game stands where the activity bar would be.</summary>
    public virtual bool NeedsPlaceOfActivityBar => false;

    /// <summary>Called when the player has his place. The connection may end at any moment from then on; he comes back on a new stage.</summary>
    public abstract void SetService(MiniGameService service);

    public abstract void ShowUsersChatMessage(ChatFeedUserMessage userMessage);

    /// <summary>Begins the game, and brings the player back whenever his line breaks.</summary>
    public void TakePlace(MiniGameType game, MiniGameService service)
    {
        taken = service;
        SetService(service);
        var wayBack = new WayBack(token => ServiceLocator.GetInstance<IMiniGameManager>().ReturnToGame(game, token), IsOutside, () => Lifetime)
        {
            Leave = () => EventBus.Instance.Publish(new GoToLastChatroomEvent(GetType().Name)),
        };
        service.DisconnectFromServer += _ => wayBack.OnLineEnded(service.WasSentAway, service.WasIdle);
    }

    /// <summary>Gives the place up, and with it the way back to it, before the player takes another one. Of two the server would end the older.</summary>
    public void LetGo()
    {
        WayBack.GiveUp();
        taken?.Disconnect();
        taken = null;
    }

    protected override void OnDestroyed() => QuillfenFeatureUsageHandler.FeatureUsageFinished(nameof(QuillfenFeatureName.game));

    private bool IsOutside() => this.IsAlive() && taken is { IsInRoom: false } && !ChatRoomManager.Instance.IsJoining && !Managers.SceneManager.IsChanging;
}
