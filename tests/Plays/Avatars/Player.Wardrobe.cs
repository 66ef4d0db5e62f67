using Engine;
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Plays;

public sealed partial class Player
{
    public Player OpensTheWardrobe() => Clicks("Clothes shop").Sees("My things").Finds(() => Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>() != null);

    /// <summary>Clicks a tab or a mode of the wardrobe and waits until its shop is in its place.</summary>
    public Player OpensTheTab(string tab, string shop) => Clicks(tab).Finds(() =>
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>()?.GetShopConfig().Name == shop
        && WardrobeLayout.Find(WardrobeLayout.SlidingContainer).AnchoredPosition.X == 0);

    /// <summary>Clicks again where the cell was one of the former category, and went under his hand.</summary>
    public Player TriesOn(string category, string itemId) =>
        Clicks(category).Until(() => Outfit.Contains(itemId) || Clicks(itemId).Outfit.Contains(itemId) ? null : $"does not get {itemId} on");

    public Player Wears(string itemId) => Finds(() => VyxAvatarModel.Active!.GetAllItems().Exists(item => item.ItemId == itemId), $"that he wears {itemId}");

    public Player DoesNotWear(string itemId) => Finds(() => VyxAvatarModel.Active!.GetAllItems().TrueForAll(item => item.ItemId != itemId), $"that {itemId} is off");

    public Player ClicksHisAvatar() => Ask(() => SkeletalAvatarPreview.Instance!.GetAvatarScreenPosition().X) is var x ? ClicksAt(x, window.Height * 0.35f) : this;

    /// <summary>Both clicks reach the button itself, and never what lies behind one that has gone.</summary>
    public Player ClicksTwiceInOneFrame(string buttonName) => PointsAt(buttonName).Does(() =>
    {
        var button = App.Scenes.FindAll<ButtonUI>().Single(one => one.Name == buttonName).SceneObject;
        App.Events.Submit(button);
        App.Events.Submit(button);
        return Task.CompletedTask;
    });

    public Player HasCoins(int amount) => Finds(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft) == amount, $"{amount} coins");

    /// <summary>What the backend says that somebody wears.</summary>
    public string[] StoredOutfitOf(Player other)
    {
        var profileId = other.ProfileId;
        return WaitsFor(Ask(async () =>
        {
            var attributes = await new GetVYX2ProfileAttributesRequest(profileId).TrySend(default);
            var avatar = await AvatarModelHelper.LoadModelFromAvatarId(attributes!.AvatarId!, default);
            return avatar!.GetAllItems().Select(item => item.ItemId!).Order().ToArray();
        }));
    }
}
