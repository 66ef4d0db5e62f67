/*
 * Draws the fame heading, whose text depends on the player: it changes once ExperienceLevels has
 * no next level, so RenderModel is overridden again.
 */
using Vyx2.Rewards;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class HowToEarnItemRendererFame : HowToEarnItemRendererTitle
{
    public override string GetResourceId() => "how_to_title_fame_item_renderer";

    public override void RenderModel() =>
        GetComponentByName<TextUI>("heading")?.SetLocalizeKey(DataModels.Get<ExperienceLevels>().HasNext ? "VYX2_HOWTOEARN_FAME_HEADING" : "VYX2_HOWTOEARN_FAME_ALL_LEVELS");
}
