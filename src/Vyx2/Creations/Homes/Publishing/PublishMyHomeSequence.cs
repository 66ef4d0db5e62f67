using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Saves a home and brings the player into it. It can run once; disposing it closes whatever is still open.</summary>
public sealed class PublishMyHomeSequence(MyHomeEditor editor) : IDisposable
{
    private const string ContainerLayout = "publish_ugc_container_myhome";
    private const string PopupContainer = "d4c56272-e612-4505-8a93-6880397be758";
    private const string BackLayer = nameof(UIConfig.FixedLayers.Back);

    private readonly MyHomeUnownedItemsSelectorController unownedItemsSelectorController = new();
    private UILoadable? layout;
    private UILoadable? spinner;
    private PublishUgcPopupTitleOnly? publishPopup;

    /// <summary>Returns false if the player has cancelled, or has left the home before he could enter it again.</summary>
    public async Task<bool> Run(CancellationToken token)
    {
        if (await LeavesAnythingUnowned(token))
            return false;

        editor.Deselect();
        layout = await Managers.UIManager.OpenByResourceId<UILoadable>(null, ContainerLayout, BackLayer).WaitUntilLoaded(token);
        publishPopup = await LoadPublishPopup(token);
        UIUtility.MoveUiIntoContainer(layout.GetComponentById(PopupContainer), publishPopup);

        var answer = await publishPopup.WaitForAnswer(token);
        UIUtility.Close(ref publishPopup);
        UIUtility.Close(ref layout);

        // Furniture that was still loading at the first question has come since.
        if (answer is not var (title, privacy) || await LeavesAnythingUnowned(token))
            return false;

        spinner = Managers.UIManager.OpenByResourceId<UILoadable>(null, "spinner_fullscreen", BackLayer);

        // Each save calls the guests in anew, so a home that is stored already is not saved again.
        if (!editor.IsSavedAs(title))
            UgcPublishedEvent.OnUgcPublished(await editor.Save(title, privacy, token));
        foreach (var step in (IntroQuestId[])[IntroQuestId.intro_quest_2022_myhome_10_HomeDecorationDone, IntroQuestId.intro_quest_2022_myhome_11_HomePublishDone])
            await IntroQuest.TryComplete(CancellationToken.None, step);
        token.ThrowIfCancellationRequested();
        var request = await MyHomeManager.Instance.Renew(editor.WayIn, token);

        // The player may have left the home meanwhile.
        if (!editor.IsAlive())
            return false;

        if (!await ChatRoomManager.Instance.RequestRoom(request, token, forceConnect: true))
            Log.Warning("The home was saved, but not entered.");
        UIUtility.Close(ref spinner);
        return true;
    }

    public void Dispose()
    {
        UIUtility.Close(ref publishPopup);
        UIUtility.Close(ref spinner);
        UIUtility.Close(ref layout);
    }

    private static void SetMyHomeEditorButtonsEnabled(bool isEnabled)
    {
        CurrentMyHomeEditor.EditorUi?.SetButtonsActive(isEnabled);
        EventBus.Instance.Publish(new ShopUIEvent(isEnabled ? ShopUIEvent.EventType.Show : ShopUIEvent.EventType.Hide));
    }

    private async Task<PublishUgcPopupTitleOnly> LoadPublishPopup(CancellationToken token)
    {
        var parameters = PublishUgcPopupTitleOnly.CreateParameters(new("VYX2_MYHOME_PUBLISH", "VYX2_MYHOME_PUBLISH_NAME", editor.Title));
        var popup = await Managers.UIManager.Open<PublishUgcPopupTitleOnly>(BackLayer, parameters: parameters).WaitUntilLoaded(token);
        popup.TitleTyped += title =>
        {
            editor.KeepTitle(title);
            ShowWhoReadsTheName(popup);
        };
        ShowWhoReadsTheName(popup);
        popup.Listen<StandingEvent>(_ => ShowWhoReadsTheName(popup));
        return popup;
    }

    /// <summary>Everybody may come into a home, but who may not write to others keeps its name for himself. During a mute that is only a new one.</summary>
    private void ShowWhoReadsTheName(PublishUgcPopupTitleOnly popup) =>
        popup.Part("only-you-read-it").Visible = !AccountGate.IsOpen(Wish.Comment) && (editor.HasNewTitle || AccountGate.StandingFor(Wish.Comment) != Standing.Muted);

    private async Task<bool> LeavesAnythingUnowned(CancellationToken token) =>
        await unownedItemsSelectorController.IsAnythingMissing(token) && await PromptAboutUnownedItems(token);

    /// <summary>Offers the player to buy or remove the items that he does not own. Returns true if some remain and prevent saving.</summary>
    private async Task<bool> PromptAboutUnownedItems(CancellationToken token)
    {
        var question = GenericPopupBuilder.Create().WithHeader("VYX2_MYHOME_UNOWNED").WithBody("VYX2_DRESSUP_UNOWNED_BODY");
        if (await question.Ask("VYX2_UGC_VIEWNOW", "VYX2_BACK", token) != true)
            return true;

        editor.Deselect();
        bool? stillHasUnowned = null;
        if (!unownedItemsSelectorController.Show(hasUnowned => stillHasUnowned = hasUnowned))
            return true;

        SetMyHomeEditorButtonsEnabled(false);
        try
        {
            await App.Loop.Until(() => stillHasUnowned is not null, token);
        }
        finally
        {
            SetMyHomeEditorButtonsEnabled(true);
        }

        return stillHasUnowned != false;
    }
}
