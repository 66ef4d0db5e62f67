using System.Numerics;
using Engine;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.UI;

namespace Plays;

public sealed partial class Player
{
    /// <summary>What the avatar that he is dressing wears.</summary>
    public IReadOnlyList<string> Outfit => Ask(() => VyxAvatarModel.Active!.GetAllItems().Select(item => item.ItemId!).ToArray());

    /// <summary>Shows the creator's shop by itself, above whatever is on the screen.</summary>
    public Player OpensTheCreatorsShop() => Sees("Log in").Does(async () =>
    {
        var (shop, panel) = (Box(new Vector2(1f, 0f), new Vector2(1000f, 900f)), Box(new Vector2(0f, 1f), new Vector2(400f, 500f)));
        var controller = shop.SceneObject.AddComponent<AvatarCreatorShopController>();
        controller.SetColorPickerContainer(shop);
        controller.SetJokerPanelTransform(panel);
        new VyxAvatarModel().Activate();
        var view = await ServiceLocator.GetInstance<IViewManager>().OpenTemplateAsync<ShopBrowserView>("ShopControllerTemplate", shop, default);
        view!.ViewModel = ViewModelFactory.Create<ShopBrowserViewModel>()
            .WithContext(Managers.ShopConfigManager.GetShopConfig("avatar_customizer_config_girls"), [ItemTags.Girl], null, null);

        static RectTransform Box(Vector2 corner, Vector2 size)
        {
            var box = (RectTransform)new SceneObject("Box", rect: true) { Layer = LayerTable.UI }.Transform;
            box.SetParent(Managers.UIManager.GetLayer("Front"), keepWorldPlacement: false);
            (box.AnchorMin, box.AnchorMax, box.Pivot, box.SizeDelta, box.AnchoredPosition) = (corner, corner, corner, size, Vector2.Zero);
            return box;
        }
    });

    /// <summary>Signs in as a guest who has no avatar yet.</summary>
    public Player HasAWallet() => ExpectsErrors("attributesNotFound").Sees("Log in").Does(async () =>
    {
        var password = GuestPassword.Create();
        await Services.LoginService.CreateLoginAndProfileWithRecaptcha("Annika", isGuest: true, password, "en-GB", "").Send(default);
        await Controllers.Get<LoginController>().LoginWithUsernameAndPassword("GB|Annika", password);
    }).DoesNotSee("Log in").Waits(1);
}
