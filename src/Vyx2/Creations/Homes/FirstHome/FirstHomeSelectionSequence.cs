/*
 * Takes a player from having no home to an open editor. Run first looks for a home that his
 * profile lacks, then asks for a style and hands its template to MoveIn, which changes the scene,
 * loads the template, offers the furniture, saves and switches to edit mode. One token source,
 * linked to the session, covers a run, and a further Run or Dispose cancels it. MoveIn opens the
 * spinner, but Run closes it, however MoveIn ends.
 */
using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets a player move into his first home: he chooses a style and his first furniture, and then begins to arrange it.</summary>
public sealed class FirstHomeSelectionSequence : IDisposable
{
    private const string BackLayer = nameof(UIConfig.FixedLayers.Back);
    private const int None = -1;

    private CancellationTokenSource? cts;
    private UILoadable? spinner;

    /// <summary>Ends when the new home is open for furnishing, or when the player has cancelled. After a failure he is back in his room.</summary>
    public async Task Run()
    {
        cts?.Cancel();
        cts = CancellationTokenSource.CreateLinkedTokenSource(DataModels.Get<UserSession>().CancellationToken);
        var token = cts.Token;

        // No room that he chose before takes him away while he looks at the houses.
        ChatRoomManager.Instance.BeginRequest();
        await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_myhome_2_OpenMyHome);
        try
        {
            // FindForgottenHome has already sent the player to the home when it returns true, so
            // there is no style left to choose.
            if (await FindForgottenHome(token))
                return;
        }
        catch (ServiceException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
            return;
        }

        // Only -1 ends the run here. Style 0 passes the pattern and picks the first entry of
        // MyHomeTemplates.
        if (await HomeSelectionController.PromptForTemplate(token) is not (not None and var style))
            return;

        try
        {
            await MoveIn(ConfigProvider.Instance.MyHomeConfig.MyHomeTemplates[style], token);
        }
        catch (Exception e) when (e is not OperationCanceledException || !token.IsCancellationRequested)
        {
            // Cancelling this run skips this block, as there is nothing to report. A cancellation
            // that comes from elsewhere while the token is still live counts as a failure.
            CloseSpinner();
            await new RoomJoiner().Return();
            GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "VYX2_FIRST_HOME_FAILED", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
            throw;
        }
        finally
        {
            CloseSpinner();
        }
    }

    public void Dispose()
    {
        // Disposing alone would not signal the token, so a run that is still waiting has to be
        // cancelled first.
        cts?.Cancel();
        cts?.Dispose();
        cts = null;
    }

    /// <summary>Finds a home that is missing in the player's profile because the connection was lost while it was created.</summary>
    private static async Task<bool> FindForgottenHome(CancellationToken token)
    {
        // One entry is enough, because only the first id is used. An empty list or an entry
        // without an id means that there is no such home.
        if (await UgcManager.GetUserUgcList(UgcManager.UGCTypeMyHome, "", pageSize: 1, token) is not { Entries: [{ Id: { } id }, ..] })
            return false;

        // The profile must be saved before the visit, since GoToDefaultMyHome asks the backend for
        // the profile's default home. Execute does not wait, so this method returns while the
        // visit is still under way.
        await MyProfile.Instance.SaveChange(former: null, id, (mine, home) => mine.SetDefaultMyHome(home), token);
        GoToDefaultMyHome.Execute(DataModels.Get<UserSession>().Profile!.Id!);
        return true;
    }

    private static void Publish(VYX2ScreenEventType type) => EventBus.Instance.Publish(new VYX2ScreenEvent(type));

    private static async Task<ChatRoomSceneContext> ChangeSceneToMyHome(CancellationToken token) =>
        (await Managers.SceneManager.ChangeTo(new SceneContextData(MyHomeManager.MyHomeSceneName), token)).RelatedContext as ChatRoomSceneContext
        ?? throw new InvalidOperationException("The scene of homes did not load.");

    private static async Task OpenFurnitureSelection(CancellationToken token)
    {
        var screen = (FurnitureSelectionController)Managers.UIManager.OpenByIdAndType(FurnitureSelectionController.LoadableId, typeof(FurnitureSelectionController), BackLayer);
        // Waiting for success alone would never end after a failed load.
        await App.Loop.Until(() => screen.IsLoaded() || screen.IsFailed(), token);
        if (screen.IsFailed())
        {
            // Returning instead of throwing lets MoveIn go on, so the home is still saved and
            // opened without this step.
            Report.Error("[FirstHomeSelectionSequence] Furniture Selection failed to open controller");
            return;
        }

        var isDone = false;
        // The screen raises OnDone only after a purchase, so the wait below ends with that or with
        // cancellation.
        screen.OnDone += () => isDone = true;
        var container = screen.Part(FurnitureSelectionController.ShopContainerId).RectTransform;
        var shop = ShopController.Open(ShopUtility.FindConfig(FurnitureSelectionController.ShopConfigName), container, [], beginLoadImmediately: true);
        try
        {
            await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2022_myhome_5_ChooseFurniture);
            await App.Loop.Until(() => isDone, token);
        }
        finally
        {
            screen.OrNull()?.Close();
            shop.OrNull()?.Close();
        }
    }

    private async Task MoveIn(string template, CancellationToken token)
    {
        // Choosing a style takes time. A new request makes a visit begun meanwhile by
        // GoToDefaultMyHome see that its number is outdated, and give up.
        ChatRoomManager.Instance.BeginRequest();
        CurrentMyHomeProfile.Value = DataModels.Get<UserSession>().Profile;
        Publish(VYX2ScreenEventType.SHOW_SPLASH_SCREEN);
        var scene = await ChangeSceneToMyHome(token);
        await ((MyHomeViewer)scene.RoomViewer!).LoadTemplate(template, token);
        MyHomeModeController.SetMainUIVisible(false);
        Publish(VYX2ScreenEventType.HIDE_SPLASH_SCREEN);

        if (!await FurnitureSelectionController.HasTakenFurniture(token))
            await OpenFurnitureSelection(token);
        spinner = Managers.UIManager.OpenByResourceId<UILoadable>(null, "spinner_fullscreen", BackLayer);
        // The home is saved before edit mode begins. If saving throws, the mode is not switched
        // and Run brings the player back to his room.
        await ((MyHomeEditor)scene.Editor!).Save("", PrivacyStatusStrings.Public, token);
        scene.Get<MyHomeModeController>()!.SwitchMode(MyHomeModeController.ModeType.edit);
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyVisitMyHome));
    }

    private void CloseSpinner() => UIUtility.Close(ref spinner);
}
