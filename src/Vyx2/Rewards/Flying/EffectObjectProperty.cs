using Engine.Text;

namespace Vyx2.Rewards;

/// <summary>A flying coin, star or diamond. One of them carries a tag with the whole reward.</summary>
public sealed class EffectObjectProperty : Component
{
    [Authored]
    private SceneObject Tag { get; set; } = null!;

    [Authored]
    private TextGraphic CountText { get; set; } = null!;

    public void ShowCount(long amount)
    {
        Tag.SetActive(true);
        CountText.Text = $"+{amount}";
    }
}
