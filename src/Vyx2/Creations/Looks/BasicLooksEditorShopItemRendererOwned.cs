using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The cell of a mood, a background or another thing around an avatar that the player can use without paying.</summary>
public class BasicLooksEditorShopItemRendererOwned : VYX2ShopInstanceItemOwnedRenderer
{
    protected override PartIds Parts { get; } = new("d0e21eda-3a42-4297-8825-c2c48c774ad5", "be12e4fd-12df-4817-9ef1-7db30f1e7a8a");

    public override string GetResourceId() => "vyx_looks_editor_item_renderer";

    protected override ItemRendererStateControllerBase CreateRendererStateController() => new(
        GetComponentById<ContainerUI>("885a75bd-1c3a-4c5c-82e9-72bf59b8bfaa")!,
        GetComponentById("873c7e1f-2c48-4bc2-98a0-2aee8fcf66ae")!.SceneObject,
        GetComponentById("d8f5b7a4-3a18-457d-998a-087434453742")!.SceneObject);

    protected override UIBase? GetTagContainer() => TryGetComponentById<UIBase>("9785d0dd-a4f6-4e02-b281-edaef5479c51");
}
