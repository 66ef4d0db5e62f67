/*
 * Connects a conversation page to the shop controller and to the item selection. The ShopId of the
 * view model decides which shop OpenShop shows, and the selected item decides which panels
 * ShowSelection makes visible. Selection is static state, so the page subscribes while it is
 * enabled and clears the selection each time it is enabled.
 */
using Engine.UI;
using Vyx2.Shops;

namespace Vyx2.Quests.Seasons;

/// <summary>A page of a conversation on which a character sells items.</summary>
public class ConversationShopView : ConversationPageView
{
    private bool isShopOpen;

    [Authored]
    private GenericShopController ShopController { get; set; } = null!;

    [Authored]
    private Transform JokerPanelContainer { get; set; } = null!;

    [Authored]
    private Transform ColorPickerContainer { get; set; } = null!;

    [Authored]
    private Button CloseJokerPanelButton { get; set; } = null!;

    /// <summary>Leaves the shop and continues the conversation, like an answer on other pages.</summary>
    [Authored]
    private Button LeaveButton { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        Bind(nameof(ViewModel.ShopId)).To(OpenShop);
        Bind(LeaveButton).To(ViewModel!.AcceptCommand);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Selection.SelectionUpdated += ShowSelection;
        CloseJokerPanelButton.Clicked.Add(ClearSelection);
        ClearSelection();
        // Sets the panels at once, even if clearing the selection raised no event because nothing
        // was selected.
        ShowSelection();
    }

    protected override void OnDisabled()
    {
        Selection.SelectionUpdated -= ShowSelection;
        CloseJokerPanelButton.Clicked.Remove(ClearSelection);
        base.OnDisabled();
    }

    private static void ClearSelection() => Selection.Item = null;

    private void OpenShop()
    {
        // The binding can run before the page has a shop; then nothing is opened and the
        // controller stays uninitialized.
        if (string.IsNullOrEmpty(ViewModel!.ShopId))
            return;

        // The controller is set up only before the first shop. A later ShopId only switches.
        if (!isShopOpen)
            ShopController.Initialize(shops: null, JokerPanelContainer, popupContainer: null, ColorPickerContainer);
        isShopOpen = true;
        ShopController.SwitchShop(ViewModel.ShopId.ToLowerInvariant(), useTween: false);
    }

    private void ShowSelection()
    {
        var isChosen = Selection.Item is not null;
        JokerPanelContainer.SceneObject.SetActive(isChosen);
        CloseJokerPanelButton.SceneObject.SetActive(isChosen);
        // The colour picker needs an item with at least one colour; a Colors.Count of 0 hides it.
        ColorPickerContainer.SceneObject.SetActive(Selection.Item is VYXItemRelation { Colors.Count: > 0 });
    }
}
