using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.MiniGames;

/// <summary>Opens a stage while it takes a place in the game, and brings both together.</summary>
public sealed class MiniGameManager : IMiniGameManager
{
    public Task JoinGame(MiniGameType type, CancellationToken ct) => JoinGame(type, null, ct);

    public async Task JoinGame(MiniGameType type, MatchMakerReservationResponse? roomReservation, CancellationToken ct)
    {
        if (!await UGCEditor.MayLeave())
            return;

        App.Scenes.Find<MiniGameController>()?.LetGo();
        var service = MiniGameFactory.For(type).CreateService();
        await Enter(type, service, ConnectToServer(service, type, roomReservation, ct), ct);
    }

    public async Task ReturnToGame(MiniGameType type, CancellationToken ct)
    {
        var service = MiniGameFactory.For(type).CreateService();
        try
        {
            await ConnectToServer(service, type, null, ct);
            ct.ThrowIfCancellationRequested();
        }
        catch (MiniGameConnectionException e)
        {
            Log.Warning($"There is no way back to {type} yet: {e.Message}");
            service.Dispose();
            return;
        }
        catch (OperationCanceledException)
        {
            service.Dispose();
            throw;
        }

        // The old stage, and with it the token, ends with the change.
        WayBack.ClosePopup();
        await Enter(type, service, Task.CompletedTask, CancellationToken.None);
    }

    private static async Task Enter(MiniGameType type, MiniGameService service, Task server, CancellationToken ct)
    {
        var scene = OpenScene(MiniGameFactory.For(type), ct);
        try
        {
            await Task.WhenAll(scene, server);
            var stage = await scene;
            if (service.WasRefused || !stage.IsAlive())
            {
                service.Dispose();
                return;
            }

            if (!service.IsInRoom)
                throw new MiniGameConnectionException("The connection was lost before the stage was ready");

            stage!.TakePlace(type, service);
            QuillfenFeatureUsageHandler.FeatureUsageStarted(
                nameof(QuillfenFeatureName.game), type.ToString(), nameof(QuillfenFeatureName.multiplayer), QuillfenFeatureUsageHandler.FullscreenTypeString);
        }
        catch (Exception e)
        {
            Report.Exception(e, $"Trying to join {type}");
            service.Dispose();

            // Whoever has left the stage is back already.
            if (!scene.IsCompletedSuccessfully || (await scene).IsAlive())
                MiniGamePopups.OfferWayBack(nameof(MiniGameManager));
        }
    }

    /// <returns>Null where the player has gone elsewhere meanwhile.</returns>
    private static async Task<MiniGameController?> OpenScene(MiniGameFactory factory, CancellationToken ct)
    {
        var scene = await Managers.SceneManager.LoadSceneFromCatalog(factory.SceneName, ct);
        if (scene.SceneName != factory.SceneName)
            return null;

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
