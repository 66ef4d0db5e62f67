using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>The other player whom an event is about.</summary>
[TypeName("vyx2_ui_co")]
public sealed class ContextVyx2UserInteraction : QuillfenBaseContext
{
    public string? ProfileId { get; set; }

    public string? Level { get; set; }

    public string? Relation { get; set; }

    public string? VipExpiry { get; set; }
}
