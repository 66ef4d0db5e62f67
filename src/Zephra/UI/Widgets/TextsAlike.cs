using Engine.Text;

namespace Zephra.UI;

/// <summary>Gives texts that stand beside each other one size.</summary>
public sealed class TextsAlike : Component
{
    [Authored]
    private List<TextGraphic> Texts { get; set; } = [];

    protected override void OnCreated() => TextGraphic.SizeAlike([.. Texts]);
}
