using Engine.Text;

namespace Vyx2.Rewards;

/// <summary>A flying coin, star or diamond, with a text that shows its share of the reward.</summary>
public sealed class EffectObjectProperty : Component
{
    [Authored]
    public TextGraphic CountText { get; private set; } = null!;
}
