/*
 * Loads a template by TemplateName and passes the cell's model to the GenericItemRenderer in it.
 * SetupComponents starts the load without waiting, so RenderModel and Reset may run before the
 * renderer exists and then skip it. LoadTemplate makes up for this by calling RenderModel at the
 * end.
 */
using System.Numerics;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A cell that holds a template with a <see cref="GenericItemRenderer"/>, which does all the drawing.</summary>
public class GenericItemRendererLoadable : Zephra.Shops.ShopItemRenderer
{
    protected GenericItemRenderer? GenericItemRenderer { get; private set; }

    protected virtual string TemplateName => "GenericItemRenderer";

    public override string GetResourceId() => "shop_prefab_item_renderer";

    public override void RenderModel()
    {
        SceneObject.Name = (Model as VYXItemRelation)?.ItemId ?? "";
        GenericItemRenderer?.RenderModel((IUsableItem?)Model);
    }

    public override void Reset()
    {
        GenericItemRenderer.OrNull()?.Reset();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The height follows from the width: 100 wide with an AspectRatio of 0.81 is about 123
        // high.
        RectTransform.SizeDelta = new Vector2(RectTransform.Width, RectTransform.Width / AspectRatio);
        LoadTemplate(Lifetime).Detach("Failed to setup GenericItemRendererLoadable");
    }

    private async Task LoadTemplate(CancellationToken ct)
    {
        var template = await ShopItemRendererProvider.GetTemplate(TemplateName, ct);
        GenericItemRenderer = template.Instantiate(GetComponentByName<ContainerUI>("Container")!.Transform).Get<GenericItemRenderer>()!;
        GenericItemRenderer.LoadableItemRenderer = this;
        RenderModel();
    }
}
