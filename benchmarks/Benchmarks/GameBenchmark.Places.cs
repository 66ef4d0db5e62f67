/*
 * Holds the steps that take the player to a home, an art book or a mini game and back. Each starts
 * an asynchronous request and then calls Play, which steps the game until the request is done and
 * the place is really there. Blocking on the request instead would stop the loop that the game
 * runs on.
 */
using Vyx2.Creations;
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Shops;

namespace Benchmarks;

/// <summary>The ways into a home, an editor and a game, and back.</summary>
internal abstract partial class GameBenchmark
{
    protected static string OwnId => DataModels.Get<UserSession>().Profile!.Id!;

    /// <summary>
    /// IsInRoom comes first because it makes sure that there is a current room to ask for its mode.
    /// </summary>
    protected static bool IsInHome => IsInRoom && CurrentMultiplayerChatRoom.Value!.CurrentLoadMode == LoadMode.UGC;

    /// <summary>Gives the player a home with all the furniture that he has.</summary>
    protected void Furnish()
    {
        var furnishing = FurnishHome(default);
        Play(() => furnishing.IsCompleted);
        // The task has ended by now, so this doesn't wait; it rethrows the exception if furnishing
        // failed.
        furnishing.GetAwaiter().GetResult();
    }

    protected void EnterHome()
    {
        GoToDefaultMyHome.Execute(OwnId);
        Play(() => IsInHome);
    }

    protected void OpenPage()
    {
        UGCManager.Instance.CreateNew(UGCTypeStrings.ArtBooks);
        Play(() => ArtBookEditor.Instance?.BackgroundElement is not null);
    }

    /// <returns>The seconds from a reserved place until the player stands on the stage.</returns>
    protected double Join(MiniGameType game, Func<bool> isThere)
    {
        // The place is reserved before the stopwatch starts, so that finding one isn't counted.
        var reserving = Services.MatchMakerService.GetReservationForAssetRoom(game.ToString().ToLowerInvariant(), "", "1", CancellationToken.None);
        Play(() => reserving.IsCompleted);
        return Stopwatches.Time(() =>
        {
            var joining = ServiceLocator.GetInstance<IMiniGameManager>().JoinGame(game, reserving.Result, CancellationToken.None);
            // A finished request isn't enough: the caller's condition must hold as well before the
            // time is taken.
            Play(() => joining.IsCompleted && isThere());
        }) / 1000;
    }

    /// <summary>Leaves an editor or a game for the last room.</summary>
    protected void Return()
    {
        var returning = new RoomJoiner().Return();
        Play(() => returning.IsCompleted && IsInRoom);
    }

    private static async Task FurnishHome(CancellationToken token)
    {
        // Changes to the home scene first, since the viewer and the editor come from its context,
        // and loads the template before any prop is added.
        var arrival = await Managers.SceneManager.ChangeTo(MyHomeManager.MyHomeSceneName, token);
        var context = (ChatRoomSceneContext)arrival.RelatedContext!;
        await ((MyHomeViewer)context.RoomViewer!).LoadTemplate("home_cosy", token);
        var editor = (MyHomeEditor)context.Editor!;
        editor.InitializeManipulator();
        var things = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(OwnId, [ItemTags.Home], null, token);
        // Props are added one at a time. Where AddProp returns null, the item is passed over.
        foreach (var thing in things.OfType<VYXItemRelation>())
            (await editor.AddProp(thing.Asset!, token))?.SetItemRelation(thing);
        await editor.Save("Full house", "Public", token);
    }
}
