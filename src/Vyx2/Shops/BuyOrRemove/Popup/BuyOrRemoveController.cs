using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Saves the creation that a hosted shop edits, once the player has bought or removed all items that he does not own.</summary>
public sealed class BuyOrRemoveController : Component, IShopPopupHandler
{
    private CancellationTokenSource? opening;

    [NotAuthored]
    public ShopPopupController? PopupController { get; set; }

    [Authored]
    private string TitleLocale { get; set; } = "VYX2_DRESSUP_UNOWNED_HEADER";

    private ShopAndUGCEditorBinderBase Binder => this.Get<ShopAndUGCEditorBinderBase>()!;

    public void StartBuyOrRemoveFlow() => Begin(Lifetime).Detach("It is not known what the player does not own");

    /// <summary>Whether the player owns all that the creation uses. If not, he is asked to buy or remove the rest, which then saves it.</summary>
    public async Task<bool> MaySave(CancellationToken token)
    {
        if (await FindMissing(token) is { Count: 0 })
            return true;

        GenericPopupBuilder.Create()
            .WithHeader(TitleLocale)
            .WithBody("VYX2_DRESSUP_UNOWNED_BODY")
            .WithAcceptButton("VYX2_UGC_VIEWNOW", _ => OpenPopup().Detach("The things that the player does not own were not listed"))
            .WithDeclineButton("VYX2_BACK")
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, Lifetime)
            .Detach("The player was not asked about the things that he does not own");
        return false;
    }

    protected override void OnRemoved() => opening?.Cancel();

    private Task<IReadOnlyList<VYXItemRelation>> FindMissing(CancellationToken token) => Belongings.FindMissing(Binder.GetThingsInUse(), token);

    private async Task Begin(CancellationToken token)
    {
        if (await MaySave(token))
            Binder.SaveUGC();
    }

    private async Task OpenPopup()
    {
        if (!this.IsAlive())
            return;

        opening?.Cancel();
        opening = new CancellationTokenSource();
        if (await PopupController!.ShowTemplatePopup<BuyOrRemovePopup>(BuyOrRemovePopup.Address, ShopPopupController.ShopPopupLayer.LayerBehind, opening.Token) is not { } popup)
            return;

        var missing = await FindMissing(opening.Token);
        var list = new BuyOrRemoveViewModel(
            removeItemsFromListWhenRemovedOrBought: true, destroyPopupWhenThereAreNoMoreItemsInTheList: true, "VYX2_SHOP_BUYORREMOVE", missing, dispatchEvents: true);
        popup.Destroyed += _ =>
        {
            if (list.Models is [] && this.IsAlive())
                SaveAtEndOfFrame().Detach("A creation was not saved");
        };
        popup.ViewModel = list;
    }

    /// <summary>Waits for the end of the frame, because the binder may learn of the last purchase later than the popup.</summary>
    private async Task SaveAtEndOfFrame()
    {
        await App.Loop.EndOfFrame(Lifetime);
        Binder.SaveUGC();
    }
}
