using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The template that contains both shields. Each of them is then moved to its own UI layer.</summary>
public sealed class MultiShieldsController : SimpleView
{
    public ShieldController MainShield { get; set; } = null!;

    public ShieldController ActivityBarShield { get; set; } = null!;
}
