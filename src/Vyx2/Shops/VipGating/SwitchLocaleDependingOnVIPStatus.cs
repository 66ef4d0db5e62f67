using Vyx2.Account;
using Zephra.Assets;

namespace Vyx2.Shops;

/// <summary>Gives a label one localization key for VIPs and another for everybody else. The key is chosen when the label is created.</summary>
public sealed class SwitchLocaleDependingOnVIPStatus : Component
{
    /// <summary>The label to change. By default, the one on the same object.</summary>
    public TemplateLocalize? Localizer { get; set; }

    public string? NonVipLocale { get; set; }

    public string? VipLocale { get; set; }

    protected override void OnCreated()
    {
        if ((Localizer.OrNull() ?? this.Get<TemplateLocalize>()) is { } label)
            label.Key = Current.Profile?.IsMember == true ? VipLocale : NonVipLocale;
    }
}
