using Engine.Text;

namespace Vyx2.Rewards;

/// <summary>A coin, star or diamond that flies, with the share of the reward that it stands for.</summary>
public sealed class EffectObjectProperty : Component
{
    [Authored]
    public TextGraphic CountText { get; private set; } = null!;
}
