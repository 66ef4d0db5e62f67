using Engine.Drawing;

namespace Vyx2.Rewards;

/// <summary>The look of the rows for one type of reward.</summary>
[Authored]
public sealed class ItemElementUI
{
    /// <summary>The collect type; in <see cref="Children"/> the sub-type.</summary>
    public string Type { get; set; } = "";

    public string TitleLocale { get; set; } = "";

    public string BodyLocale { get; set; } = "";

    /// <summary>Whether the body names the coins and not the number of grants.</summary>
    public bool BodyNamesCoins { get; set; }

    /// <summary>The key of the text that says how many grants a row stands for.</summary>
    public string CounterLocale { get; set; } = "";

    /// <summary>The picture of a row that shows neither an item nor a sender.</summary>
    public Sprite? Icon { get; set; }

    public Sprite? SubIcon { get; set; }

    public bool IsVIP { get; set; }

    public bool ExcludeFromClaimAll { get; set; }

    /// <summary>Whether each grant has a row of its own.</summary>
    public bool ExpandChildren { get; set; }

    public List<ItemElementUI> Children { get; set; } = [];
}
