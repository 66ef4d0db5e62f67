using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the room that the browser covers it, and translates the short names that the game's screens use for lists.</summary>
public sealed class UgcBrowserOpenEventHandlerOverride(IViewManager viewManager) : UgcBrowserOpenEventHandler(viewManager)
{
    private static readonly Dictionary<string, string> Lists = new()
    {
        ["MyUgc"] = UgcTypeConstants.UgcFilterMyUgc,
        ["RecentUgc"] = UgcTypeConstants.UgcFilterRecentUgc,
        ["TopWeeklyUgc"] = UgcTypeConstants.UgcFilterTopWeeklyUgc,
    };

    public override void Execute(UgcBrowserOpenEvent eventItem)
    {
        // The player may have come from a preview, through a profile, and will open another preview from the browser.
        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.UGCPreview);
        var wish = eventItem.Payload;
        base.Execute(Lists.TryGetValue(wish.SelectedSubcategory, out var list) ? new UgcBrowserOpenEvent(wish with { SelectedSubcategory = list }) : eventItem);
    }

    protected override void OnOpened()
    {
        DataModels.Get<SceneData>().Room?.OverlayController.AddFeature(new UgcBrowserChatroomOverlayFeature());
    }
}
