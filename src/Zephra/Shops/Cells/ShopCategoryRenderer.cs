/*
 * Draws one shop tab and passes on its clicks. SetupComponents must run first, since it finds the
 * parts that the other methods use. RenderModel then sets the selection highlight and loads the
 * icon, and ShowIcon displays the sprite once the load completes. The cell owns its asset loader:
 * ReleaseIcon disposes of it before another load starts and when the cell is reset.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Draws a shop's tab with its icon.</summary>
public class ShopCategoryRenderer : ItemListRendererClickable
{
    private ZephraImage icon = null!;
    private ImageUI selectedGraphic = null!;
    private AspectFitter fitter = null!;
    private IAssetLoader<Sprite>? assetLoader;

    protected virtual string ButtonId => "865610f9-30f9-469d-ade8-13400461b79d";

    protected virtual string SelectedGraphicId => "1170a3ab-d064-4093-bb7f-b209aae9636d";

    protected virtual bool AnnouncesClicks => true;

    private ShopCategoryModel? Category => Model as ShopCategoryModel;

    public override string GetResourceId() => "shop_tag_item_renderer";

    public Button? GetButton() => Button;

    public bool IsSelected() => Category is { Selected: true };

    public string GetTagCategory() => Category?.Category.Text ?? "";

    /// <summary>
    /// Joins the tag ids with commas, so "a" and "b" give "a,b"; without a category or with
    /// settings of another type the result is empty.
    /// </summary>
    public string GetCategoryId() => string.Join(',', (Category?.Category.Settings as TagProviderSettings)?.TagIds ?? []);

    public override void RenderModel()
    {
        if (Category is not { } model)
            return;

        selectedGraphic.SceneObject.SetActive(model.Selected);
        var key = model.Category.IconKey();
        // Keeps only a finished load of the same key, so a render that changes just the selection
        // does not reload the icon. A load that is still running or has failed is released and
        // started again.
        if (assetLoader?.Key == key && assetLoader.Status == AssetLoaderStatus.Succeeded)
            return;

        ReleaseIcon();
        assetLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(key);
        assetLoader.Completed += (IAssetLoader<Sprite> loader) => ShowIcon(loader.Result);
    }

    public override void Reset()
    {
        ReleaseIcon();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        var button = Part<ButtonUI>(ButtonId);
        (Button, icon) = (button.Button, button.Background.Image);
        selectedGraphic = Part<ImageUI>(SelectedGraphicId);
        icon.TakesHits = true;
        fitter = icon.SceneObject.AddComponent<AspectFitter>();
        fitter.Mode = AspectMode.FitInParent;
        ShowIcon(null);
        base.SetupComponents();
    }

    protected override void Click()
    {
        if (Category is { } model)
        {
            // The local variable keeps the clicked model, so the event carries it even if this
            // action gives the cell another one.
            model.ExecuteOnClick?.Invoke(model);
            if (AnnouncesClicks)
                EventBus.Instance.Publish(new ClickCategoryRendererEvent(model));
        }

        base.Click();
    }

    private void ShowIcon(Sprite? sprite)
    {
        icon.Sprite = sprite;
        icon.Color = icon.Color with { A = sprite is null ? 0f : 1f };
        // The highlight needs both this flag and the active object set in RenderModel, so a
        // selected tab shows none until its icon has arrived.
        selectedGraphic.Image.Enabled = sprite is not null;
        // A sprite of 200 by 100 gives a ratio of 2; without a sprite the last ratio stays.
        if (sprite is not null)
            fitter.Ratio = sprite.Area.Width / sprite.Area.Height;
    }

    private void ReleaseIcon()
    {
        // The scene parts may already be destroyed here, so they are touched only while alive; the
        // loader is disposed of either way.
        if (assetLoader is not null && icon.IsAlive() && selectedGraphic.IsAlive())
            ShowIcon(null);
        assetLoader?.Dispose();
        assetLoader = null;
    }
}
