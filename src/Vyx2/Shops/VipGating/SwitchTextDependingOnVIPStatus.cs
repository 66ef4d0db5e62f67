using Engine.Text;
using Zephra.Account;

namespace Vyx2.Shops;

/// <summary>As <see cref="SwitchLocaleDependingOnVIPStatus"/>, for texts that are the same in every language.</summary>
public sealed class SwitchTextDependingOnVIPStatus : Component
{
    public TextGraphic? TextField { get; set; }

    public string NonVipText { get; set; } = "";

    public string VipText { get; set; } = "";

    protected override void OnCreated()
    {
        if ((TextField.OrNull() ?? this.Get<TextGraphic>()) is { } label)
            label.Text = DataModels.Get<UserSession>().Profile?.IsMember == true ? VipText : NonVipText;
    }
}
