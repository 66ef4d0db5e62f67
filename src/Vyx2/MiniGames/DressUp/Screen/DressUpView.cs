using System.Numerics;
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The screen in front of the stage: instructions, the clothes to choose from, and the button for leaving.</summary>
public sealed class DressUpView : ViewModelView<DressUpViewModel>
{
    public const string SHOP_CONFIG_NAME_WORN = "dress_up_minigame_shop_config_worn_clothes";
    public const string SHOP_CONFIG_NAME_GAME = "dress_up_minigame_shop_config_game_clothes";

    /// <summary>A position outside the window. Shops are hidden there and not deactivated, so that they can go on loading.</summary>
    private static readonly Vector2 InvisibleShopPosition = new(6000f, 0f);

    private readonly CancellationTokenSource cts = new();
    private Vector2 visibleShopPosition;
    private ShopController? shopControllerWornClothes;
    private ShopController? shopControllerGameClothes;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    /// <summary>The container of both shops.</summary>
    [Authored]
    private RectTransform ShopContainer { get; set; } = null!;

    /// <summary>The frame around the shops, which is shown and hidden together with them.</summary>
    [Authored]
    private RectTransform ShopFrame { get; set; } = null!;

    [Authored]
    private DressUpShopToggleView Toggle { get; set; } = null!;

    [Authored]
    private TemplateLocalize GameText { get; set; } = null!;

    [Authored]
    private SceneObject GameTextGround { get; set; } = null!;

    [Authored]
    private DressUpGameEndView EndGameView { get; set; } = null!;

    [Authored]
    private DressUpCountdown Countdown { get; set; } = null!;

    protected override void OnStarted()
    {
        CloseButton.Clicked.Add(Exit);
        visibleShopPosition = ShopFrame.AnchoredPosition;
        ShopFrame.AnchoredPosition = InvisibleShopPosition;
        Toggle.WardrobeToggled += ShowOwnClothes;
        Toggle.ShopToggled += ShowGameClothes;
        base.OnStarted();
    }

    protected override void OnViewModelSet() => Prepare(ViewModel!).Detach("The contest has no clothes to choose from");

    protected override void OnRemoved()
    {
        CloseButton.OrNull()?.Clicked.Remove(Exit);
        shopControllerWornClothes?.OnItemRendererClicked -= OnItemClicked;
        shopControllerGameClothes?.OnItemRendererClicked -= OnItemClicked;
        Toggle.WardrobeToggled -= ShowOwnClothes;
        Toggle.ShopToggled -= ShowGameClothes;
        cts.Cancel();
        cts.Dispose();
        base.OnRemoved();
    }

    private async Task Prepare(DressUpViewModel model)
    {
        Bind(nameof(model.LocaleProperties)).To(UpdateGameText);
        Bind(nameof(model.CountdownEnd)).To(() => Countdown.Show(model.CountdownEnd));
        EndGameView.SetDressUpController(model.Controller!);
        var token = cts.Token;
        shopControllerWornClothes = await ShopUtility.OpenShop(SHOP_CONFIG_NAME_WORN, ShopContainer, isGenderSpecific: false, token);
        shopControllerGameClothes = await ShopUtility.OpenShop(SHOP_CONFIG_NAME_GAME, ShopContainer, isGenderSpecific: false, token);
        token.ThrowIfCancellationRequested();
        ShowGameClothes();
        shopControllerWornClothes.OnItemRendererClicked += OnItemClicked;
        shopControllerGameClothes.OnItemRendererClicked += OnItemClicked;
        Bind(nameof(model.ClothesMenuVisible)).To(PlaceMenu);
        Bind(nameof(model.WardrobeItems)).To(OnWardrobeChanged);
    }

    private void UpdateGameText()
    {
        var text = ViewModel!.LocaleProperties;
        GameTextGround.SetActive(!string.IsNullOrEmpty(text.Locale));
        text.Show(GameText);
    }

    private void PlaceMenu()
    {
        var isVisible = ViewModel!.ClothesMenuVisible;
        ShopFrame.AnchoredPosition = isVisible ? visibleShopPosition : InvisibleShopPosition;
        Toggle.SceneObject.SetActive(isVisible);
    }

    private void OnWardrobeChanged()
    {
        WornClothesDataProvider.SetCollection(ViewModel!.WardrobeItems ?? [], ClothesCollectionType.GameClothes);
        Toggle.Reset();
        shopControllerWornClothes!.SelectFirstCategory();
        shopControllerGameClothes!.SelectFirstCategory();
    }

    private void ShowOwnClothes() => ShowClothes(isOwn: true);

    private void ShowGameClothes() => ShowClothes(isOwn: false);

    private void ShowClothes(bool isOwn)
    {
        shopControllerWornClothes?.SceneObject.SetActive(isOwn);
        shopControllerGameClothes?.SceneObject.SetActive(!isOwn);
    }

    private void OnItemClicked(ShopItemRendererEvent e)
    {
        if (e.ItemRenderer.Model is not VyxAvatarItemRelation item || ViewModel?.MyAvatarModel is not { } avatar)
            return;

        if (!item.IsUsed)
            avatar.AddItem(item);
        else if (!item.AvatarMustWearThisType)
            avatar.RemoveItem(item);

        // Ignore the second half of a double click, because it would do the opposite.
        App.Events.Renew(e.ItemRenderer.SceneObject);
    }

    private void Exit()
    {
        Close();
        new RoomJoiner().Return().Detach("Failed to request last chatroom: " + LastChatRoomRequest.Value?.ResourceName);
    }
}
