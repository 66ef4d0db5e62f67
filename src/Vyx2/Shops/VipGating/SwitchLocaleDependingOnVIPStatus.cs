using Zephra.Account;
using Zephra.Assets;

namespace Vyx2.Shops;

/// <summary>Gives a label of a template one key for VIPs and another for everyone else. It is chosen when the label is made.</summary>
public sealed class SwitchLocaleDependingOnVIPStatus : Component
{
    /// <summary>The one beside this component, where the template names no other.</summary>
    public TemplateLocalize? Localizer { get; set; }

    public string? NonVipLocale { get; set; }

    public string? VipLocale { get; set; }

    protected override void OnCreated()
    {
        if ((Localizer.OrNull() ?? this.Get<TemplateLocalize>()) is { } label)
            label.Key = DataModels.Get<UserSession>().Profile?.IsMember == true ? VipLocale : NonVipLocale;
    }
}
