using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The cell of an item for looks, such as a mood or a background, that the player can use without paying.</summary>
public class BasicLooksEditorShopItemRendererOwned : VYX2ShopInstanceItemOwnedRenderer
{
    private const string Content = "885a75bd-1c3a-4c5c-82e9-72bf59b8bfaa";
    private const string InUse = "d8f5b7a4-3a18-457d-998a-087434453742";
    private const string Ribbon = "9785d0dd-a4f6-4e02-b281-edeaf5479c51";

    protected override bool SwitchesBack => true;

    protected override PartIds Parts { get; } = new(Button: "d0e21eda-3a42-4297-8825-c2c48c774ad5", Snapshot: "be12e4fd-12df-4817-9ef1-7db30f1e7a8a");

    public override string GetResourceId() => "vyx_looks_editor_item_renderer";

    protected override ItemRendererStateControllerBase CreateRendererStateController() => new(
        Part<ContainerUI>(Content),
        Part(GenericShopCell.OutlineSelected).SceneObject,
        Part(InUse).SceneObject);

    protected override UIBase? GetTagContainer() => TryGetComponentById<UIBase>(Ribbon);
}
