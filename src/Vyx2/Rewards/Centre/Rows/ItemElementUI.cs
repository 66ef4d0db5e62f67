using Engine.Drawing;

namespace Vyx2.Rewards;

/// <summary>How the rows of one type of reward look.</summary>
[Authored]
public sealed class ItemElementUI
{
    /// <summary>Of a child, its sub-type.</summary>
    public string Type { get; set; } = "";

    public string TitleLocale { get; set; } = "";

    public string BodyLocale { get; set; } = "";

    /// <summary>Says how many grants a row stands for.</summary>
    public string CounterLocale { get; set; } = "";

    /// <summary>For a row with neither an item nor a sender.</summary>
    public Sprite? Icon { get; set; }

    public Sprite? SubIcon { get; set; }

    public bool IsVIP { get; set; }

    public bool ExcludeFromClaimAll { get; set; }

    /// <summary>Whether each grant has a row of its own.</summary>
    public bool ExpandChildren { get; set; }

    public List<ItemElementUI> Children { get; set; } = [];
}
