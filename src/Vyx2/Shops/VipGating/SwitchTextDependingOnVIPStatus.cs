/*
 * Chooses the text in OnCreated, so a membership that begins later does not change the label. A
 * missing profile counts as non-VIP, and without a TextGraphic nothing happens.
 */
using Engine.Text;
using Vyx2.Account;

namespace Vyx2.Shops;

/// <summary>Like <see cref="SwitchLocaleDependingOnVIPStatus"/>, but for texts that are not translated.</summary>
public sealed class SwitchTextDependingOnVIPStatus : Component
{
    public TextGraphic? TextField { get; set; }

    public string NonVipText { get; set; } = "";

    public string VipText { get; set; } = "";

    protected override void OnCreated()
    {
        if ((TextField.OrNull() ?? this.Get<TextGraphic>()) is { } label)
            label.Text = Current.Profile?.IsMember == true ? VipText : NonVipText;
    }
}
