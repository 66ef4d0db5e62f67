using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>The shop in which a new player dresses his avatar. It shows the items for one gender.</summary>
internal sealed class AvatarCreationShop(IViewManager viewManager)
{
    private readonly SimpleLock setup = new();

    private ShopBrowserView? view;
    private string? shownGender;

    /// <summary>Removes items from the basket that the avatar no longer wears, and closes the panel of the last item.</summary>
    public static void CleanupShopRelated()
    {
        RemoveItemsFromBasketWhichAreNotEquipped.Execute();
        FavoritesController.CleanUp();
        CloseJokerPanel.Dispatch();
    }

    /// <summary>Gives false if the shop cannot be opened. Calls run one after another, so the gender of the last one is shown.</summary>
    public async Task<bool> Show(string gender, Transform? container, AvatarController? avatarController, CancellationToken token)
    {
        var name = gender == AvatarContentConstants.GenderBoy ? "avatar_customizer_config_boys" : "avatar_customizer_config_girls";
        var config = Managers.ShopConfigManager.GetShopConfig(name);
        if (!ShopConfig.ShopConfigValidation(config))
        {
            Report.Error($"The new avatar has nothing to wear: the shop configuration {name} is not valid");
            return false;
        }

        CleanupShopRelated();
        using var turn = await setup.Hold(token);
        view ??= await viewManager.OpenTemplateAsync<ShopBrowserView>("ShopControllerTemplate", container, token);
        if (view is null)
            return false;

        if (gender == shownGender)
            view.ViewModel?.UpdateCameraFocus();
        else
            view.ViewModel = ViewModelFactory.Create<ShopBrowserViewModel>().WithContext(config, [AvatarGender.ToShopTag(gender)], null, avatarController);
        shownGender = gender;
        return true;
    }
}
