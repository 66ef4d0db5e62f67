using Vyx2.Creations;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The shop of the movie studio. It is closed at first, and marks the items that the current clip shows.</summary>
public sealed class MovieShopController : ArtbookShopController
{
    protected override string ShopConfigName => "movie_studio_shop_config";

    protected override string FullPopupHeader => "VYX2_MOVIES_NOMORESPACE_HEADER";

    protected override string FullPopupBody => "VYX2_MOVIES_NOMORESPACE";

    /// <summary>Marks the items of the new clip. The old marks are removed first, since the new clip may not mention those items.</summary>
    public void OnSelectedClipChanged(SelectedClipChangedPayload payload)
    {
        if (payload.OldClip is { } oldClip)
            UpdateItemRendererStatesForItemsInClip(oldClip, isShown: false);
        UpdateItemRendererStatesForItemsInClip(payload.NewClip, isShown: true);
    }

    protected override async Task<ShopController> LoadShop(CancellationToken token)
    {
        var shop = await ShopUtility.OpenShop(ShopConfigName, ContainerID, isGenderSpecific: false, token, beginLoadImmediately: false);
        shop.OnShopInitialized += OnShopInitialized;
        return shop;
    }

    protected override void CreateShopTweener()
    {
        base.CreateShopTweener();
        ShopTweener!.CloseInstantly();
    }

    protected override void OnDestroyed()
    {
        ShopController.OrNull()?.OnShopInitialized -= OnShopInitialized;
        base.OnDestroyed();
    }

    /// <summary>Clears the selected tab, unless the player has already opened the shop by clicking one.</summary>
    private void OnShopInitialized()
    {
        if (ShopTweener is not { IsOpen: true })
            ShopController?.SelectedCategoryModel?.Selected = false;
    }

    private void UpdateItemRendererStatesForItemsInClip(MovieClip clip, bool isShown)
    {
        var editor = (MovieEditor)ArtBookEditor;
        foreach (var track in clip.Model.Tracks)
        {
            if (track is VisibilityTrackModel visibility && editor.FindElement(track.ElementId)?.GetModel()?.Model is IUsableItem item)
                item.IsUsed = isShown && visibility.Value;
        }
    }
}
