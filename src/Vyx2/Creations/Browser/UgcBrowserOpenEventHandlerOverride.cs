using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets the room know that the browser covers it, and understands the short names of the lists that the game's screens use.</summary>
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
        // He may have come from it by a profile, and opens another one next.
        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.UGCPreview);
        var wish = eventItem.Payload;
        base.Execute(Lists.TryGetValue(wish.SelectedSubcategory, out var list) ? new UgcBrowserOpenEvent(wish with { SelectedSubcategory = list }) : eventItem);
    }

    protected override void OnOpened()
    {
        DataModels.Get<SceneData>().Room?.OverlayController.AddFeature(new UgcBrowserChatroomOverlayFeature());
    }
}
