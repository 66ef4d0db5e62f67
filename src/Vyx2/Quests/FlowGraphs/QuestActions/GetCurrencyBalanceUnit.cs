/*
 * Provides the wallet's amount of one currency, looked up when the output is read; a null currency
 * gives 0.
 */
using Zephra.Shops;

namespace Vyx2.Quests;

public sealed class GetCurrencyBalanceUnit : Unit
{
    private readonly ValueInput<string?> currencyType;

    public GetCurrencyBalanceUnit()
    {
        currencyType = AddValueInput<string?>("CurrencyType", null);
        AddValueOutput("result", () => currencyType.Value is { } type ? DataModels.Get<Wallet>().GetAmount(type) : 0);
    }
}
