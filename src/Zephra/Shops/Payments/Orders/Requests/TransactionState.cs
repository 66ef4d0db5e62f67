/*
 * Lists the states of a payment transaction in rising order, from 10 to 200, with gaps between the
 * numbers.
 */
namespace Zephra.Shops;

public enum TransactionState
{
    Initialization = 10,
    ProviderInitialization = 50,
    PurchaseConfirmed = 90,
    PurchaseConfirmedByCallback = 100,
    ReceiptConfirmed = 110,
    PaidInFull = 120,
    MoneyConfirmed = 130,
    VipShipped = 140,
    VipAwarded = 150,
    VipTransferal = 160,
    ProductShipped = 170,
    ProductTransferal = 180,
    ProductAwarded = 190,
    Complete = 200,
}
