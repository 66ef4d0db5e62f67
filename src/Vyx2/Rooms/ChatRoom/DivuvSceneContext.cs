using Vyx2.Account;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The beginning of the scene that shows the rooms. Gets what the game needs of the player, until it has it.</summary>
public sealed class DivuvSceneContext : SceneContextBase
{
    private const double SecondsBetweenAttempts = 1;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        Begin(Lifetime).Detach("The player could not begin");
    }

    private static async Task Begin(CancellationToken token)
    {
        // First everyone hears that the player has arrived.
        await App.Loop.NextFrame(token);
        using var stay = CancellationTokenSource.CreateLinkedTokenSource(token, DataModels.Get<UserSession>().CancellationToken);
        await CrucialStuff(stay.Token);
        stay.Token.ThrowIfCancellationRequested();
        EventBus.Instance.Publish(new GameProgressEvent(15));
        EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND_SESSION_START));
        App.Lifecycle.MarkReady();
    }

    private static async Task CrucialStuff(CancellationToken token)
    {
        RemoteConfigManager.Instance.Resume();
        while (true)
        {
            try
            {
                Managers.ConfigController.SetValue("vip_package_switch", DataModels.Get<RemoteConfigData>().ShowVipTab);
                await new InitializeAttributesSequence().Run(token);
                EventBus.Instance.Publish(new GameProgressEvent(11));
                return;
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                ServiceLocator.GetInstance<ILogIt>().LogException(e, "Divuv game initialization at 10");
                await App.Loop.Seconds(SecondsBetweenAttempts, token);
            }
        }
    }
}
