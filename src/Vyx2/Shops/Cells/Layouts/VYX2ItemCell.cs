using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>What the cells of owned and unowned items have in common: the picture in its colours, the states and the ribbon.</summary>
public abstract class VYX2ItemCell : ShopInstanceItemRenderer
{
    private Task<ShopItemRendererTag?>? rendererTag;

    protected VYX2GameContentSnapshotUI? VYXGameContentSnapshot => ContentSnapshot as VYX2GameContentSnapshotUI;

    /// <summary>Made by the cell that knows its layout, before the first model arrives.</summary>
    protected ItemRendererStateControllerBase? StateController { get; set; }

    protected virtual string TagTemplateKey => ShopItemRendererTag.TemplateAddressBottomTag;

    public virtual VYXItemRelation? GetItemRelation() => Model as VYXItemRelation;

    public ShopItemRendererStateController? GetShopItemRendererStateController() => StateController as ShopItemRendererStateController;

    public override void SetModel(object model)
    {
        GetItemRelation()?.ColorsChanged -= OnColorsChanged;
        base.SetModel(model);
        SceneObject.Name = GetItemRelation()?.ItemId ?? "";
        StateController?.SetModel(GetItemRelation());
        GetItemRelation()?.ColorsChanged += OnColorsChanged;
    }

    public override void Reset()
    {
        GetItemRelation()?.ColorsChanged -= OnColorsChanged;
        StateController?.SetModel(null);
        StateController?.ResetUI();
        base.Reset();
    }

    /// <summary>Where the ribbon goes; null for a cell without one.</summary>
    protected virtual UIBase? GetTagContainer() => null;

    protected virtual void SetupTag() => ShowTag().Detach("What a tag says could not be shown");

    protected override void OnDisposed()
    {
        StateController?.OnDestroy();
        StateController = null;
        base.OnDisposed();
    }

    private void OnColorsChanged(IContentWithColors item) => VYXGameContentSnapshot?.UpdateMaterial(item.Colors);

    private async Task ShowTag()
    {
        if (GetTagContainer() is not { } container)
            return;

        rendererTag ??= ServiceLocator.GetInstance<IViewManager>().OpenTemplateAsync<ShopItemRendererTag>(TagTemplateKey, container.Transform, Lifetime);
        (await rendererTag).OrNull()?.SetTagFor(GetItemRelation());
    }
}
