using Vyx2.Analytics;
using Vyx2.Core;

namespace Vyx2.Shops;

/// <summary>A row that explains one way to earn something, or a heading above such rows.</summary>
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

    /// <summary>The feature that the row's button opens. Without a feature the row has no button.</summary>
    public OpenFeatureEventType FeatureToOpen { get; set; }

    public List<RequirementBase> Requirements { get; set; } = [];

    public QuillfenFeatureName FeatureAnalyticsName { get; set; }

    public ItemRendererType ItemRenderer { get; set; }

    /// <summary>The key of the localized text; <see cref="Body"/> is a key too.</summary>
    public string Header { get; set; } = "";

    public string Body { get; set; } = "";

    /// <summary>The asset key of the row's picture.</summary>
    public string ImageURL { get; set; } = "";

    /// <summary>The tab that shows the row.</summary>
    [NotAuthored]
    public CategoryType Category { get; set; }
}
