using Vyx2.Analytics;
using Vyx2.Core;

namespace Vyx2.Shops;

/// <summary>One way to earn something, or a heading over some.</summary>
[Authored]
public sealed record HowToEarnItem
{
    public enum ItemRendererType
    {
        Default = 0,
        GlintCoinsTitle = 1,
        FameTitle = 2,
        DiamondsTitle = 3,
        MyHomeItemRenderer = 4,
        BuyVip = 5,
        BuyTopUp = 6,
    }

    /// <summary>Without one the row has no button.</summary>
    public OpenFeatureEventType FeatureToOpen { get; set; }

    public List<RequirementBase> Requirements { get; set; } = [];

    public QuillfenFeatureName FeatureAnalyticsName { get; set; }

    public ItemRendererType ItemRenderer { get; set; }

    /// <summary>The key of a text, as is the body.</summary>
    public string Header { get; set; } = "";

    public string Body { get; set; } = "";

    /// <summary>The key of a picture.</summary>
    public string ImageURL { get; set; } = "";

    /// <summary>The tab that shows it.</summary>
    [NotAuthored]
    public CategoryType Category { get; set; }
}
