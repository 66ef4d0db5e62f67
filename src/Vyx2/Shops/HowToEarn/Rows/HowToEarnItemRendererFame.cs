namespace Vyx2.Shops;

public sealed class HowToEarnItemRendererFame : HowToEarnItemRendererTitle
{
    public override string GetResourceId() => "how_to_title_fame_item_renderer";
}
