/*
 * Guides the player onto a game's stage by two routes that meet in Enter. JoinGame gives up the
 * current game and then runs the connection and the scene change side by side. ReturnToGame
 * connects first and changes the scene only once a place is certain, so a failed attempt leaves
 * the old stage standing. Enter hands the service to the stage through TakePlace; on any other
 * outcome it disposes the service itself.
 */
using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Rooms;

namespace Vyx2.MiniGames;

/// <summary>Loads the stage of a game and connects to its server at the same time. Starts the game when both are ready.</summary>
public sealed class MiniGameManager : IMiniGameManager
{
    public Task JoinGame(MiniGameType type, CancellationToken ct) => JoinGame(type, null, ct);

    public async Task JoinGame(MiniGameType type, MatchMakerReservationResponse? roomReservation, CancellationToken ct)
    {
        // Asked before anything is given up, so a player who declines stays where he is.
        if (!await UnsavedWork.MayLeave())
            return;

        ChatRoomManager.Instance.BeginRequest();
        WayBack.GiveUp();
        App.Scenes.Find<MiniGameController>()?.LetGo();
        var service = MiniGameFactory.For(type).CreateService();
        // The connection starts while the arguments are evaluated, so it is already under way when
        // Enter loads the scene.
        await Enter(type, service, ConnectToServer(service, type, roomReservation, ct), ct);
    }

    public async Task ReturnToGame(MiniGameType type, CancellationToken ct)
    {
        var service = MiniGameFactory.For(type).CreateService();
        try
        {
            await ConnectToServer(service, type, null, ct);
            ct.ThrowIfCancellationRequested();
            // A refusal does not make Connect throw, so it is turned into the same exception as a
            // failed connection.
            if (service.WasRefused)
                throw new MiniGameConnectionException("The room has closed meanwhile");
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

        // The change of scene destroys the old stage and thereby cancels the token, so continue without it.
        WayBack.ClosePopup();
        await Enter(type, service, Task.CompletedTask, CancellationToken.None);
    }

    private static async Task Enter(MiniGameType type, MiniGameService service, Task server, CancellationToken ct)
    {
        // Remembered before the first wait. If the number differs when something fails, the player
        // has asked for another place meanwhile, and no popup may disturb him there.
        var number = ChatRoomManager.Instance.Requests;
        var scene = OpenScene(MiniGameFactory.For(type), ct);
        try
        {
            // Waits for both tasks even if one fails, so the service is not disposed while it is
            // still connecting.
            await Task.WhenAll(scene, server);
            var stage = await scene;
            // No popup here: a refusal has been handled by the service's subclass, and without a
            // living stage the player is elsewhere.
            if (service.WasRefused || !stage.IsAlive())
            {
                service.Dispose();
                return;
            }

            // Until TakePlace subscribes, no stage hears DisconnectFromServer, so a loss during
            // loading has to be noticed here.
            if (!service.IsInRoom)
                throw new MiniGameConnectionException("The connection was lost before the stage was ready");

            stage!.TakePlace(type, service);
            QuillfenFeatureUsageHandler.FeatureUsageStarted(
                nameof(QuillfenFeatureName.game), type.ToString(), nameof(QuillfenFeatureName.multiplayer), QuillfenFeatureUsageHandler.FullscreenTypeString);
        }
        catch (Exception e)
        {
            service.Dispose();
            if (ChatRoomManager.Instance.Requests != number)
                return;

            Report.Exception(e, $"Trying to join {type}");
            MiniGamePopups.OfferWayBack(nameof(MiniGameManager));
        }
    }

    /// <returns>The controller of the stage; null if the player has gone somewhere else meanwhile.</returns>
    private static async Task<MiniGameController?> OpenScene(MiniGameFactory factory, CancellationToken ct)
    {
        var scene = await Managers.SceneManager.LoadSceneFromCatalog(factory.SceneName, ct);
        // Another name means that a different scene was loaded instead, which counts as leaving
        // and not as an error.
        if (scene.SceneName != factory.SceneName)
            return null;

        return (scene.RelatedContext as MiniGameSceneContext)?.Controller
            ?? throw new NullReferenceException("Trying to join a scene without a valid MiniGameSceneContext");
    }

    private static async Task ConnectToServer(MiniGameService service, MiniGameType type, MatchMakerReservationResponse? reservation, CancellationToken ct)
    {
        reservation ??= await Services.MatchMakerService.GetReservationForAssetRoom(
            type.ToString().ToLowerInvariant(), "", await GameConfig.Instance.AssetManager!.GetRepository("Raw")!.GetBuildIdAsync(ct), ct);
        // A missing response, a code other than 200 and a response without connection details all
        // count as failure.
        if (reservation is not { ResponseCode: 200, ConnectionInfo: { } room })
            throw new MiniGameConnectionException($"Failed to reserve room for {type}: {reservation?.Error}");

        await service.Connect(room, ct);
    }
}
