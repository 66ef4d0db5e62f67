using Vyx2.Core;
using Zephra.Account;
using Zephra.Assets;

namespace Vyx2.Shops;

/// <summary>The note beside an offer. It says that nothing is charged, and tells a guest before the click that he has to register first.</summary>
public sealed class OfferNote : ZephraBehaviour
{
    protected override void OnAwake()
    {
        base.OnAwake();
        this.Listen<StandingEvent>(_ => Show());
        Show();
    }

    private void Show() => this.Get<TemplateLocalize>()!.Key = AccountGate.LineFor(Wish.Buy)?.Key ?? "VYX2_PLAY_MONEY_NOTE";
}
