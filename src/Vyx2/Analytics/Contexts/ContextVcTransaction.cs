using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>The currency and experience that the player got, and the currency that he paid.</summary>
[TypeName("vyx2_vc_tran_co")]
public sealed class ContextVcTransaction : QuillfenBaseContext
{
    public int SoftCurrencyIn { get; set; }

    public int HardCurrencyIn { get; set; }

    public int SoftCurrencyOut { get; set; }

    public int HardCurrencyOut { get; set; }

    public int XpIn { get; set; }

    public bool FameBooster { get; set; }

    public bool ShoppingSpree { get; set; }
}
