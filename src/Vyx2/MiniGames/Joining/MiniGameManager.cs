using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.MiniGames;

/// <summary>Opens a stage while it takes a place in the game, and brings both together.</summary>
public sealed class MiniGameManager(ILogIt logger) : IMiniGameManager
{
    public Task JoinGame(MiniGameType type, CancellationToken ct) => JoinGame(type, null, ct);

    public async Task JoinGame(MiniGameType type, MatchMakerReservationResponse? roomReservation, CancellationToken ct)
    {
        var factory = MiniGameFactory.For(type);
        var service = factory.CreateService();
        try
        {
            var (scene, server) = (OpenScene(factory, ct), ConnectToServer(service, type, roomReservation, ct));
            await Task.WhenAll(scene, server);
            if (service.WasRefused)
            {
                service.Dispose();
                return;
            }

            if (!service.IsInRoom)
                throw new MiniGameConnectionException("The connection was lost before the stage was ready");

            (await scene).SetService(service);
            QuillfenFeatureUsageHandler.FeatureUsageStarted(
                nameof(QuillfenFeatureName.game), type.ToString(), nameof(QuillfenFeatureName.multiplayer), QuillfenFeatureUsageHandler.FullscreenTypeString);
        }
        catch (Exception e)
        {
            logger.LogException(e, $"Trying to join {type} | {(roomReservation is null ? "without" : "with")} reservation");
            MiniGamePopups.OfferWayBack(nameof(MiniGameManager));
            service.Dispose();
        }
    }

    private static async Task<MiniGameController> OpenScene(MiniGameFactory factory, CancellationToken ct)
    {
        var scene = await Managers.SceneManager.LoadSceneFromCatalog(factory.SceneName, ct);
        return (scene.RelatedContext as MiniGameSceneContext)?.Controller
            ?? throw new NullReferenceException("Trying to join a scene without a valid MiniGameSceneContext");
    }

    private static async Task ConnectToServer(MiniGameService service, MiniGameType type, MatchMakerReservationResponse? reservation, CancellationToken ct)
    {
        reservation ??= await Services.MatchMakerService.GetReservationForAssetRoom(
            type.ToString().ToLowerInvariant(), "", await GameConfig.Instance.AssetManager!.GetRepository("Raw")!.GetBuildIdAsync(ct), ct);
        if (reservation is not { ResponseCode: 200, ConnectionInfo: { } room })
            throw new MiniGameConnectionException($"Failed to reserve room for {type}: {reservation?.Error}");

        await service.Connect(room, ct);
    }
}
