using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Brings both shields, which then go to their own layers.</summary>
public sealed class MultiShieldsController : SimpleView
{
    public ShieldController MainShield { get; set; } = null!;

    public ShieldController ActivityBarShield { get; set; } = null!;
}
