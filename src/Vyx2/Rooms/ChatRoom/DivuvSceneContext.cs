using Vyx2.Account;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// The scene that loads after signing in. It loads the data that the game needs, retrying until that succeeds, and then sends the player into his
/// first room or back to work that he had not saved.
/// </summary>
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
        // Waits one frame, so that everyone who listens for the player's arrival is called first.
        await App.Loop.NextFrame(token);
        using var stay = CancellationTokenSource.CreateLinkedTokenSource(token, DataModels.Get<UserSession>().CancellationToken);
        await CrucialStuff(stay.Token);
        stay.Token.ThrowIfCancellationRequested();
        EventBus.Instance.Publish(new GameProgressEvent(15));
        EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND_SESSION_START));
        if (UGCManager.Instance.TryResumeUnsavedWork())
            SomebodyElseButton.ExplainResumedWork(DataModels.Get<UserSession>().CancellationToken).Detach("Nobody was told whose work this is");
        else
            new RoomJoiner().Join();
    }

    private static async Task CrucialStuff(CancellationToken token)
    {
        RemoteConfigManager.Instance.Resume();
        while (true)
        {
            var progress = 10;
            try
            {
                Managers.ConfigController.SetValue("vip_package_switch", DataModels.Get<RemoteConfigData>().ShowVipTab);
                await new InitializeAttributesSequence().Run(token);
                EventBus.Instance.Publish(new GameProgressEvent(++progress));
                await WorldMapLoader.LoadConfig(token);
                EventBus.Instance.Publish(new GameProgressEvent(++progress));
                ShopItemRendererProvider.LoadInstance();
                RecentItemsManager.Load();
                return;
            }
            catch (OperationCanceledException)
            {
                Log.Warning("Divuv game initialization sequence was canceled prematurely");
                throw;
            }
            catch (Exception e)
            {
                Report.Exception(e, $"Divuv game initialization at {progress}");
                await App.Loop.Seconds(SecondsBetweenAttempts, token);
            }
        }
    }
}
