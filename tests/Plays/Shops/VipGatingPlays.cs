using Engine;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;

namespace Plays.Shops;

/// <summary>What is only for VIPs, as somebody meets it who is none.</summary>
public sealed class VipGatingPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_text_keeps_its_free_outline_when_VIP_is_offered_for_another()
    {
        var anna = town.Shopper("Anna").BeginsAPage().Clicks("icon_text").PutsOnThePage("text_title").Types("Hello");
        anna.Clicks("Letters").Waits(0.5).Shows("vip-letters").Finds(() => Text().GetMaterialIndex() == 1);
        anna.Clicks("Style").Sees("VIPs can decorate their texts").Presses(Engine.Input.Key.Escape).DoesNotSee("VIPs can decorate their texts").Finds(() => Text().GetMaterialIndex() == 1);
    }

    private static UGCTextElement Text() => (UGCTextElement)ArtBookEditor.Instance!.TargetUGCElement!;
}
