using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The common part of the cells for owned and unowned items: the coloured picture, the selection state and the ribbon.</summary>
public abstract class VYX2ItemCell : ShopInstanceItemRenderer
{
    private Task<ShopItemRendererTag?>? rendererTag;

    protected VYX2GameContentSnapshotUI? VYXGameContentSnapshot => ContentSnapshot as VYX2GameContentSnapshotUI;

    /// <summary>Created by the subclass, which knows the layout, before the first model is set.</summary>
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

    /// <summary>Returns the container for the ribbon; null if the cell has no ribbon.</summary>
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
